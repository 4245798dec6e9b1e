/** What the game calls the kinds of places where one fights: open ground, and the dungeons. */
export const OPEN_GROUND = 0;
export const DUNGEONS = [101, 102, 103, 104, 105, 106, 107, 108, 109, 110] as const;

/** Where the guild's boss of the day waits. */
export const GUILD_GROUND = 13;
/** Where two heroes settle something between them. */
export const DUEL_GROUND = 16;
export const ARENA_GROUND = 14;
/** Of the war: where a beast sleeps, where one meets the guardian of a find, and where the dragons live. */
export const BEAST_GROUND = 17;
export const WAR_GROUND = 18;
export const DRAGON_GROUND = 19;
export const RIFT_GROUND = 23;
/** Where the bosses of the soul cards live, and the teleport that leads there. */
export const SOUL_GROUND = 15;
export const TO_SOULS = 57;
/** Where a planet's lord and his guards land. */
export const INVADED = 24;
/** The splinter beside it: each layer is a scene, and they have the numbers from here on. */
export const SPLINTER = 25;

/** Off the open world. A scene whose kind of place isn't told has its own number. */
export const GROUNDS: readonly number[] = [
  ...[
    GUILD_GROUND,
    ARENA_GROUND,
    SOUL_GROUND,
    DUEL_GROUND,
    BEAST_GROUND,
    WAR_GROUND,
    DRAGON_GROUND,
    RIFT_GROUND,
    INVADED,
  ],
  ...[SPLINTER, SPLINTER + 1, SPLINTER + 2],
];
/** A duel goes by plain skills on both sides. */
export const DUELS: readonly number[] = [ARENA_GROUND, DUEL_GROUND, WAR_GROUND];
