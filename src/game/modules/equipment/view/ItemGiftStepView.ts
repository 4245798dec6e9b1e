/*
 * Runs a dialog in which the player spreads a stack of gifts over the things they can hold. Each
 * cell keeps its own count. Whenever one changes, an event leads to onStepChange, which reads the
 * cells again and renews the choices, the sum in useCount and the limit of each cell. The base
 * class later passes that sum to use, which sends it along with the choices.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItemByStep } from '../../commonComp/cells/bagItemByStep';
import { openGifts } from '../model/useItems';
import { centreRow, shownGifts } from './shownGifts';
import { UseDialogView } from './UseDialogView';

interface Choice {
  /** Number of the thing in the gift. */
  readonly index: number;
  /**
   * How many of the gifts are spent on this thing.
   */
  readonly cnt: number;
}

/** Gifts that let the player choose: one thing a gift, of each as many as he likes. */
export class ItemGiftStepView extends UseDialogView {
  titleLab!: RichTextEx;
  contentNode!: Node;
  itemPrefab!: Prefab;

  private cells: bagItemByStep[] = [];
  private stepData: readonly Choice[] = [];

  override addAllEventListener(): void {
    this.listen(GameEvent.GIFT_ITEM_STEP_CHANGE, this.onStepChange);
  }

  protected override show(gift: VoItemData): void {
    this.cells = shownGifts(gift).map(({ entry, item }) => {
      const cell = this.contentNode.addChild(instantiate(this.itemPrefab)).getComponent(bagItemByStep)!;
      cell.init(item, gift.count, entry.giftId, entry.giftIndex);
      return cell;
    });
    centreRow(this.contentNode);
    // Sets the title, the limits and useCount before the first step event comes.
    this.onStepChange();
  }

  /** The choices together are never more than there are gifts. */
  private onStepChange(): void {
    const { cells, item } = this;
    const chosen = cells.filter(({ count }) => count > 0);
    this.stepData = chosen.map(({ giftIndex, count }) => ({ index: giftIndex, cnt: count }));
    this.useCount = chosen.reduce((sum, { count }) => sum + count, 0);
    // With 5 gifts and cells at 2, 1 and 0, useCount is 3 and left is 2, so the cells may rise to
    // 4, 3 and 2. Whichever moves next, the sum stays within 5.
    const left = Math.max(0, item.count - this.useCount);
    for (const cell of cells) {
      cell.setSelesc(cell.count > 0);
      cell.setStepComMaxValue(cell.count + left);
    }
    this.titleLab.string = markup`请选择要获得的道具，可选择：${this.useCount}/${item.count}`;
  }

  protected override use(item: VoItemData, count: number): boolean {
    openGifts(item, count, this.stepData);
    return true;
  }
}
