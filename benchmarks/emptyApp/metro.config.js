/** Puts `EmptyApp.tsx` in the place of the app; everything else is bundled alike. */
const { join } = require('node:path');
const config = require('../../metro.config');

const emptyApp = { type: 'sourceFile', filePath: join(__dirname, 'EmptyApp.tsx') };
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  name === './entry.ts' ? emptyApp : resolveRequest(context, name, platform);

module.exports = config;
