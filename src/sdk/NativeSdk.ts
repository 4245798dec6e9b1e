import { App } from '../App';
import { GameEvent } from '../config/GameEvent';
import { callNative, readReport } from './native';
import { SdkBase } from './SdkBase';

/** What the channels of phones have in common: they start, log in and take money on the phone's side, and report it. */
export abstract class NativeSdk extends SdkBase {
  protected onInit: (() => void) | null = null;

  protected call(method: string, value?: object | string): unknown {
    return callNative(this.SdkName, method, value);
  }
  protected ask(method: string): string {
    return String(this.call(method) ?? '');
  }

  /** The shop's goods come with the server's pushes. */
  chargeEnd(payload: string): void {
    const isPaid = readReport(payload).status === 'ok';
    console.log('chargeEnd :', isPaid);
    App.EventManager.emitEvent(GameEvent.SDK_RECHARGE_END, isPaid);
  }
}
