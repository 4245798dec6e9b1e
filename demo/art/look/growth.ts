/*
 * Gathers the pictures of the growth screens as records from name to drawing, one exported
 * function for each set. `family` numbers a run of pictures from a given start, so the order of a
 * list decides which name gets which picture, and moving an entry changes names. The drawings
 * themselves come from the grades, states, stars and kit pieces. Within a set a later spread
 * replaces an earlier entry of the same name, so runs that share a prefix must keep their numbers
 * apart. `drawStars` alone returns a list, with a scale beside each drawing.
 */
import type { Drawing } from './drawing';
import { ball, star, starDisc, starHalo, starPoints, starSky } from './drawStar';
import { gradeTitle, namePlate, oddsBadge, oddsRow, skillFrame, titleRibbon, weaponFrame } from './grades';
import { cells, family, GRADE_COLORS, litSign, numbered, type Pictures, plate, QUALITIES, rim, sign } from './pieces';
import type { SignName } from './signs';
import {
  cardPlace,
  chosenRim,
  coin,
  crest,
  emptyShrine,
  gemSquare,
  placeTag,
  prizeSeat,
  shrine,
  soulBadges,
  soulRows,
  talentChip,
  tripGrounds,
} from './states';

/** Pictures of the screens on which heroes, pets and their things grow. */

export const emblem = (): Pictures => ({
  icon_wz_001: { kit: 'star-off' },
  icon_wz_002: { kit: 'star-on' },
  // The wings of a badge: bronze, steel and gold.
  ...family('icon_wz_', 3, ['brass', 'steel', 'gold'] as const, (front) => ({
    icon: 'feathered-wing',
    front,
    size: 150,
  })),
  btn_wz_001: prizeSeat(false),
  btn_wz_002: prizeSeat(true),
  btn_wz_004: { kit: 'chip-selected' },
  btn_wz_005: { kit: 'chip' },
  bg_wz_005: chosenRim(),
});

/**
 * Each tab takes two numbers, plain and then lit: `func-summon` at index 2 gets 10 and 11. The
 * four fill 6 to 13; a fifth would run into the place tags at 14 and 15, which are spread later
 * and would replace it.
 */
const PET_TABS: readonly SignName[] = ['func-pet', 'func-place', 'func-summon', 'func-expedition'];

/**
 * The talent chips take 1 to 5, just below the tabs. `tripGrounds` may give six grounds at most,
 * because the plates under the same prefix begin at 7.
 */
export const pet = (): Pictures => ({
  ...Object.assign(
    {},
    ...PET_TABS.map((name, i) => ({
      [`icon_cw_${numbered(6 + 2 * i)}`]: sign(name, 44),
      [`icon_cw_${numbered(7 + 2 * i)}`]: litSign(name, 44),
    })),
  ),
  ...family('icon_cw_', 1, GRADE_COLORS.slice(0, 5), (_, i) => talentChip(i + 1)),
  icon_cw_014: placeTag(true),
  icon_cw_015: placeTag(false),
  ...family('box_cwTitle_', 0, QUALITIES, (_, quality) => titleRibbon(quality)),
  ...family('bg_cw_tx_', 1, tripGrounds(), (ground) => ground),
  ...family('bg_cw_tx_', 7, GRADE_COLORS.slice(1, 4), plate),
  ...family('box_cw_tx_', 2, ['#72b6e3', '#ca80ee', '#e4ad57', '#e4ad57', '#ff5a59'], plate),
  ...family('icon_cw_tx_', 5, ['azure', 'violet', 'gold'] as const, (front) => ({
    icon: 'treasure-map',
    front,
    size: 44,
  })),
});

/** How far the colour of each tier of stars lies from the first one's gold, in degrees. */
const TIERS = [0, -32, -72, -125, -165, 170, 140, 105, 70, 40];

/**
 * Frames are numbered from 1 but qualities from 0, so the frame of quality 4 has number 5. The ten
 * tiers fill 3 to 12.
 */
export const skill = (): Pictures => ({
  ...family('skill-box_jn_', 1, QUALITIES, (_, quality) => skillFrame(quality)),
  'skill-icon_jn_002': { kit: 'star-off' },
  ...family('skill-icon_jn_', 3, TIERS, (hue) => ({ kit: 'star-on', hue })),
  'skill-icon_jn_014': { kit: 'star-off' },
  'skill-icon_jn_023': { kit: 'star-off' },
});

