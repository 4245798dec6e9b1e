// The game doesn't use this: a `bagItem` tells about itself.

import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Sprite } from '../../../../engine/components/Sprite';
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { listen, type Touch, unlisten } from '../../../../engine/touch/listen';

/** Tells that a gift was touched, and which tip belongs to it. */
export class TipsGift extends Component {
  container!: Node;
  /**
   * Only handed on with the event; nothing is drawn from it here.
   */
  item: Sprite | null = null;
  /**
   * Until a name is given, a touch emits nothing.
   */
  private tipsName = '';
  private tipsOrigin: unknown;

  protected override onLoad(): void {
    this.reuse();
  }

  setTipsName(name: string): void {
    this.tipsName = name;
  }

  setTipsOrigin(origin: unknown): void {
    this.tipsOrigin = origin;
  }

  setItem(picture: Sprite): void {
    this.item = picture;
  }

  // For pools of cells

  reuse(): void {
    // The start is only marked as let through; the tip waits for the end of the touch.
    listen(this.container, 'start', letThrough, { target: this });
    listen(this.container, 'end', this.touched, { target: this });
  }

  unuse(): void {
    // Node, kind, function and target are the same as in reuse, so that exactly those listeners
    // go. One left behind would tell of a touch twice after the next reuse.
    unlisten(this.container, 'start', letThrough, { target: this });
    unlisten(this.container, 'end', this.touched, { target: this });
  }

  private touched({ x, y }: Touch): void {
    const { tipsName, tipsOrigin, item } = this;
    // Receivers get one array and depend on its order: place, name, origin, picture.
    if (tipsName) App.EventManager.emitEvent(GameEvent.ShowPropTips, [{ x, y }, tipsName, tipsOrigin, item]);
  }
}

/**
 * Needs nothing from the component, so one function serves all of them, and unlisten gets the same
 * reference as listen.
 */
function letThrough(touch: Touch): void {
  touch.through = true;
}
