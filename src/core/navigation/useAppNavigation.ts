import { useNavigation } from '@react-navigation/native';
import type { ScreenProps } from './mainStack';

/** The navigation object of the screen around the calling component. */
export const useAppNavigation = () => useNavigation<ScreenProps['navigation']>();