/** The draw of skills begins with this quality. */
const FIRST_STAR = 4;
/**
 * Index 0 of the grade colours belongs to quality 1, so quality 4 lies at index 3. Just the length
 * of this list matters below; its colours are ignored.
 */
const STARS = GRADE_COLORS.slice(FIRST_STAR - 1);

/** Too large for an atlas, and only those of one quality are shown at a time. With the pixels for each design pixel. */
export const drawStars = (): readonly (readonly [name: string, drawing: Drawing, scale: number])[] =>
  STARS.flatMap((_, i) => {
    // For the first entry this is 4, which names the halo and the points 4 and the sky 36.
    const quality = FIRST_STAR + i;
    return [
      [`jncj_stara_${numbered(quality)}`, starHalo(quality), 1],
      [`jncj_starb_${numbered(quality)}`, starPoints(quality), 1.5],
      [`bg_jncj_${numbered(quality + 32)}`, starSky(quality), 0.6],
    ] as const;
  });

/**
 * Four runs share `box_jncj_` without a gap: with qualities 0 to 10 they fill 1 to 11, 12 to 21,
 * 22 to 31 and 32 to 41. Quality 4 has its rows at 5 and 25, its badge at 15 and the lit one at
 * 35. One more quality would make the runs overlap.
 */
export const skillDraw = (): Pictures => ({
  ...family('jncj_ball_', 0, QUALITIES, (_, quality) => ball(quality)),
  ...family('jncj_stard_', 0, QUALITIES, (_, quality) => star(quality)),
  ...family('jncj_starc_', FIRST_STAR, STARS, (_, i) => starDisc(FIRST_STAR + i)),
  ...family('jncj_txt_', 0, QUALITIES, (_, quality) => gradeTitle(quality, 56)),
  ...family('box_jncj_', 1, QUALITIES, (_, quality) => oddsRow(quality)),
  ...family('box_jncj_', 12, GRADE_COLORS, (_, i) => oddsBadge(i + 1, false)),
  ...family('box_jncj_', 22, GRADE_COLORS, (_, i) => oddsRow(i + 1)),
  ...family('box_jncj_', 32, GRADE_COLORS, (_, i) => oddsBadge(i + 1, true)),
  ...family('tab_jncj_', 1, ['func-skill', 'func-arena', 'func-prayer'] as const, (name) => sign(name, 56)),
});

const COLLECTION_KINDS = ['jeweled-chalice', 'book-cover', 'crystal-ball', 'crown', 'harp', 'compass'] as const;

/**
 * Matched to the kinds by index, so both lists must grow together: the harp, fifth in each, gets
 * the violet.
 */
const KIND_COLORS = ['#cfae7c', '#ff8a4a', '#6ac0ff', '#ffd860', '#b07aff', '#7fe0b0'];

export const collectionUI = (): Pictures => ({
  bar_cpyc_cplb_002: { kit: 'bar-blue' },
  bar_cpyc_cplb_003: { kit: 'bar-gold' },
  ...family('icon_cpyc_cplb_', 12, COLLECTION_KINDS, (icon) => ({ icon, front: 'gold', inlay: 'ruby', size: 36 })),
  ...family('bg_cpyc_cplb_', 12, COLLECTION_KINDS, (icon, i) =>
    coin({ icon, front: 'gold', inlay: 'ruby', size: 27 }, KIND_COLORS[i]!),
  ),
});

/**
 * The steel icons take 1 to 6 and the gold ones go on from 7, an offset that has to move if this
 * list grows. The crests have a colour list of their own, in the same order.
 */
const PROFESSIONS = ['broadsword', 'wizard-staff', 'battle-axe', 'pistol-gun', 'katana', 'dragon-head'];

export const hero = (): Pictures => ({
  ...family('icon_yx_', 1, PROFESSIONS, (icon) => ({ icon, front: 'steel', inlay: 'ember', size: 48 })),
  ...Object.fromEntries(
    PROFESSIONS.map((icon, i) => [`icon_yx_${numbered(i + 7, 2)}`, { icon, front: 'gold', size: 48 } as const]),
  ),
  ...family('bg_yx_', 1, ['#ff9a7a', '#c9a2ff', '#ffc36a', '#7fb8ff', '#a8b4cc', '#7fe0b0'], crest),
});

