const { relative } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something in it is first used, so the first screen doesn't wait for all the others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

const forBrowserOnly = /^(simulator\/|src\/.*(\.web|\/developmentValues)\.tsx?$)/;

/** No app for a phone may hold simulated devices, their secrets or the bench. */
function refuseSimulator({ filePath = '' }, importer) {
  const file = relative(__dirname, filePath).replaceAll('\\', '/');
  if (forBrowserOnly.test(file)) throw new Error(`${importer} brings ${file} into a phone's bundle`);
}

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  if (platform === 'android' || platform === 'ios') refuseSimulator(found, context.originModulePath);
  return found;
};

module.exports = config;
