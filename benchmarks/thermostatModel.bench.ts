/** What the thermostat's rules cost the screens that ask them, and the bundle. */
import { simulator } from '../test/simulator';
import { execFileSync } from 'node:child_process';
import { renderHook, waitFor } from '@testing-library/react-native';
import { makeStore } from '@/app/store/makeStore';
import { auth } from '@/server/signIn/useAuth';
import { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { figure } from './figure';

beforeAll(simulator.start);
afterAll(simulator.stop);

test('dashboard and configuration of one thermostat', async () => {
  makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
  // Takes the sign-in's requests out of the log, so that the next call returns what the two
  // screens asked for.
  await simulator.takeRequests();
  const show = () => renderHook(() => useGetEntryTierConfigs('104233', 'VELMORA_ELT', '1124T03101', 'F'));
  const dashboard = await show();
  // The setting groups are an empty list until the answer is in. Waiting for them lets the second
  // screen start when the first one has its data.
  await waitFor(() => expect(dashboard.result.current.settingData).not.toEqual([]));

  const { result, rerender } = await show();
  // A Set compares arrays by identity, so it grows when a redraw gets a newly built list, even one
  // with equal contents. The first list is in it already, which makes 1 the lowest possible count.
  const builds = new Set([result.current.settingData]);
  for (let redraw = 0; redraw < 50; redraw++) {
    await rerender(undefined);
    builds.add(result.current.settingData);
  }
  // The first screen is still mounted when the second is shown with the same arguments, so a
  // single request means that they share the answer.
  const requests = (await simulator.takeRequests()).filter(({ path }) => path === '/graphql');
  figure('Builds of the setting groups in fifty redraws', builds.size, 1);
  figure('Requests when two screens show the same thermostat', requests.length, 1);
});

/** Each file through the bundler's own compiler and minifier, neither of which runs under Jest. */
const measure = `
  const folder = 'src/thermostat/model/';
  const files = require('fs').readdirSync(folder).filter((name) => name.endsWith('.ts') && !name.includes('.test.'));
  const options = { presets: ['babel-preset-expo'], caller: { name: 'metro', platform: 'android', engine: 'hermes' } };
  const sizes = files.map((name) => {
    const { code } = require('@babel/core').transformFileSync(folder + name, options);
    return require('terser').minify_sync(code, { toplevel: true }).code.length;
  });
  console.log(String(sizes.reduce((sum, size) => sum + size)));
`;

// The script runs in a Node process of its own, with production settings for the compiler. Its
// folder is relative, so the tests must be started from the project's root. It prints one sum:
// 24310 bytes, for example, would count as 25 kB, since the result is rounded up.
test('the size of the rules', () => {
  const bytes = Number(
    execFileSync(process.execPath, ['-e', measure], { env: { ...process.env, NODE_ENV: 'production' } }),
  );
  figure("The thermostat's rules in the bundle: kB, minified", Math.ceil(bytes / 1000), 25);
});
