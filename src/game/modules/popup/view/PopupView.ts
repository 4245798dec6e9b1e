/*
 * Announces a newly available function, then points the player to its button. Loading fills in the
 * texts and starts the opening animation, the falling sign and a timer. A tap or that timer leads
 * to the same shrinking, after which a ball flies to the target button, the button flashes and the
 * window closes. Without a target the window just shrinks and closes.
 */
import { App } from '../../../../App';
import { CFG_PopupFuncEx } from '../../../../config/newCfg/core/CFG_PopupFuncEx';
import type { Animation } from '../../../../engine/components/Animation';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, toWorld } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { neighbours } from '../../../../neighbours';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, drop, GREAT, MIDDLE } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.FUNCTION_OPEN_WINDOW_VIEW]: News;
  }
}
interface News {
  /** Row of the table of notices. */
  readonly popupId: number;
}

/** The light comes first, then the sign falls into it. */
const SIGN_SECONDS = 0.15;
const SHOWN_SECONDS = 3;
const SHRINK_SECONDS = 0.2;
/**
 * Counted from the start of the shrinking, and equal to it plus the flight of the ball: 0.2 + 0.2.
 * The button therefore flashes as the ball lands, so change these times together.
 */
const CLOSE_SECONDS = 0.4;

/** Where a function can be found. */
enum Way {
  activity = 1,
  menu,
}

/** A function of the game has become available. At the end a spark flies to its button. */
export class PopupView extends BaseView<News> {
  closeBtn!: UIButton;
  titleLabel!: Label;
  msgLab!: Label;
  icon!: ResSprite;
  /** With the icon. */
  sign!: Node;
  /** All that appears and shrinks. */
  effNode!: Animation;
  ballPrefab!: Prefab;
  private row: CFG_PopupFuncEx | null = null;
  /**
   * Set by the first call of shrink. The tap and the timer both call it, and the second call must
   * not start another flight.
   */
  private isLeaving = false;

  protected override onLoad(): void {
    this.row = CFG_PopupFuncEx.getOrNull(this.viewData.popupId);
    if (this.row) {
      this.titleLabel.string = this.row.name;
      this.msgLab.string = this.row.msg;
      this.icon.setSpriteFrame(Bundles.POPUP_ICON + this.row.icon);
    }
    this.effNode.play('open_clip');
    this.scheduleOnce(() => {
      this.sign.opacity = 255;
      drop(this.sign, () => blow(this.sign, GREAT));
      App.SoundManager.playEffect(SoundId.GAMEOPEN, SoundType.COMMON);
    }, SIGN_SECONDS);
    this.closeBtn.setOnClick(this.shrink, this);
    this.scheduleOnce(this.shrink, SHOWN_SECONDS);
  }

  private shrink(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.closeBtn.node.opacity = 0; // still there: a second quick tap mustn't send the hero away
    const target = this.findTarget();
    tween(this.effNode.node)
      .to(SHRINK_SECONDS, { scale: 0 }, 'quadOut')
      .call(() => target?.isValid && this.flyBall(target))
      .start();
    // The target is checked again here, since the button may have been destroyed during the 0.4
    // seconds.
    this.scheduleOnce(() => {
      if (target?.isValid) this.light(target);
      this.close();
    }, CLOSE_SECONDS);
  }

  /**
   * Null when the row is missing, its way is neither of the two, or the screen that owns the
   * button isn't there.
   */
  private findTarget(): Node | null {
    if (this.row?.way === Way.activity) return neighbours.ActivityCom?.findBtnByFuncId(this.row.funcId) ?? null;
    return this.row?.way === Way.menu ? (neighbours.MainUIControler?.btnNav.node ?? null) : null;
  }
  private light(target: Node): void {
    blow(target, MIDDLE);
    App.SoundManager.playEffect(SoundId.DIANLIANG, SoundType.COMMON);
  }
  /**
   * The target's origin is brought into this window's coordinates, so x and y serve as both
   * destination and direction. A target at (100, 100) lies at 45 degrees, and the ball is turned
   * to 45 - 180 = -135.
   */
  private flyBall(target: Node): void {
    const { x, y } = fromWorld(this.node, toWorld(target, { x: 0, y: 0 }));
    const ball = this.node.addChild(instantiate(this.ballPrefab));
    ball.angle = (Math.atan2(y, x) * 180) / Math.PI - 180;
    tween(ball)
      .to(SHRINK_SECONDS, { x, y }, 'quadOut')
      .call(() => ball.destroy())
      .start();
  }
}
