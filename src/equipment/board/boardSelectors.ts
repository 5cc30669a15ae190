import { createSimpleReduxSelectors } from '@/core/store/sliceGenerators';

export const {
  getNfcIsConnectDisabledSelector,
  getNfcIsReplaceControlBoardFlowSelector,
  getNfcReadableSelector,
  getNfcSelectedFlowSelector,
  getNfcStagedDataSelector,
  getNfcTierSelector,
} = createSimpleReduxSelectors('nfc', [
  'isConnectDisabled',
  'isReplaceControlBoardFlow',
  'readable',
  'selectedFlow',
  'stagedData',
  'tier',
]);
