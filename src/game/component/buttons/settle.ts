/** Long enough for the second half of a double tap, and for a player who sees that something has changed. */
const SETTLE_MS = 700;

/**
 * For what a button gives back when the same tap means something else afterwards: the next ware, a dearer step, the next in
 * the list. Until the answer has come and could be seen, the button ignores taps.
 */
export async function settle(answer?: unknown): Promise<void> {
  await answer;
  await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
}
