import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The size of the app's window at its start, as if the phone were held upright. It doesn't follow later turns. */
export const screenDimensions = { screenWidth: Math.min(width, height), screenHeight: Math.max(width, height) };
