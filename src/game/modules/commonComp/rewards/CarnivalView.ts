import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { type CustomTimeLab, TimeFormat } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { type AssetComp, OWNED } from '../prices/AssetComp';

/** The tab, then whose goods the pages sell: 1 is the carnival of the first days. */
export type CarnivalOpening = readonly number[] | undefined;

export interface CarnivalTab extends NavBtnData {
  /** Behind the page. */
  readonly back: string;
  /** What is spent there, from left to right: numbers of the hero, or items by their id. */
  readonly money: readonly (Prop | { readonly item: number })[];
}

/** The window of a carnival: a game, and three ways to get more out of it. */
export abstract class CarnivalView extends BaseView<CarnivalOpening> {
  money: AssetComp[] = [];
  back!: ResSprite;
  navBar!: NavBtnBar<CarnivalTab>;
  pages!: ViewStack;
  countdownLab!: CustomTimeLab;

  protected abstract getTabs(): readonly CarnivalTab[];
  /** Milliseconds until it is over. */
  protected abstract getTimeLeft(): number;

  override isShowCloseNode(): boolean {
    return true;
  }
  override fromLink(numbers: readonly number[]): CarnivalOpening {
    return numbers.length ? numbers : undefined;
  }

  protected override onLoad(): void {
    const { countdownLab: label } = this;
    label.timeFormat = TimeFormat.Words;
    label.setText('<color=#ffffff>活动剩余时间：</color>$time$');
    label.node.on('complete', () => this.showTime(0), this);
  }

  protected override start(): void {
    const tabs = this.getTabs();
    this.navBar.onSelectionChanged = (tab) => {
      this.back.setSpriteFrame(Bundles.BIG_BG + tab.back);
      this.pages.showView(tabs.indexOf(tab));
      this.showPurse(tab);
    };
    this.navBar.setData(tabs, this.viewData?.[0] ?? 0);
    this.showTime(this.getTimeLeft());
  }

  /** The plates begin at the right. */
  private showPurse({ money }: CarnivalTab): void {
    this.money.forEach((plate, i) => {
      const one = money[money.length - 1 - i];
      const [id, type] = typeof one === 'object' ? [one.item, Prop.Item] : [0, one];
      plate.initByVo(type ? GlobalFunc.parseItem(id, type, 0) : null, OWNED);
    });
  }

  private showTime(ms: number): void {
    const { countdownLab: label } = this;
    label.countLeft(ms, label.node.parent!);
  }
}
