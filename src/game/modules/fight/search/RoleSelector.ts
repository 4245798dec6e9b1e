/*
 * Turns a request, or the effect of a skill, into the units that it touches. `searchBySkill` and
 * `searchMultiTarget` build a `SearchParam` and hand it to `search`, which fills its gaps from the
 * user's settings and passes the units of the map to `searchByUnits`. There a unit has to get
 * through `isWanted`, the shape and `getIsUnattackable` before a `Ranking` takes it and keeps the
 * best up to the limit. For the player's own requests an ordering by class can follow. Null and an
 * empty list both mean that nobody was found, so callers have to take either.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import { markup } from '../../../../engine/parts/markup';
import { MapManager } from '../../../map/MapManager';
import { FightUtils } from '../../../skill/FightUtils';
import { SearchCondition, SearchParam } from '../../../skill/SearchParam';
import {
  HitPosType,
  SkillDamageType,
  SkillRangeWay,
  SkillSelectType,
  SkillTargetType,
} from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { VoHero } from '../../../unit/VoHero';
import { VoMonster } from '../../../unit/VoMonster';
import { VoPet } from '../../../unit/VoPet';
import type { Aim } from '../report/ISkillReport';
import { getBuffRangeScale, getChargeScaleFactor } from './effectScale';
import { middleOf } from './middleOf';
import { outline } from './outline';
import { Ranking } from './Ranking';
import { isOnSide, RoleCamp } from './RoleCamp';
import { isInShape, reachOf } from './shape';

const { enPet, enGatherMonster, enStaticObject } = gameProto.enum_def.EntityType;
const { esMonsterWarning, esStateSuperman, esStateSoulChain, esStateAttachment } = gameProto.enum_def.EntityState;
/**
 * The soul chain isn't among these: it only turns away skills that would link the unit again, in
 * `lockTargetSkillCanSelectUnit`.
 */
const UNTOUCHABLE = [esMonsterWarning, esStateSuperman, esStateAttachment] as const;

/** What the player can put first: bosses, heroes, and everybody else. */
const CLASSES: Readonly<Record<number, (unit: Unit) => boolean>> = {
  1: ({ data }) => data instanceof VoMonster && data.isBoss,
  2: ({ data }) => data instanceof VoHero,
  3: () => true,
};
/** What friendly skills look for. All others go by what the player prefers. */
const CONDITIONS: { readonly [Select in SkillSelectType]?: SearchCondition } = {
  [SkillSelectType.Low_HP]: SearchCondition.lowestHp,
  [SkillSelectType.Low_HP1]: SearchCondition.lowestHp1,
  [SkillSelectType.Death]: SearchCondition.death,
};

/** None from a place to itself: then each shape has one of its own. */
function directionOf(from: Point, to: Point): Point | null {
  const [x, y] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(x, y);
  // From (0, 0) to (30, 40) the length is 50 and the result (0.6, 0.8). A length of zero would
  // give NaN in both parts, hence the null.
  return length ? { x: x / length, y: y / length } : null;
}

/** Finds out whom something touches. The client decides this; the server decides what it does to them. */
export class RoleSelector {
  static readonly getChargeScaleFactor = getChargeScaleFactor;
  static readonly getBuffRangeScale = getBuffRangeScale;

  /** Nothing if there is nobody. What the request leaves open is filled in. */
  static search(param: SearchParam, ignorePriority = false): Unit[] | null {
    const { userInfo } = App.UserController;
    // The gaps are filled in the caller's own object, so a request that is used again keeps the
    // origin, condition and side of its first search.
    param.origin ??= param.casterPoint;
    param.selfPosition ??= param.casterPoint;
    param.condition ||= userInfo.priorityTarget;
    param.skillTargetType ||= SkillTargetType.Enemy;
    const { curMap: map } = MapManager;
    if (!param.limitNum) return [];
    if (!map?.mainPlayer || !param.origin) return null;
    const units = map.entityMap.values();
    const isPlayer = param.casterId === map.mainPlayer.data.handler;
    if (ignorePriority || !isPlayer || !userInfo.priorityTargetChecked) return RoleSelector.searchByUnits(param, units);
    // Limit and reach are lifted on a copy, since a cut before the classes are sorted could lose
    // the preferred ones. With a limit of 1, a monster at 50 would push out a boss at 200, though
    // bosses may come first. The caller's limit is applied after the sorting.
    const everybody = Object.assign(param.clone(), { limitNum: Infinity, selfDisCheck: false });
    const found = RoleSelector.searchByUnits(everybody, units) ?? [];
    const order = userInfo.priorityTargetArr;
    const first = RoleSelector.sortUnitsByPriorityTarget(found, order, userInfo.priorityTarget, param.origin);
    return first.length ? first.slice(0, param.limitNum) : null;
  }

