/*
 * Shows the slider in a card, in a dialog, disabled with labels of its own, and without a value.
 * Every slider reports to the same function, which stores the value and counts the reports; the
 * first caption displays both. That makes it visible how often a single drag reports.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { ModalType, StatusModal } from '../dialogs/StatusModal';
import { screenDimensions } from '../helpers/screenDimensions';
import { kitText } from '../kitTexts';
import { Slider } from '../slider/Slider';
import { theme } from '../theme/theme';
import { Example } from './Example';

/**
 * Spreads a few labels over a full list, one entry per step. Keys count from 1 and the array from
 * 0, so `labels({ 2: 'x' }, 3)` gives an empty text, `x` and an empty text.
 */
const labels = (entries: Record<number, string>, count: number) =>
  Array.from({ length: count }, (_, index) => entries[index + 1] ?? '');

export function SliderSection() {
  const [value, setValue] = useState(21);
  // Goes up with each report, even when the value comes back unchanged.
  const [reports, setReports] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  // The slider without a value calls this as well, so moving it to 4 also sets the airflow slider
  // to 4.
  const report = (chosen: number) => {
    setValue(chosen);
    setReports(reports + 1);
  };
  // One element placed twice, in the card and in the dialog. React mounts each place separately,
  // but both read the same `value`, so a change in the dialog shows in the card. The length leaves
  // 400 of the screen's height for what surrounds it: a height of 800 gives 400, and from 860 up
  // it stays at 460. The label count must match `max`, here 24, as the labels go by step.
  const airflow = (
    <Slider
      sliderLength={Math.min(460, screenDimensions.screenHeight - 400)}
      accessibilityLabel="High Cooling Airflow"
      min={1}
      max={24}
      value={value}
      enabled
      labelArray={labels({ 1: 'MIN', 20: kitText('nfc.installerSetup.factoryDefault'), 24: 'MAX' }, 24)}
      showSection
      sectionValues={[18, 24]}
      sectionLabel={kitText('nfc.installerSetup.suggestedSpeed')}
      onValuesChangeFinish={report}
    />
  );

  return (
    <>
      <Example title={`Value ${value}, reported ${reports} times`}>
        <View style={styles.card}>{airflow}</View>
        <Button label="In a dialog" onPress={() => setIsOpen(true)} />
        <StatusModal
          isVisible={isOpen}
          modalType={ModalType.installerSetting}
          title="High Cooling Airflow"
          message="See installation manual for airflow tables."
          modalDescriptionStyle={styles.message}
          actions={{
            primary: { label: 'OK', action: () => setIsOpen(false) },
            secondary: { label: 'Cancel', action: () => setIsOpen(false) },
          }}
        >
          {airflow}
        </StatusModal>
      </Example>
      <Example title="Own labels, moved apart; disabled">
        <View style={styles.card}>
          <Slider
            sliderLength={120}
            min={1}
            max={5}
            enabled={false}
            value={2}
            customValuesLabel={['A', 'B', 'C', 'D', 'E']}
            labelArray={labels(
              { 2: kitText('nfc.installerSetup.factoryDefault'), 3: kitText('nfc.installerSetup.suggestedSpeed') },
              5,
            )}
            onValuesChangeFinish={report}
          />
        </View>
      </Example>
      <Example title="Without a value">
        <View style={styles.card}>
          <Slider sliderLength={120} min={1} max={5} enabled labelArray={labels({}, 5)} onValuesChangeFinish={report} />
        </View>
      </Example>
    </>
  );
}

/**
 * The spreads come first so that the padding and colour after them win over those of the theme.
 */
const styles = StyleSheet.create({
  card: { ...theme.cardStyle, padding: 20 },
  message: { ...theme.typography.h5, color: theme.colors.secondaryDark },
});
