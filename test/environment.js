const PhoneEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

/**
 * A test file is one life of the app, and its timers end with it. Caches and time limits would otherwise go on in the
 * next file's time, and keep the worker from ending.
 */
module.exports = class extends PhoneEnvironment {
  timers = [];

  constructor(...given) {
    super(...given);
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        const timer = start(...args);
        this.timers.push(new WeakRef(timer));
        return timer;
      };
    }
  }

  async teardown() {
    for (const timer of this.timers) clearTimeout(timer.deref());
    await super.teardown();
  }
};
