// `npm run android`, `npm run ios`: a debug build that talks to the simulated servers of `npm start`. Variables that
// are set hold over the development values. Option: --port 4000, as `npm start` printed it
import { spawnSync } from 'node:child_process';
import { parseArgs } from 'node:util';
import { command } from './commands.ts';
import { developmentEnvironment } from './developmentEnvironment.ts';

const { values, positionals } = parseArgs({
  options: { port: { type: 'string', default: '4000' } },
  allowPositionals: true,
});
const [platform = 'android'] = positionals;
const env = { ...developmentEnvironment(Number(values.port)), ...process.env };

function run(program: string, args: string[]) {
  const { status, error } = spawnSync(program, args, { stdio: 'inherit', env });
  if (error) console.error(`Can't start ${program}: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

// The phone's "localhost" then leads to this machine.
if (platform === 'android') run('adb', ['reverse', `tcp:${values.port}`, `tcp:${values.port}`]);
run(process.execPath, command('expo', 'prebuild', '--no-clean', '--platform', platform));
run(process.execPath, command('expo', `run:${platform}`));
