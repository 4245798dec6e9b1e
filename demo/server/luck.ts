/** One of several, each with its share of the luck. */
export function pickByShare<One>(list: readonly One[], shareOf: (one: One) => number): One {
  let luck = Math.random() * list.reduce((sum, one) => sum + shareOf(one), 0);
  // Shares of 1 and 3 with a draw of 2.5 leave 1.5, then -1.5, so the second is taken. If nothing
  // falls below zero, the last is.
  return list.find((one) => (luck -= shareOf(one)) < 0) ?? list.at(-1)!;
}

export const pick = <One>(list: readonly One[]): One => list[Math.floor(Math.random() * list.length)]!;

export const shuffled = <One>(list: readonly One[]): One[] =>
  list
    .map((one) => ({ one, order: Math.random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ one }) => one);
