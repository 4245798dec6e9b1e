import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { MapEvent } from '../../../../../config/MapEvent';
import { ViewId } from '../../../../../config/ViewConst';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import type { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { tween } from '../../../../../engine/tween/Tween';
import { BComponent } from '../../../../component/base/BComponent';

/** What the login brings isn't news. */
const SETTLE_SECONDS = 3;
const GAP = 6;
/** From the middle of the title bar. */
const BAR_X = -214;
const STAY_SECONDS = 1.5;
const FADE_OUT_SECONDS = 0.2;
const RISE_SECONDS = 0.15;
const SINK_SECONDS = 0.1;

/** These show by themselves what the player has got, or ask him something. Notices would lie over it. */
const LOUDER = [
  ViewId.MsgBox,
  ViewId.MsgBox2,
  ViewId.AWARD_POP_VIEW,
  ViewId.NSKILL_GET_VIEW,
  ViewId.WEAPON_GET_VIEW,
  ViewId.COLLECTION_GET_VIEW,
  ViewId.ARTIFACT_GET_VIEW,
  ViewId.DRESSUP_GET_VIEW,
  ViewId.PET_GET_POPUP,
  ViewId.HERO_POPUP,
  ViewId.MOUNTUP_VIEW,
  ViewId.MOUNTUPPREVIEW_VIEW,
  ViewId.GOD_GEAR_STATE_TIPS,
  ViewId.MOUNT_BLESS_PAGE,
  ViewId.BLESS_PAGE,
  ViewId.DRESSUPPREVIEW_VIEW,
  ViewId.COLLECTIONUPPREVIEW_VIEW,
  ViewId.SKILL_UPPREVIEW_PAGE,
  ViewId.ONEKEY_UP_VIEW,
  ViewId.SKILL_STAR_VIEW,
  ViewId.EMBLEM_UNLOCK_VIEW,
  ViewId.RELIC_UPGRADE_SUCCESS_VIEW,
  ViewId.WEAPON_STAR_SUCCESS_VIEW,
  ViewId.SOUL_CARD_STAR_UP_SUCCESS_VIEW,
  ViewId.PET_LEVEL_UP_POP_UP,
  ViewId.CYCLE_ACT_BIG_AWARD_VIEW,
  ViewId.SKILL_LOTTERY_RESULT,
  ViewId.WEAPON_LOTTERY_RESULT,
  ViewId.COLLECTION_LOTTERY_RESULT,
  ViewId.ARTIFACT_LOTTERY_RESULT_VIEW,
];

/** Short notices over each other that fade by themselves, the newest at the bottom. */
export abstract class NoticeStack extends BComponent {
  cellPrefab!: Prefab;
  protected fadeInSeconds = 0.3;
  /** Where the newest one stands on the title bar of a window, from its top. */
  protected readonly barTop: number = 22;
  /** Its place over the world, while a window is open. */
  private away: Margins | null = null;
  /** The player is in the world, and what changes from now on is told. */
  protected initPlayer = false;

  protected override onLoad(): void {
    this.listen(MapEvent.ENTER_WORLD_SUCCESS, () => this.scheduleOnce(this.arm, SETTLE_SECONDS));
    this.listen(GameEvent.ENTER_GAME, () => this.scheduleOnce(this.arm, SETTLE_SECONDS));
  }
  private arm(): void {
    this.initPlayer = true;
  }

  protected override lateUpdate(): void {
    this.node.opacity = this.isHushed ? 0 : 255;
    if (App.ViewManager.isShowIngView() !== !!this.away) this.move();
  }
  /** Over a window they would lie on what the player reads: between its title and the purses nothing is. */
  private move(): void {
    const widget = this.getComponent(Widget);
    if (!widget) return;
    const { away } = this;
    this.away = away ? null : widget.margins;
    widget.margins = away ?? { centerX: BAR_X, top: this.barTop };
    if (this.away) this.keepNewest(1);
  }
  protected get isHushed(): boolean {
    return LOUDER.some((id) => App.ViewManager.isOpened(id));
  }

  /** `fill` writes what the notice says. */
  protected showNotice<Cell extends Component>(kind: new () => Cell, fill: (cell: Cell) => void): void {
    const notice = instantiate(this.cellPrefab);
    fill(notice.getComponent(kind)!);
    if (this.away) this.keepNewest(0);
    this.node.addChild(notice).opacity = 0;
    this.restack(RISE_SECONDS, notice);
    tween(notice)
      .to(this.fadeInSeconds, { opacity: 255 })
      .delay(STAY_SECONDS)
      .to(FADE_OUT_SECONDS, { opacity: 0 })
      .call(() => this.remove(notice))
      .start();
  }
  /** On a title bar there is room for one. */
  private keepNewest(count: number): void {
    const { children } = this.node;
    for (const notice of children.slice(0, children.length - count)) notice.destroy();
  }
  private remove(notice: Node): void {
    notice.destroy();
    this.restack(SINK_SECONDS);
  }

  get shownCount(): number {
    return this.node.children.length;
  }

  /** `newest` is at its place at once. */
  private restack(seconds: number, newest?: Node): void {
    let y = 0;
    for (const notice of [...this.node.children].reverse()) {
      if (notice !== newest) tween(notice).to(seconds, { y }, 'quartOut').start();
      y += notice.height + GAP;
    }
  }
}
