import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { type AutoRecRule, heightFor } from './BagAutoRecItem';

/** Up to which grade new gear falls apart as soon as it comes into the bag. The server does it. */
export class BagAutoRecView extends PlainView {
  scrollView!: VirtualViewList<AutoRecRule>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const rules = (CFG_ClientEx.getValue(CFG_Client_Const.auto_rec) ?? []) as readonly AutoRecRule[];
    this.scrollView.ShowData(rules);
    for (const [i, rule] of rules.entries()) this.scrollView.UpdateItemSize(i, heightFor(rule));
  }
}
