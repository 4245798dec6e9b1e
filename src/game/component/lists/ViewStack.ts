import type { Node } from '../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { Logger } from '../../../framework/log/Logger';
import { BasePage } from '../base/BasePage';
import { BaseView } from '../base/BaseView';
import { BComponent } from '../base/BComponent';
import { ComponentAnimation } from '../pictures/ComponentAnimation';

type PageShown = (index: number, page: Node) => void;

/** The tab that was chosen last, until its page is there. */
interface Request {
  readonly index: number;
  readonly animated: boolean;
  readonly done: PageShown | undefined;
}

/**
 * The pages of a window with tabs. It stands on a node directly below the window's root. Each page is made when its tab is
 * chosen for the first time, and only hidden after that. While a page loads, the one before it stays on screen.
 *
 *     this.tabs.onSelectionChanged = ({ pageIndex }) => this.pages.showView(pageIndex);
 */
export class ViewStack extends BComponent {
  /** Paths of the prefabs, by tab. A tab with an empty path has no page. */
  prefabPaths: readonly string[] = [];
  /** The prefabs themselves, for windows that have them at hand. Read only without paths. */
  prefabs: readonly (Prefab | null)[] = [];

  private readonly pages: (Node | undefined)[] = [];
  private readonly loading = new Map<number, Promise<Node | null>>();
  private _currentIndex = -1;
  private request: Request | null = null;

  protected override onDestroy(): void {
    for (const page of this.pages) page?.destroy();
    this.pages.length = 0;
    this.hideAll();
  }

  /** The tab asked for last; −1 for none. */
  get currentIndex(): number {
    return this._currentIndex;
  }

  /** The page that was asked for isn't there yet. */
  override get isPending(): boolean {
    return !!this.request;
  }

  get viewCount(): number {
    return (this.prefabPaths.length ? this.prefabPaths : this.prefabs).length;
  }

  /**
   * Shows a page and hides the others. Gives null if the page has to load first: `done` is called when it is visible, unless
   * another tab was chosen meanwhile. `animated`: widgets of the page that appear with a movement do so.
   */
  showView(index: number, animated = true, done?: PageShown): Node | null {
    const { viewCount } = this;
    if (!(index >= 0 && index < viewCount)) {
      console.warn(`ViewStack: 索引 ${index} 超出范围 [0, ${viewCount - 1}]`);
      return null;
    }
    this._currentIndex = index;
    const request: Request = { index, animated, done };
    this.request = request;
    const page = this.pages[index];
    if (page) {
      this.greet(page, index);
      if (this.request === request) this.switchTo(page, request);
      return page;
    }
    void this.load(index).then((loaded) => {
      if (this.request !== request) return;
      if (loaded) this.switchTo(loaded, request);
      else this.request = null; // nothing will come
    });
    return null;
  }

  /** The page, if it is there. If not, it is made, but not shown. */
  getView(index: number): Node | null {
    if (index >= 0 && index < this.viewCount && !this.pages[index]) void this.load(index);
    return this.pages[index] ?? null;
  }

  getCurrentView(): Node | null {
    return this.pages[this._currentIndex] ?? null;
  }

  preloadViews(indices: readonly number[]): void {
    for (const index of indices) this.getView(index);
  }

  hideAll(): void {
    this._currentIndex = -1;
    this.request = null;
    for (const page of this.pages) if (page) page.active = false;
  }

  private switchTo(target: Node, { index, animated, done }: Request): void {
    this.request = null;
    for (const animation of target.getComponentsInChildren(ComponentAnimation)) animation.setCanAni(animated);
    for (const page of this.pages) if (page) page.active = page === target;
    done?.(index, target);
  }

  /** Several requests for a tab wait for the same page. */
  private load(index: number): Promise<Node | null> {
    let page = this.loading.get(index);
    if (!page) {
      page = this.make(index).finally(() => this.loading.delete(index));
      this.loading.set(index, page);
    }
    return page;
  }

  private async make(index: number): Promise<Node | null> {
    const prefab = await this.findPrefab(index);
    if (!prefab || !this.isValid) return null;
    const page = instantiate(prefab);
    this.tellData(page, index);
    this.node.addChild(page);
    page.active = false;
    this.pages[index] = page;
    page.getComponent(BasePage)?.onPage();
    return page;
  }

  private async findPrefab(index: number): Promise<Prefab | null> {
    if (!this.prefabPaths.length) return this.prefabs[index] ?? null;
    const path = this.prefabPaths[index];
    if (!path) return null;
    try {
      return await this.getPrefab(path);
    } catch (error) {
      Logger.error(`ViewStack: 加载 prefab 失败 path=${path}`, error);
      return null;
    }
  }

  private greet(page: Node, index: number): void {
    this.tellData(page, index);
    page.getComponent(BasePage)?.onPage();
  }

  /** With what the window was opened. */
  private tellData(node: Node, index: number): void {
    const page = node.getComponent(BasePage);
    if (!page) return;
    const window = this.node.parent?.getComponent(BaseView);
    page.index = index;
    if (window) Object.assign(page, { viewData: window.viewData, viewId: window.url });
  }
}
