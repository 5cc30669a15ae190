/*
 * Hands the address straight to the native PDF renderer and passes its progress, completion, error
 * and link events on to the caller. The empty fragment replaces the library's own loading
 * indicator.
 */
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './types';

/** A PDF document inside the app. */
export const PdfView = ({ address, onPressLink, onProgress, onLoad, onFail }: PdfViewProps) => (
  <Pdf
    style={styles.document}
    source={{ uri: address }}
    trustAllCerts={false}
    onLoadProgress={onProgress}
    onLoadComplete={onLoad}
    onError={onFail}
    onPressLink={onPressLink}
    renderActivityIndicator={() => <></>}
  />
);

const styles = StyleSheet.create({ document: { flex: 1, backgroundColor: 'transparent' } });
