/** The maker's credential service: it hands out the key for the native module, and knows each activated unit. */
import { buildConfiguration } from '@/platform/buildConfiguration';
import { deviceInfo } from '@/platform/deviceInfo';
import { get, post } from '@/server/rest/sendRequest';
import { currentAppToken, noticeRefusal } from '@/server/tokens/appToken';

const service = `${buildConfiguration.VANTREL_AUTH_KEY_API_URL ?? ''}/bluetooth-auth`;
const environment = buildConfiguration.BLUETOOTH_AUTH_API_ENV ?? '';

export const BluetoothAuthService = {
  /** `token` is the app token. */
  async getKey(username: string, token: string): Promise<string | undefined> {
    const headers = { Authorization: `Bearer ${token}`, username, deviceid: await deviceInfo.deviceId() };
    const answer = await get<{ Code?: string } | null>(`${service}/${environment}`, headers).catch(noticeRefusal);
    return answer?.Code;
  },

  /** Registers a unit by its serial and model number. One that is known already fails with a `RequestError` of status 409. */
  async createDevice(DeviceName: string, Description: string, GPSLatitude: number, GPSLongitude: number) {
    await post(
      `${service}/create-device-info/${environment}`,
      { Authorization: `Bearer ${await currentAppToken()}`, 'Content-Type': 'application/json' },
      JSON.stringify([{ DeviceName, Description, GPSLatitude, GPSLongitude }]),
    ).catch(noticeRefusal);
  },
};
