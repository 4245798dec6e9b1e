import type { Actor } from '../accounts/Accounts';
import type { Town } from './Town';

/**
 * What residents do after somebody has asked for it in the chat, by the last column of their words: whoever builds parties
 * puts in how they join one.
 */
export const wishes = new Map<string, (town: Town, who: Actor, now: number) => void>();
