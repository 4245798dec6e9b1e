/*
 * Shows the player's guild, its member list and the buttons that his position allows. Opening the
 * page asks the server for the members and draws at once what GuildManager already holds; events
 * then redraw the info or the list separately. Rights are used twice: updateInfo hides buttons by
 * the position's row in the config, and offer asks hasRight again at the tap. The column heads
 * send their sorting as an event, which the page keeps and applies whenever the list is drawn. The
 * recruiting cooldown is followed by update.
 */
import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_GuildLevelCfg, CFG_GuildPosCfg } from '../../../../config/newCfg/guild/guild';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import type { Own } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Guild11 } from '../../../net/protocol/Guild11';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import { GuildAuthDef, type GuildMemberVo } from '../model/GuildData';
import { GuildManager, hasRight } from '../model/GuildManager';
import { styled } from '../model/joining';
import { GuildNoticeType } from './GuildRecruitView';
import { resetOthers, type TopNameNode, TopNameSortType } from './TopNameNode';

const { GuildAuth_Base, GuildAuth_Recruit, GuildAuth_Memo } = GuildAuthDef;
/**
 * What each sortable column compares. A sort type that is missing here leaves the members in the
 * order in which they are stored.
 */
const SIZES: Readonly<Partial<Record<TopNameSortType, (member: GuildMemberVo) => number>>> = {
  [TopNameSortType.LEVEL]: ({ info }) => info?.lv ?? 0,
  [TopNameSortType.CONTRIB]: ({ contrib }) => contrib,
};

/** The player's guild with its members, and what his position lets him do. */
export class GuildInfoView extends BasePage {
  flag!: GuildFlagItem;
  nameLab!: Label;
  levelLab!: Label;
  expBar!: ProgressBar;
  expLab!: Label;
  idLab!: Label;
  leaderLab!: Label;
  memberLab!: Label;
  contribLab!: Label;
  memoLab!: RichTextEx;
  btnRename!: UIButton;
  btnMemo!: UIButton;
  btnSetting!: UIButton;
  btnExit!: UIButton;
  btnLog!: UIButton;
  btnRecruit!: UIButton;
  btnApply!: UIButton;
  cooldown!: Node;
  cooldownLab!: Label;
  topNameList: TopNameNode[] = [];
  list!: VirtualViewList<GuildMemberVo>;
  /**
   * Seconds last drawn. recruitLeft is never below 0, so -1 makes the first update draw, even when
   * there is no cooldown.
   */
  private left = -1;
  private sorting: TopNameSortType | null = null;

  protected override onLoad(): void {
    // Only the heads at 2 and 3 are given a sort type here. If the scene has fewer heads, the
    // optional call is skipped.
    this.topNameList[2]?.setData(TopNameSortType.LEVEL);
    this.topNameList[3]?.setData(TopNameSortType.CONTRIB);
    this.btnLog.setOnClick(() => App.ViewManager.show(ViewId.GUILD_LOG_VIEW), this);
    this.btnExit.setOnClick(() => App.ViewManager.show(ViewId.GUILD_EXIT_TIPS), this);
    this.offer(this.btnSetting, GuildAuth_Base, '您当前职位不足，无法修改', () =>
      App.ViewManager.show(ViewId.GUILD_SETTING_VIEW),
    );
    this.offer(this.btnApply, GuildAuth_Base, '您当前职位不足，无法审批申请', () =>
      App.ViewManager.show(ViewId.GUILD_APPLY_LIST_VIEW),
    );
    this.offer(this.btnRename, GuildAuth_Base, '您当前职位不足，无法修改公会名称', this.rename);
    this.offer(this.btnRecruit, GuildAuth_Recruit, '您当前职位不足，无法招募', this.recruit);
    this.offer(this.btnMemo, GuildAuth_Memo, '您当前职位不足，无法修改公会宣言', () =>
      App.ViewManager.show(ViewId.GUILD_RECRUIT_VIEW, { type: GuildNoticeType.Memo }),
    );
    this.bindRedPoint(Dot.GUILD_APPLY, this.btnApply.node);
    this.redrawOn([GameEvent.GUILD_BASIC_INFO_CHANGE, GameEvent.GUILD_SETTING_CHANGE], this.updateInfo);
    // The player's own position decides which buttons he sees, so a promotion or demotion redraws
    // the info as well.
    this.listenOwn([Prop.GuildPos], this.updateInfo);
    this.listen(GameEvent.GUILD_MEMBER_LIST_CHANGE, this.updateList);
    this.listen(GameEvent.GUILD_TOP_NAME_SORT, this.updateListSort);
  }

  protected override start(): void {
    this.updateView();
  }
  protected override onEnable(): void {
    // Before the start, drawing is left to start itself, so the member list is not requested twice
    // on the first opening. Later openings ask again.
    if (this.life.started) this.updateView();
  }

