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

// Android's view lets every page see through the camera, without a question, once the app may use it. Only the page
// itself can be kept from asking.
const refuseCamera = `
  delete Navigator.prototype.getUserMedia;
  delete Navigator.prototype.webkitGetUserMedia;
  MediaDevices.prototype.getUserMedia = async () => { throw new DOMException('', 'NotAllowedError'); };
`;

/** A web page inside the app. */
export const PageView = ({ address, onProgress, onLoad, onFail, ...questions }: PageViewProps) => (
  <WebView
    {...questions}
    testID="webView"
    source={{ uri: address, headers }}
    originWhitelist={anyAddress}
    mediaPlaybackRequiresUserAction
    setSupportMultipleWindows={false}
    geolocationEnabled={false}
    injectedJavaScriptBeforeContentLoaded={Platform.OS === 'android' ? refuseCamera : undefined}
    onLoadProgress={onProgress}
    onLoad={onLoad}
    onError={onFail}
    onHttpError={onFail}
    renderError={() => <></>}
  />
);
