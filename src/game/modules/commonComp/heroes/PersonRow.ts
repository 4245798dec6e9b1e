import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { EmblemCom } from './EmblemCom';
import type { Brief, HeadItem } from './HeadItem';

const GREY = 0x838790;

/** A player in a list: face, name, level, emblem, and where he is. Who is offline is grey, but for his emblem. */
export class PersonRow extends BComponent {
  head!: HeadItem;
  nameLab!: Label;
  /** Below the name. Without it the level stands on his head's badge. */
  levelLab: Label | null = null;
  emblem!: EmblemCom;
  lamp: Node | null = null;
  stateLab: Label | null = null;

  /** `place`: where he is now. */
  show(player: Brief, isOnline = true, place = ''): void {
    this.head.setInfo(player, !this.levelLab);
    this.head.setHeadGray(!isOnline);
    this.nameLab.string = player.name;
    if (this.levelLab) this.levelLab.string = `${player.lv}级`;
    for (const label of [this.nameLab, this.levelLab]) if (label) label.node.color = isOnline ? ColorUtils.WHITE : GREY;
    this.emblem.node.active = player.emblemLv > 0;
    this.emblem.setData(player.emblemLv);
    CommonUtils.setNodeSpriteGray(this.lamp, !isOnline);
    if (!this.stateLab) return;
    this.stateLab.string = isOnline ? place : '离线';
    this.stateLab.node.color = isOnline ? ColorUtils.GREEN : GREY;
  }
}
