/** Switches that make the simulated servers slow, failing or refusing. */
import type { Answer } from './http.ts';

export type Fault = {
  /** Part of the path that the fault hits; without it, any request. */
  path?: string;
  /** Hits one GraphQL operation alone: by its name, or by the command that it carries ("DisconnectCommand"). */
  operation?: string;
  /** With `operation`: it is answered with this code and without data. Without a code it ends in a GraphQL error. */
  code?: number;
  status?: number;
  /** The body is a web page in place of JSON. */
  html?: boolean;
  /** Never answers. */
  silent?: boolean;
  /** The request is carried out all the same, and only its answer is lost. */
  isCarriedOut?: boolean;
  /** The body, word for word. */
  text?: string;
  /** How many answers fail; without it, all until the switch is cleared. */
  times?: number;
};

const first = { slow: 0, faults: [] as Fault[] };

/** Subjects add switches of their own with `addSwitches`. */
export const control: typeof first & Record<string, unknown> = structuredClone(first);
const firstValues: Record<string, unknown> = structuredClone(first);

export function addSwitches<T extends Record<string, unknown>>(switches: T): T {
  Object.assign(firstValues, structuredClone(switches));
  Object.assign(control, switches);
  return control as unknown as T;
}

/** `{reset: true}` sets everything back first. */
export function setControl({ reset, ...changes }: { reset?: boolean } & Record<string, unknown>) {
  if (reset) Object.assign(control, structuredClone(firstValues));
  return Object.assign(control, changes);
}

function takeFault(hits: (fault: Fault) => boolean) {
  const fault = control.faults.find((each) => hits(each) && each.times !== 0);
  if (fault?.times) fault.times -= 1;
  return fault;
}

function operationAnswer({ silent, code }: Fault, field: string): Answer {
  if (silent) return { silent: true };
  if (!code) return { json: { data: { [field]: null }, errors: [{ message: 'Simulated error' }] } };
  const empty = { data: null, totalPages: null, totalCount: null, lastUpdated: null };
  return { json: { data: { [field]: { ...empty, code, message: `Simulated ${code}` } } } };
}

/** `field` is what the operation asks for; `names` are all that it goes by. */
export function faultForOperation(field: string, names: unknown[]) {
  const fault = takeFault(({ operation }) => operation !== undefined && names.includes(operation));
  return fault && { ...operationAnswer(fault, field), isCarriedOut: fault.isCarriedOut };
}

function pathAnswer({ silent, status = 500, text, html }: Fault): Answer {
  if (silent) return { silent: true };
  if (text !== undefined) return { status, text };
  if (html) return { status, text: `<html><body>${status}</body></html>`, headers: { 'content-type': 'text/html' } };
  return { status, json: { message: `Simulated ${status}` } };
}

export function faultFor(path: string) {
  const fault = takeFault((each) => !each.operation && path.includes(each.path ?? ''));
  return fault && { ...pathAnswer(fault), isCarriedOut: fault.isCarriedOut };
}
