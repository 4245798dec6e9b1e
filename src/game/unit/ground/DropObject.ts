import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { escape } from '../../../engine/parts/markup';
import { stopTweens, tween } from '../../../engine/tween/Tween';
import { Logger } from '../../../framework/log/Logger';
import { SoundId, SoundType } from '../../../manager/sound/SoundId';
import { neighbours } from '../../../neighbours';
import type { ResSprite } from '../../component/pictures/ResSprite';
import { MapManager } from '../../map/MapManager';
import { Loot12 } from '../../net/protocol/Loot12';
import { Bundles } from '../../utils/Bundles';
import { Unit } from '../base/Unit';
import type { VoDropItem } from '../VoDropItem';
import { DropObjectFlyPool } from './DropObjectFlyPool';
import { dropIcon } from './dropIcon';

const NOT_OWNER_TIP_INTERVAL = 1000;
/** After so long in vain, what was picked up lies there again. */
const PATIENCE_MS = 5000;
const GONE_AFTER_MS = 1000;
const BALL_SECONDS = 0.5;
const BALL_RISE = 100;
const JUMP_SECONDS = 0.35;

/** Loot on the ground, until somebody picks it up or its time is over. */
export class DropObject extends Unit<VoDropItem> {
  /** Nobody takes what has only just fallen. */
  static readonly pickupDelayMs = 1000;
  /** All drops share it: one tip is enough. */
  private static lastTip = 0;

  ico!: ResSprite;
  /** Its name, what is behind that, and the light over it. They go with it. */
  numNode: Node | null = null;
  numBgNode: Node | null = null;
  beamNode: Node | null = null;
  /** On its way to the player. */
  isPicking = false;

  private appeared = 0;
  private fallback: ReturnType<typeof setTimeout> | undefined;

  /** When it appeared, in milliseconds of the server's clock. */
  get spawnTimeMs(): number {
    return this.appeared;
  }

  /** Hundreds may lie there: they cost a frame nothing. `DropPicker` looks after them. */
  override get listens(): boolean {
    return false;
  }

  override initInfo(): void {
    this.appeared = App.TimeManager.serverTimeMs;
    this.updateContent();
  }

  updateContent(): void {
    if (this.data.isBuff) return this.flyIn();
    const icon = dropIcon(this.data);
    if (icon) this.ico.setSpriteFrame(icon);
  }

  /** The server takes it away; if that message is lost, it goes by itself. */
  checkExpired(): void {
    const { handler, expireTime } = this.data;
    const map = MapManager.curMap;
    if (timeLeft(expireTime) <= -GONE_AFTER_MS && map?.getEntityByHandle(handler)) map.deleteForeverByHandle(handler);
  }

  // Whose it is

  canPick(showTips = true): boolean {
    const player = App.acModel;
    if (!player?.roleId) return false;
    const { ownerExpireTime, expireTime, isOwn } = this.data;
    const isFree = timeLeft(ownerExpireTime) <= 0;
    if (!isFree && !isOwn && showTips) this.tryShowNotOwnerTip();
    return !this.checkIsFull(showTips) && (isFree || isOwn) && timeLeft(expireTime) > 0;
  }

  checkIsFull(showTips: boolean): boolean {
    const { voItem } = this.data;
    const isFull = !!this.data.getIsFull() && !!voItem && !neighbours.BagManager.checkCanPutInBag(voItem);
    if (isFull && showTips) this.tryShowFullTip();
    return isFull;
  }

  tryShowNotOwnerTip(): void {
    this.tell('非本人归属，请稍后拾取');
  }
  tryShowFullTip(): void {
    this.tell('该道具背包已满，请清理背包');
  }
  private tell(text: string): void {
    const now = App.TimeManager.serverTimeMs;
    if (now - DropObject.lastTip < NOT_OWNER_TIP_INTERVAL) return;
    DropObject.lastTip = now;
    App.showTip(escape(text));
  }

  // On its way

  /** The server is asked at once, or after the flight if it comes by itself. `isPicking` is set already. */
  pickupAnimation(automatic: boolean): void {
    const ask = (): void => Loot12.sendLootRequest(this.data.entityId);
    const player = MapManager.curMap?.mainPlayer;
    this.showExtras(false);
    if (!automatic || !player) ask();
    if (!player) return;
    this.node.opacity = 0;
    const arrive = (): void => {
      if (automatic && !player.isDie()) ask(); // he may have fallen meanwhile
      this.startFallbackTimer();
    };
    DropObjectFlyPool.instance.playFly(this.node, this.node, player.position, arrive, this);
  }

