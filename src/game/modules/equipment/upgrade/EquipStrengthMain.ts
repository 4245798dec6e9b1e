/*
 * Hosts the equipment pages under top tabs and a second bar of tabs. A top tab fills the bar from
 * TABS, and the bar's selection callback then sets backdrop, title and page. Merging has no second
 * bar, so showTab does those three steps for it directly. The number of a top button serves as its
 * EquipStrengthType, so buttons, GATES and DOTS must keep the same order as that type.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Sprite } from '../../../../engine/components/Sprite';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { EquipStrengthType, StrengthViewType } from '../model/upgradeKinds';

/** Top tab, then the tab below it. When materials are merged, it is one of them. Then what a page needs. */
export type Opening = readonly [tab?: EquipStrengthType, below?: number, relics?: readonly [VoItemData, VoItemData]];
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.EQUIPMENT_STRENGTH_MAIN]: Opening | undefined;
  }
}

interface PageTab extends NavBtnData {
  readonly navText: string;
  readonly pageIndex: number;
  readonly back: string;
}

const { WEAPON, DEFEND, RILIC, COMBINE } = EquipStrengthType;
/**
 * The page that follows 5, the relic exchange, in the stack.
 */
const MERGING = 6;

/**
 * With funId 0 the spread adds nothing, so the tab has no funId at all instead of a zero.
 */
const weaponTab = (navText: string, tab: StrengthViewType, back: string, funId = 0): PageTab => ({
  navText,
  back,
  pageIndex: tab,
  redType: Dot.WEAPON_UPGRADE_PAGE,
  redParam: tab,
  ...(funId && { funId }),
});
/** What can be done to each kind of equipment. Pages count in the order of the prefab. */
const TABS: Readonly<Record<Exclude<EquipStrengthType, EquipStrengthType.COMBINE>, readonly PageTab[]>> = {
  [WEAPON]: [
    weaponTab('强化', StrengthViewType.STRENGTH, 'bg_zbyc_bj_001'),
    weaponTab('精炼', StrengthViewType.REFINE, 'bg_zbyc_bj_004', FuncId.WeaponRefine),
    weaponTab('升星', StrengthViewType.STAR, 'bg_zbyc_bj_002', FuncId.WeaponStar),
  ],
  [DEFEND]: [
    {
      navText: '强化',
      pageIndex: 3,
      back: 'bg_zbyc_bj_001',
      funId: FuncId.DefenceStrength,
      redType: Dot.DEFEND_UPGRADE_PAGE,
    },
  ],
  [RILIC]: [
    {
      navText: '祝福',
      pageIndex: 4,
      back: 'bg_ywyc_bj_001',
      funId: FuncId.RelicBless,
      redType: Dot.RILIC_UPGRADE_PAGE,
    },
    { navText: '祝福交换', pageIndex: 5, back: 'bg_ywyc_bj_001', funId: FuncId.RelicExchange },
  ],
};
/**
 * Read by the number of the top button; the weapon tab has 0, as no function is named for it.
 */
const GATES: readonly number[] = [0, FuncId.DefenceStrength, FuncId.RelicBless, FuncId.Combine];
const DOTS = [Dot.WEAPON_UPGRADE_TAB, Dot.DEFEND_UPGRADE_TAB, Dot.RILIC_UPGRADE_TAB, Dot.COMBINE_TAB_RED] as const;

/** The workshop: everything that is done to what the hero wears. */
export class EquipStrengthMain extends BaseView<Opening | undefined> {
  /** Star coins, then coins. */
  money: AssetComp[] = [];
  /** Weapon, armour, relics, merging. */
  tabs: UIButton[] = [];
  navBar!: NavBtnBar<PageTab>;
  backdrop!: Sprite;
  pages!: ViewStack;
  /**
   * The top tab on show, starting as weapon before start reads the opening.
   */
  private tab = WEAPON;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '强化';
  }
  /**
   * A number without a button gives undefined, and start then falls back to the first weapon page.
   */
  override fromLink([tab = WEAPON, below = 0]: readonly number[]): Opening | undefined {
    return this.tabs[tab] && [tab, below];
  }

  override addUIBindEvents(): void {
    showMoney(this.money, [Prop.Coin, Prop.StarCoin]);
    this.tabs.forEach((button, tab) => {
      button.setOnClick(() => this.choose(tab), this, GATES[tab]);
      this.bindRedPoint(DOTS[tab]!, button.node);
    });
    // Must be set before start fills the bar, because for every tab but merging the page is shown
    // from here.
    this.navBar.onSelectionChanged = ({ navText, pageIndex, back }) => {
      this.backdrop.picture = Bundles.BIG_BG + back;
      this.updataTitleAndHelpId(navText, Help.equipstrengthen_desc1);
      this.pages.showView(pageIndex);
    };
  }

  protected override start(): void {
    // A missing opening, or one with gaps, means the weapon tab and its first page.
    const [tab = WEAPON, below = 0] = this.viewData ?? [];
    this.tab = tab;
    this.tabs[tab]!.checked = true;
    // Goes straight to showTab, since choose would return at once for the weapon tab, which is
    // already the initial value. For merging, below is a material's id and no position, so 0 is
    // passed; the merging page reads the id from the opening.
    this.showTab(tab === COMBINE ? 0 : below);
  }

  /** Merging forgets for which material the window was opened. */
  private choose(tab: EquipStrengthType): void {
    // Clearing comes before the page is shown, so that a material from the opening doesn't steer a
    // merging tab the player tapped himself.
    if (tab === COMBINE) this.viewData = undefined;
    else if (tab === this.tab) return;
    // Set before showTab, which reads the tab from the field. Changing tabs starts at the first
    // page below.
    this.tab = tab;
    this.showTab(0);
  }

  private showTab(place: number): void {
    const { tab, navBar } = this;
    navBar.node.active = tab !== COMBINE;
    // Ends here for tabs with a bar: the selection callback does the drawing. What follows is for
    // merging alone.
    if (tab !== COMBINE) return navBar.setData(TABS[tab], place);
    this.backdrop.picture = `${Bundles.BIG_BG}bg_hc_bj`;
    this.updataTitleAndHelpId('合成', Help.materialmerge_desc);
    this.pages.showView(MERGING);
  }
}
