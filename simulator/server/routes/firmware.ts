/** The maker's firmware site: manifests, files and release notes. */
import { crc16ccitt } from '@/equipment/bluetooth/firmware/crc16ccitt.ts';
import { type FirmwareRelease, firmwareReleases } from '../../devices/firmwareReleases.ts';
import { addSwitches } from '../control.ts';
import { type Answer, type Route, type SimRequest, status } from '../http.ts';

/**
 * Both switches are read anew on each request, so a change takes effect with the next manifest or
 * download.
 */
const switches = addSwitches({
  /** What happens to the files of the drive and of the secondary control; "slow" hits all. */
  firmwareFiles: 'fine' as 'fine' | 'missing' | 'wrongChecksum' | 'cutOff' | 'slow',
  /** Cuts every file to this many bytes, for runs that send it many times. */
  firmwareSize: 0,
});

const { pcm, vfd, btm, indoorBtm, primaryControl, secondaryControl } = firmwareReleases;

/**
 * Only the first dot goes, since `replace` with a string pattern stops after one match: "1.20"
 * ends in `_120.bin`, but "1.2.3" would end in `_12.3.bin`. The manifest writes this name and
 * `file` searches by it, so both must use this function.
 */
const fileNameOf = ({ kspr, published }: FirmwareRelease) => `${kspr}_${published.replace('.', '')}.bin`;

/**
 * The bytes depend only on the position and the release's size, so the checksum in the manifest
 * fits a file that is generated again later. The product is kept to 32 bits and its top byte
 * taken: a sum of 1 gives 0x9e, a sum of 2 gives 0x3c. The size stays in the sum even when
 * `firmwareSize` sets the length, so releases of different sizes still differ after the cut.
 */
const contentOf = ({ size }: FirmwareRelease) =>
  Uint8Array.from({ length: switches.firmwareSize || size }, (_, index) => Math.imul(index + size, 0x9e3779b1) >>> 24);

/**
 * The checksum is taken from the unspoiled content, so a file that `file` reverses or cuts no
 * longer has to agree with it.
 */
const updateOf = (release: FirmwareRelease, site: string) => `
  <update>
    <kspr>${release.kspr}</kspr>
    <version>${release.published}</version>
    <url>${site}/files/${fileNameOf(release)}</url>
    <crc>${crc16ccitt(contentOf(release))}</crc>
    <releaseNotes>
      <url type="text/html" brand="Velmora">${site}/notes/Velmora/${release.kspr}</url>
      <url type="text/html" brand="Ostrel">${site}/notes/Ostrel/${release.kspr}</url>
    </releaseNotes>
  </update>`;

/**
 * Links are built from the request's Host header, so the client fetches the files from the same
 * address at which it asked for the manifest.
 */
const manifest = (releases: FirmwareRelease[], { headers }: SimRequest): Answer => ({
  headers: { 'content-type': 'application/xml' },
  text: `<?xml version="1.0" encoding="UTF-8"?>
<updates>${releases.map((release) => updateOf(release, `http://${headers.host}/firmware`)).join('')}
</updates>`,
});

/**
 * Looks among the three indoor releases only; the `kspr` of any other release gives 404 here,
 * although its file can be downloaded.
 */
function indoorManifest(request: SimRequest) {
  const release = [indoorBtm, primaryControl, secondaryControl].find(({ kspr }) => kspr === request.params.kspr);
  return release ? manifest([release], request) : status(404);
}

async function file({ params }: SimRequest): Promise<Answer> {
  const release = Object.values(firmwareReleases).find((each) => fileNameOf(each) === params.name);
  // The wait of eight seconds comes before the name is judged, so even an unknown file answers
  // late.
  if (switches.firmwareFiles === 'slow') await new Promise((done) => setTimeout(done, 8000));
  // Other releases are served as if the switch were "fine". The value "slow" may pass through
  // here, because none of the checks below react to it.
  const fault = release === vfd || release === secondaryControl ? switches.firmwareFiles : 'fine';
  if (!release || fault === 'missing') return status(404);
  const bytes = contentOf(release);
  // Reversing keeps the length and changes only the order. It works in place, which is harmless
  // because `contentOf` builds a new array for each call.
  if (fault === 'wrongChecksum') bytes.reverse();
  // Half an odd length is rounded down by `slice`: of 5 bytes, 2 are sent.
  return {
    bytes: fault === 'cutOff' ? bytes.slice(0, bytes.length / 2) : bytes,
    headers: { 'content-type': 'application/octet-stream' },
  };
}

/**
 * The page names `latest`, whereas manifest and file name use `published`, so the two may differ.
 * The route's pattern limits `brand` to the two names it lists.
 */
function releaseNotes({ params }: SimRequest): Answer {
  const release = Object.values(firmwareReleases).find(({ kspr }) => kspr === params.kspr);
  if (!release) return status(404);
  return {
    headers: { 'content-type': 'text/html; charset=utf-8' },
    text: `<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Release notes</title><style>body{font:16px/1.5 sans-serif;color:#1b222a;margin:24px}</style></head>
<body><h2>${params.brand} ${release.kspr}, version ${release.latest}</h2>
<ul><li>Starts more softly below 10 °F.</li><li>Reports no communication fault after a short loss of power.</li></ul>
</body></html>`,
  };
}

export const routes: Route[] = [
  { method: 'GET', path: '/firmware/vfd.xml', answer: (request) => manifest([pcm, vfd], request) },
  { method: 'GET', path: '/firmware/btm.xml', answer: (request) => manifest([btm], request) },
  { method: 'GET', path: '/firmware/indoor/:kspr', answer: indoorManifest },
  { method: 'GET', path: '/firmware/files/:name', answer: file },
  { method: 'GET', path: '/firmware/notes/:brand(Velmora|Ostrel)/:kspr', answer: releaseNotes },
];