/**
 * Frost is 2 and fire 3 here, whereas `ELEMENT_COLORS` has its orange second and its blue third.
 */
export const elementEquip = (): Pictures => ({
  ...family('box_yszl_pinzhikuang_', 0, cells, (cell) => cell),
  ...family(
    'icon_yszl_yuansuleixing_',
    1,
    ['type-physical', 'type-frost', 'type-fire', 'type-holy', 'type-dark'] as const,
    (name) => sign(name, 56),
  ),
  ...family(
    'icon_yszl_yuansucuilianleixing_',
    1,
    ['type-physical', 'type-frost', 'type-fire', 'type-holy', 'type-dark'] as const,
    (name) => sign(name, 56),
  ),
  icon_yszl_hundunzhili_001: { icon: 'star-swirl', front: 'rose', inlay: 'frost', size: 56 },
});

export const artifact = (): Pictures => ({
  ...family('bg_sq_dzpz_', 0, QUALITIES, (_, quality) => shrine(quality)),
  ...family('bg_sq_btpz_', 0, QUALITIES, (_, quality) => namePlate(quality)),
  bg_sq_dz_001: emptyShrine(true),
  bg_sq_dz_002: emptyShrine(false),
});

/** By the kind of the trip that brings them. */
const CHESTS = [
  ['003', 'wood', 'iron'],
  ['004', 'azure', 'frost'],
  ['006', 'gold', 'ruby'],
] as const;

/**
 * Number 0 is no plain frame: `weaponFrame` makes it the one of the grand prize, in the paints of
 * quality 4 with long mounts. The chests carry written numbers because theirs skip 005.
 */
export const weaponDraw = (): Pictures => ({
  ...family('box_wqcj_qp_', 0, QUALITIES, (_, quality) => weaponFrame(quality)),
  ...Object.fromEntries(
    CHESTS.map(([number, front, inlay]) => [
      `bg_wqcj_bxg_${number}`,
      { icon: 'locked-chest', front, inlay, size: 112 },
    ]),
  ),
});

const ELEMENT_COLORS = ['#cfae7c', '#ff8a4a', '#6ac0ff', '#ffd860', '#b07aff'];

const SHAPES = ['ruby', 'azure', 'jade', 'gold', 'violet'] as const;

/**
 * The five materials repeat, so quality 5 is ruby again and 7 is jade like 2: the colour alone
 * doesn't tell the quality.
 */
export const gemBoard = (): Pictures => ({
  ...family('icon_bs_suiji_', 0, QUALITIES, (_, i) => ({ icon: 'gems', front: SHAPES[i % SHAPES.length]!, size: 72 })),
});

/** Of each element. */
export const gemSquares = (): Pictures => family('bg_bs_baoshi_', 1, ELEMENT_COLORS, gemSquare);

export const godGearUI = (): Pictures => ({
  ...family('box_lhsz_dapinzhikuang_', 0, cells, (cell) => cell),
  ...family('box_lhsz_xiaopinzhikuang_', 0, cells, (cell) => cell),
});

export const godGearUI2 = (): Pictures => ({
  ...Object.fromEntries(soulRows().map((row, i) => [`box_lhsz_taozhuangjinengming_${i + 1}`, row])),
  ...Object.fromEntries(soulBadges().map((badge, i) => [`box_lhsz_jiesuotiaojian_${i + 1}`, badge])),
});

/**
 * The zero is part of the name's text, so this form holds for nine tints; a tenth would end in
 * 010.
 */
export const relicBless = (): Pictures => ({
  ...Object.fromEntries(['#7fe0a0', '#a8a0ff', '#ff8a8a'].map((tint, i) => [`bg_ywyc_zf_0${i + 1}`, plate(tint)])),
  damaged: { icon: 'broken-pottery', front: 'ruby', size: 32 },
});

/**
 * The ground without a grade is 000 and the tinted ones begin at 1, so the number of a ground is
 * its quality, as with the rims.
 */
export const soulCards = (): Pictures => ({
  ...family('bg_hk_kapaikuang_', 0, QUALITIES, rim),
  bg_hk_kapaidi_000: cardPlace(),
  ...family('bg_hk_kapaidi_', 1, GRADE_COLORS, (tint) => ({ kit: 'name-plate', tint, size: [150, 210] })),
});
