/** Of whatever can be fetched once: it isn't reached, it waits, it is fetched, or another share has to be bought first. */
export type RewardState = 'later' | 'due' | 'taken' | 'locked';
