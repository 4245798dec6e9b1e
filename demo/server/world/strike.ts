/*
 * Works out a single hit between two fighters and reports it. The dodge is thrown first and ends
 * everything if it succeeds. Otherwise a critical throw, bonuses, reductions and defence lead to
 * one damage figure, which the target suffers and from which the attacker's stolen health is
 * taken.
 */
import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { BUFF } from '../../tables/fight/buffKinds';
import { blow, CRITICAL } from '../hero/strength';
import type { Fighter } from './Fighter';

const { CritType } = gameProto.enum_def;

/** All other blows are a little softer, so that the journey's numbers hold. */
const HARDER = 2;
/**
 * Evens out the average at the basic critical chance. With a chance of 0.25 this would be 0.8, and
 * 0.75 × 0.8 + 0.25 × 1.6 is 1 again.
 */
const USUAL = 1 / (1 + CRITICAL * (HARDER - 1));
/** Whatever somebody wears, this much gets through. */
const LEAST = 0.2;
const BOSS = 3;

interface Blow {
  /** Of the attack. */
  readonly percent: number;
  readonly effect: number;
  /** Of the damage, from 1; 0 without. */
  readonly element?: number;
}

const isLucky = (chance: number): boolean => Math.random() < chance;

/** What comes of it when somebody is hit. Gives the damage. */
export function strike(by: Fighter, target: Fighter, { percent, effect, element = 0 }: Blow, now: number): number {
  const skillEff_Id = effect;
  const { handle } = target;
  // The difference may be negative; then nobody dodges, as a throw is at least 0.
  if (isLucky(target.rate(Attr.attrDodge) - by.rate(Attr.aIgnoreDodge))) {
    const dodge = { handle, type: CritType.emCT_Dodge, skillEff_Id };
    by.hear(gameProto.s_damage_other_val_1, dodge);
    target.hear(gameProto.s_damage_other_val_1, dodge);
    return 0;
  }
  const isCritical = isLucky(CRITICAL + by.rate(Attr.attrCrit) - target.rate(Attr.aIgnoreCrit));
  const luck = isCritical ? HARDER + by.rate(Attr.aCritValueRate) : 1;
  // Bonuses are added up before they multiply the blow, so two of 0.5 give 2, not 2.25. Element 1
  // reads the first attribute of each row, hence the minus one.
  const more =
    1 +
    by.buffs.power(BUFF.attack) / 100 +
    by.rate(Attr.aDamagePower) +
    by.rate(Attr.aDamageAddRate) +
    target.fears(element) +
    (element ? by.rate(Attr.aPhysicalDamage + element - 1) + by.rate(Attr.aTypeSkillDmgAdd1 + element - 1) : 0) +
    (target.rank ? by.rate(Attr.a2MonDamageAdd) : 0) +
    (target.rank === BOSS ? by.rate(Attr.aHitBoss) : 0);
  const less = 1 - target.rate(Attr.aDamageReduceRate) - target.buffs.power(BUFF.tough) / 100;
  const factor = USUAL * luck * more * Math.max(LEAST, less);
  const defence = target.strength.defence * Math.max(0, 1 - by.rate(Attr.aIgnorDefenceRate));
  // Everything after this uses what absorb leaves over, including the health stolen.
  const damage = target.buffs.absorb(blow(by.strength.attack, defence, percent * factor));
  const type = isCritical ? CritType.emCT_Crit : CritType.emCT_None;
  by.hear(gameProto.s_damage_other_val_1, { handle, val: damage, type, skillEff_Id });
  target.suffer(damage, by, now);
  const stolen = Math.round(damage * by.rate(Attr.attrSuckHp));
  if (stolen) {
    by.heal(stolen);
    by.hear(gameProto.s_damage_other_val_1, { handle: by.handle, val: stolen, type: CritType.emCT_SuckBlood });
  }
  return damage;
}
