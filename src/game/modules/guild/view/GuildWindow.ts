/*
 * Gives guild windows their common frame. start shows the currencies and then, if the window has a
 * tab bar, ties each tab to the page of the same index and to the title. Subclasses adapt it by
 * overriding the fields tabs and currencies, which start reads.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { PlainView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';

/** From the right end of the title bar. */
const MONEY = [Prop.GuildMoney, Prop.Doamin, Prop.Coin] as const;

export interface GuildTab extends NavBtnData {
  readonly navText: string;
}

/** A window of the guild: what one pays with there, and perhaps pages behind tabs. */
export abstract class GuildWindow<Data = undefined> extends PlainView<Data> {
  money: AssetComp[] = [];
  protected readonly currencies: readonly Prop[] = MONEY;
  bar: NavBtnBar<GuildTab> | null = null;
  pages: ViewStack | null = null;
  protected tabs: readonly GuildTab[] = [];

  override isShowCloseNode(): boolean {
    return true;
  }
  override getHelpBtn(): number {
    return Help.guild_desc1;
  }

  protected override start(): void {
    showMoney(this.money, this.currencies);
    const { bar, pages, tabs } = this;
    // Windows without tabs are done once the money is shown.
    if (!bar) return;
    // Set before setData, so that a selection made while the bar is being filled already finds its
    // handler. pages may be missing, and then only the title follows.
    bar.onSelectionChanged = ({ navText }, index) => {
      this.updataTitleAndHelpId(navText, Help.guild_desc1);
      pages?.showView(index, false);
    };
    bar.setData(tabs, 0);
  }
}
