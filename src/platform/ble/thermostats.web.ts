/** The thermostats on the bench, and their connections to the phone. What they hold lasts as long as the page. */
import {
  type PhoneEnd,
  type Thermostat,
  type ThermostatFault,
  thermostat,
} from '../../../simulator/devices/thermostat';
import { outputsOf } from '../../../simulator/devices/thermostatOutputs';
import { type ThermostatName, thermostats } from '../../../simulator/devices/thermostats';
import { benchAction, benchSwitch, noteLeaving } from '../bench.web';

export const fault = benchSwitch<ThermostatFault | null>('thermostatFault', null);
/** The thermostat answers so many more commands and then drops the link, once. */
const dropsAfter = benchSwitch<number | null>('thermostatDropsAfter', null);
const omitted = benchSwitch<string | null>('thermostatOmits', null);
/** For the bench's lamps: what has power or blinks, on any of the thermostats. */
const outputs = benchSwitch('thermostatOutputs', '');

const made = new Map<ThermostatName, Thermostat>();
const connections = new Map<ThermostatName, ReturnType<Thermostat['connect']> & Pick<PhoneEnd, 'drop'>>();

const log = (name: ThermostatName, what: string, note?: string) =>
  noteLeaving('Thermostat', `${name}: ${what}`, { note });

const showOutputs = () =>
  outputs.set([...made.values()].flatMap(({ settings }) => outputsOf(settings.all())).join(' '));
// A switch outlasts a reload of the page, but a running stage doesn't.
showOutputs();

function answered(name: ThermostatName, command: string, note?: string) {
  log(name, command, note);
  showOutputs();
  if (fault.get() === 'refusesStopOnce' && note?.startsWith('refused')) fault.set(null);
  const left = dropsAfter.get();
  if (left === null) return;
  dropsAfter.set(left > 1 ? left - 1 : null);
  if (left <= 1) dropThermostats();
}

function thermostatNamed(name: ThermostatName) {
  const device =
    made.get(name) ??
    thermostat(thermostats[name], {
      fault: fault.get,
      omitted: omitted.get,
      onAnswered: (...what) => answered(name, ...what),
    });
  made.set(name, device);
  return device;
}

/** Gives the thermostat's end of the connection. `phone.drop` hears of its end, whichever side makes it. */
export function connectThermostat(name: ThermostatName, phone: PhoneEnd) {
  const drop = () => {
    if (connections.get(name) !== connection) return;
    connections.delete(name);
    connection.end();
    showOutputs();
    log(name, 'is free');
    phone.drop();
  };
  const connection = { ...thermostatNamed(name).connect({ ...phone, drop }), drop };
  connections.set(name, connection);
  log(name, 'is connected');
  return connection;
}

export function dropThermostats() {
  for (const { drop } of [...connections.values()]) drop();
}

fault.watch((now) => now === 'outOfReach' && dropThermostats());

benchAction('dropThermostatLink', dropThermostats);
benchAction('pressFanButton', (name: ThermostatName) => connections.get(name)?.pressFanButton());
benchAction('thermostatState', (name: ThermostatName) => ({
  isConnected: connections.has(name),
  isWaitingForFanButton: connections.get(name)?.isWaitingForFanButton() ?? false,
  settings: thermostatNamed(name).settings.all(),
}));
benchAction('resetThermostats', () => {
  dropThermostats();
  made.clear();
  showOutputs();
});
