/*
 * Holds three switches as numbers, all 1 at first, in one instance that is made when first asked
 * for. Commands set them and other features read them. Text that is no number arrives as NaN and
 * changes nothing.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { neighbours } from '../../../../neighbours';

/** What testers have switched off: 0. It lasts until the program ends. */
export class GMMgr {
  private static made: GMMgr | null = null;
  static get instance(): GMMgr {
    return (GMMgr.made ??= new GMMgr());
  }

  private quickWear = 1;
  private autoPick = 1;
  private broadcast = 1;

  getShowQuickWearSt(): number {
    return this.quickWear;
  }
  getAutoPickSt(): number {
    return this.autoPick;
  }
  getChatBroadcastSt(): number {
    return this.broadcast;
  }

  setShowQuickWearStatus(status: number): void {
    if (Number.isNaN(status)) return;
    // Stored before the event goes out, so that a listener that asks already gets the new value.
    this.quickWear = status;
    // Only 0 goes on to close what is open, and it does so again if the switch was 0 before.
    if (status) return;
    App.EventManager.emitEvent(GameEvent.CLOSE_QUICKLY_WEAR_EQUIP);
    neighbours.AuctionPopupCom?.hideAuctionNode();
  }
  setAutoPickStatus(status: number): void {
    if (!Number.isNaN(status)) this.autoPick = status;
  }
  setChatBroadcastStatus(status: number): void {
    if (!Number.isNaN(status)) this.broadcast = status;
  }
}
