import type { TestingOption } from '@/core/data/thermostatSetup';
import {
  setTestingCompletedForCool,
  setTestingCompletedForElectricHeat,
  setTestingCompletedForHeat,
} from '../../thermostatSlice';

/** `color` is that of the thermostat's light during the test. */
const heat = {
  icon: 'HeatIcon',
  picture: require('@/shared/assets/images/common/heating_icon.png'),
  color: '#F58B43',
  subTitle: 'heatSubtitle',
} as const;

/** What sets the three kinds of test apart: looks, the names of their texts, and where their result is kept. */
export const testKinds = {
  Heat: {
    ...heat,
    title: 'heatTitle',
    invitation: 'testHeating',
    completed: 'testingCompletedForHeat',
    setCompleted: setTestingCompletedForHeat,
  },
  ElectricHeat: {
    ...heat,
    title: 'auxHeatTitle',
    invitation: 'testAuxHeating',
    completed: 'testingCompletedForElectricHeat',
    setCompleted: setTestingCompletedForElectricHeat,
  },
  Cool: {
    icon: 'CoolIcon',
    picture: require('@/shared/assets/images/common/cooling_icon.png'),
    color: '#3399CC',
    subTitle: 'coolSubtitle',
    title: 'coolTitle',
    invitation: 'testcooling',
    completed: 'testingCompletedForCool',
    setCompleted: setTestingCompletedForCool,
  },
} as const satisfies Record<TestingOption['key'], object>;
