import { expect, test, vi } from 'vitest';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { LEARNT } from '../../tables/fight/traits';
import { armourId, relicId } from '../../tables/items/armour';
import { SUIT_WORDS } from '../../tables/items/suits';
import { WEAPON_KINDS, weaponId } from '../../tables/items/weapons';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { monsterId } from '../../tables/world/monsters';
import { begin } from '../systems/Skill5';
import { ask, testPlayer } from '../testPlayer';
import { KINDS, Monster } from '../world/Monster';
import { strike } from '../world/strike';
import { World } from '../world/World';
import { strengthen } from './body';
import { rateOf } from './rates';
import { reward } from './reward';
import { skillRow } from './skillBook';
import { wornOf } from './worn';

const asked = vi.hoisted(() => new Set<number>());
vi.mock('./rates', async (original) => {
  const rates = await original<typeof import('./rates')>();
  const ratesOf: typeof rates.ratesOf = (actor) => {
    const rate = rates.ratesOf(actor);
    return (attribute) => {
      asked.add(attribute);
      return rate(attribute);
    };
  };
  return { ...rates, ratesOf, rateOf: (actor, attribute) => ratesOf(actor)(attribute) } satisfies typeof rates;
});

/** These count in other ways: for the body, the pets, the invasions, the boards of gems, the magazine and the skill bar. */
const ELSEWHERE = [
  ...[Attr.aAttackAdd, Attr.aDefenceAdd, Attr.aMaxHpAdd, Attr.aPetAttack, Attr.aPetInheritActorAttackRate],
  ...[Attr.aPhysicalPower, Attr.aForstPower, Attr.aFlamePower, Attr.aHolyPower, Attr.aLightPower],
  ...[0, 1, 2, 3, 4].map((element) => Attr.aPhysicsChessBoardRate + element),
  ...[Attr.aReloadNums, Attr.aReloadTimeAdd, Attr.aLearnPassiveSkill, Attr.aLearnActiveSkill],
];
/** And these only if abyss and realm give them: for the body and the bags there. */
const IN_RUNS: readonly number[] = [
  Attr.aAttackPower,
  Attr.aDefencePower,
  Attr.aMaxHpPower,
  Attr.aAbyssFightGridAdd,
  Attr.aAbyssSafeGridAdd,
];

interface Promised {
  readonly type: number;
  /** What grows with its quality has `v0` and `v1` instead. */
  readonly value?: number | string;
}
/** All attributes that a row names, in whatever column. */
function promisedBy(cell: unknown): Promised[] {
  if (!cell || typeof cell !== 'object') return [];
  if ('type' in cell && ('value' in cell || 'v0' in cell)) return [cell as Promised];
  return Object.values(cell).flatMap(promisedBy);
}
const PROMISES = tables.flatMap(({ name, rows }) =>
  (rows as readonly object[]).flatMap((row) =>
    Object.entries(row)
      .filter(([column]) => /attr/i.test(column))
      .flatMap(([, cell]) => promisedBy(cell))
      .map((promised) => ({ ...promised, name })),
  ),
);

test('whatever things, skills and companions promise counts for something', () => {
  const world = new World(() => 1e6);
  const player = testPlayer(world);
  Object.assign(player.server, { world });
  const boss = new Monster(KINDS.get(monsterId('boneking'))!, { x: 2000, y: 2000 });
  world.travel(player, world.scene(2)!, { x: 2000, y: 2000 });
  player.hero.scene!.add(boss);
  // Every blow is critical.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  WEAPON_KINDS.forEach((_, i) => {
    const element = 1 + (i % 5);
    player.hero.change({ [Prop.CREATURE_WeaponId]: weaponId(i + 1, 2 * element) });
    begin(player, { ...skillRow(101)!, attsType: element }, 101);
    ask(player, 'c_damage_entity_3', { handle: boss.handle, skill_id: 101, range_idx: 1011 });
  });
  strike(boss, player.hero, { percent: 1, effect: 0 }, 1e6);
  luck.mockRestore();
  reward(player, boss);
  player.hero.ride(1);
  strengthen(player.actor);

  const counts = new Set<number>([...asked, ...ELSEWHERE]);
  const isKeptInRuns = ({ name, type }: (typeof PROMISES)[number]): boolean =>
    name.startsWith('CFG_Abyss') && IN_RUNS.includes(type);
  const empty = PROMISES.filter((one) => one.type && !counts.has(one.type) && !isKeptInRuns(one)).map(
    ({ name, type }) => `${name} ${Attr[type]}`,
  );
  expect([...new Set(empty)]).toEqual([]);

  const taught = [
    ...PROMISES.flatMap(({ type, value }) => (type === Attr.aLearnPassiveSkill ? [Number(value)] : [])),
    ...rowsOf(tables, 'CFG_Item_Int').flatMap(({ passiveSkill = [] }) => passiveSkill),
  ];
  const onlyWords = new Set(SUIT_WORDS.map(({ id }) => id));
  const isKept = (id: number): boolean =>
    onlyWords.has(id) || LEARNT.some((trait) => trait.id === id && asked.has(trait.type));
  expect(taught.filter((id) => !isKept(id))).toEqual([]);
});

test('the trait and the stars of a weapon, the trait of a suit, the trait of a relic and the bond of soul cards reach the hero', () => {
  const { actor } = testPlayer();
  const { pieces } = wornOf(actor);
  const rate = (attribute: Attr): number => rateOf(actor, attribute);
  const gainOf = (attribute: Attr, slots: readonly number[], ids: readonly number[], strong?: number): number => {
    const before = rate(attribute);
    slots.forEach((slot, i) => {
      pieces.set(slot, { series: { time: 1, series: slot, server: 1 }, id: ids[i % ids.length]!, count: 1, strong });
    });
    return rate(attribute) - before;
  };
  const { DEFEND_BAG_TYPES, GOD_BAG_TYPES, SOUL_CARD_BAG_TYPES } = StdItemType;
  const FIRE_CARD = 1410;
  expect(gainOf(Attr.aCritValueRate, [0], [weaponId(1, 3)])).toBeCloseTo(0.15);
  expect(gainOf(Attr.aPhysicalDamage + 1, [0], [weaponId(1, 3)], 10)).toBeCloseTo(0.013);
  expect(gainOf(Attr.aDamageReduceRate, DEFEND_BAG_TYPES.slice(0, 6), [armourId(1, 0)], 1)).toBeCloseTo(0.03);
  expect(gainOf(Attr.aDamageReduceRate, GOD_BAG_TYPES.slice(0, 1), [relicId(10, 0)], 11)).toBeCloseTo(0.005);
  expect(gainOf(Attr.aTypeSkillDmgAdd1 + 1, SOUL_CARD_BAG_TYPES, [FIRE_CARD])).toBeCloseTo(0.01);
});
