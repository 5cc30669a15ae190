// What a screen needs to be shown on its own, for `npm run look` and the run over every screen.
import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, resolve } from 'node:path';
import type { RouteName } from '@/core/navigation/routes.ts';
import type { StartingState } from '../simulator/server/routes/startingStates.ts';
import type { Opening, Phone } from './phone.ts';
import type { Server } from './server.ts';

export type Scene = Opening & {
  /** "activeDealer" when left out. */
  start?: StartingState;
  /** Pairs the unit, selects the customer … It may also walk all the way to the screen. */
  prepare?: (phone: Phone, server: Server) => Promise<unknown>;
  /** What the screen is opened with. A function gets the address of the simulated servers. */
  params?: Record<string, unknown> | ((address: string) => object);
};

/** Each file in `e2e/scenes/` exports these as `scenes`. A screen that needs nothing needs no entry. */
export type Scenes = Partial<Record<RouteName, Scene>>;

const folder = resolve('e2e/scenes');
const load = createRequire(`${folder}/`);

/** Every scene, with the name of its file as its area. */
export const allScenes = () =>
  readdirSync(folder)
    .filter((name) => /^[\w-]+\.ts$/.test(name))
    .flatMap((file) => {
      const { scenes } = load(resolve(folder, file)) as { scenes: Scenes };
      const area = basename(file, '.ts');
      return Object.entries(scenes).map(([route, scene]) => ({ area, route: route as RouteName, scene }));
    });

/** Starts the app anew and shows the screen with its data. */
export async function showScreen(phone: Phone, server: Server, route: RouteName, scene: Scene = {}) {
  const { start, prepare, params, ...opening } = scene;
  await phone.open(start, opening);
  await prepare?.(phone, server);
  const given = typeof params === 'function' ? params(server.address) : params;
  if (given || (await phone.route()) !== route) await phone.goTo(route, given);
  await phone.settled();
}
