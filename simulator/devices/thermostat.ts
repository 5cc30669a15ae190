/** A thermostat as the radio meets it: it takes fragments, and answers with fragments when it is ready. */
import { bytesOfText, collector, cut, readFragment, textOfBytes } from '@/thermostat/link/fragments';
import { deviceError, failure, thermostatGatt } from '@/thermostat/link/linkCodes';
import { entryOf } from '@/thermostat/model/entryOf';
import { type Answer, commandName, type Paths, type Request, thermostatCommands } from './thermostatCommands.ts';
import { type SettingValues, thermostatSettings } from './thermostatSettings.ts';
import type { ThermostatData } from './thermostats.ts';

export const gatt = thermostatGatt;

export type ThermostatFault =
  | 'outOfReach'
  | 'lacksService'
  | 'silent'
  | 'late'
  | 'halfReply'
  | 'garbledReply'
  | 'dropsInWrite'
  | 'refusesWrite'
  | 'refusesStop'
  | 'refusesStopOnce'
  | 'refusesDisconnect'
  | 'neverDrops';

export type Surroundings = {
  fault: () => ThermostatFault | null;
  /** The path that a READ leaves out. */
  omitted: () => string | null;
  /** Hears of each command once it is answered. */
  onAnswered: (command: string, note?: string) => void;
};

/** The phone's end of a connection. */
export type PhoneEnd = { mtu: () => number; notify: (fragment: number[]) => void; drop: () => void };

/** Milliseconds. A late answer comes after the phone has sent its request again, and each of the two is answered. */
const times = { answer: 40, lateAnswer: 6000, fanButton: 9000, dropAfterDisconnect: 100, idle: 60_000 };

export function thermostat(data: ThermostatData, { fault, omitted, onAnswered }: Surroundings) {
  const settings = thermostatSettings(data.unit, data.chosen);
  const system = (): SettingValues => ({ 'system/model': 'ST-100W', 'system/temp_unit_format': data.unit });
  const refuses = (changes: Record<string, unknown>) =>
    fault() === 'refusesWrite' || (fault()?.startsWith('refusesStop') && changes['zones/0/HVAC_test_mode'] === 'S0');
  const paths: Paths = {
    read: (path) => (path === omitted() ? undefined : (entryOf(system(), path) ?? settings.read(path))),
    write: (changes) => !refuses(changes) && settings.write(changes),
  };

  function connect(phone: PhoneEnd) {
    const answerTo = thermostatCommands(data, paths);
    const takeFragment = requestCollector(phone.mtu);
    const timers = new Set<ReturnType<typeof setTimeout>>();
    /** The answers that wait for the fan button. */
    const forFanButton = new Map<Request, ReturnType<typeof setTimeout>>();
    let idle = setTimeout(phone.drop, times.idle);

    function later(delay: number, step: () => void) {
      const timer = setTimeout(step, delay);
      timers.add(timer);
      return timer;
    }

    function send(request: Request, { reply, note }: Answer) {
      const text = JSON.stringify(reply);
      const fragments = cut(bytesOfText(fault() === 'garbledReply' ? text.slice(1) : text), phone.mtu());
      // At so small an MTU even the shortest reply has a second fragment, which then stays away.
      const half = cut(bytesOfText(text), 16).slice(0, 1);
      for (const fragment of fault() === 'halfReply' ? half : fragments) phone.notify(fragment);
      onAnswered(commandName(request) ?? 'unknown', note ?? ('code' in reply ? `code ${reply.code}` : undefined));
    }

    function obey(request: Request) {
      const isDisconnect = commandName(request) === 'disconnect';
      if (isDisconnect && fault() === 'refusesDisconnect') {
        return send(request, { reply: failure(deviceError.INTERNAL_ERROR) });
      }
      if (isDisconnect && fault() !== 'neverDrops') later(times.dropAfterDisconnect, phone.drop);
      const answer = answerTo(request);
      // The worst moment: the value is stored, and the phone never hears of it.
      if (fault() === 'dropsInWrite' && answer.note?.startsWith('write')) return phone.drop();
      send(request, answer);
    }

    return {
      receive(fragment: number[]) {
        const text = takeFragment(fragment);
        if (text === undefined) return;
        clearTimeout(idle);
        idle = setTimeout(phone.drop, times.idle);
        if (fault() === 'silent') return;
        const request = parsed(text);
        if (commandName(request) === 'identify') {
          const giveUp = () => {
            forFanButton.delete(request);
            send(request, { reply: failure(deviceError.TIMEOUT) });
          };
          forFanButton.set(request, later(times.fanButton, giveUp));
        } else {
          later(fault() === 'late' ? times.lateAnswer : times.answer, () => obey(request));
        }
      },
      pressFanButton() {
        let delay = 0;
        for (const [request, timer] of forFanButton) {
          clearTimeout(timer);
          delay += times.answer;
          later(delay, () => obey(request));
        }
        forFanButton.clear();
      },
      isWaitingForFanButton: () => forFanButton.size > 0,
      end() {
        for (const timer of timers) clearTimeout(timer);
        clearTimeout(idle);
      },
    };
  }

  return { settings, connect };
}

export type Thermostat = ReturnType<typeof thermostat>;

/** Stricter than the phone: a request with an overlong fragment, or of another length than it names, is dropped. */
function requestCollector(mtu: () => number) {
  let collect = collector();
  let length: number | undefined;
  return (fragment: number[]) => {
    const { messageLength } = readFragment(fragment) ?? {};
    if (messageLength !== undefined) [collect, length] = [collector(), messageLength];
    if (fragment.length > (messageLength === undefined ? 20 : mtu() - 7)) return undefined;
    const message = collect(fragment);
    return message && message.length === length ? textOfBytes(message) : undefined;
  };
}

function parsed(text: string): Request {
  try {
    return { ...JSON.parse(text) };
  } catch {
    return {};
  }
}
