/*
 * Sets out cards, tiles, accordions, rows, badges, titles, steps and page backgrounds, each beside
 * its awkward cases: overlong text, disabled, an empty value. Nearly everything is fixed markup
 * whose handlers do nothing. The one piece with state is the content of the first accordion, which
 * grows on request while the accordion around it is open. Sample values are written in place,
 * apart from one long title that several examples reuse.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { Icon } from '../Icon';
import { Accordion } from '../layout/Accordion';
import { Background } from '../layout/Background';
import { Badge } from '../layout/Badge';
import { CustomScreenTitle } from '../layout/CustomScreenTitle';
import { DetailsList } from '../layout/DetailsList';
import { FailureNote } from '../layout/FailureNote';
import { HomeCard } from '../layout/HomeCard';
import { ListItem } from '../layout/ListItem';
import { NoResults } from '../layout/NoResults';
import { StepIndicator } from '../layout/StepIndicator';
import { Tile, TileType } from '../layout/Tile';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { Example } from './Example';

/**
 * One shared empty handler, so that parts can be shown in their pressable form without a press
 * changing the page.
 */
const nothing = () => {};
/**
 * Put wherever a title could overflow: card, accordion, row, badge and header. The second home
 * card also repeats it three times as its description.
 */
const long =
  'A title that is much too long for its place and has to wrap over two or even three lines of this small phone';

/**
 * Labels with a line break stand in braces because a quoted JSX attribute would keep `\n` as two
 * characters. The steps show the first and the last of three, and the middle detail has an empty
 * value on purpose, between two filled ones. The row's picture is addressed from the page's own
 * origin, since the image is given as a full address; the `?.` keeps the line from throwing where
 * there is no `location`. `GrowingContent` and `styles` stand further down, which works because
 * they are read only on render, after the whole module has run.
 */
export const LayoutSection = () => (
  <>
    <Example title="Home card">
      <HomeCard
        title="Connect to Equipment"
        description="Install the thermostat, check diagnostics, change installer settings or update firmware."
        icon="ConnectEquipment"
        onPress={nothing}
      />
      <HomeCard title={long} description={`${long}. ${long}. ${long}.`} icon="CustomerSearch" onPress={nothing} />
    </Example>
    <Example title="Tiles: quick links, products, product info">
      <View style={styles.row}>
        <Tile label={'Literature\nLookup'} type={TileType.quickLinkTile} icon={<Icon name="LiteratureLookup" />} />
        <Tile label="Store Locator" type={TileType.quickLinkTile} icon={<Icon name="StoreLocator" />} />
        <Tile label={'Tech Tip\nVideos'} type={TileType.quickLinkTile} icon={<Icon name="TechTips" />} />
      </View>
      <View style={styles.row}>
        <Tile label="Furnaces" icon={<Icon name="Furnaces" size={40} />} />
        <Tile label="Packaged Outdoor Units" icon={<Icon name="PackagedOutdoorUnits" size={40} />} />
      </View>
      <View style={styles.row}>
        <Tile label="View Parts" type={TileType.productInfoTile} icon={<Icon name="Parts" />} />
        <Tile
          label={'Warranty\nInformation'}
          type={TileType.productInfoTile}
          icon={<Icon name="Warranty" />}
          disabled
        />
      </View>
    </Example>
    <Example title="Accordions">
      <Accordion
        title="Recent Fault Codes"
        badge={3}
        expanded
        headerButton={<Button label="Clear" type={ButtonType.secondary} size={SizeProps.small} onPress={nothing} />}
      >
        <GrowingContent />
      </Accordion>
      <Accordion title={long} collapsedItems={<Text size="h5">Shown while closed</Text>}>
        <Text size="h5">Content</Text>
      </Accordion>
      <Accordion title="Disabled" disabled>
        <Text size="h5">Never seen</Text>
      </Accordion>
      <Accordion title="Full width" fullWidth activeTag={<Badge text="2" />}>
        <Text size="h5">Content over the whole width</Text>
      </Accordion>
    </Example>
    <Example title="Rows">
      <ListItem title="Test Equipment" icon="TestEquipment" onPress={nothing} />
      <ListItem
        title="QZ96M060B12"
        subTitle="Two-stage gas furnace"
        subDetails="Serial 4023A71862"
        image={`${globalThis.location?.origin}/documents/rating-plate.jpg`}
        onPress={nothing}
      />
      <ListItem title={long} icon="Status" disabled onPress={nothing} />
      <ListItem title="Only a text" showRightArrow={false} />
    </Example>
    <Example title="Badges">
      <View style={styles.row}>
        <Badge text="Offline" />
        <Badge text="Running" backgroundColor={theme.colors.primaryLightGreen} />
        <Badge text={long} style={styles.narrow} />
      </View>
    </Example>
    <Example title="Header titles" isDark>
      <CustomScreenTitle title="QZ96M060B12B3" subtitle="4023A71862" />
      <CustomScreenTitle title="Outdoor Unit" subtitle="4023A71862" icon />
      <CustomScreenTitle title={long} />
    </Example>
    <Example title="Steps">
      <StepIndicator activeStep={1} maxSteps={3} title="Select a Product Category" />
      <StepIndicator activeStep={3} maxSteps={3} title="Select a Model Number" />
    </Example>
    <Example title="Details">
      <DetailsList
        details={[
          { label: 'Model', value: 'QZ96M060B12' },
          { label: 'Installed by', value: '' },
          { label: 'Address', value: '218 Alder St, Rochester, Minnesota, 55901' },
        ]}
      />
    </Example>
    <Example title="Nothing found; not loaded">
      <NoResults noResultsMsg="There are no results matching your search" />
      <FailureNote onRetry={nothing} />
    </Example>
    <Example title="Page backgrounds">
      <View style={styles.row}>
        <View style={styles.page}>
          <Background />
        </View>
        <View style={styles.page}>
          <Background image />
        </View>
      </View>
    </Example>
  </>
);

/**
 * Changes its height after the accordion has been drawn open, to show whether the accordion
 * follows its content or clings to the height it first measured. It is a component of its own so
 * that a press renders just these lines again and not the whole section.
 */
function GrowingContent() {
  // Starts with one line, and each press adds one: after two presses there are three. Lines are
  // only ever added at the end and all read alike, so the index is good enough as a key.
  const [lines, setLines] = useState(1);
  return (
    <View style={styles.growing}>
      {Array.from({ length: lines }, (_, line) => (
        <Text key={`line-${line}`} size="h5">
          Flame signal weak in low heat
        </Text>
      ))}
      <Button label="One more" size={SizeProps.small} onPress={() => setLines(lines + 1)} />
    </View>
  );
}

/**
 * `flex: 1` lets the two backgrounds share the width of their row equally, less the gap of 8. They
 * hold no content to give them height, hence the fixed 340. `narrow` forces the long badge to
 * wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  narrow: { width: 120 },
  growing: { gap: 8 },
  page: { flex: 1, height: 340 },
});
