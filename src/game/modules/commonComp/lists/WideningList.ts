import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';

const TOGGLE_MS = 500;
const OPENING = [0.3, 'sineOut'] as const;
const CLOSING = [0.2, 'sineIn'] as const;
const COLUMNS = 4;
/** Of the list with one column, and for each further one. */
const LIST_WIDTH = 112;
const STEP = 116;

/** A column of things to choose from. It widens over what stands beside it, to show more of them at once. */
export class WideningList extends BComponent {
  list!: VirtualViewList;
  /** Its left edge stays. */
  panel!: Node;
  toggleButton!: UIButton;
  /** With one column. */
  panelWidth = 136;
  private isWide = false;
  private toggledAt = 0;

  protected override onLoad(): void {
    this.toggleButton.setOnClick(this.toggle, this);
  }

  private toggle(): void {
    const now = Date.now();
    if (now - this.toggledAt < TOGGLE_MS) return;
    this.toggledAt = now;
    this.widen(!this.isWide);
  }

  narrow(atOnce = false): void {
    if (this.isWide) this.widen(false, atOnce);
  }

  private widen(isWide: boolean, atOnce = false): void {
    this.stopAllTrackedTweens();
    this.isWide = isWide;
    const more = isWide ? (COLUMNS - 1) * STEP : 0;
    this.list.UpdateGridCols(isWide ? COLUMNS : 1, !atOnce, TOGGLE_MS / 1000, LIST_WIDTH + more);
    const width = this.panelWidth + more;
    const [usual, easing] = isWide ? OPENING : CLOSING;
    const seconds = atOnce ? 0 : usual;
    this.trackTween(tween(this.panel).to(seconds, { width }, easing).start());
    const { node } = this.toggleButton;
    this.trackTween(
      tween(node)
        .to(seconds, { x: this.panel.x + width + 4, angle: isWide ? 180 : 0 }, easing)
        .start(),
    );
  }
}
