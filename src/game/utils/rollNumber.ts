import type { Label } from '../../engine/components/Label';

const WHEELS = 9;
const TICK = 0.05;

const running = new WeakMap<Label, () => void>();

/** The last nine digits, the lowest first. */
const digitsOf = (value: number): number[] =>
  Array.from({ length: WHEELS }, (_, place) => Math.floor(value / 10 ** place) % 10);

/**
 * Counts a label up like an odometer: each digit has a wheel that turns one step a tick, by as many steps as the same
 * digit of `increment` says. A wheel begins when the one below it has carried into it or has come to rest.
 */
export function rollNumber(label: Label | null | undefined, start: number, increment: number): void {
  if (!label) return;
  const wheels = digitsOf(start);
  const steps = digitsOf(increment);
  const turning = new Set([0]);

  const carry = (place: number): void => {
    wheels[place] = 0;
    if (place + 1 === WHEELS) return;
    if (++wheels[place + 1]! === 10) carry(place + 1);
    turning.add(place + 1);
  };
  const turn = (place: number): void => {
    if (steps[place]! > 0) {
      steps[place]!--;
      if (++wheels[place]! === 10) carry(place);
      return;
    }
    turning.delete(place);
    if (steps.some((left, higher) => higher > place && left > 0)) turning.add(place + 1);
  };
  const tick = (): void => {
    for (const place of [...turning]) turn(place);
    if (!turning.size) label.unschedule(tick);
    label.string = wheels.toReversed().join('').replace(/^0+/, '');
  };

  const previous = running.get(label);
  if (previous) label.unschedule(previous);
  running.set(label, tick);
  label.schedule(tick, TICK);
  tick();
}
