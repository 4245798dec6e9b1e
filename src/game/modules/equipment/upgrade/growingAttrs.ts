import type { AttrList } from '../../../../config/struct/cells';
import type { GrowingAttr } from '../../commonComp/AttrHaveNextCell';

/** What is given now and after the next step, pair by pair. Who has nothing yet begins at 0. */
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
