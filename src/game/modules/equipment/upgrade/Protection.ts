import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { CostEntry, CostList } from '../../../../config/struct/cells';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { NEED_WHITE } from '../../commonComp/prices/AssetComp';
import type { PriceCell } from '../../commonComp/prices/PriceCell';

/**
 * Something that the player may spend so that a failure does no harm. His choice stays when he looks at another relic, unless he
 * has too little for it there.
 */
export class Protection extends BComponent {
  btn!: UIButton;
  tick!: Node;
  price!: PriceCell;
  /** What it says when he has too little. */
  missing: Markup = '';
  changed: () => void = () => {};
  isOn = false;
  private cost: CostEntry | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(this.toggle, this);
  }

  /** Without a price there is nothing to protect. */
  setCost([cost]: CostList = []): void {
    this.cost = cost?.count ? cost : null;
    this.node.active = !!this.cost;
    if (this.cost) this.price.setData(this.cost, NEED_WHITE);
    if (this.cost && !this.hasEnough) this.isOn = false;
    this.tick.active = this.isOn;
  }

  /** What he spends for it here. */
  get chosen(): CostList {
    return this.isOn && this.cost ? [this.cost] : [];
  }
  private get hasEnough(): boolean {
    const { id = 0, count = 0 } = this.cost ?? {};
    const bag = StdItemType.getBagType(CFG_Item.getOrNull(id)?.type ?? 0);
    return App.UserController.bagInfo.getThingNumByItemId(bag, id) >= count;
  }

  private toggle(): void {
    if (!this.isOn && !this.hasEnough) return App.showTip(this.missing);
    this.isOn = !this.isOn;
    this.tick.active = this.isOn;
    this.changed();
  }
}
