/*
 * Shows the pieces of one element's bag, followed by free cells up to its room. show merely notes
 * what is wanted, and build does the work a frame later, so several calls in one frame cost one
 * redraw. The list holds just the kinds of cells; their contents come from pieces by index, which
 * is why pieces is replaced before the list is told. piecesOf stands apart from the class so that
 * the recycling screen chooses from the same pieces.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import { ItemAppearAnimType } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import { BagListItemType } from '../../bag/model/BagListDefind';
import { BagManager } from '../../bag/model/BagManager';
import { BagItemType, bagItem } from '../../commonComp/cells/bagItem';
import type { EquipmentData } from '../../equipment/model/EquipmentData';
import { elements } from '../../equipment/model/elements';

interface Shown {
  readonly element: number;
  /** A kind of piece, from 1; 0 for all. */
  readonly kind: number;
  readonly stays: boolean;
}

/** What lies in the bag of an element, and how much room is left there. */
export class PieceGrid extends BComponent {
  list!: VirtualViewList;
  itemPrefab!: Prefab;
  freePrefab!: Prefab;
  countLab!: Label;
  roomLab!: Label;
  /** What a tap on a piece does. */
  mode = BagItemType.normal;
  private pieces: readonly EquipmentData[] = [];
  /**
   * The latest request. stays begins as true so that it doesn't sway the first call of show.
   */
  private shown: Shown = { element: 1, kind: 0, stays: true };

  protected override onLoad(): void {
    // mode is read once here, so a later change to it doesn't reach the cells.
    const { list, mode } = this;
    list.RegisterTemplate(BagListItemType.BagItem, this.itemPrefab, true);
    list.RegisterTemplate(BagListItemType.BagNullItem, this.freePrefab);
    list.SetItemAppearAnimation({ type: ItemAppearAnimType.FadeIn, duration: 0.15, staggerDelay: 0 });
    list.SetCallbacks({
      // Pieces fill the first cells, so the index of a piece cell is also its index in pieces. A
      // cell without a bagItem is left alone.
      onItemUpdate: (cell, index) => cell.getComponent(bagItem)?.initForBag(this.pieces[index]!, true, mode),
    });
  }
  protected override onDestroy(): void {
    framework.timer.clear(this, this.build);
  }

  /** In the next frame, once for all who asked. The last one counts. `stays`: it isn't scrolled back, unless somebody else wants that. */
  show(element: number, { kind = 0, stays = false } = {}): void {
    // A wish to scroll back survives the frame: show(2) followed by show(2, { stays: true }) still
    // starts from the top.
    this.shown = { element, kind, stays: stays && this.shown.stays };
    framework.timer.frameOnce(1, this, this.build);
  }

  private build(): void {
    if (!this.isValid) return;
    const { element, kind, stays } = this.shown;
    // The wish to scroll back is used up. Left at false, it would make every later redraw jump to
    // the top.
    this.shown = { element, kind, stays: true };
    const bag = App.UserController.bagInfo.getElementEquipBagType(element);
    this.pieces = piecesOf(element, kind);
    const { length } = this.pieces;
    const room = BagManager.instance.getMaxNum(bag);
    this.countLab.string = `${length}`;
    this.roomLab.string = `/${room}`;
    // 3 pieces with room for 5 give 3 piece cells and 2 free ones. 7 pieces with room for 5 give 7
    // cells and no free one, so nothing is hidden.
    const types = Array.from({ length: Math.max(length, room) }, (_, i) =>
      i < length ? BagListItemType.BagItem : BagListItemType.BagNullItem,
    );
    if (stays) this.list.UpdateDataSource(types, [], true);
    else this.list.ReloadData(types, [], { frameLoading: false, fromStart: true });
  }
}

/** The highest stage first. */
export function piecesOf(element: number, kind = 0): EquipmentData[] {
  const { bagInfo } = App.UserController;
  const slots = elements.getElementPosByType(element);
  // Kind 2 leaves just the second slot. A kind beyond the last slot leaves none, and the result is
  // empty.
  const wanted = kind ? slots.slice(kind - 1, kind) : slots;
  return bagInfo
    .getSortedElementEquips(bagInfo.getElementEquipBagType(element))
    .filter(({ itemType }) => wanted.includes(itemType));
}
