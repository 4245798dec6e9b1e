/*
 * Shows the entrance to the guild, where one fixed table of places decides what each card, button
 * and figure is. The arrays of cards, buttons and figure holders run parallel to that table, so
 * one index ties them together. Starting the view fills every place once and then draws the
 * guild's own data and the boss. After that, guild events redraw only the texts and flag or the
 * boss, while figures arrive on their own as their prefabs load.
 */
import { App } from '../../../../App';
import { CFG_GuildBossMonster } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_GuildLevelCfg } from '../../../../config/newCfg/guild/guild';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { RedPointType as Dot, type RedPointId } from '../../../../manager/redPoint/RedPointType';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { LandCard } from '../../commonComp/runs/LandCard';
import { GuildManager } from '../model/GuildManager';
import { GuildWindow } from './GuildWindow';

interface Place {
  readonly name: string;
  /**
   * Last part of the picture's path, which two places may share: both 'desert' and 'forest' occur
   * twice in the table.
   */
  readonly land: string;
  /** Who waits there, among the people of the towns. The boss has a window of his own kind. */
  readonly model?: string;
  readonly dot?: RedPointId;
  /** Its window. Without one it is still closed. */
  readonly view?: Exclude<ViewId, keyof ViewData>;
}

/**
 * The order is part of the contract: entry i belongs to lands[i], buttons[i] and people[i], and
 * landOf takes the same index. Moving, adding or removing an entry means changing the scene's
 * arrays to match.
 */
const PLACES: readonly Place[] = [
  { name: '公会任务', land: 'cave', model: 'herald' },
  { name: '公会大厅', land: 'snow', model: 'clerk', dot: Dot.GUILD_HALL, view: ViewId.GUILD_MAIN_VIEW },
  { name: '公会科技', land: 'dream', model: 'librarian', dot: Dot.GUILD_TECH, view: ViewId.GUILD_TECH_MAIN_VIEW },
  { name: '公会砍价', land: 'desert', model: 'merchant', dot: Dot.GUILD_BARGAIN, view: ViewId.GUILD_BARGAIN_VIEW },
  { name: '公会许愿', land: 'forest', model: 'banker', dot: Dot.GUILD_DONATE, view: ViewId.GUILD_DONATE_VIEW },
  { name: '公会商店', land: 'desert', model: 'keeper', view: ViewId.GUILD_SHOP_MAIN_VIEW },
  { name: '公会首领', land: 'forest', dot: Dot.GUILD_BOSS, view: ViewId.GUILD_BOSS_VIEW },
];

/**
 * Place 1 gives 'image/trips/snow'. The exclamation mark checks nothing at run time, so an index
 * outside the table throws.
 */
export const landOf = (place: number): string => `image/trips/${PLACES[place]!.land}`;

/** The guild's house: its flag, and windows into all that its members do together. */
export class GuildEntranceView extends GuildWindow {
  flag!: GuildFlagItem;
  nameLab!: Label;
  levelLab!: Label;
  memberLab!: Label;
  buttons: UIButton[] = [];
  lands: LandCard[] = [];
  people: Node[] = [];
  boss!: MonsterCom;

  override getViewName(): string {
    return '公会';
  }

  protected override onLoad(): void {
    AchieveMgr.instance().sendAchieveFinish(CFG_AchieveEx.CHECK_GUILD);
    this.redrawOn([GameEvent.GUILD_BASIC_INFO_CHANGE, GameEvent.GUILD_SETTING_CHANGE], this.updateInfo);
    this.redrawOn([GameEvent.GUILD_BOSS_INFO_CHANGE], this.updateBoss);
  }

  protected override start(): void {
    PLACES.forEach(({ name, dot, view }, i) => {
      // A place without a window passes an empty string as its lock, which differs from undefined,
      // the value for an open place. The card is drawn before invite is called, because invite
      // later reads the state of its lock.
      this.lands[i]!.show({ picture: landOf(i), name, lock: view ? undefined : '', isChosen: false });
      this.lands[i]!.dim.active = !view;
      // A closed place still takes taps, but answers with a tip instead of opening something.
      this.buttons[i]!.setOnClick(() => (view ? App.ViewManager.show(view) : App.showTip('暂未开放，敬请期待')), this);
      if (dot) this.bindRedPoint(dot, this.buttons[i]!.node);
      // Not awaited, so one slow figure holds up neither the other places nor the texts below.
      void this.invite(i);
    });
    this.updateInfo();
    this.updateBoss();
  }

  private async invite(place: number): Promise<void> {
    const { model } = PLACES[place]!;
    if (!model) return;
    // A failed load becomes null and leaves the place without a figure; the rest of the view is
    // not affected.
    const figure = await this.getPrefabNode(`${Bundles.NPC_MODEL}${model}/${model}_ui`).catch(() => null);
    if (!figure) return;
    // The view may have been destroyed while the prefab was loading. The figure has no parent yet,
    // so nothing else would destroy it along with the view.
    if (!this.isValid) return figure.destroy();
    this.people[place]!.addChild(figure);
    CommonUtils.setNodeSpriteGray(figure, this.lands[place]!.lock.active);
  }

  private updateBoss(): void {
    // Missing boss info and an index of 0 both lead to row 1. With ?? instead of || an index of 0
    // would be looked up as it is.
    const row = CFG_GuildBossMonster.getByKeys(GuildManager.instance.guildData.bossInfo?.bossIdx || 1);
    if (row) void this.boss.loadMonster(row.monsterId);
  }

  private updateInfo(): void {
    const guild = GuildManager.instance.guildData;
    this.levelLab.string = `${guild.guildLv}级`;
    this.nameLab.string = guild.guildName;
    // The limit depends on the guild's level, so a change of level has to redraw this line too.
    this.memberLab.string = `成员：${guild.guildMember}/${CFG_GuildLevelCfg.getGuildMemberLimit(guild.guildLv)}`;
    this.flag.setData(guild.guildFlagColor, guild.guildFlagIcon);
  }
}
