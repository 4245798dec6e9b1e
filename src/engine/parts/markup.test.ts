/*
 * Follows markup from writing to reading: escaped text has to come back unchanged, foreign strings
 * must not compile, and faulty tags stay letters. The last test guards the reader and the label
 * against effort that grows faster than the text.
 */
import { expect, test } from 'vitest';
import { RichText } from '../components/RichText';
import { Node } from '../node/Node';
import { escape, joinMarkup, type Markup, markup, type Own } from './markup';
import { plainText, readMarkup } from './readMarkup';

test.each(['<size=34><color=#ff2020>系统：', '</color>&lt;b&gt; " \' & <', '" click="destroy', '@@item,剑,10'])(
  '%s stays a plain text, also as a parameter',
  (text) => {
    // The piece's text is still markup and needs `plainText`, while the parameter has been decoded
    // by the reader.
    const [link, ...rest] = readMarkup(markup`<on click="open" param="${escape(text)}">${escape(text)}</on>`, 20);
    expect([plainText(link!.text), link!.link, link!.size, rest]).toEqual([
      text,
      { handler: 'open', parameter: text },
      20,
      [],
    ]);
  },
);

test('markup consists of markup, numbers and the words of the program', () => {
  // The declared type matters: as the literal '<b>' the name would count as a word of the program
  // and compile.
  const [name, count]: [string, number] = ['<b>', 3];
  const tell = <Text extends string>(text: Own<Text>): string => text;
  // @ts-expect-error A name has to be escaped.
  markup`${name}`;
  // @ts-expect-error Also behind a word.
  tell(count ? `an ${name}` : 'nobody');
  const text = joinMarkup([markup`<b>${count}</b>`, markup`${count > 2 ? 'many' : 'few'}`, escape(name)], ', ');
  expect([tell(text), tell('word')]).toEqual(['<b>3</b>, many, &lt;b&gt;', 'word']);
});

// Any closing tag ends the innermost scope, an unknown tag with a slash opens none, and a "<"
// without a proper end remains text. A colour opens its scope even with a slash.
test.each([
  ['<color=#f00>a</size>b', [['a', 0xff0000], ['b']]],
  [
    '<color = red >a<gr/>b<c',
    [
      ['a', 0xff0000],
      ['b<c', 0xff0000],
    ],
  ],
  ['1 < 2 <3> <b <color="#0f0"/>a', [['1 < 2 <3> <b '], ['a', 0x00ff00]]],
  [`<x y="<color=red>">a</x><x y="'>b`, [['a'], [`<x y="'>b`]]],
])('%s is read as far as it makes sense', (text, pieces) => {
  expect(readMarkup(text, 20).map((piece) => [piece.text, ...(piece.color === null ? [] : [piece.color])])).toEqual(
    pieces,
  );
});

const TIMES = 32;

/** What a label needs to read, break and search texts. In time of the processor: others may keep the machine busy. */
function effortOf(texts: readonly Markup[]): number {
  const efforts = Array.from({ length: 6 }, () => {
    const start = process.cpuUsage();
    for (const text of texts) {
      const label = new RichText();
      label.align = 'center';
      label.maxWidth = 300;
      new Node().join(label);
      label.string = text;
      label.linkAt({ x: 0, y: 0 });
    }
    const { user, system } = process.cpuUsage(start);
    return user + system;
  });
  // Disturbances only add time, so the least of six runs is nearest to the real effort.
  return Math.min(...efforts);
}

const many = (piece: string) => (length: number) => piece.repeat(length / piece.length);

test.each([
  ['one tag', (length: number) => `<a ${'b'.repeat(length)}>`],
  ['blanks in a tag', (length: number) => `<a ${' '.repeat(length)}>`],
  ['one name', (length: number) => `<${'b'.repeat(length)}`],
  ['attributes', (length: number) => `<a ${'b=1'.repeat(length / 3)}"">`],
  ['opening signs', many('<')],
  ['tags without an end', many('<a ')],
  ['open quotes', many('<a "<b \'')],
  ['scopes in scopes', many('<u>a')],
  ['a long word', many('a')],
  ['many lines', many('a\n')],
  ['names of signs', many('&a')],
])('%s: a long text takes no more than many short ones', (_, make) => {
  // Both sides read 48000 letters, 32 texts of 1500 against a single one. Linear effort gives a
  // ratio near 1, quadratic effort one near 32; the limit of 16 lies between.
  const short = Array<Markup>(TIMES).fill(make(1500) as Markup);
  expect(effortOf([make(1500 * TIMES) as Markup]) / effortOf(short)).toBeLessThan(TIMES / 2);
});
