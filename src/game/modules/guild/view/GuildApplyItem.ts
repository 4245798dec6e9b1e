import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import { ColorUtils } from '../../../utils/ColorUtils';
import { show } from '../../commonComp/cellParts';
import type { GuildFlagItem } from '../../commonComp/GuildFlagItem';
import type { GuildApplyVo } from '../model/GuildData';
import { fitsLevel, isFull, roomOf } from '../model/joining';

const GREY = 0x838790;
const SUNK = 130;

/** A guild in a list. Where players look for one, it also says what it asks for, and whether it has been asked. */
export class GuildApplyItem extends ItemBase<GuildApplyVo> {
  flag!: GuildFlagItem;
  nameLab!: Label;
  leaderLab!: Label;
  levelLab!: Label;
  memberLab!: Label;
  limitLab: Label | null = null;
  fullLab: Label | null = null;
  applied: Node | null = null;
  /** All but the row itself. */
  content!: Node;

  override UpdateItem(guild: GuildApplyVo, index = 0): void {
    super.UpdateItem(guild, index);
    const { guildLvLimit: limit, guildMember } = guild;
    this.flag.setData(guild.guildFlagColor, guild.guildFlagIcon);
    this.nameLab.string = guild.guildName;
    this.leaderLab.string = guild.leaderName;
    this.levelLab.string = `${guild.guildLv}`;
    this.memberLab.string = `${guildMember}/${roomOf(guild)}`;
    if (!this.limitLab) return;
    const isClosed = isFull(guild);
    this.memberLab.node.color = isClosed ? ColorUtils.RED : ColorUtils.WHITE;
    this.limitLab.string = limit ? `≥${limit}级` : '无';
    this.limitLab.node.color = !limit ? GREY : fitsLevel(guild) ? ColorUtils.GREEN : ColorUtils.RED;
    show(this.fullLab?.node, isClosed);
    show(this.applied, guild.applied && !isClosed);
    this.content.opacity = isClosed ? SUNK : 255;
  }
}
