/*
 * Plays the maker's Bluetooth modules in a browser, with bench switches deciding what goes wrong.
 * Discovery, sessions, commands and installation share the modules made so far, the set of those
 * away and the one open session. A command needs an open session, while installation refuses to
 * start during one. Failures carry a code as text, as those of the native module do.
 */
import { type ModuleName, modulePlans } from '../../../simulator/devices/modules/modulePlans';
import { type SimulatedModule, simulatedModule } from '../../../simulator/devices/modules/simulatedModule';
import type { UpdateTrouble } from '../../../simulator/devices/modules/surroundings';
import { bench, benchAction, benchSwitch } from '../bench.web';
import { bluetooth } from '../ble/index.web';
import type { EquipmentModule, ModuleEvents, Paced } from './types';

const names = Object.keys(modulePlans) as ModuleName[];

const inReach = new Map(names.map((name) => [name, benchSwitch(`${name}InReach`, true)]));
/** With a weak signal every so often an exchange has to be repeated. */
const signal = benchSwitch<'good' | 'weak' | 'lost'>('moduleSignal', 'good');
/** The signal is lost after so many more commands, once. */
const signalLostAfter = benchSwitch<number | null>('signalLostAfter', null);
const isWallControlUnplugged = benchSwitch('wallControlUnplugged', false);
const refusedCommand = benchSwitch('refusedCommand', '');
const isAuthorized = benchSwitch('moduleAuthorized', false);
const credentialSync = benchSwitch<'fine' | 'refused' | 'broken'>('credentialSync', 'fine');
const activation = benchSwitch<'fine' | 'doneBefore' | 'fails' | 'neverSeenAgain'>('moduleActivation', 'fine');
const updateTrouble = benchSwitch<UpdateTrouble>('updateTrouble', 'none');
const hasOldRecipe = benchSwitch('deluxeRecipeOld', false);
const refusesWrites = benchSwitch('deluxeRefusesWrites', false);
const hasFastClock = benchSwitch('fastClock', false);
/** Milliseconds that the radio takes for one piece of a reply. With 0 it takes no time for anything else either. */
const exchangeTime = benchSwitch('moduleExchangeTime', 15);

/**
 * The fast clock makes waits ten times shorter: 600 milliseconds become 60.
 */
export const paced: Paced = (milliseconds) => (hasFastClock.get() ? milliseconds / 10 : milliseconds);

/** Lasts as long as so many exchanges. */
const takeTime = (exchanges: number) =>
  exchangeTime.get() > 0 && new Promise((resolve) => setTimeout(resolve, paced(exchanges * exchangeTime.get())));

const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

const listeners = new Set<{ event: string; listener: (payload: never) => void }>();

function emit<Name extends keyof ModuleEvents>(event: Name, payload: ModuleEvents[Name]) {
  // Goes through a copy, so a listener added meanwhile waits for the next event; the second check
  // skips one that an earlier listener has just removed.
  for (const it of [...listeners]) if (it.event === event && listeners.has(it)) it.listener(payload as never);
}

/** What stands around the phone. Memory lasts as long as the page. */
const made = new Map<ModuleName, SimulatedModule>();
/** Those that are restarting. */
const away = new Set<ModuleName>();

/** `unsent` is the rest of the reply to `frame`. */
let session: { name: ModuleName; frame?: string; unsent: number[] } | undefined;
/** Every command since the bench last forgot them, such as "read pcm 3/2". */
let commands: string[] = [];
let exchanges = 0;

/**
 * Makes a module at its first use and then keeps giving the same one, so its memory outlasts
 * sessions. It gets the switches' `get` functions, not their values, and so follows later changes.
 */
export function moduleNamed(name: ModuleName) {
  const module =
    made.get(name) ??
    simulatedModule(modulePlans[name], {
      isWallControlUnplugged: isWallControlUnplugged.get,
      refusedCommand: refusedCommand.get,
      updateTrouble: updateTrouble.get,
      hasOldRecipe: hasOldRecipe.get,
      refusesWrites: refusesWrites.get,
      paced,
      goAway(milliseconds) {
        // A module that goes away takes its own session with it, but not one with another module.
        if (session?.name === name) session = undefined;
        away.add(name);
        announce();
        // Such a module stays away. A timer can't wait for infinity: the browser would fire it at
        // once.
        if (milliseconds === Number.POSITIVE_INFINITY) return;
        setTimeout(() => {
          away.delete(name);
          announce();
        }, paced(milliseconds));
      },
    });
  made.set(name, module);
  return module;
}

const isHeard = (name: ModuleName) =>
  bluetooth.get() === 'on' && signal.get() !== 'lost' && inReach.get(name)?.get() && !away.has(name);

/**
 * Finds the module for a serial number. Authorization is checked first, so code 5 comes even for a
 * module that is out of reach.
 */
function reach(serial: string) {
  const name = names.find((it) => modulePlans[it].serialNumber === serial);
  if (!isAuthorized.get()) throw failure('5', 'Not authorized');
  if (!name || !isHeard(name)) throw failure('3', 'The module was not found');
  return name;
}

/** A discovery hears of the modules one after another; `found` counts them. */
let discovery: { found: number; announced?: string } | undefined;

