import { App } from '../App';

/** A property of the player's own hero; 0 before he is there. */
export const ownNumber = (property: number): number => App.acModel?.getPropValueAsNumber(property) ?? 0;