  /** Those of the units that the request asks for, in its order. */
  static searchByUnits(param: SearchParam, units: Iterable<Unit>): Unit[] | null {
    const { origin, selfPosition, limitNum, selfDisCheck, casterId } = param;
    const condition = param.condition ?? SearchCondition.nearest;
    // The farthest are measured from where the caster stands, all others from where the shape
    // begins. The shape itself is tested from `origin` in both cases.
    const from = condition === SearchCondition.farthest ? selfPosition : origin;
    const caster = MapManager.curMap?.getEntityByHandle(casterId) ?? null;
    if (!from || !origin || !param.rangeArgs) return null;
    if (AppConfig.isDebug) {
      units = [...units]; // they may be gone through only once
      outline(
        param,
        origin,
        [...units].filter((unit) => isWanted(unit, param, caster)),
      );
    }
    // With `selfDisCheck` a unit exactly at the reach is already left out. When health decides,
    // the ranking ignores the reach.
    const ranking = new Ranking(condition, from, limitNum, selfDisCheck ? reachOf(param) : Infinity);
    for (const unit of units)
      if (isWanted(unit, param, caster) && isInShape(unit, param, origin) && !RoleSelector.getIsUnattackable(unit))
        ranking.add(unit);
    return ranking.units.length ? ranking.units : null;
  }

  // The order that the player prefers

  /** Everybody once, class by class. */
  static sortUnitsByPriorityTarget(
    units: readonly Unit[],
    classes: readonly number[],
    condition: SearchCondition,
    origin: Point,
  ): Unit[] {
    // Whoever is taken by one class leaves the set, so a boss listed under 1 doesn't come again
    // under 3, which fits everybody. Taking out the current unit doesn't disturb the walk through
    // a Set.
    const left = new Set(units);
    // The order [2, 3] gives heroes first, then bosses mixed with the rest. A list without 3
    // leaves out those who fit none of its classes, and an unknown number fits nobody. The
    // condition ranks only within a class.
    return (classes.length ? classes : [1, 2, 3]).flatMap((kind) => {
      const ranking = new Ranking(condition, origin, Infinity);
      for (const unit of left) {
        if (!CLASSES[kind]?.(unit)) continue;
        left.delete(unit);
        ranking.add(unit);
      }
      return ranking.units;
    });
  }

  // Who may be touched

  /** Whether the unit is on such a side, seen from the caster. */
  static checkPKMode(casterHandle: string, unit: Unit, side: SkillTargetType): boolean {
    const caster = MapManager.curMap?.getEntityByHandle(casterHandle);
    // A caster who is no longer on the map has neither friends nor enemies.
    return !!caster && isOnSide(caster, unit, side);
  }

  /** Nobody can hurt or help it. */
  static getIsUnattackable({ data }: Unit): boolean {
    if (data instanceof VoMonster) {
      const race = data.cfgMonster?.race;
      if (race === enStaticObject || race === enGatherMonster) return true;
    }
    if (data instanceof VoPet && CFG_Monster_Int.getOrNull(data.monsterId)?.entityType === enPet) return true;
    // Without any state the attribute is zero, and the single states needn't be asked.
    return data.getAttr(Prop.CREATURE_STATE) !== 0 && UNTOUCHABLE.some((state) => data.has(state));
  }

