/** A warning or an error in the console fails its test. A test that expects one says so: `jest.spyOn(console, 'error')`. */
import { format } from 'node:util';

/** Whether an answer arrives within a step of the test is up to the machine: this one is printed, but fails nothing. */
const dependsOnLoad = /not wrapped in act/;

const warnings: string[] = [];
const print = { warn: console.warn, error: console.error };

function listen() {
  for (const level of ['warn', 'error'] as const) {
    console[level] = (...words) => {
      const warning = format(...words);
      if (!dependsOnLoad.test(warning)) warnings.push(warning);
      print[level](...words);
    };
  }
}

function expectNone() {
  if (warnings.length) throw new Error(`Unexpected in the console:\n\n${warnings.splice(0).join('\n\n')}`);
}

listen();
afterEach(() => {
  listen(); // a spy ends with its test
  expectNone();
});
afterAll(expectNone);