function announce() {
  // Before the first module is found there is nothing to tell, not even an empty list.
  if (!discovery?.found) return;
  const nearby = names
    .filter(isHeard)
    .slice(0, discovery.found)
    .map((name) => moduleNamed(name).advertisement());
  // Many causes lead here, so an unchanged list isn't sent again.
  if (discovery.announced === JSON.stringify(nearby)) return;
  discovery.announced = JSON.stringify(nearby);
  emit('deviceDiscoveryNearbyDevicesChanged', nearby);
}

async function discover() {
  // This object marks one run. Stopping, or starting again, puts something else into `discovery`,
  // and the older loop ends at its next check. With 15 milliseconds per exchange the first module
  // comes after 600, the next ones 120 apart. After the loop the discovery stays open, so later
  // changes are still announced.
  const mine = { found: 0 };
  discovery = mine;
  await takeTime(40);
  while (discovery === mine && mine.found < names.length) {
    mine.found += 1;
    announce();
    await takeTime(8);
  }
}

for (const it of [signal, bluetooth, ...inReach.values()]) it.watch(announce);
// Any change of the Bluetooth state ends the session, so it has to be opened again.
bluetooth.watch(() => {
  session = undefined;
});

benchAction('moduleCommands', () => commands);
benchAction('forgetModuleCommands', () => {
  // Puts a new list in place, so one handed out before keeps its content.
  commands = [];
});
benchAction('moduleRadio', () => ({ session: session?.name, isDiscovering: discovery !== undefined }));
benchAction('resetModules', () => {
  made.clear();
  away.clear();
  session = undefined;
  commands = [];
  announce();
});

/**
 * With 2, two more commands pass, leaving 1 and then 0; the third sets the switch back to null and
 * loses the signal.
 */
function countDownToLoss() {
  const left = signalLostAfter.get();
  if (left === null) return;
  signalLostAfter.set(left > 0 ? left - 1 : null);
  if (left === 0) signal.set('lost');
}

export const equipmentModule: EquipmentModule = {
  isAuthorized: async () => isAuthorized.get(),
  async authorize(key) {
    if (!key) throw failure('5', 'The key is not valid');
    isAuthorized.set(true);
  },
  logout: async () => isAuthorized.set(false),
  async requestSync() {
    await takeTime(60);
    // The order decides which failure shows when several apply: network, then authorization, then
    // credentials.
    if (bench.get('network') === false) throw failure('6', 'The cloud could not be reached');
    if (!isAuthorized.get()) throw failure('5', 'Not authorized');
    if (credentialSync.get() === 'refused') throw failure('7', 'The cloud answered 403');
    if (credentialSync.get() === 'broken') throw failure('7', 'The credentials have expired');
  },
  async requestGeolocationSync() {
    await takeTime(10);
  },

  startDiscovery: () => void discover(),
  stopDiscovery() {
    discovery = undefined;
  },

  async startSession(serial) {
    await takeTime(20);
    // Looked up after the wait, so a module lost in the meantime isn't found.
    const name = reach(serial);
    if (session && session.name !== name) throw failure('9', 'A session with another module is open');
    // Opening the same module's session again drops the rest of an unfinished reply.
    session = { name, unsent: [] };
  },
  async stopSession(serial) {
    if (session && modulePlans[session.name].serialNumber === serial) session = undefined;
  },

  async sendCommand(frame, serial) {
    await takeTime(1);
    // Keeps hold of the session, since `goAway` may clear the variable while the command is
    // carried out.
    const open = session;
    if (!open || modulePlans[open.name].serialNumber !== serial) throw failure('2', 'No session');
    // A repeated frame fetches the next piece while some is left. A reply of 45 bytes comes as 20,
    // 20 and 5; the same frame a fourth time runs the command anew.
    const isNew = open.frame !== `${frame}` || open.unsent.length === 0;
    if (isNew) countDownToLoss();
    if (!isHeard(open.name)) {
      // With the rest dropped, the same frame later counts as a new command.
      open.unsent = [];
      throw failure('12', 'The module did not answer in time');
    }
    exchanges += 1;
    // Fails before anything is run or taken from the reply, so repeating the frame loses nothing.
    if (signal.get() === 'weak' && exchanges % 25 === 0) throw failure('11', 'The radio is busy');
    if (isNew) {
      const { command, reply } = moduleNamed(open.name).exchange(frame);
      // Noted before the reply is checked, so commands without an answer are listed too.
      commands.push(command);
      if (!reply) throw failure('17', 'No device answered on the bus');
      Object.assign(open, { frame: `${frame}`, unsent: reply });
    }
    return open.unsent.splice(0, 20);
  },

  async install(deviceName, serial) {
    if (session) throw failure('9', 'A session is open');
    for (let state = 0; state <= 9; state++) {
      await takeTime(30);
      // Checked at every step, so a module lost halfway stops the installation.
      reach(serial);
      // Comes before the event, so listeners last hear of state 5.
      if (state === 6 && activation.get() === 'fails') throw failure('7', 'The module could not be assigned');
      emit('installProgressStateChanged', { state });
    }
    const name = reach(serial);
    moduleNamed(name).activate(deviceName);
    if (activation.get() === 'neverSeenAgain') away.add(name);
    // The module has been activated by now; the caller gets the rejection all the same.
    if (activation.get() === 'doneBefore') throw failure('8', 'The module is installed already');
  },

  on(event, listener) {
    // A new object for each call, so a listener registered twice is also removed one registration
    // at a time.
    const entry = { event, listener };
    listeners.add(entry);
    return () => void listeners.delete(entry);
  },
};