  private updateView(): void {
    // The reply is not awaited. The list below is drawn from the members already held, and
    // GUILD_MEMBER_LIST_CHANGE draws it again.
    Guild11.sendGetGuildMemberList();
    this.updateInfo();
    this.updateList();
  }

  /** Buttons are seen by whoever has a right at least as high; the tap asks for their own. */
  private offer<Text extends string>(
    button: UIButton,
    right: gameProto.GuildAuthDef,
    refusal: Own<Text>,
    open: () => void,
  ): void {
    // The right is looked up at the tap, not when the button is set up, so a changed position
    // counts at once. The call passes this along because rename and recruit are handed over as
    // bare methods.
    button.setOnClick(() => (hasRight(right) ? open.call(this) : App.showTip(refusal)), this);
  }

  private updateInfo(): void {
    const guild = GuildManager.instance.guildData;
    const { guildExp, guildLv } = guild;
    const need = CFG_GuildLevelCfg.getGuildLvUpExp(guildLv);
    this.flag.setData(guild.guildFlagColor, guild.guildFlagIcon);
    this.nameLab.string = guild.guildName;
    this.levelLab.string = `${guildLv}级`;
    // A need of 0 or less means there is no next level to fill: the bar is full and the text
    // repeats the experience, as in 500/500. Otherwise 300 of 1200 gives a bar of 0.25 and
    // 300/1200.
    this.expBar.value = need > 0 ? guildExp / need : 1;
    this.expLab.string = `${guildExp}/${need > 0 ? need : guildExp}`;
    this.idLab.string = `ID：${guild.guildId}`;
    this.leaderLab.string = guild.leaderName;
    this.memberLab.string = `${guild.guildMember}/${CFG_GuildLevelCfg.getGuildMemberLimit(guildLv)}`;
    this.contribLab.string = `${guild.guildContrib}`;
    this.memoLab.string = styled(guild.guildMemo);

    // Without a player model, a row for the position or a list of rights, the list is empty and
    // all five buttons below are hidden.
    const rights = CFG_GuildPosCfg.getByKeys(App.acModel?.guildPos ?? 0)?.auth ?? [];
    // One right between the asked one and GuildAuth_Memo is enough. For GuildAuth_Memo both bounds
    // meet, so only that very right shows the button. The numeric order of the rights therefore
    // matters here.
    const reaches = (right: number): boolean => rights.some((own) => own >= right && own <= GuildAuth_Memo);
    for (const button of [this.btnRename, this.btnSetting, this.btnApply]) button.node.active = reaches(GuildAuth_Base);
    this.btnRecruit.node.active = reaches(GuildAuth_Recruit);
    this.btnMemo.node.active = reaches(GuildAuth_Memo);
  }

  /** Seconds until the guild may look for members again. */
  private get recruitLeft(): number {
    // A missing or past end gives 0, and parts of a second are dropped: 12.7 seconds left give 12.
    return Math.max(0, Math.floor((App.acModel?.guildRecuritCD ?? 0) - App.TimeManager.serverTime));
  }
  protected override update(): void {
    const left = this.recruitLeft;
    // The value changes once a second at most in a running cooldown, so the other calls of update
    // end here without touching the labels.
    if (left === this.left) return;
    this.left = left;
    this.cooldown.active = left > 0;
    this.cooldownLab.string = TimerUtil.getTimeFormat(left);
  }

  // Members

  private updateList(): void {
    const { memberList } = GuildManager.instance.guildData;
    const sizeOf = this.sorting !== null && SIZES[this.sorting];
    // sort works in place, so it gets a copy; otherwise the shared memberList would lose its order
    // and switching the sorting off could not bring it back. The largest comes first: levels 12,
    // 45 and 30 become 45, 30 and 12.
    const members = sizeOf ? [...memberList].sort((a, b) => sizeOf(b) - sizeOf(a)) : memberList;
    this.list.ShowData(members, { of: this.sorting });
  }
  private updateListSort(type: TopNameSortType, isSorted: boolean): void {
    resetOthers(this.topNameList, type);
    // Kept in a field so that a list which arrives later is sorted in the same way. Switching off
    // stores null, which returns to the stored order.
    this.sorting = isSorted ? type : null;
    this.updateList();
  }

  // Taps

  private rename(): void {
    const isFirst = GuildManager.instance.guildData.freeChangeNameCnt <= 0;
    // The first entry of change_name is passed on as the cost, so the config must have at least
    // one.
    const cost = CFG_GuildBase.getConstants().change_name[0]!;
    App.ViewManager.show(ViewId.GUILD_CHANGE_NAME_VIEW, { isFirst, cost });
  }
  private recruit(): void {
    // Reached only after offer has found the right, so what is left to test is the cooldown, read
    // afresh at the tap.
    if (this.recruitLeft) App.showTip('公会招募冷却中');
    else App.ViewManager.show(ViewId.GUILD_RECRUIT_VIEW, { type: GuildNoticeType.Recruit });
  }
}
