import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { LoginModal } from '@/core/navigation/LoginModal';
import { Background } from '@/ui/layout/Background';
import { theme } from '@/ui/theme/theme';
import { AccountStatusBand } from './home/AccountStatusBand';
import { AndroidSupportNotice } from './home/AndroidSupportNotice';
import { PendingAccountDialog } from './home/PendingAccountDialog';
import { ProductSearch } from './home/ProductSearch';
import { QuickLinks } from './home/QuickLinks';
import { CustomerCard, EquipmentCard, LiteratureCard, type Refusal } from './home/ToolCards';
import { useHomeStartUp } from './home/useHomeStartUp';

const hasCustomers = isFeatureIncluded(featureConstants.ORBIS);
const hasLiteratureCard = getAppName() === constants.BRANDS.ZUL && !hasCustomers;

/** Where every working day starts: the search for a product, and the ways to all tools. */
export function Home() {
  const companyType = useHomeStartUp();
  const { bottom } = useSafeAreaInsets();
  const [visit, setVisit] = useState(1);
  const [refusal, setRefusal] = useState<Refusal>();
  const dismiss = () => setRefusal(undefined);

  // Whoever comes back finds an empty search.
  useFocusEffect(useCallback(() => () => setVisit((count) => count + 1), []));

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <Background image bottomColor={theme.colors.white} yPosition={0.34} />
      <AndroidSupportNotice />
      <AccountStatusBand />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: bottom + 16 }}>
        <ProductSearch key={visit} />
        <View style={styles.tools}>
          {hasCustomers && <CustomerCard companyType={companyType} onRefuse={setRefusal} />}
          {isFeatureIncluded(featureConstants.NFC) && <EquipmentCard />}
          {hasLiteratureCard && <LiteratureCard />}
          <QuickLinks />
        </View>
      </ScrollView>
      <LoginModal isVisible={refusal === 'signedOut'} onClose={dismiss} />
      <PendingAccountDialog isVisible={refusal === 'pending'} onClose={dismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tools: { gap: 12, paddingTop: 12, paddingHorizontal: 16 },
});
