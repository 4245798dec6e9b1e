import { Component } from '../node/Component';

/** Lets one of the toggles on the children be checked. */
export class ToggleGroup extends Component {
  static override copied = true;

  #allowsNone = false;

  /** Whether a click on the checked one unchecks it. */
  get allowsNone(): boolean {
    return this.#allowsNone;
  }
  set allowsNone(allowsNone: boolean) {
    this.#allowsNone = allowsNone;
  }
}
