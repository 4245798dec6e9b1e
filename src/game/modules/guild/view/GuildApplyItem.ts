/*
 * Fills a row with a guild's flag, name, level and members. The same class serves lists with and
 * without the labels for leader and level limit, which is why those two may be null and are tested
 * before use.
 */
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import type { GuildApplyVo } from '../model/GuildData';
import { fitsLevel, roomOf } from '../model/joining';

const GREY = 0x838790;

/** A guild in a list. Where players look for one, it also says who leads it and what it asks for. */
export class GuildApplyItem extends ItemBase<GuildApplyVo> {
  flag!: GuildFlagItem;
  nameLab!: Label;
  levelLab!: Label;
  memberLab!: Label;
  leaderLab: Label | null = null;
  limitLab: Label | null = null;

  override UpdateItem(guild: GuildApplyVo, index = 0): void {
    super.UpdateItem(guild, index);
    const { guildLvLimit: limit } = guild;
    this.flag.setData(guild.guildFlagColor, guild.guildFlagIcon);
    this.nameLab.string = guild.guildName;
    this.levelLab.string = `${guild.guildLv}`;
    this.memberLab.string = `${guild.guildMember}/${roomOf(guild)}`;
    if (this.leaderLab) this.leaderLab.string = guild.leaderName;
    if (!this.limitLab) return;
    // A limit of 0 means none and is grey. A limit of 30 reads ≥30级, green if the player's level
    // fits and red if not.
    this.limitLab.string = limit ? `≥${limit}级` : '无';
    this.limitLab.node.color = !limit ? GREY : fitsLevel(guild) ? ColorUtils.GREEN : ColorUtils.RED;
  }
}
