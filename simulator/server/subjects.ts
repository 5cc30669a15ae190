/** Finds every subject of the simulated servers by its files. */
import { readdirSync } from 'node:fs';
import { type GraphQlSubject, graphqlRoutes } from './graphql.ts';
import type { Route, Socket } from './http.ts';

/**
 * Imports the modules of two folders and merges what they export, with the GraphQL routes after
 * those of the route files.
 */
type RouteFile = { routes?: Route[]; sockets?: Socket[] };

async function modulesIn<T>(folder: string): Promise<T[]> {
  const base = new URL(`./${folder}/`, import.meta.url);
  // A second dot rules a name out, as in `shop.test.ts`.
  const names = readdirSync(base).filter((name) => /^[\w-]+\.ts$/.test(name));
  // Sorting keeps the order of routes steady, and the server takes the first that matches.
  return Promise.all(names.sort().map((name) => import(new URL(name, base).href) as Promise<T>));
}

export async function loadSubjects() {
  const files = await modulesIn<RouteFile>('routes');
  const graphql = await modulesIn<GraphQlSubject>('graphql');
  return {
    routes: [...files.flatMap((file) => file.routes ?? []), ...graphqlRoutes(graphql)],
    sockets: files.flatMap((file) => file.sockets ?? []),
  };
}
