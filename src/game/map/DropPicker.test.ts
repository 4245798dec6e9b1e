/*
 * Drives a `DropPicker` by hand: `fall` adds a drop, `walk` calls `update` a number of times, and
 * `now` is the clock. Rhythms counted in updates and waits counted in milliseconds can so be
 * checked apart. The mocked privilege picks the way of collecting: null leaves the player on foot,
 * true brings loot from afar.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../../config/newCfg/core/CFGGlobalDefine';
import { neighbours } from '../../neighbours';
import { PrivilegeMgr } from '../data/PrivilegeMgr';
import { gm } from '../modules/gm/gm';
import { team } from '../modules/team/team';
import type { Unit } from '../unit/base/Unit';
import type { DropObject } from '../unit/ground/DropObject';
import { VoDropItem } from '../unit/VoDropItem';
import { DropPicker } from './DropPicker';

const PLAYER = 7;
const player = { position: { x: 500, y: 500 }, isDie: () => false } as Unit;
let now = 0;
let picker: DropPicker;

beforeEach(() => {
  now = 10_000;
  picker = new DropPicker();
  App.register({
    ...team.managers,
    ...gm.managers,
    TimeManager: () => ({ serverTimeMs: now }) as never,
    UserController: () =>
      ({
        heroInfo: { getMainHero: () => ({ acModel: { roleId: PLAYER, teamId: 3 } }) },
        bagInfo: { getBagCount: () => 0 },
      }) as never,
    BagManager: () => ({ getMaxNum: () => 12 }) as never,
  });
  // Any global setting reads as 60, which gives the reach on foot.
  vi.spyOn(CFGGlobalDefine, 'getByKey').mockReturnValue('60');
  vi.spyOn(PrivilegeMgr.instance, 'getPrivilegeParamsByType').mockReturnValue(null);
});

/**
 * By default a drop is the player's own, needs one place in the bag and fell a second ago.
 * `fields` replaces parts of its data.
 */
function fall(x: number, fields: object = {}, spawnTimeMs = now - 1000): DropObject {
  const voItem = { itemType: 1, type: Prop.Item, getNeedGridCount: () => 1 };
  const drop = {
    ...{
      node: { x, y: 500 },
      data: Object.assign(new VoDropItem(), { teamId: 0, ownerId: PLAYER, voItem, ...fields }),
      spawnTimeMs,
      isPicking: false,
    },
    ...{ isValidUnit: () => true, canPick: () => true, checkExpired() {}, pickupAnimation: vi.fn() },
  } as unknown as DropObject;
  picker.add(drop);
  return drop;
}
const taken = (drops: readonly DropObject[]): boolean[] => drops.map(({ isPicking }) => isPicking);
function walk(updates: number): void {
  for (let i = 0; i < updates; i++) picker.update(player);
}

test('on foot the player takes what lies near him for a second', () => {
  // The first lies 59 away and is taken at the third update. The second lies exactly 60 away,
  // which is too far, and the third is one millisecond too young.
  const drops = [fall(559), fall(560), fall(500, {}, now - 999)];
  walk(2);
  expect(taken(drops)).toEqual([false, false, false]);
  walk(1);
  expect(taken(drops)).toEqual([true, false, false]);
  expect(drops[0]!.pickupAnimation).toHaveBeenCalledWith(false);
  walk(87); // now the drops are sorted into fields
  const late = fall(500, {}, 0);
  // 90 updates have passed. The late drop lies at the player's feet, yet is still missed after 177
  // and taken by 180.
  walk(87);
  expect(late.isPicking).toBe(false);
  walk(3);
  expect(late.isPicking).toBe(true);
});

test("loot that comes by itself is the player's own, fits into his bags, and comes ten at a time", () => {
  vi.mocked(PrivilegeMgr.instance.getPrivilegeParamsByType).mockReturnValue(true);
  const isAlone = vi.spyOn(neighbours.TeamManager, 'isOnlyMyselfInTeamOnline').mockReturnValue(false);
  const others = [fall(9000, { ownerId: 8 }), fall(9000, { teamId: 4 }), fall(9000, { voItem: undefined })];
  const own = Array.from({ length: 15 }, () => fall(9000));
  const count = (): number => taken(own).filter(Boolean).length;
  walk(1);
  expect([count(), taken(others)]).toEqual([10, [false, false, false]]);
  now += 499;
  walk(1);
  expect(count()).toBe(10);
  for (const drop of own.slice(0, 10)) picker.remove(drop);
  walk(1);
  // 18 drops less the eight of this update; two of the ten removed ones still wait.
  expect(picker.list.length).toBe(10); // eight leave the list at an update
  // Completes the 500 ms since the first ten, so the other five may follow.
  now += 1;
  walk(1);
  expect(count()).toBe(15);

  picker = new DropPicker();
  // The team's drop comes first and holds back the player's own behind it while mates are online.
  const [shared, ownLater] = [fall(9000, { teamId: 3 }), fall(9000)];
  now += 500;
  walk(1);
  expect(taken([shared, ownLater])).toEqual([false, false]);
  isAlone.mockReturnValue(true);
  now += 500;
  walk(1);
  expect(taken([shared, ownLater])).toEqual([true, true]);
});
