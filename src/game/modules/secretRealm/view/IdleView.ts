import { App } from '../../../../App';
import { CFG_Function, CFG_HangUp, CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, toWorld } from '../../../../engine/node/space';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';
import { BEAT, blow, fly, MIDDLE } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Misc15 } from '../../../net/protocol/Misc15';
import { request } from '../../../net/protocol/request';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import { landPicture } from '../../boxBag/model/chapters';
import { bagItem } from '../../commonComp/bagItem';
import type { HeroCom } from '../../commonComp/HeroCom';
import type { MonsterCom } from '../../commonComp/MonsterCom';
import { showReward } from '../../commonComp/showReward';
import { PetDataManager } from '../../pet/model/PetDataManager';
import { idleGains, idleItems } from '../model/gains';
import { gathered, gatheredShare, hasMonthCard } from '../model/idleTime';

const GAINS = [Prop.hangUpNextCalcInitTime, Prop.hangUpFinishCount, Prop.hangUpExp, Prop.hangUpCoin, Prop.hangUpMoney];
/** The pet that fights beside him. Whoever has none dreams of the first one. */
function companion(): number {
  const pets = PetDataManager.instance;
  const own = pets.getPetBySeriseId(App.acModel?.getPropValueAsNumber(Prop.MainBattlePet) ?? 0);
  return (own ? CFG_PetConfig.getOrNull(own.id) : CFG_PetConfig.getList()[0])?.battle_id ?? 0;
}
/** One thing jumps after the other. */
const STEP_SECONDS = 0.04;
const FLIGHT_SECONDS = 0.41;
/** The last one is seen in the bag. */
const REST_SECONDS = 0.35;
const clock = (seconds: number): string => timeText(seconds * 1000, TimeFormat.Clock, true);

/** What the lamp has gathered while the hero rested by the fire: a present, taken with one tap. */
export class IdleView extends BaseView {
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
  /** Comes in when he takes all of it. */
  bag!: Node;
  cell!: Prefab;
  awardBtn!: UIButton;
  addBtn!: UIButton;
  /** The month card, until he has one. */
  month!: Node;
  goMonthBtn!: UIButton;
  /** What lies there is on its way into his bags. */
  private isTaken = false;
  override showMask = true;

  override fromLink(): undefined {}

  protected override start(): void {
    const hero = App.UserController.heroInfo.getMainHero();
    this.land.setSpriteFrame(landPicture('forest'));
    if (hero) this.hero.loadHeroActrualy(hero.acModel as never);
    void this.pet.loadMonster(companion());
    this.list.SetCallbacks({ onItemUpdate: showReward });
    this.showRates();
    this.showGains();
    this.listenOwn(GAINS, this.showGains);
    this.schedule(this.showTime, 1);
    this.month.active =
      ConditionStd.checkAllMet(CFG_Function.getOrNull(FuncId.MonthlyCard)?.conditons) && !hasMonthCard();
    this.bindRedPoint(RedPointType.ABYSS_IDLE, this.awardBtn.node);
    this.awardBtn.setOnClick(this.claim, this);
    this.addBtn.setOnClick(() => App.ViewManager.show(ViewId.IDLE_ADD_TIME_VIEW), this);
    this.goMonthBtn.setOnClick(() => {
      CFGFunction.openView(FuncId.MonthlyCard);
      return this.claim();
    }, this);
  }

  private showRates(): void {
    const floor = App.acModel?.abyssFinishRound ?? 0;
    const row = CFG_HangUp.getOrNull(floor);
    this.rates.active = !!row;
    this.sceneLab.string = row ? `深渊秘境${floor}层` : '通关秘境第1层，灯就出门';
    if (!row) return;
    this.expLab.string = `${60 * row.expAward}/h`;
    this.fjLvLab.string = markup`最高产出<color=#eed757>${row.dropItemLevel}</color>级防具`;
  }
  private showGains(): void {
    if (this.isTaken) return;
    this.showTime();
    this.timeLab.string = clock(gathered().most);
    const gains = idleGains();
    if (this.rates.active) this.list.ShowData(gains);
    this.awardBtn.node.active = gains.length > 0;
  }
  private showTime(): void {
    this.progress.value = this.rates.active ? gatheredShare() : 0;
    this.countdownLab.string = clock(Math.floor(gathered().seconds));
  }

  private async claim(): Promise<void> {
    let gains = idleGains();
    if (!gains.length) return this.close();
    if (this.isTaken || !BagManager.instance.checkCanPutInBagList(idleItems())) return;
    this.isTaken = true;
    // The server counts once more before it pays.
    const isPaid = (): boolean => {
      if (!App.acModel?.getPropValueAsNumber(Prop.hangUpFinishCount)) return true;
      gains = idleGains();
      return false;
    };
    const answer = await request(
      () => Misc15.sendHangupAward(),
      's_actor_map_data_change_2',
      ({ vals }) => Prop.hangUpFinishCount in vals && isPaid(),
    );
    if (!answer) {
      this.isTaken = false;
      App.showTip('没有领到，请稍后再试');
      return this.isValid ? this.showGains() : undefined;
    }
    if (this.isValid) await this.stow(gains);
    App.ViewManager.show(ViewId.AWARD_POP_VIEW, gains);
    if (this.isValid) this.close();
  }

  /** All that he sees jumps into the bag, the nearest first. */
  private stow(gains: readonly VoItemData[]): Promise<void> {
    const { bag, list } = this;
    const layer = bag.parent!;
    const places = gains.flatMap((gain, i) => {
      const cell = list.GetItemNode(i);
      return cell ? { gain, place: fromWorld(layer, toWorld(cell, { x: 0, y: 0 })) } : [];
    });
    list.ShowData([]);
    this.awardBtn.node.active = false;
    bag.active = true;
    tween(bag).set({ opacity: 0 }).to(0.12, { opacity: 255 }).start();
    App.SoundManager.playEffect(SoundId.HUODE_ITEM, SoundType.UI);
    places.reverse().forEach(({ gain, place }, i) => {
      const thing = layer.addChild(instantiate(this.cell));
      thing.getComponent(bagItem)!.initForShow(gain, true);
      thing.setPosition(place.x, place.y);
      const arrive = (): void => {
        thing.destroy();
        blow(bag, i < places.length - 1 ? BEAT : MIDDLE);
        App.SoundManager.playEffect(`${SoundId.UI}pickup`, SoundType.UI);
      };
      tween(thing)
        .delay(i * STEP_SECONDS)
        .call(() => fly(thing, bag, arrive))
        .start();
    });
    const seconds = places.length * STEP_SECONDS + FLIGHT_SECONDS + REST_SECONDS;
    return new Promise((resolve) => setTimeout(resolve, 1000 * seconds));
  }
}
