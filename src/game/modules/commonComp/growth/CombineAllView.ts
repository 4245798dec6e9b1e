/*
 * Confirms a bulk combine. A subclass hands `offer` the pieces and a callback, and `offer` fills
 * the list and wires both buttons. Without pieces the buttons are hidden and `empty` stands there
 * instead, so `combine` can't be started from here.
 */
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showReward } from '../rewards/showReward';

/** Shows what will go before everything that can be combined is combined. */
export abstract class CombineAllView<Data> extends BaseView<Data> {
  list!: VirtualViewList<VoItemData>;
  /** In place of the pieces. */
  empty!: Node;
  btnOk!: UIButton;
  btnCancel!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected offer(pieces: readonly VoItemData[], combine: () => void, showPiece = showReward): void {
    this.empty.active = !pieces.length;
    for (const { node } of [this.btnOk, this.btnCancel]) node.active = !!pieces.length;
    this.list.SetCallbacks({ onItemUpdate: showPiece });
    this.list.ShowData(pieces);
    this.btnCancel.setOnClick(this.close, this);
    this.btnOk.setOnClick(() => {
      // Comes before the closing and isn't waited for. If it throws, the view stays open.
      combine();
      this.close();
    }, this);
  }
}
