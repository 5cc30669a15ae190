import { Duration } from 'luxon';
import { useEffect, useReducer } from 'react';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import type { TestState } from './testStates';

/** It ticks by itself, so that nothing else is drawn each second, and reads the clock, so that it is right after a sleep. */
export function ElapsedTime({ startedAt, stoppedAt }: Pick<TestState, 'startedAt' | 'stoppedAt'>) {
  const [now, tick] = useReducer(() => Date.now(), 0);
  const isCounting = startedAt !== undefined && stoppedAt === undefined;

  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const elapsed = startedAt === undefined ? 0 : Math.max(0, (stoppedAt ?? now) - startedAt);
  const color = isCounting ? 'black' : 'textdisabledGrey';
  return (
    <>
      <Text size="h5" face="medium" color={color}>
        {t('orbis.testEquipment.elapsedtime')}
      </Text>
      <Text size="h3" face="bold" color={color} tabular testID="elapsedTime">
        {Duration.fromObject({ seconds: Math.round(elapsed / 1000) }).toFormat('hh:mm:ss')}
      </Text>
    </>
  );
}
