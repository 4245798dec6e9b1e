import { App } from '../../../App';
import { BaseLoadResComponent } from '../../../framework/assets/BaseLoadResComponent';
import type { EventMap } from '../../../manager/event/EventMap';

/** The base of everything in the game that stands on a node: screens, their parts, scenes and units. */
export abstract class GameComponent extends BaseLoadResComponent {
  /** Hears an event as long as the component lives. */
  listen<Name extends keyof EventMap>(event: Name, listener: (...values: EventMap[Name]) => void): void {
    if (this.isValid) App.EventManager.addEventListener(event, listener, this);
  }

  /** Also if it was never shown. */
  protected override ended(): void {
    App.EventManager.targetOff(this);
  }
}
