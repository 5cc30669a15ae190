/** Hands requests on to the bundler's development server, so that the page reloads itself while one works. */
import { type IncomingMessage, request, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

export function passOn(port: number, incoming: IncomingMessage, outgoing: ServerResponse) {
  // Only the app's start address is rewritten: `/app`, `/app/` and `/app?x=1` become `/`, `/` and
  // `/?x=1`, while `/app/main.js` stays as it is.
  const path = incoming.url?.replace(/^\/app\/?(?=\?|$)/, '/');
  const options = { port, path, method: incoming.method, headers: incoming.headers };
  const passed = request(options, (answer) => {
    outgoing.writeHead(answer.statusCode ?? 502, answer.headers);
    answer.pipe(outgoing);
  });
  // Without a listener, a refused connection would raise an uncaught error and end the process.
  passed.on('error', () => outgoing.destroy());
  incoming.pipe(passed);
}

export function passOnSocket(port: number, incoming: IncomingMessage, stream: Duplex) {
  const passed = request({ port, path: incoming.url, headers: incoming.headers });
  passed.on('upgrade', (answer, other) => {
    const headers = Object.entries(answer.headers).map(([name, value]) => `${name}: ${value}`);
    // A raw stream has no response object, so the handshake is written by hand. It must go out
    // before the pipes carry any frames.
    stream.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('\r\n')}\r\n\r\n`);
    other.pipe(stream).pipe(other);
    other.on('error', () => stream.destroy());
    stream.on('error', () => other.destroy());
  });
  passed.on('error', () => stream.destroy());
  // Sends the request, which has no body; until then no upgrade can come.
  passed.end();
}
