/**
 * Reanimated 4.7 asks react-native-web for this function, which its newer versions no longer export. Without it an
 * animated `transform` silently stays as it was first drawn. `metro.config.js` hands Reanimated this file instead.
 */
import { preprocess } from 'react-native-web/dist/exports/StyleSheet/preprocess.js';

export const createTransformValue = (transform: object[]) => preprocess({ transform }).transform;
