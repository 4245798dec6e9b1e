import { gameProto } from '#proto';
import { UnitType } from '../../../../config/GameDefine';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { MapManager } from '../../../map/MapManager';
import { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { DetectionCircle } from '../search/DetectionCircle';
import { middleOf } from '../search/middleOf';
import { RoleCamp } from '../search/RoleCamp';
import { RoleSelector } from '../search/RoleSelector';
import { isAlive, LockTargetController } from './LockTargetController';

// Whom a hero fights who fights by himself.

const { enPowderBucket, enStaticObject, enGatherMonster } = gameProto.enum_def.EntityType;
/** What stands there to be gathered, blown up or looked at. */
export const NO_ENEMIES = [enPowderBucket, enStaticObject, enGatherMonster];
const MOST = 99;

export const isWithin = (hero: Unit, unit: Unit, radius: number): boolean =>
  !unit.isDie() && DetectionCircle.isCircle(unit.getCollisionBox(), radius, middleOf(hero));
const isBoss = ({ data }: Unit): boolean => data instanceof VoMonster && data.isBoss;

const tauntedBy = ({ data }: Unit): string => data.mockeryData.handler ?? '';

/** Who taunts him, the player's target, or else the one to whom he is on his way. */
export const getCurrentTarget = (hero: Unit, pursued: Unit | null): Unit | null =>
  [MapManager.curMap?.getEntityByHandle(tauntedBy(hero)), LockTargetController.instance.target, pursued].find(
    isAlive,
  ) ?? null;

/** He didn't choose that one himself: he goes there, whoever stands in his way. */
export const isGiven = (hero: Unit, { data }: Unit): boolean =>
  [tauntedBy(hero), LockTargetController.instance.strongLockTargetHandlerId].includes(data.handler);

/** Somebody within a skill's reach; with `isWidened`, and if nobody is there, farther away as well. */
export function searchNewTarget(hero: Unit, radius: number, isWidened = false): Unit | null {
  const widest = searchRange();
  return doSearch(hero, radius) ?? (isWidened && widest > radius ? doSearch(hero, widest) : null);
}
export const searchRange = (): number => CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_search_range) ?? 0;

/** A boss before all others, who come in the order that the player prefers. */
function doSearch(hero: Unit, radius: number): Unit | null {
  const found = search(hero, radius);
  return found.find(isBoss) ?? found[0] ?? null;
}

/** Whoever is closest to him, of those who are nearer than his target. */
export function findNearerTarget(hero: Unit, target: Unit, radius: number): Unit | null {
  const middle = middleOf(hero);
  const far = ({ position }: Unit): number => Math.hypot(position.x - middle.x, position.y - middle.y);
  const others = search(hero, radius).filter((unit) => unit !== target && far(unit) < far(target));
  return others.sort((a, b) => far(a) - far(b))[0] ?? null;
}

/** Outside of dungeons he leaves other players alone. */
function search(hero: Unit, radius: number): readonly Unit[] {
  const param = new SearchParam(hero);
  const isDungeon = (MapManager.curMap?.fbId ?? 0) > 0;
  param.rangeArgs = [SkillRangeWay.Circle, radius];
  param.origin = param.selfPosition = middleOf(hero);
  param.unitType = isDungeon ? RoleCamp.getOtherUnitType(hero.data.unitType) : [UnitType.Monster];
  param.limitNum = MOST;
  param.skillTargetType = SkillTargetType.Enemy;
  param.excludeEntityType = NO_ENEMIES;
  return RoleSelector.search(param) ?? [];
}
