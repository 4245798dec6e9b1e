import { Emitter } from '../node/Emitter';

/** Keys by their codes (Enter is 13, A is 65), and whether the page has the player's attention. Tests emit by hand. */
export const keyboard = new Emitter<{ down: [code: number]; up: [code: number]; focus: []; blur: [] }>('keyboard');

/** What is typed into a field of the page is text. */
const isTyping = (target: EventTarget | null): boolean =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** Passes on what the page hears. A held key comes again and again, as the system repeats it. */
export function listenToKeys(page: Window): void {
  page.addEventListener('keydown', ({ keyCode, target }) => {
    if (!isTyping(target)) keyboard.emit('down', keyCode);
  });
  page.addEventListener('keyup', ({ keyCode }) => keyboard.emit('up', keyCode));
  page.addEventListener('focus', () => keyboard.emit('focus'));
  page.addEventListener('blur', () => keyboard.emit('blur'));
}
