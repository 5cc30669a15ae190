import { useEffect, useState } from 'react';
import { openAbove } from '@/core/navigation/navigate';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import { TRModule2 } from '../transport/TRModule2';
import { Ended } from '../transport/waits';

function attempts() {
  let running: AbortController | undefined;

  /** The next screen of the road takes the session over. */
  const handOver = () => {
    running = undefined;
  };

  const end = () => {
    if (!running) return;
    running.abort();
    running = undefined;
    void TRModule2.closeSession();
  };

  return {
    handOver,
    end,
    /** Does nothing while an attempt lasts. A failure ends the attempt; a success leaves its session open. */
    async start(work: (signal: AbortSignal) => Promise<void>, onFailure: () => void) {
      if (running) return;
      running = new AbortController();
      const { signal } = running;
      try {
        await work(signal);
      } catch (error) {
        if (signal.aborted) return;
        end();
        if (error instanceof Ended) return;
        captureExceptionLogRocketUtil(error);
        onFailure();
      }
    },
    /** The menu takes the place of the screens that led to it. */
    finishAtMenu() {
      handOver();
      openAbove(NFCRoutes.ConnectToEquipmentHome, BluetoothRoutes.ConnectMenu);
    },
  };
}

/** A screen's attempt to connect. When the screen is left, the attempt ends and its session is closed. */
export function useAttempt() {
  const [attempt] = useState(attempts);
  useEffect(() => attempt.end, [attempt]);
  return attempt;
}
