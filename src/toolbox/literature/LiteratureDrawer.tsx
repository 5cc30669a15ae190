/*
 * Draws the filter panel of the literature search and slides it in and out. It holds no filters of
 * its own: each tap is turned into changed search parameters by the helpers from `facets` and
 * handed to `onChange`, and the new state comes back through `facets`. A year facet gets the
 * slider, the others get checkboxes. The panel stays mounted while closed, so that opened sections
 * are still open when it returns.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { t } from '@/core/texts/i18n';
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { coverTaps, hidden } from '@/ui/dialogs/DialogLayer';
import { Accordion } from '@/ui/layout/Accordion';
import { useLowerEdge } from '@/ui/layout/lowerEdge';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { chooseYears, isYearRange, type LiteratureFilterCategory, tagOf, toggleValue, yearRange } from './facets';
import { LiteratureDrawerAccordionMultiSelect } from './LiteratureDrawerAccordionMultiSelect';
import { MultiRangeSlider } from './MultiRangeSlider';

type Props = {
  isOpen: boolean;
  /**
   * A facet without values keeps its section, but disabled and without a tag. One with values and
   * nothing to show from `tagOf` says that all are included.
   */
  facets: readonly LiteratureFilterCategory[];
  /** Gets the search's parameters that a tap has changed. */
  onChange: (changed: LiteratureSearchParams) => void;
  /** Missing while nothing differs from the first search. */
  onReset?: () => void;
  onClose: () => void;
};

/** Slides over the results from the right. While closed it keeps its state, out of everybody's reach. */
export function LiteratureDrawer({ isOpen, facets, onChange, onReset, onClose }: Props) {
  const { width } = useWindowDimensions();
  const bottom = useLowerEdge();
  // Runs from 0, closed, to 1, open. It starts at 0 even when `isOpen` is true at first, so the
  // drawer then slides in.
  const opening = useSharedValue(0);
  // The distance from the left edge: on a window 400 wide it is 400 at 0, 200 at 0.5 and 0 at 1.
  // As it follows `width`, a closed drawer stays just outside after the window changes size.
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: width * (1 - opening.value) }] }));

  useEffect(() => {
    coverTaps();
    // A damping ratio of 1 brings the drawer to rest without swinging past its end, which would
    // show a strip of the results at the right.
    opening.value = withSpring(isOpen ? 1 : 0, { duration: 350, dampingRatio: 1 });
  }, [isOpen, opening]);

  return (
    <Animated.View style={[styles.drawer, place]} {...(!isOpen && hidden)}>
      <View style={styles.bar}>
        <View style={styles.side}>
          {onReset && (
            <Button
              label="Reset"
              type={ButtonType.secondary}
              size={SizeProps.small}
              style={styles.reset}
              onPress={onReset}
              testID="Reset"
            />
          )}
        </View>
        <Text size="h3" face="medium">
          {t('literature.filtersLabel')}
        </Text>
        <View style={styles.side}>
          <Button
            label={t('literature.done')}
            size={SizeProps.small}
            style={styles.done}
            onPress={onClose}
            testID="done"
          />
        </View>
      </View>
      <ScrollView contentContainerStyle={[theme.columnStyle, { paddingBottom: bottom + 16 }]} testID="filterScrollview">
        {facets.map((facet) => (
          <Accordion
            key={facet.name}
            fullWidth
            title={facet.title}
            disabled={facet.values.length === 0}
            activeTag={
              <Text size="h5" color="secondaryDark" numberOfLines={1}>
                {facet.values.length > 0 && (tagOf(facet) || t('literature.allFilters'))}
              </Text>
            }
          >
            {isYearRange(facet) ? (
              <MultiRangeSlider
                {...yearRange(facet)}
                label={facet.title}
                onChoose={(first, last) => onChange(chooseYears(facet, first, last))}
              />
            ) : (
              <LiteratureDrawerAccordionMultiSelect
                values={facet.values}
                onToggle={(label) => onChange(toggleValue(facet, label))}
              />
            )}
          </Accordion>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

const { colors } = theme;

/**
 * Both `side` boxes take an equal share of the bar, which keeps the title in the middle even when
 * there is no reset button.
 */
const styles = StyleSheet.create({
  drawer: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
  },
  side: { flex: 1 },
  reset: { alignSelf: 'flex-start' },
  done: { alignSelf: 'flex-end' },
});
