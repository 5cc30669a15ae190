import { inTime } from '@/core/inTime';

/** A server that says nothing for this long counts as out of reach. */
export const answerTimeout = 60_000;

export class RequestError extends Error {
  status?: number;
  /** The body of the refusal. */
  answer: unknown;

  constructor(message: string, status?: number, answer?: unknown) {
    super(message);
    this.status = status;
    this.answer = answer;
  }
}

async function readBody(response: Response): Promise<unknown> {
  const text = await response.text();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Sends a request and gives what `read` makes of the answer, for the few calls that are no part of an API definition.
 * Any status outside 200-299 throws.
 */
export async function send<T>(
  url: string,
  { timeout = answerTimeout, ...request }: RequestInit & { timeout?: number },
  read: (answer: Response) => Promise<T>,
): Promise<T> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), timeout);
  request.signal?.addEventListener('abort', () => stop.abort());
  try {
    const response = await fetch(url, { ...request, signal: stop.signal });
    if (response.ok) return await read(response);
    const refusal = await readBody(response);
    throw new RequestError(`Request failed with status code ${response.status}`, response.status, refusal);
  } finally {
    clearTimeout(timer);
  }
}

export const get = <T>(url: string, headers: Record<string, string>) => send(url, { headers }, readBody) as Promise<T>;

export const post = <T>(url: string, headers: Record<string, string>, body: string, signal?: AbortSignal) =>
  send(url, { method: 'POST', headers, body, signal }, readBody) as Promise<T>;

/**
 * For a request that may arrive twice, and whose small answer many wait for: when that takes ten seconds it may have got
 * lost, and is asked for once more. The second answer is the one to keep, since some identity providers end the tokens of
 * the first. When it fails, the first may still come: a poor signal makes every answer slow.
 */
export async function askTwice<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer>,
  isWanted: () => boolean | Promise<boolean> = () => true,
) {
  const over = new AbortController();
  const first = ask(over.signal);
  try {
    return await inTime(10_000, first);
  } catch (error) {
    if (error instanceof RequestError || !(await isWanted())) throw error;
    const second = inTime(answerTimeout - 10_000, ask(over.signal));
    return await second.catch((failure) => first.catch(() => Promise.reject(failure)));
  } finally {
    // A request that arrived after its asker has gone would use up a refresh token for nobody.
    over.abort();
  }
}

export const formOf = (fields: Record<string, string>) => new URLSearchParams(fields).toString();
