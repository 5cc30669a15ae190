// Lets Node run the app's own TypeScript: relative imports have no ending, and phone facilities take their browser form.
import { registerHooks } from 'node:module';

registerHooks({
  resolve(name, context, next) {
    const own = name.startsWith('.') && !context.parentURL?.includes('/node_modules/');
    if (!own || /\.(ts|tsx|js|mjs|cjs|json)$/.test(name)) return next(name, context);
    return next(`${name}${name.includes('platform/') ? '.web' : ''}.ts`, context);
  },
  load(url, context, next) {
    // Everything here is a module. JSON is imported as the bundler does it, without an import attribute.
    if (url.endsWith('.json')) return next(url, { ...context, importAttributes: { type: 'json' } });
    return next(url, /\.ts$/.test(url) ? { ...context, format: 'module-typescript' } : context);
  },
});
