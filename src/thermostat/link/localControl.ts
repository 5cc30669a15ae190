/** Settings are read and written by their paths, inside the enciphered payload of a local-control packet. */
import { type CommandResult, isBlank, type SettingValue } from './commandResult';

export const readRequest = (paths: readonly string[]) => JSON.stringify({ Operation: { read: paths } });

export const writeRequest = (values: Record<string, SettingValue>) =>
  JSON.stringify({ Operation: { write: Object.entries(values).map(([path, value]) => ({ [path]: value })) } });

/** A reply is a list of objects. Any member may stand in any of them, and the later one counts. */
function membersOf({ payload }: CommandResult): CommandResult | undefined {
  const list = (payload as { Operation?: { rsp?: unknown } } | undefined)?.Operation?.rsp;
  return Array.isArray(list) ? Object.assign({}, ...list) : undefined;
}

/** Every path that was asked for, with or without a value. No "st" when there was no usable reply. */
export function readResult(paths: readonly string[], reply: CommandResult): CommandResult {
  const members = membersOf(reply) ?? {};
  const values = paths.map((path) => [path, isBlank(members[path]) ? undefined : members[path]]);
  return { ...('st' in members && { st: members.st }), ...Object.fromEntries(values) };
}

export function writeResult(reply: CommandResult): CommandResult {
  const members = membersOf(reply);
  if (!members) throw new Error('The reply to a write cannot be taken apart');
  if (members.st === 'fail') return { st: 'fail', ...('code' in members && { code: members.code }) };
  return members.st === 'ok' ? { st: 'ok' } : {};
}
