/** The edit configuration of the connected systems, which also names the lowest app version that may still run. */
import { addSwitches } from '../control.ts';
import document from '../data/editConfiguration.json';
import type { Route } from '../http.ts';

const switches = addSwitches({ lowestVersion: document.forceUpdateVersion.minRequiredVersion, hasEditRules: true });

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/edit-config.json',
    answer: () => ({
      json: {
        ...document,
        ...(!switches.hasEditRules && { controlConfigEditParams: undefined }),
        forceUpdateVersion: { ...document.forceUpdateVersion, minRequiredVersion: switches.lowestVersion },
      },
    }),
  },
];
