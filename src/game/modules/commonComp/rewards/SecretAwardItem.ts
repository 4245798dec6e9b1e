import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { ownNumber } from '../../../../manager/ownNumber';
import { ItemBase } from '../../../component/base/ItemBase';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { BagItemType, bagItem } from '../cells/bagItem';

/** By the rate: twice has a badge of its own. */
const TWICE = { frame: 'icon_symj_bq_019', outline: 0x7d160f } as const;
const MORE = { frame: 'icon_symj_bq_020', outline: 0x310f65 } as const;
const OUTLINE = 1.5;

/** A reward of the abyss. A badge says how many times as much the player gets while he lets others play for him. */
export class SecretAwardItem extends ItemBase<VoItemData> {
  item!: bagItem;
  badge!: Sprite;
  rateLab!: Label;

  override UpdateItem(item: VoItemData, index = 0): void {
    super.UpdateItem(item, index);
    this.initForShow(item, true);
  }

  initForShow(item: VoItemData, onlyShown: boolean, mode?: BagItemType, isPreview = false): void {
    this.item.initForShow(item, onlyShown, { isPreview, ...(mode === undefined ? {} : { mode }) });
    const rate = ownNumber(Prop.abyssHangRate);
    this.badge.node.active = rate > 1;
    if (rate <= 1) return;
    const { frame, outline } = rate === 2 ? TWICE : MORE;
    this.badge.picture = `${Bundles.ABYSS}boxBag/${frame}`;
    this.rateLab.string = `x${rate}`;
    this.rateLab.style = { ...this.rateLab.style, outline: [OUTLINE, outline] };
  }
}
