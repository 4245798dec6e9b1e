/*
 * Draws the card of one element's suit. setData first brings the card back to its locked look and
 * then lifts that step by step, as far as the tables, the player and the opening of the element
 * allow. Taps go to the callback of the owner, and the button asks the server to use the suit. The
 * card doesn't redraw itself after that request; it waits for the next setData.
 */
import { App } from '../../../../App';
import { CFG_ElementEquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Equip9 } from '../../../net/protocol/Equip9';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { EquipmentManager } from '../../equipment/model/EquipmentManager';
import { ElementSuitAttrItem } from './ElementSuitAttrItem';

const manager = EquipmentManager.instance;
const LOCKED = 0x5a5f6a;

/** The suit of an element: what so many pieces of it give together. */
export class ElementSuitItem extends BComponent {
  btn!: UIButton;
  background!: ResSprite;
  stepPrefab!: Prefab;
  steps!: Node;
  btnActive!: UIButton;
  activeNode!: Node;
  lockNode!: Node;
  selected!: Node;
  red!: Node;
  /**
   * The element, from 1. The 0 before the first setData finds no function id, so the card counts
   * as closed until then.
   */
  private type = 0;
  private onSelect: ((element: number) => void) | null = null;

  protected override onLoad(): void {
    // A tap on a closed card asks for the tip and doesn't reach the callback.
    this.btn.setOnClick(() => this.isOpen(true) && this.onSelect?.(this.type), this);
    this.btnActive.setOnClick(() => {
      if (App.acModel?.elementEquipUseSuitId !== this.type) Equip9.sendElementUseSuit(this.type);
    }, this);
  }

  setOnSelectCallback(callback: (element: number) => void): void {
    this.onSelect = callback;
  }
  setSelected(isSelected: boolean): void {
    this.selected.active = isSelected;
  }

  private isOpen(showTip: boolean): boolean {
    // The ids are in the order of the elements, so element 1 reads index 0. An element without an
    // id is closed, and no tip is asked for.
    const id = CFG_ElementEquipBase.getOrign()?.ele_func_ids[this.type - 1];
    return id !== undefined && CFGFunction.canOpen(id, showTip);
  }

  setData(element: number): void {
    this.type = element;
    this.steps.destroyChildren();
    // setData runs again on the same card, so the rows and marks of the last run must go before
    // any early return. The selection mark goes too, and the owner has to set it again.
    this.selected.active = this.activeNode.active = this.btnActive.node.active = this.red.active = false;
    this.lockNode.active = true;
    this.background.node.color = LOCKED;
    const rules = CFG_ElementEquipBase.getOrign();
    const { acModel } = App;
    if (!rules || !acModel) return;
    const isChosen = acModel.elementEquipUseSuitId === element;
    this.background.setSpriteFrame(`${Bundles.BIG_PNG}bg_yszl_yuansukapai_${StringUtils.getIdStr(element)}`);
    this.activeNode.active = isChosen;
    this.red.active = manager.checkElementEquipSuitRed(element);
    if (!this.isOpen(false)) return;
    this.lockNode.active = false;
    this.background.node.color = ColorUtils.WHITE;
    const worn = manager.getElementWearedList(element);
    // Reaching the smallest step is enough. With steps of 2 and 4 pieces and 3 worn, the button
    // shows, unless this suit is already in use.
    this.btnActive.node.active = !isChosen && rules.ele_suit_num.some((count) => worn.length >= count);
    // Relies on worn having the highest stage first. With steps of 2 and 4 and worn stages 5, 4
    // and 3, the first step reads worn[1] and shows stage 4 as reached. The second finds nothing
    // at worn[3] and shows the values of stage 1 as not reached.
    rules.ele_suit_num.forEach((count, i) => {
      // As good as the weakest of the best pieces that make it up.
      const stage = worn[count - 1]?.stageLv;
      const step = CFG_SuitCfg.getSuitCfg(rules.ele_suit_ids[element - 1]!, stage ?? 1, i + 1);
      const [attr] = ComAttr.toComAttrArray(step?.attr);
      // Only the first attribute of a step is shown, and a step without one gets no row.
      if (!attr) return;
      const row = this.steps.addChild(instantiate(this.stepPrefab)).getComponent(ElementSuitAttrItem)!;
      row.setData(count, attr, stage !== undefined);
    });
  }
}
