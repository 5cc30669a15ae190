import type { Phone } from '../../tools/phone.ts';
import type { Server } from '../../tools/server.ts';
import { openDashboard } from './customers.ts';

/** From the customer search to the list of what can be tested, past the warning. */
export async function openRemoteTest(phone: Phone, server: Server) {
  await server.set({ activationTakes: 0, readingsEvery: 200 });
  await openDashboard(phone, 'Holloway');
  await phone.tap('Test Equipment');
  await phone.see('Warning!').waitFor();
  await phone.tap('OK');
}

export const pressStage = (phone: Phone, stage: number) => phone.tap(phone.byId(`stage ${stage}`).getByRole('button'));

/** Starts a stage of the chosen device, and waits for its first reading. */
export async function startStage(phone: Phone, stage: number) {
  await pressStage(phone, stage);
  await phone.see('All parameters within normal range').waitFor();
}

/** As the bench shows it: "off", or such as "AC, stage 2". */
export const running = async (server: Server) => (await server.ask<{ running: string }>('tested-equipment')).running;

export async function openReportSettings(
  phone: Phone,
  customer: string,
  report = 'Temperature Report',
  system?: string,
) {
  await openDashboard(phone, customer, 'Wall Control', system);
  await phone.tap('Runtime Reports');
  await phone.tap(report);
}

/** The page is turned as the bench would turn its frame. */
export async function runReport({ page, tap, byId }: Phone) {
  await tap('Run and Open Report');
  const { width = 0, height = 0 } = page.viewportSize() ?? {};
  await page.setViewportSize({ width: Math.max(width, height), height: Math.min(width, height) });
  await byId('reportChart').waitFor();
}

/** Answers the open picker with the time that many hours ago. */
export async function pickHoursAgo(phone: Phone, hours: number) {
  const localText = await phone.page.evaluate((ago) => {
    const at = new Date(Date.now() - ago * 3_600_000);
    return new Date(+at - at.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);
  }, hours);
  await phone.page.locator('input[type=datetime-local]').fill(localText);
  await phone.tap('OK');
}

/** Lays a finger on the chart, or moves it there. */
export async function touchChart({ page, byId }: Phone, share: number) {
  const chart = byId('reportChart');
  await chart.hover(); // A new screen takes no touch at first.
  const { width = 0, height = 0 } = (await chart.boundingBox()) ?? {};
  await chart.hover({ position: { x: width * share, y: height / 2 } });
  if (!(await byId('tooltip').count())) await page.mouse.down();
}
