import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Actor } from '../accounts/Accounts';
import { powersOf } from './elements';
import type { Goods } from './goods';
import { change, playerOf } from './presence';
import { rateOf, ratesOf } from './rates';
import { CRITICAL, type Strength, strengthOfHero } from './strength';

// A hero's numbers: what he can do, and what he has.

const {
  CREATURE_HP,
  CREATURE_MAXHP,
  CREATURE_MAXMP,
  CREATURE_ATTACK,
  CREATURE_DEFENCE,
  CREATURE_MovePixel,
  CREATURE_AttackSpeed,
  CREATURE_MP_RENEW,
  CurBattle,
  Old_Prop,
  ValBegin,
} = CFG_PropId_Const;

/** These have formulas of their own. */
const BODY = new Set<number>([
  CREATURE_MAXHP,
  CREATURE_MAXMP,
  CREATURE_ATTACK,
  CREATURE_DEFENCE,
  CREATURE_MovePixel,
  CREATURE_AttackSpeed,
  CREATURE_MP_RENEW,
]);
export const MANA = 100;
/** Seconds in which all of it comes back: who casts each skill as soon as it has cooled down spends about as much. */
const MANA_SECONDS = 8;
/** Pixels of a step. */
export const PACE = 60;

/** What a point of attack, defence and health adds to the power by which heroes are compared. */
const POWER = new Map(rowsOf(tables, 'CFG_BuffType').map(({ id, scorePoint }) => [id, scorePoint]));
export const powerOf = ({ attack, defence, health }: Strength): number =>
  attack * POWER.get(Attr.aAttackAdd)! + defence * POWER.get(Attr.aDefenceAdd)! + health * POWER.get(Attr.aMaxHpAdd)!;

/** What his screen shows besides his strength: chances and shares. */
const RATES = rowsOf(tables, 'CFG_PropId').filter(({ id, attrSort }) => attrSort && !BODY.has(id));
const shownRates = (rate: ReturnType<typeof ratesOf>) =>
  Object.fromEntries(
    RATES.map(({ id, attrId }) => {
      const own = attrId === Attr.attrCrit ? CRITICAL : 0;
      return [id, Math.round((own + rate(attrId)) * 10_000)];
    }),
  );

/** How strong he is now, as the game's numbers say it. */
export function bodyOf(actor: Actor) {
  const strength = strengthOfHero(actor);
  const { attack, defence, health } = strength;
  const rate = ratesOf(actor);
  const numberOf = (attribute: Attr): number => Math.round(rate(attribute) * 10_000);
  const mana = MANA + numberOf(Attr.aMaxMpAdd);
  return {
    [CREATURE_ATTACK]: attack,
    [CREATURE_DEFENCE]: defence,
    [CREATURE_MAXHP]: health,
    [CREATURE_MAXMP]: mana,
    [CREATURE_MP_RENEW]: Math.ceil(mana / MANA_SECONDS) + numberOf(Attr.aRecoverMpPerSec),
    [CurBattle]: Math.round(powerOf(strength)),
    ...powersOf(actor),
    ...shownRates(rate),
  };
}

/** How fast he is on foot, as long as nothing hinders him. */
export const paceOf = (actor: Actor): number => Math.round(PACE * (1 + rateOf(actor, Attr.aMoveSpeedPower)));

/** Something that makes him strong has changed. */
export function strengthen(actor: Actor): void {
  const body = bodyOf(actor);
  change(actor, { ...body, [CREATURE_HP]: Math.min(propertyOf(actor, CREATURE_HP), body[CREATURE_MAXHP]!) });
  const pace = paceOf(actor);
  if (pace === propertyOf(actor, CREATURE_MovePixel)) return;
  actor.properties.set(CREATURE_MovePixel, pace);
  playerOf(actor)?.hero.showState();
}

export const propertyOf = ({ properties }: Actor, property: CFG_PropId_Const): number => properties.get(property) ?? 0;

/** Money, and whatever else is one of a hero's numbers. */
export const numbers: Goods = {
  count: (actor, { type }) => propertyOf(actor, type),
  give: (actor, { type, count }) => changeBy(actor, type, count),
  take: (actor, { type, count }) => changeBy(actor, type, -count),
};

function changeBy(actor: Actor, type: CFG_PropId_Const, count: number): void {
  // These are kinds of things. A number of that name would never be seen again.
  if (type > Old_Prop && type < ValBegin) throw new Error(`No part of the game keeps goods of kind ${type}.`);
  change(actor, { [type]: propertyOf(actor, type) + count });
}
