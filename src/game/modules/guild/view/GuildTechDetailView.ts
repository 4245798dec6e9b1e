/*
 * Shows one guild study and what can be done for it, redrawn from two sides. Events and changes of
 * the player's own values run updateInfo, which reads the state from GuildManager, fills level,
 * attributes and cost, and ends in showState. update calls showState as well, so countdowns and
 * the choice of panel follow the server's clock between events. Clicks send requests but change no
 * state here; the window moves on when those events bring new data.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_GuildTechCfg } from '../../../../config/newCfg/guild/guildTech';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, GREAT, land, SMALL } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Chat7 } from '../../../net/protocol/Chat7';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { TimerUtil } from '../../../utils/TimerUtil';
import { type GrowingAttr, sweepRows } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { showPicture } from '../../commonComp/cells/showItem';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import type { GuildTechVo } from '../model/GuildData';
import { GuildManager } from '../model/GuildManager';
import { smallPlate } from './GuildTechItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_TECH_DETAIL_VIEW]: Opened;
  }
}
interface Opened {
  readonly techType: number;
  /** Its first level. */
  readonly techData: CFG_GuildTechCfg;
}

const GUILD = gameProto.enum_def.ChatMsgType.Channel_Guild;
const guild = GuildManager.instance;

/** Others can speed up a study from it. Its fields are read by their places. */
const speedCard = ({ techName, id, subId }: CFG_GuildTechCfg, level: number): string =>
  `<gr>@@techAddSpeed,我正在加速<color=#EED757>${techName}</color>公会科技，家人们一起帮忙加速吧！,${id},${subId},${Math.max(1, level)},</gr>`;

/** One study: what it gives, and what the player can do for it now. */
export class GuildTechDetailView extends BaseView<Opened> {
  titleLab!: Label;
  /** Of its tier. */
  plate!: Sprite;
  icon!: ResSprite;
  descLab!: Label;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;

  /** Points go in. */
  invest!: Node;
  /** What is put in. */
  investIcon!: ResSprite;
  investBar!: ProgressBar;
  investLab!: Label;
  investBtn!: ConsumeBtn;
  dot!: Node;

  /** It runs. */
  study!: Node;
  timeLab!: RichTextEx;
  studyBar!: ProgressBar;
  speedLab!: RichTextEx;
  backLab!: Label;
  speedBtn!: UIButton;
  askBtn!: UIButton;
  askLab!: Label;

  lock!: Node;
  lockLab!: RichTextEx;
  full!: Node;

  override showMask = true;
  override canClickBgClose = true;
  private state: GuildTechVo | null = null;
  /**
   * The server time of the last drawing. NaN equals nothing, not even itself, so the first check
   * in showState lets the drawing through.
   */
  private shownTime = Number.NaN;

  protected override onLoad(): void {
    this.redrawOn([GameEvent.GUILD_TECH_INFO_CHANGE, GameEvent.CROSS_DAY], this.updateInfo);
    this.listenOwn([Prop.GuildPoints, Prop.guildTechSpeed, Prop.guildTechTick, Prop.guildTechHelpCD], this.updateInfo);
    this.investBtn.setOnClick(this.onClickCost, this);
    this.speedBtn.setOnClick(this.onClickSpeed, this);
    this.askBtn.setOnClick(this.onClickRequest, this);
  }

  protected override start(): void {
    const { techData } = this.viewData;
    this.titleLab.string = techData.techName;
    this.plate.picture = smallPlate(techData.techType);
    this.icon.setSpriteFrame(Bundles.GUILD_TECH_ICON + techData.icon_sub);
    this.descLab.string = techData.techMsg;
    this.updateInfo();
  }

  /**
   * Gives null outside 1 to the highest level. With a highest level of 10, both 0 (not studied
   * yet) and 11 (beyond the end) give null, and callers rely on that to tell the two ends.
   */
  private rowOf(level: number): CFG_GuildTechCfg | null {
    const { id, subId } = this.viewData.techData;
    const isThere = level > 0 && level <= CFG_GuildTechCfg.getTechMaxLv(id, subId);
    return isThere ? CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(id, subId, level) : null;
  }
  /**
   * The row of the level being worked toward. It is null at the highest level, and also while no
   * state is known, so callers that must tell these apart check state first.
   */
  private get next(): CFG_GuildTechCfg | null {
    return this.state && this.rowOf(this.state.lv + 1);
  }

  private updateInfo(): void {
    const { id, subId, attrs } = this.viewData.techData;
    // Kept before the field is overwritten, to find out below whether level or progress has risen.
    // On the first call it is null, so opening the window plays no effect.
    const before = this.state;
    const state = guild.getGuildTechData(id, subId);
    this.state = state;
    if (!state) return;
    // Must be read after this.state is assigned, because the getter works from that field. Read
    // earlier, it would give the row after the old level.
    const { next } = this;
    this.level.setLevel(state.lv, !!next);
    // At level 0 rowOf gives null, so the attributes of the row passed to the window stand in, and
    // the last argument is false.
    this.attrs.ShowData(growingAttrs(this.rowOf(state.lv)?.attrs ?? attrs, next?.attrs, state.lv > 0));
    if (next) {
      const [price] = next.consume;
      this.investLab.string = `${state.progress}/${next.progress}`;
      // Progress counts toward the next level only: 30 points of 120 fill the bar to 0.25.
      this.investBar.value = state.progress / next.progress;
      const cost = price ? GlobalFunc.parseItem(price.id, price.type, price.count) : null;
      if (cost) showPicture(this.investIcon, cost);
      this.investBtn.initByVo(cost, PRICE_ALONE);
      this.dot.active = guild.getSmallTechRed(id, subId);
    }
    // Clears the guard of showState. Without this, new data that arrives within a second already
    // drawn would leave the old panel up until the time changes.
    this.shownTime = Number.NaN;
    this.showState();
    // A gained level is checked first, so a jump in level plays the great effect alone, and
    // progress is compared only when the level has not risen.
    if (before && state.lv > before.lv) {
      blow(this.icon.node, GREAT);
      this.level.rise();
      sweepRows(this.attrs);
    } else if (before && state.progress > before.progress) {
      blow(this.icon.node, SMALL);
      land(this.investLab.node);
    }
  }

