/*
 * Takes a search text and hands it, with the user's brands, to the results screen as route
 * parameters. The request itself is not made here. Below the form stand the documents from the
 * stored history, which open directly, without a search. The button and the keyboard's key share
 * one function.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getUserBrandsLabels } from '@/catalog/userBrandLabels';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { TextInput } from '@/ui/inputs/TextInput';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { LiteratureItem } from './literature/LiteratureItem';
import { selectLiteratureHistoryItems } from './literature/literatureHistorySlice';
import { openDocument } from './literature/openDocument';

/** Searches the maker's documents, and leads back to those that were opened last. */
export function LiteratureLookup({ navigation }: ScreenProps) {
  // The labels become one text, so ['A', 'B'] is sent as 'A,B', and both brand parameters get the
  // same value.
  const brands = useAppSelector(getUserBrandsLabels).join(',');
  // Shown in the order of the store. The title serves as the key of a row, so it has to be unique
  // within the history.
  const recent = useAppSelector(selectLiteratureHistoryItems);
  const [text, setText] = useState('');

  // The button is disabled without a text, but the keyboard's key is not, so a search may start
  // with nothing typed. The results screen then leaves the word "for" out of its heading.
  const search = () => {
    // The key may be pressed twice, and the second time the field is empty.
    if (!navigation.isFocused()) return;
    // The results screen takes these as its first search, the one that resetting the filters leads
    // back to. Whatever is fixed here, such as the language, therefore also holds after a reset.
    const params: LiteratureSearchParams = {
      q: text,
      max: 500,
      documentBrands: brands,
      brand: brands,
      type: 'documents',
      Language: ['EN'],
      DocStatus: ['Current'],
    };
    Keyboard.dismiss();
    navigation.navigate(LiteratureDocsTipsRoutes.Literature, params);
    // This screen stays mounted beneath the results, so the old text would still be there on the
    // way back. The parameters have already taken their copy.
    setText('');
  };

  return (
    <Page scrollProps={{ keyboardDismissMode: 'on-drag' }} contentStyle={styles.content}>
      <View style={styles.form}>
        <Text size="h2" face="bold">
          {t('literature.lookup.title')}
        </Text>
        <TextInput
          value={text}
          onChangeText={setText}
          onSubmitEditing={search}
          placeholder={t('literature.lookup.inputPlaceholder')}
          accessibilityLabel={t('literature.a11y.literatureSearchLabel')}
          accessibilityHint={t('literature.a11y.literatureSearchHint')}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="go"
          testID="searchInput"
        />
        <View style={styles.hint}>
          <Icon name="alert-circle-outline" size={20} color={colors.secondaryDark} />
          <Text size="h5" color="secondaryDark" style={styles.hintText}>
            {t('literature.lookup.helperText')}
          </Text>
        </View>
        <Button
          label={t('literature.lookup.buttonLabel')}
          disabled={!text}
          fullWidth
          onPress={search}
          testID="searchButton"
        />
      </View>
      {recent.length > 0 && (
        <>
          <Text size="h2" face="bold" style={styles.recent} testID="mostRecent">
            {t('literature.lookup.mostRecent')}
          </Text>
          {recent.map((item) => (
            <LiteratureItem key={item.title} {...item} onPress={() => openDocument(item)} />
          ))}
        </>
      )}
    </Page>
  );
}

const { colors } = theme;

/**
 * The page has no padding of its own, so the line under the heading of the recent documents runs
 * from edge to edge. The form and that heading set their own distance of 16.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 0, paddingHorizontal: 0 },
  form: { gap: 12, paddingTop: 24, paddingHorizontal: 16 },
  hint: { flexDirection: 'row', gap: 8, marginBottom: 4 },
  hintText: { flex: 1 },
  recent: {
    paddingTop: 28,
    paddingBottom: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
  },
});
