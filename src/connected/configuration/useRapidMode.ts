import { useEffect, useRef, useState } from 'react';
import { inTime } from '@/core/inTime';
import {
  closeLiveConnection,
  holdLiveConnection,
  overLiveConnection,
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

  /** Tells whether the connection stands. It ends in a minute unless it is held. */
  const connect = () => overLiveConnection(serialNo, async () => true).catch(() => false);

  /** A thermostat that doesn't confirm the end within 5 s stays in rapid mode. */
  async function end() {
    if (!letGo.current) return closeLiveConnection(serialNo); // the screen was left
    const answer = inTime(5000, sendCommand(serialNo, Commands.DisconnectCommand));
    if ((await answer.catch(() => undefined)) !== 200) return;
    letGo.current?.();
    setIsActive(false);
  }

  return { isActive, connect, hold: () => setIsActive(true), end };
}
