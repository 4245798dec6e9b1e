import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Guild11 } from '../../../net/protocol/Guild11';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import type { GuildApplyVo } from '../model/GuildData';
import { GuildManager } from '../model/GuildManager';
import { roomOf, styled } from '../model/joining';
import { resetOthers, type TopNameNode, TopNameSortType } from './TopNameNode';

const SIZES: Readonly<Partial<Record<TopNameSortType, (guild: GuildApplyVo) => number>>> = {
  [TopNameSortType.LEVEL]: ({ guildLv }) => guildLv,
  [TopNameSortType.MEMBER]: ({ guildMember }) => guildMember,
};

/** All guilds of the server, and more about the one that is chosen. */
export class GuildBrowser extends BasePage {
  list!: VirtualViewList<GuildApplyVo>;
  topNameList: TopNameNode[] = [];
  details!: Node;
  flag!: GuildFlagItem;
  nameLab!: Label;
  levelLab!: Label;
  idLab!: Label;
  memberLab!: Label;
  recruitLab!: RichTextEx;
  leaderLab: Label | null = null;
  shown: readonly GuildApplyVo[] = [];
  selected: GuildApplyVo | null = null;

  protected override onLoad(): void {
    this.topNameList[1]?.setData(TopNameSortType.LEVEL);
    this.topNameList[2]?.setData(TopNameSortType.MEMBER);
    this.list.itemClickEvents = [(_cell, _index, _isSelected, guild) => guild && this.choose(guild)];
    this.listen(GameEvent.APPLY_GUILD_LIST, this.onNews);
    this.listen(GameEvent.GUILD_TOP_NAME_SORT, this.updateListSort);
    this.updateList();
  }
  protected override start(): void {
    Guild11.sendGetGuildList();
  }
  protected override onEnable(): void {
    if (this.life.started) Guild11.sendGetGuildList();
  }

  /**
   * The server has given all guilds anew, or has told how one of those fares that are here already: the player has applied
   * to it, or its rules have changed. Then the chosen one stays chosen. A second tap on the button is meant for it, too.
   */
  private onNews(): void {
    const { selected } = this;
    const { applyList: guilds } = GuildManager.instance.guildData;
    if (!selected || !guilds.includes(selected)) return this.updateList();
    if (guilds === this.shown) this.list.UpdateData(guilds);
    else {
      this.shown = guilds;
      this.list.ShowData(guilds);
      this.list.ScrollToIndex(guilds.indexOf(selected), 0);
    }
    this.choose(selected);
  }

  /** As the server gives them: the largest first. */
  protected updateList(): void {
    this.showGuilds(GuildManager.instance.guildData.applyList);
  }

  private updateListSort(type: TopNameSortType, isSorted: boolean): void {
    resetOthers(this.topNameList, type);
    const sizeOf = SIZES[type];
    if (!isSorted) this.updateList();
    else if (sizeOf) this.showGuilds([...this.shown].sort((a, b) => sizeOf(b) - sizeOf(a)));
  }

  /** Each list begins with its first guild chosen. */
  protected showGuilds(guilds: readonly GuildApplyVo[]): void {
    this.shown = guilds;
    this.list.ShowData(guilds);
    const [first] = guilds;
    if (first) this.choose(first);
    else this.showDetails(false);
  }

  protected showDetails(isThere: boolean): void {
    this.details.active = isThere;
  }

  private choose(guild: GuildApplyVo): void {
    this.selected = guild;
    this.showDetails(true);
    this.list.SetItemSelected(this.shown.indexOf(guild), true);
    this.flag.setData(guild.guildFlagColor, guild.guildFlagIcon);
    this.nameLab.string = guild.guildName;
    this.levelLab.string = `${guild.guildLv}级`;
    this.idLab.string = `ID：${guild.guildId}`;
    this.memberLab.string = `${guild.guildMember}/${roomOf(guild)}`;
    this.recruitLab.string = styled(guild.recruit);
    if (this.leaderLab) this.leaderLab.string = guild.leaderName;
  }
}
