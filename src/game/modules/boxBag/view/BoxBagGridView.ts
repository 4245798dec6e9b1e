/*
 * Three item grids, temporary, fight and safe, are filled from the shared manager, and items can
 * be dragged from one to another. A refresh at the start, on bag events and when the bags grow
 * redraws grids, worth, advertisement offer and next button from that manager, so no copy of the
 * items is kept here. A drag arrives as events: the preview looks for the grid under the item's
 * middle, the placement hands the dragged cell over to that grid, and lines join the cell to its
 * twins. Without a chest index the same window shows the bags alone.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssBase, CFG_AbyssLevel } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_Describe_Const } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../../engine/node/space';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import { DelayTrigger } from '../../../../framework/utils/Decorators';
import { showBeside } from '../../../../manager/global/showBeside';
import { ownNumber } from '../../../../manager/ownNumber';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { keepsBar } from '../../../unit/actor/player/MyPlayer';
import { fight } from '../../../unit/fight/fight';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { ask } from '../../msgBox/model/ask';
import type { BoxBagItemVo } from '../model/BoxBagItemVo';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { BagType } from '../model/grid';
import type { BoxBagGridCom } from './BoxBagGridCom';
import { BoxBagGridCell } from './cell/BoxBagGridCell';
import type { BoxBagTxItem } from './cell/BoxBagTxItem';

const { AbyssWonderland } = gameProto.AbyssFbType;
const { TEMP, FIGHT, SAFE } = BagType;

interface Opening {
  /**
   * Only AbyssWonderland is told apart. Any other value, or no view data at all, gives the abyss
   * title and the wave button.
   */
  readonly type: gameProto.AbyssFbType;
  /** The chest, from 1. Without one, the bags alone: then nothing can be moved. */
  readonly idx?: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BOX_BAG_REWARD_VIEW]: Opening;
  }
}

/** Of the boards, while no chest lies beside them. */
const ASIDE = -150;
/** Milliseconds in which all taps on one button count once. */
const TAPS = 300;
/** What loot is good for is told once: at this chest on this floor. */
const EXPLAINED = 2;
const HALF_CELL: Point = { x: BoxBagMgr.gridSize / 2, y: BoxBagMgr.gridSize / 2 };
/** The advertisement that opens more cells of the bags for a day. */
const ABYSS_AD = 9;
/**
 * Shared and longer lived than this window, so curBoxIdx, set in start, has to be put back to -1
 * in onDestroy.
 */
const bags = BoxBagMgr.instance;

