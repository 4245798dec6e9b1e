import { FERRY } from '../../tables/world/scenes';
import { type Actor, keep } from '../accounts/Accounts';
import type { Place } from './Line';

/**
 * Where a hero is on the cross server, while he is away from his own. The servers share this record, and only a home server
 * writes him into it: whatever a client says of itself, the cross server lets in nobody else.
 */
export const journeyOf = keep('journey', () => ({ isAway: false, scene: FERRY, at: null as Place | null }));

/** Every journey begins where one arrives, at the ferry or where the bosses of the soul cards live. */
export function depart(actor: Actor, scene: number): void {
  Object.assign(journeyOf(actor), { isAway: true, scene, at: null });
}

/** Also after a journey that came to nothing. */
export function comeHome(actor: Actor): void {
  journeyOf(actor).isAway = false;
}
