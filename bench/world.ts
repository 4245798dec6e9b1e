import { Spine } from '@esotericsoftware/spine-pixi-v8';
import { BitmapText, Container, Sprite as Picture, Rectangle, Graphics as Shapes, Texture } from 'pixi.js';
import { App } from '../src/App';
import { host } from '../src/engine/assets/source';
import { Graphics } from '../src/engine/components/Graphics';
import { Label } from '../src/engine/components/Label';
import { crowd, Skeleton } from '../src/engine/components/Skeleton';
import { Sprite } from '../src/engine/components/Sprite';
import type { Component } from '../src/engine/node/Component';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { SystemManager } from '../src/manager/SystemManager';
import { FONTS } from '../src/platform/page';
import { registerAll } from '../src/registerAll';
import { compare, countDraws, median, silenceDrawing, workOff } from './measure';
import { installFont } from './plain';

const SMALL = 0.1;
const UNITS = 150;
const FOREST = 2;
/** Over a head: the track, and what is left. */
const BARS = 2;
const HEADS = 60;
const [BLOCKS, BLOCK] = [120, 12];

host.source = new PageSource(import.meta.glob('/assets/*/**/*.tsx'));
const screen = await Screen.open(FONTS, SMALL);
const { renderer } = screen;
installFont();
registerAll();
SystemManager.instance.startup();

const wait = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
const frames = async (isDone: () => boolean): Promise<void> => {
  while (!isDone()) {
    stage.step(1 / 60);
    screen.draw();
    await wait();
  }
};
let isShown = false;
void showWorld(FOREST, UNITS).then(() => {
  isShown = true;
});
await frames(() => isShown);
await frames(() => (MapManager.curMap?.units.length ?? 0) > UNITS);
const settled = stage.frames + 200;
await frames(() => stage.frames > settled);

const figures: Record<string, number> = {};
const draws = countDraws();
{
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
silenceDrawing();

/**
 * Everything that the game shows now, as Pixi's own objects: each figure, picture, text and bar once. What belongs to a
 * unit moves with it.
 */
function plainWorld(): { root: Container; step(frame: number): void } {
  const root = new Container();
  const { source } = Texture.from(Object.assign(document.createElement('canvas'), { width: 64, height: 64 }));
  const texture = new Texture({ source, frame: new Rectangle(0, 0, 32, 8) });
  const figures: Spine[] = [];
  const moving: Container[] = [];
  const map = MapManager.curMap!;
  const layersOfUnits = [map.entityLayer, map.skillBottomLayer, map.infoImgLayer, map.infoLabLayer];

  const twinOf = (part: Component): Container | null => {
    if (part instanceof Skeleton && part.data) {
      const figure = new Spine({ skeletonData: part.data, autoUpdate: false });
      if (part.animation && part.has(part.animation)) figure.state.setAnimation(0, part.animation, true);
      figures.push(figure);
      return figure;
    }
    if (part instanceof Sprite && part.frame) return new Picture(texture);
    if (part instanceof Label && part.string)
      return new BitmapText({ text: part.string, style: { fontFamily: 'hud', fontSize: 16, fill: 0xffffff } });
    if (!(part instanceof Graphics)) return null;
    const shapes = new Shapes();
    for (let i = 0; i < BARS; i++) shapes.rect(0, 0, 78 - i, 10 - i).fill(0xe5484d);
    return shapes;
  };
  const add = (node: Node, moves: boolean): void => {
    if (!node.active || !node.opacity) return;
    const { x, y } = toWorld(node, { x: 0, y: 0 });
    for (const part of node.components) {
      const twin = twinOf(part);
      if (!twin) continue;
      twin.position.set(x % 1366, y % 768);
      root.addChild(twin);
      if (moves) moving.push(twin);
    }
    for (const child of node.children)
      add(child, (moves || layersOfUnits.includes(node)) && child.name !== 'map_object');
  };
  add(stage.root, false);
  const step = (frame: number): void => {
    for (const twin of moving) twin.x += Math.sin(frame / 20);
    for (const figure of figures) figure.update(1 / 60);
  };
  return { root, step };
}

{
  const plain = plainWorld();
  const { units } = MapManager.curMap!;
  let frame = 0;
  const own = (mostAFrame: number) => () => {
    crowd.mostAFrame = mostAFrame;
    if (frame % 30 === 0)
      for (const unit of units) {
        const { x, y } = unit.position;
        unit.setServerMoveTarget({ x: x + (frame % 60 ? 40 : -40), y }, 80, 0);
      }
    stage.step(1 / 60);
    screen.draw();
  };
  const turns = crowd.mostAFrame;
  // Both move all bones in each frame. What the game saves by turns is a figure of its own.
  figures['map-frame'] = compare(
    renderer,
    400,
    () => {
      plain.step(++frame);
      renderer.render(plain.root);
    },
    own(Infinity),
  );
  figures['map-turns'] = compare(renderer, 200, own(Infinity), own(turns));
  crowd.mostAFrame = turns;
}
{
  // The same walk, with names and bars over sixty heads, and without.
  const { units } = MapManager.curMap!;
  const heads = units.flatMap(({ infoCom }) => infoCom ?? []);
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < 2 * BLOCKS; round++) {
    const isShown = round % 2 ? 1 : 0;
    heads.forEach((head, i) => {
      head.node.active = !!isShown && i < HEADS;
    });
    for (const unit of units) {
      const { x, y } = unit.position;
      unit.setServerMoveTarget({ x: x + (round % 4 < 2 ? 60 : -60), y }, 80, 0);
    }
    const frames = (count: number): void => {
      for (let i = 0; i < count; i++) {
        stage.step(1 / 60);
        screen.draw();
      }
    };
    frames(4);
    workOff(renderer.gl);
    const start = performance.now();
    frames(BLOCK); // one alone is shorter than the clock can tell
    times[isShown].push(performance.now() - start);
  }
  figures['head-bars'] = median(times[1].map((taken, i) => taken / times[0][i]!));
  for (const head of heads) head.node.active = true;
}
{
  const texture = Texture.WHITE;
  const enter: number[] = [];
  const plain: number[] = [];
  for (let i = 0; i < 8; i++) {
    const start = performance.now();
    const ground = new Container();
    for (let tile = 0; tile < 60 * 40 * 2; tile++)
      ground.addChild(new Picture({ texture, x: (tile % 60) * 100, y: Math.floor(tile / 60) * 100 }));
    renderer.render(ground);
    plain.push(performance.now() - start);
    ground.destroy({ children: true });
    const from = performance.now();
    MapManager.closeCurrMap();
    App.UserController.mapInfo.isWorldMapActive = true; // without the loading screen, which takes its time
    MapManager.enterMap(0, 1 + (i % 2), { x: 3000, y: 2000 });
    await frames(() => !MapManager.isMapLoading());
    enter.push(performance.now() - from);
  }
  figures['enter-map'] = median(enter) / median(plain);
}
Object.assign(globalThis, { ready: true, figures });
