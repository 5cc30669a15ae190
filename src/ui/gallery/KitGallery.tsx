/**
 * Every shared part in each of its states, for those who build screens: `/app?gallery` in the browser, with `&brand=`
 * for another brand and `?gallery=Buttons` for one section. No phone bundle contains it.
 */
import { registerRootComponent } from 'expo';
import { useFonts } from 'expo-font';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { frameAddress } from '@/platform/frameAddress.web';
import { DialogLayer } from '../dialogs/DialogLayer';
import { Text } from '../Text';
import { fontFiles } from '../theme/fonts';
import { theme } from '../theme/theme';
import { ButtonsSection } from './ButtonsSection';
import { DialogsSection } from './DialogsSection';
import { InputsSection } from './InputsSection';
import { LayoutSection } from './LayoutSection';
import { PageSection } from './PageSection';
import { SearchSection } from './SearchSection';
import { SliderSection } from './SliderSection';
import { TabsSection } from './TabsSection';
import { TextSection } from './TextSection';
import { ViewersSection } from './ViewersSection';

/**
 * Each key is at once the tab's caption, the value accepted in the address and the value held in
 * state, so renaming one changes all three. The tabs follow the order of these entries.
 */
const sections = {
  Buttons: ButtonsSection,
  Text: TextSection,
  Page: PageSection,
  Dialogs: DialogsSection,
  Inputs: InputsSection,
  Slider: SliderSection,
  Search: SearchSection,
  Layout: LayoutSection,
  Tabs: TabsSection,
  Viewers: ViewersSection,
};
/**
 * `Object.keys` is typed as plain strings, hence the cast. It holds because the object is a
 * literal with just these keys.
 */
const names = Object.keys(sections) as (keyof typeof sections)[];

function KitGallery() {
  // Until the fonts are loaded this is false, and the component returns that false, for which
  // React draws nothing.
  const [hasFonts] = useFonts(fontFiles);
  // Searching the known names, instead of casting the address value, keeps the state a real key of
  // `sections`. The match is exact: `Inputs` opens that section, while `inputs` or an empty value
  // falls back to Buttons. The address matters for the first render only; pressing a tab changes
  // the state and leaves the address alone.
  const [open, setOpen] = useState(names.find((name) => name === frameAddress.get('gallery')) ?? 'Buttons');
  // The capital letter is needed: JSX takes a lower-case tag for a built-in element. Another tab
  // means another component, so the old section unmounts and loses its state. The `key` on the
  // page's scroll view renews that too, so a new section starts at the top.
  const Section = sections[open];

  return (
    hasFonts && (
      <SafeAreaProvider>
        <GestureHandlerRootView style={styles.gallery}>
          <DialogLayer>
            <ScrollView horizontal style={styles.tabs} contentContainerStyle={styles.tabRow} role="tablist">
              {names.map((name) => (
                <Pressable
                  key={name}
                  role="tab"
                  aria-selected={name === open}
                  style={[styles.tab, name === open && styles.openTab]}
                  onPress={() => setOpen(name)}
                >
                  <Text size="h5" color="white">
                    {name}
                  </Text>
                </Pressable>
              ))}
            </ScrollView>
            <ScrollView key={open} contentContainerStyle={styles.page}>
              <Section />
            </ScrollView>
          </DialogLayer>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    )
  );
}

/**
 * Nothing is mounted on import; the caller decides when the gallery becomes the root of the app.
 */
export const openGallery = () => registerRootComponent(KitGallery);

const { colors } = theme;

/**
 * The tab strip neither grows nor shrinks, so it keeps the height of its tabs and leaves the rest
 * to the page. Each tab carries a transparent border of 4, and the open one changes only its
 * colour, so the captions don't move.
 */
const styles = StyleSheet.create({
  gallery: { flex: 1, backgroundColor: colors.grey[100] },
  tabs: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.grey[500] },
  tabRow: { paddingHorizontal: 8 },
  tab: {
    justifyContent: 'center',
    height: 52,
    paddingHorizontal: 12,
    borderBottomWidth: 4,
    borderColor: 'transparent',
  },
  openTab: { borderColor: colors.accent },
  page: { gap: 24, padding: 16, paddingBottom: 48 },
});
