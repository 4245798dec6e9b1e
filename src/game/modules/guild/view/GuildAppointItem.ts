/*
 * Draws one position in the appointment list, with its name, how many hold it and a tick. A tap is
 * passed on through onChoose, and the owner then calls setSelected() on the rows, which also
 * counts them anew.
 */
import type { CFG_GuildPosCfg } from '../../../../config/newCfg/guild/guild';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import { GuildManager } from '../model/GuildManager';
import { colorOfPosition } from './GuildInfoItem';

/**
 * From this limit on a position has no bound: it reads 无限制 in grey, without a count.
 */
const ANY = 9999;
const GREY = 0x838790;

/** A position that a member can get, and how many have it. The one who is appointed counts where he is chosen to be. */
export class GuildAppointItem extends BComponent {
  btn!: UIButton;
  nameLab!: Label;
  countLab!: Label;
  tick!: Node;
  onChoose: ((position: number) => void) | null = null;
  private row: CFG_GuildPosCfg | null = null;
  private playerId = 0;
  private isSelected = false;

  get position(): number {
    return this.row?.id ?? 0;
  }

  protected override onLoad(): void {
    // A tap on the row that is already chosen does nothing.
    this.btn.setOnClick(() => this.isSelected || this.onChoose?.(this.position), this);
  }

  setData(row: CFG_GuildPosCfg, playerId: number, isSelected: boolean): void {
    this.row = row;
    this.playerId = playerId;
    this.nameLab.string = row.name;
    this.nameLab.node.color = colorOfPosition(row.id);
    this.setSelected(isSelected);
  }

  setSelected(isSelected: boolean): void {
    const { row, playerId } = this;
    // Before setData() there is no position to count for.
    if (!row) return;
    this.isSelected = this.tick.active = isSelected;
    // The member is added where he is chosen. With a limit of 2 and one other holder, the chosen
    // row reads 2/2人 in grey, and 1/2人 in green once another row is chosen.
    const count = GuildManager.instance.getGuildPosCunt(row.id, playerId) + Number(isSelected);
    const isFree = row.limit < ANY && count < row.limit;
    this.countLab.string = row.limit < ANY ? `${count}/${row.limit}人` : '无限制';
    this.countLab.node.color = isFree ? ColorUtils.GREEN : GREY;
  }
}
