import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** The navigation object of the screen around the calling component. */
export const useAppNavigation = () => useNavigation<NativeStackNavigationProp<ParamListBase>>();
