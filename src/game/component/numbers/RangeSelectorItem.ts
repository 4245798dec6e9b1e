/*
 * Draws one number of a range list: updateItem writes the number, shows or hides the selected
 * background and gives the click handler to the node's UIButton, if it has one.
 */
import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { UIButton } from '../buttons/UIButton';

/** A number that a range can begin or end with. */
export class RangeSelectorItem extends Component {
  label!: Label;
  selectedBg!: Node;

  updateItem(value: number, selected: boolean, onClick: () => void): void {
    this.label.string = `${value}`;
    this.selectedBg.active = selected;
    this.getComponent(UIButton)?.setOnClick(onClick);
  }
}
