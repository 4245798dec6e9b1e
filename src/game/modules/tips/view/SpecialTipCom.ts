/*
 * Turns ADD_SPECIAL_TIP events into banners that fade in, stay and remove themselves. Each arrival
 * and each removal calls pile, which works out the places anew from the order of the children.
 * Fades and moves are separate tweens, so pile can stop the moves without breaking a fade.
 * cellPrefab has to be set before the first event.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { type Tween, tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { SpecialTipItem } from './SpecialTipItem';

// Seconds
const MAKE_ROOM = 0.15;
const CLOSE_GAP = 0.1;
const APPEAR = 0.5;
const STAY = 5;
const FADE = 0.2;

/** A pile of banners: the newest lies at the bottom and lifts the others. */
export class SpecialTipCom extends BComponent {
  cellPrefab!: Prefab;
  /** Between two banners. */
  spacing = 10;
  private moves: Tween<Node>[] = [];

  protected override onLoad(): void {
    this.listen(GameEvent.ADD_SPECIAL_TIP, this.onAddItem);
  }

  onAddItem(tip?: { type: number; data?: unknown }): void {
    if (tip) this.handlerItem(tip.type, tip.data);
  }

  handlerItem(type: number, data: unknown): void {
    const banner = instantiate(this.cellPrefab);
    banner.getComponent(SpecialTipItem)?.setData(type, data);
    banner.opacity = 0;
    this.node.addChild(banner);
    this.pile(MAKE_ROOM);
    // Each banner lives 0.5 + 5 + 0.2 = 5.7 seconds by its own tween.
    tween(banner)
      .to(APPEAR, { opacity: 255 })
      .delay(STAY)
      .to(FADE, { opacity: 0 })
      .call(() => this.removeCell(banner))
      .start();
  }

  removeCell(banner: Node): void {
    banner.destroy();
    this.pile(CLOSE_GAP);
  }

  private pile(seconds: number): void {
    // splice empties the list while it hands over the old moves. Left running, they would pull
    // banners to outdated places.
    for (const move of this.moves.splice(0)) move.stop();
    let y = 0;
    // The newest is the last child, so it gets 0. Three banners of height 40 stand at 0, 50 and
    // 100.
    for (const banner of this.node.children.toReversed()) {
      if (banner.y !== y) this.moves.push(tween(banner).to(seconds, { y }).start());
      y += banner.height + this.spacing;
    }
    // Takes off the gap above the topmost banner; with no banners that would give −10, hence the
    // 0.
    this.node.height = Math.max(0, y - this.spacing); // by that its place is found
  }
}
