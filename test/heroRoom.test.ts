/*
 * Checks how heroes who stand side by side are scaled so that each weapon fits the room its hero
 * has. The program is booted once with its log kept quiet. Each case then builds rows of its own
 * under the UI layer, waits until the weapon skeletons have their data, and reads the scales that
 * came out, or where the weapon's tip lies. The rows stay in the scene afterwards, so nothing may
 * be looked up by the names "row" or "hero".
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { Node } from '../src/engine/node/Node';
import { toWorld } from '../src/engine/node/space';
import { Logger } from '../src/framework/log/Logger';
import { HeroCom } from '../src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '../src/game/modules/commonComp/heroes/HeroRoom';
import { boot, pass, until } from './boot';

const KNIGHT = 1;
const PLAIN_SWORD = 1010;
const LONG_SWORD = 1017;
const FULL_SIZE = 1.5;

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
});

/** Heroes beside each other, of whom each has so much room. */
async function stand(weapons: readonly number[], room: Partial<HeroRoom>): Promise<HeroCom[]> {
  const row = App.gameScene!.UILayer.addChild(new Node('row'));
  // The room is set before any hero joins the row, so no hero is ever there with other limits.
  Object.assign(row.addComponent(HeroRoom), room);
  const heroes = weapons.map((weapon) => {
    const hero = row.addChild(new Node('hero')).addComponent(HeroCom);
    hero.node.scale = FULL_SIZE;
    hero.changeHero(KNIGHT, weapon);
    return hero;
  });
  // A weapon that doesn't exist yet counts as not ready, so this waits for the slowest of them;
  // the short pause after it leaves time to scale the row.
  await until(() => heroes.every(({ ske_weapon }) => ske_weapon?.data));
  await pass(0.1);
  return heroes;
}

test('heroes beside each other are as small as the longest weapon needs', async () => {
  const sizes = async (weapons: readonly number[], room: Partial<HeroRoom>): Promise<number[]> =>
    (await stand(weapons, room)).map(({ node }) => node.scale);
  expect(await sizes([PLAIN_SWORD], { left: 160, right: 160 })).toEqual([FULL_SIZE]);
  const [short = 0, long = 0] = await sizes([PLAIN_SWORD, LONG_SWORD], { left: 160, right: 160 });
  // Both get one size, although the plain sword alone kept 1.5 in the same room: the longest
  // weapon decides for the whole row.
  expect(short).toBe(long);
  expect(long).toBeLessThan(FULL_SIZE);
});

test('one who may step aside for his weapon stays larger, and its tip stays in the room', async () => {
  const [still] = await stand([LONG_SWORD], { left: 150, right: 150 });
  const [hero] = await stand([LONG_SWORD], { left: 150, right: 150, aside: 60 });
  expect(hero!.node.scale).toBeGreaterThan(still!.node.scale);
  for (const { node, ske_weapon } of [still!, hero!]) {
    const { worldX, worldY } = ske_weapon!.findBone('bullet')!.appliedPose;
    // Only x counts. The row's own origin is taken off, so the tip can be compared with the 150 of
    // room on that side; more than 100 shows that the room is used and not just kept.
    const tip = toWorld(ske_weapon!.node, { x: worldX, y: -worldY }).x - toWorld(node.parent!, { x: 0, y: 0 }).x;
    expect(tip).toBeGreaterThan(100);
    expect(tip).toBeLessThan(150);
  }
});
