/*
 * Maps picture names, as the screens ask for them, to descriptions of how to draw them: a ready
 * kit part, an icon with its paints, a photo, lettering, layers or SVG text. The exported
 * functions share no changing state and can be called in any order; most gather named entries and
 * runs of numbered ones into a single record. In such runs the place of an item in its list
 * decides the number in its name, so inserting or moving an item changes which picture a name
 * shows. Where two spreads give the same name, the later one wins.
 */
import { LIGHTS } from '../../../assets/mainRes/ui/boxBag/lights';
import { joints } from './blocks';
import type { Drawing } from './drawing';
import { slabs } from './feast';
import { ITEMS, paint } from './icons';
import { family, GRADE_COLORS, head, medals, numbered, type Pictures, plate, QUALITIES, sign, title } from './pieces';
import { base, castle, school, sites, stand } from './places';
import { landCard } from './trips';

/** Pictures of shops, dungeons, contests and activities. */

/** The ground of a row that tells something: a bright edge at its left, whose light fades along the row. */
const ground = (edge: string, light: string): Drawing => ({
  size: [64, 64],
  insets: [16, 20, 16, 20],
  art: `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" viewBox="0 0 64 64">
<defs><linearGradient id="face" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="#262f44"/></linearGradient></defs>
<path d="M8 0H64V56l-8 8H0V8z" fill="url(#face)"/>
<path d="M8.35 .5H63.5V55.8l-7.7 7.7H.5V8.35z" fill="none" stroke="${edge}" stroke-opacity=".45"/>
<path d="M0 8V64H5V5.3L0 8z" fill="${edge}"/></svg>`,
});
/** Of the places 1, 2 and 3, and of all others. */
const PLACES: readonly Drawing[] = [
  ground('#ffd35a', '#94691c'),
  ground('#e4edf8', '#66758e'),
  ground('#e89a66', '#7c4630'),
  { kit: 'row' },
];

/**
 * The place in this list becomes the number of both pictures of a potion, its icon and its head.
 * The constant assertion keeps the names literal, so that they can be used as keys of ITEMS.
 */
const POTIONS = [
  ['potion_violet', '#c9a2ff'],
  ['potion_treasure', '#ffc36a'],
  ['potion_mount', '#ff9a5a'],
  ['potion_pet', '#e0a07a'],
  ['potion_rune', '#7fc0ff'],
] as const;

/** A floor of the realm, for its tab: a strip of the land behind the window, in the same light. */
const floor = (light: number): Drawing => ({
  photo: 'figures/realm.png',
  size: [156, 54],
  tint: `#${light.toString(16).padStart(6, '0')}`,
});

/** Two dice: what a run pays is multiplied by what they show. */
export const rates = (name: string, height: number): Pictures =>
  family(name, 1, Array.from({ length: 12 }), (_, i) => title(`×${i + 1}`, height));

/**
 * The lights are plain numbers, which floor turns into six hex digits: 255 becomes #0000ff, as
 * without the padding a dark light would give too short a colour. A potion yields two entries, so
 * the second one makes icon_potion_2 and bg_potion_2 with the same tint. The size of 56 stands
 * after the spread of paint so that it prevails over a size from there.
 */
export const boxBag = (): Pictures => ({
  icon_symj_001: sign('box-ready', 56),
  icon_symj_018: { icon: 'horned-skull', front: 'ruby', size: 56 },
  bar_symj_007: { kit: 'radio' },
  bar_symj_008: { kit: 'radio-on' },
  icon_symj_bq_019: { kit: 'tag-ribbon' },
  icon_symj_bq_020: { kit: 'tag-ribbon', tint: '#a080ff', grey: true },
  ...family('box_symj_wpg_', 0, QUALITIES, (_, quality) => joints(quality)),
  ...family('icon_tzfb_pj_', 5, ['D', 'C', 'B', 'A', 'S', 'SS'], (words) => title(words, 72)),
  ...rates('txt_tzfb_bl_', 40),
  txt_tzfb_zqcl_001: title('坐骑材料'),
  txt_tzfb_cwcl_001: title('宠物材料'),
  txt_tzfb_fucl_001: title('符文材料'),
  txt_tzfb_zqcl_002: title('让你的坐骑跑得更远', 30),
  txt_tzfb_cwcl_002: title('让你的伙伴长得更快', 30),
  txt_tzfb_fucl_002: title('让你的遗物更有力量', 30),
  ...family('bg_tzfb_rk_', 1, ['#c9a2ff', '#ffc36a', '#7fe0b0'], head),
  ...Object.fromEntries(LIGHTS.map((light, i) => [`bg_realm_${i + 1}`, floor(light)])),
  // The potions that call a dungeon: of a boss, of treasure, of things for mounts, pets and runes.
  ...Object.fromEntries(
    POTIONS.flatMap(([name, tint], i) => [
      [`icon_potion_${i + 1}`, { ...paint(ITEMS[name]), size: 56 }],
      [`bg_potion_${i + 1}`, head(tint)],
    ]),
  ),
});

