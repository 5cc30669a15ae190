import type { SectionName, WriteableBoard } from '../../board/boardData';
import type { HeaderInfo } from '../../board/maps/header';
import { holds } from '../../bytes/section';
import { proveSector, readBoard, storeBoard } from './readBoard';
import { sectionPlace } from './tagFormat';
import { NfcFlowError, type TagSession } from './tagSession';

type Options = {
  /** What the user reads while the board is written. */
  message?: string;
  /** What stands on the board only in the meantime: it is written first, and the images go over it. */
  meanwhile?: WriteableBoard;
};

function placed(header: HeaderInfo, images: WriteableBoard) {
  return (Object.keys(images) as SectionName[]).map((name) => {
    const place = sectionPlace(header, name);
    const image = images[name] ?? [];
    // Longer than its section, an image would run into the next one.
    if (!place || image.length > place.pages * 4) throw new NfcFlowError('write');
    return { name, image, ...place };
  });
}

/**
 * Writes whole sections, in the order given, and reads the board again. Only a board that then holds what was written
 * counts as a success, and only then the nfc state changes.
 */
export async function writeSections(tag: TagSession, header: HeaderInfo, images: WriteableBoard, options?: Options) {
  const { message, meanwhile = {} } = options ?? {};
  const writes = placed(header, images);
  const steps = [...placed(header, meanwhile), ...writes];

  tag.beginWriting(message);
  for (const { image, sector, firstPage } of steps) {
    const hasMoved = await tag.selectSector(sector);
    // Only a chip that is still in sector 0 needs no proof: the flow has just read the header there.
    if (hasMoved || sector !== 0) await proveSector(tag, sector);
    for (let at = 0; at < image.length; at += 4) {
      const data = [0, 1, 2, 3].map((offset) => image[at + offset] ?? 0);
      await tag.writePage(firstPage + at / 4, data);
    }
  }

  const board = await readBoard(tag);
  const isWritten = writes.every(({ name, image }) => holds(board.writeable[name], image));
  if (!isWritten) throw new NfcFlowError('write');
  storeBoard(tag, board);
}
