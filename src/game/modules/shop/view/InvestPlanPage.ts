/*
 * Shows one investment plan at a time, with a tab for each plan that is open to the player.
 * Opening the page picks a plan from the view data or the first visible tab and passes it to
 * choose, which sets everything that depends on the plan alone: pictures, figure and list. It ends
 * in refresh, which draws what changes with the player's progress or purchases and also runs by
 * itself on the two game events. The buttons act on the plan kept in the field at the time of the
 * tap.
 */
import { App } from '../../../../App';
import {
  CFG_GrowUpFund,
  type CFG_GrowUpFundAwards,
  CFG_HorseConfig,
  CFG_PetConfig,
  CFG_StoreRmbItem,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../../config/ViewConst';
import type { Sprite } from '../../../../engine/components/Sprite';
import { escape, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { canGetInvestAward, isStepDone, planSteps } from '../model/funds';
import { hasBought } from '../model/offers';
import { claimPlan } from './InvestPlanCell';

/**
 * Ids of the plans that show a model. They have no entry in PICTURES, so for ids 1 to 6 just one
 * of the hero, the monster and the picture is visible.
 */
const [MOUNTS, PETS] = [1, 2];
/** What the other plans are about. */
const PICTURES: Readonly<Record<number, string>> = {
  3: 'map_royal',
  4: 'diamond',
  5: 'icon_sq_shenqi_001',
  6: 'spirit_orb',
};
const SUFFIX = '投资';
const ART = 'ui/Activity/';
/** The pictures of a plan's name and of its promise, by plan. */
const TITLES = [
  ['001', '004'],
  ['002', '005'],
  ['003', '006'],
  ['007', '008'],
  ['009', '010'],
  ['011', '012'],
] as const;
const PLACE = /\{0\}/;

/** Plans that pay back as something of the player's grows. */
export class InvestPlanPage extends BasePage<readonly number[] | undefined> {
  tabs: UIButton[] = [];
  heroCom!: HeroCom;
  monsterCom!: MonsterCom;
  picture!: ResSprite;
  back!: ResSprite;
  titles: ResSprite[] = [];
  progressLab!: RichTextEx;
  list!: VirtualViewList<CFG_GrowUpFundAwards>;
  buyBtn!: UIButton;
  getBtn!: UIButton;
  getFace!: Sprite;
  /**
   * Null until the first choose; refresh and both buttons do nothing till then.
   */
  private plan: CFG_GrowUpFund | null = null;

  protected override onLoad(): void {
    // Tabs and plans are matched by their place in the config list. A tab without a plan, or with
    // one whose function is closed, is hidden.
    this.tabs.forEach((button, place) => {
      const plan = CFG_GrowUpFund.getList()[place];
      button.node.active = !!plan && CFGFunction.canOpen(plan.func_id, false);
      if (!plan) return;
      button.setButtonTitle(nameOf(plan).replace(SUFFIX, ''));
      button.setOnClick(() => this.choose(plan), this, plan.func_id);
      button.bindRedType(Dot.GROW_UP_FUND_ITEM, place);
    });
    this.buyBtn.setOnClick(
      () => this.plan && App.ViewManager.show(ViewId.INVEST_PLAN_RMB_GIFT, { cfg: this.plan }),
      this,
    );
    // Asks again whether something is due, because this button stays visible and only changes its
    // face when there is nothing to fetch.
    this.getBtn.setOnClick(() => this.plan && canGetInvestAward(this.plan.id) && claimPlan(this.plan.id), this);
    this.redrawOn([GameEvent.GROW_UP_FUND_CHANGE, GameEvent.GIFTBAG_DATA_CHANGE], this.refresh);
  }

  override onPage(): void {
    this.trackPayEvent();
    const plans = CFG_GrowUpFund.getList();
    // The second number of the view data is a place counted from 0, not a plan id: [2, 3] opens
    // the fourth plan. Without it the first visible tab decides, so onLoad must have set the tabs
    // before. A place that has no plan, such as -1 when no tab is visible, falls back to the first
    // plan.
    const place = this.viewData?.[1] ?? this.tabs.findIndex(({ node }) => node.active);
    const plan = plans[place] ?? plans[0];
    if (plan) this.choose(plan);
  }

  private choose(plan: CFG_GrowUpFund): void {
    // Stored first, since refresh at the end reads the plan from here.
    this.plan = plan;
    const steps = planSteps(plan);
    // Found by identity, so the plan must be the very object from the config list and not a copy.
    this.tabs[CFG_GrowUpFund.getList().indexOf(plan)]!.checked = true;
    this.back.setSpriteFrame(`${ART}bg_tzjh_bg_00${plan.id}`);
    // Ids count from 1 and the table from 0: plan 4 takes the fourth pair, 007 and 008. An id
    // beyond the table leaves the title pictures as they are.
    TITLES[plan.id - 1]?.forEach((number, i) =>
      this.titles[i]!.setSpriteFrame(`${ART}InvestPlan`, `txt_tzjh_${number}`),
    );
    this.showFigure(plan);
    this.list.ShowData(steps);
    // Starts the list at the furthest step reached. If none is done, findLastIndex gives -1 and
    // the list starts at the top.
    this.list.ScrollToIndex(Math.max(0, steps.findLastIndex(isStepDone)), 0);
    this.refresh();
  }

  /** The mount on which he rides, and a pet that he may know. */
  private showFigure({ id }: CFG_GrowUpFund): void {
    this.heroCom.node.active = id === MOUNTS;
    this.monsterCom.node.active = id === PETS;
    this.picture.node.active = !!PICTURES[id];
    if (PICTURES[id]) this.picture.setSpriteFrame(Bundles.LARGE + PICTURES[id]);
    // With `||` a worn id of 0 also leads to the first mount in the config, where `??` would keep
    // the 0.
    const mount = ownNumber(Prop.WearRideID) || CFG_HorseConfig.getList()[0]?.id;
    if (id === MOUNTS && mount) void this.heroCom.getHorseModel(mount);
    const [pet] = CFG_PetConfig.getList();
    if (id === PETS && pet) void this.monsterCom.loadMonster(pet.battle_id);
  }

  private refresh(): void {
    const { plan } = this;
    if (!plan) return;
    const value = ownNumber(plan.val_flag);
    // Splits the text around the placeholder, so "Level {0} now" gives "Level " and " now" with
    // the coloured value between them. A text without the placeholder is all `before`, and the
    // value comes last.
    const [before = '', after = ''] = plan.level_text.split(PLACE);
    this.progressLab.string = markup`${escape(before)}<color=#FFF15A>${value}</color>${escape(after)}`;
    this.list.UpdateData(planSteps(plan));
    // Buying hides this button only; claiming doesn't depend on it, so the other one stays.
    this.buyBtn.node.active = !hasBought(plan.rmb);
    this.buyBtn.setButtonTitle(`￥${CFG_StoreRmbItem.getOrNull(plan.rmb)?.rmb ?? ''}元投资`);
    const isDue = canGetInvestAward(plan.id);
    showButtonKind(this.getFace, isDue ? 'gold' : 'off');
    this.getBtn.setBtnRedPoint(isDue);
  }
}

/**
 * Declared below the class, which works because it is first called in onLoad, after the module has
 * been evaluated.
 */
const nameOf = ({ rmb }: CFG_GrowUpFund): string => CFG_StoreRmbItem.getOrNull(rmb)?.name ?? '';
