import {
  cells,
  family,
  GRADE_COLORS,
  head,
  numbered,
  type Pictures,
  plate,
  QUALITIES,
  rim,
  sign,
  star,
} from './pieces';
import type { SignName } from './signs';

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
  btn_wz_001: { kit: 'button-plain' },
  btn_wz_002: { kit: 'button-gold' },
  btn_wz_004: { kit: 'chip-selected' },
  btn_wz_005: { kit: 'chip' },
  bg_wz_005: { kit: 'panel-card-selected' },
});

const PET_TABS: readonly SignName[] = ['func-pet', 'func-place', 'func-summon', 'func-expedition'];

export const pet = (): Pictures => ({
  ...Object.assign(
    {},
    ...PET_TABS.map((name, i) => ({
      [`icon_cw_${numbered(6 + 2 * i)}`]: sign(name, 44),
      [`icon_cw_${numbered(7 + 2 * i)}`]: sign(name, 44),
    })),
  ),
  ...family('icon_cw_', 1, GRADE_COLORS.slice(0, 5), star),
  icon_cw_014: { kit: 'tag-ribbon' },
  icon_cw_015: { kit: 'tag-ribbon', tint: '#80b0ff', grey: true },
  ...family('icon_cw_', 16, QUALITIES, star),
  ...family('box_cwTitle_', 0, QUALITIES, plate),
  bg_cw_tx_001: { kit: 'panel-card' },
  bg_cw_tx_002: { kit: 'panel-card-selected' },
  bg_cw_tx_003: { kit: 'panel-card', tint: '#ff9a9a' },
  bg_cw_tx_004: { kit: 'panel-well' },
  ...family(
    'bg_cw_dt_',
    2,
    ['#7fe0b0', '#7fe0b0', '#7fe0b0', '#c9a2ff', '#c9a2ff', '#c9a2ff', '#ffc36a', '#ffc36a', '#ffc36a'],
    head,
  ),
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

export const skill = (): Pictures => ({
  'skill-icon_jn_002': { kit: 'star-off' },
  ...family('skill-icon_jn_', 3, TIERS, (hue) => ({ kit: 'star-on', hue })),
  'skill-icon_jn_014': { kit: 'star-off' },
  'skill-icon_jn_023': { kit: 'star-off' },
});

export const skillDraw = (): Pictures => ({
  ...family('jncj_ball_', 0, QUALITIES, (tint) => ({ kit: 'joystick-thumb', tint, grey: true })),
  ...family('jncj_stard_', 0, QUALITIES, star),
  ...family('jncj_starc_', 0, QUALITIES, star),
  ...family(
    'jncj_txt_',
    0,
    ['普通', '普通', '精良', '稀有', '史诗', '传奇', '神话', '无暇', '暗金', '本源', '幻彩'],
    (words, i) => ({
      words,
      height: 40,
      colors: ['#ffffff', QUALITIES[i]!],
    }),
  ),
  ...family('box_jncj_', 1, QUALITIES, rim),
  ...family('box_jncj_', 12, GRADE_COLORS, plate),
  ...family('box_jncj_', 22, GRADE_COLORS, (tint) => ({ kit: 'row-selected', tint, grey: true })),
  ...family('box_jncj_', 32, GRADE_COLORS, plate),
  ...family('tab_jncj_', 1, ['func-skill', 'func-arena', 'func-prayer'] as const, (name) => sign(name, 56)),
});

const COLLECTION_KINDS = ['jeweled-chalice', 'book-cover', 'crystal-ball', 'crown', 'harp', 'compass'] as const;

export const collectionUI = (): Pictures => ({
  bar_cpyc_cplb_002: { kit: 'bar-blue' },
  bar_cpyc_cplb_003: { kit: 'bar-gold' },
  ...family('icon_cpyc_cplb_', 12, COLLECTION_KINDS, (icon) => ({ icon, front: 'gold', inlay: 'ruby', size: 36 })),
  ...family('bg_cpyc_cplb_', 12, COLLECTION_KINDS, (icon) => ({ icon, front: 'gold', inlay: 'ruby', size: 36 })),
});

const PROFESSIONS = ['broadsword', 'wizard-staff', 'battle-axe', 'pistol-gun', 'katana', 'dragon-head'];

export const hero = (): Pictures => ({
  ...family('icon_yx_', 1, PROFESSIONS, (icon) => ({ icon, front: 'steel', inlay: 'ember', size: 48 })),
  ...Object.fromEntries(
    PROFESSIONS.map((icon, i) => [`icon_yx_${numbered(i + 7, 2)}`, { icon, front: 'gold', size: 48 } as const]),
  ),
  ...family('bg_yx_', 1, ['#ff9a7a', '#c9a2ff', '#ffc36a', '#7fb8ff', '#a8b4cc', '#7fe0b0'], head),
});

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
  ...family('bg_sq_dzpz_', 0, QUALITIES, rim),
  ...family('bg_sq_btpz_', 0, QUALITIES, plate),
  bg_sq_dz_001: { kit: 'panel-well' },
  bg_sq_dz_002: { kit: 'panel-card' },
});

