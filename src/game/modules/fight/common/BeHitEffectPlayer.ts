/*
 * Turns a unit's states, buffs and numbers into pictures, flying texts and queued reports.
 * Pictures on the body are left to EffectDisplayManager, while those on the ground are kept here
 * by buff. States are found by polling: showRoleStateEffect reads their bits and compares them
 * with the set from its last run, so a change shows only when it is called again. Blows, flashes
 * and pulls are not played on the spot but handed to the unit with addBeHitReport.
 */
import { gameProto } from '#proto';
import { CFG_BuffType, CFG_StateType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { EffectSingleCase } from '../../../../framework/animator-effect/EffectSingleCase';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Buff } from '../../../unit/Buff';
import type { Unit } from '../../../unit/base/Unit';
import { DamageType } from '../../../unit/fight/DamageType';
import { FightLogger } from '../../../unit/fight/FightLogger';
import { fight, showRiding, type UnitEffects } from '../../../unit/fight/fight';
import { EffectBuff } from '../report/ISkillReport';
import { RoleAttack } from '../report/RoleAttack';
import { RoleShifting } from '../shift/RoleShifting';
import { EffectDisplayManager, isSeenOnBody } from './EffectDisplayManager';
import { RoleEffect } from './RoleEffect';
import { RoleHitFly } from './texts/RoleHitFly';

const { CritType, EntityState: State } = gameProto.enum_def;
const STATES = Prop.CREATURE_STATE;

/** Kinds of hits that name their element. */
const ELEMENTS: Readonly<Record<number, DamageType>> = {
  [CritType.emCT_Physics]: DamageType.Physical,
  [CritType.emCT_Fire]: DamageType.fire,
  [CritType.emCT_Ice]: DamageType.ice,
  [CritType.emCT_Sacred]: DamageType.light,
  [CritType.emCT_Dark]: DamageType.dark,
};
/** Whoever pulls somebody towards himself stops so many pixels before. */
const PULL_GAP = 30;
const PULL_TIME = 1000;

/** Of each unit: the states that it had when they were last looked at, and the pictures of its buffs on the ground. */
const known = new WeakMap<Unit, Set<number>>();
/**
 * Keyed by the gid of the buff. A null is a picture still loading, so the key alone says that it
 * is wanted.
 */
const grounds = new WeakMap<Unit, Map<number, Node | null>>();
const display = EffectDisplayManager.instance;

/** What the server has decided, made visible: states, buffs, numbers, blows, moves. */
export const BeHitEffectPlayer: UnitEffects = {
  showRoleStateEffect(unit) {
    const { acModel } = unit.data;
    const before = known.get(unit);
    const now = new Set<number>();
    for (const row of CFG_StateType.getList()) {
      const { id, effect, showTips, desc } = row;
      const isOn = acModel.getBitStatus(STATES, id);
      if (isOn) now.add(id);
      // Runs at every look, whether the state has changed or not, so a reaction must bear being
      // repeated with the same isOn. The pull depends on this to go on.
      REACTIONS[id]?.(unit, isOn);
      // A state that is off loses its picture if it was on before, or if nothing is known yet.
      // With 3 alone in the earlier set, 3 is removed once it is off, and 5, off both times, is
      // left alone.
      if (effect && isOn) display.add(unit, row, false);
      else if (effect && before?.has(id) !== false) display.removeEffect(unit, id, false);
      // States found at the first look are not announced, since they may have begun long before.
      if (isOn && before && !before.has(id) && showTips) RoleHitFly.stateChange(unit, id, desc);
    }
    known.set(unit, now);
  },

  // Numbers

  handleFlyText(unit, kind, value, _critValue, effectId) {
    if (kind === CritType.emCT_SuckBlood || kind === CritType.emCT_recvHp)
      return RoleHitFly.onEffectRecovery(unit, value, kind === CritType.emCT_SuckBlood);
    // The kind of hit decides first, then the element of the skill effect; an unknown effect
    // without such a kind counts as None.
    const element = ELEMENTS[kind] ?? CFG_SkillEffect.getOrNull(effectId)?.attType ?? DamageType.None;
    RoleHitFly.onEffectDamage(unit, kind, value, element);
  },
  handleAttributeChange(unit, attribute, value) {
    const row = CFG_BuffType.getOrNull(attribute);
    if (row) RoleHitFly.attributeChange(unit, row.icon, row.name, row.showType === 1 ? value : null);
  },

  // Buffs

  addBuffEffect(unit, buff, isNew) {
    const { buffCfg } = buff;
    if (!buffCfg || buffCfg.state_params?.length) return;
    if (buffCfg.showTips && isNew) RoleHitFly.buff(unit, buffCfg.icon, buffCfg.name);
    this.showBuffEffect(unit, buff, true);
  },
  showBuffEffect(unit, buff, isShown) {
    const { buffCfg, gid } = buff;
    if (!buffCfg || !isSeenOnBody(buffCfg)) return;
    // The picture is found by the id of the buff's row, not by its gid. A buff that has already
    // ended is taken away even when asked to be shown.
    if (!isShown || buff.isEnd()) return display.removeEffect(unit, buffCfg.id, true);
    FightLogger.log(() => `添加buff效果 ${gid} ${buffCfg.desc}`);
    display.add(unit, buffCfg, true);
  },
  showBuffMapEffect(unit, buff, isShown) {
    const path = buff.buffCfg?.mapEffect;
    if (!path) return;
    let shown = grounds.get(unit);
    if (!shown) grounds.set(unit, (shown = new Map()));
    // Asks for the key, not the node: a picture that is still loading must not be loaded twice.
    if (isShown && !shown.has(buff.gid)) void showOnGround(unit, buff, path, shown);
    else if (!isShown) {
      EffectSingleCase.instance.put(shown.get(buff.gid));
      // Without its key, a load still under way finds itself unwanted and gives its node back.
      shown.delete(buff.gid);
    }
  },

  clearStateEffect(unit) {
    display.clearEffects(unit, false);
    // The next look then counts as a first one, without tips.
    known.delete(unit);
  },
  clearBuffEffect(unit) {
    display.clearEffects(unit, true);
    for (const node of grounds.get(unit)?.values() ?? []) EffectSingleCase.instance.put(node);
    grounds.delete(unit);
  },
  // What is known of the states and the pictures on the ground both stay, so states that last are
  // not announced again afterwards.
  clearVisibleBodyEffects(unit) {
    display.clearEffects(unit, false);
    display.clearEffects(unit, true);
  },
  refreshVisibleEffects: (unit) => display.refresh(unit),

  // Blows and moves: each unit shows them in its next frame

  showBeHitFromBuff(unit, buffId) {
    unit.addBeHitReport({ target: unit, effect: Object.assign(new EffectBuff(), { target: unit, buffId }) });
  },
  showBeHitFromEffectCfg(unit, effectId) {
    const row = CFG_SkillEffect.getOrNull(effectId);
    if (row) unit.addBeHitReport({ target: unit, effect: RoleAttack.skill(null, unit, null, row) });
  },
  setRoleFlash(unit, target, duration, distance) {
    unit.addBeHitReport({ target: unit, effect: RoleShifting.flash(unit, target, duration, distance) });
  },
};