  /** Whether a skill that needs a target of its own can have this one. */
  static lockTargetSkillCanSelectUnit(unit: Unit, skill: VoSkill, player: Unit, showTip = false): boolean {
    if (!skill.isLockTargetSkill()) return true;
    if (skill.getSelectTypeIsSelfOrFirend() && skill.cfgSkill?.isPreSelectFriend()) {
      const { isAttachment, attachmentData, handler } = player.data;
      // The unit to which the player is attached is accepted at once, before its side or a soul
      // chain is looked at.
      if (skill.isAttachmentSkill() && isAttachment && attachmentData.handler === unit.data.handler) return true;
      if (!RoleSelector.checkPKMode(handler, unit, SkillTargetType.Friend)) return false;
    }
    const links = skill.cfgSkill?.effectList.some(
      (id) => CFG_SkillEffect.getOrNull(id)?.dmgType === SkillDamageType.LinkBar,
    );
    // One linking effect in the list is enough to refuse a unit that is already chained. Skills
    // without such an effect don't care about the chain.
    if (!links || !unit.data.has(esStateSoulChain)) return true;
    if (showTip) App.showTip(markup`目标已有${skill.cfgSkill?.name ?? ''}，不能重复施法。`);
    return false;
  }

  // Whom an effect touches

  /** `castPoint` is where the cast began. */
  static searchBySkill(
    effectId: number,
    caster: Unit,
    target: Aim | null,
    skill: VoSkill,
    castPoint: Point | null,
    _startTime = 0,
    chargeTime = 0,
    exclude: readonly Unit[] | null = null,
  ): Unit[] | null {
    const effect = CFG_SkillEffect.getOrNull(effectId);
    const side = effect?.targetType;
    // This stands before the checks below, so an effect on the caster himself needs no target.
    if (side === SkillTargetType.Self) return [caster];
    if (!effect || !target || !caster.isValidUnit()) return null;
    const isHostile = side === SkillTargetType.Enemy;
    if (!isHostile && side !== SkillTargetType.Friend && side !== SkillTargetType.FriendExcuteSelf) return null;

    const limitNum = effect.getTargetLimit();
    // A single nearest target is the one aimed at, so neither shape nor side is searched. If it is
    // no longer valid the answer is empty, and nobody else takes its place.
    if (effect.selectType === SkillSelectType.Nearest && limitNum === 1 && isUnit(target))
      return target.isValidUnit() ? [target] : [];
    const origin = originOf(effect, caster, target, skill, castPoint);
    if (!origin) return null;
    const param = new SearchParam(caster);
    const aim = isUnit(target) ? middleOf(target) : target;
    param.origin = origin;
    // Hostile shapes point from their own origin to the aim, friendly ones from the caster. If a
    // hostile shape begins at the aim itself, this is null and the shape uses its own direction.
    param.direction = directionOf(isHostile ? origin : caster.position, aim);
    param.rangeArgs = FightUtils.getRangeWayBySkillEffect(caster, effect);
    param.atkRange = skill.cfgSkill ? FightUtils.getAttackRangeByCfg(caster, skill.cfgSkill) : 0;
    const { charge = '', chargeEffect = '' } = skill.cfgSkill ?? {};
    // Both factors multiply: a charge of 1.5 and a buff of 1.2 make the shape 1.8 times as large.
    param.scale =
      getChargeScaleFactor(charge, chargeEffect, chargeTime)[0] *
      getBuffRangeScale(caster, effectId, isUnit(target) ? target : null);
    param.unitType = isHostile ? RoleCamp.getOtherUnitType(caster.data.unitType) : [UnitType.Hero];
    param.skillTargetType = side;
    // Only `Friend` lets the caster be found too. `isWanted` goes by this flag before it asks
    // about sides.
    param.excludeSelf = side !== SkillTargetType.Friend;
    param.excludeUnit = exclude;
    param.limitNum = limitNum;
    param.selfDisCheck = false;
    // Where the table has no condition, null lets `search` fill in the player's preference. The
    // one for `Death` also makes `isInCondition` look for the fallen instead of the living.
    if (!isHostile) param.condition = CONDITIONS[effect.selectType as SkillSelectType] ?? null;
    // Priority is ignored, so the classes that the player prefers don't change whom an effect
    // hits.
    return RoleSelector.search(param, true);
  }

