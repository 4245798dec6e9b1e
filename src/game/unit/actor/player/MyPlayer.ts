import { App } from '../../../../App';
import { CFG_Bubbling_Int } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { MapManager } from '../../../map/MapManager';
import { Movement1 } from '../../../net/protocol/Movement1';
import { MathUtils } from '../../../utils/MathUtils';
import { angleOf } from '../../base/UnitBody';
import { UnitState } from '../../base/UnitState';
import { QiPaoType } from '../../PlayerType';
import { Typewriting } from '../../shadow/Typewriting';
import { Footprints } from './Footprints';
import { MovementController } from './MovementController';
import { Navigation, type OnArrival } from './Navigation';
import { Player } from './Player';

/** A second tap within this time is part of the first. */
const NAVIGATION_PAUSE = 100;
const IDLE_TALK_TIME = 15_000;
const IDLE_TALK_CHANCE = 0.3;
const BUBBLE = 'ui/duplicate/playerBubble';
const BUBBLE_HEIGHT = 220;
const LETTER_TIME = 100;
/** They say nothing when a place changes. */
const SILENT: readonly QiPaoType[] = [QiPaoType.ChangeScene, QiPaoType.EnterSafeZone, QiPaoType.ExitSafeZone];

/** The player's own hero. The client decides where he walks, and tells the server. */
export class MyPlayer extends Player {
  readonly movementController = new MovementController(this);
  readonly navigation = new Navigation(this);
  private readonly footprints = new Footprints(this);
  private lastNavigation = 0;
  private idleSince = 0;

  /** Whether a bad state of his own, or the game, holds him. */
  static isControlled: () => boolean = () => true;

  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause()) return;
    super.update(dt);
    if (this.isDie()) return;
    this.checkShowBuffHitEffect();
    this.movementController.update(dt);
    this.footprints.update();
    this.talkWhenIdle();
  }

  get canWalk(): boolean {
    return MyPlayer.isControlled() && !this.isPreRiding && !this.data.isMockery;
  }
  override isMoving(): boolean {
    return this.movementController.isMoving || this.navigation.isRunning;
  }
  override isNavMove(): boolean {
    return this.navigation.isRunning;
  }
  get movePixel(): number {
    return this.data.acModel.getMoveMs();
  }

  // How walking looks

  showWalk(facing: Point): void {
    if (!this.attackIng && !this.preAttacking) this.direction = angleOf(facing);
    if (this.state === UnitState.walk) return;
    this.interruptPro();
    this.checkCutSkill();
    this.state = UnitState.walk;
  }
  rest(): void {
    if (this.state === UnitState.walk) this.state = UnitState.idle;
  }
  /** He looks at what is in his way. */
  onBlocked(facing: Point): void {
    if (!this.attackIng) this.direction = angleOf(facing);
    this.navigation.stop();
    this.rest();
  }

  // The server

  /** Both in whole pixels. */
  sendMovementToServer(start: Point, end: Point): void {
    try {
      Movement1.sendMove(start.x, start.y, end.x, end.y);
      Movement1.sendSetDir(MathUtils.calculateAngleCW(start, end));
    } catch (error) {
      Logger.logBusiness('发送移动消息失败:', String(error));
    }
  }

  // Stopping

  /** By force he stops where he is; else he walks the present line to its end. */
  override stopMove(force = false): void {
    this.navigation.stop();
    if (force) this.movementController.resetToIdle();
  }
  stopMoveAndSendToServer(): void {
    this.stopMove(true);
    const place = { x: Math.round(this.node.x), y: Math.round(this.node.y) };
    this.sendMovementToServer(place, place);
  }
  override stopNavMove(): void {
    this.navigation.stop();
  }
  /** The player has taken the stick. */
  stopNavMoveOnly(): void {
    this.navigation.letGo();
  }

  // Going to a place

  override navTo(place: Point, onDone: OnArrival | null = null, steps?: number): boolean {
    const now = Date.now();
    if (!this.canWalk || this.isDie()) return false;
    if (now - this.lastNavigation < NAVIGATION_PAUSE) return true;
    this.lastNavigation = now;
    App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
    return this.navigation.start(place, onDone, steps);
  }

  // Blows

  override onBeAttack(playHit = true): void {
    if (!this.isDie()) App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
    super.onBeAttack(playHit);
  }

  // Talk

  private talkWhenIdle(): void {
    const now = Date.now();
    if (this.state !== UnitState.idle) this.idleSince = 0;
    else if (!this.idleSince) this.idleSince = now;
    else if (now - this.idleSince >= IDLE_TALK_TIME) {
      this.idleSince = 0;
      if (Math.random() < IDLE_TALK_CHANCE) this.triggerQiPao(QiPaoType.Idle);
    }
  }

  /** One of the lines for the occasion. */
  override triggerQiPao(kind: QiPaoType, delay = 0): void {
    if (SILENT.includes(kind)) return;
    const lines = CFG_Bubbling_Int.getList().filter(({ objectType }) => objectType === kind);
    const line = lines[Math.floor(Math.random() * lines.length)];
    if (line) this.showDialog(line.dialogueLang ? App.getLan(line.dialogueLang) : line.dialogue, 2000, delay);
  }

  showDialog(text: string, duration = 1000, delay = 0): void {
    framework.timer.once(delay, this, () => void this.openBubble(text, duration), null, false);
  }
  private async openBubble(text: string, duration: number): Promise<void> {
    const bubble = await this.getPrefabNode(BUBBLE).catch(() => null);
    if (!bubble) return;
    if (!this.isValidUnit()) return bubble.destroy();
    this.node.addChild(bubble).setPosition(0, BUBBLE_HEIGHT);
    bubble.getComponentInChildren(Typewriting)?.type(text);
    const end = (): void => {
      this.clearSingleNodeAssetCount(bubble);
      bubble.destroy();
    };
    framework.timer.once(duration + LETTER_TIME * (text.length - 1), this, end, null, false);
  }
}
