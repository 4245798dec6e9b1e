/*
 * Ties the strength page to its own slot: updateView shows it, holds accepts no other.
 */
import { SlotStrengthPanel } from './SlotStrengthPanel';

/** The slot of the weapon. */
export class WeaponStrengthPanel extends SlotStrengthPanel {
  protected override updateView(): void {
    this.showSlot();
  }

  protected override holds(slot: number): boolean {
    return slot === this.slot;
  }
}
