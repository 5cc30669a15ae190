/*
 * Draws the cards of the thermostat's summary: equipment, settings, tests and dealer. The first
 * three get a `configuration` from their caller and turn its raw values into texts, while the
 * results of the tests come from the store and the dealer's state from a hook. Taps go back to the
 * caller through `onOpen`, so no card knows where its button leads. Unknown equipment and tests
 * without a result get an undefined value instead of a text.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TestingOption, ThermostatSettingGroup } from '@/core/data/thermostatSetup';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { useAuth } from '@/server/signIn/useAuth';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { SummaryItem } from '@/ui/layout/SummaryItem';
import { ThermostatSummaryCard } from '@/ui/layout/ThermostatSummaryCard';
import { Text } from '@/ui/Text';
import { accessoryToDisplay, fanTypeToDisplay, systemTypeToDisplay } from '../../model/displayTexts';
import { entryOf } from '../../model/entryOf';
import { buildTestingOptions } from '../../model/stageTests';
import { subSystems } from '../../model/subSystems';
import { dealerLinkStatus } from '../dealer/dealerLink';
import { useGetDealerControlStatus } from '../dealer/useDealerLink';
import { SettingRow } from '../settings/SettingRow';
import { withUnit } from '../settings/settingValue';
import { testKinds } from '../stages/testKinds';
import type { Configuration } from './useThermostatSummary';

const texts = 'thermostat.thermostatSummary';

type CardProps = { configuration: Configuration; onOpen: () => void };

/**
 * Turns the `system` of the equipment into the last part of a text key, so `dual_fuel` reads
 * `thermostat.thermostatConfig.dualFuel`. `as const` keeps the literal types for `t`.
 */
const coolSources = { standard: 'ac', heat_pump: 'heatPump', dual_fuel: 'dualFuel' } as const;

export function ConfigurationCard({ configuration, onOpen }: CardProps) {
  // Without a matching entry `equipment` is undefined and both rows stay without a value. That is
  // not the same as `none`, which is shown for known equipment that has no heating or no cooling.
  const equipment = entryOf(subSystems, configuration.subSystemType);
  return (
    <ThermostatSummaryCard
      title={t(`${texts}.systemConfig.title`)}
      btnTitle={t(`${texts}.edit`)}
      handleBtnClick={onOpen}
    >
      <SettingRow
        label={t(`${texts}.systemConfig.heatSource`)}
        value={equipment && t(`${texts}.systemConfig.${equipment.heat ? 'connected' : 'none'}`)}
      />
      <SettingRow
        label={t(`${texts}.systemConfig.coolSource`)}
        value={equipment && t(`thermostat.thermostatConfig.${equipment.cool ? coolSources[equipment.system] : 'none'}`)}
      />
    </ThermostatSummaryCard>
  );
}

type SettingsProps = CardProps & {
  settings: ThermostatSettingGroup[];
  onRetry: (group: ThermostatSettingGroup) => void;
};

/**
 * The upper rows come from `configuration`, the groups below from `settings`. Failure is kept for
 * each group: one with `isError` gets a Retry for itself alone, and the others stay as they are.
 */
export function SettingsCard({ configuration, settings, onOpen, onRetry }: SettingsProps) {
  const labels = `${texts}.systemSetting`;
  const { systemType, subSystemType, accessory, fanType } = configuration;
  return (
    <ThermostatSummaryCard title={t(`${labels}.title`)} btnTitle={t(`${texts}.edit`)} handleBtnClick={onOpen}>
      <GroupHeading title={t(`${labels}.systemConfigTitle`)} />
      <SummaryItem label={t(`${labels}.systemType`)} value={systemTypeToDisplay(systemType)} />
      <SummaryItem label={t(`${labels}.subSystemType`)} value={subSystemType} />
      <SummaryItem label={t(`${labels}.accessoryOuput`)} value={accessoryToDisplay(accessory)} />
      <SummaryItem label={t(`${labels}.fanControl`)} value={fanTypeToDisplay(fanType)} />
      {settings.map((group) => (
        <Fragment key={group.title}>
          <GroupHeading title={group.title} onRetry={group.isError ? () => onRetry(group) : undefined} />
          {group.config.map((row) => (
            <SettingRow key={row.configRoute} label={row.name} value={withUnit(row)} />
          ))}
        </Fragment>
      ))}
    </ThermostatSummaryCard>
  );
}

