// Runs before `npm start` and `npm test`: installs the packages when they are missing or older than the lock.
import { execSync } from 'node:child_process';
import { statSync } from 'node:fs';

const age = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;
if (age('node_modules/.package-lock.json') < age('package-lock.json')) {
  console.log('Installing packages, about a minute …');
  execSync('npm ci', { stdio: 'inherit' });
}
