/*
 * Carries a dialog from opening to use: start checks the data and calls show, the subclass keeps
 * useCount up to date, and a press on the button checks that number before use gets it.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import { isInBags } from '../model/useItems';
import type { UseDialog } from './openUseDialog';

/** What the dialogs have in common that ask how many of a stack the player wants to use. */
export abstract class UseDialogView extends BaseView<UseDialog> {
  useBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  /**
   * Stays at 0, which the button refuses, until show or a stepper sets it.
   */
  protected useCount = 0;

  protected get item(): VoItemData {
    return this.viewData.data;
  }

  protected override start(): void {
    if (!this.viewData?.data) return this.close();
    this.useBtn.setOnClick(this.onUse, this);
    this.show(this.item);
  }

  protected abstract show(item: VoItemData): void;
  /** False keeps the dialog open. */
  protected abstract use(item: VoItemData, count: number): boolean;

  private onUse(): void {
    const { item, useCount } = this;
    // Checked at the press, since the stack may have shrunk or gone while the dialog was open.
    const canUse = useCount >= 1 && useCount <= item.count && isInBags(item);
    if (canUse && this.use(item, useCount)) this.close();
  }

  protected override onDestroy(): void {
    // Sent however the dialog ends, used or cancelled, because the panel with quick offers waits
    // for it.
    if (this.viewData?.isQuicklyUse) App.EventManager.emitEvent(GameEvent.QUICKLY_USE_ITEM);
  }
}
