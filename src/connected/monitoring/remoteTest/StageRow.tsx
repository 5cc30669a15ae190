/*
 * A row names one stage of the test and carries a single button for what can be done with it now.
 * `action` alone settles the button's text and look and whether a spinner turns beside it. The row
 * keeps no state, so its parent has to pass another `action` once a press has had its effect.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

export const stageLabel = (numStage: number) =>
  `${t('orbis.testEquipment.stage', { numStage })} ${t('orbis.testEquipment.on')}`;

/**
 * The actions double as keys of the texts under `orbis.testEquipment`, so a new or renamed one
 * needs its text there.
 */
type Props = { stage: number; action: 'startTest' | 'cancelTest' | 'retryConnection'; onPress: () => void };

/**
 * The spinner goes with `cancelTest`, the one action that implies a test under way. It is hidden
 * from screen readers, for which the button's label already says as much.
 */
export const StageRow = ({ stage, action, onPress }: Props) => (
  <View style={styles.row} testID={`stage ${stage}`}>
    <Text size="h4" face="medium" style={styles.label}>
      {stageLabel(stage)}
    </Text>
    {action === 'cancelTest' && (
      <View aria-hidden>
        <LoadingSpinner noModal size={22} color={theme.colors.seaGreen} customStyle={styles.spinner} />
      </View>
    )}
    <Button
      label={t(`orbis.testEquipment.${action}`)}
      type={action === 'cancelTest' ? ButtonType.primary : ButtonType.secondary}
      size={SizeProps.small}
      onPress={onPress}
    />
  </View>
);

/**
 * The label's `flex` pushes the spinner and the button to the right edge, so the button stays in
 * place when the spinner comes and goes.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.grey[200],
  },
  label: { flex: 1 },
  spinner: { marginTop: 0 },
});
