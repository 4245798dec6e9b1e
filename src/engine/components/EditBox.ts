import { cutText, type Field, PADDING, textFields } from '../host/textFields';
import { Component } from '../node/Component';
import { Node } from '../node/Node';
import { worldBox } from '../node/space';
import { type TextStyle, widthOf } from '../parts/text';
import { listen } from '../touch/listen';
import { Label } from './Label';

declare module '../node/Node' {
  interface NodeEvents {
    /** The player has changed the text of an edit box. Code that sets it isn't told. */
    typed: [text: string];
    editingBegan: [];
    editingEnded: [];
    /** The player has ended a single line with the Enter key. */
    entered: [];
  }
}

const DEFAULT_STYLE: TextStyle = { size: 18 };
const PLACEHOLDER_COLOR = 0x838790;

/**
 * A text that the player writes. While it is edited, a real field of the page lies over it, so that every way of typing
 * works; else the game draws the text itself, in the node's colour.
 */
export class EditBox extends Component {
  static override copied = true;

  #string = '';
  #placeholder = '';
  #maxLength = 0;
  #multiline = false;
  #secret = false;
  #style = DEFAULT_STYLE;
  #label: Label | null = null;
  #field: Field | null = null;
  #isEditing = false;

  get string(): string {
    return this.#string;
  }
  set string(text: string) {
    this.#string = cutText(String(text), this.#maxLength);
    this.#field?.write(this.#string);
    this.show();
  }

  /** Shown while there is no text. */
  get placeholder(): string {
    return this.#placeholder;
  }
  set placeholder(text: string) {
    this.#placeholder = text;
    this.show();
  }

  /** In UTF-16 units, as the server counts them; 0 sets no limit. */
  get maxLength(): number {
    return this.#maxLength;
  }
  set maxLength(length: number) {
    this.#maxLength = length;
    this.string = this.#string;
  }

  /** Breaks the text into lines, from the top of the box. */
  get multiline(): boolean {
    return this.#multiline;
  }
  set multiline(multiline: boolean) {
    this.#multiline = multiline;
    this.show();
  }

  /** Shows dots instead of letters. */
  get secret(): boolean {
    return this.#secret;
  }
  set secret(secret: boolean) {
    this.#secret = secret;
    this.show();
  }

  get style(): TextStyle {
    return this.#style;
  }
  set style(style: TextStyle) {
    this.#style = style;
    this.show();
  }

  get isEditing(): boolean {
    return this.#isEditing;
  }

  protected override onLoad(): void {
    const { node } = this;
    const text = node.getChildByName('text') ?? node.addChild(new Node('text')); // a copy has its own already
    this.#label = text.getComponent(Label) ?? text.addComponent(Label);
    this.show();
    listen(node, 'end', () => this.focus());
  }

  protected override update(): void {
    this.#field?.place(worldBox(this.node));
  }

  protected override onDisable(): void {
    this.blur();
  }

  override resized(): void {
    this.show();
  }

  /** What the player's touch does: the field opens. */
  focus(): void {
    if (this.#isEditing || !this.life.enabled) return;
    this.#isEditing = true;
    this.#field =
      textFields.open?.({
        text: this.#string,
        placeholder: this.#placeholder,
        maxLength: this.#maxLength,
        multiline: this.#multiline,
        secret: this.#secret,
        fontSize: this.#style.size,
        color: this.node.color,
        onTyped: (text) => this.type(text),
        onEntered: () => this.isValid && this.node.emit('entered'),
        onLeft: () => this.blur(),
      }) ?? null;
    this.#field?.place(worldBox(this.node));
    this.show();
    this.node.emit('editingBegan');
  }

  blur(): void {
    if (!this.#isEditing) return;
    this.#isEditing = false;
    this.#field?.close();
    this.#field = null;
    this.show();
    if (this.isValid) this.node.emit('editingEnded');
  }

  /** The player has typed, and this is the whole text now. Tests call it themselves. */
  type(text: string): void {
    const allowed = cutText(text, this.#maxLength);
    if (allowed === this.#string) return;
    this.#string = allowed;
    this.show();
    this.node.emit('typed', allowed);
  }

  private show(): void {
    const label = this.#label;
    if (!label) return;
    const { node } = this;
    const isEmpty = !this.#string;
    const room = node.width - 2 * PADDING;
    label.style = this.#style;
    label.wrap = this.#multiline ? room : 0;
    const text = isEmpty ? this.#placeholder : this.#secret ? '•'.repeat(this.#string.length) : this.#string;
    label.string = this.#multiline ? text : this.cutToWidth(text, room);
    label.node.color = isEmpty ? PLACEHOLDER_COLOR : node.color;
    label.node.active = !this.#field;
    label.node.setAnchor(0, this.#multiline ? 1 : 0.5);
    label.node.setPosition(
      PADDING - node.width * node.anchorX,
      node.height * (this.#multiline ? 1 : 0.5) - node.height * node.anchorY - (this.#multiline ? PADDING : 0),
    );
  }

  /** Long texts are shown from their beginning. */
  private cutToWidth(text: string, room: number): string {
    const { face = 'text', size } = this.#style;
    let width = 0;
    let shown = '';
    for (const letter of text) {
      width += widthOf(letter, face, size);
      if (width > room) break;
      shown += letter;
    }
    return shown;
  }
}
