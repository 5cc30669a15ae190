export { buildForBrowser as default } from '../tools/build.ts';
