import { useState } from 'react';
import { StatusBar } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes, ThermostatRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { Page } from '@/ui/layout/Page';
import { SignInForm } from './SignInForm';
import { type HelpKind, SignInHelpSheet } from './SignInHelpSheet';
import { useSignIn } from './useSignIn';

export function SignIn({ navigation, route }: ScreenProps<typeof AccountRoutes.SignIn>) {
  const { isFromDealerSelection = false, isFromThermostatSummary = false } = route.params ?? {};
  const { isLoading, problem, setProblem, submit } = useSignIn({ isFromDealerSelection, isFromThermostatSummary });
  const [help, setHelp] = useState<HelpKind>();

  const goBack = () => {
    logAnalyticsEvent(eventNames.goBack);
    navigation.navigate(isFromDealerSelection ? ThermostatRoutes.DealerSelection : AccountRoutes.Welcome);
  };

  return (
    <Page layout="bare" isHeaderless isLoading={isLoading}>
      <StatusBar barStyle="dark-content" />
      <SignInForm
        isLoading={isLoading}
        opensHome={!isFromDealerSelection && !isFromThermostatSummary}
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
      {help && <SignInHelpSheet kind={help} onClose={() => setHelp(undefined)} />}
    </Page>
  );
}
