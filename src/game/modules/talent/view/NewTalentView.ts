/*
 * Shows the talents as a list of rows and, beside it, a panel for the one chosen node. The choice
 * is a row and a place in it, kept together with the talent level that was last handled. Loading
 * picks the node to learn next, a tap on a node moves the choice, and both lead through refresh,
 * which rebuilds the rows and then the panel. The buttons just send a request: the view moves on
 * when the player's own talent level changes, which onLearned hears.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_TalentLevelEx } from '../../../../config/newCfg/growth/CFG_TalentLevelEx';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { ConditionList } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { ownNumber } from '../../../../manager/ownNumber';
import { BasePage } from '../../../component/base/BasePage';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Misc15 } from '../../../net/protocol/Misc15';
import { requestChange } from '../../../net/protocol/request';
import type { AttrHaveNextCell } from '../../commonComp/attributes/AttrHaveNextCell';
import { PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { learnedOf, lookOf } from '../model/talents';
import { NewTalentCell, type TalentRow } from './NewTalentCell';
import type { NewTalentNode } from './NewTalentNode';

/**
 * Both buttons end here. Neither uses the answer, since the new level reaches the view through
 * onLearned.
 */
const learn = (): Promise<unknown> => requestChange(Misc15.sendStudyTalent, Prop.TalentLv);

/** What a large talent waits for, and how far the player is. */
function waitsFor(conditions: ConditionList): Markup {
  // The name is made from the whole list, but the numbers come from its first condition: 12
  // reached of 30 gives a red (12/30). An empty list gives an empty text.
  const [first] = conditions;
  if (!first) return '';
  const { value = 0 } = first;
  return markup`${ConditionStd.getName(conditions)}<color=#ff0000>(${ConditionStd.getValue(first)}/${value})</color>`;
}

/** Rows that are shown besides the complete ones. */
const AHEAD = 2;
/** Where the panel says what is missing: above a button that can't be pressed yet, or in its place. */
const [ABOVE_BUTTON, BELOW] = [-196, -264];

/**
 * The talents, row by row. They are learned in a fixed order, so a single one can grow at a time: it is chosen by itself, and
 * the panel beside the rows tells what its next step gives and costs.
 */
export class NewTalentView extends BasePage {
  list!: VirtualViewList<TalentRow>;
  Btn!: UIButton;
  chosen!: NewTalentNode;
  /** What a large talent does. */
  bigDesc!: RichTextEx;
  /** What a small one gives now and with its next step. */
  attr!: AttrHaveNextCell;
  btnStudy!: UIButton;
  upBtn!: ConsumeBtn;
  maxNode!: Node;
  maxLab!: Label;
  condition!: Node;
  condDesc!: RichTextEx;
  /**
   * Indexed by row, then by place, then by step. Place 0 of a row is its large talent, the places
   * from 1 on are small ones.
   */
  private readonly groups = CFG_TalentLevelEx.getGroupedByNode();
  private row = 0;
  private place = 0;
  /**
   * The level that the view has already dealt with. onLearned compares the new one with it, so it
   * must not be set anywhere before that check.
   */
  private level = 0;
  /**
   * Complete rows at the last refresh; -1 until the list has been filled once.
   */
  private rowsDone = -1;

