/*
 * Lists the values of one facet as checkboxes, with the number of results beside each, and
 * shortens a long list. Whether the list is whole is the only state here; which values are chosen
 * comes from the parent, and a tap only reports the label.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { FacetValue } from './facets';

/**
 * A value is known by its label, which is also the row's key, so labels must be unique within a
 * facet.
 */
type Props = { values: readonly FacetValue[]; onToggle: (label: string) => void };

/** Rows that show without a tap on More. */
const firstRows = 5;

export function LiteratureDrawerAccordionMultiSelect({ values, onToggle }: Props) {
  // An end of undefined makes `slice` return everything. Of 7 values, 5 show at first and 7 after
  // a tap; with exactly 5 there is no button.
  const [isWhole, setIsWhole] = useState(false);

  return (
    <View>
      {values.slice(0, isWhole ? undefined : firstRows).map(({ label, count, isChosen }) => (
        <View key={label} style={styles.row}>
          <Checkbox
            label={label}
            checked={isChosen}
            onPress={() => onToggle(label)}
            controlStyle={styles.box}
            labelStyle={styles.label}
          />
          {count > 0 && (
            <Text size="h5" color="secondaryDark" tabular>
              {count}
            </Text>
          )}
        </View>
      ))}
      {values.length > firstRows && (
        <Button
          label={isWhole ? 'Less' : 'More'}
          type={ButtonType.whiteBG}
          size={SizeProps.small}
          style={styles.more}
          onPress={() => {
            coverTaps();
            setIsWhole(!isWhole);
          }}
        />
      )}
    </View>
  );
}

const { colors, typography } = theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 16 },
  box: { flex: 1 },
  label: { ...typography.h4, lineHeight: 20, color: colors.primaryText },
  more: { marginTop: 12 },
});
