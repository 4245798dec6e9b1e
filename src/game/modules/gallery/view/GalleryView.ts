/*
 * Shows one page of the gallery at a time, each from a prefab of its own. Tabs and PAGES are
 * paired by position. The address of the page can name the first one to open; after that a click
 * on a tab loads the prefab and puts it in place of the old content.
 */
import { assets } from '../../../../engine/assets/Assets';
import type { Node } from '../../../../engine/node/Node';
import { instantiate } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';

/** Pages of the gallery: prefabs beside it. */
const PAGES = [
  'kit',
  'texts',
  'controls',
  'navigation',
  'items',
  'lists',
  'growth',
  'battle',
  'talentTree',
  'people',
  'heroes',
  'offers',
  'rewards',
  'lands',
  'fights',
  'runs',
  'endings',
] as const;

/** Shows the pieces of which all screens are made, with live data, for whoever builds one. */
export class GalleryView extends BComponent {
  tabs: UIButton[] = [];
  content!: Node;

  protected override start(): void {
    this.tabs.forEach((tab, i) => tab.setOnClick(() => void this.open(PAGES[i]!), this));
    const wanted = new URLSearchParams(globalThis.location?.search).get('page');
    // A missing or unknown name gives -1 and so page 0, kit; items gives 4.
    const first = Math.max(0, PAGES.indexOf(wanted as (typeof PAGES)[number]));
    this.tabs[first]!.checked = true;
    void this.open(PAGES[first]!);
  }

  private async open(page: (typeof PAGES)[number]): Promise<void> {
    const prefab = await assets.load('prefab', `ui/gallery/${page}`);
    // The view may have been closed while the prefab was loading.
    if (!this.isValid) return;
    // The old page goes only now, so it stays visible during the load.
    this.content.destroyChildren();
    this.content.addChild(instantiate(prefab));
  }
}
