/*
 * Puts a title above its children, or above a notice of missing data when isEmpty is set; without
 * isEmpty the children are shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockTitle } from '../../cardParts';
import { NoData } from '../reading/ReadingPage';

type Props = { title: string; testID: string; isEmpty?: boolean; children: ReactNode };

/** One of the tables in a zone's card. */
export const Block = ({ title, testID, isEmpty, children }: Props) => (
  <View style={styles.block} testID={testID}>
    <BlockTitle title={title} />
    {isEmpty ? <NoData /> : children}
  </View>
);

const styles = StyleSheet.create({ block: { gap: 8 } });
