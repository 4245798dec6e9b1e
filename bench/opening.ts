/*
 * Measures how long a screen of the game takes to open against a bare copy of it in Pixi. The
 * screen is opened once and read into a tree of plain data, from which the other side builds
 * containers, sprites and bitmap texts in every round. Both sides include the first drawing, and
 * what they made is destroyed between the rounds, outside the timing. The first screen stays
 * hidden until the end.
 */
import { BitmapFont, BitmapText, Container, Sprite as Picture, Rectangle, Texture } from 'pixi.js';
import { Label } from '../src/engine/components/Label';
import { RichText } from '../src/engine/components/RichText';
import { Sprite } from '../src/engine/components/Sprite';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import type { Screen } from '../src/engine/pixi/Screen';
import { compare } from './measure';

const ROUNDS = 60;
const FONT = 'screens';

/** What one node shows: its place, its pictures and its texts. */
interface Twin {
  readonly x: number;
  readonly y: number;
  readonly size: readonly [width: number, height: number];
  /**
   * Only a number: all pictures of the copy share one texture and take the size of their node.
   */
  readonly pictures: number;
  readonly texts: readonly string[];
  readonly children: readonly Twin[];
}

/**
 * Goes through the tree of nodes and keeps what can be seen. Inactive children are left out with
 * all that is below them, and y changes its sign because Pixi counts it downwards.
 */
const twinOf = (node: Node): Twin => ({
  x: node.x,
  y: -node.y,
  size: [node.width, node.height],
  pictures: node.components.filter((part) => part instanceof Sprite && part.frame).length,
  texts: node.components.flatMap((part) => {
    // Each segment of a rich text becomes a text of its own; empty ones are dropped.
    if (part instanceof RichText) return part.segments.map(({ text }) => text).filter(Boolean);
    return part instanceof Label && part.string ? [part.string] : [];
  }),
  children: node.children.filter(({ active }) => active).map(twinOf),
});

/**
 * All letters of the tree in one string, with repeats; the Set below keeps one of each.
 */
const textsIn = ({ texts, children }: Twin): string => [...texts, ...children.map(textsIn)].join('');

/**
 * How much longer the game takes to open a screen than Pixi needs to make the same nodes, pictures and texts by itself.
 * `open` makes the screen, and returns when it can be seen.
 */
export function openingOf(screen: Screen, open: () => Node): number {
  const { renderer } = screen;
  const shown = open(); // stays, so that its pictures do, …
  // Has to be read before the node is switched off, while the screen is as the player sees it.
  const twin = twinOf(shown);
  shown.active = false; // … but nobody draws two of them
  // Installed ahead with all the letters the copy needs, so that drawing them does not fall into
  // the timed rounds.
  BitmapFont.install({
    name: FONT,
    style: { fontFamily: 'sans-serif', fontSize: 20, fill: 0xffffff },
    dynamicFill: true,
    skipKerning: true,
    chars: [...new Set(textsIn(twin))].join(''),
  });
  // An empty canvas is enough, since only the work of making and drawing the objects matters.
  const { source } = Texture.from(Object.assign(document.createElement('canvas'), { width: 64, height: 64 }));
  const texture = new Texture({ source, frame: new Rectangle(0, 0, 32, 32) });
  const make = ({ x, y, size: [width, height], pictures, texts, children }: Twin): Container => {
    const node = new Container({ x, y });
    // A node with several sprites gets as many children here, each as large as the node.
    for (let i = 0; i < pictures; i++) node.addChild(new Picture({ texture, width, height }));
    for (const text of texts) node.addChild(new BitmapText({ text, style: { fontFamily: FONT, fontSize: 18 } }));
    for (const child of children) node.addChild(make(child));
    return node;
  };

  const root = new Container();
  const opened: Node[] = [];
  const figure = compare(
    renderer,
    ROUNDS,
    () => {
      root.addChild(make(twin));
      renderer.render(root);
    },
    () => {
      opened.push(open());
      screen.draw();
    },
    () => {
      // removeChildren and splice(0) both empty their list and return what was in it, so nothing
      // is destroyed twice.
      for (const node of root.removeChildren()) node.destroy({ children: true });
      for (const node of opened.splice(0)) node.destroy();
      stage.step(0);
      renderer.render(root);
      screen.draw();
    },
  );
  shown.destroy();
  // Frees the name, so that the next screen can install the font with its own letters.
  BitmapFont.uninstall(FONT);
  return figure;
}
