import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useHardwareBack } from '@/ui/useHardwareBack';

/**
 * Leads the phone's back key to the summary that opened the screen. After a first set-up the screen stands where that
 * left it: the summary has closed, and below lie the earlier steps.
 */
export function useBackToSummary(isFromThermostatSummary: boolean) {
  const navigation = useAppNavigation();

  useHardwareBack(() => {
    const isOpen = navigation.getState().routes.some(({ name }) => name === Routes.ThermostatSummary);
    if (!isFromThermostatSummary || isOpen) return false;
    navigation.navigate(Routes.ThermostatSummary);
    return true;
  });
}
