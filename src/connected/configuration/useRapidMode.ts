import { useEffect, useRef, useState } from 'react';
import {
  closeLiveConnectionLater,
  holdLiveConnection,
  openLiveConnection,
  sendCommand,
} from '@/server/connectedSystems/liveConnection';
import { Commands } from '@/server/connectedSystems/protocol';

/** The live connection over which a co-branded thermostat is edited. It ends a minute after the screen is left. */
export function useRapidMode(serialNo: string) {
  const [isActive, setIsActive] = useState(false);
  const letGo = useRef<ReturnType<typeof holdLiveConnection>>(undefined);

  useEffect(() => {
    if (!isActive) return;
    letGo.current = holdLiveConnection(serialNo);
    return () => {
      letGo.current?.();
      letGo.current = undefined;
    };
  }, [isActive, serialNo]);

  /** Tells whether the connection stands. */
  async function start() {
    if ((await openLiveConnection(serialNo).catch(() => undefined)) !== 200) return false;
    closeLiveConnectionLater(serialNo); // unless the screen is still there to hold it
    setIsActive(true);
    return true;
  }

  /** A thermostat that doesn't confirm the end stays in rapid mode. */
  async function end() {
    if (!letGo.current) return;
    if ((await sendCommand(serialNo, Commands.DisconnectCommand).catch(() => undefined)) !== 200) return;
    letGo.current?.();
    setIsActive(false);
  }

  return { isActive, start, end };
}
