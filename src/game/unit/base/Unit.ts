import { App } from '../../../App';
import { UnitAnim } from '../../../config/GameDefine';
import { GameEvent } from '../../../config/GameEvent';
import { Animation } from '../../../engine/components/Animation';
import { Skeleton } from '../../../engine/components/Skeleton';
import type { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { setEffect } from '../../../engine/parts/effects';
import { RigidBody } from '../../../engine/physics/RigidBody';
import { stopTweens, tween } from '../../../engine/tween/Tween';
import type { VoSkill } from '../../skill/VoSkill';
import { DamageType } from '../fight/DamageType';
import { FloatingTextType } from '../fight/FloatingTextType';
import { type BeHitReport, type CastOptions, type FloatingText, fight, type Skill } from '../fight/fight';
import type { InfoCom } from '../info/InfoCom';
import { MonsterType } from '../PlayerType';
import { VoMonster } from '../VoMonster';
import type { VoUnit } from '../VoUnit';
import type { HeroArrowCom, HeroProBar } from './attachments';
import { UnitSkills } from './UnitSkills';
import { UnitState } from './UnitState';

declare module '../../../config/GameEvent' {
  interface EventRecords {
    unit: Unit;
  }
}

const POWDER_BUCKET = 42;
/** A third white: more would hide a boss for half of the fight. */
const FLASH = 80;
/** Then it fades: after so many seconds so much is left. */
const FADING = [
  [0.1, 40],
  [0.25, 0],
] as const;
const KNOCK_BACK = 100;
const KNOCK_SECONDS = 0.2;

/**
 * Somebody or something on the map. The map makes its node, gives it the record, places it and calls `initInfo`; it
 * also removes it. What differs between kinds of units is a method that they override. Each of its layers is one idea: the
 * record (`Entity`), state and room (`UnitBody`), clips (`UnitMoves`), places on it (`UnitAnchors`), how much of it is drawn
 * (`UnitSight`), skills (`UnitSkills`), and here its surroundings, blows and death.
 */
export class Unit<Data extends VoUnit = VoUnit> extends UnitSkills<Data> {
  /** To whom the last blow that was shown belongs. */
  sourceTarget: Unit | null = null;
  /** How far the player looks for enemies. */
  selfBattleRange = 0;

  readonly beHitAnimator = fight.createHits(this as Unit);
  private texts: FloatingText | null = null;

  infoCom: InfoCom | null = null;
  skillInfoNode: Node | null = null;
  proBarNode: HeroProBar | null = null;
  arrowNode: HeroArrowCom | null = null;

  getInfoCom(): InfoCom | null {
    return this.infoCom;
  }

  // Life

  protected override onLoad(): void {
    this.effectNode ??= this.node.getChildByName('effect');
    this.effect2Node ??= this.node.getChildByName('effect2');
    this.effect3Node ??= this.body?.getChildByName('effect3') ?? null;
  }
  protected override start(): void {
    this.begin();
  }
  /** The state in which it appears. */
  protected begin(): void {
    this.state = UnitState.idle;
  }
  protected override update(_dt: number): void {
    this.beHitAnimator.checkAndRunBeHitReport();
    this.endAim(this.activeSkills.length > 0);
    this.updateHandPos();
  }
  protected override lateUpdate(): void {
    if (!this.isDie()) this.moveGroundMarks();
  }

  /** Makes what the unit still lacks of its surroundings. */
  initInfo(): void {
    if (!this.infoCom) this.createInfo();
    if (!this.skillInfoNode) this.createSkillInfo();
    if (!this.proBarNode) this.createProBar();
    if (!this.arrowNode) this.createArrow();
    if (!this.shadowNode) this.createShadowNode();
  }

  override removeSelf(): void {
    this.endSkills(this.activeSkills);
    this.sourceTarget = null;
    this.removeInfo();
    this.deleteShadow();
    this.deleteSelected();
    this.destroyLockTargetComp();
    this.skillLearned.clear();
    this.beHitAnimator.clear();
    this.texts?.destory();
    this.texts = null;
    if (this.proBarNode) this.proBarNode.node.active = false;
    this.arrowNode?.clear();
    fight.effects.clearStateEffect(this as Unit);
    fight.effects.clearBuffEffect(this as Unit);
    for (const node of [this.effectNode, this.effect2Node, this.effect3Node, this.beAttackNode]) stopEffect(node);
    this.hidePlaceholder();
    super.removeSelf();
  }

  private removeInfo(): void {
    this.infoCom?.destruct();
    if (this.infoCom?.node.isValid) this.infoCom.node.destroy();
    this.infoCom = null;
  }

  // What kinds of units add

  protected createInfo(): void {}
  protected createSkillInfo(): void {}
  protected createProBar(): void {}
  protected createArrow(): void {}
  protected createShadowNode(): void {}

  triggerQiPao(_kind: number, _delay?: number): void {}
  getNextPosition(): Point | null {
    return null;
  }
  getMultiWeaponNode(_slot: number): Node | null {
    return null;
  }
  /** `direction` leads from the weapon to its target. */
  mulWeaponUseSkill(_slot: number, _skill: VoSkill, _direction: Point, _options: CastOptions): Skill | null {
    return null;
  }
  getSearchEnemyParam(..._options: unknown[]): object | null {
    return null;
  }
  getSearchFriendParam(..._options: unknown[]): object | null {
    return null;
  }
  stopMove(_flag = false): void {}
  setFollow(_point: Point | null): void {}
  openCollision(): void {}
  onPreRiding(): void {}
  destructPreRiding(): void {}

  /** The server moves it there. A unit that can't walk remembers the place. */
  setServerMoveTarget(target: Point, _speed: number, _arrivalTime: number): void {
    this.data.rebornPosX = target.x;
    this.data.rebornPosY = target.y;
  }
  stopServerMovement(): void {}
  isServerMoving(): boolean {
    return false;
  }

  updateWeapon(): void {}
  updateTitle(): void {}
  updateEmblem(): void {}
  updateHangings(): void {}
  updateGuildInfo(name?: string): void {
    this.infoCom?.updateGuildInfo(name);
  }
  updateTeamName(name?: string): void {
    this.infoCom?.updateTeamName(name);
  }
  updateHorse(_withEffect = true): void {}
  dismountHorse(): void {}
  updateLv(): void {}
  playLevelUpSpine(): void {}

  // Blows

  private get isBoss(): boolean {
    return this.data instanceof VoMonster && this.data.cfgMonster?.monsterType === MonsterType.BOSS;
  }

  addBeHitReport(report: BeHitReport): void {
    this.beHitAnimator.addBeHitReport(report);
  }
  onBeAttack(playHit = true): void {
    if (playHit && !this.isDie() && !this.isBoss) this.playAnim(UnitAnim.hit);
  }
  /** A boss doesn't flinch: he flashes. */
  beHitEffect(): void {
    if (!this.isBoss) return;
    const weapon = this.ske_weapon_node?.getComponentInChildren(Skeleton);
    for (const part of [this.ske, weapon, this.ske_foot]) this.playWhiteEffect(part);
  }
  playWhiteEffect(part: Component | null | undefined): void {
    if (!part) return;
    const { node } = part;
    setEffect(node, { flash: FLASH });
    for (const [seconds, flash] of FADING) this.scheduleOnce(() => node.isValid && setEffect(node, { flash }), seconds);
  }

  /** Some buffs hurt again and again. */
  checkShowBuffHitEffect(): void {
    if (!this.data.buffs.length) return;
    const now = App.TimeManager.serverTimeMs;
    for (const buff of this.data.buffs) {
      if (!buff.checkCanShowHitEffect() || now - buff.lastDoHitEffectTime < buff.getBuffInterval()) continue;
      buff.lastDoHitEffectTime = now;
      fight.effects.showBeHitFromBuff(this as Unit, buff.buffCfg!.id);
    }
  }

  fly(type: number, value: number, damageType: number, iconPath?: string, text?: string): void {
    this.texts ??= fight.createTexts(this as Unit);
    this.texts.fly(type, value, damageType, iconPath, text);
  }

  // Death and return

  onDead(): void {
    this.data.dieX = this.node.x;
    this.data.dieY = this.node.y;
    this.stopSkill();
    this.stopMove();
    this.state = UnitState.dead;
    this.removeInfo();
    this.beHitAnimator.stop();
    this.setBodyEnabled(false);
    for (const child of [...(this.beAttackNode?.children ?? [])]) child.destroy();
    if (this.isMainPlayer()) fight.letPlayerMove();
    if (this.sourceTarget?.isValidUnit()) this.knockBack(this.sourceTarget.position);
    App.EventManager.emitEvent(GameEvent.UNIT_DIE, this as Unit);
  }

  private knockBack(from: Point): void {
    if (!(this.data instanceof VoMonster) || this.data.cfgMonster?.race === POWDER_BUCKET) return;
    const [x, y] = [this.node.x - from.x, this.node.y - from.y];
    const distance = Math.hypot(x, y);
    if (!distance) return;
    const reach = KNOCK_BACK / distance;
    tween(this.node)
      .by(KNOCK_SECONDS, { x: x * reach, y: y * reach })
      .start();
  }

  /** Nothing is left to see of it. */
  onDeadVanish(): void {
    this.setOpacity(0);
    this.deleteShadow();
    this.deleteSelected();
    this.stopSkill();
    this.resetcurSkill();
  }

  private setBodyEnabled(enabled: boolean): void {
    const body = this.node.getComponent(RigidBody);
    if (body) body.enabled = enabled;
  }

  reborn(): void {
    stopTweens(this.node);
    this.setOpacity(255);
    this.setBodyEnabled(true);
    this.state = UnitState.idle;
    this.initInfo();
    this.openCollision();
    this.playAnim(UnitAnim.idle, true);
  }

  // Values that the client foresees. The server has the last word: nothing is stored.

  /** Nodes above the unit may listen. */
  setHp(hp: number): void {
    this.node.rise(GameEvent.HP_CHANGE, hp);
  }
  onDamage(change: number): void {
    if (!this.isDie()) this.setHp(clamp(this.getHp() + change, this.getHpMax()));
  }
  setMana(_mana: number): void {
    App.EventManager.emitEvent(GameEvent.MANA_CHANGE, this as Unit);
    this.refreshMana();
  }

  // Over the head

  /** Shows the hit points. What the player has lost floats up. */
  refreshHp(quiet = false): void {
    const { infoCom } = this;
    if (!infoCom) return;
    const max = this.getHpMax();
    if (infoCom.getHpMax() === max) this.showLoss(infoCom.getHp() - this.getHp(), quiet);
    infoCom.setHp(this.getHp(), max, !quiet);
  }
  refreshShield(quiet = false): void {
    const { infoCom } = this;
    if (!infoCom) return;
    const shield = this.data.getShield();
    this.showLoss(infoCom.getShield() - shield, quiet);
    infoCom.setShield(shield, this.getHpMax());
  }
  private showLoss(lost: number, quiet: boolean): void {
    if (Math.floor(lost) > 0 && !quiet && this.isMainPlayer())
      this.fly(FloatingTextType.hp, Math.floor(lost), DamageType.None);
  }
  refreshMana(): void {
    this.infoCom?.setMp(this.getMana(), this.getManaMax());
  }
  /** The server joins name, guild and team by backslashes. */
  refreshShowName(): void {
    const [name = '', guild, team] = this.data.acModel.name.split('\\');
    this.infoCom?.setName(name);
    this.updateGuildInfo(guild);
    this.updateTeamName(team);
  }
  updateBuffIconList(): void {
    this.infoCom?.updateBuffIconList(this.data.buffs);
  }
  override setOpacity(opacity?: number): void {
    super.setOpacity(opacity);
    this.infoCom?.setOpacity(this.node.opacity);
  }

  // Around the player

  beginPro(milliseconds: number, onDone: (() => void) | null, onStopped: (() => void) | null = null): void {
    this.proBarNode?.setData(milliseconds, onDone, onStopped);
    this.proBarNode?.begin();
  }
  interruptPro(): void {
    App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
    this.proBarNode?.interrupt();
  }
  isRunningPro(): boolean {
    return !!this.proBarNode?.getIsRunning();
  }
  activeArrow(handler: string): void {
    this.arrowNode?.activeHandler(handler);
  }
  activeArrow2(npcId: number): void {
    this.arrowNode?.activeNpc(npcId);
  }
}

const clamp = (value: number, max: number): number => Math.min(max, Math.max(0, value));

function stopEffect(node: Node | null): void {
  if (node?.isValid) for (const animation of node.getComponentsInChildren(Animation)) animation.stop();
}
