import { dynEvent, GameEvent } from '../../config/GameEvent';
import type { FuncId } from '../../config/newCfg/core/FuncId';
import type { Markup } from '../../engine/parts/markup';
import type { RedPointEvent } from '../../manager/redPoint/RedPointConfig';
import type { GameComponent } from '../component/base/GameComponent';

// What features show on the main screen. They say it in their records, in the words of `redPoint/describe`.

/** An icon over the chat. It beats while something waits for an answer. */
export interface Notice {
  readonly checkFunc: () => unknown;
  /** After these it's asked again. */
  readonly updateEvents: readonly RedPointEvent[];
  readonly onClick: () => unknown;
}
type NoticeIcon = 'mailIcon' | 'petIcon' | 'teamIcon' | 'friendIcon' | 'chatIcon';
export type Notices = { readonly [Icon in NoticeIcon]?: Notice };

/** In the corner of a button: no room is left, something waits (its red dot), something is new. */
export type CornerMark = 'full' | 'dot' | 'new';

/** What the button of a function shows besides its own icon, name and red dot. */
export interface ButtonLook {
  /** After these it's looked at again; without any it stays what it is. */
  readonly updateEvents?: readonly RedPointEvent[];
  /** Instead of its own. Without an answer it keeps what it has. */
  readonly icon?: () => string | undefined;
  readonly name?: () => Markup | undefined;
  /** At most one mark. Then the red dot is one of them, too. */
  readonly corner?: () => CornerMark | null;
  /** Something new is there. A red dot comes first. */
  readonly isNew?: () => boolean;
  /** "挑战" */
  readonly isChallenge?: () => boolean;
  /** "进行中" */
  readonly isRunning?: () => boolean;
  /** Milliseconds that run down below it. */
  readonly countDown?: () => number;
}
export type Buttons = { readonly [Function in FuncId]?: ButtonLook };

export const mainScreen: { readonly notices: Notices; readonly buttons: Buttons } = { notices: {}, buttons: {} };

/**
 * Looks again after each of the events. Properties are those of the player's own hero here, and all that follows from
 * their change has happened by then.
 */
export function lookAfter(component: GameComponent, events: readonly RedPointEvent[] = [], look: () => void): void {
  const properties = new Set<RedPointEvent>();
  for (const event of events)
    if (event.startsWith(GameEvent.ACMODEL_PROP)) properties.add(event);
    else component.listen(event, look);
  if (properties.size)
    component.listen(GameEvent.MY_ACMODEL_PROP, (id) => {
      if (properties.has(dynEvent(GameEvent.ACMODEL_PROP, id))) look.call(component);
    });
}
