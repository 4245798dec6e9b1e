/*
 * Runs the main set of comparisons between the game's engine and plain Pixi in one page and leaves
 * the figures on globalThis with a ready flag. Assets, renderer, icons and font are prepared once
 * and shared by the blocks that follow. Each block builds its scenes, measures them and clears the
 * stage, since what stayed there would be stepped and drawn in the next one's time. Draw calls are
 * counted in the first block only, as drawing is silenced right after it.
 */
import { Container, Rectangle, Texture } from 'pixi.js';
import { assets } from '../src/engine/assets/Assets';
import { host } from '../src/engine/assets/source';
import { crowd } from '../src/engine/components/Skeleton';
import { stage } from '../src/engine/node/Stage';
import type { Frame } from '../src/engine/parts/Frame';
import { MultBatch2D } from '../src/engine/parts/MultBatch2D';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { instantiate } from '../src/engine/prefab/prefab';
import { ownBullets, plainBullets } from './bullets';
import { cast } from './cast';
import { lists } from './lists';
import { compare, countDraws, median, silenceDrawing, time } from './measure';
import { cellsOf, ownBattle, ownCrowd } from './own';
import { installFont, plainBattle, plainCells } from './plain';
import { ownChat, plainChat } from './texts';

const SMALL = 0.1; // pixels cost nothing here, but a software renderer also clears them
/** Frames of one kind that follow each other. */
const AT_ONCE = 20;
/** That are made in one frame: a single one is too short for the page's clock. */
const LISTS = 4;
const UNITS = ['1001', '2001', '2002', '2003', '2004', '2005'];

// The source has to be set before the first asset is loaded.
host.source = new PageSource({});
const screen = await Screen.open({ text: 'SIZE sans-serif', title: 'SIZE serif' }, SMALL);
const { renderer } = screen;
MultBatch2D.enable = true;
const kinds = await Promise.all(UNITS.map((unit) => assets.load('skeleton', `mapThing/model/${unit}/ske`)));

/**
 * One blank canvas holds all icons, so that they share a texture source and differ only in their
 * part of it.
 */
const { source } = Texture.from(Object.assign(document.createElement('canvas'), { width: 256, height: 256 }));
const icons = Array.from({ length: 16 }, (_, i) => {
  // Four to a row: icon 6 lies at x 128 and y 64, which makes its u0 0.5 and its v0 0.25.
  const [x, y] = [(i % 4) * 64, Math.floor(i / 4) * 64];
  const texture = new Texture({ source, frame: new Rectangle(x, y, 64, 64) });
  const frame: Frame = {
    texture,
    width: 64,
    height: 64,
    u0: x / 256,
    v0: y / 256,
    u1: (x + 64) / 256,
    v1: (y + 64) / 256,
  };
  // The same picture in both forms: the texture for Pixi's sprites, the frame for the game's.
  return { texture, frame };
});
const textures = icons.map(({ texture }) => texture);
const frames = icons.map(({ frame }) => frame);
// The plain scenes and the plain list name this font in their styles, so it has to be there before
// they are made.
installFont();

const figures: Record<string, number> = {};
const draws = countDraws();
/**
 * Draws once after emptying the stage, so that this work does not fall into the next measurement.
 */
const clear = (): void => {
  stage.clear();
  screen.draw();
};

{
  const step = ownBattle(kinds, frames);
  step(1);
  screen.draw();
  await new Promise((resolve) => setTimeout(resolve, 500)); // a screen that opens waits for its letters
  step(2);
  // Only the one drawing that follows is counted, not those that came while the screen was
  // opening.
  draws.reset();
  screen.draw();
  figures['draw-calls-battle'] = draws.count;
  clear();
}
silenceDrawing();
{
  const before = plainBattle(kinds, textures);
  const step = ownBattle(kinds, frames);
  let frame = 0;
  // The limit is set anew in each call because crowd is shared: where two variants of this run in
  // turn, each would otherwise work with the other's limit.
  const own = (mostAFrame: number) => () => {
    crowd.mostAFrame = mostAFrame;
    step(frame);
    screen.draw();
  };
  const plain = (): void => {
    before.step(++frame);
    renderer.render(before.root);
  };
  // Read before any round changes it, as it is both the second variant's limit and the value to
  // put back at the end.
  const turns = crowd.mostAFrame;
  // Both show everybody a moment later in each frame. What the game saves by turns is a figure of its own.
  figures['battle-frame'] = compare(renderer, 1200, plain, own(Infinity), undefined, AT_ONCE);
  // Here the game is compared with itself: the figure is the time with turns as a share of the
  // time without them.
  figures['battle-turns'] = compare(renderer, 600, own(Infinity), own(turns), undefined, AT_ONCE);
  crowd.mostAFrame = turns;
  clear();
}
{
  const root = new Container();
  const cells = cellsOf(frames);
  // Four lists are made in each round on both sides, so the ratio still holds for one. The game's
  // side instantiates the same prefab each time; building that prefab is not part of the figure.
  figures.prefab = compare(
    renderer,
    150,
    () => {
      for (let i = 0; i < LISTS; i++) root.addChild(plainCells(textures));
      renderer.render(root);
    },
    () => {
      for (let i = 0; i < LISTS; i++) stage.root.addChild(instantiate(cells));
      // A step of zero seconds lets the new nodes be taken up without any time passing for them.
      stage.step(0);
      screen.draw();
    },
    () => {
      for (const list of root.removeChildren()) list.destroy({ children: true });
      stage.clear();
      renderer.render(root);
      screen.draw();
    },
  );
}
{
  const root = new Container();
  figures['rich-text'] = compare(
    renderer,
    30,
    () => {
      root.addChild(plainChat());
      renderer.render(root);
    },
    () => {
      ownChat();
      stage.step(0);
      screen.draw();
    },
    () => {
      for (const list of root.removeChildren()) list.destroy({ children: true });
      stage.clear();
      screen.draw();
    },
  );
}
{
  const move = ownCrowd(frames);
  // Each sample is one frame in which all two thousand sprites move.
  const busy = time(300, (frame) => {
    move(frame);
    stage.step(1 / 60);
    screen.draw();
  });
  // A frame at rest is too short for the page's clock.
  const idle = time(30, () => {
    for (let i = 0; i < 1000; i++) {
      stage.step(1 / 60);
      screen.draw();
    }
  });
  // Each idle sample covers a thousand frames, hence the division. The result is the share of a
  // busy frame that one at rest still costs.
  figures['idle-screen'] = median(idle) / 1000 / median(busy);
  clear();
}
{
  const before = plainBullets(textures);
  const step = ownBullets(frames);
  // A single frame is too short for the page's clock.
  const frame = (action: () => void) => () => {
    // Ten frames make one round on either side, so the factor cancels out in the ratio.
    for (let i = 0; i < 10; i++) action();
  };
  figures.bullets = compare(
    renderer,
    150,
    frame(() => {
      before.step();
      renderer.render(before.root);
    }),
    frame(() => {
      step();
      screen.draw();
    }),
  );
  clear();
}
// Comes after the other scenes and brings its own two figures, list-scroll and list-open.
Object.assign(figures, lists(screen));
clear();
figures.cast = cast();
// Set last, so whoever waits for ready finds all the figures there.
Object.assign(globalThis, { ready: true, figures });
