/*
 * Holds the finished tables against the plan of the journey and against each other. The first test
 * takes what each system gives at its last step out of the tables through COMPLETE, adds it up
 * with body and compares it with valueOf, leaving room for rounding. The second wants swords and
 * whole sets of armour to match worn exactly. The third collects prices and rewards from the
 * tables and fails with the names of those that nothing gives or that CFG_MaterialItem doesn't
 * mention. The tests only read the tables, so their order doesn't matter.
 */
import { expect, test } from 'vitest';
import type { RowOf, TableName } from '../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrFormulaList, AttrList } from '../../src/config/struct/cells';
import { evaluateTree, treeOf } from '../../src/framework/utils/formula';
import { ARMOUR_KINDS, armourId } from './items/armour';
import { SYSTEMS, valueOf, worn } from './journey';
import { tables } from './tables';
import { Attr } from './words';

const rows = <Name extends TableName>(name: Name): readonly RowOf<Name>[] =>
  tables.find((table) => table.name === name)!.rows as readonly RowOf<Name>[];
/**
 * Goes by the order of rows, not by a level column, so the tables must list their steps from low
 * to high.
 */
const last = <Row>(list: readonly Row[], fits: (row: Row) => boolean = () => true): Row => list.findLast(fits)!;
/**
 * Turns cells that hold a formula into plain amounts for one step, so that body can add them up
 * like any others.
 */
const at = (list: AttrFormulaList, step: number): AttrList =>
  list.map(({ type, value }) => ({ type, value: evaluateTree(treeOf(value, '#')!, step) }));
const times = (count: number, list: AttrList): AttrList =>
  list.map(({ type, value }) => ({ type, value: value * count }));

const sum = (list: AttrList, ...types: readonly Attr[]): number =>
  list.reduce((total, { type, value }) => total + (types.includes(type) ? value : 0), 0);
/**
 * The keys must be named like the columns of a line in SYSTEMS, because the first test looks up
 * the plan by them. Other attributes, such as crit, are left out of the comparison.
 */
const body = (list: AttrList) => ({
  attack: sum(list, Attr.aAttackAdd, Attr.aPetAttack),
  defence: sum(list, Attr.aDefenceAdd),
  health: sum(list, Attr.aMaxHpAdd),
});

/** All that one copy gives at its last step, as the tables have it. Of several qualities the one that the journey means. */
const COMPLETE: Readonly<Record<string, () => AttrList>> = {
  weaponStrength: () => last(rows('CFG_EquipStrongAttr'), ({ id }) => id === 1).attr,
  armourStrength: () => last(rows('CFG_EquipStrongAttr'), ({ id }) => id === 2).attr,
  skillLevel: () =>
    rows('CFG_SkillUpLevel_Int')
      .slice(0, 1)
      .flatMap(({ attr, max }) => at(attr, max)),
  skillStar: () => last(rows('CFG_SkillStar_Int')).attr,
  // Newcomers: everybody starts with the first hero.
  heroes: () =>
    rows('CFG_HeroBaseConfig')
      .slice(1)
      .flatMap(({ attr }) => attr),
  // All rows are added up here, as each level counts on top of those before it. Where last is
  // used, the final row alone stands for the total.
  talent: () => rows('CFG_TalentLevel').flatMap(({ attr }) => attr),
  petLevel: () => at(rows('CFG_PetQuality')[3]!.lv_attr, 100),
  petStar: () => at(rows('CFG_PetQuality')[3]!.star_attr, 10),
  mountStar: () => at(rows('CFG_HorseConfig')[1]!.star_attr, 10),
  mountLevel: () => {
    const { max_lv, attr } = last(rows('CFG_RideLevelUp'), ({ id }) => id === 2);
    const { break_attr, max_stage } = rows('CFG_HorseConfig')[1]!;
    return [...at(attr, max_lv), ...at(break_attr, max_stage)];
  },
  mountBless: () => rows('CFG_RideBless').flatMap(({ attr, max_lv }) => at(attr, max_lv)),
  weaponRefine: () => last(rows('CFG_EquipWeaponRefined')).attr,
  // These cells keep their amount in v0, so it is renamed for sum.
  weaponStar: () => last(rows('CFG_EquipWeaponStarAttr')).attr.map(({ type, v0 }) => ({ type, value: v0 })),
  guildTech: () => {
    // A row ends its study when the next one has another id or subId. The rows of a study must
    // therefore lie together; the very last row is compared with undefined and so is kept.
    const levels = rows('CFG_GuildTech');
    // The last level of each study.
    const ends = levels.filter(({ id, subId }, i) => levels[i + 1]?.id !== id || levels[i + 1]?.subId !== subId);
    return ends.flatMap(({ attrs }) => attrs);
  },
  // Twelve of them with five stars.
  dressUp: () => times(12, last(rows('CFG_DressUpStar')).attr),
  collectionLevel: () => at(rows('CFG_CollectionLvLib')[0]!.attr, 100),
  collectionStar: () => last(rows('CFG_CollectionStar')).attr,
  relicBless: () => last(rows('CFG_EquipRelicBless')).attr,
  soulSlot: () => last(rows('CFG_SoulCardGridLevel')).attr,
  // The last three digits of an id are the attribute, so 12003 would mean type 3. A roll between
  // min and max counts as its middle: 10 to 20 gives 15.
  soulStar: () =>
    rows('CFG_SoulCardStarAttrLib')
      .filter(({ id }) => id > 10000)
      .map(({ id, min, max }) => ({ type: id % 1000, value: (min + max) / 2 })),
  rune: () => rows('CFG_FuWen').flatMap(({ attrs }) => at(attrs, 10)),
  artifactLevel: () => at(rows('CFG_ArtifactItems')[3]!.level_attr, 100),
  artifactStar: () => at(rows('CFG_ArtifactItems')[3]!.star_attr, 50),
  // Three cells of a board.
  gem: () => times(3, last(rows('CFG_DiamondAttrs')).attr),
  elixir: () => at(rows('CFG_Elixir')[0]!.attr, 100),
  elementGear: () => [...last(rows('CFG_ElementEquip')).attr, ...last(rows('CFG_ElementEquipStrong')).attr],
  godGear: () => at(rows('CFG_SoulGodEquipItems')[0]!.star_attr, 10),
};

