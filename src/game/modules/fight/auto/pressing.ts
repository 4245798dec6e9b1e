let pressed: object | null = null;

/** The player holds a button of the skill bar: nothing else decides for him meanwhile. */
export const isPressing = (): boolean => !!pressed;
export function press(button: object): void {
  pressed = button;
}
export function release(button: object): void {
  if (pressed === button) pressed = null;
}
