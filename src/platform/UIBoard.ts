import { Widget } from '../engine/components/Widget';
import { Component } from '../engine/node/Component';
import { GlobalFunc } from '../manager/GlobalFunc';

/** Moves the left and right edges of a screen inwards on phones with a notch, once. */
export class UIBoard extends Component {
  /** In design pixels; 0 takes what all screens have. */
  customOffset = 0;

  protected override onLoad(): void {
    if (!GlobalFunc.isNotchScreen()) return;
    const offset = this.customOffset > 0 ? this.customOffset : GlobalFunc.BOARD_OFFSET;
    const { node } = this;
    const widget = node.getComponent(Widget);
    if (widget) {
      const { left = 0, right = 0 } = widget.margins;
      widget.margins = { ...widget.margins, left: left + offset, right: right + offset };
      widget.align();
    } else {
      node.x += offset * (1 - 2 * node.anchorX); // both edges move by the same
      node.width -= 2 * offset;
    }
  }
}
