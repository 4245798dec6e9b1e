import { windowSize } from '../node/windowSize';
import { LINE_HEIGHT } from '../parts/font';
import { cutText, type Field, type FieldOptions, PADDING, textFields } from './textFields';

/** Lets edit boxes open real fields above the canvas. `font` is as CSS has it, with SIZE where the size belongs. */
export function usePageFields(canvas: HTMLCanvasElement, font: string): void {
  textFields.open = (options) => openField(canvas, font, options);
}

function openField(canvas: HTMLCanvasElement, font: string, options: FieldOptions): Field {
  const { text, placeholder, maxLength, multiline, secret, fontSize, color, onTyped, onEntered, onLeft } = options;
  const field = document.createElement(multiline ? 'textarea' : 'input');
  if (secret) (field as HTMLInputElement).type = 'password';
  Object.assign(field, { value: text, placeholder, autocomplete: 'off', spellcheck: false });
  Object.assign(field.style, {
    position: 'fixed',
    boxSizing: 'border-box',
    margin: '0',
    border: '0',
    outline: '0',
    resize: 'none',
    background: 'none',
    color: `#${color.toString(16).padStart(6, '0')}`,
  });

  const type = (): void => {
    const allowed = cutText(field.value, maxLength);
    if (allowed !== field.value) field.value = allowed;
    onTyped(allowed);
  };
  field.addEventListener('input', (event) => {
    if (!(event as InputEvent).isComposing) type();
  });
  field.addEventListener('compositionend', type);
  // A touched button comes before the end of a composition, and wants all that stands in the field.
  const tell = (): void => onTyped(cutText(field.value, maxLength));
  canvas.addEventListener('pointerdown', tell, true);
  for (const name of ['keydown', 'keyup'] as const)
    field.addEventListener(name, (event) => {
      event.stopPropagation(); // typed letters don't steer the hero
      const { key, isComposing } = event as KeyboardEvent;
      if (name !== 'keydown' || key !== 'Enter' || isComposing || multiline) return;
      field.blur();
      onEntered();
    });
  let isOpen = true;
  field.addEventListener('blur', () => {
    if (isOpen) onLeft();
  });

  return {
    place({ x, y, width, height }) {
      const page = canvas.getBoundingClientRect();
      const scale = page.width / windowSize.width;
      Object.assign(field.style, {
        left: `${page.left + x * scale}px`,
        top: `${page.bottom - (y + height) * scale}px`,
        width: `${width * scale}px`,
        height: `${height * scale}px`,
        padding: `${multiline ? PADDING * scale : 0}px ${PADDING * scale}px`,
        font: font.replace('SIZE', `${fontSize * scale}px`),
        lineHeight: String(LINE_HEIGHT), // after the font, which resets it
      });
      // Only now: the page would be laid out once without the field's look.
      if (!field.isConnected) document.body.append(field);
      if (document.activeElement !== field) field.focus();
    },
    write(written) {
      field.value = written;
    },
    close() {
      isOpen = false;
      canvas.removeEventListener('pointerdown', tell, true);
      field.remove();
    },
  };
}