/**
 * The run of PLACES starts at 8, beyond the rows 004 to 007 set by hand. Its four grounds are for
 * the first, second and third place and, last, the plain row for the others.
 */
export const arena = (): Pictures => ({
  ...medals('icon_jjc_ph_'),
  list_jjc_phb_001: { kit: 'row' },
  list_jjc_phb_002: { kit: 'row-mine' },
  list_jjc_004: ground('#30e57c', '#1f5c4a'),
  list_jjc_005: { kit: 'title-crest' },
  list_jjc_006: ground('#fb5762', '#5c2c3c'),
  list_jjc_007: { kit: 'title-crest', grey: true },
  ...family('list_jjc_', 8, PLACES, (ground) => ground),
  txt_jjc_001: title('胜利', 84),
  txt_jjc_002: { words: '失败', height: 84, colors: ['#e8eef8', '#7d8aa6'] },
});

/**
 * Flags are known by their number alone: the first is flag_1, the raven flag_12. Add new ones at
 * the end, or guilds would show another emblem under the same number.
 */
const FLAGS = [
  'dragon-head',
  'eagle-emblem',
  'lion',
  'unicorn',
  'wolf-head',
  'bear-head',
  'castle',
  'crossed-swords',
  'crown',
  'oak-leaf',
  'sun',
  'raven',
];

/**
 * Both runs share one prefix, so the cut to five colours matters: heads take 6 to 10 and plates 11
 * to 15. A sixth colour in the first run would reach number 11, which the plates then overwrite.
 */
export const guild = (): Pictures => ({
  bg_ghkj_005: { kit: 'panel-card-selected' },
  bg_ghkj_006: { kit: 'panel-card' },
  ...family('bg_gh_ghkj_', 6, GRADE_COLORS.slice(0, 5), head),
  ...family('bg_gh_ghkj_', 11, GRADE_COLORS.slice(0, 5), plate),
  ...Object.fromEntries(
    FLAGS.map((icon, i) => [`flag_${i + 1}`, { icon, front: 'gold', inlay: 'none', size: 104 } as const]),
  ),
});

/**
 * Grey, blue, red: the order of the numbers of castles and schools. It differs from the grey, red,
 * blue of the first stands below, so the two can't be swapped for each other.
 */
const OWNERS = ['#a8b0c0', '#3f9fe8', '#e2413f'];

/**
 * Sides are named here because the runs below need them in different orders; these blues and reds
 * also differ a little from those of OWNERS.
 */
const [GREY, RED, BLUE] = ['#a8b0c0', '#f4503f', '#4a9bff'];

/**
 * The index tells stands from cities: 0 to 2 pass false, 3 to 5 pass true, so the fourth picture
 * is the blue city. Among the five chests only the azure one has a golden inlay, the others have
 * ruby. Sites are numbered from 1 in the order in which they come.
 */
export const campaign = (): Pictures => ({
  // Of nobody, the red and the blue side; then of cities, in the opposite order.
  ...family('box_xhyz_', 1, [GREY, RED, BLUE, BLUE, RED, GREY], (owner, i) => stand(owner, i > 2)),
  box_xhyz_hong_001: { kit: 'hex-held', tint: RED },
  box_xhyz_lan_001: { kit: 'hex-held', tint: BLUE },
  box_xhyz_zhongli_001: { kit: 'hex-held', tint: GREY },
  icon_xhyz_qizhi_001: { kit: 'flag-red' },
  icon_xhyz_qizhi_002: { kit: 'flag-blue' },
  ...family('box_xhyz_tulongzhedi_', 1, [GREY, BLUE, RED], plate),
  txt_xhyz_jieshu_001: title('挑战结束', 84),
  icon_xhyz_hongfangjidi_001: base(true),
  icon_xhyz_lanfangjidi_001: base(false),
  ...family('icon_xhyz_shenshenglongcheng_', 1, OWNERS, castle),
  ...family('icon_xhyz_xiaoshenshenglongcheng_', 1, OWNERS, school),
  ...family('icon_xhyz_baoxiangkaiqi_', 1, ['wood', 'steel', 'gold', 'violet', 'azure'] as const, (front) => ({
    icon: 'open-treasure-chest',
    front,
    inlay: front === 'azure' ? 'gold' : 'ruby',
    size: 120,
  })),
  ...Object.fromEntries(sites().map((drawing, i) => [`icon_event_${i + 1}`, drawing])),
});

