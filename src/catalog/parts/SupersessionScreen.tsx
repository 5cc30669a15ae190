/*
 * Asks the server for the history of the part in the route, has supersessionGroups turn the rows
 * into groups, and draws each group as a label at the side with its cards next to it. The group's
 * place picks the texts through wordsFor, which serves both SideLabel and SubTitle. When no group
 * comes out, NothingFound takes over and is given the query itself.
 */
import { skipToken } from '@reduxjs/toolkit/query/react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useGetRuxPartHistoryQuery } from '@/server/rest/modelApi';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { NothingFound } from '../NothingFound';
import { PartItem } from './PartItem';
import { type SupersessionGroup, supersessionGroups } from './supersessionGroups';

/**
 * The history group has no side text. Its label column is drawn all the same and keeps its width,
 * so its cards line up with those above.
 */
type Words = { side?: string; subTitle: string; isSelected?: boolean };

/**
 * Both selected places share one set of words with isSelected, which brings the stressed colour,
 * the bold subtitle and the dot. A new place needs an entry here as well.
 */
function wordsFor(place: SupersessionGroup['place']): Words {
  const selected = { side: t('supersessionScreen.selectedSideLabel'), isSelected: true };
  const older = { subTitle: t('supersessionScreen.oldCardLabel') };
  return {
    newer: { side: `${t('supersessionScreen.newSideLabel')} >>`, subTitle: t('supersessionScreen.latestCardLabel') },
    selectedLatest: { ...selected, subTitle: t('supersessionScreen.selectedLatestCardLabel') },
    selected: { ...selected, subTitle: t('supersessionScreen.selectedCardLabel') },
    older: { ...older, side: `<< ${t('supersessionScreen.oldSideLabel')}` },
    history: older,
  }[place];
}

/** Where a part stands in its chain of replacements. */
export function SupersessionScreen({ route }: ScreenProps<typeof StandaloneScreensRoutes.Supersession>) {
  const { partNumber: selected, partDesc, modelNumber, productName } = route.params;
  const lookUp = useGetRuxPartHistoryQuery(selected || skipToken);
  // currentData is undefined while a different part is being fetched, unlike data, which would
  // still hold the rows of the part before. An empty part number sends no request and gives no
  // rows either.
  const groups = supersessionGroups(lookUp.currentData ?? [], selected);

  return (
    <Page ground={<Background yPosition={0.21} />} isLoading={lookUp.isFetching}>
      <Text size="h2" face="bold" style={styles.heading} testID="title">
        {t('supersessionScreen.heading')}
      </Text>
      {groups.map(({ place, parts }) => (
        <View key={place} style={styles.group}>
          <SideLabel {...wordsFor(place)} />
          <View style={styles.cards}>
            {parts.map(({ partNumber, description }, card) => (
              <PartItem
                key={`${card} ${partNumber}`}
                title={partNumber}
                facts={[
                  { label: t('parts.partItem.item'), value: (partNumber === selected && partDesc) || description },
                ]}
                subTitle={<SubTitle {...wordsFor(place)} />}
                jobItem={{ partDesc: description, partNumber, modelNumber, productName }}
              />
            ))}
          </View>
        </View>
      ))}
      {groups.length === 0 && <NothingFound lookUp={lookUp} text={t('orbis.emptyState.noDataForZones')} />}
    </Page>
  );
}

const SideLabel = ({ side, isSelected }: Words) => (
  <View style={styles.side}>
    <Text size="p" face="bold" color={isSelected ? 'primary' : 'secondaryDark'} align="center" style={styles.turned}>
      {side?.toUpperCase()}
    </Text>
  </View>
);

/**
 * The text borrows the cards style for its flex of 1, so it takes the width that the dot leaves.
 */
const SubTitle = ({ subTitle, isSelected }: Words) => (
  <View style={styles.subTitle}>
    {isSelected && <Icon name="circle" size={10} />}
    <Text
      size="p"
      face={isSelected ? 'bold' : 'medium'}
      color={isSelected ? 'primary' : 'secondaryDark'}
      style={styles.cards}
    >
      {subTitle.toUpperCase()}
    </Text>
  </View>
);

/**
 * Turning a text doesn't change the space it is laid out in. It gets a width of 96 to stay on one
 * line and sticks out of its column of 16 until the turn stands it upright.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
  group: { flexDirection: 'row', gap: 8 },
  side: { width: 16, alignItems: 'center', justifyContent: 'center', paddingBottom: 12 },
  turned: { width: 96, maxWidth: 96, transform: [{ rotate: '-90deg' }] },
  cards: { flex: 1 },
  subTitle: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
