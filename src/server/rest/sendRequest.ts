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

const readBody = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/**
 * Posts a body and gives the answer, for the few calls that are no part of an API definition. Any status outside
 * 200-299 throws.
 */
export async function post<T>(url: string, headers: Record<string, string>, body: string): Promise<T> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), answerTimeout);
  try {
    const response = await fetch(url, { method: 'POST', headers, body, signal: stop.signal });
    const answer = readBody(await response.text());
    if (!response.ok)
      throw new RequestError(`Request failed with status code ${response.status}`, response.status, answer);
    return answer as T;
  } finally {
    clearTimeout(timer);
  }
}

export const formOf = (fields: Record<string, string>) => new URLSearchParams(fields).toString();
