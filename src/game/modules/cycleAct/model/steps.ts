/** How many of some rising steps such a score has passed; between two of them it is a fraction. */
export function stepsAt(steps: readonly { readonly score: number }[], score: number): number {
  const done = steps.filter((step) => step.score <= score).length;
  const [from, to] = [steps[done - 1]?.score ?? 0, steps[done]?.score];
  return to === undefined ? done : done + (score - from) / (to - from);
}
