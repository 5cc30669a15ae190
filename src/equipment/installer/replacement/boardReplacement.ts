import { navigate } from '@/core/navigation/navigate';
import { NFCRoutes } from '@/core/navigation/routes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { isDamaged, type TagData, wholeRecipe } from '../../board/boardData';
import { isTagMemoryEmpty } from '../../board/isTagMemoryEmpty';
import { setNfcAllStagedData } from '../../board/nfcSlice';
import { readOldBoard } from '../../nfc/tag/readBoard';
import { writeReplaceControlBoard } from '../../nfc/tag/replaceBoard';
import { runTagTask } from '../../nfc/tag/runTagTask';
import { renderStatusModal } from '../../nfc/tag/tagDialogs';
import { selectBoardSettings } from '../settings/boardSettings';
import { stageChanges } from '../settings/stagedSettings';

/** What the old board was set to becomes staged changes of the new one's factory settings. */
function stageOldSettings({ readable, writeable }: TagData) {
  const board = selectBoardSettings(getState());
  const recipe = wholeRecipe(readable);
  const isOtherRecipe = recipe
    ? recipe.recipeNumber !== board.recipe?.recipeNumber
    : !readable.recipe || isTagMemoryEmpty(writeable);
  if (isOtherRecipe) return renderStatusModal('incompatibleRecipe');
  if (!recipe || isDamaged(readable, 'installerSettings')) return renderStatusModal('damagedOldBoard');
  dispatch(setNfcAllStagedData(stageChanges({}, readable.installerSettings ?? {}, board)));
  navigate(NFCRoutes.SummaryOfChanges);
}

/** Reads the old board and shows in what its settings differ from those of a new one. */
export const getOldBoardSettings = () => runTagTask(readOldBoard, { notice: 'none', onDone: stageOldSettings });

const replaceBoard = () =>
  void runTagTask(writeReplaceControlBoard, {
    notice: 'none',
    onDone: () => navigate(NFCRoutes.NfcSuccessScreen),
  });

/** Asks whether the new board fits the furnace, and writes it after a yes. */
export const renderCompatibleReplacementBoardModal = () => renderStatusModal('confirmCompatibleBoard', replaceBoard);
