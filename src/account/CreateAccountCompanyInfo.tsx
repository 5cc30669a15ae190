/*
 * Finds the company for a new account, either by its code or by a zip code. Both fields run on
 * useLookup: a zip code with hits opens a locator, and the company chosen there is put into the
 * code field and looked up like a typed one. Only a code answered with a company enables the last
 * button, which adds the code to the pending details and opens the screen that makes the account.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { config } from '@/core/configuration/config';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes } from '@/core/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { dial, openAddress } from '@/platform/outsideLinks';
import { selectAccount, setAccountDetails } from '@/server/rest/pendingSignUp';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { BusinessLocator } from './signUp/BusinessLocator';
import { type CompanyListItem, checkCompanyCode, getCompanyDetatilsByZipCode } from './signUp/companyLookup';
import { LookupField } from './signUp/LookupField';
import { SignUpStep } from './signUp/SignUpStep';
import { useLookup } from './signUp/useLookup';

/** The last step of the sign-up: the company whose administrator approves the account. */
export function CreateAccountCompanyInfo({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { accountDetails } = useAppSelector(selectAccount);
  // Set while the locator is open, undefined otherwise. It keeps the zip code with its companies,
  // so the locator starts from the search that found them.
  const [located, setLocated] = useState<{ zip: string; companies: CompanyListItem[] }>();
  const code = useLookup(checkCompanyCode);
  // Present only when the code was answered with a company. The button, the valid mark and the
  // address card all depend on it.
  const company = code.answer?.result;
  const zip = useLookup(getCompanyDetatilsByZipCode, {
    onAnswer: ({ result: companies = [] }, text) => {
      // An empty list opens nothing and is reported at the field instead. The focus is checked
      // because the answer may come after the user has left this step, and the locator mustn't
      // open then.
      if (companies.length > 0 && navigation.isFocused()) setLocated({ zip: text, companies });
    },
  });
  // True only for an answer with an empty list. Before an answer, or when it has no result, the
  // comparison is with undefined and gives false, so the field shows the error of the answer, if
  // there is one.
  const hasFoundNone = zip.answer?.result?.length === 0;

  const chooseCompany = (companyId: string) => {
    // Closes the locator first, so the user sees the code field being filled and checked.
    setLocated(undefined);
    // lookUp takes no argument, so the chosen id has to be in the field before it is called.
    code.change(companyId);
    code.lookUp();
  };
  const createAccount = () => {
    logAnalyticsEvent(eventNames.createCompanyInfoContinue);
    // The spread keeps what the earlier steps stored and adds only the company. This must come
    // before the navigation, since the next screen reads the pending account as soon as it opens.
    if (accountDetails) dispatch(setAccountDetails({ ...accountDetails, hvacCompanyId: code.text }));
    navigation.navigate(AccountRoutes.CreateAccountAndLogin);
  };

  // The address card leaves out a missing city or state together with its comma: Austin, TX and
  // 78701 give "Austin, TX 78701", and without the city "TX 78701".
  return (
    <SignUpStep
      step={3}
      title={t('auth.companyInfo.companyInfo')}
      isBusy={code.isBusy || zip.isBusy}
      action={
        <Button
          label={t('auth.companyInfo.createAccount')}
          testID="Create Account"
          disabled={!company}
          fullWidth
          onPress={createAccount}
        />
      }
    >
      <Text size="h5" color="secondaryDark">
        {t('auth.companyInfo.description')}
      </Text>
      <LookupField
        lookup={code}
        placeholder={t('auth.companyInfo.companyCodePlaceholderText')}
        error={code.answer?.error}
        isValid={Boolean(company)}
        testID={t('auth.companyInfo.companyCodeTestId')}
      />
      {company && (
        <View style={styles.company}>
          <Text size="h4" face="bold" leading="label">
            {company.companyName}
          </Text>
          <Text size="h5" color="secondaryDark">
            {company.address1}
          </Text>
          <Text size="h5" color="secondaryDark">
            {`${[company.city, company.state].filter(Boolean).join(', ')} ${company.postalCode ?? ''}`}
          </Text>
        </View>
      )}

      <Text size="h4" face="bold" style={styles.heading}>
        {t('auth.companyInfo.companyLocatorTitle')}
      </Text>
      <Text size="h5" color="secondaryDark">
        {t('auth.companyInfo.companyLocatorDescription')}
      </Text>
      <LookupField
        lookup={zip}
        placeholder={t('auth.companyInfo.zipCodePlcaholderText')}
        error={hasFoundNone ? t('auth.companyInfo.errorCodes.invalidZipCode') : zip.answer?.error}
        testID={t('auth.companyInfo.zipCodeTestId')}
      />

      <Text size="h4" face="bold" style={styles.heading}>
        {t('auth.companyInfo.newCompanyToVelmoraTitle')}
      </Text>
      <Text size="h5" color="secondaryDark">
        {t('auth.companyInfo.newCompanyToVelmoraDescription')}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('auth.companyInfo.a11y.enrollBusinessLabel')}
        accessibilityHint={t('auth.companyInfo.a11y.enrollBusinessHint')}
        style={({ pressed }) => [styles.enrol, pressed && styles.pressed]}
        onPress={() => {
          logAnalyticsEvent(eventNames.enrollBusiness);
          // A failure to open the address is swallowed: the user stays on this step and gets no
          // message.
          openAddress(config.SURVEY_MONKEY_LINK ?? '').catch(() => {});
        }}
      >
        <Icon name="Enrol" />
        <Text size="h4" face="medium" style={styles.enrolText}>
          {t('auth.companyInfo.enrollBusiness')}
        </Text>
        <Icon name="chevron-right" color={colors.grey[300]} />
      </Pressable>

      <Text size="h4" face="bold" style={styles.heading}>
        {t('auth.companyInfo.needAssistanceTitle')}
      </Text>
      <Support />
      {located && <BusinessLocator first={located} onClose={() => setLocated(undefined)} onChoose={chooseCompany} />}
    </SignUpStep>
  );
}

function Support() {
  // telLabel is both the text shown and the number dialled, so it must remain something dial
  // accepts. The e-mail address is plain text without a press handler.
  const { telLabel, email } = config.CONTACT_INFO;
  return (
    <Text size="h5" color="secondaryDark">
      {`${t('auth.companyInfo.needAssistanceDescription')} `}
      <Text face="bold" color="primary" accessibilityRole="link" onPress={() => dial(telLabel)}>
        {telLabel}
      </Text>
      {` ${t('auth.companyInfo.needAssistanceOr')} `}
      <Text face="bold">{email}</Text>
    </Text>
  );
}

/**
 * The components above may use colors because they read it only when they render, after the module
 * has loaded. The styles below read it while loading, so this line has to stay above them.
 */
const { colors } = theme;

const styles = StyleSheet.create({
  heading: { marginTop: 12 },
  company: { gap: 2, padding: 12, borderRadius: theme.borderRadius, backgroundColor: colors.grey[100] },
  enrol: {
    ...theme.cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
  },
  enrolText: { flex: 1 },
  pressed: { opacity: 0.6 },
});
