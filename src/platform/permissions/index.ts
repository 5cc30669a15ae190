import { Camera } from 'expo-camera';
import { Linking } from 'react-native';
import type { Permissions } from './types';

export const hasCamera: Permissions['hasCamera'] = async () => (await Camera.getCameraPermissionsAsync()).granted;

export const requestCamera: Permissions['requestCamera'] = async () =>
  (await Camera.requestCameraPermissionsAsync()).granted;

export const openSettings: Permissions['openSettings'] = () => Linking.openSettings();
