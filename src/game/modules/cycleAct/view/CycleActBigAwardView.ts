/*
 * Shows the grand prize of the feast that runs, while the items in viewData wait until the window
 * is closed.
 */
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import { blow, GREAT } from '../../../component/pictures/blow';
import type { VoItemData } from '../../bag/model/VoItemData';
import { CycleActMgr } from '../model/CycleActMgr';
import type { FeastFigure } from './FeastFigure';

/** The lucky bag has opened. When it is closed, all that was in it is listed. */
export class CycleActBigAwardView extends BaseView<readonly VoItemData[]> {
  override showMask = true;
  override canClickBgClose = true;
  figure!: FeastFigure;
  nameLab!: Label;

  protected override start(): void {
    const base = CycleActMgr.instance.getActBaseCfg();
    // The first award is the grand prize; without a feast or awards the name stays empty and the
    // figure gets 0.
    const [grand] = base?.pray_awards ?? [];
    this.figure.show(base?.act_pray_big_model ?? 0);
    // A count of 1 will do, as just the name is used.
    this.nameLab.string = (grand && GlobalFunc.parseItem(grand.id, grand.type, 1)?.getName()) ?? '';
    blow(this.figure.node, GREAT);
  }

  override closePanel(): void {
    // The window closes first, then the list of awards opens.
    super.closePanel();
    App.ViewManager.show(ViewId.AWARD_POP_VIEW, this.viewData, { single: true });
  }
}
