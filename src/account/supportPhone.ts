import { config } from '@/core/configuration/config';
import { buildConfiguration } from '@/platform/buildConfiguration';

const { telLabel } = config.CONTACT_INFO;
const inLetters = buildConfiguration.SUPPORT_PHONE_IN_LETTERS;
const short = telLabel.replace(/^1-/, '');

/** The ways in which the support's number is written. */
export const supportPhone = {
  short,
  digits: short.replace(/[^\d+]/g, ''),
  long: inLetters ? `${inLetters} (${telLabel})` : telLabel,
};
