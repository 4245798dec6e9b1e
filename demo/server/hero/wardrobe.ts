import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { looks as tables } from '../../tables/growth/looks';
import { rowsOf } from '../../tables/table';
import { type Actor, keep } from '../accounts/Accounts';
import { today } from '../clock';
import { giving } from './growth';
import type { Player } from './Player';
import { addRows, rowOf, rowsOfKind } from './records';
import type { Source } from './strength';

// What heroes, their weapons and their company can look like.

const { ADT_DressUpData, ADT_WeaponDress } = gameProto.enum_def.ActorDataType;

export const LOOKS = new Map(rowsOf(tables, 'CFG_DressUp').map((row) => [row.id, row]));
const STARS = rowsOf(tables, 'CFG_DressUpStar');
export const starOf = (look: number, star: number) => STARS.find(({ id, lv }) => id === look && lv === star);

export const owns = (actor: Actor, look: number): boolean => !!rowOf(actor, ADT_DressUpData, look);

/** Each weapon keeps its own look. This is that of the one in his hand. */
export const weaponLook = (actor: Actor): number =>
  rowOf(actor, ADT_WeaponDress, actor.properties.get(Prop.CREATURE_WeaponId) ?? 0)?.val ?? 0;

const costumesOf = keep('costumes', () => ({ worn: new Map<number, number>() }));
/** Nobody wears the clothes of another: whoever leaves keeps his on, and the next one comes in what he wore last. */
export function changeCostume(actor: Actor, hero: number): number {
  const { worn } = costumesOf(actor);
  worn.set(actor.properties.get(Prop.HeroId) ?? 0, actor.properties.get(Prop.DressUpHero) ?? 0);
  return worn.get(hero) ?? 0;
}

/** The heroes' own clothes have their numbers, and lie ready before a hero comes. */
export function addOwnClothes({ actor }: Player): void {
  const missing = [...LOOKS.values()].filter(({ id, owner }) => id === owner && !owns(actor, id));
  addRows(
    actor,
    ADT_DressUpData,
    missing.map(({ id }) => ({ id, idx: 0, lv: 1, val: 0 })),
  );
}

export const wardrobe: readonly Source[] = [
  giving('dressUp', (actor) =>
    rowsOfKind(actor, ADT_DressUpData).flatMap(({ id, lv: star }) => starOf(id, star)?.attr ?? []),
  ),
];

/** Followers that find something where a monster falls, and the hero's number that says how much it was today. */
const FINDERS = [
  { look: 55, money: Prop.Coin, today: Prop.AtkAddCqbDayNum, find: (coins: number) => Math.ceil(coins / 20) },
  {
    look: 56,
    money: Prop.BindStarCoin,
    today: Prop.AtkAddLfDayNum,
    find: (_: number, isBoss: boolean) => (isBoss ? 2 : 0),
  },
  {
    look: 57,
    money: Prop.BindDomain,
    today: Prop.AtkAddYbDayNum,
    find: (_: number, isBoss: boolean) => (isBoss ? 1 : 0),
  },
] as const;
const foundOf = keep('found', () => ({ day: 0 }));

/** `coins` is what he got for it himself. */
export function findMore(player: Player, coins: number, isBoss: boolean): void {
  const { actor, hero } = player;
  const last = foundOf(actor);
  const isNewDay = last.day !== today();
  last.day = today();
  if (isNewDay) hero.change(Object.fromEntries(FINDERS.map((finder) => [finder.today, 0])));
  for (const { look, money, today: total, find } of FINDERS) {
    const count = owns(actor, look) ? find(coins, isBoss) : 0;
    if (count) player.gain([money, total].map((type) => ({ type, id: 0, count })));
  }
}
