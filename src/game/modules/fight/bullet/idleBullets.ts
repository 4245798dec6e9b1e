import type { Bullet } from './Bullet';

export const bulletPoolSize = 20;
/** Bullets that have ended, and will fly again. */
export const idleBullets: Bullet[] = [];
