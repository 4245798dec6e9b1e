/*
 * Brings the game to a crowded map in a small screen, then measures it block by block and gathers
 * the results in `figures`. The blocks run in turn at module level and share the stage, the screen
 * and the current map, so their order counts: draw calls are counted before drawing is silenced,
 * and the switching of maps comes after the blocks that use the crowd. Several figures set the
 * game against a plain Pixi scene, others set the game against itself with one thing changed.
 */
import type { Container } from 'pixi.js';
import { App } from '../src/App';
import { host } from '../src/engine/assets/source';
import { crowd } from '../src/engine/components/Skeleton';
import { stage } from '../src/engine/node/Stage';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { framework } from '../src/framework/Framework';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { SystemManager } from '../src/manager/SystemManager';
import { FONTS } from '../src/platform/page';
import { registerAll } from '../src/registerAll';
import { chatFlood } from './chatFlood';
import { dragGrid } from './dragGrid';
import { compare, countDraws, quick, silenceDrawing, workOff } from './measure';
import { installFont } from './plain';
import { plainWorld } from './plainWorld';

const SMALL = 0.1;
const UNITS = 150;
const FOREST = 2;
const HEADS = 60;
/**
 * Gives 2 × 80 = 160 rounds, half of them with heads shown; each round has 40 untimed frames and
 * then 40 timed ones.
 */
const [BLOCKS, SETTLING, BLOCK] = [80, 40, 40];
/** Frames of one kind that follow each other. */
const AT_ONCE = 20;

host.source = new PageSource(import.meta.glob('/assets/*/**/*.tsx'));
const screen = await Screen.open(FONTS, SMALL);
const { renderer } = screen;
installFont();
registerAll();
SystemManager.instance.startup();

/**
 * A timer and not a resolved promise: only a full turn of the event loop lets loading and other
 * events in between two frames.
 */
const wait = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
/**
 * Asks before the first frame, so a condition that already holds draws nothing. There is no limit,
 * so the condition must be one that comes true while frames run.
 */
const frames = async (isDone: () => boolean): Promise<void> => {
  while (!isDone()) {
    stage.step(1 / 60);
    screen.draw();
    await wait();
  }
};
let isShown = false;
// Not awaited, because the stage must be stepped by `frames` while this is under way.
void showWorld(FOREST, UNITS).then(() => {
  isShown = true;
});
await frames(() => isShown);
await frames(() => (MapManager.curMap?.units.length ?? 0) > UNITS);
/**
 * 200 frames of 1/60 s are about 3.3 seconds of game time.
 */
const settled = stage.frames + 200;
await frames(() => stage.frames > settled);

const figures: Record<string, number> = {};
const draws = countDraws();
{
  // One frame passes with the map hidden before the counter is reset, so only the render below
  // counts.
  MapManager.isShowMapNode(false);
  stage.step(1 / 60);
  screen.draw();
  draws.reset();
  const { units } = MapManager.curMap!;
  stage.root.view.changed();
  renderer.render(stage.root.view as unknown as Container);
  figures['draw-calls-hud'] = draws.count;
  MapManager.isShowMapNode(true);
  for (const unit of units) unit.setServerMoveTarget(unit.position, 100, 0);
}
// Must stay behind the count of draw calls and ahead of the timings.
silenceDrawing();

/** To and fro, so that everybody walks all the time. */
function walk(round: number): void {
  // Even rounds go 40 to the left and odd ones 40 to the right, from where a unit stands now: from
  // x = 500, round 0 aims at 460.
  for (const unit of MapManager.curMap!.units) {
    const { x, y } = unit.position;
    unit.setServerMoveTarget({ x: x + (round % 2 ? 40 : -40), y }, 80, 0);
  }
}
{
  let frame = 0;
  // Sets the limit in every frame, since the two sides of a comparison take turns and share
  // `crowd`. Both also share `frame`, so the crowd turns round every 30 game frames whichever side
  // runs.
  const own = (mostAFrame: number) => () => {
    crowd.mostAFrame = mostAFrame;
    if (frame % 30 === 0) walk(frame / 30);
    frame++;
    stage.step(1 / 60);
    screen.draw();
  };
  const turns = crowd.mostAFrame;
  // Frame 0 sends everybody off, so the crowd is already walking when the plain world is made.
  for (let i = 0; i < 10; i++) own(turns)();
  const plain = plainWorld();
  // Both show everybody a moment later in each frame. What the game saves by turns is a figure of its own.
  figures['map-frame'] = compare(
    renderer,
    1200,
    () => {
      plain.step(frame);
      renderer.render(plain.root);
    },
    own(Infinity),
    undefined,
    AT_ONCE,
  );
  figures['map-turns'] = compare(renderer, 600, own(Infinity), own(turns), undefined, AT_ONCE);
  crowd.mostAFrame = turns;
}
{
  // The same walk, with names and bars over sixty heads, and without.
  const { units } = MapManager.curMap!;
  // Units without `infoCom` add an empty list and so drop out.
  const heads = units.flatMap(({ infoCom }) => infoCom ?? []);
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < 2 * BLOCKS; round++) {
    // Also the index into `times`: 0 without heads, 1 with them. Alternating spreads slow changes
    // of the machine over both lists.
    const isShown = round % 2 ? 1 : 0;
    heads.forEach((head, i) => {
      head.node.active = !!isShown && i < HEADS;
    });
    const walk = (distance: number, count: number): void => {
      for (const unit of units) {
        const { x, y } = unit.position;
        unit.setServerMoveTarget({ x: x + distance, y }, 80, 0);
      }
      for (let i = 0; i < count; i++) {
        stage.step(1 / 60);
        screen.draw();
      }
    };
    // Goes 60 back before the timed 60 forward, so that the crowd doesn't wander off over 160
    // rounds.
    walk(-60, SETTLING); // names that have just appeared first make room
    workOff(renderer.gl);
    const start = performance.now();
    walk(60, BLOCK); // one frame alone is shorter than the clock can tell
    times[isShown].push(performance.now() - start);
  }
  // Above 1 means that names and bars cost time: 60 ms against 50 ms would give 1.2.
  figures['head-bars'] = quick(times[1]) / quick(times[0]);
  for (const head of heads) head.node.active = true;
}
{
  const frame = (): void => {
    framework.execute();
    stage.step(1 / 60);
    screen.draw();
  };
  figures['chat-flood'] = await chatFlood(renderer, frame, async () => {
    frame();
    await wait();
  });
}
{
  // From one map to the other, against making what is then seen with Pixi alone.
  const times: [number[], number[]] = [[], []];
  for (let i = 0; i < 10; i++) {
    const start = performance.now();
    MapManager.closeCurrMap();
    App.UserController.mapInfo.isWorldMapActive = true; // without the loading screen, which takes its time
    MapManager.enterMap(0, 1 + (i % 2), { x: 3000, y: 2000 });
    await frames(() => !MapManager.isMapLoading());
    screen.draw();
    // Ends the game's share, which includes closing, loading and the first draw, and starts that
    // of plain Pixi.
    const middle = performance.now();
    const { root } = plainWorld();
    renderer.render(root);
    times[0].push(performance.now() - middle);
    times[1].push(middle - start);
    // Outside both timings; otherwise ten plain worlds would pile up.
    root.destroy({ children: true });
    const settled = stage.frames + 60; // whoever lives there arrives a little later
    await frames(() => stage.frames > settled);
  }
  figures['enter-map'] = quick(times[1]) / quick(times[0]);
}
figures['drag-grid'] = await dragGrid(screen);
// Set together and last, so whoever sees `ready` finds all figures.
Object.assign(globalThis, { ready: true, figures });
