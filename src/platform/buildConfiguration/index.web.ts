import { frameAddress } from '../frameAddress.web';
import { developmentValues } from './developmentValues';
import type { BuildConfiguration } from './types';

export const buildConfiguration: BuildConfiguration = {
  ...developmentValues,
  APP_NAME: frameAddress.get('brand') ?? developmentValues.APP_NAME,
  FEATURES: frameAddress.get('features') ?? developmentValues.FEATURES,
};
