/*
 * Shows one kind of relic with a button for each suit and keeps the choice as bits of one number
 * in Store. UpdateItem reads the bits to set the buttons, and choose writes them back and
 * recolours the name. The key depends on mIndex, so the place of the cell in its list decides
 * which setting it changes.
 */
import type { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import type { Label } from '../../../../engine/components/Label';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

const [NAME, NONE] = [0xffffff, 0x838790];

/** A kind of relic, and which of its suits the player looks for. They lie in one setting, a bit for each. */
export class AuctionSettingCell extends ItemBase<readonly CFG_RelicNameCfg[]> {
  icon!: ResSprite;
  nameLab!: Label;
  suits: UIButton[] = [];

  protected override onLoad(): void {
    this.suits.forEach((button, column) => {
      button.setOnClick(() => this.choose(column, button.checked), this);
    });
  }

  private get key(): number {
    return Store.RELIC_1 + this.mIndex;
  }
  private get mask(): number {
    return Store.getItemServer(this.key, StoreType.int8);
  }

  override UpdateItem(suits: readonly CFG_RelicNameCfg[], index = 0): void {
    super.UpdateItem(suits, index);
    // An empty list gives an empty name and the icon number 0.
    const { nameType = '', id = 0 } = suits[0] ?? {};
    this.icon.setSpriteFrame(Bundles.KIT, `icon_bb_yw_0${id}`);
    this.nameLab.string = nameType;
    this.suits.forEach((button, column) => {
      const suit = suits[column];
      // Buttons beyond the last suit are hidden.
      button.node.active = !!suit;
      button.setButtonTitle(suit?.name ?? '');
      button.checked = (this.mask & (1 << column)) > 0;
    });
    this.showWhetherAny();
  }
  private showWhetherAny(): void {
    this.nameLab.node.color = this.mask ? NAME : NONE;
  }

  /** It counts when the player saves. */
  private choose(column: number, isOn: boolean): void {
    // With mask 5 (columns 0 and 2), turning on column 1 gives 5 | 2 = 7; turning off column 0
    // after that gives 7 & ~1 = 6.
    const mask = isOn ? this.mask | (1 << column) : this.mask & ~(1 << column);
    Store.setItemServer(this.key, mask, StoreType.int8, false);
    this.showWhetherAny();
  }
}
