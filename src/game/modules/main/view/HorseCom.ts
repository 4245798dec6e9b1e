/*
 * Drives the ride button from touch to server request. onRide() either opens the mount view,
 * refuses, asks to dismount, or begins a wait in which the hero stands still; mount() sends the
 * request when the timer runs out, and cancelWait() breaks it off. Meanwhile automatic fighting is
 * held by a promise that endWait resolves, so each way out of the wait has to call it. The look
 * follows the player's data and is redrawn by showRide() on events, not by the touch itself.
 */
import { App } from '../../../../App';
import { CFG_HorseConfig } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { GameController } from '../../../control/GameController';
import { MapManager } from '../../../map/MapManager';
import { Misc15 } from '../../../net/protocol/Misc15';
import { requestChange } from '../../../net/protocol/request';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { AutoAttackType } from '../../../unit/fight/fight';
import { Bundles } from '../../../utils/Bundles';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';
import { LockTargetController } from '../../fight/auto/LockTargetController';
import { opensFunctions } from '../model/openings';

const BY_HAND = 4;
const NONE = 0;
/**
 * Used when the table gives no time to wait.
 */
const WAIT_MS = 1000;
const TURN_SECONDS = 3;
const ATLAS = `${Bundles.MAIN_UI}mainUI2`;
const NO_MOUNT = 'icon_zjm_072';
/** Captions of the button, by their numbers in the tables. */
const WITHOUT_MOUNT = 165;
const ON_FOOT = 166;
const RIDING = 167;

/** Mounts the hero after a moment of standing still, and lets him down again. Without a mount it leads to where he gets one. */
export class HorseCom extends BComponent {
  /** What is seen; the component itself stays awake. */
  body!: Node;
  rideBtn!: UIButton;
  rideBtnFace!: ResSprite;
  /** Around its face. */
  rideBtnBg!: ResSprite;
  rideBtnIcon!: ResSprite;
  /** Turns around the button while he rides. */
  rideBtnAnim!: Node;

  /**
   * True from the start of the wait until the request is sent. cancelWait() tells by it whether
   * the server knows already.
   */
  private isWaiting = false;
  /** The server was asked to let him down. However often a skill is touched meanwhile, once is enough. */
  private isDismounting = false;
  /**
   * Resolves the promise that automatic fighting waits for. It does nothing until the first wait
   * replaces it.
   */
  private endWait = (): void => {};

