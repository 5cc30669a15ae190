import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { bleCommand } from '@/core/constants/enums';
import { ThermostatRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { sendWhenFree } from './sendWhenFree';

type Step = 'waitingForButton' | 'reading' | 'identified' | 'notIdentified' | 'disconnecting' | 'notDisconnected';

const fanButton = 4;

/**
 * Asks the connected thermostat for its fan button whenever the screen comes into view, and calls `finish` once that
 * was pressed. `disconnect` leads back to the list, from every step.
 */
export function useIdentify(finish: () => Promise<void>) {
  const navigation = useAppNavigation();
  const [step, setStep] = useState<Step>('waitingForButton');
  /** An identification goes on only as long as it is the one that stands here. */
  const current = useRef<object>(undefined);
  const isDisconnecting = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const mine = {};
      current.current = mine;
      const reach = (next: Step) => current.current === mine && setStep(next);

      const identify = async () => {
        reach('waitingForButton');
        const { key } = await sendWhenFree({ method: bleCommand.IDENTIFY });
        if (key !== fanButton || current.current !== mine) return reach('notIdentified');
        reach('reading');
        await finish();
        reach('identified');
      };
      identify().catch(() => reach('notIdentified'));

      return () => {
        current.current = undefined;
      };
    }, [finish]),
  );

  const disconnect = useCallback(async () => {
    if (isDisconnecting.current) return;
    isDisconnecting.current = true;
    current.current = undefined;
    setStep('disconnecting');
    await sendWhenFree({ method: bleCommand.DISCONNECT }).then(
      () => navigation.navigate(ThermostatRoutes.ThermostatSelection),
      () => setStep('notDisconnected'),
    );
    isDisconnecting.current = false;
  }, [navigation]);

  return { step, disconnect };
}
