/** Each run gets a `phone` (tools/phone.ts) and, behind it, a `server` of its own (tools/server.ts). */
import { test as base, expect } from '@playwright/test';
import { type Phone, phoneIn } from '../tools/phone.ts';
import { type Server, startServer } from '../tools/server.ts';

export const test = base.extend<{ server: Server; phone: Phone }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the needed fixtures from this pattern
  server: async ({}, provide) => {
    const server = await startServer();
    await provide(server);
    await server.stop();
  },
  // The server comes first, so that it ends after the page.
  phone: async ({ server, page }, provide) => {
    const phone = phoneIn(page, server.address);
    await provide(phone);
    expect(phone.problems, "the browser's console").toEqual([]);
  },
});

export type { Phone, Server };
export { expect };
