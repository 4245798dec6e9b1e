/*
 * Builds what others are shown of an actor, reading its numbers through propertyOf and leaving the
 * guild name empty if memberOf finds none. It also decides who counts as present: onlineIn joins
 * the playing actors with those of the residents and puts both through isOnline, which judges the
 * two kinds differently.
 */
import type { Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { accountOf, CAST, roleOf } from '../../residents/cast';
import { type Accounts, type Actor, shownName } from '../accounts/Accounts';
import { propertyOf } from './body';
import { memberOf } from './guilds';
import { isHere } from './residents';

// How others are told of a hero, whether somebody plays him or he is a resident.

export const summaryOf = (actor: Actor): Fields<gameProto.proto_common.actor_basic> => ({
  aid: actor.id,
  name: shownName(actor),
  lv: propertyOf(actor, Prop.CREATURE_LEVEL),
  emblemLv: propertyOf(actor, Prop.EmblemLevel),
  icon: { icon: propertyOf(actor, Prop.Icon), icon_frame: propertyOf(actor, Prop.IconFrame) },
  guild: memberOf(actor)?.name ?? '',
});
export const looksOf = (actor: Actor): Fields<gameProto.proto_common.actor_appear> => ({
  hero_id: propertyOf(actor, Prop.HeroId),
  weapon_id: propertyOf(actor, Prop.CREATURE_WeaponId),
  hero_appear: propertyOf(actor, Prop.DressUpHero),
  weapon_appear: propertyOf(actor, Prop.DressUpWeapon),
  title: propertyOf(actor, Prop.TitleId),
  head_up: propertyOf(actor, Prop.DressUpHead),
});

/**
 * A role whose account isn't found adds nothing.
 */
export const residentsOf = (accounts: Accounts): readonly Actor[] =>
  CAST.flatMap((role) => accounts.find(accountOf(role))?.actors ?? []);

export function isOnline(actor: Actor): boolean {
  const role = roleOf(actor.account.name);
  // The client must be playing this very actor: another hero of the same account is offline, and
  // without a client or player the comparison is false.
  return role ? isHere(role) : actor.account.client?.player?.actor === actor;
}
/** Everybody who is there now. */
export const onlineIn = (accounts: Accounts): readonly Actor[] =>
  [...accounts.playing, ...residentsOf(accounts)].filter(isOnline);
