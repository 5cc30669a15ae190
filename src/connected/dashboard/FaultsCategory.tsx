/*
 * Shows one product's faults in three tabs that share a single list component and differ only in
 * the category among their initial params. The route's params pass through to each tab, except the
 * count of active faults, which does no more than choose the tab that opens first.
 */
import { StyleSheet } from 'react-native';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Tabs } from '@/ui/layout/Tabs';
import { theme } from '@/ui/theme/theme';
import { FaultsList } from './FaultsList';

const { ACTIVE, HISTORY } = constants.FAULTS_TYPE;

/** A co-branded thermostat tells active faults from past ones. The active ones come first, if there are any. */
export function FaultsCategory({ route }: ScreenProps<typeof OrbisRoutes.FaultsCategory>) {
  // With 2 active faults the active tab opens first; with 0, or when no count is passed, the tab
  // with all faults does.
  const { activeCount = 0, ...product } = route.params;
  const tab = (name: string, faultsCategory?: string) => ({
    name,
    component: FaultsList,
    initialParams: { ...product, faultsCategory },
  });
  // Each text is also the route name of its tab, so `initialRouteName` has to be the very same
  // string as one of the `name`s.
  const [all, active] = [t('orbis.faults.all'), t('orbis.faults.active')];

  return (
    <Tabs
      screens={[tab(all), tab(active, ACTIVE), tab(t('orbis.faults.historical'), HISTORY)]}
      initialRouteName={activeCount > 0 ? active : all}
      labelStyle={styles.label}
      tabIndicatorColor={styles.indicator}
    />
  );
}

const styles = StyleSheet.create({
  label: { flex: 1, marginLeft: 8, textAlign: 'left' },
  indicator: { backgroundColor: theme.colors.primary },
});
