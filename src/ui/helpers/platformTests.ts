/*
 * Tells Android and iOS apart; in a browser both answers are false.
 */
import { Platform } from 'react-native';

export const isAndroid = () => Platform.OS === 'android';
export const isIos = () => Platform.OS === 'ios';
