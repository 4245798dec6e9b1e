/*
 * A page with two tabs, talents and collectibles. Choosing a tab changes the backdrop, the title,
 * the help and the page below in one handler. The view data decides which tab comes first: a
 * number names it, null leaves it to the red dots.
 */
import { CFG_TalentNodeLv } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Sprite } from '../../../../engine/components/Sprite';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Bundles } from '../../../utils/Bundles';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';

/** Without a tab, it is the one where something waits. */
type Opening = readonly number[] | null;
/**
 * Ties the data of this view to its id, so that the compiler checks what is passed for it.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TALENT_VIEW]: Opening;
  }
}

interface PageTab extends NavBtnData {
  readonly navText: string;
  readonly help: Help;
  readonly back: string;
}

/**
 * The order counts: the index of a tab is also the index of its page in the stack, and the first
 * tab lends the view its name.
 */
const TABS: readonly PageTab[] = [
  {
    navText: '天赋',
    help: Help.talent_desc,
    redType: Dot.TALENT_PAGE,
    Bundle: Bundles.KIT,
    img: 'tap_common_ionc2_001',
    img1: 'tap_common_ionc2_002',
    back: 'bg_tf_001',
  },
  {
    navText: '藏品',
    help: Help.collect_desc,
    redType: Dot.COLLECTION_PAGE,
    funId: FuncId.CollectionPage,
    Bundle: Bundles.KIT,
    img: 'tap_common_ionc2_003',
    img1: 'tap_common_ionc2_004',
    back: 'bg_tf_002',
  },
];

/** Talents and collectibles, which grow on what the abyss pays. */
export class TalentPage extends BaseView<Opening> {
  money!: AssetComp;
  bar!: NavBtnBar<PageTab>;
  backdrop!: Sprite;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return TABS[0]!.navText;
  }
  override getHelpBtn(): number {
    return Help.talent_desc;
  }
  override fromLink(numbers: readonly number[]): Opening {
    // A link without numbers becomes null, which start reads as a wish for the tab with a red dot.
    return numbers.length ? numbers : null;
  }

  protected override start(): void {
    const { bar, viewData } = this;
    // The first row of the table tells which item the talents cost. Its count is of no interest
    // here, so 0 is passed.
    const price = CFG_TalentNodeLv.getList()[0]?.consume?.[0];
    this.money.initByVo(price && GlobalFunc.parseItem(price.id, price.type, 0), OWNED);
    bar.setData(TABS, 0);
    // Set before the first tab is selected below, so that this selection can reach it.
    bar.onSelectionChanged = ({ navText, help, back }, index) => {
      this.backdrop.picture = Bundles.BIG_BG + back;
      this.updataTitleAndHelpId(navText, help);
      this.pages.showView(index, false);
    };
    // [1] opens the collectibles. Missing data or an empty list gives tab 0.
    bar.setSelectedIndex(viewData === null ? bar.goRedNavIndex() : viewData?.[0] || 0);
  }
}
