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

export const post = <T>(
  url: string,
  headers: Record<string, string>,
  body: string,
  signal?: AbortSignal,
  timeout?: number,
) => send(url, { method: 'POST', headers, body, signal, timeout }, readBody) as Promise<T>;

/**
 * For a request that may arrive twice, and whose small answer many wait for: when that takes ten seconds it has got lost,
 * and is asked for once more. The second try gets longer. A poor signal may make every answer slow, and a third try would
 * come too late for a session: identity providers take a used refresh token again for about half a minute.
 */
export async function askTwice<Answer>(
  ask: (timeout: number) => Promise<Answer>,
  isWanted: () => boolean | Promise<boolean> = () => true,
) {
  try {
    return await ask(10_000);
  } catch (error) {
    if (error instanceof RequestError || !(await isWanted())) throw error;
    return await ask(30_000);
  }
}

export const formOf = (fields: Record<string, string>) => new URLSearchParams(fields).toString();
