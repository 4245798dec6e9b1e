import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { invasion } from '../../tables/adventure/invasion';
import { rulesIn } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { backAfter, serverSeconds } from '../clock';
import { propertyOf } from './body';
import { change } from './presence';
import { privilegeValue } from './privilege';

// Of the bosses that are worth most, only a few a day can be a hero's own.

const { PT_SoulCard1, PT_SoulCard2 } = gameProto.enum_def.PrivilegeType;
export const INVASION_RULES = rulesIn(invasion, 'CFG_ElementBossBase');

const HOUR = 3600;
const USUAL_MOST = 3;
const USUAL_HOURS = 8;

export interface ClaimKind {
  readonly left: Prop;
  /** When the next one comes, in server seconds; 0 while he has all. */
  readonly next: Prop;
  readonly most?: Prop;
  mostOf(actor: Actor): number;
  hoursOf(actor: Actor): number;
}
export const SOUL_CLAIMS: ClaimKind = {
  left: Prop.SoulCardBossLeftTimes,
  next: Prop.SoulCardBossNextAddTime,
  most: Prop.SoulCardBossMaxTimes,
  mostOf: (actor) => USUAL_MOST + privilegeValue(actor, PT_SoulCard1),
  hoursOf: (actor) => privilegeValue(actor, PT_SoulCard2) || USUAL_HOURS,
};
export const ELEMENT_CLAIMS: ClaimKind = {
  left: Prop.ElementBossLeftTimes,
  next: Prop.ElementBossNextAddTime,
  mostOf: () => INVASION_RULES.def_vest_tms,
  hoursOf: () => USUAL_HOURS,
};

/** What has come back since somebody last asked. Gives how many he has now. */
export function renewClaims(actor: Actor, kind: ClaimKind): number {
  const { left, next } = kind;
  const most = kind.mostOf(actor);
  const pause = kind.hoursOf(actor) * HOUR;
  const now = serverSeconds();
  const fromNow = backAfter(pause, now);
  const isNew = !actor.properties.has(left);
  let count = isNew ? most : propertyOf(actor, left);
  // Who has more room now begins to wait; who waits less than before waits no longer than that.
  let at = Math.min(propertyOf(actor, next) || fromNow, fromNow);
  for (; count < most && at <= now; at += pause) count++;
  const values = { [left]: count, [next]: count < most ? at : 0, ...(kind.most && { [kind.most]: most }) };
  const hasChanged = Object.entries(values).some(([property, value]) => propertyOf(actor, Number(property)) !== value);
  if (isNew || hasChanged) change(actor, values);
  return count;
}

export function spendClaim(actor: Actor, kind: ClaimKind): boolean {
  const count = renewClaims(actor, kind);
  if (count < 1) return false;
  change(actor, { [kind.left]: count - 1 });
  renewClaims(actor, kind);
  return true;
}
