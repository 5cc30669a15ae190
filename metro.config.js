const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something in it is first used, so the first screen doesn't wait for all the others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
