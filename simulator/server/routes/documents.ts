/**
 * Documents as a maker's library holds them, all made for this app: `/documents/<name>`. Any other name that ends in
 * `.pdf` is the manual, too. The library keeps them below `/documents/Public/` and `/documents/Dealer/`; the latter come
 * only by the document stream, which wants a dealer's token in the address, and gives every manual as a page and other
 * documents as they are.
 *
 * `?title=` sets the heading of the manual and the web page, so that a list of documents can open each as its own.
 * `?fault=` spoils the answer: missing, silent, broken (half of the file, and that is all there is), half (the line is
 * cut in the middle) or late (three seconds).
 */
import { readFile } from 'node:fs/promises';
import { type Answer, type Route, type SimRequest, status } from '../http.ts';
import { newPdf } from '../pdf.ts';
import { readBearer } from '../tokens.ts';

const file = (name: string) => readFile(new URL(`../files/${name}`, import.meta.url));

const chapters = [
  [
    'Before you begin',
    'Turn off the gas supply and the power before you open the blower door.',
    'Check the rating plate: model, serial number and gas type.',
    'Keep 24 inches clear in front of the unit for service.',
    'Use a manometer; do not set the gas pressure by the look of the flame.',
  ],
  [
    'Sequence of operation',
    '1.  The thermostat calls for heat (W closes).',
    '2.  The inducer starts and the pressure switch closes.',
    '3.  The igniter glows for 17 seconds, then the gas valve opens.',
    '4.  The flame sensor must prove a flame within 7 seconds.',
    '5.  The blower starts 30 seconds later.',
  ],
  [
    'Fault codes',
    '14.1   Lockout after 4 ignition trials: check gas, igniter and sensor.',
    '32.1   Main limit switch open: check filter, blower and duct.',
    '34.5   Weak flame signal: clean the flame sensor.',
    '21.1   No flame proved: the next trial follows by itself.',
  ],
];

async function manual(title: string) {
  // Helvetica has no letters beyond these.
  const heading = title.replace(/[^\x20-\x7e\xa0-\xff]/g, ' ');
  const { document, regular, bold, dark, white } = await newPdf(heading);
  chapters.forEach(([name = '', ...lines], index) => {
    const page = document.addPage([612, 792]);
    page.drawRectangle({ x: 0, y: 732, width: 612, height: 60, color: dark });
    page.drawText(heading, { x: 48, y: 755, size: 17, font: bold, color: white, maxWidth: 516 });
    page.drawText(name, { x: 48, y: 676, size: 26, font: bold, color: dark });
    lines.forEach((line, row) => {
      page.drawText(line, { x: 48, y: 630 - row * 30, size: 15, font: regular, color: dark, maxWidth: 516 });
    });
    page.drawText(`Page ${index + 1} of ${chapters.length}`, { x: 48, y: 36, size: 11, font: regular, color: dark });
  });
  return document.save();
}

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const page = (title: string, content: string) => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escaped(title)}</title>
<style>body{font:16px/1.5 sans-serif;color:#1b222a;margin:24px;background:#fff}h1{font-size:22px}h2{font-size:18px}a{display:block;padding:12px 0}
table{border-collapse:collapse}td,th{border:1px solid #d7dee5;padding:8px 12px;text-align:right}</style></head>
<body><h1>${escaped(title)}</h1>${content}</body></html>`;

const sheet = [
  ['Size', 'Static pressure', 'Heat rise'],
  ['040', '0.50 in. w.c.', '45 °F'],
  ['060', '0.55 in. w.c.', '50 °F'],
  ['080', '0.62 in. w.c.', '55 °F'],
];

type Document = { type: string; content: (title?: string) => string | Uint8Array | Promise<string | Uint8Array> };

const documents: Record<string, Document | undefined> = {
  'manual.pdf': { type: 'application/pdf', content: (title = 'Furnace Service Manual') => manual(title) },
  'rating-plate.jpg': { type: 'image/jpeg', content: () => file('rating-plate.jpg') },
  'blower-assembly.png': { type: 'image/png', content: () => file('blower-assembly.png') },
  'page.html': {
    type: 'text/html; charset=utf-8',
    content: (title = 'Replacing the flame sensor') =>
      page(
        title,
        `<p>Clean the sensor with fine steel wool, never with sandpaper. It must read at least 1.5 µA.</p>
        <a href="/documents/page.html?title=Where%20the%20sensor%20is">Where the sensor is</a>
        <a href="https://www.example.com/parts">Order a new one</a>
        <a href="tel:+15550102000">Call technical support</a>
        <a href="javascript:document.body.textContent='This page ran a script'">Run a script</a>`,
      ),
  },
  // A table that spreadsheet programs open, and that a browser can show as well.
  'worksheet.xls': {
    type: 'text/html; charset=utf-8',
    content: (title = 'Static pressure and heat rise') =>
      page(
        title,
        `<table>${sheet.map((row) => `<tr>${row.map((cell) => `<td>${cell}</td>`).join('')}</tr>`).join('')}</table>`,
      ),
  },
  // The shortest archive there is: the end record alone.
  'selection-tool.zip': { type: 'application/zip', content: () => Buffer.from(`504b0506${'00'.repeat(18)}`, 'hex') },
};

async function answer(name: string, title: string | undefined, fault: string | undefined): Promise<Answer> {
  const document = documents[name] ?? (name.endsWith('.pdf') ? documents['manual.pdf'] : undefined);
  if (!document || fault === 'missing') return status(404);
  if (fault === 'silent') return { silent: true };
  if (fault === 'late') await new Promise((done) => setTimeout(done, 3000));

  const bytes = Buffer.from(await document.content(title));
  const headers = { 'content-type': document.type };
  const half = bytes.subarray(0, bytes.length / 2);
  if (fault === 'broken') return { bytes: half, headers };
  // The browser waits for the length that it was promised until the line closes.
  if (fault === 'half') {
    return { bytes: half, headers: { ...headers, 'content-length': String(bytes.length), connection: 'close' } };
  }
  return { bytes, headers };
}

const manualPage = (title = 'Service Manual') =>
  page(
    title,
    chapters.map(([name, ...lines]) => `<h2>${name}</h2>${lines.map((line) => `<p>${line}</p>`).join('')}`).join(''),
  );

function stream({ path, query }: SimRequest): Answer | Promise<Answer> {
  const headers = { 'content-type': 'text/html; charset=utf-8' };
  const isSignedIn = readBearer('id', query.id);
  if (!isSignedIn)
    return { status: 401, headers, text: page('Please sign in', '<p>This document is for dealers.</p>') };
  const name = path.split('/').at(-1) ?? '';
  return name.endsWith('.pdf') ? { headers, text: manualPage(query.title) } : answer(name, query.title, query.fault);
}

export const routes: Route[] = [
  { method: 'GET', path: '/apps/hvac/docs/stream/*', answer: stream },
  { method: 'GET', path: '/documents/Dealer/:name', answer: () => status(403) },
  {
    method: 'GET',
    path: '/documents{/Public}?/:name',
    answer: ({ params, query }) => answer(params.name ?? '', query.title, query.fault),
  },
];