  protected override onLoad(): void {
    this.level = this.levelNow;
    // With all 10 of 10 rows complete the count would point past the end, so the choice stays on
    // row 9.
    this.row = Math.min(CFG_TalentLevelEx.getUnlockedCount(this.level), this.groups.length - 1);
    this.place = CFG_TalentLevelEx.getUnlockedSmallCount(this.row, this.level);
    this.goOn();
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.TALENT_PROPERTY_VIEW), this);
    this.btnStudy.setOnClick(this.study, this);
    this.upBtn.setOnClick(this.upgrade, this);
    this.listen(GameEvent.TALENT_NODE_CLICK, this.choose);
    this.listenOwn([Prop.TalentLv], this.onLearned);
    // Neither of these changes the rows, which depend on the talent level and the choice, so
    // drawing the panel again is enough.
    this.listenOwn([Prop.CREATURE_LEVEL, Prop.AbyssLevel], this.showPanel);
  }

  protected override start(): void {
    this.refresh();
  }

  private get levelNow(): number {
    return ownNumber(Prop.TalentLv);
  }
  private get steps(): readonly CFG_TalentLevelEx[] {
    // A row or place that doesn't exist gives no steps, and showPanel then leaves the panel as it
    // was.
    return this.groups[this.row]?.[this.place] ?? [];
  }

  private choose([row, place]: readonly [row: number, place: number]): void {
    [this.row, this.place] = [row, place];
    this.refresh();
  }

  private onLearned(): void {
    const level = this.levelNow;
    if (level === this.level) return;
    this.level = level;
    // The effect belongs to the node that was just learned, so it has to play before goOn moves
    // row and place. The row may have no cell in the list at the moment; then nothing plays.
    this.list.GetItemNode(this.row)?.getComponent(NewTalentCell)?.cells[this.place]?.playEff();
    // Also read before goOn, which may change the place.
    const wasLarge = !this.place;
    this.goOn();
    this.refresh();
    this.attr.playAni();
    const effect = CFG_TalentLevelEx.getOrNull(level)?.effect;
    // The effect is announced after a large talent, or when the choice now stands on a large one,
    // as it does after the last small talent of a row.
    if (effect?.length && (wasLarge || !this.place)) App.ViewManager.show(ViewId.TALENT_EFF_VIEW, { data: effect });
  }

  /** From a node that is learned to the next one that isn't, if there is one. */
  private goOn(): void {
    const { level, groups } = this;
    const isDone = (steps: readonly CFG_TalentLevelEx[]): boolean => learnedOf(steps, level) === steps.length;
    if (!isDone(this.steps)) return;
    // Looks to the right of the present place. With places 0 to 2 learned and 3 open, place 2
    // leads to 3. If nothing is open there, the first place of the next row is taken, and in the
    // last row the choice stays.
    const next = groups[this.row]?.findIndex((steps, place) => place > this.place && !isDone(steps)) ?? -1;
    if (next > 0) this.place = next;
    else if (this.row + 1 < groups.length) [this.row, this.place] = [this.row + 1, 0];
  }

  private refresh(): void {
    const { level, row, place, list } = this;
    const done = CFG_TalentLevelEx.getUnlockedCount(level);
    // With 3 complete rows this shows rows 0 to 4. Rows 0 to 3 count as reached, row 4 is a mere
    // preview. The slice ends by itself at the last row.
    const rows = this.groups.slice(0, done + AHEAD).map((group, index) => ({
      group,
      level,
      isReached: index <= done,
      chosen: index === row ? place : -1,
    }));
    const isFirst = this.rowsDone < 0;
    if (isFirst) list.ShowData(rows);
    else list.UpdateData(rows);
    // Scrolls when a row has been completed, not at each tap on a node, which would pull the list
    // away from the player. The first refresh differs from -1 and so scrolls too.
    if (done !== this.rowsDone) list.ScrollToIndex(Math.min(done, rows.length - 1), isFirst ? 0 : undefined);
    this.rowsDone = done;
    this.showPanel();
  }

  private showPanel(): void {
    const { level, place, steps } = this;
    const [first] = steps;
    if (!first) return;
    const learned = learnedOf(steps, level);
    const isDone = learned === steps.length;
    // The ids of the steps are compared with talent levels: at level 12 a node that begins with id
    // 13 can be learned, one that begins with 14 can't. A node that is partly learned passes as
    // well.
    const isNext = !isDone && first.id <= level + 1;
    const isMet = ConditionStd.checkAllMet(first.condition);
    // isClosed stands after the spread, so it wins over whatever lookOf says.
    this.chosen.updataView({ ...lookOf(steps, level), isClosed: false });
    this.chosen.LvLab.node.active = place > 0; // a large one has a single level
    this.bigDesc.node.active = !place;
    this.bigDesc.string = first.desc;
    this.attr.node.active = place > 0;
    if (place) {
      const [sum] = CFG_TalentLevelEx.getNextLevelAttr(first.owner_index, level);
      if (sum)
        this.attr.UpdateItem({
          type: sum.type,
          value: sum.currentValue,
          nextValue: sum.nextValue,
          isShowNext: !isDone,
        });
    }
    this.btnStudy.node.active = !place && !isDone;
    // Set before the next line, which reads it to choose the look of the button.
    this.btnStudy.disabled = !isNext || !isMet;
    showButtonKind(this.btnStudy.node.getComponent(Sprite)!, this.btnStudy.disabled ? 'off' : 'gold');
    this.upBtn.node.active = place > 0 && isNext;
    // The number of learned steps is also the index of the next one. With 5 of 5 learned there is
    // no step 5, hence no price.
    const [price] = steps[learned]?.consumes ?? [];
    if (this.upBtn.node.active && price)
      this.upBtn.initByVo(GlobalFunc.parseItem(price.id, price.type, price.count), PRICE_ALONE);
    this.maxNode.active = isDone;
    this.maxLab.string = place ? '已满级' : '已学习';
    // A small talent shows the note when it is neither finished nor next, which is when its button
    // is hidden. A large one keeps its disabled button, so its note goes above it.
    this.condition.active = place ? !isDone && !isNext : !isMet;
    this.condition.y = place ? BELOW : ABOVE_BUTTON;
    this.condDesc.string = place ? markup`学习完上一级天赋解锁` : waitsFor(first.condition);
  }

  private study(): unknown {
    return ConditionStd.checkAllMet(this.steps[0]?.condition, true) && learn();
  }

  private upgrade(): unknown {
    // The price is looked up anew for the present choice. Without one nothing is sent.
    const [price] = this.steps[learnedOf(this.steps, this.level)]?.consumes ?? [];
    return price && afford(price, TIPS_TYPE.matrial, learn);
  }
}