async function showOnGround(unit: Unit, buff: Buff, path: string, shown: Map<number, Node | null>): Promise<void> {
  FightLogger.log(() => '添加buff地图效果');
  shown.set(buff.gid, null);
  const node = await RoleEffect.showMapEffect({ x: unit.data.x, y: unit.data.y }, `${path}/${path}`);
  // The wait may outlast the buff, the unit or the map itself: after clearBuffEffect the unit has
  // no map or a new one, which is why the map is compared too.
  const isWanted = grounds.get(unit) === shown && shown.has(buff.gid) && !unit.isDie() && !buff.isEnd();
  if (node && isWanted) return void shown.set(buff.gid, node);
  EffectSingleCase.instance.put(node);
  // After a failed load the key must go, or later calls would take the picture for present.
  shown.delete(buff.gid);
}

// What a state does besides being seen

const stop = (unit: Unit, isOn: boolean): void => {
  if (isOn && unit.isMainPlayer()) (unit as MyPlayer).stopMoveAndSendToServer();
};

/**
 * Called for on and off alike. Those that take only the unit have it work out its look anew in
 * both cases.
 */
const REACTIONS: Readonly<Record<number, (unit: Unit, isOn: boolean) => void>> = {
  [State.esStateRide]: showRiding,
  [State.esStateMockery](unit, isOn) {
    if (!unit.isMainPlayer()) return;
    stop(unit, isOn);
    fight.auto.onMocked(isOn);
  },
  [State.esStateMoveForbid]: stop,
  [State.esStateHide]: (unit) => unit.setOpacity(),
  [State.esAbsorbed](unit, isOn) {
    if (isOn && unit.isMainPlayer()) pullTowards(unit);
  },
  [State.esStateAttachment](unit, isOn) {
    stop(unit, isOn);
    if (isOn && unit.isMainPlayer() && fight.auto.isAutoAttacking) fight.auto.stopAutoAttack(false);
    unit.setOpacity();
  },
  [State.esStateInMonsterState]: (unit) => unit.setShowdowVisible(),
};

/** A step at a time, as long as the state lasts. */
function pullTowards(unit: Unit): void {
  const { pos, absorbDeltaMs } = unit.data.absorbData;
  if (!pos) return;
  const { x, y } = unit.position;
  const distance = Math.hypot(pos.x - x, pos.y - y);
  // At the very spot there is no direction, and the division below would give NaN.
  if (!distance) return;
  const pixels = unit.data.acModel.getPropValueAsNumber(Prop.CREATURE_MovePixel) || PULL_GAP;
  // The pixels are covered in absorbDeltaMs and scaled to a second: 100 in 500 ms make a step of
  // 200. Without a time the step is endless, and the pull goes straight to the gap.
  const step = absorbDeltaMs > 0 ? (pixels * 1000) / absorbDeltaMs : Infinity;
  // A step that would end inside the gap is cut to its edge. With a step of 200, a unit 500 away
  // moves 200, but one 220 away moves 190 and stops at 30.
  const way = step >= distance || distance - step < PULL_GAP ? distance - PULL_GAP : step;
  const target: Point = { x: x + ((pos.x - x) * way) / distance, y: y + ((pos.y - y) * way) / distance };
  const effect = RoleShifting.move(unit, target, PULL_TIME);
  effect.sendMove = true;
  unit.addBeHitReport({ target: unit, effect });
}
