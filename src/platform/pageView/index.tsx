import { applicationId } from 'expo-application';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { isShown } from './shownAnswers';
import type { CanShow, PageViewProps } from './types';

export const canShow: CanShow = (headers) => isShown(headers, Platform.OS === 'ios');

// The library hands an address outside this list to the system unasked, so every address is on it and gets asked about.
const anyAddress = ['*'];

// The video platform plays nothing for an app that doesn't say which one it is.
const headers = { Referer: `https://${applicationId}` };

/** A web page inside the app. */
export const PageView = ({ address, onProgress, onLoad, onFail, ...questions }: PageViewProps) => (
  <WebView
    {...questions}
    testID="webView"
    source={{ uri: address, headers }}
    originWhitelist={anyAddress}
    mediaPlaybackRequiresUserAction
    setSupportMultipleWindows={false}
    onLoadProgress={onProgress}
    onLoad={onLoad}
    onError={onFail}
    onHttpError={onFail}
    renderError={() => <></>}
  />
);
