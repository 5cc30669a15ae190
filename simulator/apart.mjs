// Simulated servers with switches and data of their own, in a thread beside the caller's: for runs that work side by side.
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads';
import './hooks.mjs';

export async function startApart(options) {
  const thread = new Worker(new URL(import.meta.url), { workerData: options });
  const address = await new Promise((done, failed) => thread.once('message', done).once('error', failed));
  return { address, close: () => thread.terminate() };
}

if (!isMainThread) {
  const { startSimulator } = await import('./server/server.ts');
  parentPort.postMessage((await startSimulator(workerData)).address);
}
