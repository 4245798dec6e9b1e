// The game doesn't use this: a `bagItem` tells about itself.

import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { listen, type Touch, unlisten } from '../../../../engine/touch/listen';
import { framework } from '../../../../framework/Framework';
import { TIP_MARGIN } from '../../../../manager/global/showBeside';
import { ItemBase } from '../../../component/base/ItemBase';
import type { VoItemData } from '../../bag/model/VoItemData';

const REPEAT_MS = 100;

/** Shows what an item is when its picture is touched, and on wish again and again while the finger stays. */
export class TipsPopHelper extends ItemBase<VoItemData> {
  clickArea!: Node;
  canUse = false;
  isLongTouch = false;
  /**
   * What showTips shows; it comes from setData, not from the list data of the base class.
   */
  item: VoItemData | null = null;

  protected override onLoad(): void {
    this.reuse();
  }

  protected override onDisable(): void {
    // Otherwise a loop begun by a touch would go on showing tips for a picture that is no longer
    // active.
    this.stop();
  }

  setData(item: VoItemData | null): void {
    this.item = item;
  }

  setLongTouchState(isLongTouch: boolean): void {
    this.isLongTouch = isLongTouch;
  }

  setCanUse(canUse: boolean): void {
    this.canUse = canUse;
  }

  showTips(): void {
    const { item: data, canUse } = this;
    // The node's origin in world coordinates, because the tip is a window of its own and doesn't
    // share this node's space.
    const position = toWorld(this.node, { x: 0, y: 0 });
    if (data)
      App.ViewManager.show(ViewId.ITEM_TIPS_VIEW, { data, canUse, isInBag: false, margin: TIP_MARGIN, position });
  }

  // For pools of cells

  reuse(): void {
    listen(this.clickArea, 'start', this.touched, { target: this });
    listen(this.clickArea, 'end', this.released, { target: this });
    // A cancelled touch ends the repetition but, unlike a release, shows no tip.
    listen(this.clickArea, 'cancel', this.stop, { target: this });
  }

  unuse(): void {
    // The loop belongs to the timer and not to the listeners, so removing those wouldn't end it.
    this.stop();
    unlisten(this.clickArea, 'start', this.touched, { target: this });
    unlisten(this.clickArea, 'end', this.released, { target: this });
    unlisten(this.clickArea, 'cancel', this.stop, { target: this });
  }

  private touched(touch: Touch): void {
    touch.through = true;
    // The timer knows the loop by this component and showTips; stop clears it with the same pair.
    if (this.isLongTouch) framework.timer.loop(REPEAT_MS, this, this.showTips);
  }

  private released(): void {
    // The loop ends first, then the tip is shown once more. So a short tap shows it too, and so
    // does a touch without repetition.
    this.stop();
    this.showTips();
  }

  private stop(): void {
    // Doesn't ask for isLongTouch, since that may have been switched off while a loop was running.
    framework.timer.clear(this, this.showTips);
  }
}
