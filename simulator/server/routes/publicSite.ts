/** The maker's public web site: legal documents, the terms of use, and the form that enrols a business. */

import { type Answer, type Route, status } from '../http.ts';
import { newPdf } from '../pdf.ts';

/**
 * One heading with its paragraph; `legalDocument` sets the two in different type.
 */
type Chapter = readonly [heading: string, text: string];

const privacyPolicy: Chapter[] = [
  ['What this policy covers', 'This policy tells you which data the app keeps, what it is used for, and who gets it.'],
  [
    'Your account',
    'When you create an account we keep your name, phone number, e-mail address and company. An administrator of your company sees them to approve the account.',
  ],
  [
    'Your position',
    'With your permission the app reads the position of your phone to find stores near you and to name a job after its street. It is not stored on our servers.',
  ],
  [
    'Equipment',
    'Settings and fault histories that you read from a control board stay on your phone until you share them.',
  ],
  [
    'How the app is used',
    'We record which screens are opened, to make the app better. What you type is not part of these records.',
  ],
  [
    'Your rights',
    'You may ask us at any time what we keep about you, have it corrected, or have your account deleted from within the app.',
  ],
];

const licenseAgreement: Chapter[] = [
  ['Who may use the app', 'You may install and use this app for your work on heating and cooling equipment.'],
  [
    'Trained technicians only',
    'Changing the settings of a furnace or replacing its control board can be dangerous. Only trained technicians may do so, and they follow the instructions that come with the equipment.',
  ],
  [
    'What is not allowed',
    'You may not sell the app, change it, or use it on equipment whose owner has not agreed to the work.',
  ],
  [
    'No warranty',
    'The app is provided as it is. Check every value against the rating plate before you put equipment into operation.',
  ],
  ['End of the license', 'The license ends when you remove the app from your phone.'],
];

/**
 * Keyed by file name without the brand; `findLegalDocument` strips that first and puts it into the
 * title instead.
 */
const legalNames: Record<string, readonly [title: string, chapters: Chapter[]]> = {
  'privacy-policy.pdf': ['Privacy Policy', privacyPolicy],
  'license-agreement.pdf': ['End User License Agreement', licenseAgreement],
};

/** Narrow pages with large letters, for reading on a phone. */
async function legalDocument(title: string, chapters: Chapter[]) {
  // `page` and `y` below are the shared position on the paper, which each call of `write` moves
  // on. In this function `page` is a PDF page and hides the module's HTML helper of the same name.
  const { document, regular, bold, dark: color } = await newPdf(title);
  // With a margin of 28 on both sides, 334 of the 390 units are left for a line of text.
  const [width, height, margin] = [390, 780, 28];
  let page = document.addPage([width, height]);
  // PDF coordinates count from the bottom edge, so writing begins at 724 and `y` shrinks with each
  // line.
  let y = height - 56;

  // Breaks a text into lines, draws it at the present position and leaves a gap of `after`
  // beneath. Since it continues where the last call stopped, the calls must come in reading order.
  const write = (text: string, font: typeof regular, size: number, lineHeight: number, after: number) => {
    const lines: string[] = [];
    for (const word of text.split(' ')) {
      // Tries the word on the end of the last line. `trim` removes the space in front when there
      // is no line yet.
      const longer = `${lines.at(-1) ?? ''} ${word}`.trim();
      // Measured in the font itself, because letters differ in width. The first word opens a line
      // without being measured, and a word too wide for any line stands alone and is not divided.
      if (lines.length && font.widthOfTextAtSize(longer, size) <= width - 2 * margin) lines[lines.length - 1] = longer;
      else lines.push(word);
    }
    // A block is never split: at `y` 100, three lines of 19 end at 43 and stay, but four would end
    // at 24, below the margin, and move to a new page. This relies on each block being shorter
    // than a page, which holds 36 lines of that height.
    if (y - lines.length * lineHeight < margin) {
      page = document.addPage([width, height]);
      y = height - 56;
    }
    // Draws only after the page is settled, so that all lines of the block land on the same one.
    for (const line of lines) {
      page.drawText(line, { x: margin, y, size, font, color });
      y -= lineHeight;
    }
    y -= after;
  };

  write(title, bold, 24, 30, 14);
  // Headings are followed by a gap of 2 and paragraphs by 14, so that a heading visibly belongs to
  // the text under it.
  for (const [heading, text] of chapters) {
    write(heading, bold, 15, 20, 2);
    write(text, regular, 13, 19, 14);
  }
  return document.save();
}

