import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { GameEvent } from '../../config/GameEvent';
import { type DataOf, ViewId, type ViewPath } from '../../config/ViewConst';
import { assets } from '../../engine/assets/Assets';
import { host } from '../../engine/assets/source';
import { TouchBlock } from '../../engine/components/TouchBlock';
import type { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { type Markup, markup } from '../../engine/parts/markup';
import { BaseManager } from '../../framework/assets/BaseManager';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { UIBoard } from '../../platform/UIBoard';
import { GameManager } from '../GameManager';
import { SoundId, SoundType } from '../sound/SoundId';
import { BaseViewStatus, type View, type ViewOptions, type ViewParams, viewOf } from './View';
import { isDrawnOver, isShown, ViewMask } from './ViewMask';

const CLOSE_MASK = 'prefabs/component/CloseMask';
/** They lie over everything until what they cover is there, whatever opens meanwhile. */
const LOADING_SCREENS: readonly string[] = [ViewId.MAP_LOADING, ViewId.LOADING_VIEW];
/** They alone lead out of a fight. */
const RESULTS: readonly string[] = [
  ...[ViewId.ABYSS_FAIL_VIEW, ViewId.ABYSS_WIN_VIEW, ViewId.ARENA_FAIL_VIEW, ViewId.ARENA_WIN_VIEW],
  ...[ViewId.CAMPAIGN_RESULT_FAIL, ViewId.CAMPAIGN_RESULT_WIN, ViewId.PET_FAIL_VIEW, ViewId.PET_WIN_VIEW],
  ViewId.GUILD_BOSS_FUBEN_RESULT_VIEW,
];
const SOUND_DELAY_MS = 100;
/** So many seconds of a free line. */
const CODE_PATIENCE = 20;
/** A screen that hides itself stays for so long, so that nothing flickers. */
const HIDE_FRAMES = 7;

/** What follows the id: the data of the screen, if it needs some. */
export type Arguments<Path extends ViewPath> = [DataOf<Path>] extends [undefined]
  ? [data?: undefined, options?: ViewOptions]
  : [data: DataOf<Path>, options?: ViewOptions];

/** A screen on its way. */
interface Opening extends ViewOptions {
  readonly id: ViewPath;
  readonly data?: unknown;
  /** All that a link has. The screen makes its data of them. */
  readonly numbers?: readonly number[];
}

/**
 * Opens and closes screens by their id, the path of their prefab, and settles how they cover each other:
 * - a single view hides the others while it is open;
 * - a base view is a full screen: it hides the map, the main screen and the view before it;
 * - one mask lies under the topmost view that wants it.
 */
export class ViewManager extends BaseManager {
  /** Screens with effects that reach the edges: these stay under a notch. */
  readonly noBoardViews: ReadonlySet<string> = new Set([
    ViewId.AWARD_POP_VIEW,
    ViewId.COLLECTION_GET_VIEW,
    ViewId.NSKILL_GET_VIEW,
    ViewId.WEAPON_GET_VIEW,
    ViewId.HERO_POPUP,
    ViewId.DRESSUP_GET_VIEW,
    ViewId.MOUNTUPPREVIEW_VIEW,
    ViewId.PET_GET_POPUP,
    ViewId.PET_LEVEL_UP_POP_UP,
    ViewId.RELIC_UPGRADE_SUCCESS_VIEW,
    ViewId.TALENT_EFF_VIEW,
    ViewId.SOUL_CARD_STAR_UP_SUCCESS_VIEW,
    ViewId.WEAPON_STAR_SUCCESS_VIEW,
    ViewId.ARENA_FAIL_VIEW,
    ViewId.ARENA_WIN_VIEW,
    ViewId.ABYSS_FAIL_VIEW,
    ViewId.ABYSS_WIN_VIEW,
    ViewId.CAMPAIGN_RESULT_FAIL,
    ViewId.CAMPAIGN_RESULT_WIN,
    ViewId.PET_FAIL_VIEW,
    ViewId.GUILD_BOSS_FUBEN_RESULT_VIEW,
    ViewId.PET_WIN_VIEW,
    ViewId.MAP_LOADING,
    ViewId.CHANGE_NAME_SUCCESS_VIEW,
    ViewId.EMBLEM_UNLOCK_VIEW,
    ViewId.SKILL_UPPREVIEW_PAGE,
    ViewId.ONEKEY_UP_VIEW,
    ViewId.SKILL_STAR_VIEW,
    ViewId.COLLECTIONUPPREVIEW_VIEW,
    ViewId.MOUNTUP_VIEW,
  ]);

  /** The open screens in the order in which they came. */
  readonly views = new Map<string, View>();
  /** What a full screen hides: the map and the main screen put their switches here. */
  readonly behind = new Set<(isShown: boolean) => void>();

  private readonly loading = new Map<string, Opening>();
  /** The open full screens, by id, with the views that each of them hides. */
  private readonly baseViews = new Map<string, readonly View[]>();
  private mask = this.makeMask();

  // Opening

  /** Does nothing if the screen is on its way, and only shows it again if it is open: the new data is dropped then. */
  show<Path extends ViewPath>(id: Path, ...[data, options]: Arguments<Path>): void {
    this.begin({ ...options, id, data });
  }

  /** Among the buttons of the main screen. */
  showBack<Path extends ViewPath>(id: Path, ...[data, options]: Arguments<Path>): void {
    this.begin({ ...options, id, data, layer: App.LayerManager.getBackLayer() });
  }

  /** It rises into its place. */
  showDialog<Path extends ViewPath>(id: Path, ...[data, options]: Arguments<Path>): void {
    this.begin({ ...options, id, data, animate: true });
  }

  /**
   * For links and functions, which know no screen. Only one that says what the numbers mean can be opened so. If it's open,
   * it opens anew: that's how a link refreshes it.
   */
  showByLink(id: ViewPath, numbers: readonly number[]): void {
    if (this.hasView(id)?.fromLink) this.closeByUri(id);
    this.begin({ id, numbers });
  }

  private begin(opening: Opening): void {
    this.bring(opening);
    if (this.loading.get(opening.id) !== opening) opening.onGone?.();
  }

  private bring(opening: Opening): void {
    const { id } = opening;
    Logger.trace('show view', id);
    console.log(`打开面板:${id}`);
    const layer = opening.layer ?? App.LayerManager.getLayer();
    if (!layer) return console.error('scene not init layermanager , add super.onLoad() in scene!');
    const there = this.views.get(id);
    if (there?.node.isValid && there.node.parent) {
      if (!this.checkOtherSingleView(id)) there.node.active = true;
      return;
    }
    this.views.delete(id);
    if (!this.loading.has(id)) this.load(opening, layer);
  }

  private load(opening: Opening, layer: Node): void {
    const { id } = opening;
    const bundle = AppConfig.getBundleName(id);
    if (assets.bundles.get(bundle)?.has(id, ['tsx']) === false) return fail(opening, markup`该功能暂未开放，敬请期待`);
    this.loading.set(id, opening);
    if (!LoadUtils.get(id, 'prefab', bundle)) this.showLoading();
    framework.timer.once(SOUND_DELAY_MS, this, this.playOpenSound);
    const arrived = (): void => {
      this.loading.delete(id);
      if (!this.loading.size) this.hideLoading();
    };
    const coming = this.getPrefabNode(id, bundle);
    Promise.race([coming, this.missCode(id, bundle)]).then(
      (node) => {
        arrived();
        if (opening.onGone) node.attend({ stop: opening.onGone });
        const view = viewOf(node);
        const parent = (view?.isMessage && App.LayerManager.getTipsLayer()) || layer;
        if (view && parent.isValid && takeData(view, opening)) return this.open(view, bundle, parent, opening);
        if (!view) console.error(`The root of ${id} has no view.`);
        node.destroy();
      },
      () => {
        arrived();
        console.error(`打开面板失败:${id}`);
        fail(opening, markup`暂时无法打开，请稍后再试`);
        opening.onGone?.();
        coming.then(
          (late) => late.destroy(),
          () => {},
        );
      },
    );
  }

  /**
   * Rejects if the code of a window doesn't come. It tells of no progress, and may wait for its turn behind other files. On
   * the way into the game, and out of a fight, there is nothing else to do than to wait for it.
   */
  private missCode(id: string, bundle: string): Promise<never> {
    return new Promise((_, reject) => {
      if (!this.behind.size || RESULTS.includes(id) || LoadUtils.get(id, 'prefab', bundle)) return;
      let left = CODE_PATIENCE;
      const look = (): void => {
        if (this.loading.has(id) && (host.isBusy() || --left)) return;
        stop();
        if (!left) reject(); // else the scene has ended
      };
      const stop = (): void => framework.timer.clear(null, look);
      framework.timer.loop(1000, null, look);
      assets.preload('prefab', [id], bundle).then(stop, stop);
    });
  }

  private open(view: View, bundle: string, parent: Node, { id, single = false, animate = false }: Opening): void {
    const { node } = view;
    if (!this.noBoardViews.has(id) && !node.getComponent(UIBoard)) node.addComponent(UIBoard);
    view.bundleName = bundle;
    view.url = id;
    view.isSingle = single;
    view.loadStatus = BaseViewStatus.Loaded;
    if (animate) view.showAnimation = true;
    if (single)
      for (const other of this.views.values())
        if (!other.isBaseView && !LOADING_SCREENS.includes(other.url)) other.node.active = false;
    this.addView(view);
    parent.addChild(node);
    if (this.views.get(id) !== view) return; // it closed itself while it loaded
    App.EventManager.emitEvent(GameEvent.VIEW_SHOW, view);
    App.EventManager.emitEvent(GameEvent.OPEN_VIEW_MAIN_UI_SHOW, true);
    if (view.isBaseView) this.coverWorld(view);
    // A window is drawn when it is whole. Over the world, that would hold up a fight.
    if (this.baseViews.size) stage.arriving.add(node);
    this.showMask();
  }

  /** Hides the view before it, and whatever lies above it on another layer: the player may have come from there. */
  private coverWorld(view: View): void {
    const { url, node } = view;
    const others = [...this.views.values()]
      .filter((other) => other !== view && isShown(other) && !other.isMessage && !LOADING_SCREENS.includes(other.url))
      .sort((a, b) => (isDrawnOver(a.node, b.node) ? -1 : 1));
    const hidden = others.filter((other, i) => !i || isDrawnOver(other.node, node));
    this.baseViews.set(url, hidden);
    this.updateMapVisibility();
    for (const other of hidden) other.node.active = false;
    this.addBlackMask(node);
  }

  addView(view: View): void {
    this.views.set(view.url, view);
  }

  /** The picture behind a full screen. */
  addBlackMask(node: Node): void {
    const background = GameManager.instance?.otherMgr.getBlackBg();
    if (!background) return;
    background.addComponent(TouchBlock);
    node.addChild(background, 0);
  }

  /** The map and the main screen stay active, since fights go on behind a window. */
  updateMapVisibility(): void {
    for (const show of this.behind) show(!this.baseViews.size);
  }

  // Closing

  close(view: View): void {
    this.closeByUri(view.url);
  }

  /** A screen that is still loading opens all the same. */
  closeByUri(id: string): void {
    const view = this.views.get(id);
    if (view) {
      view.closePanel();
      this.views.delete(id);
      App.EventManager.emitEvent(GameEvent.VIEW_CLOSE, id);
      if (view.isSingle) this.showOthers();
      if (this.baseViews.has(id)) this.uncoverWorld(view);
      const top = this.getTopViewIncludeHide();
      if (top && !this.isCovered(top)) top.node.active = true;
    }
    this.showMask();
  }

  /** An open full screen hides it. */
  private isCovered(view: View): boolean {
    return [...this.baseViews.values()].some((hidden) => hidden.includes(view));
  }
  private uncoverWorld(view: View): void {
    const hidden = this.baseViews.get(view.url)!;
    this.baseViews.delete(view.url);
    if (!this.baseViews.size) stage.arriving.clear(); // a fight goes on in sight
    this.updateMapVisibility();
    const above = [...this.baseViews].find(([, below]) => below.includes(view));
    if (above)
      this.baseViews.set(above[0], [...above[1], ...hidden]); // another full screen lies over all of them
    else
      for (const { node, url, isBaseView } of hidden)
        if (node.isValid && (isBaseView || !this.checkOtherSingleView(url))) node.active = true; // single views hide no full screens
  }

  /** After a single view: the next one, or all. */
  private showOthers(): void {
    const others = [...this.views.values()].filter(({ node }) => node.isValid);
    const single = others.find(({ isSingle }) => isSingle);
    for (const view of single ? [single] : others) if (!this.isCovered(view)) view.node.active = true;
  }

  /** The loading screen stays. */
  closeAll(except: readonly string[] = []): void {
    for (const id of [...this.views.keys()])
      if (id !== ViewId.LOADING_VIEW && !except.includes(id)) this.closeByUri(id);
  }

  /** Makes room for another one, and stays open. That one may still load, or be gone already: then nothing else would be seen. */
  hide(view: View): void {
    framework.timer.frameOnce(HIDE_FRAMES, view, () => {
      if (view.node.isValid && this.getTopView() !== view) view.node.active = false;
      this.showMask();
    });
  }

  hideView(id: string): void {
    const view = this.views.get(id);
    if (view) this.hide(view);
  }

  // Questions

  hasView(id: string): View | null {
    const view = this.views.get(id);
    return view?.loadStatus === BaseViewStatus.Loaded ? view : null;
  }

  isOpened(id: string): boolean {
    return !!this.hasView(id);
  }

  /** Or on its way. */
  isAskedFor(id: string): boolean {
    return this.isOpened(id) || this.loading.has(id);
  }

  getViewParams(id: string): ViewParams {
    return this.hasView(id)?.getViewParams() ?? null;
  }

  /** `ignored` are those that don't count. */
  hasViewOpened(...ignored: readonly string[]): boolean {
    return [...this.views].some(
      ([id, view]) =>
        !ignored.includes(id) && !LOADING_SCREENS.includes(id) && this.hasView(id) && isAttached(view.node),
    );
  }

  /** A screen is on its way. */
  get isOpening(): boolean {
    return this.loading.size > 0;
  }

  hasBaseViewOpen(): boolean {
    return [...this.views.values()].some(({ isBaseView }) => isBaseView);
  }

  checkOtherSingleView(id: string): boolean {
    return [...this.views.values()].some(({ url, isSingle }) => isSingle && url !== id);
  }

  isShowIngView(): boolean {
    const { LayerManager } = App;
    const layers = [LayerManager.getLayer(), LayerManager.getBackLayer(), LayerManager.getNetLayer()];
    return layers.some((layer) => this.getLayerCount(layer) > 0);
  }

  getLayerCount(layer: Node | null): number {
    return layer?.isValid ? layer.children.filter(viewOf).length : 0;
  }

  getTopView(): View | null {
    return this.findTop((node) => node.active);
  }

  getTopViewIncludeHide(): View | null {
    return this.findTop(() => true);
  }

  /** The places in different layers are compared as they are. The first of equal ones counts. */
  private findTop(fits: (node: Node) => boolean): View | null {
    let top: View | null = null;
    for (const view of this.views.values()) {
      const { node, loadStatus } = view;
      if (loadStatus !== BaseViewStatus.Loaded || !isAttached(node) || !fits(node)) continue;
      if (!top || node.siblingIndex > top.node.siblingIndex) top = view;
    }
    return top;
  }

  // The mask and the waiting indicator

  /** After each change of what is open. */
  showMask(): void {
    this.mask.place();
  }

  private makeMask(): ViewMask {
    return new ViewMask(
      this.views,
      () => this.getPrefabNode(CLOSE_MASK),
      (view) => this.close(view),
    );
  }

  showLoading(): void {
    App.gameScene?.showWaiting();
  }

  hideLoading(): void {
    App.gameScene?.hideWaiting();
  }

  private playOpenSound(): void {
    App.SoundManager.playEffect(SoundId.OPENUI, SoundType.COMMON);
  }

  /** With the scene. What was on its way never arrives, so its marks go as well. */
  override destroy(): void {
    super.destroy();
    this.views.clear();
    for (const { onGone } of this.loading.values()) onGone?.();
    this.loading.clear();
    this.baseViews.clear();
    this.mask.destroy();
    this.mask = this.makeMask();
  }
}

/** False if a link leads to a screen that can't be opened so. */
function takeData(view: View, opening: Opening): boolean {
  const { data, numbers } = opening;
  if (numbers && !view.fromLink) {
    fail(opening, markup`该界面无法从这里打开`);
    return false;
  }
  view.viewData = numbers ? view.fromLink!(numbers) : data;
  return true;
}

function fail({ onFailed }: Opening, tip: Markup): void {
  App.showTip(tip);
  onFailed?.();
}

const isAttached = (node: Node): boolean => node.isValid && !!node.parent?.isValid;

// For the console of testers.
Object.assign(globalThis, { ViewManager });
