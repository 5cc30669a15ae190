import { navigate } from '../../../app/navigation/navigate';
import { NFCRoutes } from '../../../app/navigation/routes';
import {
  setNfcAllStagedData,
  setNfcIsCopySettingsFromOldBoard,
  setNfcIsFromNFCSummary,
  setStatusModal,
} from '../../../app/store/slices/nfcSlice';
import { dispatch, getState } from '../../../app/store/storeAccess';
import { t } from '../../../app/texts/i18n';
import type { TagData } from '../../nfc/boardData';
import { readOldBoard } from '../../nfc/tag/readBoard';
import { writeReplaceControlBoard } from '../../nfc/tag/replaceBoard';
import { runTagTask } from '../../nfc/tag/runTagTask';
import { selectBoardSettings } from '../settings/boardSettings';
import { stageChanges } from '../settings/stagedSettings';

const hideDialog = () => dispatch(setStatusModal({ isVisible: false }));

/** What the old board was set to becomes staged changes of the new one's factory settings. */
function stageOldSettings({ readable }: TagData) {
  const board = selectBoardSettings(getState());
  if (readable.recipe?.recipeNumber !== board.recipe?.recipeNumber) {
    dispatch(
      setStatusModal({
        isVisible: true,
        type: 'error',
        title: undefined,
        message: t('modals.message.incompatibleRecipe'),
        actions: { primary: { label: t('modals.buttonLabel.ok'), action: hideDialog } },
      }),
    );
    return;
  }
  dispatch(setNfcAllStagedData(stageChanges({}, readable.installerSettings ?? {}, board)));
  navigate(NFCRoutes.SummaryOfChanges);
}

/** Reads the old board and shows in what its settings differ from those of a new one. */
export function getOldBoardSettings() {
  dispatch(setNfcIsCopySettingsFromOldBoard(true));
  void runTagTask(readOldBoard, { notice: 'none', onDone: stageOldSettings });
}

function replaceBoard() {
  hideDialog();
  dispatch(setNfcIsFromNFCSummary(true));
  void runTagTask(writeReplaceControlBoard, { onDone: () => navigate(NFCRoutes.NfcSuccessScreen) });
}

/** Asks whether the new board fits the furnace, and writes it after a yes. */
export function confirmReplacementBoard() {
  dispatch(
    setStatusModal({
      isVisible: true,
      type: 'installerSetting',
      title: undefined,
      message: t('modals.message.compatibleReplacementBoard'),
      actions: {
        primary: { label: t('modals.buttonLabel.ok'), action: replaceBoard },
        secondary: { label: t('modals.buttonLabel.cancel'), action: hideDialog },
      },
    }),
  );
}
