import { navigate } from '../../../app/navigation/navigate';
import { NFCRoutes } from '../../../app/navigation/routes';
import { setNfcAllStagedData } from '../../../app/store/slices/nfcSlice';
import { dispatch, getState } from '../../../app/store/storeAccess';
import { t } from '../../../app/texts/i18n';
import type { TagData } from '../../nfc/boardData';
import { readOldBoard } from '../../nfc/tag/readBoard';
import { writeReplaceControlBoard } from '../../nfc/tag/replaceBoard';
import { runTagTask } from '../../nfc/tag/runTagTask';
import { selectBoardSettings } from '../settings/boardSettings';
import { stageChanges } from '../settings/stagedSettings';
import { showQuestion } from '../showQuestion';

/** What the old board was set to becomes staged changes of the new one's factory settings. */
function stageOldSettings({ readable }: TagData) {
  const board = selectBoardSettings(getState());
  if (readable.recipe?.recipeNumber !== board.recipe?.recipeNumber) {
    showQuestion({ type: 'error', message: t('modals.message.incompatibleRecipe'), yes: t('modals.buttonLabel.ok') });
    return;
  }
  dispatch(setNfcAllStagedData(stageChanges({}, readable.installerSettings ?? {}, board)));
  navigate(NFCRoutes.SummaryOfChanges);
}

/** Reads the old board and shows in what its settings differ from those of a new one. */
export const getOldBoardSettings = () => void runTagTask(readOldBoard, { notice: 'none', onDone: stageOldSettings });

const replaceBoard = () =>
  void runTagTask(writeReplaceControlBoard, {
    notice: 'none',
    onDone: () => navigate(NFCRoutes.NfcSuccessScreen),
  });

/** Asks whether the new board fits the furnace, and writes it after a yes. */
export const confirmReplacementBoard = () =>
  showQuestion({
    type: 'installerSetting',
    message: t('modals.message.compatibleReplacementBoard'),
    yes: t('modals.buttonLabel.ok'),
    onYes: replaceBoard,
    no: t('modals.buttonLabel.cancel'),
  });
