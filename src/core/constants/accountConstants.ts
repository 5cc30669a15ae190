/** Brands, screens, errors, accounts and the catalog. */
export const accountConstants = {
  BRANDS: { OSTREL: 'ostrel', VELMORA: 'velmora', ZUL: 'zul', DAXO: 'daxo' },
  /** Builds of the other two brands use the last one. */
  THERMOSTAT_NAME: { VELMORA: 'Velmora Smart', OSTREL: 'Ostrel Smart', ZUL: 'Pell Gray' },
  /** Size of the brand's logo on the welcome screen, in spacing units. */
  LOGO: { WIDTH: 20, HEIGHT: 14 },
  ONE_MINUTE_IN_MILLIS: 60_000,
  /** From this width on the installer settings have room for wide buttons. */
  SMALL_SCREEN_SIZE: 390,
  SMALL_SCREEN_WIDTH: 320,

  /** Messages and codes by which failures of phone and servers are told apart. */
  ERRORS: {
    CANCELLED_ERROR: 'Cancelled',
    USER_CANCELLATION: 'User cancellation',
    BIOMETRIC_ERROR: 'biometric_error',
    DISCONNECTED: 'Device is Disconnected',
    UNACKNOWLEDGED: 'Unacknowledged',
    TEST_IN_PROGRESS: 'diagnostics_test_completion_datetime',
    DISCONNECT_USER_ENDED: 'DISCONNECT_USER_ENDED',
  },

  AUTH: {
    /** Groups of the identity provider whose members may sign in. */
    OKTA_FULL_USER_GROUP: 'Velmora_TradeHub',
    OKTA_PUBLIC_PLUS_GROUP: 'Velmora_TradeHub_PublicPlus',
    /** States of an account: under review, and approved. */
    PENDING: 'Pending',
    ACTIVE: 'Active',
  },
  /** Company types: dealer, the maker's own people, distributor. */
  COMPANY_CODE: { DCR: 'DCR', INT: 'INT', DDT: 'DDT' },
  BRANDS_CATEGORY_QUERY_PARAM: { OSJ: 'OSJ', VMJ: 'VMJ' },
  ASSET_TYPE: { LITERATURE: 'literature', SIGCHART: 'sigchart' },
  LITERATURE: {
    /** A document whose address lacks this word is fetched with the user's token. */
    PUBLIC_ASSET: 'Public',
    FILE_EXTENSION: { WEB: 'web' },
    /** Decision trees with this title belong to no model series. */
    TROUBLESHOOT_TITLE: 'Heat Pump',
  },
} as const;
