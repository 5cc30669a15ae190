/*
 * Lays out one fault as a row: the code at the left, and beside it the description, an optional
 * date and a foot with the category and a troubleshooting button. Two inputs set how loud the code
 * is: a past fault gets plain red text, a present one a red outline, and a present malfunction
 * white text on a filled plate. The button opens the fault's decision tree in the WebView screen.
 */
import { StyleSheet, View } from 'react-native';
import { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = {
  /** Diagnostic and expansion code, such as "33.1". */
  code: string;
  description: string;
  /**
   * Shown as it is and also tested for its ending, so a translated or reworded category can change
   * the look of the plate. It may be empty.
   */
  category: string;
  /** Decision tree of the fault. */
  url?: string;
  /** When it happened. */
  createDate?: string;
  /** Faults of the past don't shout: their code has no plate. */
  isPast?: boolean;
};

/** One fault of a list. */
export function FaultItem({ code, description, category, url, createDate, isPast = false }: Props) {
  const navigation = useAppNavigation();
  // Only the ending counts, and its case matters: "System Malfunction" matches, "Malfunction
  // reset" and "system malfunction" don't.
  const isMalfunction = category.endsWith('Malfunction');
  // The foot appears for a category or a URL. With a URL alone, the empty category text still
  // grows and keeps the button at the right.
  return (
    <View style={styles.item}>
      <View style={[styles.place, !isPast && styles.plate, !isPast && isMalfunction && styles.filled]}>
        <Text size="h3" face="bold" color="red" tabular style={!isPast && isMalfunction && styles.onFilled}>
          {code}
        </Text>
      </View>
      <View style={styles.details}>
        <Text size="h4" face="medium" leading="label">
          {description}
        </Text>
        {createDate ? (
          <Text size="p" color="secondaryDark">
            {createDate}
          </Text>
        ) : null}
        {category || url ? (
          <View style={[styles.foot, Boolean(url) && styles.buttonFoot]}>
            <Text size="p" color="secondaryDark" style={styles.category}>
              {category}
            </Text>
            {url ? (
              <Button
                label={t('nfc.faultCounts.troubleshootButton')}
                testID={t('nfc.faultCounts.troubleshootButton')}
                type={ButtonType.secondary}
                size={SizeProps.small}
                icon="arrow-right"
                onPress={() => navigation.navigate(StandaloneScreensRoutes.WebView, { url })}
              />
            ) : null}
          </View>
        ) : null}
      </View>
    </View>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  place: { minWidth: 48, height: 32, alignItems: 'center', justifyContent: 'center' },
  plate: { paddingHorizontal: 4, borderWidth: 2, borderColor: colors.red, borderRadius: theme.borderRadius / 2 },
  filled: { backgroundColor: colors.red },
  onFilled: { color: colors.white },
  details: { flex: 1, gap: 8 },
  category: { flexGrow: 1 },
  buttonFoot: { minHeight: 32 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
});
