/*
 * Edits three parts of userInfo: whether the player's own order of targets counts, the order
 * itself, and one condition out of three. Handlers write to userInfo at once, and onPage reads it
 * back into the controls. The rows are built from priorityTargetArr, and moving one rebuilds them
 * all.
 */
import { App } from '../../../../App';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { explain } from './explain';
import { SetFightSortItem } from './SetFightSortItem';

/** Whom the hero attacks first when he may choose himself. */
export class SetFightPage extends BasePage {
  targetSortSwitch!: UIButton;
  toggle1!: UIButton;
  toggle2!: UIButton;
  toggle3!: UIButton;
  /** The kinds of targets in the player's order. */
  layout!: Node;
  randItem!: Prefab;
  helpBtn0!: UIButton;
  helpBtn1!: UIButton;

  /**
   * The position in this list is the value stored in priorityTarget, so reordering the toggles
   * changes what saved settings mean.
   */
  private get conditions(): readonly UIButton[] {
    return [this.toggle1, this.toggle2, this.toggle3];
  }

  protected override onLoad(): void {
    this.targetSortSwitch.setOnClick(this.switchOrder, this);
    this.conditions.forEach((toggle, condition) =>
      toggle.setOnClick(() => (App.UserController.userInfo.priorityTarget = condition), this),
    );
    explain(this.helpBtn0, Help.settings_desc1);
    explain(this.helpBtn1, Help.settings_desc2);
  }

  override onPage(): void {
    const { priorityTargetChecked, priorityTarget } = App.UserController.userInfo;
    this.targetSortSwitch.checked = priorityTargetChecked;
    // A stored value without a toggle, such as 3, falls back to the first.
    (this.conditions[priorityTarget] ?? this.toggle1).checked = true;
    this.showOrder();
  }

  private showOrder(): void {
    const { priorityTargetArr, priorityTargetChecked } = App.UserController.userInfo;
    // The old rows go first, otherwise each call would add another set below them.
    this.layout.destroyChildren();
    priorityTargetArr.forEach((group, index) => {
      const row = this.layout.addChild(instantiate(this.randItem)).getComponent(SetFightSortItem)!;
      // The callback holds the index of this drawing, which is right only until the order changes.
      row.setData(index, group, () => this.moveUp(index));
      row.setGrey(!priorityTargetChecked);
    });
  }

  private switchOrder(): void {
    const { checked } = this.targetSortSwitch;
    App.UserController.userInfo.priorityTargetChecked = checked;
    // The order stays the same here, so the existing rows are recoloured and not rebuilt.
    for (const row of this.layout.getComponentsInChildren(SetFightSortItem)) row.setGrey(!checked);
  }

  private moveUp(index: number): void {
    const { userInfo } = App.UserController;
    const order = [...userInfo.priorityTargetArr];
    if (index <= 0 || index >= order.length) return;
    // The inner splice runs first and takes the entry out; the outer one puts it back a place
    // earlier. With [a, b, c] and index 2 the array becomes [a, b], then [a, c, b].
    order.splice(index - 1, 0, ...order.splice(index, 1));
    userInfo.priorityTargetArr = order;
    this.showOrder();
  }
}
