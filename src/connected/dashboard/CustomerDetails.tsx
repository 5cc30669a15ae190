/*
 * Shows the property selected in the store, lets the user pick one of its systems and draws a card
 * for each product of that system. Property, system id and the outcome of a relearn come from the
 * store, the products and their loading state from `useSelectedSystem`. A card that reports
 * corrected numbers causes a load at once and another when the notice about it goes away.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { setOrbisModal } from '@/server/connectedSystems/connectedSystemsSlice';
import {
  getOrbisRelearnSelector,
  getOrbisSystemIdSelector,
  getOrbisWallControlSelector,
  selectedProperty,
  selectedStatus,
} from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { FailureNote } from '@/ui/layout/FailureNote';
import { NoResults } from '@/ui/layout/NoResults';
import { Page } from '@/ui/layout/Page';
import { Toast } from '@/ui/layout/Toast';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { customerNameOf } from '../customerName';
import { CustomerDetailCard } from './customer/CustomerDetailCard';
import { SystemPicker } from './customer/SystemPicker';
import { useSelectedSystem } from './customer/useSelectedSystem';
import { addressOf } from './search/addressText';
import { useRefreshSystem } from './useRefreshSystem';

const texts = 'orbis.customerDetails';

/** A customer's home, with one card for each product of the selected system. */
export function CustomerDetails() {
  const property = useAppSelector(selectedProperty);
  const systemId = useAppSelector(getOrbisSystemIdSelector);
  const { products, load, isLoading, isWaiting, hasFailed } = useSelectedSystem();
  const refresh = useRefreshSystem();
  const hasRelearned = useAppSelector(getOrbisRelearnSelector).success;
  /** How many units have been corrected while the bar that says so stands. */
  const [updates, setUpdates] = useState(0);
  const onUpdate = useCallback(() => {
    // A count and not a flag, because it is also the toast's key: a second correction while the
    // toast stands turns 1 into 2, and a new toast is mounted in place of the old one.
    setUpdates((count) => count + 1);
    load();
  }, [load]);

  // Tied to the flag, so that the many other renders of this screen don't log the same success
  // again.
  useEffect(() => {
    if (hasRelearned) logAnalyticsEvent(eventNames.relearnSuccess);
  }, [hasRelearned]);

  function endUpdateNotice() {
    // Back to 0 takes the toast off the screen and lets the next correction start again at 1.
    setUpdates(0);
    load(); // the cloud may have taken a moment to show the new numbers
  }

  // The order of the tests matters. Products that are there win over waiting and failure, so a
  // reload needn't empty the screen. Without a system id neither the placeholder nor the failure
  // note is shown.
  function cards() {
    if (products?.length) {
      // System and position make the key: another system remounts the cards, while a reload of the
      // same system keeps them and their state.
      return products.map((product, index) => (
        <CustomerDetailCard key={`${systemId} ${index}`} product={product} onUpdateSnoModelno={onUpdate} />
      ));
    }
    if (systemId && isWaiting) return <View style={styles.comingCard} />;
    if (systemId && hasFailed) return <FailureNote onRetry={load} />;
    // An empty list ends here as well: its length of 0 fails the first test, and then nothing is
    // awaited and nothing has failed.
    return <NoResults noResultsMsg={t('orbis.emptyState.emptyData')} />;
  }

  return (
    <>
      <Page
        ground={<Background yPosition={0.37} />}
        isLoading={isLoading || refresh.refreshing}
        contentStyle={styles.page}
      >
        {property && (
          <>
            <Text role="heading" size="h2" face="bold">
              {customerNameOf(property)}
            </Text>
            <Fact label={t(`${texts}.address`)} value={addressOf(property)} />
            <Fact label={t(`${texts}.propertyName`)} value={property.propertyName} />
            <SystemPicker property={property} systemId={systemId} />
            <RelearnButton />
          </>
        )}
        {cards()}
      </Page>
      {refresh.success && <Toast text={t(`${texts}.saveMessage`)} />}
      {hasRelearned && <Toast text={t(`${texts}.relearnSuccessMessage`)} />}
      {updates > 0 && <Toast key={updates} text={t(`${texts}.updateSuccessToast`)} onHide={endUpdateNotice} />}
    </>
  );
}

/**
 * The label is drawn even when the value is null or missing; the line below it is then empty.
 */
const Fact = ({ label, value }: { label: string; value: string | null | undefined }) => (
  <View>
    <Text size="p" face="medium" color="secondaryDark">
      {label}
    </Text>
    <Text size="h4" leading="label" selectable>
      {value}
    </Text>
  </View>
);

function RelearnButton() {
  const { isEcobee } = useGetSystemTypes(useAppSelector(getOrbisWallControlSelector).systemType);
  // Compared with `false` on purpose of the unknown case: without a status the left side is
  // undefined, the comparison fails, and the button stays away until the system is known to be
  // connected.
  const isConnected = useAppSelector((state) => selectedStatus(state)?.isDisconnected === false);
  if (!isEcobee || !isConnected) return null;
  // Pressing only sets the flag for the confirmation in the store. The relearn itself isn't
  // started here.
  return (
    <Button
      label={t(`${texts}.relearnTitle`)}
      type={ButtonType.secondary}
      fullWidth
      onPress={() => dispatch(setOrbisModal({ relearnConfirmation: true }))}
    />
  );
}

/**
 * `comingCard` is a plain block of fixed height that holds the place of the cards while the
 * products are awaited.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  comingCard: { height: 240, borderRadius: theme.borderRadius, backgroundColor: theme.colors.grey[110] },
});
