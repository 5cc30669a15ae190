import { StyleSheet, View } from 'react-native';
import { AssetViewer } from './AssetViewer';

/** A document, picture or page that fills the screen. */
export const ContentViewer = ({ assetURL, assetType }: { assetURL: string; assetType?: string | null }) => (
  <View style={styles.screen}>
    <AssetViewer assetURL={assetURL} assetType={assetType} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
