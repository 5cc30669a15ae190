/*
 * Shows the page layout in three forms, scrolling, fixed and bare, each inside a small bordered
 * frame that plays the part of a phone screen. The frame bounds the height, so that scrolling and
 * the place of the final buttons can be seen within a longer gallery page. The same rows fill the
 * scrolling page and the list.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType } from '../buttons/Button';
import { Background } from '../layout/Background';
import { Page } from '../layout/Page';
import { PageList } from '../layout/PageList';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { Example } from './Example';

const nothing = () => {};
/**
 * `Row 1` to `Row 20`, all different, so the text can serve as the key. The 19 gaps of 12 between
 * them take 228 on their own, more than the frame's 220, so the rows have to scroll.
 */
const rows = Array.from({ length: 20 }, (_, index) => `Row ${index + 1}`);

export const PageSection = () => (
  <>
    <Phone title="Scrolling, loading, with two final buttons">
      <Page
        ground="grey"
        isLoading
        contentStyle={styles.rows}
        actions={
          <>
            <Button label="Back" type={ButtonType.secondary} style={styles.share} onPress={nothing} />
            <Button label="Continue" style={styles.share} onPress={nothing} />
          </>
        }
      >
        {rows.map((row) => (
          <Text key={row} size="h4">
            {row}
          </Text>
        ))}
      </Page>
    </Phone>
    <Phone title="Fixed, on a drawn ground, with stacked buttons">
      <Page
        layout="fixed"
        ground={<Background />}
        contentStyle={styles.middle}
        stacksActions
        actions={<Button label="Done" fullWidth onPress={nothing} />}
      >
        <Text size="h2" face="bold" align="center">
          Settings written
        </Text>
      </Page>
    </Phone>
    <Phone title="Bare, with a top and a list">
      <Page
        layout="bare"
        top={
          <Text size="h4" face="bold" style={styles.list}>
            20 results
          </Text>
        }
      >
        <PageList
          data={rows}
          renderItem={({ item }) => <Text size="h4">{item}</Text>}
          contentContainerStyle={[styles.list, styles.rows]}
        />
      </Page>
    </Phone>
  </>
);

/**
 * Wraps the framed page in a captioned example. As a constant it exists only once the module has
 * run, which is early enough for the section above, since that uses it on render.
 */
const Phone = ({ title, children }: { title: string; children: ReactNode }) => (
  <Example title={title}>
    <View style={styles.phone}>{children}</View>
  </Example>
);

/**
 * The fixed height gives a page inside something to fill, and `overflow` cuts off whatever is
 * drawn beyond the border. `share` makes Back and Continue equally wide.
 */
const styles = StyleSheet.create({
  phone: { height: 220, overflow: 'hidden', borderWidth: 1, borderColor: theme.colors.grey[250] },
  rows: { gap: 12 },
  list: { padding: 16 },
  middle: { justifyContent: 'center' },
  share: { flex: 1 },
});
