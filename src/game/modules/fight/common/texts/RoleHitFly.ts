/*
 * Translates outcomes of a fight into kinds of floating text and hands them to the unit concerned.
 * Each method is static and keeps nothing. It only picks the type and passes along a number, or 0
 * with an icon or words.
 */
import { gameProto } from '#proto';
import type { Unit } from '../../../../unit/base/Unit';
import { DamageType } from '../../../../unit/fight/DamageType';
import { FloatingTextType as Text } from '../../../../unit/fight/FloatingTextType';

const { CritType, EntityState } = gameProto.enum_def;

/** What a blow of such a kind is called. */
const KINDS: Readonly<Record<number, Text>> = {
  [CritType.emCT_Crit]: Text.crit,
  [CritType.emCT_CounterAtk]: Text.counterAtk,
  [CritType.emCT_DoubleHit]: Text.doubleHit,
  [CritType.emCT_Seckilll]: Text.seckilll,
  [CritType.emCT_DuangKill]: Text.DuangKill,
  [CritType.emCT_FirstAttack]: Text.firstAttack,
};

/** Lets the results of a fight rise from whom they concern. */
export class RoleHitFly {
  static onEffectDamage(unit: Unit, kind: number, value: number, element: DamageType): void {
    // A dodge and a block have no number worth showing, so `value` is dropped. Kinds that are
    // missing from `KINDS` rise as a plain loss of health.
    if (kind === CritType.emCT_Dodge) unit.fly(Text.miss, 0, DamageType.None);
    else if (kind === CritType.emCT_ShieldKill) unit.fly(Text.withIcon, 0, DamageType.None, '', '格挡');
    else unit.fly(KINDS[kind] ?? Text.hp, value, element);
  }
  static onEffectRecovery(unit: Unit, value: number, isStolen: boolean): void {
    // Both look alike, but as separate types they are counted and queued apart.
    unit.fly(isStolen ? Text.suck : Text.heal, value, DamageType.None);
  }
  static buff(unit: Unit, icon: string, name: string): void {
    unit.fly(Text.buff, 0, DamageType.None, icon, name);
  }
  static stateChange(unit: Unit, state: number, text: string): void {
    // The kind for a stolen soul has a word of its own in `TEXT_KINDS`, while other states depend
    // on `text`.
    const isStolen = state === EntityState.esStateSoulStolen;
    unit.fly(isStolen ? Text.soulStolen : Text.onlyText, 0, DamageType.None, '', text);
  }
  static attributeChange(unit: Unit, icon: string, name: string, percent: number | null): void {
    // Ten thousand units make one percent: 12500 is written as "1.25%". Only null leaves the
    // number out, so 0 still gives "0.00%".
    const text = percent === null ? name : `${name}${(percent / 10_000).toFixed(2)}%`;
    unit.fly(Text.withIcon, 0, DamageType.None, icon, text);
  }
}