// A system new to SYSTEMS needs an entry in COMPLETE under the same name, or its test throws.
test.each(SYSTEMS.map((line) => [line.name!, line] as const))('%s gives what the journey counts on', (_, line) => {
  const given = body(COMPLETE[line.system!]!());
  for (const [gain, value] of Object.entries(given)) {
    // The gap may be 1 plus two percent of the plan: 11 for a planned 500, and still 1 for a
    // planned 0.
    const planned = valueOf(line[gain]!, Number(line.steps));
    // Cells are whole numbers.
    expect(Math.abs(value - planned), `${gain} ${value} instead of ${planned}`).toBeLessThanOrEqual(1 + planned / 50);
  }
});

test('swords and armour of each level are as strong as planned', () => {
  const attrsOf = new Map(rows('CFG_Item_Int').map(({ id, staitcAttrs = [] }) => [id, staitcAttrs]));
  // 1010 + i is the sword of grade i + 1. Swords have a power of 100, so their attack comes
  // through unscaled.
  worn('weapon').forEach(({ attack }, i) => expect(sum(attrsOf.get(1010 + i)!, Attr.aAttackAdd)).toBe(attack));
  // level is split off because toEqual would otherwise look for it in the result of body.
  worn('armour').forEach(({ level, ...planned }, step) => {
    const pieces = ARMOUR_KINDS.flatMap((_, kind) => attrsOf.get(armourId(kind + 1, step))!);
    expect(body(pieces), `level ${level}`).toEqual(planned);
  });
});

/**
 * Matches anywhere in a column's name and in any case. A column that it misses counts as a source,
 * so a price under a new kind of name would pass as a reward.
 */
const PRICE = /consum|conusm|cost|price|protect|exchange|unlock/i;
const SHOWN = /show/i;
/** What playing itself brings. */
const FREE: readonly number[] = [Prop.CREATURE_MP, Prop.Bullet, Prop.SkillLibExp, Prop.TreaMapScore];

/** Money and things in a cell, however deep its lists are. */
function entriesOf(cell: unknown): string[] {
  // typeof null is also 'object', hence the second check.
  if (typeof cell !== 'object' || !cell) return [];
  if ('type' in cell && 'count' in cell) {
    const { type, id } = cell as { type: number; id?: number };
    return FREE.includes(type) ? [] : [type === Prop.Item ? `item ${id}` : `property ${type}`];
  }
  return Object.values(cell).flatMap(entriesOf);
}

test('whatever is asked for can be had somewhere, and the player reads where', () => {
  const [asked, given] = [new Set<string>(), new Set<string>()];
  for (const { name, rows } of tables) {
    // Stars of skills take the skill's own fragments, without naming them.
    if (name === 'CFG_SkillStar_Int') continue;
    for (const [column, cell] of rows.flatMap((row) => Object.entries(row))) {
      // Comes before PRICE, so a column that fits both counts as neither.
      if (SHOWN.test(column)) continue;
      for (const entry of entriesOf(cell)) (PRICE.test(column) ? asked : given).add(entry);
    }
  }
  // What merchants buy lies or walks outside, dust comes from gear, and who has a collectible gets its fragments.
  for (const { id, rec } of rows('CFG_Item_Int')) if (rec?.length) given.add(`item ${id}`);
  // Bare ids without type and count, which entriesOf can't recognise.
  const [{ break_items }] = rows('CFG_ElementEquipBase') as unknown as [{ break_items: readonly number[] }];
  for (const id of break_items) given.add(`item ${id}`);
  if (given.has(`property ${Prop.Collection}`))
    for (const { piece } of rows('CFG_CollectionItems')) given.add(`property ${piece}`);
  expect([...asked].filter((entry) => !given.has(entry))).toEqual([]);
  // The cells of struct may lack a count, and entriesOf knows an entry only by having one, so a 1
  // is put in. The amount itself is never read.
  const told = new Set(
    rows('CFG_MaterialItem').flatMap(({ struct }) => struct.flatMap((one) => entriesOf({ ...one, count: 1 }))),
  );
  expect([...asked].filter((entry) => !told.has(entry))).toEqual([]);
});
