/*
 * Decides by camp, or between two heroes by team, guild and the first one's mode, whether units
 * are friends or enemies. `isOnSide` answers for one side at a time, so a no to one isn't a yes to
 * the other: a mode without a case gives no to both, save for friends of the same team.
 */
import { gameProto } from '#proto';
import { UnitType } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { SkillTargetType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';

const { pk_All, pk_Guild, pk_Team, pk_Cross } = gameProto.enum_def.PkMode;

const ONLY_HEROES = [UnitType.Hero] as const;
const EVERYBODY = [UnitType.Hero, UnitType.Monster, UnitType.Pet] as const;

/** Who fights whom. */
export class RoleCamp {
  static getOtherUnitType(unitType: UnitType): readonly UnitType[] {
    return unitType === UnitType.Monster ? ONLY_HEROES : EVERYBODY;
  }
}

const campOf = ({ data }: Unit): unknown => ('camp' in data ? data.camp : null);

/** Whether a unit is an enemy, or a friend, of another one. Between heroes, the first one's mode decides. */
export function isOnSide(caster: Unit, unit: Unit, side: SkillTargetType): boolean {
  const asEnemy = side === SkillTargetType.Enemy;
  // Two units without a camp both give null here and so count as friends.
  if (!caster.isHero() || !unit.isHero()) return asEnemy === (campOf(caster) !== campOf(unit));
  const { teamId: team, guildId: guild } = caster.data.acModel;
  const { teamId: otherTeam, guildId: otherGuild } = unit.data.acModel;
  if (team && !asEnemy && team === otherTeam) return true;
  switch (caster.data.getAttr(Prop.PkMode)) {
    case pk_All:
      // A caster of team 7 has a hero of team 9 as an enemy; without a team, every other hero is
      // one.
      return asEnemy ? (team ? team !== otherTeam : caster !== unit) : caster === unit;
    case pk_Guild:
      return asEnemy ? (team ? team !== otherTeam : guild !== otherGuild) : guild === otherGuild;
    case pk_Team:
      return asEnemy && team > 0 && team !== otherTeam;
    case pk_Cross:
      return true;
    default:
      return false;
  }
}
