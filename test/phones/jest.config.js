// The app as each phone runs it: `jest --config test/phones/jest.config.js`. No facility takes its browser form.
const { testTimeout, passWithNoTests, transform, moduleNameMapper, ...shared } = require('../../jest.config.js');

const scripts = '\\.[jt]sx?$';

function project(system) {
  const preset = `jest-expo/${system}`;
  const [compiler, { plugins }] = transform[scripts];
  const [, options] = require(`${preset}/jest-preset`).transform[scripts];
  return {
    ...shared,
    preset,
    rootDir: `${__dirname}/../..`,
    testMatch: ['<rootDir>/test/phones/*.test.tsx'],
    transform: { [scripts]: [compiler, { ...options, plugins }] },
    moduleNameMapper: Object.fromEntries(
      Object.entries(moduleNameMapper).filter(([name]) => !name.includes('platform')),
    ),
  };
}

// A screen is compiled when the walk reaches it: minutes in all, on a busy machine's first run.
module.exports = { rootDir: '../..', projects: ['android', 'ios'].map(project), testTimeout: 600_000 };
