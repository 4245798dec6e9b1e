import { type Fields, gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { weapons } from '../../tables/items/weapons';
import type { Actor } from '../accounts/Accounts';
import type { Item } from './bags';
import { boxWeapon } from './boxThings';
import type { Goods } from './goods';
import type { Player } from './Player';
import { playerOf, tell } from './presence';
import { wornOf } from './worn';

const ROWS = new Map(weapons.map((row) => [row.id, row]));
const attributeOf = (id: number, attribute: Attr): number =>
  ROWS.get(id)?.staitcAttrs?.find(({ type }) => type === attribute)?.value ?? 0;

/** Shots of a full magazine; 0 if the weapon doesn't shoot. */
export const shotsOf = ({ id }: Pick<RowOf<'CFG_Item_Int'>, 'id'>): number => attributeOf(id, Attr.aReloadNums);

/** An empty weapon is loaded again after a while. */
export function reload({ hero, server }: Player, id: number, fill: (shots: number) => void): void {
  const time = attributeOf(id, Attr.aReloadTimeAdd);
  hero.scene!.later(server.world.clock() + time, () => fill(attributeOf(id, Attr.aReloadNums)));
}

const { Bullets } = gameProto.s_equip_attr_update_4.Type;
function load(actor: Actor, weapon: Item, bullets: number): void {
  weapon.bullets = bullets;
  tell(actor, gameProto.s_equip_attr_update_4, { type: Bullets, series: weapon.series, value: bullets });
  const player = playerOf(actor);
  if (!bullets && player) reload(player, weapon.id, (shots) => load(actor, weapon, shots));
}
const inHand = (actor: Actor): Item => wornOf(actor).pieces.get(0)!;

/** Who leaves a scene with an empty weapon loads it where he arrives: what was due waits in the scene he left. */
export function reloadEmpty(player: Player): void {
  const weapon = inHand(player.actor);
  if (!weapon.bullets && shotsOf(weapon)) load(player.actor, weapon, 0);
}

/** What he shoots comes out of the weapon in his hand. */
export const bullets: Goods = {
  count: (actor) => inHand(actor).bullets ?? 0,
  give() {},
  take: (actor, { count }) => load(actor, inHand(actor), (inHand(actor).bullets ?? 0) - count),
};

/** Puts a weapon into a slot, with a full magazine, or takes out what is there. */
export function arm({ hero }: Player, grid: number, weapon: Fields<gameProto.AbyssItem> | null): void {
  if (weapon) hero.slots.set(grid, { ...weapon, bullets: shotsOf(boxWeapon(weapon.id)!) });
  else hero.slots.delete(grid);
  hero.tellAll(gameProto.s_send_mj_weapons_9, { handle: hero.handle, grid, item_info: hero.slots.get(grid) ?? {} });
}
