import { defineConfig } from '@playwright/test';
import runs from '../playwright.config.ts';

/** As the runs, but one at a time: nothing else shall weigh on what is measured. */
export default defineConfig(runs, {
  testDir: '.',
  globalSetup: '../e2e/buildFirst.ts',
  outputDir: '../.cache/benchmarks',
  workers: 1,
  reporter: 'dot',
});
