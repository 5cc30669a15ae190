import { Duration } from 'luxon';
import { useEffect, useState } from 'react';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';

/** It ticks by itself, so that nothing else is drawn each second, and reads the clock, so that it is right after a sleep. */
export function ElapsedTime({ startedAt, isCounting }: { startedAt?: number; isCounting: boolean }) {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const elapsed = startedAt === undefined ? 0 : Math.max(0, now - startedAt);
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
