/*
 * Lays out one shelf of the collection: a title with the owned count, and below it the cards of a
 * quality in lines of five. UpdateItem sizes the shelf, cancels any filling still under way and
 * hands over to fill, which creates or reuses all cards at once but draws most of them over later
 * frames. The count also follows changes of the artifact list by itself.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ItemBase } from '../../../component/base/ItemBase';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { ownedOf } from '../model/artifacts';
import { ArtifactItem2 } from './ArtifactItem2';

type Shelf = readonly CFG_ArtifactItemsEx[];

const HEAD = 50;
const LINE = 240;
const IN_LINE = 5;
const STEP = 219;
/** Cards lie closer to their own title than to the next. */
const GAP = 8;
/** Filled at once; the others follow, as many a frame. */
const AT_ONCE = 2;

/**
 * Seven artifacts need two lines: 50 + 240 * 2 = 530. The list view uses the same function for its
 * row heights, so the rows and the shelves agree.
 */
export const shelfHeight = (shelf: Shelf): number => HEAD + LINE * Math.ceil(shelf.length / IN_LINE);

/** The artifacts of a quality. */
export class ArtifactItem1 extends ItemBase<Shelf> {
  /** Lies at the upper edge. */
  top!: Node;
  plate!: Sprite;
  titleLab!: Label;
  countLab!: Label;
  content!: Node;
  item!: Prefab<CFG_ArtifactItemsEx>;
  private quality = 0;
  private filling = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.ARTIFACT_LIST_CHANGE, this.showCount);
  }

  override UpdateItem(shelf: Shelf, index = 0): void {
    super.UpdateItem(shelf, index);
    // A shelf must hold at least one artifact, as its quality is read from the first.
    const { quality } = shelf[0]!;
    const height = shelfHeight(shelf);
    this.node.name = `Artifact\u200cItem1_${index}`;
    this.node.height = height;
    this.top.y = height / 2;
    this.titleLab.string = App.getLanCustom(`artifact_name_${quality}`);
    this.plate.picture = `${Bundles.ARTIFACT_BG}/bg_sq_btpz_${StringUtils.getIdStr(quality)}`;
    this.showCount();

    // Must come before the cards change, or the former filling could still draw its own artifacts
    // into them.
    this.cancelFrameLoadTask(this.filling);
    // Cards are kept when the same quality is drawn again, and fill then updates them in place.
    if (quality !== this.quality) this.content.destroyChildren();
    this.quality = quality;
    this.fill(shelf, index);
  }

  private showCount(): void {
    // The event can arrive before the first UpdateItem; the count is then 0/0.
    const shelf = this.mData ?? [];
    this.countLab.string = `${shelf.filter((artifact) => ownedOf(artifact).row).length}/${shelf.length}`;
  }

  private fill(shelf: Shelf, index: number): void {
    const { content, item } = this;
    const cards = shelf.map((artifact, i) => {
      const card = content.children[i] ?? content.addChild(instantiate(item));
      card.name = `ArtifactItem_${index}_${i}`;
      card.setPosition(STEP * ((i % IN_LINE) - 2), GAP - HEAD - LINE * (Math.floor(i / IN_LINE) + 0.5));
      return { card, artifact };
    });
    const show = ({ card, artifact }: (typeof cards)[number]): void =>
      card.getComponent(ArtifactItem2)!.UpdateItem(artifact);
    cards.slice(0, AT_ONCE).forEach(show);
    // The task is kept so that the next UpdateItem can cancel it.
    this.filling = this.frameLoadItems(cards.slice(AT_ONCE), show, null, AT_ONCE);
  }
}
