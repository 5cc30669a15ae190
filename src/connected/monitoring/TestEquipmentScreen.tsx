/*
 * Lets the user pick a piece of equipment and then test its stages from the phone. `useRemoteTest`
 * holds the state and the steps between states; the screen draws `state` and passes presses on.
 * `state.device` switches between the two views: without it the list of devices is shown, with it
 * the banner and the test card. The header button, the hardware back key and the exit button all
 * call the hook and do not navigate from here.
 */
import { useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { GoBackButton } from '@/core/navigation/screenOptions';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { FailureNote } from '@/ui/layout/FailureNote';
import { ListItem } from '@/ui/layout/ListItem';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { deviceName } from './remoteTest/deviceName';
import { TestCard } from './remoteTest/TestCard';
import { TestDialogs } from './remoteTest/TestDialogs';
import { useRemoteTest } from './remoteTest/useRemoteTest';
import { useTestableEquipment } from './remoteTest/useTestableEquipment';

export function TestEquipmentScreen({ route, navigation }: ScreenProps<typeof OrbisRoutes.TestEquipment>) {
  const { serialNo } = useAppSelector(getOrbisWallControlSelector);
  const { state, running, ...test } = useRemoteTest(serialNo);
  // The second argument is true only while no device is chosen. `ranges` is still read after that,
  // by the test card.
  const { devices, ranges, isLoading, retry } = useTestableEquipment(serialNo, !state.device);

  // The header button is set once for a `navigation` object but must act on the state at the time
  // of the press. The effect event calls the `test.back` of the latest render without being a
  // dependency, so the header need not be set again whenever the state changes.
  const back = useEffectEvent(test.back);
  // A layout effect runs before the screen is painted, so the header does not visibly change its
  // button.
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <GoBackButton onPress={() => back()} /> });
  }, [navigation]);
  // By React Native's convention for back handlers, `true` means that the press is dealt with.
  // Without it the default step back would follow, past whatever `test.back` has decided.
  useHardwareBack(() => {
    test.back();
    return true;
  });

  return (
    <Page
      ground={<Background yPosition={0.35} />}
      top={state.device && <Banner />}
      isLoading={isLoading}
      contentStyle={styles.page}
      actions={
        <Button
          label={t('orbis.testEquipment.exitDiagnostics')}
          type={ButtonType.secondary}
          fullWidth
          onPress={test.exit}
        />
      }
    >
      <View>
        <Text size="h2" face="bold">
          {route.params?.equipmentName || t('orbis.emptyState.emptyBusinessUnit')}
        </Text>
        <Text size="h5" color="secondaryDark" leading="paragraph">
          {t('orbis.testEquipment.subTitle')}
        </Text>
      </View>
      {state.device ? (
        <TestCard
          device={state.device}
          state={state}
          running={running}
          ranges={ranges}
          onPressStage={test.pressStage}
        />
      ) : (
        devices.map((device, index) => (
          <ListItem key={index} title={deviceName(device.device)} onPress={() => test.select(device)} />
        ))
      )}
      {retry && <FailureNote onRetry={retry} />}
      <TestDialogs state={state} onDismiss={test.dismissFailure} onGiveUp={test.giveUp} />
    </Page>
  );
}

/**
 * The line break in the text gives way to a space, so that the banner wraps by its own width. With
 * a string as its pattern, `replace` changes the first break only.
 */
const Banner = () => (
  <View style={styles.banner}>
    <Icon name="ErrorSmall" size={20} color={theme.colors.maroon} />
    <Text size="h5" face="medium" leading="label" style={styles.bannerText}>
      {t('orbis.testEquipment.banner').replace('\n', ' ')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 12 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: theme.colors.yellowDark,
  },
  bannerText: { flex: 1 },
});