/**
 * The button exists only if `onRetry` is given, which is why `SettingsCard` passes undefined, and
 * not an empty function, for a group without an error.
 */
const GroupHeading = ({ title, onRetry }: { title: string; onRetry?: () => void }) => (
  <View style={styles.heading}>
    <Text role="heading" size="h5" face="bold" color="primaryExtraDark">
      {title}
    </Text>
    {onRetry && (
      <Button label={t(`${texts}.retry`)} type={ButtonType.secondary} size={SizeProps.small} onPress={onRetry} />
    )}
  </View>
);

/** `showsResults` is false for a thermostat that was just connected: nothing was tested on this visit. */
export const TestingCard = ({ configuration, showsResults, onOpen }: CardProps & { showsResults: boolean }) => (
  <ThermostatSummaryCard
    title={t(`${texts}.systemTesting.title`)}
    btnTitle={t(`${texts}.test`)}
    handleBtnClick={onOpen}
  >
    {buildTestingOptions(configuration.subSystemType).map((option) => (
      <TestRow key={option.key} option={option} showsResult={showsResults} />
    ))}
  </ThermostatSummaryCard>
);

function TestRow({ option, showsResult }: { option: TestingOption; showsResult: boolean }) {
  const { completed, picture } = testKinds[option.key];
  // Skipping is looked at first, because it holds for all kinds and outranks a result kept from
  // before. The selector returns a plain string or undefined, so the row is drawn again for the
  // store only when its own result changes.
  const result = useAppSelector(({ thermostat }) => {
    if (thermostat.thermostatTestSkip) return 'skipped';
    return thermostat[completed] ? 'completed' : undefined;
  });
  const value = showsResult && result ? t(`${texts}.${result}`) : undefined;
  // The picture of the kind stands in where there is no text. A kind that was begun but not
  // completed therefore looks like one never tested.
  return <SummaryItem label={option.label} value={value} isImage={!value} imageUrl={picture} />;
}

/**
 * Maps the state of the dealer link to a text key; two of the states share `currentDealer`. A
 * status without an entry here ends as `noDealer` in the card.
 */
const dealers: Record<string, 'otherDealer' | 'currentDealer'> = {
  [dealerLinkStatus.linkedToOther]: 'otherDealer',
  [dealerLinkStatus.linked]: 'currentDealer',
  [dealerLinkStatus.notRegistered]: 'currentDealer',
};

export function DealerCard({ onOpen }: Pick<CardProps, 'onOpen'>) {
  const isSignedIn = useAuth().isloggedIn();
  // Hooks must run in the same order at each render, so this one is called for a guest too, with
  // `false`, and the condition stands further down, around the row.
  const status = useGetDealerControlStatus(isSignedIn);
  // A guest sees the title of the sign-in on the button, a signed-in user the text for an update.
  // Both call the same `onOpen`, so the caller has to tell the two cases apart.
  return (
    <ThermostatSummaryCard
      title={t(`${texts}.servicingDealer.title`)}
      btnTitle={t(isSignedIn ? `${texts}.update` : 'auth.signIn.title')}
      handleBtnClick={onOpen}
    >
      {isSignedIn && (
        <SummaryItem
          label={t(`${texts}.servicingDealer.dealerName`)}
          value={t(`${texts}.servicingDealer.${entryOf(dealers, status) ?? 'noDealer'}`)}
        />
      )}
    </ThermostatSummaryCard>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 12 },
});
