import { CFG_BuffType, CFG_PropId } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { ComAttr } from '../../../../../config/struct/ComAttr';
import { markup } from '../../../../../engine/parts/markup';
import { BComponent } from '../../../../component/base/BComponent';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { CrossController } from '../../../../control/CrossController';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { NoticeStack } from './NoticeStack';

const PACE_SECONDS = 0.2;

/** An attribute that has grown. */
export class PropChangeCell extends BComponent {
  lab!: RichTextEx;

  setData(attribute: number, gain: number): void {
    const value = HtmlUtils.makeGreenHtml(markup`+${ComAttr.formatValue(attribute, gain)}`);
    this.lab.string = markup`${ComAttr.getName(attribute, gain)}${value}`;
  }
}

/** Tells by how much the hero has become stronger. What comes at once is one sum for each attribute. */
export class PropChangeCom extends NoticeStack {
  protected override fadeInSeconds = 0.5;
  /** By the id of the property: those that are told now, and those that come after them. */
  private playing = new Map<number, number>();
  private collecting = new Map<number, number>();
  private rest = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.MY_ACMODEL_PROP, (id, _value, change, fromBuff) => {
      if (!this.initPlayer || !(change > 0) || fromBuff || !CrossController.showAttrChange) return;
      const row = CFG_PropId.getOrNull(id);
      if (row?.attrType && CFG_BuffType.getOrNull(row.attrId))
        this.collecting.set(id, (this.collecting.get(id) ?? 0) + change);
    });
  }

  protected override update(dt: number): void {
    this.rest += dt;
    if (this.rest < PACE_SECONDS) return;
    this.rest = 0;
    if (!this.playing.size) [this.playing, this.collecting] = [this.collecting, this.playing];
    if (!this.playing.size) return;
    const id = Math.min(...this.playing.keys());
    const gain = this.playing.get(id)!;
    this.playing.delete(id);
    this.showNotice(PropChangeCell, (cell) => cell.setData(CFG_PropId.getOrNull(id)!.attrId, gain), this.playing.size);
  }
}
