/*
 * Hands a tap callback on to the mask's button.
 */
import { Component } from '../../../engine/node/Component';
import type { Touch } from '../../../engine/touch/listen';
import type { UIButton } from '../buttons/UIButton';

/** The content of the mask under dialogs. */
export class CloseMask extends Component {
  btn: UIButton | null = null;

  /**
   * While `btn` is null the callback is dropped, not kept for later.
   */
  setCloseCb(callback: (touch: Touch) => void, target?: unknown): void {
    this.btn?.setOnClick(callback, target);
  }
}
