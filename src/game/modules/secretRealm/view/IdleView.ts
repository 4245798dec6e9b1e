/*
 * Shows what has been gathered while idle and lets the player claim it. The start fills the scene
 * once, then two things keep it fresh: a change of one of the player's own numbers redraws list
 * and time through showGains, and a timer moves the clock each second through showTime. Both read
 * the gathered time anew, but only showGains decides whether it counts as full. A claim sends the
 * request, closes the view and hands the gains to the award window.
 */
import { App } from '../../../../App';
import { CFG_HangUp, CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Misc15 } from '../../../net/protocol/Misc15';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import { landPicture } from '../../boxBag/model/lands';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { showPreview } from '../../commonComp/rewards/showReward';
import { PetDataManager } from '../../pet/model/PetDataManager';
import { idleGains, idleItems } from '../model/gains';
import { gathered, gatheredShare, hasMonthCard } from '../model/idleTime';

/**
 * A change in one of these redraws the gains while the view is open.
 */
const GAINS = [Prop.hangUpNextCalcInitTime, Prop.hangUpFinishCount, Prop.hangUpExp, Prop.hangUpCoin, Prop.hangUpMoney];
/** The pet that fights beside him. Whoever has none dreams of the first one. */
function companion(): number {
  const pets = PetDataManager.instance;
  const own = pets.getPetBySeriseId(ownNumber(Prop.MainBattlePet));
  // The first pet of the table stands in only when he owns none. An owned pet without a row gives
  // 0, and so does an empty table.
  return (own ? CFG_PetConfig.getOrNull(own.id) : CFG_PetConfig.getList()[0])?.battle_id ?? 0;
}
/**
 * The formatter takes milliseconds while idle time is kept in seconds: 90 goes in as 90000.
 */
const clock = (seconds: number): string => timeText(seconds * 1000, TimeFormat.Clock, true);

/** What the lamp has gathered while the hero rested by the fire: a present, taken with one tap. */
export class IdleView extends PlainView {
  land!: ResSprite;
  hero!: HeroCom;
  pet!: MonsterCom;
  sceneLab!: Label;
  /** What an hour brings, once he has cleared a floor. */
  rates!: Node;
  expLab!: Label;
  fjLvLab!: RichTextEx;
  progress!: ProgressBar;
  countdownLab!: Label;
  timeLab!: Label;
  list!: VirtualViewList<VoItemData>;
  awardBtn!: UIButton;
  addBtn!: UIButton;
  /** The month card, until he has one. */
  month!: Node;
  goMonthBtn!: UIButton;
  /** At the last news: then only what the server has counted is told. */
  private wasFull = false;
  override showMask = true;

  protected override start(): void {
    const hero = App.UserController.heroInfo.getMainHero();
    this.land.setSpriteFrame(landPicture('forest'));
    if (hero) this.hero.loadHeroActrualy(hero.acModel);
    // Not awaited: the rest of the view is set up while the pet loads.
    void this.pet.loadMonster(companion());
    this.list.SetCallbacks({ onItemUpdate: showPreview });
    this.showRates();
    this.timeLab.string = clock(gathered().most);
    this.showGains();
    this.listenOwn(GAINS, this.showGains);
    this.schedule(this.showTime, 1);
    // Decided once, at the start: the feature has to be open and the card not yet owned.
    this.month.active = CFGFunction.isOpen(FuncId.MonthlyCard) && !hasMonthCard();
    this.bindRedPoint(RedPointType.ABYSS_IDLE, this.awardBtn.node);
    this.awardBtn.setOnClick(this.claim, this);
    this.addBtn.setOnClick(() => App.ViewManager.show(ViewId.IDLE_ADD_TIME_VIEW), this);
    this.goMonthBtn.setOnClick(() => {
      CFGFunction.openView(FuncId.MonthlyCard);
      // Claiming also closes this view. If the bags have no room, it stays open beside the month
      // card's.
      this.claim();
    }, this);
  }

  private showRates(): void {
    const floor = App.acModel?.abyssFinishRound ?? 0;
    const row = CFG_HangUp.getOrNull(floor);
    this.rates.active = !!row;
    // Without a row for this floor the rates are hidden, so their labels need no text.
    if (!row) return;
    this.sceneLab.string = `深渊秘境${floor}层`;
    // The table's number is multiplied by 60 to fill an hour: 50 reads as 3000/h.
    this.expLab.string = `${60 * row.expAward}/h`;
    this.fjLvLab.string = markup`最高产出<color=#eed757>${row.dropItemLevel}</color>级防具`;
  }
  private showGains(): void {
    // Has to come before showTime, which chooses its number by it. The timer does not touch it, so
    // a limit reached while the view is open counts only from the next change of his numbers.
    this.wasFull = gathered().isFull;
    this.showTime();
    this.list.ShowData(idleGains(), { of: this });
  }
  private showTime(): void {
    const { counted, seconds } = gathered();
    this.progress.value = gatheredShare();
    // Whole seconds only: 59.7 still shows as 59.
    this.countdownLab.string = clock(this.wasFull ? counted : Math.floor(seconds));
  }

  /** What he has seen is shown at once, whatever the server says. */
  private claim(): void {
    // Taken before the request goes out, because the award window shows this very list after the
    // view has closed.
    const gains = idleGains();
    // Without room in the bags nothing is sent and the view stays open.
    if (!BagManager.instance.checkCanPutInBagList(idleItems())) return;
    Misc15.sendHangupAward();
    this.close();
    // With no gains the request is still sent, but no empty award window follows.
    if (gains.length) App.ViewManager.show(ViewId.AWARD_POP_VIEW, gains);
  }
}
