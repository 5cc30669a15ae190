/*
 * Uses the development values in the browser, but lets the frame address replace the brand and the
 * features.
 */
import type { BuildConfiguration } from './buildConfiguration.types';
import { developmentValues } from './developmentValues';
import { frameAddress } from './frameAddress.web';

export const buildConfiguration: BuildConfiguration = {
  ...developmentValues,
  APP_NAME: frameAddress.get('brand') ?? developmentValues.APP_NAME,
  FEATURES: frameAddress.get('features') ?? developmentValues.FEATURES,
};
