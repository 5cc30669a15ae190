// Runs before `npm start` and `npm test`: fails when the packages are missing or older than the lock. `npm ci` then
// installs them, and can do so on Windows only when this has ended: it replaces the Node that runs here.
import { statSync } from 'node:fs';

const age = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;
if (age('node_modules/.package-lock.json') < age('package-lock.json')) {
  console.log('Installing packages, about a minute …');
  process.exitCode = 1;
}
