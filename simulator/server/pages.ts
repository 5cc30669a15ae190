/** Serves the page with the phone frame, and the app's browser build inside it. */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { stripTypeScriptTypes } from 'node:module';
import { extname, join, normalize, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

const benchFolder = fileURLToPath(new URL('../bench/', import.meta.url));
const fontFolder = fileURLToPath(new URL('../../node_modules/@expo-google-fonts/work-sans/', import.meta.url));

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.ts': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.pdf': 'application/pdf',
};

/** The file below the folder, or nothing: a path that climbs out of it, or a folder, isn't served. */
function fileIn(folder: string, path: string) {
  const full = normalize(join(folder, decodeURIComponent(path)));
  const isInside = full.startsWith(folder.endsWith(sep) ? folder : folder + sep);
  return isInside && existsSync(full) && statSync(full).isFile() ? full : undefined;
}

/** The browser build asks for the smallest form of a picture. On a good screen the double one looks as on a phone. */
function sharper(file: string | undefined) {
  const double = file?.replace(/\.png$/, '@2x.png');
  return double && existsSync(double) ? double : file;
}

function send(response: ServerResponse, path: string) {
  const type = types[extname(path)] ?? 'application/octet-stream';
  // Names of built files carry a hash of their content, so a browser may keep them.
  const isHashed = /[-.][0-9a-f]{32}\./.test(path);
  response.writeHead(200, {
    'content-type': type,
    'cache-control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
  const content = readFileSync(path);
  // The bench is written in TypeScript; browsers get it without the types.
  response.end(path.endsWith('.ts') ? stripTypeScriptTypes(content.toString('utf8')) : content);
}

/** Whether the path belongs to the bench itself. */
export const isPage = (path: string) => path === '/' || path.startsWith('/bench/');

/** `/` is the bench, `/app` the app on its own, everything else a file of either. */
export function serveFile(url: URL, response: ServerResponse, appFolder?: string) {
  const path = url.pathname;
  let file: string | undefined;
  if (path === '/bench/sections.json') {
    response.writeHead(200, { 'content-type': 'application/json' });
    // Editors and file managers leave files of their own beside the sections.
    const names = readdirSync(join(benchFolder, 'sections')).filter((name) => /^[\w-]+\.ts$/.test(name));
    return void response.end(JSON.stringify(names));
  }
  const face = /^\/bench\/fonts\/(\w+)$/.exec(path)?.[1];
  if (face) file = fileIn(fontFolder, `${face}/WorkSans_${face}.ttf`);
  else if (path === '/') file = join(benchFolder, 'index.html');
  else if (path.startsWith('/bench/')) file = fileIn(benchFolder, path.slice('/bench/'.length));
  else if (appFolder && /^\/app\/?$/.test(path)) file = fileIn(appFolder, 'index.html');
  else if (appFolder) file = sharper(fileIn(appFolder, path.slice(1)));
  if (file) return void send(response, file);
  response.writeHead(404, { 'content-type': 'text/plain' });
  response.end('Not found');
}