/** The name may begin with a brand: `ostrel-privacy-policy.pdf`. */
async function findLegalDocument(name = ''): Promise<Answer> {
  // "ostrel-privacy-policy.pdf" splits into "ostrel" and "privacy-policy.pdf"; without a known
  // brand in front the whole name is the kind. A name that doesn't match at all falls back to the
  // defaults and ends in 404.
  const [, brand = '', kind = ''] = /^(?:(velmora|ostrel|daxo)-)?(.+)$/.exec(name) ?? [];
  const found = legalNames[kind];
  if (!found) return status(404);
  const [title, chapters] = found;
  // Gives "Ostrel Privacy Policy", or just "Privacy Policy" without a brand, where `trim` takes
  // away the leading space.
  const heading = `${brand.charAt(0).toUpperCase()}${brand.slice(1)} ${title}`.trim();
  // The document is set anew for every request, so a change to the chapters needs nothing else.
  return { bytes: await legalDocument(heading, chapters), headers: { 'content-type': 'application/pdf' } };
}

/**
 * Title and content are put in as they stand, so callers pass finished HTML.
 */
const page = (title: string, content: string): Answer => ({
  text: `<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px/1.5 sans-serif;color:#1b222a;margin:24px}h1{font-size:24px}h2{font-size:18px}
a{display:block;padding:12px 0}iframe{border:0;width:100%;height:64px}</style></head>
<body><h1>${title}</h1>${content}</body></html>`,
  headers: { 'content-type': 'text/html; charset=utf-8' },
});

/**
 * The keys are the paths below `/sites/www/`, and the links inside are relative to them: from
 * `terms-of-use/changes`, `../terms-of-use` leads back to the terms. Renaming a key means adapting
 * those links. The pages are built once on loading, and every request gets the same answer object.
 */
const pages: Record<string, Answer> = {
  'tradehub/terms-of-use': page(
    'Terms of Use',
    `<p>These terms apply to your TradeHub account and to everything that it opens.</p>
<h2>Your account</h2><p>Keep your password to yourself. You answer for what is done with your account.</p>
<h2>Your company</h2><p>An administrator of your company can end your access at any time.</p>
<a href="terms-of-use/changes">Changes to these terms</a>
<a href="https://www.example.com/dealers">Find a dealer</a>
<iframe src="about:blank" title="Advice"></iframe>`,
  ),
  'tradehub/terms-of-use/changes': page(
    'Changes',
    '<p>We tell you by e-mail before these terms change.</p><a href="../terms-of-use">Terms of Use</a>',
  ),
  'parts-cross-reference': page(
    'Parts Cross Reference',
    '<form><p><label>Part number of any maker<br><input name="part"></label></p><p><button>Find ours</button></p></form>',
  ),
  'enrol-business': page(
    'Enroll your Business',
    '<form><p><label>Company name<br><input name="company"></label></p><p><button>Send</button></p></form>',
  ),
};

/**
 * One page for every address under `/sites/registration/`, whatever follows there.
 */
const registration = page(
  'Register a Product',
  '<form><p><label>Serial number<br><input name="serial"></label></p><p><button>Register</button></p></form>',
);

const nfcHelp = page(
  'Help with NFC',
  '<p>Switch the furnace off, and hold the upper edge of the phone to the symbol on the control board.</p>',
);

/**
 * `Number` drops leading zeros, so "007" is shown as "Fault 7". Text that is no number shows as
 * NaN and never gets into the page itself.
 */
const faultPage = (code = '') =>
  page(
    `Fault ${Number(code)}`,
    '<p>Switch the power off, check the wiring and the filter, and start the unit again.</p>',
  );

/**
 * The fixed pages are added from `pages` at the end, so a new entry there needs no route of its
 * own.
 */
export const routes: Route[] = [
  { method: 'GET', path: '/sites/www/faults/:code', answer: ({ params }) => faultPage(params.code) },
  { method: 'GET', path: '/sites/dealers/NFC', answer: () => nfcHelp },
  { method: 'GET', path: '/sites/registration/*', answer: () => registration },
  { method: 'GET', path: '/sites/www/documents/:name', answer: ({ params }) => findLegalDocument(params.name) },
  ...Object.entries(pages).map(
    ([path, answer]): Route => ({ method: 'GET', path: `/sites/www/${path}`, answer: () => answer }),
  ),
];
