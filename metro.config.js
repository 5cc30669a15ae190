const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something in it is first used, so the first screen doesn't wait for all the others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Reanimated 4.7 asks for two files of react-native-web in `dist/cjs/`, a copy that its newer versions don't ship.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name.replace('react-native-web/dist/cjs/', 'react-native-web/dist/'), platform);

module.exports = config;
