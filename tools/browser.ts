// Finds a Chromium for the browser runs, and installs one where there is none.
import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { command } from './commands.ts';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

/**
 * accessSync throws for a missing file as well as for one that may not be run; both count as no
 * program.
 */
function isProgram(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function findBrowser() {
  // One folder of PATH is tried with all names before the next, so the order of PATH counts for
  // more than the order of the names.
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  // The first hit wins. CHROMIUM goes before all else, but is passed over when it is no program.
  // Playwright tells where its own copy belongs, present or not.
  const places = [process.env.CHROMIUM, ...onPath, ...usualPlaces, chromium.executablePath()];
  return places.find((path) => path && isProgram(path));
}

function installBrowser() {
  // Windows has no getuid, and apt-get installs for root only.
  const isDebianRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  // Piped output stays off the console; when a program fails, its error text comes with the thrown
  // error.
  const run = (program: string, ...args: string[]) => execFileSync(program, args, { stdio: 'pipe' });
  if (isDebianRoot) {
    run('apt-get', 'update');
    run('apt-get', 'install', '-y', '--no-install-recommends', 'chromium', 'fonts-liberation');
  } else {
    run(process.execPath, ...command('playwright', 'install', 'chromium'));
  }
}

const wayOut =
  'No Chromium found and none could be installed. Install Chrome or Chromium, or set CHROMIUM to its path.';

function browserPath() {
  const found = findBrowser();
  if (found) return found;
  console.log('Installing a browser for the whole-app runs …');
  try {
    installBrowser();
  } catch (error) {
    throw new Error(`${wayOut}\n${error}`);
  }
  // The two ways of installing put the browser in different places, so the search runs again.
  const installed = findBrowser();
  if (!installed) throw new Error(wayOut);
  return installed;
}

/** Chromium draws its address bar's list as a page of its own, for each run anew and unseen. */
const unseenPages = 'WebUIOmniboxPopup,WebUIOmniboxAimPopup';

/** Of two such lists only the last one counts, so this repeats what Playwright turns off. */
const playwrightsOwn = [
  'AvoidUnnecessaryBeforeUnloadCheckSync,DestroyProfileOnBrowserClose,HttpsUpgrades,HttpsFirstBalancedModeAutoEnable',
  'LensOverlay,MediaRouter,PaintHolding,SuppressFullscreenFromUnfocusedView,ThirdPartyStoragePartitioning',
  'AvoidCorsURLLoaderRestartOnRedirect,OptimizationHints,NetworkTimeServiceQuerying,AimEnabled,PreconnectToSearch',
];

/**
 * A function, so that importing this file neither searches nor installs. Inside the template the
 * array becomes one text joined by commas, which keeps all the names in a single flag.
 */
export const launchOptions = () => ({
  executablePath: browserPath(),
  args: ['--disable-quic', `--disable-features=${[unseenPages, ...playwrightsOwn]}`],
});
