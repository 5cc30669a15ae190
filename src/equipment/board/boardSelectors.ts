/*
 * Gives components read access to the nfc slice: plain selectors generated from its keys, and one
 * derived from the board's list of damaged sections.
 */
import type { RootState } from '@/core/store/rootState';
import { createSimpleReduxSelectors } from '@/core/store/sliceGenerators';
import { isDamaged } from './boardData';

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

/**
 * False, too, while there is no board.
 */
export const selectAreSettingsDamaged = ({ nfc }: RootState) => isDamaged(nfc.readable, 'installerSettings');