/** Loot is sorted: from the open chest into the bag that helps in the fight, or into the box that comes home in any case. */
export class BoxBagGridView extends BaseView<Opening> {
  chest!: Node;
  /** What loot is good for. */
  hints!: Node;
  /** Everything but the chest. */
  boards!: Node;
  tempCom!: BoxBagGridCom;
  fightCom!: BoxBagGridCom;
  safeCom!: BoxBagGridCom;
  weaponLab!: Label;
  hero!: HeroCom;
  /**
   * A fixed set of slots: slot i shows bond i, slots left over get null, and bonds beyond the last
   * slot aren't shown.
   */
  bonds: BoxBagTxItem[] = [];
  overviewBtn!: UIButton;
  /** What adds to the money. */
  moneyBtn!: UIButton;
  rate!: Node;
  rateLab!: Label;
  incomes!: CellRow<AssetComp>;
  ad!: Node;
  adLab!: RichTextEx;
  adBtn!: UIButton;
  takeAllBtn!: UIButton;
  nextBtn!: UIButton;
  nextLab!: Label;
  /** To the twins of what is dragged. */
  lines!: Node;
  linePrefab!: Prefab;
  /**
   * Keyed by the item object itself. The line nodes belong to this view: showLines adds them and
   * endPreview destroys them.
   */
  private readonly twins = new Map<BoxBagItemVo, Node>();
  /** Where the marks are. */
  private target: BoxBagGridCom | null = null;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return this.isRealm ? '秘境背包' : '深渊背包';
  }
  override getHelpBtn(): number {
    return CFG_Describe_Const.box_bag_desc;
  }

  private get isRealm(): boolean {
    return this.viewData?.type === AbyssWonderland;
  }
  /**
   * 0 stands for no chest, as chests count from 1. That is why the tests below ask for more than
   * 0.
   */
  private get box(): number {
    return this.viewData?.idx ?? 0;
  }
  /** Everything in the chest has been seen. */
  get canGetAll(): boolean {
    return !this.tempCom.isAppearing;
  }
  /**
   * The order is also the order of search: comAt and cellOf stop at the first grid that fits.
   */
  private get coms(): readonly BoxBagGridCom[] {
    return [this.tempCom, this.fightCom, this.safeCom];
  }

  override addUIBindEvents(): void {
    this.overviewBtn.setOnClick(() => App.ViewManager.show(ViewId.ABYSS_PROPERTY_VIEW), this);
    this.moneyBtn.setOnClick(() => showBeside(this.moneyBtn.node, ViewId.ABYSS_CAL_TIP_VIEW, {}, 35), this);
    this.takeAllBtn.setOnClick(this.takeAll, this);
    this.nextBtn.setOnClick(this.goOn, this);
    this.adBtn.setOnClick(this.watchAd, this);
  }
  override addAllEventListener(): void {
    this.redrawOn(
      [GameEvent.ABYSS_BAG_DATA_CHANGED, GameEvent.ABYSS_ITEM_CHANGE_QUALITY, GameEvent.ABYSS_FUBEN_STATUS],
      this.refresh,
    );
    // The bags grow only after all have heard of it.
    this.listenOwn([Prop.ACTOR_ShowAttr19, Prop.AbyssFightGridAdd, Prop.AbyssSafeGridAdd], () =>
      framework.timer.callLater(this, this.redraw),
    );
    // These five events make up one drag. Marks follow the preview event, lines are made on show
    // and moved on update, and the clear event takes away both marks and lines.
    this.listen(GameEvent.ABYSS_ITEM_PREVIEW_UPDATE, ({ cell, worldPos }) => this.showPreview(cell, worldPos));
    this.listen(GameEvent.ABYSS_ITEM_PLACE, ({ item, worldPos, cell }) => this.onItemPlace(item, worldPos, cell));
    this.listen(GameEvent.ABYSS_COMBINE_LINE_SHOW, ({ combineItems }) => this.showLines(combineItems));
    this.listen(GameEvent.ABYSS_COMBINE_LINE_UPDATE, this.moveLines);
    this.listen(GameEvent.ABYSS_COMBINE_LINE_CLEAR, this.endPreview);
  }

  protected override start(): void {
    bags.curBoxIdx = this.box;
    for (const node of [this.chest, this.takeAllBtn.node]) node.active = this.box > 0;
    this.boards.x = this.box > 0 ? 0 : ASIDE;
    this.hero.loadHeroActrualy(App.UserController.heroInfo.getMainHero()!.acModel, true);
    // The tutorial sends him on from here.
    if (keepsBar()) fight.letPlayerMove();
    this.refresh();
  }
  protected override onDestroy(): void {
    // The lifted cell is static and would outlast the window, so one that is still held at closing
    // is sent back first.
    BoxBagGridCell.lifted?.resetPosition();
    // This flag is static too. Left true, it would make showAd hide the offer in the next window
    // as well.
    BoxBagMgr.isAd = false;
    bags.curBoxIdx = -1;
  }

  // What is there

  private redraw(): void {
    // The timer may call after the window has closed, and then there are no nodes left to fill.
    if (this.isValid) this.refresh();
  }
  private refresh(): void {
    // Without a chest the grids are told that everything is settled, which is how the bags alone
    // are shown without moving anything.
    const isSettled = this.box <= 0;
    // The manager is asked for chest items only with a real index. Otherwise the temporary grid
    // gets an empty list.
    const chest = this.box > 0 ? bags.getBagItems(TEMP, this.box) : [];
    this.tempCom.setBagItems(chest, isSettled, true);
    this.fightCom.setBagItems(bags.getBagItems(FIGHT), isSettled);
    this.safeCom.setBagItems(bags.getBagItems(SAFE), isSettled);
    // The chest and the chapter must both be number 2, and the hints go once that chest is empty.
    this.hints.active = this.box === EXPLAINED && bags.curChapterId === EXPLAINED && chest.length > 0;
    this.weaponLab.string = `${bags.getWeaponCount()}/${bags.maxFightNum}`;
    this.showWorth();
    this.showAd();
    this.showNext();
  }

  private showWorth(): void {
    // The rate is in ten-thousandths, so dividing by 100 gives percent: 1250 becomes 12.5 and
    // reads 13%. At 0 the whole node is hidden.
    const rate = bags.calItemsRate();
    this.rate.active = rate > 0;
    this.rateLab.string = `${Math.round(rate / 100)}%`;
    this.incomes.fill(bags.calRewards(), (cell, reward) => cell.setData(reward, PLAIN));
    const { bonds } = bags;
    this.bonds.forEach((cell, i) => {
      cell.setData(bonds[i] ?? null);
    });
  }

  // On

  private showNext(): void {
    const { curRound } = bags;
    // The length of monster_num is the number of waves. With 5 of them a curRound of 3 still
    // offers the next wave (4 is less than 5), and 4 offers the last one. A chapter without a row
    // counts 0 waves and so reads as the last.
    const waves = CFG_AbyssLevel.getOrNull(bags.curChapterId)?.monster_num.length ?? 0;
    this.nextLab.string = this.isRealm ? '完成' : curRound + 1 >= waves ? '最后一波' : '下一波';
  }
  private async goOn(): Promise<void> {
    if (this.isRealm) return this.close();
    if (!(await ask({ text: markup`确认已完成背包整理，立即开启下一波？` }))) return;
    // The window may have been closed while the question was open. The next wave is entered all
    // the same, only the closing is skipped.
    if (this.isValid) this.close();
    Abyss100.enterNext();
    // What was left in the chest is given up here, after the player has agreed. A refusal returns
    // earlier and leaves it in place.
    bags.clearBagItems(TEMP);
  }

  @DelayTrigger(TAPS)
  private takeAll(): void {
    // A tap does nothing while things in the chest are still appearing, so nothing is taken
    // unseen.
    if (this.canGetAll) bags.autoTempBagToFightAndSafeBag();
  }

  // More room by an advertisement

  private showAd(): void {
    // Cells that the advertisement adds for one attribute, or 0 if the configuration has no such
    // entry.
    const sizeOf = (attribute: Attr): number =>
      CFG_AbyssBase.getConstants().ad_attr.find(({ type }) => type === attribute)?.value ?? 0;
    const more = sizeOf(Attr.aAbyssFightGridAdd);
    const hasSeen = ownNumber(Prop.AbyssFightGridAdd) >= more;
    // The offer needs a gain in fight cells that the player doesn't own yet, at least that many
    // locked cells, and no advertisement running. With a gain of 3 and only 2 cells locked it
    // stays hidden.
    this.ad.active = more > 0 && !hasSeen && bags.getLockGridNum(FIGHT) >= more && !BoxBagMgr.isAd;
    // The gain of the safe box is cut to what is still locked: a configured 2 with 1 locked cell
    // reads +1. The fight bag needs no such cut, because the offer is hidden when its gain doesn't
    // fit.
    const safe = Math.min(bags.getLockGridNum(SAFE), sizeOf(Attr.aAbyssSafeGridAdd));
    const green = (count: number) => markup`<size=18><color=#008649>+${count}</color></size>`;
    this.adLab.string = markup`作战背包${green(more)}<br/>安全箱${green(safe)}`;
  }
  private watchAd(): void {
    const { SdkManger: sdk } = App;
    if (!sdk.hasAd(true)) return;
    // Both outcomes end here, perhaps after the window has gone, hence the check. Only a failure
    // brings the offer back at once; after a success the listener on the bag sizes redraws when
    // the numbers change.
    const end = (success: boolean): void => {
      BoxBagMgr.isAd = false;
      Abyss100.watchAd({ start: false, success });
      if (this.isValid && !success) this.showAd();
    };
    // Set before anything is sent or played, so that a refresh in the meantime keeps the offer
    // hidden.
    BoxBagMgr.isAd = true;
    this.ad.active = false;
    Abyss100.watchAd({ start: true, success: false });
    sdk.showAd(
      ABYSS_AD,
      () => end(true),
      this,
      () => end(false),
    );
  }

  // A drag

  /** The bag under the middle of a thing. */
  private comAt({ shape }: BoxBagItemVo, { x, y }: Point): BoxBagGridCom | null {
    // The place is the corner with the smallest x and y, so half the size is added to reach the
    // middle. The longest row gives the width: rows of 3 and 1 squares make 3 by 2, with the
    // middle 1.5 squares along x and 1 along y.
    const width = Math.max(...shape.map(({ length }) => length)) * BoxBagMgr.gridSize;
    const height = shape.length * BoxBagMgr.gridSize;
    // The test runs in the grid's own space, from 0 to its width and height. A middle exactly on
    // the border is outside, and a hidden grid never counts.
    const isUnder = ({ node }: BoxBagGridCom): boolean => {
      const place = fromWorld(node, { x, y });
      return (
        node.activeInHierarchy &&
        place.x + width / 2 > 0 &&
        place.y + height / 2 > 0 &&
        place.x + width / 2 < node.width &&
        place.y + height / 2 < node.height
      );
    };
    return this.coms.find(isUnder) ?? null;
  }
  private showPreview(cell: BoxBagGridCell, place: Point): void {
    const item = cell.getItemData()!;
    const target = this.comAt(item, place);
    // Marks on the grid that was left must go, or two grids would show them. Within one grid it is
    // simply asked again for the new place.
    if (target !== this.target) this.target?.clearPlacePreview();
    this.target = target;
    target?.showPlacePreview(item, place);
  }
  private endPreview(): void {
    this.target?.clearPlacePreview();
    this.target = null;
    for (const line of this.twins.values()) line.destroy();
    this.twins.clear();
  }

  private onItemPlace(item: BoxBagItemVo, place: Point, cell: BoxBagGridCell): void {
    const target = this.comAt(item, place);
    // Dropped outside the grids: nothing is moved and no tip is shown.
    if (!target) return;
    if (target.handleItemPlacement(item, place)) {
      this.tempCom.hasAppeared = true;
      // The drag ends before the merge check, because a merged item leaves through the return
      // below and its drag is over too.
      cell.endDrag();
      if (!bags.getBagItems(target.bagType).includes(item)) return; // it has merged
      // The event doesn't say where the item came from, so each grid is asked to let go of it.
      // This comes before the target takes the cell, as the target may be the source itself.
      for (const com of this.coms) com.giveAway(item);
      target.takeOver(cell, item);
    } else if (target.refusal) App.showTip(target.refusal);
  }

  private showLines(items: readonly BoxBagItemVo[]): void {
    for (const item of items)
      if (this.cellOf(item)) this.twins.set(item, this.lines.addChild(instantiate(this.linePrefab)));
    // New lines get their place at once instead of waiting for the next move.
    this.moveLines();
  }
  private cellOf(item: BoxBagItemVo): BoxBagGridCell | null {
    for (const com of this.coms) {
      // Grids that are hidden are passed over, so no line points at a cell the player can't see.
      const cell = com.node.activeInHierarchy ? com.findCellByItem(item) : null;
      if (cell) return cell;
    }
    return null;
  }
  private moveLines(): void {
    const { lifted } = BoxBagGridCell;
    if (!lifted) return;
    // In the middle of their lower left cells.
    const middle = ({ node }: BoxBagGridCell): Point => fromWorld(this.lines, toWorld(node, HALF_CELL));
    const from = middle(lifted);
    for (const [item, line] of this.twins) {
      // Looked up again on each move, as a twin may have lost its cell since the line was made.
      // Its line is then hidden, not destroyed.
      const cell = this.cellOf(item);
      line.active = !!cell;
      if (!cell) continue;
      const to = middle(cell);
      // A line lies centred between both cells, stretched and turned to reach them. From (0, 0) to
      // (30, 40) it sits at (15, 20), is 50 long and turned by about 53 degrees.
      line.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
      line.width = Math.hypot(to.x - from.x, to.y - from.y);
      line.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    }
  }
}
