import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createSimpleReduxSetters } from '@/core/store/sliceGenerators';
import type { BoardReplacementDetails, ReadableBoard, WriteableBoard } from './boardData';

type StatusModalButton = { label: string; action: () => void };

/** The one dialog that the NFC flows show over every screen. */
export type NfcStatusModal = {
  isVisible: boolean;
  type: 'default' | 'error' | 'success' | 'help' | 'installerSetting';
  title?: string;
  message: string;
  actions: { primary?: StatusModalButton; secondary?: StatusModalButton; tertiary?: StatusModalButton };
  /** Leaves the screen behind it in view, for as long as the phone is held to a board. */
  isLow?: boolean;
};

/** A settings change that waits to be written. */
export type StagedSetting = { id: string; label: string; value: number | string; order: number };

export type NfcState = {
  /** Label of the chosen flow, such as "Installer Setup". */
  selectedFlow: string | null;
  isReplaceControlBoardFlow: boolean;
  readable: ReadableBoard | null;
  /** Raw images of the same read: the base of every write. */
  writeable: WriteableBoard | null;
  /** Which board was read last, and when (milliseconds since 1970). Writes are guarded by it. */
  lastRead: { tagId: string; at: number } | null;
  statusModal: NfcStatusModal;
  stagedData: Record<string, StagedSetting>;
  modelSerial: { model?: string; serial?: string };
  boardReplacementDetails: BoardReplacementDetails | null;
  /** The tag that was read as the old board of a replacement. */
  oldBoardTagId: string | null;
  /** A tag session is opening, or work over the indoor module runs; the buttons that start more wait. */
  isConnectDisabled: boolean;
  selectedFavorite: string;
  /** Entry 0, mid 1, deluxe 2, norvo 3. */
  tier: number;
  configurationNote: string;
};

const initialState: NfcState = {
  selectedFlow: null,
  isReplaceControlBoardFlow: false,
  readable: null,
  writeable: null,
  lastRead: null,
  statusModal: {
    isVisible: false,
    type: 'default',
    message: '',
    actions: { primary: { label: '', action: () => undefined } },
  },
  stagedData: {},
  modelSerial: {},
  boardReplacementDetails: null,
  oldBoardTagId: null,
  isConnectDisabled: false,
  selectedFavorite: '',
  tier: 0,
  configurationNote: '',
};

/** One session with a furnace or fan-coil control board. */
export const nfcSlice = createSlice({
  name: 'nfc',
  initialState,
  reducers: {
    ...createSimpleReduxSetters(
      initialState,
      [
        'boardReplacementDetails',
        'configurationNote',
        'isConnectDisabled',
        'isReplaceControlBoardFlow',
        'modelSerial',
        'oldBoardTagId',
        'readable',
        'selectedFavorite',
        'selectedFlow',
        'writeable',
      ],
      'Nfc',
    ),
    /** Begins the work on a board, without the data and changes of an earlier one. `modelSerial` belongs to the menus. */
    startBoardFlow: (state, { payload }: PayloadAction<{ flow: string; radio: 'nfc' | 'indoorModule' }>) => ({
      ...state,
      selectedFlow: payload.flow,
      isReplaceControlBoardFlow: false,
      readable: null,
      writeable: null,
      stagedData: {},
      boardReplacementDetails: null,
      oldBoardTagId: null,
      selectedFavorite: '',
    }),
    /** Merges: hiding passes `{ isVisible: false }` alone and leaves the content in place while the dialog fades. */
    setStatusModal: (state, { payload }: PayloadAction<Partial<NfcStatusModal>>) => {
      Object.assign(state.statusModal, payload);
    },
    /** Takes all that a read has found at once, so that nothing of two boards is ever mixed. */
    setNfcBoard: (
      state,
      { payload }: PayloadAction<Pick<NfcState, 'tier' | 'readable' | 'writeable' | 'lastRead'>>,
    ) => {
      Object.assign(state, payload);
    },
    setNfcAllStagedData: (state, { payload }: PayloadAction<Record<string, StagedSetting>>) => {
      state.stagedData = payload;
    },
    resetNfcStagedData: (state) => {
      state.stagedData = {};
    },
    setBoardTier: (state, { payload }: PayloadAction<number>) => {
      state.tier = payload;
    },
  },
});

export const {
  resetNfcStagedData,
  setBoardTier,
  setNfcAllStagedData,
  setNfcBoard,
  setNfcBoardReplacementDetails,
  setNfcConfigurationNote,
  setNfcIsConnectDisabled,
  setNfcIsReplaceControlBoardFlow,
  setNfcModelSerial,
  setNfcOldBoardTagId,
  setNfcReadable,
  setNfcSelectedFavorite,
  setNfcSelectedFlow,
  setNfcWriteable,
  setStatusModal,
  startBoardFlow,
} = nfcSlice.actions;
