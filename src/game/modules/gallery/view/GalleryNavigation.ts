/*
 * Sets up navigation bars, drop-down lists, a range selector and a button for rewards with sample
 * choices. Everything is wired when the page starts: selecting a section writes its name into the
 * title, selecting a tab shows the page of the same index, and the button opens the award view.
 * Tabs and skills also include entries with conditions, to show them locked. The skill table must
 * be loaded before, since installed skills refer to real entries.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabListItemType, type TabRecord } from '../../../component/lists/dropDown/TabDataDefind';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { RangeSelector } from '../../../component/numbers/RangeSelector';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { PK_MODES } from '../../main/model/pkModes';
import type { TabPKCom } from '../../main/view/TabPKCom';
import { NavItemState, type SkillNavData } from '../../skill/model/NavTypes';
import type { NavBar } from '../../skill/view/NavBar';

/**
 * Paired by index with ICONS at the end, so both must keep the same order and length.
 */
const SECTIONS = ['背包', '技能', '宠物', '公会', '竞技', '深渊', '宝石', '坐骑', '图鉴', '商城', '邮件', '设置'];
const LEVELS = [10, 20, 30, 40, 50, 60, 70, 80];
const { Locked, UnlockedInstalled, UnlockedNotInstalled } = NavItemState;

/**
 * Without an icon the spread adds nothing, so the record has neither bundle nor icon key instead
 * of undefined ones.
 */
const choice = (index: number, name: string, quality: number, icon?: string): TabRecord => ({
  type: TabListItemType.TabItem1,
  data: { index, name, quality, ...(icon && { bundle: Bundles.KIT, icon }) },
});

/**
 * Ids and types count from 1, indices from 0: place(2, UnlockedNotInstalled) gives id 3, type 3
 * and no data. An installed skill takes the entry at its index among those with an icon, and
 * throws if there are too few.
 */
const place = (index: number, state: NavItemState): SkillNavData => ({
  id: index + 1,
  index,
  state,
  type: index + 1,
  data:
    state === UnlockedInstalled
      ? { skillId: CFG_SkillLevel.getList().filter(({ icon }) => icon)[index]!.id, flag: 0 }
      : null,
  conds: { condition: [{ type: 0, value: 60 }] },
});

/** Bars of tabs with their pages, and everything that opens a list. */
export class GalleryNavigation extends Component {
  sections!: NavBtnBarVir;
  tabs!: NavBtnBar;
  pages!: ViewStack;
  title!: Label;
  qualities!: TabCom;
  elements!: TabCom;
  levels!: RangeSelector;
  attack!: TabPKCom;
  skills!: NavBar;
  rewards!: UIButton;

  protected override start(): void {
    // Both callbacks are set before setData, so a selection made while the data is set is not
    // missed. An entry without a text clears the title.
    this.sections.onSelectionChanged = ({ navText = '' }) => {
      this.title.string = navText;
    };
    this.sections.setData(SECTIONS.map((navText, i) => ({ navText, Bundle: Bundles.KIT, img: ICONS[i] })));
    this.tabs.onSelectionChanged = (_, index) => void this.pages.showView(index);
    this.tabs.setData([
      { navText: '强化' },
      { navText: '升星' },
      { navText: '精炼', clickConds: [{ type: 0, value: 99 }] },
    ]);
    this.qualities.setTabList(
      [1, 3, 5, 7, 10].map((grade) => choice(grade, ColorUtils.getQualityName(grade), grade)),
      1,
    );
    // The icon numbers run downwards: 017, 016, 015 for the three names.
    this.elements.setTabList(['物理', '火焰', '冰霜'].map((name, i) => choice(i, name, 0, `icon_common_01${7 - i}`)));
    this.levels.init(LEVELS, 30);
    this.attack.setTabList(PK_MODES);
    // Two installed skills, one unlocked but not installed, and one locked, by position.
    this.skills.setData(
      [UnlockedInstalled, UnlockedInstalled, UnlockedNotInstalled, Locked].map((s, i) => place(i, s)),
    );
    this.rewards.setOnClick(this.showRewards, this);
  }

  private showRewards(): void {
    // The amounts rise tenfold with the index: 100, 1,000 and 10,000.
    const prices = [Prop.Coin, Prop.StarCoin, Prop.Doamin].map((type, i) =>
      GlobalFunc.parseItem(0, type, 10 ** (i + 2)),
    );
    App.ViewManager.show(ViewId.AWARD_POP_VIEW, prices);
  }
}

/**
 * Stands below the class, which works because it is read in start and not while the module is
 * being evaluated.
 */
const ICONS = [
  'func-bag',
  'func-skill',
  'func-pet',
  'func-guild',
  'func-arena',
  'func-abyss',
  'func-gem',
  'func-mount',
  'func-collection',
  'func-shop',
  'func-mail',
  'func-settings',
];
