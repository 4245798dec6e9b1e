/*
 * Every few frames compares the player's place with the node's rectangle, and plays a clip when he
 * has just come in. The Animation is looked up once on load, so it must be on the node by then.
 */
import { Animation } from '../../../engine/components/Animation';
import { BComponent } from '../../component/base/BComponent';
import { MapManager } from '../MapManager';

/** A bush that rustles whenever the player walks into it. */
export class TouchPlayerCom extends BComponent {
  /** The first one if it's empty. */
  clipName = '';
  /** Frames between two looks. */
  checkIntervalFrames = 2;

  private animation: Animation | null = null;
  private isInside = false;
  private frames = 0;

  protected override onLoad(): void {
    this.animation = this.getComponent(Animation);
    if (!this.animation) console.warn('[TouchPlayerCom]', this.node.name);
  }

  protected override update(): void {
    if (++this.frames % Math.max(1, this.checkIntervalFrames)) return;
    const player = MapManager.curMap?.mainPlayer;
    if (!player?.isValidUnit()) return;
    const { x, y, width, height, anchorX, anchorY } = this.node;
    // Measured from the node's lower left corner: with x 100, width 80 and anchorX 0.5, a player
    // at 70 gives 70 - 100 + 40 = 10, which is inside.
    const [right, up] = [player.node.x - x + anchorX * width, player.node.y - y + anchorY * height];
    const isInside = right >= 0 && right <= width && up >= 0 && up <= height;
    if (isInside && !this.isInside && this.animation) this.playConfiguredClip();
    // Remembered so that a player who stays inside doesn't start the clip again at each look.
    this.isInside = isInside;
  }

  playConfiguredClip(): void {
    if (!this.animation?.play(this.clipName || undefined))
      console.warn('[TouchPlayerCom]', this.node.name, this.clipName);
  }
}
