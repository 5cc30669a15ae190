import type { NativeStackNavigationOptions as Options } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import { Boundary } from '@/ui/Boundary';
import { goBack } from './navigate';
import { GoBackButton } from './screenOptions';

const guarded =
  <Props,>(draw: (props: Props) => ReactNode, instead: ReactNode = null) =>
  (props: Props) => {
    try {
      const part = draw(props);
      // Phones keep room for any element, so nothing has to stay nothing.
      return part && <Boundary instead={() => instead}>{part}</Boundary>;
    } catch (error) {
      captureExceptionLogRocketUtil(error);
      return instead;
    }
  };

/**
 * The stack draws a header outside its screen, where a failure would close all open screens. Here a part that fails is
 * left out, and a way back stays one.
 */
export const guardedHeader = ({ headerLeft, headerTitle, headerRight, ...options }: Options): Options => ({
  ...options,
  ...(headerLeft && { headerLeft: guarded(headerLeft, <GoBackButton onPress={goBack} />) }),
  ...(headerTitle && { headerTitle: typeof headerTitle === 'string' ? headerTitle : guarded(headerTitle) }),
  ...(headerRight && { headerRight: guarded(headerRight) }),
});
