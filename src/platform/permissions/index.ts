/*
 * Asks the phone about the camera and Android's permissions and boils each answer down to one
 * boolean. The `has` functions only look up the present state, while the `request` functions may
 * put a prompt before the user.
 */
import { Camera } from 'expo-camera';
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import type { Permissions } from './types';

export const hasCamera: Permissions['hasCamera'] = async () => (await Camera.getCameraPermissionsAsync()).granted;

export const requestCamera: Permissions['requestCamera'] = async () =>
  (await Camera.requestCameraPermissionsAsync()).granted;

/**
 * React Native gives `Version` as a number on Android but as a string on an iPhone, so the
 * platform is checked first.
 */
export const androidApiLevel: Permissions['androidApiLevel'] = () => (Platform.OS === 'android' ? Platform.Version : 0);

export const hasAndroidPermissions: Permissions['hasAndroidPermissions'] = async (names) => {
  // With no names there is nothing to check, and the answer is true.
  const answers = await Promise.all(names.map((name) => PermissionsAndroid.check(`android.permission.${name}`)));
  return answers.every(Boolean);
};

export const requestAndroidPermissions: Permissions['requestAndroidPermissions'] = async (names) => {
  const answers = await PermissionsAndroid.requestMultiple(names.map((name) => `android.permission.${name}` as const));
  // A refusal for good, 'never_ask_again', counts the same as 'denied'.
  return Object.values(answers).every((answer) => answer === 'granted');
};

export const openSettings: Permissions['openSettings'] = () => Linking.openSettings();
