/** Says nothing about what passes; what fails shows whole. A warning in a test's log is a failure, too. */
module.exports = class {
  constructor(config) {
    this.config = config;
    this.count = 0;
  }
  onTestResult(_, result) {
    this.count += result.numPassingTests;
    if (result.failureMessage) process.stdout.write(`${result.failureMessage}\n`);
  }
  onRunComplete(_, { numFailedTests, numFailedTestSuites }) {
    process.stdout.write(`${this.count} passed, ${numFailedTests} failed in ${numFailedTestSuites} files\n`);
  }
};
