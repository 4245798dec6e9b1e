// The game doesn't use this: it reads no XML.

export interface XmlTree {
  readonly [name: string]: XmlTree | string | readonly (XmlTree | string)[];
}
type Value = XmlTree | string | readonly (XmlTree | string)[];

interface XmlOptions {
  /** Elements that are lists even if there is one of them. */
  readonly parseArrayName?: readonly string[];
  /** Drops the white space between elements. */
  readonly removeLineBreaks?: boolean;
  readonly removeComments?: boolean;
  /** Elements with nothing but a text become that text. */
  readonly transformTextOnly?: boolean;
}

const ELEMENT = 1;
const TEXT = 3;
const COMMENT = 8;

const isTree = (value: Value): value is XmlTree => typeof value === 'object' && !Array.isArray(value);

/** Turns XML into plain records: attributes under "@attributes", children under their names. */
export class XmlParser {
  static toJson(text: string, options: XmlOptions = {}): XmlTree {
    const { parseArrayName, removeLineBreaks, removeComments, transformTextOnly } = options;
    let tree = XmlParser.xmlToJson(XmlParser.xmlStringToXmlDom(text), parseArrayName) as XmlTree;
    // White space around child elements makes several texts in one parent, hence a list. A single
    // text stays, even a blank one, while split text such as "x<b/>y" goes too.
    if (removeLineBreaks) tree = without(tree, (name, value) => name === '#text' && Array.isArray(value));
    if (removeComments) tree = without(tree, (name) => name === '#comment');
    // This comes last: a comment beside a text is a second entry, and would keep its element from
    // becoming that text.
    return transformTextOnly ? (onlyTexts(tree) as XmlTree) : tree;
  }

  static xmlStringToXmlDom(text: string): Document {
    return new DOMParser().parseFromString(text, 'text/xml');
  }

  /**
   * Recursive. A document node matches none of the type checks, so its result is a record with the
   * root element under its name.
   */
  static xmlToJson(node: Node, lists: readonly string[] = []): XmlTree | string {
    if (node.nodeType === TEXT) return node.nodeValue ?? '';
    const tree: Record<string, Value> = {};
    if (node.nodeType === COMMENT) return tree;
    if (node.nodeType === ELEMENT) {
      const { attributes } = node as Element;
      if (attributes.length)
        tree['@attributes'] = Object.fromEntries(Array.from(attributes, ({ name, value }) => [name, value]));
    }
    for (const child of Array.from(node.childNodes)) {
      const name = child.nodeName;
      const value = XmlParser.xmlToJson(child, lists);
      // Asks for own names only: an element called "constructor" would otherwise find what every
      // object inherits.
      const known = Object.hasOwn(tree, name) ? tree[name] : undefined;
      // The first child of a name stands alone unless `lists` has the name; a second one turns it
      // into a list. So <b>1</b><b x="2"/> gives first the record of 1, then a list of two, in the
      // order of the text.
      if (known === undefined) tree[name] = lists.includes(name) ? [value] : value;
      else
        tree[name] = [...(Array.isArray(known) ? (known as readonly (XmlTree | string)[]) : [known as XmlTree]), value];
    }
    return tree;
  }
}

/** The same tree with every value changed, at every depth. */
const map = (value: Value, change: (tree: XmlTree) => Value): Value => {
  if (typeof value === 'string') return value;
  return Array.isArray(value) ? value.map((one) => map(one, change) as XmlTree) : change(value as XmlTree);
};

/**
 * Drops entries at this level first, then goes down into those that are left, through lists as
 * well. It builds new records and leaves the given tree as it was.
 */
const without = (tree: XmlTree, drops: (name: string, value: Value) => boolean): XmlTree =>
  Object.fromEntries(
    Object.entries(tree)
      .filter(([name, value]) => !drops(name, value))
      .map(([name, value]) => [name, map(value, (part) => without(part, drops))]),
  );

function onlyTexts(tree: XmlTree): Value {
  const entries = Object.entries(tree);
  const [first] = entries;
  // Attributes count as an entry, so an element that has them stays a record with its "#text"; so
  // does one whose text is empty.
  if (entries.length === 1 && first![0] === '#text' && first![1]) return first![1];
  return Object.fromEntries(
    entries.map(([name, value]) => [name, isTree(value) ? onlyTexts(value) : map(value, onlyTexts)]),
  );
}
