/*
 * Swaps a button for a spinner during a load, and holds the button disabled for a while after it.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { t } from '@/core/texts/i18n';
import { paced } from '@/platform/equipmentModule';
import { Button, type SizeProps } from '@/ui/buttons/Button';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';

const restTime = 30_000;

type Props = { isLoading: boolean; isLoaded: boolean; onPress: () => void; size?: SizeProps };

export const Loader = () => <ActivityIndicator size={30} color={theme.colors.primary} testID={testConstants.LOADER} />;

/** "Refresh". Each time `isLoaded` turns true it rests for half a minute, which spares the equipment's bus. */
export function ButtonWithLoader({ isLoading, isLoaded, onPress, size }: Props) {
  // Matters only while `isLoaded` is true; otherwise the button is enabled in any case.
  const [hasRested, setHasRested] = useState(false);

  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(() => setHasRested(true), paced(restTime));
    // Runs when `isLoaded` turns false or the button unmounts. The parent must let `isLoaded` drop
    // between loads: if it stayed true, the effect wouldn't run again and no new rest would begin.
    return () => {
      clearTimeout(timer);
      setHasRested(false);
    };
  }, [isLoaded]);

  const label = t('bluetooth.faults.refreshBtn');
  if (isLoading) return <Loader />;
  return <Button label={label} testID={label} size={size} disabled={isLoaded && !hasRested} onPress={onPress} />;
}
