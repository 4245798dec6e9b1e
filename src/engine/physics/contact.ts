import type { Collider } from './Collider';

/** Two colliders that touch. */
export interface Contact {
  /** Set it to let a body pass that would otherwise be blocked, as long as the two touch. */
  disabled: boolean;
}

/**
 * A component that hears when a collider of its node begins to touch another one. It may remove anything it likes: that
 * collider is never told again, and its body leaves the world after the step.
 */
export interface ContactListener {
  onBeginContact(contact: Contact, own: Collider, other: Collider): void;
}
