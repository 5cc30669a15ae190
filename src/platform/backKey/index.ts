import { BackHandler } from 'react-native';
import type { BackKey } from './types';

export const onBackKey: BackKey['onBackKey'] = (listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
