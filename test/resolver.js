const native = require(require('jest-expo/jest-preset').resolver);
const reanimated = require('react-native-reanimated/jest/resolver');

module.exports = (request, options) =>
  reanimated(request, {
    ...options,
    defaultResolver: (r, o) => native(r, { ...o, defaultResolver: options.defaultResolver }),
  });

// Jest gives a worker half a second to end, and complains when freeing its memory takes longer on a busy machine.
if (process.send) process.once('exit', () => process.kill(process.pid, 'SIGKILL'));
