/*
 * Lays out one kind of collectibles as a titled shelf with five cards in a line. shelfHeight gives
 * the height from the number of items alone, so it can be known before a cell exists. UpdateItem
 * sizes the cell with the same function and then fills it, reusing the cards left from the shelf
 * it showed before.
 */
import { App } from '../../../../App';
import type { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showKind } from '../model/collectibles';
import { Collectionitem } from './Collectionitem';

const HEAD = 50;
const LINE = 240;
const IN_LINE = 5;
const STEP = 220;

/** Collectibles of a kind. */
export interface Shelf {
  /** Among all kinds. */
  readonly place: number;
  readonly items: readonly CFG_CollectionItemsEx[];
}

/**
 * Seven items need two lines: 50 + 2 × 240 = 530. A line that is begun counts in full.
 */
export const shelfHeight = ({ items }: Shelf): number => HEAD + LINE * Math.ceil(items.length / IN_LINE);

/** A shelf under the name of its kind. Places without a thing show that there is room. */
export class CollectionCell extends ItemBase<Shelf> {
  titleLab!: Label;
  typeIcon!: ResSprite;
  /** Lies at the upper edge. */
  top!: Node;
  ground!: Node;
  /** The stands in the first line. */
  stands: Node[] = [];
  content!: Node;
  item!: Prefab<CFG_CollectionItemsEx>;

  override UpdateItem(shelf: Shelf, index = 0): void {
    super.UpdateItem(shelf, index);
    const { place, items } = shelf;
    const height = shelfHeight(shelf);
    this.node.name = `CollectionCell_${index}`;
    this.node.height = height;
    this.top.y = height / 2;
    this.ground.height = height - HEAD - 4;
    // Measured from the upper edge: at a height of 530 the ground is 476 high and its middle lies
    // at -290.
    this.ground.y = -HEAD - (height - HEAD) / 2;
    this.titleLab.string = App.getLanCustom(`collection_type_${place}`);
    // The kind is read from the first item, so a shelf must have at least one.
    showKind(this.typeIcon, items[0]!.type, 'icon');
    // With three items the first three stands are hidden and the rest show; from five items on
    // none is left.
    this.stands.forEach((stand, i) => (stand.active = i >= items.length));
    this.fill(items, index);
  }

  /** Cards that are there already show other things. */
  private fill(items: readonly CFG_CollectionItemsEx[], index: number): void {
    const { content, item } = this;
    // Cards beyond the new number are removed first. The slice is a copy, so destroying them
    // doesn't disturb the loop.
    for (const card of content.children.slice(items.length)) card.destroy();
    items.forEach((row, i) => {
      const card = content.children[i] ?? content.addChild(instantiate(item));
      card.name = `CollectionItem_${index}_${i}`;
      // Columns lie around the middle: item 7 is in column 2 at x 0, and in the second line at y
      // -50 - 240 × 1.5 = -410.
      card.x = STEP * ((i % IN_LINE) - 2);
      card.y = -HEAD - LINE * (Math.floor(i / IN_LINE) + 0.5);
      card.getComponent(Collectionitem)!.UpdateItem(row);
    });
  }
}
