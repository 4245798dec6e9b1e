/*
 * Builds a page view that can turn in one direction without end, with marks for the current entry
 * and an optional timer. `setData` makes the pages and marks and starts the timer; from then on
 * `pageTurned` drives the marks and the jumps from a copy to its real page. Page numbers are one
 * higher than entry numbers, and `entryOf` translates between them.
 */
import { Label } from '../../../engine/components/Label';
import type { PageView } from '../../../engine/components/PageView';
import { Sprite } from '../../../engine/components/Sprite';
import { Node } from '../../../engine/node/Node';
import type { Frame } from '../../../engine/parts/Frame';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { BaseLoadResComponent } from '../../../framework/assets/BaseLoadResComponent';
import type { ListCell } from '../../../framework/game/VirtualList/VirtualListTypes';
import { Logger } from '../../../framework/log/Logger';

type PageRenderer<Data> = (entry: Data, index: number, page: Node) => void;

/**
 * Pages that go round: a copy of the last one stands before the first, and a copy of the first behind the last. When such a
 * copy has come to rest, the real page takes its place.
 */
export class PageViewEx<Data = unknown> extends BaseLoadResComponent {
  pageView: PageView | null = null;
  itemPrefab: Prefab | null = null;
  autoPlay = true;
  /** Seconds. */
  autoPlayInterval = 3;
  scrollDuration = 0.3;
  /** One mark for each entry is put here. */
  indicatorContainer: Node | null = null;
  /** Path of a picture. */
  normalIndicator = '';
  highlightIndicator = '';
  indicatorWidth = 30;
  indicatorHeight = 12;
  indicatorSpacing = 5;

  private dataList: readonly Data[] = [];
  private indicatorNodes: Node[] = [];
  private isAutoPlaying = false;
  private isJumping = false;

  protected override onLoad(): void {
    if (!this.pageView) return;
    this.pageView.node.on('pageTurned', this.onPageTurned, this);
    if (!this.itemPrefab) Logger.log('没有提供页面预制体');
    if (this.indicatorContainer && !(this.normalIndicator && this.highlightIndicator)) Logger.log('没有提供指示器图片');
  }

  protected override onDestroy(): void {
    this.pageView?.node.offTarget(this);
    this.stopAutoPlay();
    this.removeIndicators();
  }

  /** The renderer fills a page. It needs a target; without one, a page shows its entry by itself. */
  setData(entries: readonly Data[] | null, renderer: PageRenderer<Data> | null = null, target: unknown = null): void {
    // Without entries nothing happens: the old pages and their timer stay.
    if (!entries?.length || !this.pageView) return;
    this.dataList = entries;
    this.buildPages(target ? renderer : null, target);
    this.buildIndicators();
    // Needed here, because the jump to the first page in `buildPages` doesn't reach the marks.
    this.highlight(0);
    // `startAutoPlay` does nothing while it is playing, so a changed interval counts only after a
    // stop.
    this.stopAutoPlay();
    if (this.autoPlay) this.startAutoPlay();
  }

  updateData(
    entries: readonly Data[] | null,
    renderer: PageRenderer<Data> | null = null,
    target: unknown = null,
  ): void {
    this.setData(entries, renderer, target);
  }

  scrollToPage(index: number, duration = this.scrollDuration): void {
    // Written as a negation so that NaN is refused too. Since `setData` keeps entries only if
    // there is a page view, none can be missing below.
    if (!(index >= 0 && index < this.dataList.length)) return Logger.log(`index ${index} 超出范围`);
    this.pageView!.scrollToPage(index + 1, duration);
  }

  getCurrentDataIndex(): number {
    return this.entryOf(this.pageView?.currentPage ?? 1);
  }

  getCurrentData(): Data | null {
    return this.dataList[this.getCurrentDataIndex()] ?? null;
  }

  private entryOf(page: number): number {
    const count = this.dataList.length;
    // Three entries have five pages, 0 to 4, which show the entries 2, 0, 1, 2, 0. Adding the
    // count keeps page 0 from giving -1, and without entries the result is 0 instead of NaN.
    return count ? (page - 1 + count) % count : 0;
  }

  // By itself

  startAutoPlay(): void {
    if (this.isAutoPlaying || !this.dataList.length) return;
    this.isAutoPlaying = true;
    this.schedule(this.turn, this.autoPlayInterval);
  }

  stopAutoPlay(): void {
    this.isAutoPlaying = false;
    this.unschedule(this.turn);
  }

  setAutoPlayInterval(seconds: number): void {
    this.autoPlayInterval = seconds;
    if (this.isAutoPlaying) this.schedule(this.turn, seconds);
  }