  startFallbackTimer(): void {
    this.clearFallbackTimer();
    Logger.log('DropObject 播放完动画，启动5秒兜底定时器');
    this.fallback = setTimeout(() => this.restorePositionAndOpacity(), PATIENCE_MS);
  }
  clearFallbackTimer(): void {
    clearTimeout(this.fallback);
  }
  restorePositionAndOpacity(): void {
    if (!this.isValidUnit()) return;
    Logger.log('DropObject 5秒兜底：服务器未删除，还原位置和透明度');
    this.node.opacity = 255;
    this.isPicking = false;
    this.showExtras(true);
  }
  private get extras(): Node[] {
    return [this.numNode, this.numBgNode, this.beamNode].filter((node): node is Node => !!node?.isValid);
  }
  private showExtras(shown: boolean): void {
    for (const node of this.extras) node.active = shown;
  }

  // It flies out of whoever dropped it

  /** Its name and its light wait until it lies there. */
  jumpOut(): void {
    if (!MapManager.curMap?.getEntityByHandle(this.data.casterHandler)) return;
    this.showExtras(false);
    this.leap(JUMP_SECONDS, () => !this.isPicking && this.showExtras(true));
  }

  /** A ball of health. */
  private flyIn(): void {
    const { data, node } = this;
    this.ico.clear();
    const effect = data.buffData?.dropEffect;
    if (effect) void this.showBall(`${Bundles.MAP_OTHER}${effect}/${effect}`);
    node.opacity = 0;
    tween(node)
      .to(BALL_SECONDS, { angle: node.angle + 360, opacity: 255 })
      .start();
    this.leap(BALL_SECONDS);
  }

  private leap(seconds: number, onLanded?: () => void): void {
    const { data, node } = this;
    const caster = MapManager.curMap?.getEntityByHandle(data.casterHandler);
    const end = { x: data.x, y: data.y };
    const start = caster ? { x: caster.node.x, y: caster.node.y + caster.getBodyHeight() / 2 } : end;
    const top = { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 + BALL_RISE };
    node.setPosition(start.x, start.y);
    const flight = { share: 0 };
    tween(flight)
      .to(seconds, { share: 1 })
      .onUpdate(({ share }) => {
        if (!node.isValid) return stopTweens(flight);
        const { x, y } = curve(start, top, end, share);
        node.setPosition(x, y);
        if (share === 1) onLanded?.();
      })
      .start();
  }
  private async showBall(path: string): Promise<void> {
    const ball = await this.getPrefabNode(path).catch(() => null);
    if (!ball) return;
    if (!this.isValid) return ball.destroy();
    ball.name = 'healBall';
    this.ico.node.addChild(ball).setPosition(0, 0);
  }

  override removeSelf(): void {
    this.clearFallbackTimer();
    if (this.isPicking && !this.data.isBuff && MapManager.curMap?.mainPlayer?.isValidUnit()) this.sound();
    const { extras } = this;
    super.removeSelf();
    for (const node of extras) node.destroy();
    this.numNode = this.numBgNode = this.beamNode = null;
  }
  private sound(): void {
    const isThing = [Prop.Item, Prop.ShowItem].includes(this.data.type);
    App.SoundManager.playEffect(isThing ? SoundId.HUODE_ITEM : SoundId.HUODE_ZY, SoundType.COMMON);
  }
  protected override onDestroy(): void {
    this.clearFallbackTimer();
  }
}

const timeLeft = (seconds: number): number => seconds * 1000 - App.TimeManager.serverTimeMs;

/** A Bézier curve that leaves its start slowly: the first of its two guides lies there. */
function curve(start: Point, top: Point, end: Point, share: number): Point {
  const rest = 1 - share;
  const [a, b, c] = [rest ** 3 + 3 * rest ** 2 * share, 3 * rest * share ** 2, share ** 3];
  return { x: a * start.x + b * top.x + c * end.x, y: a * start.y + b * top.y + c * end.y };
}
