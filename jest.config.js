const { transform } = require('jest-expo/jest-preset');

const scripts = '\\.[jt]sx?$';
const [, options] = transform[scripts];

module.exports = {
  preset: 'jest-expo',
  transform: {
    ...transform,
    [scripts]: ['<rootDir>/test/compiler.js', { ...options, plugins: ['./test/dynamicImport.js'] }],
  },
  testEnvironment: '<rootDir>/test/environment.js',
  resolver: './test/resolver.js',
  // Many packages ship only ES modules: compile all but Babel's own plugins.
  transformIgnorePatterns: [
    '/react-native-reanimated/plugin/',
    '/react-native-worklets/plugin/',
    '/@react-native/babel-preset/',
    '/@babel/',
  ],
  // Whole screens take a while on a machine that also builds the bundles.
  testTimeout: 30_000,
  testMatch: ['**/*.test.ts?(x)', '!**/test/phones/**'],
  // The preset lets a run pass that has found no test.
  passWithNoTests: false,
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  globalSetup: '<rootDir>/test/patientExit.js',
  setupFiles: ['./test/setup.ts', 'react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['./test/noWarnings.ts'],
  moduleNameMapper: {
    // Screens run against the browser form of every phone facility.
    '^@/platform/(\\w+)$': ['<rootDir>/src/platform/$1/index.web', '<rootDir>/src/platform/$1'],
    '^cborg$': '<rootDir>/node_modules/cborg/cborg.js',
    '^@/(.*)$': '<rootDir>/src/$1',
  },
};
