import { gameProto } from '#proto';
import type { Label } from '../../../../engine/components/Label';
import { bagItem } from '../../commonComp/cells/bagItem';
import { CombineAllView } from '../../commonComp/growth/CombineAllView';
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

/** Shows which gems or boards will go before everything that can be composed is composed. */
export class BaoshiAutoComposeView extends CombineAllView<Opening> {
  descLbl!: Label;
  emptyLab!: Label;

  protected override start(): void {
    const { bagType } = this.viewData;
    const kind = bagType === gameProto.enum_def.BagType.enBag_Diamond ? '宝石' : '棋盘';
    const pieces = BaoshiMgr.instance.findCanCompose(bagType) ?? [];
    const sets = pieces.length / BaoshiMgr.composeCount(bagType);
    pieces.sort((a, b) => b.getQuality() - a.getQuality());
    this.descLbl.string = `以下${kind}将合成更高品质的${kind}将合成(${sets}/${maxComposes()})个${kind}`;
    this.emptyLab.string = `暂无可合成的${kind}`;
    this.offer(
      pieces,
      () => sendCompose(bagType, pieces),
      // Each piece of a stack has a cell of its own.
      (node) => {
        const cell = node.getComponent(bagItem)!;
        cell.initForShow(cell.mData!, true, { showNum: false });
      },
    );
  }
}
