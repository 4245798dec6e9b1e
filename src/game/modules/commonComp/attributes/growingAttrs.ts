import type { AttrList } from '../../../../config/struct/cells';
import type { GrowingAttr } from './AttrHaveNextCell';

// Rows of `AttrHaveNextCell`. Both lists name the same attributes in the same order.

/** What is given now, and what it grows to. Who has nothing yet begins at 0. Without a next step the values stand alone. */
export const growingAttrs = (
  now: AttrList | undefined,
  next: AttrList | null | undefined,
  hasNow = true,
): GrowingAttr[] =>
  (now ?? []).map(({ type, value }, i) => ({
    type,
    value: hasNow ? value : 0,
    nextValue: next?.[i]?.value ?? 0,
    isShowNext: !!next,
  }));

/** What has grown: all that is given now, and how much it was before. */
export const grownAttrs = (before: AttrList | undefined, now: AttrList | undefined): GrowingAttr[] =>
  (now ?? []).map(({ type, value }, i) => ({
    type,
    value: before?.[i]?.value ?? 0,
    nextValue: value,
    isShowNext: true,
  }));
