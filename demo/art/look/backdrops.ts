/*
 * Maps the names of large pictures to descriptions of how to draw them; nothing is drawn here.
 * Each exported function builds one group when it is called, from layers given here or from
 * helpers for cards, gifts and grades. Where a list feeds a group, the position in the list
 * decides which name an entry gets, so new entries belong at the end.
 */
import { monthGround, offerBand, privilegeGrounds } from './cards';
import type { Drawing } from './drawing';
import { festivalTitles, giftBanners } from './events';
import { wareGround } from './grades';
import { family, GRADE_COLORS, type Pictures, QUALITIES, sign } from './pieces';
import type { SignName } from './signs';

/** The lamplight behind full-screen windows, in the mood of each feature. */
const WINDOW: Drawing = { kit: 'backdrop-window' };
/**
 * This and the next two are the same backdrop and differ only in `hue`.
 */
const VIOLET: Drawing = { kit: 'backdrop-window', hue: 40 };
const EMBER: Drawing = { kit: 'backdrop-window', hue: 140 };
const JADE: Drawing = { kit: 'backdrop-window', hue: -70 };
const FESTIVAL: Drawing = { kit: 'backdrop-festival' };

/**
 * Many names share one object, so changing a constant changes every window that uses it, and
 * nobody may alter a drawing in place.
 */
export const windows = (): Pictures => ({
  bg_sc_020: WINDOW,
  bg_mrlc_001: EMBER,
  bg_mrms_big_001: EMBER,
  bg_open_day_1: FESTIVAL,
  bg_kfkh_001: FESTIVAL,
  bg_kfkh_002: EMBER,
  bg_zbyc_bj_001: WINDOW,
  bg_zbyc_bj_002: EMBER,
  bg_zbyc_bj_004: VIOLET,
  bg_ywyc_bj_001: JADE,
  bg_bs_big_001: VIOLET,
  bg_bs_bj_001: JADE,
  bg_sq_bj_001: EMBER,
  bg_sq_bj_004: VIOLET,
  ...family('bg_yszl_big_', 1, [WINDOW, VIOLET, WINDOW, EMBER, EMBER], (backdrop) => backdrop),
  ...family('bg_wlkh_big_', 1, [FESTIVAL, JADE], (backdrop) => backdrop),
  ...family('bg_lhqd_bj_', 1, [VIOLET, FESTIVAL], (backdrop) => backdrop),
  bg_boss_1: EMBER,
  bg_boss_2: VIOLET,
  bg_boss_3: JADE,
  bg_boss_4: WINDOW,
  bg_boss_5: VIOLET,
});

/**
 * Colours may repeat: EMBER stands third and sixth, because each place in the list is a picture of
 * its own.
 */
export const festivals = (): Pictures => ({
  ...family('bg_cchd_', 1, [FESTIVAL, JADE, EMBER, VIOLET, WINDOW, EMBER], (backdrop) => backdrop),
  ...festivalTitles(),
});

/** What the suit gives is written over the lower half. */
const suitCard = (tint: string, name: SignName, words: string): Drawing => ({
  size: [200, 360],
  layers: [
    { kit: 'card-face', size: [200, 360] },
    { kit: 'card-rim', tint, size: [200, 360] },
    { ...sign(name, 92), y: -112 },
    { words, height: 36, y: -44 },
  ],
});

/** Behind what a plan follows: mount, pet, war, gem, artifact, anomaly. */
const PLANS = ['#6fae86', '#d8935a', '#c8605a', '#8f78d8', '#d8b45a', '#5f94cc'];
export const investPlans = (): Pictures =>
  family('bg_tzjh_bg_', 1, PLANS, (tint) => {
    // `as const` keeps this a pair of numbers instead of a list of any length. Face and rim share
    // it so that they cover each other exactly; the glow stays smaller, at 350 × 350.
    const size = [352, 512] as const;
    return {
      size,
      layers: [
        { kit: 'card-face', size },
        { kit: 'lamp-glow', tint, grey: true, size: [350, 350] },
        { kit: 'card-rim', tint, size },
      ],
    };
  });