  protected override onLoad(): void {
    this.rideBtn.setOnClick(this.onRide, this);
    // One turn in three seconds, without end; showRide() only switches the node on and off.
    tween(this.rideBtnAnim)
      .forever((turn) => turn.by(TURN_SECONDS, { angle: -360 }))
      .start();
    this.listen(GameEvent.RIDE_STATE_CHANGE, this.onRideState);
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => opensFunctions(id) && this.showRide());
    this.listen(GameEvent.ACHIEVE_UPDATE, this.showRide);
    // Both this button and other code dismount through the event, so all requests pass the guard
    // in dismount().
    this.listen(GameEvent.PASSIVE_CANCEL_RIDE, this.dismount);
    this.listen(GameEvent.CANCEL_RIDE_PREPARE_ACTION, this.cancelWait);
    this.listen(GameEvent.CLICK_RIDE_ON_MINI_MAP, this.forgetDismount);
    this.showRide();
  }
  protected override onDestroy(): void {
    // The wait runs on the framework's timer under this object as owner. Left there, it would call
    // mount() on a destroyed component.
    framework.timer.clearAll(this);
  }

  /**
   * Looked up at each use and never stored, since the map and its player can be absent or change.
   */
  private get player(): MyPlayer | null {
    return MapManager.curMap?.mainPlayer ?? null;
  }

  // Its look

  private onRideState(): void {
    this.forgetDismount();
    this.showRide();
  }
  private showRide(): void {
    const { player } = this;
    // Without a player there is nothing to mount, so the button is hidden and the rest of the look
    // is left alone.
    this.body.active = !!player && CFGFunction.isOpen(FuncId.Mount);
    if (!player) return;
    const { wearHorseId, isRide } = player.data;
    const caption = isRide ? RIDING : ON_FOOT;
    // Having no mount goes before the riding state: wearHorseId 0 gives caption 165, otherwise it
    // is 167 while riding and 166 on foot.
    this.rideBtn.buttonTitle!.string = App.I18nManager.getLanCustomById(wearHorseId ? caption : WITHOUT_MOUNT);
    this.rideBtnFace.setSpriteFrame(ATLAS, isRide ? 'btn_zjm_051' : 'btn_zjm_055');
    this.rideBtnBg.setSpriteFrame(ATLAS, isRide ? 'btn_zjm_053' : 'btn_zjm_056');
    this.rideBtnAnim.active = isRide;
    // The table may lack the mount or its picture. The icon then stays as it was.
    const picture = CFG_HorseConfig.getOrNull(wearHorseId)?.headMini;
    if (!wearHorseId) this.rideBtnIcon.setSpriteFrame(ATLAS, NO_MOUNT);
    else if (picture) this.rideBtnIcon.setSpriteFrame(Bundles.ITEM + picture);
  }

  // The button

  private onRide(): void {
    const { player } = this;
    if (!player) return;
    const { data } = player;
    if (!data.wearHorseId) return App.ViewManager.show(ViewId.MOUNT_VIEW, []);
    const game = GameController.instance;
    // Charging counts as busy unless it is the preparation for the ride itself. Otherwise a second
    // touch could never reach the cancelling below.
    const isBusy = (player.isCharging && !player.isPreRiding) || player.attackIng || player.isDie();
    if (isBusy || !game.isCanControlPlayer() || game.checkSecretRealmAutoExcute())
      return Logger.log('玩家正在执行攻击动作、死亡、施法，不能骑乘');
    if (player.isTransfering) return App.showTip('玩家正在传送中,不能骑乘');
    if (data.isAttachment || data.isChangeModel) return App.showTip('当前状态不能骑乘');
    // He is riding, so the touch means getting off. The event comes back to dismount() in this
    // class.
    if (data.isRide) return App.EventManager.emitEvent(GameEvent.PASSIVE_CANCEL_RIDE);
    this.leaveEverything(player);
    // A touch during the wait calls it off instead of starting another.
    if (player.isPreRiding) return App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
    this.beginWait(player);
  }

  private leaveEverything(player: MyPlayer): void {
    const { instance: auto } = AutoAttackController;
    // Walking by navigation is looked at first; automatic fighting is stopped only if he isn't on
    // such a walk.
    if (player.isNavMove()) {
      player.stopMove();
      App.showTip('取消自动寻路');
    } else if (auto.isAutoAttacking) {
      // Read before the stop, which may change the type. The lock on the target is lifted only if
      // the fighting was bound to it.
      const isLocked = auto.autoAttackType === AutoAttackType.AUTO_ATTACK_LOCK_TARGET;
      auto.otherLogicTryStopAutoAttack();
      if (isLocked) LockTargetController.instance.clearStrongLockTarget();
    }
  }

  // He stands still until he mounts

  private beginWait(player: MyPlayer): void {
    // A missing, unreadable or zero entry becomes NaN or 0, and both fall back to 1000
    // milliseconds.
    const wait = Number(CFGGlobalDefine.getByKey('pre_ride_time')) || WAIT_MS;
    const { instance: auto } = AutoAttackController;
    auto.rest('ride');
    // Automatic fighting gets a promise that stays open over the whole wait. Its resolve is kept
    // in endWait, to be called by mount() after the answer or by cancelWait().
    auto.awaitAnswer(
      new Promise<void>((resolve) => {
        this.endWait = resolve;
      }),
    );
    player.stopMove();
    App.EventManager.emitEvent(GameEvent.RIDE_PREPARE_ACTION, wait);
    this.isWaiting = true;
    framework.timer.once(wait, this, this.mount);
    player.onPreRiding();
  }
  private mount(): void {
    // From here on a cancel can't just drop the timer, as the request is about to leave. A new
    // ride also makes an earlier request to dismount obsolete.
    this.isWaiting = this.isDismounting = false;
    // The mount is read at the moment of sending, so one changed during the wait is the one that
    // counts. If the player is gone, 0 is sent.
    const ask = (): void => Misc15.sendRide(this.player?.data.wearHorseId ?? NONE, BY_HAND);
    // The fighting is released only when requestChange() is through, not as soon as the request is
    // sent.
    void requestChange(ask, Prop.CREATURE_STATE).then(this.endWait);
  }
  private cancelWait(): void {
    const { player } = this;
    // The event may arrive when no ride is being prepared, and then there is nothing to undo.
    if (!player?.isPreRiding) return;
    player.destructPreRiding();
    this.endWait();
    if (!this.isWaiting) return Misc15.sendRide(NONE, BY_HAND); // the server has been asked already
    // Nothing was sent yet, so dropping the timer is enough and the server needn't hear of it.
    this.isWaiting = false;
    framework.timer.clear(this, this.mount);
  }

  private dismount(): void {
    // Neither a hero on foot nor one whose dismounting is under way causes a request.
    if (!this.player?.data.isRide || this.isDismounting) return;
    this.isDismounting = true;
    Misc15.sendRide(NONE, BY_HAND);
  }
  /**
   * Opens the guard again, so that the next ride can be ended too. A change of the riding state
   * calls this.
   */
  private forgetDismount(): void {
    this.isDismounting = false;
  }
}
