/**
 * Resolves modules through Reanimated's resolver, which falls back on Expo's, and that on Jest's.
 */
const native = require(require('jest-expo/jest-preset').resolver);
const reanimated = require('react-native-reanimated/jest/resolver');

module.exports = (request, options) =>
  reanimated(request, {
    ...options,
    defaultResolver: (r, o) => native(r, { ...o, defaultResolver: options.defaultResolver }),
  });