  protected override update(): void {
    if (this.state) this.showState();
  }

  /** Once a second. */
  private showState(): void {
    const { next, state } = this;
    const now = App.TimeManager.serverTime;
    if (!state || now === this.shownTime) return;
    this.shownTime = now;
    const { id, subId } = this.viewData.techData;
    // The state holds the moment of the end, not a duration. With an end at 1000 and the clock at
    // 940, 60 seconds are left.
    const left = Math.floor(state.time - now);
    // The last second, with 0 left, still counts as running; at -1 the study is over. The next row
    // is required because its time gives the length of the bar.
    const isRunning = left >= 0 && !!next;
    const isOpen = guild.isTechOpen(id, subId);
    // Exactly one of the four panels is active. Without a next level it is full; otherwise a
    // running study comes first, and only then does isTechOpen decide between invest and lock.
    this.study.active = isRunning;
    this.full.active = !next;
    this.lock.active = !isRunning && !!next && !isOpen;
    this.invest.active = !isRunning && !!next && isOpen;
    if (isRunning) this.showStudy(left, next);
    else if (next) this.showLock(next);
  }

  private showStudy(left: number, { time }: CFG_GuildTechCfg): void {
    const { guildTechSpeed: count = 0, guildTechTick = 0, guildTechHelpCD = 0 } = App.acModel ?? {};
    const now = App.TimeManager.serverTime;
    // The bar shows the time that has passed: of 600 seconds with 150 left, it stands at 0.75.
    this.studyBar.value = (time - left) / time;
    this.timeLab.string = markup`研究倒计时：<color=#30E57C>${escape(TimerUtil.getTimeFormat(left))}</color>`;
    const most = CFG_GuildBase.getOrign()?.speed_count ?? 0;
    this.speedLab.string = markup`加速次数  <color=${count > 0 ? '#30E57C' : '#FB5762'}>${count}</color>/${most}`;
    const back = Math.floor(guildTechTick - now);
    // The text is emptied once the moment has passed, so no countdown of zero or less is shown.
    this.backLab.string = back > 0 ? `${TimerUtil.getTimeFormat(back)}恢复 一次次数` : '';
    // Must stay the same formula as in onClickRequest, so that the grey button and the refusal
    // agree. With a cooldown until 130 and the clock at 100, it gives 29; a single second left
    // already counts as none.
    const pause = Math.floor(guildTechHelpCD - now - 1);
    this.askLab.string = pause > 0 ? `请求加速 ${pause}` : '请求加速';
    this.askBtn.setGrayEffect(pause > 0);
  }

  private showLock({ unlock }: CFG_GuildTechCfg): void {
    // Only the first unlock rule is shown. If there is none, or its line has no name, the label
    // keeps its former text.
    const rule = unlock?.[0];
    // The name of a line is read from the first level of its first study.
    const name = rule && CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(rule.id, 1, 1)?.techLinename;
    if (name) this.lockLab.string = markup`解锁条件：<color=#FB5762>${escape(name)}达到${rule.value}级</color>`;
  }

  private onClickCost(): unknown {
    const { next } = this;
    const { id, subId } = this.viewData.techData;
    const [price] = next?.consume ?? [];
    if (!this.state) return;
    // Past the check on state, a missing next row means the highest level. A next row without a
    // price ends in the same tip.
    if (!next || !price) return App.showTip('已满级');
    // Turns the whole price into a number of steps, rounded down: a count of 100 with 10 at once
    // sends 10 steps, and 105 sends 10 too.
    const steps = Math.floor(price.count / next.once);
    const send = (): void => Guild11.sendGuildTechUpgrade(id, subId, steps);
    // The request is handed to afford as a callback and is not sent from here directly.
    return afford(price, TIPS_TYPE.default, () => request(send, 's_guild_tech_update_21'));
  }

  private onClickSpeed(): unknown {
    const { id, subId } = this.viewData.techData;
    // Without a loaded player the count is taken as 0, so the tap ends in the tip and nothing is
    // sent.
    if ((App.acModel?.guildTechSpeed ?? 0) <= 0) return App.showTip('加速次数不足');
    return request(() => Guild11.sendGuildTechSpeed(id, subId), 's_guild_tech_update_21');
  }

  private onClickRequest(): void {
    const pause = Math.floor((App.acModel?.guildTechHelpCD ?? 0) - App.TimeManager.serverTime - 1);
    if (pause > 0) return App.showTip('请求加速冷却中...');
    Guild11.sendGuildTechSpeedInvite();
    // A missing state passes 0, and speedCard raises it to 1, so the card never names a level
    // below 1.
    Chat7.sendChatMessage(GUILD, speedCard(this.viewData.techData, this.state?.lv ?? 0));
  }
}