  private turn(): void {
    const { pageView } = this;
    if (!pageView?.isValid || pageView.isScrolling) return; // the player turns it himself
    // With three entries this goes 1, 2, 3, 4. Page 4 is the copy of the first, and `onPageTurned`
    // then puts page 1 in its place. Should it still stand on 4, the remainder leads to page 1 as
    // well.
    pageView.scrollToPage((pageView.currentPage % (this.dataList.length + 1)) + 1, this.scrollDuration);
  }

  private onPageTurned(page: number): void {
    if (this.isAutoPlaying) this.schedule(this.turn, this.autoPlayInterval);
    if (this.isJumping) return;
    const entry = this.entryOf(page);
    // Only the two copies differ from the real page of their entry: with three entries, page 4
    // goes to 1 and page 0 to 3.
    if (page !== entry + 1) this.jumpTo(entry + 1);
    this.highlight(entry);
  }

  private jumpTo(page: number): void {
    // The flag is up just during the call, so that a `pageTurned` sent from within it causes
    // neither another jump nor new marks.
    this.isJumping = true;
    this.pageView!.scrollToPage(page, 0);
    this.isJumping = false;
  }

  // Building

  private buildPages(renderer: PageRenderer<Data> | null, target: unknown): void {
    const { dataList, itemPrefab } = this;
    const pageView = this.pageView!;
    const { width, height } = pageView.content.parent!;
    pageView.removeAllPages();
    for (let k = 0; k < dataList.length + 2; k++) {
      const page = itemPrefab ? instantiate(itemPrefab) : new Node(`page_${k}`);
      page.setSize(width, height);
      const index = this.entryOf(k);
      const entry = dataList[index]!;
      // The first and the last entry are drawn twice, on different pages with the same index; a
      // single entry is drawn three times. A renderer must not assume one page for each entry. It
      // runs before the page is added, `fill` afterwards.
      if (renderer) renderer.call(target, entry, index, page);
      pageView.addPage(page);
      if (!renderer) fill(page, entry, index);
    }
    this.jumpTo(1);
  }

  private removeIndicators(): void {
    for (const node of this.indicatorNodes) node.destroy();
    this.indicatorNodes = [];
  }

  private buildIndicators(): void {
    // The old marks go first, or each new `setData` would add another row of them.
    this.removeIndicators();
    const { indicatorContainer: container, normalIndicator, highlightIndicator, indicatorWidth: width } = this;
    if (!container || !normalIndicator || !highlightIndicator) return;
    this.indicatorNodes = this.dataList.map((_, i) => {
      const indicator = container.addChild(new Node(`indicator_${i}`));
      // With a width of 30 and a spacing of 5 the marks stand at -15, 20 and 55.
      indicator.x = -width / 2 + i * (this.indicatorSpacing + width);
      // `highlight` takes the children by position, so normal has to come before highlight.
      for (const [name, picture] of Object.entries({ normal: normalIndicator, highlight: highlightIndicator })) {
        const part = indicator.addChild(new Node(name));
        for (const node of [indicator, part]) node.setSize(width, this.indicatorHeight);
        part.addComponent(Sprite).picture = picture;
      }
      return indicator;
    });
  }

  private highlight(entry: number): void {
    this.indicatorNodes.forEach(({ children: [normal, highlight] }, i) => {
      normal!.active = i !== entry;
      highlight!.active = i === entry;
    });
  }
}

/**
 * What the page draws by itself, as a cell does. Else a text or a number goes to the first label below it, a picture to the
 * first sprite if there is no label.
 */
function fill(page: Node, entry: unknown, index: number): void {
  const cell = (page.components as ListCell[]).find(({ UpdateItem }) => UpdateItem);
  if (cell) return cell.UpdateItem?.(entry, index);
  // Searches below each child in turn; a label on the page's own node isn't considered.
  const label = page.children.map((child) => child.getComponentInChildren(Label)).find(Boolean);
  if (label) {
    if (typeof entry === 'string' || typeof entry === 'number') label.string = String(entry);
    // A label ends the search even if the entry is neither text nor number. The sprite isn't tried
    // then.
    return;
  }
  const sprite = page.children.map((child) => child.getComponentInChildren(Sprite)).find(Boolean);
  if (sprite && isFrame(entry)) sprite.frame = entry;
}

/**
 * An object counts as a picture if it has a `texture`; its value isn't looked at.
 */
const isFrame = (entry: unknown): entry is Frame => typeof entry === 'object' && !!entry && 'texture' in entry;
