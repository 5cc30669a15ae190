/**
 * The simulated servers, the page with the phone frame, and the app's browser build: all on one local port.
 *
 * Each subject adds itself by its files alone:
 * - `routes/<subject>.ts` exports `routes: Route[]` (and `sockets`, where it has any);
 * - `graphql/<subject>.ts` exports `schema` (with `extend type Query`) and `resolvers`.
 * Data that several subjects need stands in `data/`.
 *
 * `POST /sim/control` sets the switches of `control.ts`; `GET /sim/log` gives the requests since the last
 * `POST /sim/log/clear`, which gives them as well.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { control, faultFor, setControl } from './control.ts';
import { type Answer, type Route, type SimRequest, type Socket, status } from './http.ts';
import { passOn, passOnSocket } from './live.ts';
import { isPage, serveFile } from './pages.ts';
import { loadSubjects } from './subjects.ts';

export type Simulator = { port: number; address: string };

export type LoggedRequest = {
  at: number;
  method: string;
  path: string;
  query: Record<string, string>;
  search: string;
  headers: Record<string, string>;
  body: string;
  status: number;
};

const bodyOf = async (request: IncomingMessage) => {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part as Buffer);
  return Buffer.concat(parts);
};

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

export type SimulatorOptions = {
  /** Any free one when left out. */
  port?: number;
  /** Holds the browser build. */
  appFolder?: string;
  /** The port of the bundler's development server, which then serves the app in place of the folder. */
  livePort?: number;
};

export async function startSimulator(options: SimulatorOptions = {}): Promise<Simulator> {
  let log: LoggedRequest[] = [];
  const subjects = await loadSubjects();
  const own: Route[] = [
    { method: 'GET', path: '/sim/log', answer: () => ({ json: log }) },
    {
      method: 'POST',
      path: '/sim/log/clear',
      answer: () => {
        const cleared = log;
        log = [];
        return { json: cleared };
      },
    },
    { method: 'GET', path: '/sim/control', answer: () => ({ json: control }) },
    {
      method: 'POST',
      path: '/sim/control',
      answer: ({ json }) => ({ json: setControl(json as Record<string, unknown>) }),
    },
  ];
  const routes = [...own, ...subjects.routes].map((route) => ({
    ...route,
    pattern: new URLPattern({ pathname: route.path }),
  }));

  async function answer(request: SimRequest): Promise<Answer> {
    const found = routes.find(
      (route) => route.method === request.method && route.pattern.test({ pathname: request.path }),
    );
    if (!found) return status(404);
    const isOwn = request.path.startsWith('/sim/');
    if (!isOwn && control.slow) await wait(control.slow);
    const fault = isOwn ? undefined : faultFor(request.path);
    if (fault && !fault.isCarriedOut) return fault;
    const groups = found.pattern.exec({ pathname: request.path })?.pathname.groups ?? {};
    const params = Object.fromEntries(
      Object.entries(groups).map(([name, value]) => [name, decodeURIComponent(value ?? '')]),
    );
    const given = await found.answer({ ...request, params });
    return fault ?? given;
  }

  async function serve(incoming: IncomingMessage, outgoing: ServerResponse) {
    const url = new URL(incoming.url ?? '/', 'http://localhost');
    const isSimulated = routes.some((route) => route.pattern.test({ pathname: url.pathname }));
    if (!isSimulated) {
      if (options.livePort && !isPage(url.pathname)) passOn(options.livePort, incoming, outgoing);
      else serveFile(url, outgoing, options.appFolder);
      return;
    }
    const raw = await bodyOf(incoming);
    const headers = Object.fromEntries(Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]));
    const text = raw.toString('utf8');
    const request: SimRequest = {
      method: incoming.method ?? 'GET',
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      search: url.search,
      params: {},
      headers,
      body: text,
      get json() {
        try {
          return JSON.parse(text);
        } catch {
          return undefined;
        }
      },
      get form() {
        return Object.fromEntries(new URLSearchParams(text));
      },
    };
    let given: Answer;
    try {
      given = await answer(request);
    } catch (error) {
      console.error(`${request.method} ${request.path}`, error);
      given = { status: 500, text: String(error) };
    }
    if (!url.pathname.startsWith('/sim/')) {
      const { method, path, query, search, body } = request;
      log.push({ at: Date.now(), method, path, query, search, headers, body, status: given.status ?? 200 });
    }
    if (given.silent) return; // The connection stays open until the other side gives up.
    const body = given.json !== undefined ? JSON.stringify(given.json) : (given.bytes ?? given.text ?? '');
    const type = given.json !== undefined ? 'application/json' : 'text/plain; charset=utf-8';
    outgoing.writeHead(given.status ?? 200, { 'content-type': type, 'cache-control': 'no-store', ...given.headers });
    outgoing.end(body);
  }

  // Whoever was too busy to see an idle connection end would lose the next request on it.
  const keepAliveTimeout = 600_000;
  // An address that can't be decoded, or a request that breaks off, must not end the process.
  const server = createServer({ keepAliveTimeout }, (incoming, outgoing) =>
    serve(incoming, outgoing).catch((error) => {
      if (!outgoing.headersSent) outgoing.writeHead(400, { 'content-type': 'text/plain' });
      outgoing.end(String(error));
    }),
  );

  const webSockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request: IncomingMessage, stream: Duplex, head: Buffer) => {
    const url = URL.parse(request.url ?? '/', `http://${request.headers.host}`);
    if (!url) return stream.destroy();
    const socket: Socket | undefined = subjects.sockets.find(({ path }) => path === url.pathname);
    if (!socket) return options.livePort ? passOnSocket(options.livePort, request, stream) : stream.destroy();
    webSockets.handleUpgrade(request, stream, head, (client) => socket.connect(client, url));
  });

  await new Promise<void>((done, failed) => {
    server.once('error', failed);
    server.listen(options.port ?? 0, '127.0.0.1', done);
  });
  const bound = server.address();
  const port = typeof bound === 'object' && bound ? bound.port : 0;
  return { port, address: `http://localhost:${port}` };
}
