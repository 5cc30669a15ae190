/*
 * Answers location questions through expo-location; asking for permission is a step of its own,
 * apart from reading the position.
 */
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { Location } from './types';

export const isLocationOn: Location['isLocationOn'] = () => hasServicesEnabledAsync();

export const hasLocationPermission: Location['hasLocationPermission'] = async () => {
  const { granted, android } = await getForegroundPermissionsAsync();
  // Only Android reports an accuracy, so on an iPhone the grant alone decides.
  return granted && android?.accuracy !== 'coarse';
};

export const requestLocation: Location['requestLocation'] = async () =>
  (await requestForegroundPermissionsAsync()).granted;

export const currentPosition: Location['currentPosition'] = async () => {
  // A position up to 5000 ms old and exact to 100 metres is reused; null leads to a fresh search.
  const recent = await getLastKnownPositionAsync({ maxAge: 5000, requiredAccuracy: 100 });
  const { coords } =
    recent ?? (await getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: false }));
  return { latitude: coords.latitude, longitude: coords.longitude };
};
