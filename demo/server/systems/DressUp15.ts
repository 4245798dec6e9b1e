/*
 * Raises the stars of looks, puts looks on and takes them off. One message serves all three, and
 * its type picks the function from ACTIONS. Stars and the looks of weapons are rows of the actor,
 * while other looks are properties of the hero.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { propertyOf, strengthen } from '../hero/body';
import type { Player } from '../hero/Player';
import { renewPrivileges } from '../hero/privilege';
import { rowOf, setRow } from '../hero/records';
import { addOwnClothes, LOOKS, owns, starOf, weaponLook } from '../hero/wardrobe';
import { isAlive, system } from './system';

const { ADT_DressUpData, ADT_WeaponDress } = gameProto.enum_def.ActorDataType;
const NONE = 0;
const WEAPON = 2;
/** Where a hero wears each kind of looks. Weapons wear their own. */
const PLACES: Readonly<Record<number, Prop>> = { 1: Prop.DressUpHero, 3: Prop.DressUpHead, 4: Prop.TitleId };

/** The first star makes it his own. */
function raiseStar(player: Player, id: number): void {
  // Without a row the star is 0, so the first raise pays for star 1. Past the last star starOf
  // finds nothing, and nothing is paid.
  const star = rowOf(player.actor, ADT_DressUpData, id)?.lv ?? 0;
  const next = starOf(id, star + 1);
  if (!next || !player.pay(next.consume)) return;
  setRow(player.actor, ADT_DressUpData, id, 0, { lv: star + 1 });
  strengthen(player.actor);
  renewPrivileges(player.actor);
}

function wear(player: Player, id: number): void {
  const look = LOOKS.get(id);
  if (!look || !owns(player.actor, id)) return;
  // The owner of such a look is a weapon, and it needn't be the one in his hand.
  if (look.type === WEAPON) dressWeapon(player, look.owner, id);
  // Clothes fit only the hero for whom they were made.
  else if (!look.owner || look.owner === propertyOf(player.actor, Prop.HeroId))
    player.hero.change({ [PLACES[look.type]!]: id });
}

function takeOff(player: Player, id: number): void {
  const look = LOOKS.get(id);
  if (!look) return;
  if (look.type !== WEAPON) {
    const place = PLACES[look.type]!;
    // Only the look that is worn there is cleared, so a late request can't strip him of another
    // one.
    if (propertyOf(player.actor, place) === id) player.hero.change({ [place]: NONE });
  } else if (rowOf(player.actor, ADT_WeaponDress, look.owner)?.val === id) dressWeapon(player, look.owner, NONE);
}

function dressWeapon(player: Player, weapon: number, look: number): void {
  setRow(player.actor, ADT_WeaponDress, weapon, 0, { val: look });
  // Worked out after the row is stored, since the weapon just dressed may not be the one he holds.
  player.hero.change({ [Prop.DressUpWeapon]: weaponLook(player.actor) });
}

/**
 * The place in this list is the type in the message: 1 raises, 2 wears, 3 takes off. Type 0 and
 * unknown types do nothing.
 */
const ACTIONS = [null, raiseStar, wear, takeOff];

/** Other looks for heroes and weapons, followers, and titles. */
export const dressUp15 = system(
  15,
  FuncId.DressUp,
  { c_dress_up_msg_13: (player, { id, type }) => ACTIONS[type]?.(player, id) },
  { check: isAlive, enter: addOwnClothes },
);
