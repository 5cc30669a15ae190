/*
 * Binds the parts of the sign-in screen together. The form hands its values to submit from
 * useSignIn, problems of both end in one dialog, and a request for help opens a sheet. The same
 * screen serves the thermostat set-up, where the route's params add the dealer modals and change
 * the way back.
 */
import { useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes, ThermostatRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { type AfterSignIn, SignInModals } from '@/thermostat/setup/dealer/SignInModals';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { CustomStatusBar } from '@/ui/layout/CustomStatusBar';
import { Page } from '@/ui/layout/Page';
import { SignInForm } from './SignInForm';
import { type ActionSheetType, SignInHelpSheet } from './SignInHelpSheet';
import { useSignIn } from './useSignIn';

export function SignIn({ navigation, route }: ScreenProps<typeof AccountRoutes.SignIn>) {
  const { isFromDealerSelection = false, isFromThermostatSummary = false } = route.params ?? {};
  // Either origin brings in the modals and keeps a fingerprint from leading home. The header and
  // the progress bar belong to the dealer selection alone.
  const isForThermostat = isFromDealerSelection || isFromThermostatSummary;
  // Filled by SignInModals once they are mounted, and null for an ordinary sign-in. The hook gets
  // the ref itself because it runs before there is anything in it.
  const linkDealer = useRef<AfterSignIn>(null);
  const { isLoading, opensHome, problem, setProblem, submit } = useSignIn(linkDealer);
  const [help, setHelp] = useState<ActionSheetType>();

  const goBack = () => {
    logAnalyticsEvent(eventNames.goBack);
    // The summary wins if both flags are set; with neither, the way leads to the welcome screen.
    if (isFromThermostatSummary) navigation.navigate(ThermostatRoutes.ThermostatSummary);
    else navigation.navigate(isFromDealerSelection ? ThermostatRoutes.DealerSelection : AccountRoutes.Welcome);
  };

  // The help sheet is mounted only while a kind is set, so each opening starts with an empty name
  // and no old error.
  return (
    <Page
      layout="bare"
      isHeaderless={!isFromDealerSelection}
      top={isFromDealerSelection && <CustomStatusBar progressPercent={90} />}
      isLoading={isLoading}
    >
      {!isFromDealerSelection && <StatusBar barStyle="dark-content" />}
      <SignInForm
        isLoading={isLoading}
        opensHome={opensHome && !isForThermostat}
        onSubmit={submit}
        onGoBack={goBack}
        onProblem={setProblem}
        onHelp={setHelp}
      />
      <StatusModal
        isVisible={problem !== undefined}
        title={problem?.title}
        message={problem?.message}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: () => setProblem(undefined) } }}
      />
      {isForThermostat && <SignInModals ref={linkDealer} isFromThermostatSummary={isFromThermostatSummary} />}
      {help && <SignInHelpSheet kind={help} onClose={() => setHelp(undefined)} />}
    </Page>
  );
}
