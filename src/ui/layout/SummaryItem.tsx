import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { getCapitalizedString } from '../helpers/getCapitalizedString';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';

type Props = {
  label: string;
  /** Without one the row says "N/A". */
  value?: string;
  /** Shows the picture in place of the value. */
  isImage?: boolean;
  /** One of the app's pictures, or an address. */
  imageUrl?: ImageSourcePropType | string;
  /** The row has a button only when this is false. */
  alwaysViewOnlyConfig?: boolean;
  /** The button reads "Edit" rather than "View". */
  isEdit?: boolean;
  handleEditClick?: () => void;
  /** These two keep the values in one column where only some rows have a button. */
  editableConfigScreen?: boolean;
  systemConfig?: boolean;
};

const { spacing } = theme;

function roomBehindValue({ isEdit, editableConfigScreen, systemConfig, alwaysViewOnlyConfig = true }: Props) {
  return alwaysViewOnlyConfig && !isEdit && editableConfigScreen && !systemConfig ? 9 * spacing : 0;
}

/** A label and its value, in a `ThermostatSummaryCard`. */
export function SummaryItem(props: Props) {
  const { label, value, isImage, imageUrl, alwaysViewOnlyConfig = true, isEdit, handleEditClick } = props;
  return (
    <View role="group" aria-label={label} style={[styles.row, !alwaysViewOnlyConfig && styles.withButton]}>
      <Text size="h5" leading="label" style={styles.label}>
        {label}
      </Text>
      <View style={styles.value}>
        {!isImage && (
          <Text size="h5" face="medium" align="right" tabular style={{ marginRight: roomBehindValue(props) }}>
            {value ? getCapitalizedString(value) : kitText('configuration.NotAvailable')}
          </Text>
        )}
        {isImage && imageUrl ? (
          <Image
            source={typeof imageUrl === 'string' ? { uri: imageUrl } : imageUrl}
            resizeMode="contain"
            style={styles.picture}
            testID={testConstants.SUMMARY_ITEM_IMAGE}
          />
        ) : null}
      </View>
      {!alwaysViewOnlyConfig && (
        <Button
          label={kitText(isEdit ? 'configuration.edit' : 'configuration.view')}
          type={ButtonType.secondary}
          size={SizeProps.small}
          contentStyle={styles.button}
          onPress={() => handleEditClick?.()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing, minHeight: 36, paddingVertical: 4 },
  withButton: { minHeight: 48 },
  label: { flexShrink: 1, maxWidth: 22 * spacing },
  value: { flexGrow: 1, maxWidth: '65%', marginLeft: 'auto', alignItems: 'flex-end' },
  picture: { width: 20, height: 20 },
  button: { width: 8 * spacing, paddingHorizontal: 0 },
});
