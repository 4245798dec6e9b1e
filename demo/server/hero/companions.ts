import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { companions as tables } from '../../tables/growth/companions';
import { equipment } from '../../tables/items/equipment';
import { relics } from '../../tables/items/relics';
import { rowsOf } from '../../tables/table';
import { heroes } from '../../tables/world/heroes';
import type { Actor } from '../accounts/Accounts';
import { giving, growing } from './growth';
import { rowsOfKind } from './records';
import type { Source } from './strength';

// Who came along: other heroes, mounts, and what all of them have been taught. God gear counts with them.

const { ADT_HeroList, ADT_RideData, ADT_SoulGodEquip } = gameProto.enum_def.ActorDataType;

export const HEROES = new Map(rowsOf(heroes, 'CFG_HeroBaseConfig').map((row) => [row.id, row]));

export const MOUNTS = new Map(rowsOf(tables, 'CFG_HorseConfig').map((row) => [row.id, row]));
const STAGES = rowsOf(tables, 'CFG_RideLevelUp');
export const stageRow = (quality: number, stage: number) =>
  STAGES.find((row) => row.id === quality && row.stage === stage);
export const MOUNT_TRAININGS = new Map(rowsOf(tables, 'CFG_RideBless').map((row) => [row.id, row]));
export const TRAININGS = new Map(rowsOf(tables, 'CFG_Elixir').map((row) => [row.id, row]));

export const GOD_GEAR = new Map(rowsOf(relics, 'CFG_SoulGodEquipItems').map((row) => [row.id, row]));

/** Rows keep two numbers in one: stage and level of a mount, the star of a part of the god gear. */
export const pack = (high: number, low = 0): number => high * 65536 + low;
export const high = (packed: number): number => packed >> 16;
export const low = (packed: number): number => packed & 0xffff;

const starsOfMounts = (actor: Actor): AttrList =>
  rowsOfKind(actor, ADT_RideData).flatMap(({ id, lv: level }) =>
    evaluateAttrs(MOUNTS.get(id)?.star_attr, { method: 'mounts', level, zeroAtZero: true }),
  );
const levelsOfMounts = (actor: Actor): AttrList =>
  rowsOfKind(actor, ADT_RideData).flatMap(({ id, val }) => {
    const mount = MOUNTS.get(id);
    const stage = mount && stageRow(mount.quality, high(val));
    return [
      ...evaluateAttrs(stage?.attr, { method: 'mounts', level: low(val) }),
      ...evaluateAttrs(mount?.break_attr, { method: 'mounts', level: high(val), zeroAtZero: true }),
    ];
  });

const levelOf = (actor: Actor, property: number): number => actor.properties.get(property as Prop) ?? 0;
const mountTrainings = (actor: Actor): AttrList =>
  [...MOUNT_TRAININGS.values()].flatMap(({ id, var_id, attr, max_lv, rand_attr }) => [
    ...evaluateAttrs(attr, { method: 'trainings', level: Math.min(max_lv, levelOf(actor, var_id)) }),
    ...(id === 1
      ? rand_attr.flatMap((entry, i) =>
          evaluateAttrs([entry], { method: 'trainings', level: levelOf(actor, Prop.RideBlessRandProp1 + i) }),
        )
      : []),
  ]);
const trainings = (actor: Actor): AttrList =>
  [...TRAININGS.values()].flatMap(({ prop_id, attr, max_lv }) =>
    evaluateAttrs(attr, { method: 'trainings', level: Math.min(max_lv, levelOf(actor, prop_id)) }),
  );

export const companions: readonly Source[] = [
  // Whoever plays the newcomer has still all that the others brought.
  growing('heroes', (actor) => [rowsOfKind(actor, ADT_HeroList).filter(({ id }) => id > 1).length]),
  giving('mountStar', starsOfMounts),
  giving('mountLevel', levelsOfMounts),
  giving('mountBless', mountTrainings),
  giving('elixir', trainings),
  growing('godGear', (actor) => rowsOfKind(actor, ADT_SoulGodEquip).map(({ val }) => high(val))),
];

const SUITS = rowsOf(equipment, 'CFG_Suit');
/** Steps of the suit need more and more parts. Each is as good as the weakest of the best parts that make it up. */
function suitOfGodGear(actor: Actor): AttrList {
  const stars = rowsOfKind(actor, ADT_SoulGodEquip)
    .map(({ val }) => high(val))
    .sort((a, b) => b - a);
  const suit = GOD_GEAR.get(1)!.suit_id;
  return SUITS.flatMap(({ id, lv, cnt, attr }) => (id === suit && stars[Number(cnt) - 1] === lv ? attr : []));
}

/** What they give besides attack, defence and health. */
export const attributesOfCompanions = (actor: Actor): AttrList => [
  ...levelsOfMounts(actor),
  ...mountTrainings(actor),
  ...suitOfGodGear(actor),
];
