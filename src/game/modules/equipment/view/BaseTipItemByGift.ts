import { gameProto } from '#proto';
import { Layout } from '../../../../engine/components/Layout';
import { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItemByDesc } from '../../commonComp/cells/bagItemByDesc';
import { type ShownGift, shownGifts } from './shownGifts';

const TEXT_WIDTH = 312;
const SCALE = 0.8;
const GAP = 10;

interface Size {
  readonly width: number;
  readonly height: number;
}

/** What is in a gift. The first thing stands at once, so that the tip knows its height; the others follow frame by frame. */
export class BaseTipItemByGift extends BComponent {
  labName!: RichTextEx;
  itemByDescPrefab!: Prefab;
  contentNode!: Node;
  private loading = 0;

  init(gift: VoItemData): void {
    this.cancelFrameLoadTask(this.loading);
    this.loading = 0;
    const { contentNode, labName } = this;
    labName.maxWidth = TEXT_WIDTH;
    labName.setImageText(gift.getDesc());
    contentNode.destroyChildren();
    // Chances stand below the cells and keep them apart.
    const isRandom = gift.itemType === gameProto.enum_def.ItemType.itRandGift;
    const grid = contentNode.getComponent(Layout)!;
    grid.gapY = isRandom ? 0 : GAP;

    const [first, ...others] = shownGifts(gift);
    if (!first) return this.fit([]);
    const size = this.addCell(first);
    const sizes = [size];
    this.fit([size, ...others.map(() => size)]);
    if (others.length)
      this.loading = this.frameLoadItems(
        others,
        (gift) => sizes.push(this.addCell(gift)),
        () => {
          this.loading = 0;
          this.fit(sizes);
        },
      );
  }

  private addCell({ entry, item }: ShownGift): Size {
    // Grids don't know of scales: the cell lies in a box as large as it looks.
    const box = this.contentNode.addChild(new Node('cell'));
    const cell = box.addChild(instantiate(this.itemByDescPrefab));
    cell.scale = SCALE;
    cell.getComponent(bagItemByDesc)!.init(item, entry.weight ?? '', true, false);
    box.setSize(cell.width * SCALE, cell.height * SCALE);
    return box;
  }

  /** The height that cells of these sizes need. */
  private fit(sizes: readonly Size[]): void {
    const { contentNode, labName, node } = this;
    const { gapX, gapY, padding } = contentNode.getComponent(Layout)!;
    contentNode.height = ViewUtil.calLayoutHeight({
      layoutType: 'grid',
      paddingTop: padding[0],
      spacingX: gapX,
      spacingY: gapY,
      layoutWidth: contentNode.width,
      childrenWidths: sizes.map(({ width }) => width),
      childrenHeights: sizes.map(({ height }) => height),
    });
    node.height = contentNode.height + labName.node.height;
  }
}
