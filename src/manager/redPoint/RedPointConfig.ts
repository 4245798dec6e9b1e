import type { EventMap } from '../event/EventMap';

export type RedPointEvent = keyof EventMap;

/** What tells two red dots of one id apart: the id of an entry, the index of a page. */
export type RedPointParams = unknown;

/** One red dot, or one for each parameter. */
export interface RedPointConfig {
  readonly id: string;
  readonly parentId?: string | undefined;
  /** Whether something waits. Without it, the dot shows while one of its children does. */
  checkFunc?(params: RedPointParams): unknown;
  /** After these it's asked again. */
  readonly updateEvents?: readonly RedPointEvent[];
  readonly paramList?: readonly RedPointParams[] | undefined;
}
