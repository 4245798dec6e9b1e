import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { CFG_Describe_Const } from '../../../config/newCfg/core/CFG_Describe_Const';
import type { Node } from '../../../engine/node/Node';
import type { Touch } from '../../../engine/touch/listen';
import { tween } from '../../../engine/tween/Tween';
import { framework } from '../../../framework/Framework';
import { ViewUtil } from '../../../framework/utils/ViewUtil';
import { GameManager } from '../../../manager/GameManager';
import { SoundId, SoundType } from '../../../manager/sound/SoundId';
import { BaseViewStatus, type Shown, type View, type ViewParams } from '../../../manager/views/View';
import { UIUtils } from '../../utils/UIUtils';
import { UIButton } from '../buttons/UIButton';
import { BComponent } from './BComponent';
import { CloseNode } from './CloseNode';

export { BaseViewStatus } from '../../../manager/views/View';

const CLOSE_SOUND_MS = 100;
/** The open animation comes from so far below, and slows down just before its place. */
const RISE = 300;
const LAST_STEP = 12;
const STEP_SECONDS = 0.15;

/**
 * The base of every screen, dialog and tip that the view manager opens. It stands on the root of the view's prefab. The
 * view says in its fields how it covers others, and in its hooks what it shows and listens to. `Data` is what it's opened
 * with; it stands in `ViewData` as well. A view that can do without is a `PlainView`.
 */
export class BaseView<Data> extends BComponent implements View {
  url = '';
  bundleName = '';
  loadStatus = BaseViewStatus.Loading;
  viewData!: Data;
  /** Others are hidden while it is open. */
  isSingle = false;

  /** A full screen: the map and the main screen are hidden behind it. The title bar makes any view one. */
  isBaseView = false;
  /** The shared mask lies under it. */
  showMask = false;
  maskOpacity = 165;
  /** A tap on the mask closes it. */
  canClickBgClose = false;
  /** Whether the mask says so. */
  showMaskTips = true;
  /** In its middle: whatever is told over it goes by that. */
  shows: Shown = 'things';
  /** Something that the player has to read: it lies over everything else. */
  isMessage = false;
  showAnimation = false;

  closeNodeInstance: Node | null = null;

  /** Everything below the view by its path. */
  get uiNodeDic(): Readonly<Record<string, Node>> {
    return UIUtils.getUINodeDic(this.node);
  }

  protected override onLoad(): void {
    publish(this.constructor);
    if (this.isShowCloseNode()) this.addTitleBar();
    for (const name of ['closeBtn', 'closeArea']) {
      this.node.find(name)?.getComponent(UIButton)?.setOnClick(this.close, this);
    }
    if (this.showAnimation) this.rise();
    else this.onCompleteAnimation();
    this.addUIBindEvents();
    this.addAllEventListener();
  }

  // Hooks, in the order in which they are called

  /** Whether it has the title bar with the button back. */
  isShowCloseNode(): boolean {
    return false;
  }
  getViewName(): string {
    return '';
  }
  /** Number of the text behind the help button; 0 for none. */
  getHelpBtn(): number {
    return CFG_Describe_Const.bag_desc1;
  }
  /** Pictures of the title bar. */
  getBackSpriteImg(): string {
    return 'box_common_002';
  }
  getBackBtnImg(): string {
    return 'btn_common_001';
  }
  getHelpBtnImg(): string {
    return 'btn_common_002';
  }
  /** It stands in its place. Without an animation this comes before the two hooks below. */
  onCompleteAnimation(): void {}
  addUIBindEvents(): void {}
  addAllEventListener(): void {}
  /** Only when it is closed by its own buttons: what the event bus has of a view ends with it in any case. */
  removeAllEventListener(): void {}

  /**
   * Links and functions open a view with numbers or with nothing: "@@showWin,CHAT_VIEW,3". Here it makes its data of them.
   * Without this method they can't open it.
   */
  fromLink?(numbers: readonly number[]): Data;

  /** What others may know of the open view, such as its tab. */
  getViewParams(): ViewParams {
    return null;
  }

  // Closing

  close(): void {
    this.removeAllEventListener();
    this.unbindAllRedPoints();
    App.ViewManager.close(this);
  }

  closePanel(): void {
    framework.timer.once(CLOSE_SOUND_MS, App.ViewManager, playCloseSound);
    ViewUtil.destroyNode(this.node);
  }

  // The title bar

  private addTitleBar(): void {
    const bar = GameManager.instance?.otherMgr.getCloseNode();
    this.isBaseView = true;
    if (!bar) return;
    bar.name = 'closeNode';
    this.node.addChild(bar);
    this.closeNodeInstance = bar;
    bar
      .getComponent(CloseNode)!
      .setInfo(
        this.getViewName(),
        this.getHelpBtn(),
        this.getBackSpriteImg(),
        this.getBackBtnImg(),
        this.getHelpBtnImg(),
      );
  }

  findCloseNode(): Node | null {
    if (!this.closeNodeInstance?.isValid)
      this.closeNodeInstance = this.node.getComponentInChildren(CloseNode)?.node ?? null;
    return this.closeNodeInstance;
  }

  /** For views with tabs. */
  updataTitleAndHelpId(title: string, helpId: number, background?: string): void {
    if (this.isShowCloseNode()) this.findCloseNode()?.getComponent(CloseNode)?.setInfo(title, helpId, background);
  }

  /** For backdrops that swallow taps. */
  onClickMatte(touch?: Touch): void {
    if (touch) touch.stopped = true;
  }

  private rise(): void {
    const { node } = this;
    const { y } = node;
    node.y = y - RISE;
    node.opacity = 100;
    this.trackTween(
      tween(node)
        .to(STEP_SECONDS, { y: y - LAST_STEP, opacity: 128 })
        .to(STEP_SECONDS, { y, opacity: 255 })
        .call(() => this.onCompleteAnimation())
        .start(),
    );
  }
}

/** A view that needs no data: links and functions open it as well. */
export class PlainView<Data = undefined> extends BaseView<Data | undefined> {
  override fromLink(_numbers: readonly number[]): Data | undefined {
    return undefined;
  }
}

function playCloseSound(): void {
  App.SoundManager.playEffect(SoundId.CLOSEUI, SoundType.COMMON);
}

/** A build shortens names. One so short could be what tells a mini-game host from a page. */
const SHORTENED = 4;

/** For the console of testers. */
function publish(view: Function): void {
  if (!AppConfig.isTest || view.name.length <= SHORTENED || view.name in globalThis) return;
  Object.assign(globalThis, { [view.name]: view });
}
