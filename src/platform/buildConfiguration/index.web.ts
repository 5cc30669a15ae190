import { frameAddress } from '../frameAddress.web';
import { developmentValues, legalDocumentsOf } from './developmentValues';
import type { BuildConfiguration } from './types';

const brand = frameAddress.get('brand') ?? developmentValues.APP_NAME;

export const buildConfiguration: BuildConfiguration = {
  ...developmentValues,
  ...legalDocumentsOf(brand),
  APP_NAME: brand,
  // "demo" stands for the usual list, so that "demo,shopMarlo" adds to it.
  FEATURES: (frameAddress.get('features') ?? 'demo').replace(/^demo\b/, developmentValues.FEATURES ?? ''),
};
