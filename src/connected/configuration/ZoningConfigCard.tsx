/*
 * Draws an accordion for each zone with that zone's settings in a table, using the same buttons
 * throughout; without zones nothing is drawn.
 */
import { StyleSheet } from 'react-native';
import { Accordion } from '@/ui/layout/Accordion';
import { type RowButtons, SettingTable } from './SettingTable';
import type { ConfigDataWithParams } from './settingRows';

export const ZoningConfigCard = ({ zones, buttons }: { zones: ConfigDataWithParams['zones']; buttons: RowButtons }) =>
  zones.map(({ id, title, rows }) => (
    <Accordion key={id} title={title} mainContainerStyle={styles.card}>
      <SettingTable rows={rows} buttons={buttons} />
    </Accordion>
  ));

const styles = StyleSheet.create({ card: { marginBottom: 0 } });
