import type { Node } from '../node/Node';
import type { Point } from '../node/space';
import { ScrollView } from './ScrollView';

declare module '../node/Node' {
  interface NodeEvents {
    /** A page view shows another page and stands still. */
    pageTurned: [page: number];
  }
}

const TURN_SECONDS = 0.3;
/** Share of a page that has to be drawn to turn it, and the speed that also does it. */
const FAR_ENOUGH = 0.3;
const FAST_ENOUGH = 400;

/** Pages side by side, each as wide as the window. It always comes to rest on one of them. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;

  private page = 0;
  private told = 0;

  protected override onLoad(): void {
    this.lineUp();
  }

  get pages(): readonly Node[] {
    return this.content.children;
  }

  /** At the end. */
  addPage(page: Node): void {
    this.content.addChild(page);
    this.lineUp();
  }

  removeAllPages(): void {
    this.content.destroyChildren();
    this.lineUp();
  }

  /** The one that it shows, or turns to. */
  get currentPage(): number {
    return this.page;
  }

  scrollToPage(page: number, seconds = TURN_SECONDS): void {
    this.page = Math.min(this.pages.length - 1, Math.max(0, page));
    this.scrollTo({ x: -this.page * this.pageWidth }, seconds);
    if (seconds <= 0) this.tell();
  }

  protected override letGo(speed: Readonly<Point>): void {
    const drawn = -this.offset.x / this.pageWidth - this.page;
    const isTurned = Math.abs(drawn) > FAR_ENOUGH || (Math.abs(speed.x) > FAST_ENOUGH && speed.x * drawn < 0);
    this.scrollToPage(this.page + (isTurned ? Math.sign(drawn) * Math.max(1, Math.round(Math.abs(drawn))) : 0));
  }

  protected override finish(): void {
    super.finish();
    this.tell();
  }

  private tell(): void {
    if (this.page === this.told) return;
    this.told = this.page;
    this.node.emit('pageTurned', this.page);
  }

  private get pageWidth(): number {
    return this.content.parent!.width;
  }

  private lineUp(): void {
    const { content, pages, pageWidth } = this;
    content.setAnchor(0, 0.5);
    content.setSize(Math.max(1, pages.length) * pageWidth, content.parent!.height);
    pages.forEach((page, i) => {
      page.setPosition((i + 0.5) * pageWidth, 0);
    });
    this.page = Math.min(this.page, Math.max(0, pages.length - 1));
  }
}