  /** Everybody in rectangles that begin at the points and lead away from the caster. */
  static searchMultiTarget(
    effectId: number,
    caster: Unit,
    points: readonly Point[],
    { width, height }: { readonly width: number; readonly height: number },
  ): Unit[] {
    const effect = CFG_SkillEffect.getOrNull(effectId);
    if (!effect) return [];
    // Rectangles of neighbouring points can overlap; the set keeps a unit that lies in several
    // from being hit twice.
    const found = new Set<Unit>();
    for (const point of points) {
      const param = new SearchParam(caster);
      param.rangeArgs = [SkillRangeWay.Rect, width, height];
      // The limit holds for each point, not for the whole: three points with a limit of 5 can give
      // up to 15 units.
      param.limitNum = effect.getTargetLimit();
      param.skillTargetType = effect.targetType;
      param.selfDisCheck = false;
      param.origin = param.selfPosition = point;
      // A point right on the caster gives no direction, so its rectangle leads along positive y.
      param.direction = directionOf(caster.position, point) ?? { x: 0, y: 1 };
      for (const unit of RoleSelector.search(param) ?? []) found.add(unit);
    }
    return [...found];
  }
}

/** All that can be told without looking at shapes. */
function isWanted(unit: Unit, param: SearchParam, caster: Unit | null): boolean {
  if (!isOfKind(unit, param) || !unit.isValidUnit() || !isInCondition(unit, param)) return false;
  // Handles are compared, not objects, so a unit is also left out when the list holds another
  // object for it.
  if (param.excludeUnit?.some(({ data }) => data.handler === unit.data.handler)) return false;
  const { skillTargetType: side } = param;
  if (unit.data.handler === param.casterId) return !param.excludeSelf;
  // Without a side everybody passes. With one, a caster who can't be found on the map lets nobody
  // through.
  return !side || (!!caster && isOnSide(caster, unit, side));
}
function isOfKind({ data }: Unit, { unitType, subType, excludeEntityType }: SearchParam): boolean {
  if (unitType && !unitType.includes(data.unitType)) return false;
  if (subType !== null && data.subType !== subType) return false;
  // Race matters for monsters only; one without a configuration counts as race 0.
  return !excludeEntityType || !(data instanceof VoMonster) || !excludeEntityType.includes(data.cfgMonster?.race ?? 0);
}
/** Some look for the fallen, all others for the living. */
const isInCondition = (unit: Unit, { condition }: SearchParam): boolean =>
  condition === SearchCondition.death ? unit.isDie() : unit.data.getHp() > 0;

/** Where the shape of an effect begins. */
function originOf(
  { selectType, selectTypeHigh, targetType }: CFG_SkillEffect,
  caster: Unit,
  target: Aim,
  skill: VoSkill,
  castPoint: Point | null,
): Point | null {
  const isHostile = targetType === SkillTargetType.Enemy;
  // Without a cast point a hostile effect has no origin, and `searchBySkill` ends with null. A
  // friendly one falls back on the caster's place.
  if (selectType === SkillSelectType.SelfCastPos) return castPoint ?? (isHostile ? null : caster.position);
  if (selectType === SkillSelectType.Self || (selectType === SkillSelectType.Death && !isHostile))
    return skill.fromWeaponSlotIndex ? weaponOf(caster, skill.fromWeaponSlotIndex) : middleOf(caster);
  if (!isUnit(target)) return target;
  return selectTypeHigh && selectTypeHigh !== HitPosType.Foot ? middleOf(target) : target.position;
}

/** Where the weapon in a slot floats. */
function weaponOf({ data, position }: Unit, slot: number): Point | null {
  if (!(data instanceof VoHero)) return null;
  const slots = data.getMulWeaponKeys();
  // The layout depends on how many weapons there are, and the slot's index picks the place in it.
  // With slots [2, 5, 6], slot 5 takes the second of three places. A slot that isn't in the list
  // has index -1 and so no place, which gives null.
  const place = slots.length ? FightUtils.getMultiWeaponPos(slots.length)[slots.indexOf(slot)] : undefined;
  if (!place) return null;
  const item = FightUtils.getMultiWeaponItem(data.mulWeaponData.get(slot)?.item);
  const shift = FightUtils.getMultiWeaponPosOffset(item?.id ?? 0);
  // A hero at (100, 200), a place of (-30, -40) and a shift of (0, 5) put the weapon at (70, 165).
  return { x: position.x + place.x + shift.x, y: position.y + place.y + shift.y };
}
