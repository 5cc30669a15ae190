/** The service that hosts the decision trees: questions that end at the part to check. */
import type { Route, SimRequest } from '../http.ts';

type Node = { text: string; answers?: Record<string, number> };

/**
 * The numbers in `answers` are keys of this record. A node without answers ends the path with its
 * advice.
 */
const tree: Record<number, Node> = {
  1: { text: 'Does the thermostat call for heat?', answers: { Yes: 2, No: 5 } },
  2: { text: 'Does the inducer run?', answers: { Yes: 3, No: 6 } },
  3: { text: 'Does the igniter glow?', answers: { Yes: 4, No: 7 } },
  4: { text: 'Clean the flame sensor. It must read at least 1.5 µA.' },
  5: { text: 'Check the thermostat wiring between R and W.' },
  6: { text: 'Check the door switch and the control board’s fuse.' },
  7: { text: 'Measure the igniter: 40 to 75 ohms when it is cold.' },
};

function page({ query }: SimRequest) {
  // A missing, unreadable or unknown number leads to the first question.
  const node = tree[Number(query.node)] ?? tree[1];
  // The link keeps the path and the other parameters and replaces only `node`: on `?x=1&node=2`,
  // Yes leads to `?x=1&node=3`.
  const link = (text: string, to: number) =>
    `<a href="?${new URLSearchParams({ ...query, node: String(to) })}">${text}</a>`;
  // An end node offers a single way, Restart, back to node 1.
  const ways = Object.entries(node?.answers ?? { Restart: 1 });
  return `<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Troubleshooting</title><style>body{font:18px/1.5 sans-serif;color:#1b222a;margin:24px}
a{display:block;margin:12px 0;padding:14px;border-radius:8px;background:#dde5ec;color:inherit;text-align:center;text-decoration:none}</style>
</head><body><p>${node?.text}</p>${ways.map(([text, to]) => link(text, to)).join('')}</body></html>`;
}

/** Trees were published in several ways over the years, and the app's links still lead to all of them. */
const paths = ['host.php', 'deploy/tree.php', 'live/:tree/embed', 'live/v1/:tree'];

/**
 * All the paths share one answer. It reads only the query, so whatever stands for `:tree`, the
 * same questions come.
 */
export const routes: Route[] = paths.map((path) => ({
  method: 'GET',
  path: `/sites/trees/${path}`,
  answer: (request) => ({ text: page(request), headers: { 'content-type': 'text/html; charset=utf-8' } }),
}));