/** In the order of the pictures, which isn't that of the planets: steel, morning, shadow, flame, frost. */
const PLANET_COLORS = ['#cfae7c', '#ffd860', '#b07aff', '#ff8a4a', '#6ac0ff'];

/** Where somebody strong waits: light falls on him from above. */
const lair = (edge: string, light: string): Drawing => ({
  size: [64, 64],
  insets: [24, 20, 20, 20],
  art: `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" viewBox="0 0 64 64">
<defs><linearGradient id="face" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="#121a2c"/></linearGradient></defs>
<path d="M10 0H54L64 10V54L54 64H10L0 54V10z" fill="url(#face)"/>
<path d="M10.4 1H53.6L63 10.4V53.6L53.6 63H10.4L1 53.6V10.4z" fill="none" stroke="${edge}" stroke-opacity=".55" stroke-width="1.4"/>
<path d="M10 0H54L57 3H7z" fill="${edge}"/></svg>`,
});

/**
 * The planet plates get their number from numbered, counted from 1, while the key of the fallen
 * mark is a plain word. The two lairs differ only in the colours of edge and light.
 */
export const elementBoss = (): Pictures => ({
  ...Object.fromEntries(PLANET_COLORS.map((tint, i) => [`bg_ysboss_xingqiudi_${numbered(i + 1)}`, plate(tint)])),
  box_ysboss_shoulingdi_001: lair('#ffc36a', '#7c4a26'),
  box_ysboss_shoulingdi_002: lair('#a8bce0', '#35466a'),
  fallen: { icon: 'death-skull', front: 'ruby', size: 40 },
});

/**
 * Three runs of three, in the same order: the name of a gift, the line that praises it and its
 * ribbon belong together by their index. The longer lines are set at 36 instead of 64.
 */
export const firstCharge = (): Pictures => ({
  ...family('txt_sc_mz_', 1, ['首充好礼', '超值好礼', '至尊好礼'], (words) => title(words, 64)),
  ...family('txt_sc_dbt_', 1, ['一份心意，三天惊喜', '神兵相伴，所向披靡', '灯火不灭，荣耀加身'], (words) =>
    title(words, 36),
  ),
  ...family('icon_sc_dg_', 1, ['#ff6a5a', '#ffb040', '#b080ff'], (tint) => ({ kit: 'tag-ribbon', tint, grey: true })),
});

/**
 * Used for two runs in sevenDays, so the wording and order of the days stay alike in both.
 */
const DAYS = ['第一天', '第二天', '第三天', '第四天', '第五天', '第六天', '第七天'];

/**
 * The same seven days twice: from 1 in dull grey, from 11 as bright titles. So a day and its
 * bright twin are ten apart, and both are 34 high, which lets one replace the other without a jump
 * in height.
 */
export const sevenDays = (): Pictures => ({
  txt_qtdl_gg_001: title('登录四天送长剑', 56),
  txt_qtdl_gg_002: title('登录七天送长弓', 56),
  ...family('txt_qtdl_qd_', 1, DAYS, (words) => ({ words, height: 34, colors: ['#d3d8de', '#8f98a8'] })),
  ...family('txt_qtdl_qd_', 11, DAYS, (words) => title(words, 34)),
});

/**
 * Names are 56 high and slogans 32. The slogans are picked by index: 3 to 5 for the first three
 * plans, then 7, 9 and 11, each right after its name. Whoever inserts words in the middle must
 * adapt these indices too.
 */
export const investPlan = (): Pictures =>
  family(
    'txt_tzjh_',
    1,
    [
      '坐骑投资',
      '宠物投资',
      '远征投资',
      '养得越高，回报越多',
      '养得越大，回报越多',
      '走得越远，回报越多',
      '宝石投资',
      '颗颗有礼',
      '神器投资',
      '件件有礼',
      '异象投资',
      '层层有礼',
    ],
    (words, i) => title(words, [3, 4, 5, 7, 9, 11].includes(i) ? 32 : 56),
  );

