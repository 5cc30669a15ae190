// biome-ignore lint/correctness/noUndeclaredDependencies: it has to be the copy that Jest brings
const { Worker } = require('jest-worker');

/**
 * Jest gives its workers half a second to end, and has no setting for it. A busy machine takes longer just to take their
 * memory back. A worker that something really keeps alive is still told of, after ten seconds.
 */
module.exports = () => {
  const { end } = Worker.prototype;
  Worker.prototype.end = function () {
    const startTimer = globalThis.setTimeout;
    globalThis.setTimeout = (forceExit) => startTimer(forceExit, 10_000);
    try {
      return end.call(this);
    } finally {
      globalThis.setTimeout = startTimer;
    }
  };
};
