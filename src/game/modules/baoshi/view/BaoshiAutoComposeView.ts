import { gameProto } from '#proto';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItem } from '../../commonComp/bagItem';
import { BaoshiMgr, maxComposes } from '../model/BaoshiMgr';
import { sendCompose } from '../model/sendCompose';

interface Opening {
  /** 7 gems, 8 chessboards. */
  readonly bagType: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BAOSHI_AUTO_COMPOSE_VIEW]: Opening;
  }
}

/** Shows what will go before everything that can be composed is composed. */
export class BaoshiAutoComposeView extends BaseView<Opening> {
  list!: VirtualViewList<VoItemData>;
  descLbl!: Label;
  empty!: Node;
  emptyLab!: Label;
  btnOk!: UIButton;
  btnCancel!: UIButton;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { bagType } = this.viewData;
    const kind = bagType === gameProto.enum_def.BagType.enBag_Diamond ? '宝石' : '棋盘';
    const pieces = BaoshiMgr.instance.findCanCompose(bagType) ?? [];
    const sets = pieces.length / BaoshiMgr.composeCount(bagType);
    pieces.sort((a, b) => b.getQuality() - a.getQuality());
    this.descLbl.string = `以下${kind}将合成更高品质的${kind}将合成(${sets}/${maxComposes()})个${kind}`;
    this.emptyLab.string = `暂无可合成的${kind}`;
    this.empty.active = !sets;
    for (const { node } of [this.btnOk, this.btnCancel]) node.active = sets > 0;
    this.list.SetCallbacks({
      onItemUpdate: (node) => {
        const cell = node.getComponent(bagItem)!;
        cell.initForShow(cell.mData!, true, { showNum: false });
      },
    });
    this.list.ShowData(pieces);
    this.btnCancel.setOnClick(this.close, this);
    this.btnOk.setOnClick(() => {
      sendCompose(bagType, pieces);
      this.close();
    }, this);
  }
}
