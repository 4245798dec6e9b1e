import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Item } from '../hero/bags';
import { propertyOf, strengthen } from '../hero/body';
import { shotsOf } from '../hero/bullets';
import { count } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { ITEMS } from '../hero/pieces';
import { bagTypeOf, findItem, layPiece, liftPiece, roomIn } from '../hero/piles';
import { tip } from '../hero/tip';
import { weaponLook } from '../hero/wardrobe';
import { wornOf } from '../hero/worn';
import { wake } from './SkillGrowth5';
import { ALWAYS, system } from './system';

const { achieve_TakeOnEquip, achieve_TakeRelic, achieve_TakeOnElementEquip } = gameProto.enum_def.AchieveEventID;
const { isElementEquip, isEquip, isGod, isSoulCard, isWeapon } = StdItemType;

/** Of the elements' gear: from which level on a stage can be worn. */
const STAGES = new Map(rowsOf(tables, 'CFG_ElementEquip').map((row) => [`${row.id} ${row.stage}`, row.on_lv]));

/** Soul cards fit into every slot for cards that he has opened, each kind of card once. All else has one slot. */
function isFit(player: Player, slot: number, { id, strong }: Item): boolean {
  const { actor } = player;
  const { type: kind, conds } = ITEMS.get(id)!;
  if (!isEquip(kind) && !isSoulCard(kind)) return false;
  const needed = isElementEquip(kind) ? STAGES.get(`${id} ${strong}`) : (conds?.[0]?.value ?? 0);
  if (needed === undefined) return false;
  if (needed > propertyOf(actor, Prop.CREATURE_LEVEL)) {
    tip(player, `${needed}级才能穿戴`);
    return false;
  }
  if (!isSoulCard(kind)) return kind === slot;
  const isOpen = (propertyOf(actor, Prop.SoulCardUnlockFlag) >> (slot - StdItemType.SOUL_CARD_BAG_TYPES[0]!)) & 1;
  return !!isOpen && ![...wornOf(actor).pieces].some(([other, card]) => other !== slot && card.id === id);
}

/** He is as strong as what he wears, and everybody sees his weapon. */
function refresh(player: Player): void {
  const weapon = wornOf(player.actor).pieces.get(0)!;
  player.hero.change({ [Prop.CREATURE_WeaponId]: weapon.id, [Prop.ACTOR_MaxBullets]: shotsOf(weapon) });
  const look = weaponLook(player.actor);
  if (look !== propertyOf(player.actor, Prop.DressUpWeapon)) player.hero.change({ [Prop.DressUpWeapon]: look });
  strengthen(player.actor);
}

/** What the player wears. */
export const equip9 = system(
  9,
  ALWAYS,
  {
    c_take_on_equip_1(player, { pos, series }) {
      const { actor } = player;
      const piece = findItem(actor, StdItemType.getBagType(pos), series);
      if (!piece || !isFit(player, pos, piece)) return;
      liftPiece(actor, piece);
      const { pieces } = wornOf(actor);
      const former = pieces.get(pos);
      pieces.set(pos, piece);
      // The client moves the piece itself. It compares the two before the former one is back in the bag.
      if (former) player.send(gameProto.s_take_off_equip_3, { pos });
      player.send(gameProto.s_take_on_equip_2, { pos, series: piece.series });
      if (former) layPiece(actor, former);
      refresh(player);
      if (isWeapon(pos)) wake(player);
      const kind = ITEMS.get(piece.id)!.type;
      if (isGod(kind)) count(actor, achieve_TakeRelic, kind);
      else if (isElementEquip(kind)) count(actor, achieve_TakeOnElementEquip, kind);
      else if (!isSoulCard(kind)) count(actor, achieve_TakeOnEquip, kind);
    },

    c_take_off_equip_2(player, { pos }) {
      const { pieces } = wornOf(player.actor);
      const piece = pieces.get(pos);
      // Nobody goes without a weapon.
      if (!piece || isWeapon(pos) || roomIn(player.actor, bagTypeOf(piece.id)) <= 0) return;
      pieces.delete(pos);
      player.send(gameProto.s_take_off_equip_3, { pos });
      layPiece(player.actor, piece);
      refresh(player);
    },
  },
  {
    enter(player) {
      // A worn soul card has its slot where weapons have their bullets.
      const items = [...wornOf(player.actor).pieces].map(([slot, item]) =>
        isSoulCard(slot) ? { ...item, bullets: slot } : item,
      );
      player.send(gameProto.s_equip_list_1, { items });
    },
  },
);
