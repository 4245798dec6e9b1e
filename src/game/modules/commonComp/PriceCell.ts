import { App } from '../../../App';
import { CFG_MaterialItemEx } from '../../../config/newCfg/items/CFG_MaterialItemEx';
import { ViewId } from '../../../config/ViewConst';
import type { Node } from '../../../engine/node/Node';
import { markup } from '../../../engine/parts/markup';
import { isItem } from '../../../manager/global/items';
import type { RichTextEx } from '../../component/texts/RichTextEx';
import { ColorUtils } from '../../utils/ColorUtils';
import { HtmlUtils } from '../../utils/HtmlUtils';
import { StringUtils } from '../../utils/StringUtils';
import { AssetComp } from './AssetComp';

/** Part of a price, with its name: how much there is, of how much. */
export class PriceCell extends AssetComp {
  nameLab: RichTextEx | null = null;
  countLab: RichTextEx | null = null;
  /** Shown while the player hasn't enough. */
  moreMark: Node | null = null;
  /** Hears whether the player can pay. */
  changed: (() => void) | null = null;

  override setNum(need: number, have: number): void {
    super.setNum(need, have);
    const isEnough = this.isEnouth();
    const text = (value: number) => StringUtils.formatCurrencyKM(value, 2);
    const item = this.voItem!;
    if (this.nameLab) {
      this.nameLab.string = item.getName();
      this.nameLab.node.color = ColorUtils.getColorByQuality(item.getQuality());
    }
    if (this.countLab) this.countLab.string = markup`${HtmlUtils.makeHtmlByBool(isEnough, text(have))}/${text(need)}`;
    if (this.moreMark) this.moreMark.active = !isEnough;
    this.changed?.();
  }

  /** What is missing leads to where it can be had. */
  protected override onClickIcon(): void {
    const { itemConfigId = 0, type = 0 } = this.voItem ?? {};
    const id = isItem(type) ? itemConfigId : 0;
    if (this.isEnouth() || !CFG_MaterialItemEx.getInfo(id, type)) return super.onClickIcon();
    App.ViewManager.show(ViewId.MATERIALGET_WIN, { id, type });
  }
}
