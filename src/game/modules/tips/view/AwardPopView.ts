import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { Layout } from '../../../../engine/components/Layout';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Skeleton } from '../../../../engine/components/Skeleton';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { easings } from '../../../../engine/tween/easing';
import { tween } from '../../../../engine/tween/Tween';
import { BaseView } from '../../../component/base/BaseView';
import { blow, GREAT, MIDDLE } from '../../../component/pictures/blow';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItem } from '../../commonComp/cells/bagItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.AWARD_POP_VIEW]: Awards;
  }
}
/** What the tables don't know is null, and is left out. */
type Awards = readonly (VoItemData | null)[];
type AwardLayout = 'single' | 'grid' | 'scroll';

const SINGLE_ROW_MAX = 10;
/** More of them scroll. */
const SCROLL_LAYOUT_MIN = 20;
const ITEM_SPACING_X = 10;
const ITEM_SPACING_Y = 10;
/** Seconds. More than one row takes at least so long to appear. */
const ANIMATION_TOTAL_DURATION = 1;
const ITEM_STEP = 0.05;
const ANIMATION_FADE_IN_TIME = 0.2;
const ANIMATION_SCALE_START = 0.5;
const ANIMATION_SCALE_END = 1;
/** From this quality on one tells a friend. */
const RARE = 5;
/** Degrees a second: of the sparks beside the title, and of the light behind everything. */
const SPARK_TURN = 300;
const RAY_TURN = 12;

/** What the player has just received: a band opens across the screen, and the items appear on it one after the other. */
export class AwardPopView extends BaseView<Awards> {
  bagItemPrefab!: Prefab;
  /** For the three layouts: a long grid, a short one, a row. */
  scrollView!: ScrollView;
  contentNode!: Node;
  layout!: Layout;
  singleRowContainer!: Node;
  titlenode!: Node;
  /** Comes with the title. */
  logoNode!: Node;
  /** The band. */
  aniNode!: Node;
  /** Sparks beside the title. */
  nodeImg1!: Node;
  nodeImg2!: Node;
  /** They turn against each other. */
  rays: Node[] = [];
  /** Plays as long as the window is open. */
  eff: Skeleton | null = null;

  override shows = 'prizes' as const;

  currentLayoutType: AwardLayout = 'single';
  private readonly _heightAnimStart = 187;
  private readonly _heightAnimEnd = 387;
  private readonly _heightAnimDuration = 0.2;
  /** Seconds that the band has been opening; −1 when it is open. */
  private _heightAnimStartTime = -1;

  protected override onLoad(): void {
    this.titlenode.active = false;
    this.logoNode.active = false;
    this.aniNode.height = this._heightAnimStart;
    this._heightAnimStartTime = 0;
    this.scheduleOnce(this.showTitle);
  }

  protected override update(dt: number): void {
    this.nodeImg1.angle += SPARK_TURN * dt;
    this.nodeImg2.angle -= SPARK_TURN * dt;
    this.rays.forEach((ray, index) => {
      ray.angle += (index % 2 ? -RAY_TURN : RAY_TURN) * dt;
    });
    if (this._heightAnimStartTime >= 0) this.openBand(dt);
  }

  protected override onDestroy(): void {
    App.EventManager.emitEvent(GameEvent.AWARD_POP_VIEW_DESTROY);
  }

  private openBand(dt: number): void {
    this._heightAnimStartTime += dt;
    const share = Math.min(1, this._heightAnimStartTime / this._heightAnimDuration);
    const { _heightAnimStart: from, _heightAnimEnd: to } = this;
    this.aniNode.height = from + (to - from) * easings.cubicOut(share);
    if (share === 1) this._heightAnimStartTime = -1;
  }

  private showTitle(): void {
    this.titlenode.active = true;
    this.logoNode.active = true;
    this.showAwards(this.viewData);
    if (this.eff) this.eff.animation = 'animation';
    tween(this.titlenode)
      .set({ scale: 2 })
      .to(0.05, { scale: 0.8 }, 'quadIn')
      .to(0.04, { scale: 1.2 }, 'quadOut')
      .to(0.03, { scale: 1 }, 'quadIn')
      .start();
  }

  /** Takes the place of what is shown. */
  showAwards(awards: Awards): void {
    const items = awards.filter((item) => item !== null);
    if (!items.length) return;
    const containers: Readonly<Record<AwardLayout, Node>> = {
      single: this.singleRowContainer,
      grid: this.layout.node,
      scroll: this.contentNode,
    };
    for (const container of Object.values(containers)) container.destroyChildren();
    this.currentLayoutType = layoutFor(items.length);
    this.singleRowContainer.active = this.currentLayoutType === 'single';
    this.layout.node.active = this.currentLayoutType === 'grid';
    this.scrollView.node.active = this.currentLayoutType === 'scroll';

    const container = containers[this.currentLayoutType];
    const layout = container.getComponent(Layout) ?? container.addComponent(Layout);
    layout.kind = this.currentLayoutType === 'single' ? 'row' : 'grid';
    layout.resize = 'container';
    layout.gapX = ITEM_SPACING_X;
    layout.gapY = ITEM_SPACING_Y;
    const step = stepFor(items.length);
    const best = items.reduce((one, other) => (other.getQuality() > one.getQuality() ? other : one));
    items.forEach((item, index) => this.addCell(container, item, index * step, item === best));
  }

  /** The best of them is struck when it stands there. */
  private addCell(container: Node, item: VoItemData, wait: number, isBest: boolean): void {
    const cell = instantiate(this.bagItemPrefab);
    cell.opacity = 0;
    cell.scale = ANIMATION_SCALE_START;
    container.addChild(cell);
    cell.getComponent(bagItem)!.initForShow(item, true, { isPreview: true });
    const quality = item.getQuality();
    const stand = (): void => {
      if (isBest) blow(cell, quality < RARE ? MIDDLE : GREAT, ColorUtils.getColorByQuality(quality));
    };
    tween(cell)
      .delay(wait)
      .to(ANIMATION_FADE_IN_TIME, { opacity: 255, scale: ANIMATION_SCALE_END }, 'backOut')
      .call(stand)
      .start();
  }
}

const layoutFor = (count: number): AwardLayout =>
  count <= SINGLE_ROW_MAX ? 'single' : count <= SCROLL_LAYOUT_MIN ? 'grid' : 'scroll';

/** Seconds from one item to the next. */
const stepFor = (count: number): number =>
  count <= SINGLE_ROW_MAX ? ITEM_STEP : Math.max(ANIMATION_TOTAL_DURATION, ITEM_STEP * count) / count;
