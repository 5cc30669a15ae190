import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { Location } from './types';

export const requestLocation: Location['requestLocation'] = async () =>
  (await requestForegroundPermissionsAsync()).granted;

export const currentPosition: Location['currentPosition'] = async () => {
  const recent = await getLastKnownPositionAsync({ maxAge: 5000, requiredAccuracy: 100 });
  const { coords } =
    recent ?? (await getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: false }));
  return { latitude: coords.latitude, longitude: coords.longitude };
};