export const directPurchase = (): Pictures => ({
  txt_title_1: title('超值直购', 52),
  txt_title_2: title('限时直购', 52),
  txt_title_3: title('尊享直购', 52),
});

/** Over the gifts of a carnival: what pays for them, their name, and what the carnival is about. */
export const giftBanners = (name: string, from: number, tint: string, toy: 'dice' | 'throwing_knife'): Pictures => {
  // Shared by the banner, its face and its rim, so that they cover each other exactly; the glow is
  // 10 narrower and 4 lower.
  const size = [440, 104] as const;
  // Diamonds come first and so take the number given as `from`; direct purchase takes the next
  // one.
  const kinds = [
    ['钻石好礼', 'currency-diamond'],
    ['直购好礼', 'func-gift'],
  ] as const;
  // The face comes first and the words last, so the lettering isn't hidden. Payment and toy stand
  // at -164 and 164, which leaves the middle to the words: at 76 wide they reach from 126 to 202,
  // within the half width of 220.
  return family(name, from, kinds, ([words, payment]) => ({
    size,
    layers: [
      { kit: 'card-face', size },
      { kit: 'lamp-glow', tint, grey: true, size: [430, 100] },
      { kit: 'card-rim', tint, size },
      { ...sign(payment, 76), x: -164 },
      { ...paint(ITEMS[toy]), size: 76, x: 164 },
      { words, height: 62 },
    ],
  }));
};

/**
 * The two banners take the numbers 7 and 8, clear of the 003 and 004 that slabs brings under the
 * same prefix.
 */
export const launch = (): Pictures => ({
  ...slabs(),
  ...giftBanners('bg_kfkh_', 7, '#ffb347', 'dice'),
  txt_kfkh_002: title('冒险商城', 56),
  box_kfkh_001: { kit: 'ribbon' },
});

export const physics = (): Pictures => ({
  txt_wlkh_xuanchuanyu_001: title('赛博商城', 56),
  box_wlkh_001: { kit: 'ribbon', hue: -90 },
});

/**
 * The index is the number of the festival in both sets of titles, so both follow when this order
 * changes.
 */
const FESTIVALS = ['蹄声灯会', '毛球灯会', '旧物灯会', '刻痕灯会', '亮石灯会', '择主灯会'];

export const festivalTitles = (): Pictures => family('txt_cchd_', 1, FESTIVALS, (words) => title(words, 56));

/**
 * The titles go in a second time under unpadded numbers, txt_cchd_1 to txt_cchd_6, with the same
 * words and height. The grounds of the places start at 2 here, not at 8 as in the arena.
 */
export const cycleAct = (): Pictures => ({
  ...family('list_cchd_', 2, PLACES, (ground) => ground),
  ...festivalTitles(),
  ...Object.fromEntries(FESTIVALS.map((words, i) => [`txt_cchd_${i + 1}`, title(words, 56)])),
});

export const team = (): Pictures => ({
  txt_zd_zuduimubiao_001: title('自由冒险', 44),
  txt_zd_zuduimubiao_004: title('组队秘境', 44),
  txt_zd_zuduimubiao_005: title('首领讨伐', 44),
});

/**
 * A tab has two pictures, steel and, with the ending _on, gold with ruby. The lands are doubled
 * before they are numbered: an even index is the land as it is, an odd one the land chosen. Snow
 * has the indices 4 and 5, so it becomes the pictures 5 and 6.
 */
export const bosses = (): Pictures => ({
  ...Object.fromEntries(
    ['minotaur', 'dragon-head'].flatMap((icon, i) => [
      [`icon_tab_${i + 1}`, { icon, front: 'steel', size: 44 } as const],
      [`icon_tab_${i + 1}_on`, { icon, front: 'gold', inlay: 'ruby', size: 44 } as const],
    ]),
  ),
  // The lands, each as it is and chosen.
  ...family(
    'icon_sl_ditu_',
    1,
    ['forest', 'desert', 'snow', 'cave', 'temple', 'dream'].flatMap((land) => [land, land]),
    (land, i) => landCard(land, i % 2 === 1),
  ),
  bg_sl_004: { kit: 'name-plate', tint: '#ff7a7a' },
});
