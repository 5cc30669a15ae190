/*
 * Puts the product search above the cards for the tools, some of which depend on how the app is
 * configured. A customer card that cannot be opened reports a refusal, and this one value decides
 * whether the login dialog or the one for a pending account appears. Both clear it on closing.
 * Leaving the screen replaces the search with a new one.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { LoginModal } from '@/core/navigation/LoginModal';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { theme } from '@/ui/theme/theme';
import { CreateAccountToast } from './home/CreateAccountToast';
import { OsUpdateNotification } from './home/OsUpdateNotification';
import { PendingAccountDialog } from './home/PendingAccountDialog';
import { ProductSearch } from './home/ProductSearch';
import { QuickLinks } from './home/QuickLinks';
import { ConnectEquipment, LiteratureLookup, type Refusal, ViewCustomer } from './home/ToolCards';
import { useHomeStartUp } from './home/useHomeStartUp';

/**
 * Both flags are worked out once, when the module loads, so these cards do not come and go while
 * the app runs.
 */
const hasCustomers = isFeatureIncluded(featureConstants.ORBIS);
/**
 * The literature card takes the place of the customer card: with ORBIS included it is missing even
 * in the ZUL app, so the two never stand together.
 */
const hasLiteratureCard = getAppName() === constants.BRANDS.ZUL && !hasCustomers;

/** Where every working day starts: the search for a product, and the ways to all tools. */
export function Home() {
  const companyType = useHomeStartUp();
  // The key of the product search. When the screen loses focus the count goes from 1 to 2, React
  // mounts a fresh search, and the old one's state is gone. The useCallback below is needed: a new
  // function on every render would run the cleanup each time, which raises the count and renders
  // again without end.
  const [visit, setVisit] = useState(1);
  const [refusal, setRefusal] = useState<Refusal>();
  const dismiss = () => setRefusal(undefined);

  // Whoever comes back finds an empty search.
  useFocusEffect(useCallback(() => () => setVisit((count) => count + 1), []));

  return (
    <Page
      ground={<Background image bottomColor={theme.colors.white} yPosition={0.34} />}
      top={
        <>
          <OsUpdateNotification />
          <CreateAccountToast />
        </>
      }
      contentStyle={styles.content}
    >
      <StatusBar barStyle="light-content" />
      <ProductSearch key={visit} />
      <View style={styles.tools}>
        {hasCustomers && <ViewCustomer companyType={companyType} onRefuse={setRefusal} />}
        {isFeatureIncluded(featureConstants.NFC) && <ConnectEquipment />}
        {hasLiteratureCard && <LiteratureLookup />}
        <QuickLinks />
      </View>
      <LoginModal isVisible={refusal === 'signedOut'} onClose={dismiss} />
      <PendingAccountDialog isVisible={refusal === 'pending'} onClose={dismiss} />
    </Page>
  );
}

/**
 * The content has no padding, so the search can reach the edges, and the cards bring their own.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 0, paddingHorizontal: 0 },
  tools: { gap: 12, paddingTop: 12, paddingHorizontal: 16 },
});
