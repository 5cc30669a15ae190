/*
 * Builds the selectors through which screens read single fields of the nfc state.
 */
import { createSimpleReduxSelectors } from '../../app/store/sliceGenerators';

/**
 * Names follow the keys: 'tier' gives getNfcTierSelector. A new field needs its key in the list
 * and the matching name here.
 */
export const {
  getNfcBoardReplacementDetailsSelector,
  getNfcIsConnectDisabledSelector,
  getNfcIsInstallerRangeErrorForCFASelector,
  getNfcIsInstallerSettingsErrorSelector,
  getNfcIsReplaceControlBoardFlowSelector,
  getNfcIsSelfTestSelector,
  getNfcModelSerialSelector,
  getNfcReadableSelector,
  getNfcSelectedFavoriteSelector,
  getNfcSelectedFlowSelector,
  getNfcStagedDataSelector,
  getNfcTierSelector,
} = createSimpleReduxSelectors('nfc', [
  'boardReplacementDetails',
  'isConnectDisabled',
  'isInstallerRangeErrorForCFA',
  'isInstallerSettingsError',
  'isReplaceControlBoardFlow',
  'isSelfTest',
  'modelSerial',
  'readable',
  'selectedFavorite',
  'selectedFlow',
  'stagedData',
  'tier',
]);
