/*
 * Shows two ladders of rewards, one for things used up and one for money paid. Both pages sort
 * their steps with inOrder and hand them to a list; the rows share RebateItem for buttons,
 * progress and state, and add only their text, counter and requests. Claim state stays in the
 * manager and is asked for at each drawing. A page redraws on its own change event and on onPage,
 * which also puts a freshly claimed step in its new place.
 */
import { gameProto } from '#proto';
import { GameEvent } from '../../../../config/GameEvent';
import type { RewardList } from '../../../../config/struct/cells';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BasePage } from '../../../component/base/BasePage';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Activity102 } from '../../../net/protocol/Activity102';
import { Bundles } from '../../../utils/Bundles';
import { BagManager } from '../../bag/model/BagManager';
import { itemPicture } from '../../bag/model/itemPictures';
import { TierRow } from '../../commonComp/rewards/TierRow';
import { TipManager } from '../../tips/TipManager';
import { CycleActMgr } from '../model/CycleActMgr';
import type { Row } from '../model/themes';

const { LAD_rune } = gameProto.enum_def.LoopActivityDef;
/**
 * The index of this page's resource row, counted from 0, so it must follow the order of the tabs.
 */
const PAGE = 3;
const feast = CycleActMgr.instance;

/**
 * What the two kinds of steps have in common, and all that sorting and the shared row need to
 * know.
 */
interface Step {
  readonly id: number;
  readonly awards: RewardList;
  readonly funId: readonly number[];
}

/** Those that can be fetched come first, then those to come, then what was fetched. */
function inOrder<One extends Step>(
  steps: readonly One[],
  isDue: (id: number) => boolean,
  isTaken: (id: number) => boolean,
): One[] {
  // Due is asked first, so it wins over taken. With 1 taken, 3 due, and 2 and 4 still to come, the
  // order is 3, 2, 4, 1.
  const place = ({ id }: Step): number => (isDue(id) ? 0 : isTaken(id) ? 2 : 1);
  // sort works in place, so a copy is sorted; otherwise the manager's own config list would be
  // reordered. Equal places fall back to the id.
  return [...steps].sort((a, b) => place(a) - place(b) || a.id - b.id);
}

abstract class RebateItem<One extends Step> extends TierRow<One> {
  /**
   * Subclasses supply these three as arrow fields, which exist only once the base constructor has
   * finished. They must not be called from a constructor here.
   */
  protected abstract isDue(id: number): boolean;
  protected abstract isTaken(id: number): boolean;
  protected abstract claim(id: number): void;

  /**
   * The handlers read mData at the tap, not when they are wired, so a cell that is used again acts
   * on the step it shows now. Awards are claimed only if the bag can take them.
   */
  protected override onLoad(): void {
    this.btnGet.setOnClick(() => {
      const { awards = [], id = 0 } = this.mData ?? {};
      const things = awards.map((one) => GlobalFunc.parseItem(one.id, one.type, one.count));
      if (BagManager.instance.checkCanPutInBagList(things)) this.claim(id);
    });
    // The layout of such a row has to contain btnGo, as it is used here without a check.
    this.btnGo!.setOnClick(() => TipManager.showGotoBtn(this.btnGo!.node, this.mData?.funId ?? []));
  }

  /**
   * State is chosen in the same order as in inOrder, due before taken, so a row's look matches its
   * place in the list. Awards that cannot be parsed are left out.
   */
  protected showStep({ id, awards }: One, text: Markup, done: number, needed: number): void {
    this.showTier({
      text,
      progress: [done, needed],
      items: awards.flatMap((one) => GlobalFunc.parseItem(one.id, one.type, one.count) ?? []),
      state: this.isDue(id) ? 'due' : this.isTaken(id) ? 'taken' : 'later',
      canGo: true,
    });
  }
}

/** The thing whose use the feast counts; runes are counted when they are found. */
function countedThing() {
  // Only the first entry of the list counts. Without one the result is null, and callers show no
  // name or keep the picture they have.
  const [first] = feast.getActBaseCfg()?.consume_item_list_show ?? [];
  return first ? GlobalFunc.parseItem(first.id, first.type, 1) : null;
}

export class CycleActConsumeItem extends RebateItem<Row<'consume'>> {
  protected override isDue = (id: number): boolean => feast.canGetConsumeAward(id);
  protected override isTaken = (id: number): boolean => feast.hasGetConsumeAward(id);
  protected override claim = (id: number): void => Activity102.requestActConsumeReward(id);

  /**
   * A feast of runes says that so many are to be gained, with the number before the name; other
   * feasts put the name first and say that so many are to be used up.
   */
  override UpdateItem(step: Row<'consume'>, index = 0): void {
    super.UpdateItem(step, index);
    const name = countedThing()?.getName() ?? '';
    const count = markup`<color=#C98000>${step.count}</color>`;
    const text = feast.actId === LAD_rune ? markup`获取${count}${name}` : markup`${name}消耗${count}`;
    this.showStep(step, text, feast.consumeCount, step.count);
  }
}

export class CycleActRebateItem extends RebateItem<Row<'recharge'>> {
  protected override isDue = (id: number): boolean => feast.canGetRechargeAward(id);
  protected override isTaken = (id: number): boolean => feast.hasGetRechargeAward(id);
  protected override claim = (id: number): void => Activity102.requestActChargeReward(id);

  /**
   * The sum paid so far is measured against the step's money, so both must be in the same unit: 60
   * paid towards 100 gives a progress of 60 of 100.
   */
  override UpdateItem(step: Row<'recharge'>, index = 0): void {
    super.UpdateItem(step, index);
    const text = markup`累充达到<color=#C98000>${step.money}元</color>`;
    this.showStep(step, text, feast.rechargeCount, step.money);
  }
}

/** What one has used up comes back in part. */
export class CycleActConsumePage extends BasePage {
  titleImg!: ResSprite;
  thing!: ResSprite;
  list!: VirtualViewList<Row<'consume'>>;

  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    this.redrawOn([GameEvent.LOOP_ACT_CONSUME_CHANGE], this.updateContent);
  }
  override onPage(): void {
    this.updateContent();
  }

  /**
   * The checks are passed as bare functions, so they must go on working when called without feast
   * in front. Title and picture are replaced only when there is something to show.
   */
  private updateContent(): void {
    const title = feast.getActResCfgList()[PAGE]?.params.title;
    if (title) this.titleImg.setSpriteFrame(`${Bundles.CYCLE_ACT}cycleAct`, title);
    const thing = countedThing();
    if (thing) this.thing.setSpriteFrame(itemPicture(thing) ?? '');
    const rows = inOrder(feast.getConsumeCfgList(), feast.canGetConsumeAward, feast.hasGetConsumeAward);
    this.list.ShowData(rows, { of: this });
  }
}

/** What one has paid brings something more. */
export class CycleActRebatePage extends BasePage {
  list!: VirtualViewList<Row<'recharge'>>;

  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    this.redrawOn([GameEvent.LOOP_ACT_RECHARGE_CHANGE], this.updateContent);
  }
  override onPage(): void {
    this.updateContent();
  }

  /**
   * Sorted anew at each change, so a step that has just become due rises to the top.
   */
  private updateContent(): void {
    const rows = inOrder(feast.getRechargeCfgList(), feast.canGetRechargeAward, feast.hasGetRechargeAward);
    this.list.ShowData(rows, { of: this });
  }
}
