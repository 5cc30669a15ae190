// The installed commands as arguments for this very Node: the same on every system, and ended when their process is.
const programs = {
  biome: '@biomejs/biome/bin/biome',
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  playwright: '@playwright/test/cli.js',
  tsc: 'typescript/bin/tsc',
};

export type Program = keyof typeof programs;

export const command = (name: Program, ...args: string[]) => [`node_modules/${programs[name]}`, ...args];
