/** What a subject of the simulated servers needs to describe its answers. */
import type { WebSocket } from 'ws';

export type SimRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  /** The query as it was written, for names that repeat. */
  search: string;
  /** The named parts of the route's path, decoded. */
  params: Record<string, string>;
  headers: Record<string, string>;
  body: string;
  /** The body as JSON, or undefined. */
  readonly json?: unknown;
  /** The body as a form. */
  readonly form: Record<string, string>;
};

export type Answer = {
  status?: number;
  json?: unknown;
  text?: string;
  bytes?: Uint8Array;
  headers?: Record<string, string>;
  /** Never answers. */
  silent?: boolean;
};

/** `path` may hold named parts: `/users/:id`. */
export type Route = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE' | 'HEAD';
  path: string;
  answer: (request: SimRequest) => Answer | Promise<Answer>;
};

export type Socket = { path: string; connect: (client: WebSocket, url: URL) => void };

export const status = (code: number, json?: unknown): Answer => ({ status: code, json: json ?? { status: code } });
