/** Reads a description's HTML into the few shapes that the app draws. Of a tag that isn't known only its text stays. */
import { parseDocument } from 'htmlparser2';

type Node = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<Node, { attribs: object }>;

type Marks = { isBold?: boolean; isItalic?: boolean; isUnderlined?: boolean; link?: string };
export type Span = Marks & { text: string };

export type Block =
  | { kind: 'text'; spans: Span[] }
  | { kind: 'list'; isNumbered: boolean; items: Block[][] }
  | { kind: 'table'; rows: Block[][][] };

/**
 * These go with all they contain, while an unknown tag loses only itself.
 */
const dropped = /^(script|style|head|title|template|iframe|object|svg)$/;
/**
 * Each of these ends the running text before and after itself, so "a<p>b</p>c" becomes three
 * blocks.
 */
const standsAlone = /^(p|div|h[1-6]|li|dt|dd|blockquote|pre|section|article|caption|td|th|hr)$/;
const bold = /^(b|strong|th|dt|caption|h[1-6])$/;
/**
 * Relative addresses and other schemes, such as mailto, fail this, and their text is drawn without
 * a link.
 */
const webAddress = /^https?:\/\/\S+$/i;

const isElement = (node: Node): node is Element => 'attribs' in node;

function marksOf({ name, attribs }: Element): Marks {
  if (bold.test(name)) return { isBold: true };
  if (name === 'i' || name === 'em') return { isItalic: true };
  if (name === 'u') return { isUnderlined: true };
  const link = attribs.href?.trim() ?? '';
  return name === 'a' && webAddress.test(link) ? { link } : {};
}

/**
 * Looks through thead and tbody but stops at each row, so the rows of a table inside a cell stay
 * with that cell.
 */
const rowsOf = (parent: Element): Element[] =>
  parent.children.filter(isElement).flatMap((child) => (child.name === 'tr' ? child : rowsOf(child)));

function blocksOf(nodes: Node[], outer: Marks): Block[] {
  const blocks: Block[] = [];
  let spans: Span[] = [];

  /** As in a browser, blanks count once, and not at the start of a line. */
  function write(words: string, marks: Marks) {
    // No span yet counts as a blank, which drops the one at the start. "a " followed by " b" reads
    // "a b".
    const followsBlank = /\s$/.test(spans.at(-1)?.text ?? ' ');
    const text = followsBlank ? words.replace(/^ /, '') : words;
    if (text) spans.push({ ...marks, text });
  }

  function endText() {
    // Blanks and breaks at the end go, so a paragraph with nothing else gives no block.
    while (spans.at(-1)?.text.trim() === '') spans.pop();
    if (spans.length > 0) blocks.push({ kind: 'text', spans });
    spans = [];
  }

  function read(node: Node, around: Marks) {
    // A non-breaking space isn't in this set and stays.
    if (node.type === 'text') return write(node.data.replace(/[ \t\r\n\f]+/g, ' '), around);
    if (!isElement(node) || dropped.test(node.name)) return;
    const { name, children } = node;
    const marks = { ...around, ...marksOf(node) };
    const each = (parts: Node[]) => parts.map((part) => blocksOf([part], marks));

    if (name === 'br') return write('\n', marks);
    if (name === 'ul' || name === 'ol') {
      endText();
      // The blanks between items come out as empty lists of blocks, which the filter removes.
      blocks.push({ kind: 'list', isNumbered: name === 'ol', items: each(children).filter((item) => item.length > 0) });
    } else if (name === 'table') {
      // Read before the table is added, so that the caption stands above it as text.
      for (const child of children) if (isElement(child) && child.name === 'caption') read(child, marks);
      endText();
      // Empty cells stay, unlike empty list items, or the later cells would slip into the wrong
      // column.
      blocks.push({ kind: 'table', rows: rowsOf(node).map((row) => each(row.children.filter(isElement))) });
    } else {
      if (standsAlone.test(name)) endText();
      for (const child of children) read(child, marks);
      if (standsAlone.test(name)) endText();
    }
  }

  for (const node of nodes) read(node, outer);
  endText();
  return blocks;
}

export const descriptionBlocks = (html: string) => blocksOf(parseDocument(html).children, {});
