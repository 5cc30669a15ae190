/*
 * Shows the service parts of a model, to be narrowed by group or by search. The model's details
 * are split into groups, one group is picked, and its parts are filtered by the typed text. Each
 * row gets its stock from usePartStock and asks for it when opened. Notes that a row hands up
 * appear in a dialog over the list.
 */
import { skipToken } from '@reduxjs/toolkit/query/react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes, RouteParams } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useGetRuxModelDetailsQuery } from '@/server/rest/modelApi';
import { Select } from '@/ui/inputs/Select';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Search } from '@/ui/search/Search';
import { Text } from '@/ui/Text';
import { Fact } from '../Fact';
import { holdsText } from '../holdsText';
import { NothingFound } from '../NothingFound';
import { ListedPart } from './ListedPart';
import { NotesDialog } from './NotesDialog';
import { partGroups } from './partGroups';
import { usePartStock } from './usePartStock';

/** The service parts of one model. Opened again for another one, it starts afresh. */
export const PartsListScreen = ({ route: { params } }: ScreenProps<typeof CatalogRoutes.Parts>) => (
  <PartsList key={`${params.modelNumber} ${params.serialNumber}`} unit={params} />
);

function PartsList({ unit }: { unit: RouteParams[typeof CatalogRoutes.Parts] }) {
  // Without a model number no request is sent, and the header leaves out the product's name and
  // number.
  const lookUp = useGetRuxModelDetailsQuery(unit.modelNumber || skipToken);
  const { askStock, stockOf } = usePartStock();
  // Undefined means that no dialog is open. The setter goes to the rows as it is: React keeps it
  // the same between renders, so it doesn't defeat the memo of ListedPart.
  const [notes, showNotes] = useState<string>();
  // Group and text change together in one update. A search moves to 'all', and picking a group
  // clears the text, so a leftover search can't hide parts of the new group.
  const [choice, choose] = useState({ group: 'critical', text: '' });

  const listed = lookUp.currentData?.partPackages;
  // Row keys are places in this list, found by object identity. The groups must therefore hold
  // these same objects; copies would all get the key -1.
  const all = listed ?? [];
  const groups = listed ? partGroups(all) : [];
  // If the chosen group isn't among this model's groups, the first one is shown. For example, a
  // model without a 'critical' group opens on its first group. With no groups at all, both group
  // and shown are undefined.
  const group = groups.find(({ value }) => value === choice.group) ?? groups[0];
  // An empty text lets every part of the group through. Otherwise the part number or the
  // description has to contain it.
  const shown = group?.parts.filter((part) => holdsText(choice.text, part.partNumber, part.serviceDescription));
  // A search always covers all groups.
  const search = (text: string) => choose({ group: 'all', text });

  const header = (
    <View style={styles.header}>
      {unit.modelNumber ? (
        <View style={styles.product}>
          <Text size="h2" face="bold">
            {unit.productName}
          </Text>
          <Fact label={t('parts.header.model')} value={unit.modelNumber} />
        </View>
      ) : null}
      <Search
        label={t('parts.header.search')}
        typeahead
        stateless
        value={choice.text ? undefined : ''}
        onSearch={search}
        onSelectItem={search}
      />
      <Select
        key={group?.value}
        selectList={groups}
        selected={group?.value}
        placeholder={t('parts.selectLabel')}
        onChange={(value) => choose({ group: value, text: '' })}
      />
    </View>
  );

  // NothingFound stands in for the rows both when the model has no parts and when the search
  // matches none.
  return (
    <Page layout="bare" ground={<Background yPosition={0.3} />} isLoading={lookUp.isFetching}>
      <PageList
        data={shown}
        // A model may list a part twice.
        keyExtractor={(part) => String(all.indexOf(part))}
        renderItem={({ item }) => (
          <ListedPart
            part={item}
            unit={unit}
            stock={stockOf(item.partNumber ?? '')}
            askStock={askStock}
            showNotes={showNotes}
          />
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={<NothingFound lookUp={lookUp} text={t('parts.noPartsFound')} />}
        contentContainerStyle={styles.list}
        windowSize={2.5}
        accessibilityLabel={t('parts.a11y.partsLabel')}
        accessibilityHint={t('parts.a11y.partsHint')}
      />
      {notes ? <NotesDialog notes={notes} onClose={() => showNotes(undefined)} /> : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  header: { gap: 12, marginBottom: 16 },
  product: { gap: 4 },
});
