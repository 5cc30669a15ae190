/*
 * Shows a tall sheet with a ZIP code field above a list of companies, and a button at its foot
 * that opens a form outside the app. The sheet starts with what the caller has found; later
 * look-ups run through useLookup, and their answers replace the list. Choosing a company hands its
 * id to the caller, which also decides when the sheet closes.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { config } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';
import { openAddress } from '@/platform/outsideLinks';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { BottomSheet } from '@/ui/dialogs/BottomSheet';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { NoResults } from '@/ui/layout/NoResults';
import { Text } from '@/ui/Text';
import { CompanyItem } from './CompanyItem';
import { type CompanyListItem, getCompanyDetatilsByZipCode } from './companyLookup';
import { LookupField } from './LookupField';
import { useLookup } from './useLookup';

type Props = {
  /** What the screen has found already. */
  first: { zip: string; companies: CompanyListItem[] };
  onClose: () => void;
  /**
   * Gets the id alone, not the whole company.
   */
  onChoose: (companyId: string) => void;
};

/**
 * One company takes the singular text, any other number the plural. An empty list never gets here,
 * as the line is drawn only above a filled one.
 */
const count = ({ length }: CompanyListItem[]) =>
  `${t('auth.businessLocator.displaying')} ${length} ${
    length === 1 ? t('auth.businessLocator.resultsSingle') : t('auth.businessLocator.resultsPlural')
  }`;

/** The companies around a ZIP code, for a new user who doesn't know the company's code. */
export function BusinessLocator({ first, onClose, onChoose }: Props) {
  // Kept apart from zip.answer, which is dropped as soon as the text changes. The last list so
  // stays on screen while a new code is typed.
  const [companies, setCompanies] = useState(first.companies);
  const zip = useLookup(getCompanyDetatilsByZipCode, {
    firstText: first.zip,
    // An answer that holds only an error, as for the code "43", has no result: the list empties
    // and the field shows the error.
    onAnswer: ({ result = [] }) => setCompanies(result),
  });

  return (
    <BottomSheet isVisible isTall title={t('auth.businessLocator.title')} onClose={onClose}>
      <View style={styles.search}>
        <LookupField
          lookup={zip}
          onChange={() => logAnalyticsEvent(eventNames.businessLocatorZipcodeSelected)}
          placeholder={t('auth.businessLocator.zipCodePlaceholder')}
          error={zip.answer?.error}
          testID="zipCodeInput"
        />
        {companies.length > 0 && (
          <Text size="h5" color="secondaryDark">
            {count(companies)}
          </Text>
        )}
      </View>
      {zip.isBusy && <ProgressBar />}
      <FlatList
        data={companies}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <CompanyItem company={item} onChoose={() => onChoose(item.companyId)} />}
        ListEmptyComponent={<NoResults noResultsMsg={t('auth.businessLocator.noResults')} />}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      />
      <View style={styles.foot}>
        <Button
          label={t('auth.businessLocator.buttonLabel')}
          type={ButtonType.secondary}
          fullWidth
          onPress={openEnrolment}
        />
      </View>
    </BottomSheet>
  );
}

function openEnrolment() {
  // The same value is logged and opened, and the event is logged first, so it counts even when the
  // form fails to open. Such a failure shows no message.
  const form = config.SURVEY_MONKEY_LINK ?? '';
  logAnalyticsEvent(eventNames.locationCaptured, { openCompanyLink: form });
  openAddress(form).catch(() => {});
}

const styles = StyleSheet.create({
  search: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  list: { paddingHorizontal: 16 },
  foot: { paddingTop: 12, paddingHorizontal: 16 },
});
