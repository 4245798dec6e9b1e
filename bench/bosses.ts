/*
 * Runs the game in a page, feeds it decoded messages as if a server had sent them, and times
 * blocks of frames while the crowd shrinks and grows. The setup runs once, from page source and
 * screen to the world, the monster and the heroes. Rounds then alternate between the two crowds,
 * and the ratio is left on globalThis together with the ready flag.
 */
import { type Fields, gameProto } from '#proto';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { host } from '../src/engine/assets/source';
import { stage } from '../src/engine/node/Stage';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { SystemManager } from '../src/manager/SystemManager';
import { FONTS } from '../src/platform/page';
import { registerAll } from '../src/registerAll';
import { quick, silenceDrawing, workOff } from './measure';
import { installFont } from './plain';

/** A crowd around the lord of a planet: what a frame takes with forty heroes, against one with ten. */
const [SMALL, INVADED, OVERLORD] = [0.1, 24, 13300];
const [FEW, MANY] = [10, 40];
/**
 * Rounds for each crowd size, untimed frames after a change, and timed frames in a block.
 */
const [ROUNDS, SETTLING, BLOCK] = [24, 60, 40];
const FIRST = 1000;

host.source = new PageSource(import.meta.glob('/assets/*/**/*.tsx'));
const screen = await Screen.open(FONTS, SMALL);
installFont();
registerAll();
SystemManager.instance.startup();

const frame = (): void => {
  stage.step(1 / 60);
  screen.draw();
};
/**
 * Yields to the event loop between frames, so that loading can go on; there is no time limit.
 */
async function until(isDone: () => boolean): Promise<void> {
  while (!isDone()) {
    frame();
    await new Promise((resolve) => setTimeout(resolve));
  }
}
/**
 * Skips the encoding and hands the filled message straight to the socket's dispatch.
 */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  const message = Object.assign(new type() as object, fields);
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, message);
}
/**
 * A spiral around (2000, 1700): 2.4 radians from one hero to the next keeps neighbours apart. Hero
 * 0 stands at (2180, 1700).
 */
const placeOf = (i: number) => ({
  x: Math.round(2000 + Math.cos(i * 2.4) * (180 + 7 * i)),
  y: Math.round(1700 + Math.sin(i * 2.4) * (110 + 4 * i)),
});
/**
 * Handles run from 1000 to 1039, and the same i gives the same handle again, which is how a later
 * round brings a hero back.
 */
function come(i: number): void {
  const common = { handle: FIRST + i, ...placeOf(i) };
  const look = { [Prop.HeroId]: 1 + (i % 6), [Prop.CREATURE_WeaponId]: 1010 + 10 * (i % 6), [Prop.CREATURE_LEVEL]: 60 };
  const body = { [Prop.CREATURE_HP]: 800, [Prop.CREATURE_MAXHP]: 1000, [Prop.CREATURE_MovePixel]: 30 };
  tell(gameProto.s_actor_appear_2, { common, name: `旅人${i}`, vals: { ...look, ...body } });
}

let isShown = false;
void showWorld(INVADED, 0).then(() => {
  isShown = true;
});
await until(() => isShown && !!MapManager.curMap?.mainPlayer);
tell(gameProto.s_monster_appear_3, {
  common: { handle: 2 ** 32 + 1, id: OVERLORD, x: 2000, y: 1700 },
  cur_hp: 900,
  max_hp: 1000,
});
for (let i = 0; i < MANY; i++) come(i);
await until(() => (MapManager.curMap?.units.length ?? 0) > MANY);
const settled = stage.frames + 200;
await until(() => stage.frames > settled);
silenceDrawing();

const times: [number[], number[]] = [[], []];
// Even rounds send heroes 10 to 39 away and odd ones call them back, so round 0 counts on the full
// crowd being there.
for (let round = 0; round < 2 * ROUNDS; round++) {
  const isCrowd = round % 2 === 1;
  for (let i = FEW; i < MANY; i++)
    if (isCrowd) come(i);
    else tell(gameProto.s_entity_disappear_6, { handle: FIRST + i });
  const settled = stage.frames + SETTLING;
  await until(() => stage.frames > settled);
  for (const unit of MapManager.curMap!.units) {
    const { x, y } = unit.position;
    // Two rounds one way, then two back: both crowd sizes walk in each direction, and the units do
    // not drift off.
    unit.setServerMoveTarget({ x: x + (round % 4 < 2 ? 40 : -40), y }, 80, 0);
  }
  workOff(screen.renderer.gl);
  const start = performance.now();
  // No yielding inside the block, so no timers or loading callbacks run between its frames.
  for (let i = 0; i < BLOCK; i++) frame();
  times[Number(isCrowd)]!.push(performance.now() - start);
}
/**
 * Above 1, the crowd of forty makes frames slower.
 */
const figures = { 'boss-crowd': quick(times[1]) / quick(times[0]) };
Object.assign(globalThis, { ready: true, figures });
