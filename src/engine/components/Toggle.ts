import { Component } from '../node/Component';
import type { Node } from '../node/Node';
import { listen } from '../touch/listen';
import { ToggleGroup } from './ToggleGroup';

declare module '../node/Node' {
  interface NodeEvents {
    /** The player has clicked a toggle. Code that sets its state isn't told. */
    toggled: [checked: boolean];
  }
}

/** A check box. Under a `ToggleGroup` at most one of its siblings is checked. */
export class Toggle extends Component {
  static override copied = true;

  #checked = false;
  #mark: Node | null = null;

  get checked(): boolean {
    return this.#checked;
  }
  set checked(checked: boolean) {
    this.#checked = checked;
    if (this.#mark) this.#mark.active = checked;
    if (checked && this.group) this.uncheckOthers();
  }

  /** Shown while it is checked. */
  get mark(): Node | null {
    return this.#mark;
  }
  set mark(mark: Node | null) {
    this.#mark = mark;
    if (mark) mark.active = this.#checked;
  }

  protected override onLoad(): void {
    listen(this.node, 'end', () => this.click());
  }

  /** What a touch of the player does. */
  click(): void {
    if (!this.enabled || (this.#checked && this.group && !this.group.allowsNone)) return;
    this.checked = !this.#checked;
    this.node.emit('toggled', this.#checked);
  }

  private uncheckOthers(): void {
    for (const sibling of this.node.parent!.children)
      for (const toggle of sibling.getComponents(Toggle)) if (toggle !== this) toggle.checked = false;
  }

  private get group(): ToggleGroup | null {
    return this.node?.parent?.getComponent(ToggleGroup) ?? null;
  }
}
