/*
 * Shows one attribute with its icon, name and value, either from numbers handed in or read from
 * the player's hero. Both ways in first settle what is listened to and then redraw the whole cell;
 * for a property of the player the same redraw is the listener's handler. The property id decides
 * the rest: 0 marks a fixed value, ids in the hero's own ranges are drawn as attributes, and
 * others take icon and name from their item. A tap explains attributes, not items.
 */
import { App } from '../../../../App';
import { CFG_BuffType, CFG_PropId } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { type Point, toWorld } from '../../../../engine/node/space';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { showAttrIcon } from './attrIcon';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PRO_DETAIL_VIEW]: { readonly data: CFG_BuffType; readonly margin: number; readonly position: Point };
  }
}

/** Attributes of the hero himself. All other properties are currencies and counters that have an item. */
const isSelfProp = (property: number): boolean => property < 1000 || (property >= 49_000 && property <= 50_000);

/** An attribute with its value: a fixed one, or one of the player's own that changes with him. A tap explains it. */
export class AttrComp extends BComponent {
  labNum!: Label;
  labName: Label | null = null;
  assetIcon: ResSprite | null = null;
  private type = 0;
  private value = 0;
  /** 0 for a fixed value. */
  private propId = 0;

  protected override onLoad(): void {
    this.node.getComponent(UIButton)?.setOnClick(this.explain, this);
  }

  initAttr(type: number, value: number): void {
    this.follow(0);
    Object.assign(this, { type, value });
    this.refresh();
  }

  initAttrPropId(propId: number): void {
    this.follow(propId);
    // A property without a row keeps the type from the call before; in a fresh cell that is 0, and
    // the redraw then hides the node.
    this.type = CFG_PropId.getOrNull(propId)?.attrId ?? this.type;
    this.refresh();
  }

  /** For lists of properties. */
  UpdateItem(propId: number): void {
    this.initAttrPropId(propId);
  }

  private follow(propId: number): void {
    // The old listeners go first, so a cell that is given another property doesn't redraw for the
    // one before. A fixed value, with id 0, adds none.
    App.EventManager.targetOff(this);
    this.propId = propId;
    if (propId) this.listenOwn([propId], this.refresh);
  }

  private refresh(): void {
    const { type, propId } = this;
    this.node.active = type > 0;
    if (type <= 0) return;
    if (propId) {
      const hero = App.acModel;
      // Without a hero the node is shown already, but icon, name and number stay as they were.
      if (!hero) return;
      this.value = hero.getPropValueAsNumber(propId);
    }
    // Id 0 lies below 1000, so fixed values take this branch as well.
    if (isSelfProp(propId)) this.showAttribute();
    else this.showItem();
    this.labNum.string = ComAttr.formatValue(type, this.value);
  }

  private showAttribute(): void {
    const kind = CFG_BuffType.getOrNull(this.type);
    if (!kind) return;
    showAttrIcon(this.assetIcon, this.type);
    // Only a property of the player says which skill he has learned.
    const name = this.propId ? App.getLan(ComAttr.getName(this.type, this.value)) : kind.name;
    if (this.labName) this.labName.string = name;
  }

  private showItem(): void {
    const item = CFG_Item.getOrNull(CFG_PropId.getOrNull(this.propId)?.item ?? 0);
    if (!item) return;
    this.assetIcon?.setSpriteFrame(Bundles.ITEM + item.getIcon());
    if (this.labName) this.labName.string = App.getLan(item.name);
  }

  private explain(): void {
    const data = CFG_BuffType.getOrNull(this.type);
    // A fixed value can be explained without a hero; a property of the player can't.
    if (!data || !isSelfProp(this.propId) || (this.propId && !App.acModel)) return;
    const position = toWorld(this.node, { x: 0, y: 0 });
    App.ViewManager.show(ViewId.PRO_DETAIL_VIEW, { data, margin: this.node.height, position });
  }
}
