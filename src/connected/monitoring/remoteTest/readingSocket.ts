import { constants } from '@/core/constants';
import { AppSyncSocketEvent } from '@/server/connectedSystems/protocol';
import { getIdToken } from '@/server/tokens/idToken';
import {
  initMessage,
  readMessage,
  SubscriptionStartMessage,
  socketAddress,
  stopMessage,
  type TestReading,
} from './readingMessages';

/** What was measured longer ago says nothing about equipment that runs. */
const longestSilence = 60_000;

/** Each of the last three is the socket's last word. */
type Listener = {
  /** Without a reading when none has come for a while. The next one may still follow. */
  onReading: (reading?: TestReading) => void;
  onEndedByEquipment: () => void;
  onCompleted: () => void;
  onFailed: () => void;
};

/** The live readings of one wall control's system. Once closed it reports nothing, and it never connects again. */
export class TestReadingSocket {
  private socket?: WebSocket;
  private silence?: ReturnType<typeof setTimeout>;
  private readonly serialNo: string;
  private readonly subscriptionId: string;
  private readonly listener: Listener;

  constructor(serialNo: string, subscriptionId: string, listener: Listener) {
    this.serialNo = serialNo;
    this.subscriptionId = subscriptionId;
    this.listener = listener;
    try {
      this.socket = new WebSocket(socketAddress(), 'graphql-ws');
    } catch {
      // The error would quote the address.
      listener.onFailed();
      return;
    }
    this.socket.onopen = () => this.send(initMessage);
    this.socket.onmessage = ({ data }) => this.receive(data);
    this.socket.onerror = this.socket.onclose = () => this.end(listener.onFailed);
  }

  /** Ends the subscription without waiting for the server's answer. */
  stop() {
    this.send(stopMessage(this.subscriptionId));
    this.close();
  }

  close() {
    const { socket } = this;
    if (!socket) return;
    this.socket = undefined;
    clearTimeout(this.silence);
    socket.onmessage = null;
    // Browsers complain about a socket that is closed while it connects.
    if (socket.readyState === WebSocket.CONNECTING) socket.onopen = () => socket.close();
    else socket.close();
  }

  /** For whoever knows sooner than the socket that it is cut. */
  fail() {
    this.end(this.listener.onFailed);
  }

  private end(tell: () => void) {
    if (!this.socket) return;
    this.close();
    tell();
  }

  private send(message: object) {
    if (this.socket?.readyState === WebSocket.OPEN) this.socket.send(JSON.stringify(message));
  }

  private async registerSubscription() {
    const idToken = await getIdToken().catch(() => undefined);
    if (idToken) this.send(SubscriptionStartMessage(this.subscriptionId, this.serialNo, idToken));
    else this.fail();
  }

  private receive(text: string) {
    const { type, payload } = readMessage(text);
    if (type === AppSyncSocketEvent.ConnectionAcknowledged) void this.registerSubscription();
    if (type === AppSyncSocketEvent.Error) this.fail();
    if (type === AppSyncSocketEvent.Complete) this.end(this.listener.onCompleted);

    const reading = type === AppSyncSocketEvent.Data && payload?.data?.subscribe;
    if (!reading) return;
    if (reading.ErrorMessage === constants.ERRORS.DISCONNECT_USER_ENDED) {
      return this.end(this.listener.onEndedByEquipment);
    }
    this.listener.onReading(reading);
    clearTimeout(this.silence);
    this.silence = setTimeout(this.listener.onReading, longestSilence);
  }
}