export const weaponDraw = (): Pictures => ({
  ...family('box_wqcj_qp_', 0, QUALITIES, (tint) => ({ kit: 'card-rim', tint, size: [120, 160] })),
  ...family('bg_wqcj_bxg_', 3, ['#72b6e3', '#ca80ee', '#e4ad57', '#ff5a59'], head),
});

const ELEMENT_COLORS = ['#cfae7c', '#ff8a4a', '#6ac0ff', '#ffd860', '#b07aff'];

const SHAPES = ['ruby', 'azure', 'jade', 'gold', 'violet'] as const;

export const gemBoard = (): Pictures => ({
  ...family('bg_bs_baoshi_', 1, ELEMENT_COLORS, (tint) => ({ kit: 'block-00', tint })),
  ...family('icon_bs_suiji_', 0, QUALITIES, (_, i) => ({ icon: 'gems', front: SHAPES[i % SHAPES.length]!, size: 72 })),
});

export const godGearUI = (): Pictures => ({
  ...family('box_lhsz_dapinzhikuang_', 0, cells, (cell) => cell),
  ...family('box_lhsz_xiaopinzhikuang_', 0, cells, (cell) => cell),
});

const GEAR_PLACES = [
  'checked-shield',
  'crested-helmet',
  'feathered-wing',
  'rune-sword',
  'breastplate',
  'crown',
  'ring',
  'boots',
];

export const godGearUI2 = (): Pictures => ({
  ...Object.fromEntries(
    GEAR_PLACES.map((icon, i) => [`icon_lhsz_buwei_${i + 1}`, { icon, front: 'gold', size: 36 } as const]),
  ),
  ...Object.fromEntries(GRADE_COLORS.map((tint, i) => [`box_lhsz_taozhuangjinengming_${i + 1}`, plate(tint)])),
  ...Object.fromEntries(GRADE_COLORS.map((tint, i) => [`box_lhsz_jiesuotiaojian_${i + 1}`, plate(tint)])),
});

export const relicBless = (): Pictures => ({
  ...Object.fromEntries(['#7fe0a0', '#a8a0ff', '#ff8a8a'].map((tint, i) => [`bg_ywyc_zf_0${i + 1}`, plate(tint)])),
  damaged: { icon: 'broken-pottery', front: 'ruby', size: 32 },
});

export const soulCards = (): Pictures => ({
  ...family('bg_hk_kapaikuang_', 0, QUALITIES, rim),
  ...family('bg_hk_kapaidi_', 0, QUALITIES, (tint) => ({ kit: 'name-plate', tint, size: [150, 210] })),
});

export const drawStars = (): Pictures => ({
  ...family('jncj_starb_', 0, QUALITIES, star),
  ...family('jncj_stara_', 0, QUALITIES, star),
  ...family('bg_jncj_', 32, QUALITIES, head),
});
