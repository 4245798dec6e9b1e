import { Emitter } from './Emitter';
import { DESIGN_HEIGHT, DESIGN_WIDTH } from './Stage';

/** What the player sees of the game, in design pixels. At least one side is that of the design. */
class WindowSize extends Emitter<{ resize: [] }> {
  width = DESIGN_WIDTH;
  height = DESIGN_HEIGHT;
  /** Of the page's canvas, in its own pixels. */
  frameWidth = DESIGN_WIDTH;
  frameHeight = DESIGN_HEIGHT;
  /** Widths of the borders that a notch or rounded corners take, in design pixels. */
  safeArea = { left: 0, right: 0, top: 0, bottom: 0 };

  constructor() {
    super('window');
  }

  /** Canvas pixels for each design pixel. Screens taller than the design fit the width, others the height. */
  get scale(): number {
    return Math.min(this.frameWidth / DESIGN_WIDTH, this.frameHeight / DESIGN_HEIGHT);
  }

  /** The host tells a new size. `borders` are in canvas pixels. */
  fit(frameWidth: number, frameHeight: number, borders = { left: 0, right: 0, top: 0, bottom: 0 }): void {
    this.frameWidth = Math.max(1, frameWidth);
    this.frameHeight = Math.max(1, frameHeight);
    const { scale } = this;
    this.width = this.frameWidth / scale;
    this.height = this.frameHeight / scale;
    const { left, right, top, bottom } = borders;
    this.safeArea = { left: left / scale, right: right / scale, top: top / scale, bottom: bottom / scale };
    this.emit('resize');
  }
}

export const windowSize = new WindowSize();
