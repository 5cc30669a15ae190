/** The thermostat's GATT service: requests are written to one characteristic, replies are notified on the other. */
export const thermostatGatt = {
  service: '2141e110-213a-11e6-b67b-9e71128cae77',
  requests: '2141e112-213a-11e6-b67b-9e71128cae77',
  replies: '2141e111-213a-11e6-b67b-9e71128cae77',
} as const;

/** The "code" of a command that failed on its way, without the thermostat's doing. */
export const linkError = {
  COMMAND_WRITE_ERROR: 1300,
  INVALID_SERVICE_UUID: 1301,
  NO_CONNECTED_DEVICE: 1302,
  ERROR_PROCESSING_RESPONSE: 1303,
  EMPTY_RESPONSE_RECEIVED: 1305,
  COMMAND_TIMEOUT_ERROR: 1307,
  COMMAND_PROCESSING_ERROR: 1308,
} as const;

/** The "code" with which the thermostat refuses a command. */
export const deviceError = {
  UNKNOWN: 0,
  WIFI_CONNECTION: 1,
  IOT_CONNECTION: 2,
  TENANT_MISMATCH: 3,
  NOT_SUPPORTED: 4,
  INVALID_INPUT: 5,
  INTERNAL_ERROR: 6,
  TIMEOUT: 7,
  INVALID_REGISTER_COUNT: 8,
} as const;

export const failure = (code: number) => ({ st: 'fail', code });

export const isLinkError = (code: unknown) => Object.values<unknown>(linkError).includes(code);
