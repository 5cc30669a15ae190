/*
 * Runs the specs in `e2e` on a phone-like page, once `buildFirst` is through. Tests of one file
 * may run side by side, and a leftover `test.only` fails on CI.
 */
import { defineConfig } from '@playwright/test';
import { launchOptions } from './tools/browser.ts';
import { phoneOptions } from './tools/phone.ts';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  globalSetup: './e2e/buildFirst.ts',
  outputDir: '.cache/e2e',
  fullyParallel: true,
  workers: 2,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  reportSlowTests: null,
  // Machines that test are busy.
  timeout: 180_000,
  expect: { timeout: 20_000 },
  use: {
    ...phoneOptions,
    actionTimeout: 20_000,
    screenshot: 'only-on-failure',
    launchOptions: launchOptions(),
  },
});
