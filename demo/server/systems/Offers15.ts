import { system } from './system';

/** What is bought with money: gifts for the first payment, cards, funds. */
export const offers15 = system(15, {});
