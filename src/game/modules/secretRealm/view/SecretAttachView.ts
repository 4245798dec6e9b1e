/*
 * Lets the player set up hosted play and starts it. The chosen floor is kept in page and the
 * chosen seconds in time; the tabs write the first, the slider the second through choosePart. The
 * slider only divides the time that was left when the view opened. On a tap begin checks
 * everything again in turn, and only if nothing stands in the way does it hand floor, stop rule,
 * time limit and rate to the hosting controller and close.
 */
import { App } from '../../../../App';
import { CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Slider } from '../../../../engine/components/Slider';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabItemType, TabListItemType } from '../../../component/lists/dropDown/TabDataDefind';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { AbyssSystemType } from '../../boxBag/model/levels';
import type { RateChoice } from '../../commonComp/runs/RateChoice';
import { canHost, storedRate } from '../../commonComp/runs/rates';
import { isAnyBagFull, isInRealm, SecretRealmAutoExecuteController } from '../model/SecretRealmAutoExecuteController';

const { SECRET_REALM } = AbyssSystemType;
/**
 * Colours for the tab of a floor: OPEN once it has been passed quickly, CLOSED before.
 */
const OPEN = 0xd3d8de;
const CLOSED = 0x686a6f;
const MINUTE = 60;
const bags = BoxBagMgr.instance;

/** Where on its track the handle of the time rests: at whole minutes, and at the end of what is left. */
function restOf(position: number, leftSeconds: number): number {
  // The handle snaps to whole minutes, and one minute is the least. With 600 seconds left,
  // position 0.33 is 3.3 minutes, rounded to 3, so it rests at 0.3; position 0 rests at 0.1.
  const minutes = leftSeconds / MINUTE;
  // Under a minute there is nothing to divide, so all of it is taken. This also keeps a time of 0
  // out of the division below.
  if (minutes < 1 || position >= 1) return 1;
  // Rounding can pass the end: of 10.6 minutes, position 0.999 rounds to 11, which the outer
  // minimum brings back to 1.
  return Math.min(1, Math.max(1, Math.round(position * minutes)) / minutes);
}

/** Sets up hosted play: which floor, how fast, how long, and what may end it. */
export class SecretAttachView extends PlainView {
  levels!: TabCom;
  rates!: RateChoice;
  timeLab!: Label;
  slider!: Slider;
  bar!: ProgressBar;
  fullSwitch!: UIButton;
  leftLab!: Label;
  startBtn!: UIButton;
  override showMask = true;
  override canClickBgClose = true;
  private page = 0;
  /** Seconds that it may take. */
  private time = 0;
  private left = 0;

  protected override start(): void {
    this.showLevels();
    // Has to be known before choosePart, which takes its share of it.
    this.left = bags.fubenLeftTime(SECRET_REALM);
    this.leftLab.string = timeText(this.left * 1000, TimeFormat.Clock);
    // All of the time that is left is chosen to begin with.
    this.choosePart(1);
    this.slider.node.on('slid', this.choosePart, this);
    this.rates.show(storedRate());
    this.rates.picked = (rate) => {
      // Only a notice: the choice stands. It comes when he is inside the realm and picks another
      // rate than the one in force there.
      if (isInRealm() && rate !== ownNumber(Prop.abyssHangSettleRate)) App.showTip('效率修改将在下一次深渊秘境中生效');
    };
    this.startBtn.setOnClick(this.begin, this);
  }

  private showLevels(): void {
    const rows = CFG_WonderlandLevel.getList();
    // Pages count from 0, the floors asked about here from 1.
    const isQuick = (page: number): boolean => bags.isQuickPass(SECRET_REALM, page + 1);
    // Begins at the last floor passed quickly. With none the search gives -1, which becomes the
    // first page.
    this.page = Math.max(
      0,
      rows.findLastIndex((_, page) => isQuick(page)),
    );
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data }) => {
      // The event is not bound to one list, so the kind of tab is compared first.
      if (tabItemType === TabItemType.TabItemType1) this.page = data.index;
    });
    this.levels.setTabList(
      rows.map(({ id_name: name }, index) => ({
        type: TabListItemType.TabItem1,
        tabItemType: TabItemType.TabItemType1,
        data: {
          index,
          name,
          quality: 0,
          showColor: isQuick(index) ? OPEN : CLOSED,
          clickCheckFunc: this.checkCanAttach,
          checkFuncObj: this,
        },
      })),
      this.page,
    );
  }
  /** Hosted play knows only floors that the player has passed quickly himself. */
  checkCanAttach(page: number): boolean {
    const row = CFG_WonderlandLevel.getList()[page];
    const best = bags.getShortestPassTime(SECRET_REALM, page + 1);
    const hasNext = !!row?.quick_level && bags.getShortestPassTime(SECRET_REALM, row.quick_level) > 0;
    // Either his best time is within quick_time, or the floor named by quick_level has a time
    // above 0. With a quick_time of 300 a best of 400 fails alone, but passes once that other
    // floor has been done. A negative best fails in both cases.
    const isFine = !!row && best >= 0 && (best <= row.quick_time || hasNext);
    if (!isFine) App.showTip(App.getLanCustom('abyss_attach_tips1'));
    return isFine;
  }

  private choosePart(position: number): void {
    const part = restOf(position, this.left);
    this.slider.value = this.bar.value = part;
    // The handle rests at whole minutes, so rounding only removes the error of the division: 0.3
    // of 600 is 180 seconds.
    this.time = Math.round(this.left * part);
    this.timeLab.string = timeText(this.time * 1000, TimeFormat.Clock);
  }

  private begin(): void {
    const hosting = SecretRealmAutoExecuteController.instance;
    const { page } = this;
    const stopsWhenFull = this.fullSwitch.checked;
    // Asked anew, because time may have been used up since the view opened. The first check that
    // fails tells its reason and ends the attempt.
    if (bags.fubenLeftTime(SECRET_REALM) <= 0) return App.showTip('今日通关时间不足');
    if (!this.checkCanAttach(page)) return App.showTip('当前所选关卡未速通，无法开启托管');
    if (!canHost()) return App.showTip('自动托管特权没开启，无法开启托管');
    if (stopsWhenFull && isAnyBagFull()) return App.showTip('背包已满时自动停止，当前背包已满，无法开启托管');
    if (hosting.isRunning) return App.showTip('自动托管已开启，无法重复开启');
    // The controller gets a mark on the total of used time, not a duration: 600 seconds used and
    // 900 chosen make 1500.
    const limit = bags.fubenUseTime(SECRET_REALM) + this.time;
    // The row surely exists here: checkCanAttach refuses a page without one.
    hosting.startAutoExecute(CFG_WonderlandLevel.getList()[page]!.id, stopsWhenFull, limit, this.rates.rate);
    this.close();
  }
}
