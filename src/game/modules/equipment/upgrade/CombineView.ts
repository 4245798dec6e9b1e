/*
 * Lets the player choose a merging recipe from an expandable menu, set how often to merge and send
 * the request. The menu callback sets the recipe, and refresh draws product, costs, chance and the
 * stepper's limit from it. Item changes run refresh again, which adjusts the count to what is
 * owned. The success sign is driven by its own event, not by the reply to the request.
 */
import { App } from '../../../../App';
import { CFG_MaterialMergeRedType } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_MaterialMergeCfg } from '../../../../config/newCfg/items/CFG_MaterialMergeCfg';
import type { CostEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { Logger } from '../../../../framework/log/Logger';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { BasePage } from '../../../component/base/BasePage';
import type { ExpandableList } from '../../../component/lists/ExpandableList/ExpandableList';
import type { ExpandableGroup } from '../../../component/lists/ExpandableList/ExpandableListTypes';
import type { StepCom } from '../../../component/numbers/StepCom';
import { Misc15 } from '../../../net/protocol/Misc15';
import { request } from '../../../net/protocol/request';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { ownedAmount } from '../../commonComp/prices/ownedAmount';
import { EquipmentManager } from '../model/EquipmentManager';
import type { Opening } from './EquipStrengthMain';
import type { PieceStage } from './PieceStage';

type Recipe = CFG_MaterialMergeCfg;
const PERCENT = 100;
const SUCCESS_SECONDS = 2;
const ALL = [0, 1, 2];
/** Where one and two costs stand. */
const PLACES: Readonly<Record<number, readonly number[]>> = { 1: [1], 2: [0, 2] };
const manager = EquipmentManager.instance;

/**
 * One cost stands in the middle, two stand at the sides, and other numbers fill from the left.
 */
const placesOf = (costs: readonly CostEntry[]): readonly number[] => PLACES[costs.length] ?? ALL;
/**
 * Returns a copy, so the config row's own count isn't multiplied.
 */
const times = (cost: CostEntry, count: number): CostEntry => ({ ...cost, count: cost.count * count });

/** Materials become others. */
export class CombineView extends BasePage<Opening | undefined> {
  menu!: ExpandableList<Recipe>;
  content!: Node;
  stage!: PieceStage;
  product!: bagItem;
  /** Says that it has worked. */
  success!: Node;
  /** Of up to three costs, from left to right. */
  cells: bagItem[] = [];
  amounts: AssetComp[] = [];
  beams: Node[] = [];
  parts: Node[] = [];
  rateLab!: Label;
  stepper!: StepCom;
  action!: GrowthAction;
  /**
   * Null while no child of the menu is chosen; refresh then hides the content.
   */
  private recipe: Recipe | null = null;

  protected override onLoad(): void {
    this.action.setOnTap(this.onClickCombine, this);
    this.action.thing = this.stage.flash.node;
    // Closing a group may leave no child, which clears the recipe. The hint of an earlier success
    // goes too, as it belonged to another choice.
    this.menu.onExpandStateChanged = (_group, _index, _state, _childIndex, child) => {
      this.recipe = child?.customData ?? null;
      // Sets the maximum to 0, which refresh takes as a sign to start the new recipe at the
      // highest possible count instead of keeping the old one.
      this.stepper.init(0, 0);
      this.hideSuccess();
      this.refresh();
    };
    this.stepper.setValueChangedCallback((count) => this.action.setReady(count > 0));
    this.redrawOn([GameEvent.ITEM_CHANGE], this.refresh);
    this.listen(GameEvent.ITEM_CHANGE, this.hideSuccess);
    this.listen(GameEvent.MATERIAL_MERGE_SUCCESS, () => {
      this.stage.celebrate();
      this.success.active = true;
      // The sign goes after this delay, or sooner if items change or another recipe is chosen.
      this.scheduleOnce(this.hideSuccess, SUCCESS_SECONDS);
    });
  }

  private hideSuccess(): void {
    this.success.active = false;
  }

  protected override start(): void {
    // The second entry of the opening is an item id here, not the position of a tab.
    const item = this.viewData?.[1] ?? 0;
    const offered = [...CFG_MaterialMergeCfg.getBigGroupList()];
    this.menu.setData(offered.map(([id, recipes]) => groupOf(id, recipes)));
    // An item asked for leads to its own recipe; otherwise the place comes from the red point.
    const [group, place] = item ? CFG_MaterialMergeCfg.getGroupIdByItemId(item) : manager.getCombineRedIndex();
    const index = offered.findIndex(([id]) => id === group);
    // The menu wants the group's position, not its id, hence the search above. An id that isn't
    // offered gives -1, which becomes the first group.
    this.menu.expandGroup(Math.max(0, index), place);
    // With no group there is nothing to expand and choose, so the content is hidden from here.
    if (!offered.length) this.refresh();
  }

  private refresh(): void {
    const { recipe } = this;
    this.content.active = !!recipe;
    if (!recipe) return;
    const [award] = recipe.awards;
    const product = award && GlobalFunc.parseItem(award.id, award.type, award.count);
    this.stage.setPiece(product ?? null);
    if (product) this.product.initForShow(product, true);
    const places = placesOf(recipe.consumes);
    this.parts.forEach((part, i) => {
      // Turns a position on screen into a cost. With two costs the places are 0 and 2, so i = 2
      // finds cost 1, while i = 1 finds -1 and its part is hidden.
      const cost = recipe.consumes[places.indexOf(i)];
      part.active = !!cost;
      if (!cost) return;
      // The cell gets a count of 1 because the needed amount is shown beside it.
      this.cells[i]!.initForShow(GlobalFunc.parseItem(cost.id, cost.type, 1)!, true);
      this.amounts[i]!.setData(cost);
      // Lights up when there is enough for a single merge, whatever the stepper says.
      this.beams[i]!.active = GlobalFunc.isEnough(cost)[0];
    });
    // prop is in hundredths of a percent and is rounded down: 5000 gives 50%, 1250 gives 12%.
    this.rateLab.string = `${Math.floor(recipe.prop / PERCENT)}%`;
    // The scarcest cost sets the limit: 10 owned at 3 each allow 3 merges, 4 owned at 2 each allow
    // 2, so most is 2.
    const most = Math.max(0, Math.min(...recipe.consumes.map(timesOwned)));
    // As many as possible, until the player wants less: loot doesn't change his mind.
    const { currentValue, maxValue } = this.stepper;
    // With 2 of 5 chosen, a new limit of 7 keeps 2 and a limit of 1 lowers it to 1. An old maximum
    // of 0 starts at most.
    this.stepper.init(0, most, 1, maxValue ? Math.min(currentValue, most) : most);
    this.action.setReady(this.stepper.currentValue > 0);
    this.action.setRed(manager.getCombineRedByGroupIdAndSubId(recipe.id, recipe.idx));
  }

  private onClickCombine(): unknown {
    const { recipe } = this;
    const count = this.stepper.currentValue;
    if (!recipe) return;
    if (!count) return App.showTip('合成需求道具不足');
    // Costs are for the whole batch: 3 pieces each and a count of 4 make 12. As map builds a new
    // array, the pop below leaves the recipe whole.
    const costs = recipe.consumes.map((cost) => times(cost, count));
    const last = costs.pop();
    // What the player pays to fill up one of the first costs doesn't merge anything yet.
    if (!last || !GlobalFunc.checkIsEnough(costs, TIPS_TYPE.default)[0]) return;
    const send = (): void => Misc15.sendCombineItem(recipe.id, recipe.idx, count);
    // It may fail, but the materials always go.
    return afford(last, TIPS_TYPE.default, () => request(send, ['s_bag_item_num_change_3', 's_bag_delete_item_4']));
  }
}

/** How often what he owns is enough. */
function timesOwned(cost: CostEntry): number {
  const item = GlobalFunc.parseItem(cost.id, cost.type, cost.count);
  // An item that can't be parsed counts as none owned. A cost count of 0 is divided as 1 to avoid
  // dividing by zero.
  return Math.floor((item ? (ownedAmount(item, true) ?? 0) : 0) / (cost.count || 1));
}

/**
 * Needs at least one recipe, since the first one names the group. Without a red point type the
 * error is logged, but the group is still offered, just without red points.
 */
function groupOf(id: number, recipes: readonly Recipe[]): ExpandableGroup<Recipe> {
  const red = CFG_MaterialMergeRedType.getOrNull(id)?.redType;
  if (!red) Logger.error('找不到材料合成配置');
  return {
    id,
    text: recipes[0]!.name1,
    ...(red && { redType: red }),
    children: recipes.map((recipe) => ({
      text: recipe.name2,
      customData: recipe,
      ...(red && { redType: `${red}_${id}`, redParam: recipe.idx }),
    })),
  };
}
