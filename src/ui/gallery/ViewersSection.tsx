/*
 * Shows the icons for file types, and a viewer that opens one sample document at a time. Pressing
 * a button stores its entry, whose file and type then go to the viewer. Some entries ask for a
 * fault through the query in their file name, to show the viewer when loading goes wrong.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { ContentViewer } from '../viewers/ContentViewer';
import { IconMapping } from '../viewers/IconMapping';
import { Example } from './Example';

/**
 * Caption, file and type, in that order. The caption is also the key of its button, so it must
 * stay unique. `as const` makes each entry a fixed tuple, from which the state below takes its
 * type.
 */
const assets = [
  ['PDF', 'manual.pdf', 'pdf'],
  ['Photo', 'rating-plate.jpg', 'jpg'],
  ['Drawing', 'blower-assembly.png', 'image'],
  ['Web page', 'page.html', 'website'],
  ['Spreadsheet', 'worksheet.xls', 'xls'],
  ['ZIP', 'selection-tool.zip', 'zip'],
  ['Missing page', 'page.html?fault=missing', 'website'],
  ['Missing PDF', 'manual.pdf?fault=missing', 'pdf'],
  ['Broken PDF', 'manual.pdf?fault=broken', 'pdf'],
  ['Half a photo', 'rating-plate.jpg?fault=half', 'jpg'],
  ['No answer', 'rating-plate.jpg?fault=silent', 'jpg'],
  ['Late', 'page.html?fault=late', 'website'],
] as const;

const types = ['pdf', 'jpg', 'exe', 'Software', 'zip', 'Autodesk REVIT and 3D DRW Files', 'xls', 'ppt', 'mp3', 'mp4'];

export function ViewersSection() {
  // Holds the entry itself, not its index. The chosen button is found by identity, which works
  // because the entries are created once, outside the component.
  const [shown, setShown] = useState<(typeof assets)[number]>(assets[0]);
  // `file` keeps its query, so `page.html?fault=late` goes into the address whole.
  const [name, file, type] = shown;

  return (
    <>
      <Example title="Icons of file types">
        <View style={styles.row}>
          {[...types, 'HTM', 'anything else'].map((each) => (
            <IconMapping key={each} fileType={each} size={32} />
          ))}
        </View>
      </Example>
      <Example title="Documents, pictures and pages">
        <View style={styles.row}>
          {assets.map((asset) => (
            <Button
              key={asset[0]}
              label={asset[0]}
              size={SizeProps.small}
              type={asset === shown ? ButtonType.primary : ButtonType.secondary}
              onPress={() => setShown(asset)}
            />
          ))}
        </View>
        <Text size="h5">{name}</Text>
        <View style={styles.viewer}>
          <ContentViewer assetURL={`${globalThis.location?.origin}/documents/${file}`} assetType={type} />
        </View>
      </Example>
    </>
  );
}

/**
 * The viewer gets a fixed height because the gallery page scrolls and gives it none to fill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 16 },
  viewer: { height: 520, backgroundColor: theme.colors.white },
});
