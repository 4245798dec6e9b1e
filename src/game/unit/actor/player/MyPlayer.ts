import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import type { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import type { Markup } from '../../../../engine/parts/markup';
import { Logger } from '../../../../framework/log/Logger';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import { Movement1 } from '../../../net/protocol/Movement1';
import { FightCfgUtils } from '../../../skill/FightCfgUtils';
import { RoleAttribute } from '../../../skill/RoleAttribute';
import { Bundles } from '../../../utils/Bundles';
import { MathUtils } from '../../../utils/MathUtils';
import type { Unit } from '../../base/Unit';
import { angleOf } from '../../base/UnitBody';
import { UnitState } from '../../base/UnitState';
import { fight } from '../../fight/fight';
import { SkillEvent } from '../../fight/SkillEvent';
import type { QiPaoType, RandomChatType } from '../../PlayerType';
import type { OnArrival } from '../base/Actor';
import { HeroArrowCom } from './HeroArrowCom';
import { HeroProBar } from './HeroProBar';
import { HeroTalk } from './HeroTalk';
import { MovementController } from './MovementController';
import { Navigation, type Reason } from './Navigation';
import { Player } from './Player';

/** Closer than this he's there. */
const THERE = 2 / 3;
/** Parts of the tutorial that fill a bar over him while he walks. */
const BAR_GUIDES: readonly number[] = [128, 130];
export const keepsBar = (): boolean => BAR_GUIDES.includes(neighbours.GuideMgr.currentGuideId);

const round = ({ x, y }: Point): Point => ({ x: Math.round(x), y: Math.round(y) });

/** Lies on a layer of the map, and follows the hero. */
interface Companion extends Component {
  setUnit(unit: Unit): void;
}

/** The player's own hero. The client decides where he walks, and tells the server. */
export class MyPlayer extends Player {
  protected override readonly walk = null;
  readonly movementController = new MovementController(this);
  readonly navigation = new Navigation(this);
  private readonly talk = new HeroTalk(this);
  /** Where the last line told to the server ends. */
  private lastEnd: Point | null = null;
  /** By their paths; null while they're on their way. */
  private readonly companions = new Map<string, Node | null>();

  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause()) return;
    if (!this.isDie()) this.checkShowBuffHitEffect();
    if (this.sleep || this.isImprisoned()) return;
    super.update(dt);
    if (!this.isDie()) this.movementController.update(dt);
    this.talk.update(dt);
  }

  /** Whether neither the game nor a state of his own holds him for longer than a blow. */
  private get isFree(): boolean {
    return neighbours.GameController.isObeyed() && !this.isPreRiding && !this.isDie();
  }
  /** Taunted, he only goes after whoever has done it. */
  get canObey(): boolean {
    return this.isFree && !this.data.isMockery;
  }
  get canWalk(): boolean {
    return neighbours.SkillManager.canMove && this.isFree && (!this.data.isMockery || this.navigation.isLeading);
  }
  override isMoving(): boolean {
    return (
      (super.isMoving() || this.movementController.isMoving || this.isNavMove()) &&
      neighbours.GameController.isCanControlPlayer()
    );
  }
  /** Length of a step. */
  get movePixel(): number {
    return this.data.acModel.getMoveMs();
  }

  // Walking

  /** One frame of the way to a point. */
  moveTo(target: Point, dt: number): void {
    const { x, y } = this.node;
    const offset = { x: target.x - x, y: target.y - y };
    const left = Math.hypot(offset.x, offset.y);
    if (!this.attackIng && !this.preAttacking) this.direction = angleOf(this.movementController.facing ?? offset);
    if (left <= THERE) {
      this.state = UnitState.idle;
      this.moveLegs(UnitState.idle);
      return;
    }
    const towards = { x: offset.x / left, y: offset.y / left };
    const step = Math.min(RoleAttribute.getMoveSpeed(this, towards) * dt, left);
    this.setPosition({ x: x + towards.x * step, y: y + towards.y * step });
    if (this.state !== UnitState.walk && !keepsBar()) this.interruptPro();
    this.checkCutSkill();
    this.state = UnitState.walk;
    this.moveLegs(UnitState.walk);
  }
  /** They go and stand still also while the body strikes. */
  private moveLegs(state: UnitState.walk | UnitState.idle): void {
    if (state === this.footState) return;
    this.footState = state;
    this.playFootAnimation(state === UnitState.walk ? UnitAnim.walk : UnitAnim.idle);
  }

  /** Tells the server of the line to the controller's target. */
  sendMovementSync(from: Point = this.position): void {
    const { nextTarget } = this.movementController;
    if (!nextTarget) return;
    const [start, end] = [round(from), round(nextTarget)];
    try {
      Movement1.sendMove(start.x, start.y, end.x, end.y);
      Movement1.sendSetDir(MathUtils.calculateAngleCW(start, end));
    } catch (error) {
      Logger.logBusiness(`发送移动消息失败: ${error}`);
    }
    const { lastEnd } = this;
    if (lastEnd && (lastEnd.x !== start.x || lastEnd.y !== start.y))
      Logger.trace('+move+==sendMovementToServer目标位置不一致==', lastEnd, start);
    this.lastEnd = end;
  }

  // Stopping

  /** By force he stops where he is. Else he walks the present line to its end, unless he was on his way by himself. */
  override stopMove(force = false): void {
    if (!force && this.isNavMove()) return this.stopMoveAndSendToServer();
    if (force || !this.movementController.isMoving) return this.comeToRest();
    this.movementController.requestStop();
    this.standStill();
  }
  comeToRest(): void {
    this.navigation.stop();
    this.movementController.resetToIdle();
    this.standStill();
  }
  private standStill(): void {
    if (this.isDie() || this.isCharging) return;
    if (!this.attackIng) this.state = UnitState.idle;
    this.moveLegs(UnitState.idle);
  }
  stopMoveAndSendToServer(): void {
    this.comeToRest();
    this.tellRest();
  }
  /** Others know only the end of the line that he was on. */
  private tellRest(): void {
    this.movementController.nextTarget = this.position;
    this.sendMovementSync();
    this.movementController.resetToIdle();
  }

  /** Nothing that he was about to do goes on. */
  override onDead(): void {
    this.navigation.forgetWaiting();
    this.comeToRest();
    this.interruptPro();
    App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
    super.onDead();
    // He aims at nobody any more.
    this.lockedDirection = false;
    this.resetPlayerHeadBoneY();
  }

  // Going to a place

  /**
   * False if he can't go now. Nothing if he goes later. On his way already he only turns, and tells who sent him first.
   * For an order the automatic fight makes way, and a skill under way is waited for. In a play, what was ordered stands.
   */
  override navTo(
    place: Point,
    onArrival: OnArrival | null = null,
    reason?: Reason,
    steps?: number,
  ): boolean | undefined {
    const isPlay = reason === 'play';
    const order = isPlay ? undefined : reason;
    const isHeld = !neighbours.SkillManager.canMove;
    if (!(order ? this.canObey : this.isFree) || (isPlay && isHeld)) return false;
    if (!keepsBar()) this.interruptPro();
    this.checkCutSkill();
    const journey = { place, onArrival, reason, steps };
    if (!isPlay) this.navigation.forgetWaiting();
    if (order) fight.auto.onOrder(order);
    if (isHeld || (order && (this.isCharging || this.attackIng))) {
      this.navigation.waitFor(journey);
      if (order) App.showTip('正在释放技能中，等待技能结束后开启寻路前往目标点。');
      return undefined;
    }
    App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
    this.navigation.start(journey);
    return true;
  }
  /** Instead of where he's going: whoever sent him before is told where he stands, whoever asks now is told the end. */
  sendTo(place: Point, onArrival: OnArrival | null, reason?: Reason, steps?: number): boolean | undefined {
    this.stopNavMove();
    return this.navTo(place, onArrival, reason, steps);
  }
  /** Something else comes first: here no beginner is pointed at his buttons. */
  override stopNavMove(): void {
    if (!this.isNavMove()) return;
    const { showGuide } = App;
    App.showGuide = false;
    this.navigation.stop();
    App.showGuide = showGuide;
    this.tellRest();
  }
  /** The player wants something else than a walk. */
  forgetOrders(): void {
    this.navigation.forgetWaiting();
    this.stopNavMove();
  }
  /** The player takes the stick. */
  override stopNavMoveOnly(): void {
    super.stopNavMoveOnly();
    this.navigation.forgetWaiting();
  }
  override isNavMove(): boolean {
    return this.navigation.isRunning;
  }
  /** He will go as soon as his skill has ended. */
  isPreNavMove(): boolean {
    return this.navigation.isWaiting;
  }

  // Around him

  protected override createSkillInfo(): void {
    void this.accompany(`${Bundles.SKILL_UI}skillInfoCom`, 'infoImgLayer', ({ node }) => {
      this.skillInfoNode = node;
    });
  }
  protected override createProBar(): void {
    void this.accompany(`${Bundles.MAIN_UI}HeroProBar`, 'skillTopLayer', (bar) => {
      if (bar instanceof HeroProBar) this.proBarNode = bar;
    });
  }
  protected override createArrow(): void {
    void this.accompany(`${Bundles.MAIN_UI}HeroArrowCom`, 'skillBottomLayer', (arrow) => {
      if (arrow instanceof HeroArrowCom) this.arrowNode = arrow;
    });
  }
  private async accompany(
    path: string,
    layer: 'skillTopLayer' | 'skillBottomLayer' | 'infoImgLayer',
    keep: (companion: Companion) => void,
  ): Promise<void> {
    if (this.companions.has(path)) return;
    this.companions.set(path, null);
    const node = await this.getPrefabNode(path).catch(() => null);
    const companion = node?.components.find((part): part is Companion => 'setUnit' in part);
    const parent = MapManager.curMap?.[layer];
    if (!node || !companion || !parent?.isValid || !this.isValidUnit()) {
      this.companions.delete(path);
      return node?.destroy();
    }
    this.companions.set(path, node);
    companion.setUnit(this as Unit);
    parent.addChild(node);
    keep(companion);
  }

  override removeSelf(): void {
    this.navigation.forgetWaiting();
    this.navigation.stop(); // or whoever takes his place would walk on
    super.removeSelf();
    for (const node of this.companions.values()) node?.destroy();
    this.companions.clear();
  }

  // Blows

  /** A blow may break the charge of a skill. One that can't be broken doesn't show the blow either. */
  override onBeAttack(playHit = true): void {
    fight.auto.onBitten();
    if (!this.isDie()) App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
    const charging = this.activeSkills.find((skill) => skill.charging);
    if (charging) {
      const [, , canBreak] = FightCfgUtils.getSplitArgs(charging.voSkill.cfgSkill?.charge);
      if (Number(canBreak) !== 1) return;
      App.EventManager.emitEvent(SkillEvent.SKILL_HIT_STOP_CHARGE);
    }
    if (!this.isDie() && (charging || playHit)) this.playAnim(UnitAnim.hit);
  }

  // Talk

  override triggerQiPao(kind: QiPaoType, delay = 0): void {
    this.talk.sayFor(kind, delay);
  }
  updateRandomChat(kind: RandomChatType): void {
    this.talk.chat(kind);
  }
  showDialog(text: Markup, duration = 1000, delay = 0): void {
    this.talk.say(text, duration, delay);
  }
}
