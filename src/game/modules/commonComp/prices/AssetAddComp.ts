/*
 * Shows one slot of a price as chosen/needed, with either the picture of the chosen item or an add
 * sign. initData decides between the two states: clearData for an empty slot, or the stored item
 * followed by updateIcon and updateNum. Both ways end in write, which sets text and colour.
 */
import { CFG_PropId_Const } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { showFrame, showPicture } from '../cells/showItem';

/** A part of a price that the player puts together himself, such as the pets that raise another. */
export class AssetAddComp extends BComponent {
  /** Shown while nothing was chosen. */
  addImg: Node | null = null;
  qualityBg: ResSprite | null = null;
  assetIcon: ResSprite | null = null;
  labNum: Label | null = null;
  btnAdd: UIButton | null = null;
  private itemId = 0;
  private need = 0;
  private chosen = 0;
  private onClick: (() => void) | null = null;

  protected override onLoad(): void {
    // The handler is looked up at the time of the tap, so a later initData can replace it without
    // touching the button.
    this.btnAdd?.setOnClick(() => this.onClick?.());
  }

  initData(itemId: number, need: number, chosen = 0, onClick: (() => void) | null = null): void {
    // Stored before the early return below, because an empty slot must react to taps too.
    this.onClick = onClick;
    if (chosen <= 0) showFrame(this.qualityBg, 0);
    if (chosen <= 0 || need <= 0) return this.clearData(need);
    Object.assign(this, { itemId, need, chosen });
    this.showAddImg(false);
    this.updateIcon();
    this.updateNum();
  }

  updateIcon(): void {
    const item = GlobalFunc.parseItem(this.itemId, CFG_PropId_Const.Item, 1);
    if (!item) return;
    // A quality of 0 is raised to 1, as frame 0 stands for the empty slot.
    showFrame(this.qualityBg, item.getQuality() || 1);
    showPicture(this.assetIcon, item);
  }

  updateNum(): void {
    if (this.itemId > 0) this.write(this.chosen);
  }

  clearData(need: number): void {
    this.itemId = this.chosen = 0;
    this.need = need;
    this.showAddImg(true);
    this.assetIcon?.clear();
    this.write(0);
  }

  showAddImg(isEmpty: boolean): void {
    if (!this.addImg) return;
    this.addImg.active = isEmpty;
    // Sign and picture are never shown together. Without an addImg the method has already
    // returned, and the picture keeps its state.
    if (this.assetIcon) this.assetIcon.node.active = !isEmpty;
  }

  private write(chosen: number): void {
    if (!this.labNum) return;
    const text = (value: number): string => StringUtils.formatCurrencyKM(value, 1);
    this.labNum.string = `${text(chosen)}/${text(this.need)}`;
    // With 2 of 3 chosen the number is red, with 3 of 3 green. The first test keeps 0 of 0 red,
    // though 0 >= 0 holds.
    this.labNum.node.color = chosen > 0 && chosen >= this.need ? ColorUtils.GREEN : ColorUtils.RED;
  }
}
