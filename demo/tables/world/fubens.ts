/** What the game calls the kinds of places where one fights: open ground, and the dungeons. */
export const OPEN_GROUND = 0;
export const DUNGEONS = [101, 102, 103, 104, 105, 106, 107, 108, 109, 110] as const;
