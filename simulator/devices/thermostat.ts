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

/** Milliseconds. A late answer comes after the phone has sent its request again. */
const times = { answer: 40, lateAnswer: 6000, fanButton: 9000, dropAfterDisconnect: 100, idle: 60_000 };

export function thermostat(data: ThermostatData, { fault, omitted, onAnswered }: Surroundings) {
  const settings = thermostatSettings(data.unit, data.chosen);
  const system: SettingValues = { 'system/model': 'ST-100W', 'system/temp_unit_format': data.unit };
  const refuses = (changes: Record<string, unknown>) =>
    fault() === 'refusesWrite' || (fault()?.startsWith('refusesStop') && changes['zones/0/HVAC_test_mode'] === 'S0');
  const paths: Paths = {
    read: (path) => (path === omitted() ? undefined : (entryOf(system, path) ?? settings.read(path))),
    write: (changes) => !refuses(changes) && settings.write(changes),
  };

  function connect(phone: PhoneEnd) {
    const answerTo = thermostatCommands(data, paths);
    const takeFragment = requestCollector(phone.mtu);
    /** The request that it is working on. */
    let pending: { text: string; request: Request } | undefined;
    let next: ReturnType<typeof setTimeout> | undefined;
    let idle = setTimeout(phone.drop, times.idle);

    function later(delay: number, step: () => void) {
      clearTimeout(next);
      next = setTimeout(step, delay);
    }

    function send(request: Request, { reply, note }: Answer) {
      pending = undefined;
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
        if (fault() === 'silent' || text === pending?.text) return;
        const request = parsed(text);
        pending = { text, request };
        if (commandName(request) === 'identify') {
          later(times.fanButton, () => send(request, { reply: failure(deviceError.TIMEOUT) }));
        } else {
          later(fault() === 'late' ? times.lateAnswer : times.answer, () => obey(request));
        }
      },
      pressFanButton() {
        const request = pending?.request;
        if (request && commandName(request) === 'identify') later(times.answer, () => obey(request));
      },
      isWaitingForFanButton: () => Boolean(pending && commandName(pending.request) === 'identify'),
      end() {
        clearTimeout(next);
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
