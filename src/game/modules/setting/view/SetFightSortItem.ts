/*
 * Draws one row of the target order and passes a tap on the arrow to its owner. The row changes no
 * order itself.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import { setEffect } from '../../../../engine/parts/effects';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';

/** One kind of targets, and its place in the player's order. */
export class SetFightSortItem extends BComponent {
  numLab!: Label;
  nameLab!: Label;
  /** One place up. */
  arrBtn!: UIButton;

  setData(index: number, group: number, onMoveUp: () => void): void {
    this.numLab.string = String(index + 1);
    // The group picks the text, not the place: group 2 reads set_fight_text2 wherever it stands.
    this.nameLab.string = App.getLanCustom(`set_fight_text${group}`);
    // The first row has nothing above it to change places with.
    this.arrBtn.node.active = index > 0;
    this.arrBtn.setOnClick(onMoveUp, this);
  }

  setGrey(isGrey: boolean): void {
    setEffect(this.node, { grey: isGrey ? 255 : 0 });
  }
}