export const physicsBanners = (): Pictures => giftBanners('bg_wlkh_banner_', 1, '#ca80ee', 'throwing_knife');

/** Of the first recharge and the second, and of the cards with privileges. */
export const popUps = (): Pictures => ({
  ...family('bg_plt_sc_', 1, ['#ff8a4a', '#b080ff'], offerBand),
  ...privilegeGrounds('bg_plt_tequanjihuatequanka_'),
});

/**
 * The names written out come after the family, so they would win if both gave the same one.
 */
export const shopCards = (): Pictures => ({
  ...family('bg_sc_', 0, QUALITIES, (_, quality) => wareGround(quality)),
  bg_sc_016: { kit: 'panel-card' },
  box_lbsy_001: { kit: 'panel-card-selected' },
  bg_yk_yk_001: monthGround('#ca80ee'),
  bg_yk_zsk_001: monthGround('#fe7d23'),
});

/**
 * The same grounds as in `popUps`, under another prefix.
 */
export const privileges = (): Pictures => privilegeGrounds('bg_tqyk_tequanka_');

/**
 * 360 in a picture of 380 leaves a rim of 10 on each side.
 */
const GIFT: Drawing = { icon: 'present', front: 'ruby', inlay: 'gold', size: 360 };
/**
 * Offsets count from the middle: the tag reaches 92 + 90 = 182 to the right and 88 + 90 = 178
 * down, just inside the edge at 190. The table of suits is `as const` because `suitCard` takes
 * only known sign names, and a plain list would widen them to any string.
 */
export const bigPictures = (): Pictures => ({
  // The gift of the guild, and with the tag of its last price.
  bg_ghkj_005: { size: [380, 380], layers: [GIFT] },
  bg_ghkj_006: {
    size: [380, 380],
    layers: [GIFT, { icon: 'price-tag', front: 'gold', inlay: 'ruby', size: 180, x: 92, y: 88 }],
  },
  ...family(
    'bg_yszl_yuansukapai_',
    1,
    [
      ['#cfae7c', 'type-physical', '物理'],
      ['#6ac0ff', 'type-frost', '冰霜'],
      ['#ff8a4a', 'type-fire', '火焰'],
      ['#ffd860', 'type-holy', '神圣'],
      ['#b07aff', 'type-dark', '黑暗'],
    ] as const,
    ([tint, name, words]) => suitCard(tint, name, words),
  ),
});

/** Shapes of gems by the number of their rim. */
const SHAPES = [
  ['1'],
  ['11'],
  ['111'],
  ['10', '11'],
  ['11', '11'],
  ['100', '111'],
  ['010', '111'],
  ['011', '110'],
  ['1111'],
];
/**
 * The rows are handed on as they are, and `square` is the same 84 for a single cell as for a row
 * of four.
 */
export const gemRims = (): Pictures => family('box_bs_baoshikuangxian_', 1, SHAPES, (rim) => ({ rim, square: 84 }));

/**
 * The place in this list is part of the name: the eagle becomes `icon_emblem_1`, the medal
 * `icon_emblem_10`. Moving an entry gives its number another picture.
 */
const EMBLEMS = [
  'eagle-emblem',
  'lion',
  'dragon-head',
  'griffin-symbol',
  'sun',
  'crown',
  'laurels',
  'winged-emblem',
  'heraldic-sun',
  'star-medal',
];
export const emblems = (): Pictures =>
  Object.fromEntries(
    EMBLEMS.map((icon, i) => [`icon_emblem_${i + 1}`, { icon, front: 'gold', inlay: 'ruby', size: 96 } as const]),
  );

/**
 * There are as many seats as grade colours, numbered from 1, so a longer colour table brings more
 * seats without a change here.
 */
export const emblemSeats = (): Pictures =>
  Object.fromEntries(GRADE_COLORS.map((tint, i) => [`bg_emblem_${i + 1}`, { kit: 'cell-hex-grade', tint } as const]));
