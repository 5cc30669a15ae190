// Lets Node run the app's own TypeScript: imports have no ending or begin with `@/`, and phone facilities take their browser form.
import { existsSync } from 'node:fs';
import * as module from 'node:module';

const src = new URL('../src/', import.meta.url);
const endings = ['.ts', '/index.web.ts', '/index.ts'];

// Where the registry has no Node of the project's version for this system, the user's own runs it.
if (Number.parseInt(process.versions.node, 10) < 24) {
  console.error(`Please install Node 24 or newer: this is ${process.versions.node}.`);
  process.exit(1);
}

module.registerHooks({
  resolve(name, context, next) {
    if (!/^(\.|@\/)/.test(name) || context.parentURL?.includes('/node_modules/')) return next(name, context);
    const { href } = name.startsWith('@/') ? new URL(name.slice(2), src) : new URL(name, context.parentURL);
    return next(href + (endings.find((end) => existsSync(new URL(href + end))) ?? ''), context);
  },
  load(url, context, next) {
    // Everything here is a module. JSON is imported as the bundler does it, without an import attribute.
    if (url.endsWith('.json')) return next(url, { ...context, importAttributes: { type: 'json' } });
    return next(url, /\.ts$/.test(url) ? { ...context, format: 'module-typescript' } : context);
  },
});
