import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { isAndroid } from '../helpers/platformTests';
import { screenDimensions } from '../helpers/screenDimensions';
import { Icon } from '../Icon';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props = {
  title?: string;
  subtitle?: string;
  /** Marks a screen that is connected over Bluetooth. */
  icon?: boolean;
  /** For a header with more than one button on a side. */
  style?: StyleProp<ViewStyle>;
};

const { colors } = theme;

// The plate behind the serial number would hardly differ from this brand's dark header.
const hasPlate = buildConfiguration.APP_NAME !== 'daxo';

/** A header title with a second line, such as a model and its serial number. */
export const CustomScreenTitle = ({ title, subtitle, icon, style }: Props) => (
  <View style={[styles.block, isAndroid() && styles.android, style]}>
    <View style={styles.row}>
      {icon && (
        <Icon name="BluetoothSmall" size={14} color={colors.accent} testID={kitText('customTitle.iconTestID')} />
      )}
      <Text
        size="h4"
        face="medium"
        color="white"
        align="center"
        style={styles.title}
        numberOfLines={2}
        testID={kitText('customTitle.titleTestID')}
      >
        {title}
      </Text>
    </View>
    {!!subtitle && (
      <Text
        size="p"
        color="lightGrey"
        align="center"
        style={hasPlate && styles.plate}
        numberOfLines={1}
        testID={kitText('customTitle.subTitleTestID')}
      >
        {subtitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { maxWidth: screenDimensions.screenWidth - 104, alignItems: 'center', alignSelf: 'center', gap: 2 },
  android: { marginLeft: -16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1 },
  plate: {
    color: colors.primary,
    backgroundColor: colors.primaryLight[400],
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
