import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { gradeTitle, namePlate } from './grades';
import { family, GRADE_COLORS, litSign, numbered, type Pictures, plate, QUALITIES, sign, silhouette } from './pieces';
import { SIGNS, type SignName } from './signs';
import { ARMOUR, paintThing, WEAPONS } from './things';

/** Large and seldom shown: pictures of their own, so that the atlas has room for what stands on every screen. */
export const ALONE =
  /^(backdrop-|logo|lamp-|blow-ring|spark|card-back|versus|pedestal|flag-cloth|flag-trim|stamp|joystick-base|minimap-frame|guide-ring|skill-cancel|skill-face-attack|skill-ring-attack|marker-lamp|hex-)/;

export const KIT: readonly string[] = readdirSync(join(import.meta.dirname, 'kit'))
  .filter((file) => file.endsWith('.svg'))
  .map((file) => file.slice(0, -'.svg'.length))
  .sort();

/** Tabs at the side of a window show the same picture in both states; the lamp on the tab tells which one is open. */
const TABS: Readonly<Record<string, SignName>> = {
  tap_common_ionc_001: 'func-recharge',
  tap_common_ionc_002: 'func-shop',
  tap_common_ionc_003: 'func-gift',
  tap_common_ionc_004: 'func-month-card',
  tap_common_ionc_005: 'func-abyss',
  tap_common_ionc_006: 'func-rebate',
  tap_common_ionc_007: 'func-rank',
  tap_common_ionc_015: 'func-carnival',
  tap_common_ionc_016: 'func-gift',
  tap_common_ionc_017: 'func-dice',
  tap_common_ionc_018: 'func-shop',
  tap_common_ionc_019: 'currency-diamond',
  tap_common_ionc_020: 'func-gift',
  tap_common_ionc_021: 'func-target',
  tap_common_ionc_022: 'func-shop',
  tap_common_ionc_023: 'currency-diamond',
  tap_common_ionc_024: 'func-gift',
  tap_common_ionc_025: 'func-recharge',
  tap_common_ionc_026: 'func-carnival',
};

/** Of the tabs whose icon is lit while they are chosen: the number of the plain one, and of the other. */
const LIT_TABS: readonly (readonly [plain: number, chosen: number, sign: SignName])[] = [
  [1, 2, 'func-talent'],
  [3, 4, 'func-collection'],
  [15, 16, 'func-rebate'],
  [17, 18, 'func-boss'],
  [20, 21, 'func-gem'],
  [23, 22, 'func-gather'],
  [24, 25, 'func-artifact'],
  [26, 27, 'func-relic'],
  [28, 29, 'func-place'],
  [30, 31, 'func-expedition'],
  [32, 33, 'func-emblem'],
];

/** What people at a post do for the player, by the number of their sign. */
const SERVICES: readonly SignName[] = [
  'func-hero',
  'func-chat',
  'func-location',
  'func-task',
  'func-shop',
  'func-gather',
  'func-boss',
  'func-forge',
  'func-element',
  'func-chat',
  'func-skill',
  'func-bag',
  'func-guild',
  'func-abyss',
  'func-pet',
  'func-notice',
  'func-gem',
  'func-pet',
  'func-auction',
  'func-gift',
];

const SUITS = ['ember', 'azure', 'violet', 'gold', 'jade', 'ruby', 'frost'] as const;
const RELICS = ['jeweled-chalice', 'crystal-ball', 'totem-mask', 'hunting-horn', 'mirror-mirror', 'pocket-watch'];

/** What only other pictures and other atlases are made of. */
const PARTS = ['grade-head'];
const ELSEWHERE: readonly string[] = [
  ...['func-secret-realm', 'func-expedition', 'func-carnival', 'func-rune', 'func-summon', 'func-recycle'],
  ...['func-account', 'func-download', 'func-repair', 'func-prayer', 'func-rebate'],
];

/** The frames of the kit under their own names, and what else the screens ask the common atlas for. */
export function common(): Pictures {
  return {
    ...Object.fromEntries(
      KIT.filter((name) => !ALONE.test(name) && !PARTS.includes(name)).map((kit) => [kit, { kit }]),
    ),
    ...Object.fromEntries(
      (Object.keys(SIGNS) as SignName[])
        .filter((name) => !ELSEWHERE.includes(name))
        .map((name) => [name, sign(name, 36)]),
    ),
    ...Object.fromEntries(Object.entries(TABS).map(([name, picture]) => [name, sign(picture, 36)])),
    ...Object.fromEntries(
      LIT_TABS.flatMap(([plain, chosen, name]) => [
        [`tap_common_ionc2_${numbered(plain)}`, sign(name, 36)],
        [`tap_common_ionc2_${numbered(chosen)}`, litSign(name, 36)],
      ]),
    ),

    // Title bar and buttons.
    box_common_002: { kit: 'title-plate' },
    ...family('box_cchd_', 1, Array.from({ length: 6 }), () => ({ kit: 'title-plate' })),
    box_lhqd_003: { kit: 'title-plate' },
    box_wlkh_biaotidi_001: { kit: 'title-plate' },
    btn_common_001: { kit: 'button-back' },
    btn_wlkh_fanhuianniu_001: { kit: 'button-back' },
    btn_wlkh_xiangqinganniu_001: { kit: 'button-help' },
    btn_lhqd_002: { kit: 'button-help' },
    btn_common_002: { kit: 'button-help' },
    btn_common_014: { kit: 'button-plain' },
    btn_common_017: { kit: 'button-gold' },
    btn_common_030: { kit: 'button-add' },
    btn_common_051: { kit: 'badge-plate' },
    btn_common_053: { kit: 'arrow-down', tint: '#a9b4c9', grey: true },
    btn_common_054: { kit: 'arrow-down', tint: '#40ff90', grey: true },
    list_common_001: { kit: 'row' },
    list_common_003: { kit: 'row-selected' },

    // Attributes, elements, kinds of skills.
    icon_common_001: { icon: 'crossed-swords', front: 'steel', size: 32 },
    icon_common_002: { icon: 'checked-shield', front: 'azure', inlay: 'frost', size: 32 },
    icon_common_003: { icon: 'hearts', front: 'ruby', size: 32 },
    icon_common_005: { icon: 'broadsword', front: 'steel', inlay: 'ember', size: 32 },
    icon_common_007: { icon: 'breastplate', front: 'steel', size: 32 },
    icon_common_009: { icon: 'jeweled-chalice', front: 'gold', size: 32 },
    icon_common_015: sign('type-frost', 36),
    icon_common_016: sign('type-fire', 36),
    icon_common_017: sign('type-physical', 36),
    icon_common_018: sign('type-holy', 36),
    icon_common_019: sign('type-dark', 36),
    icon_common_039: { icon: 'relic-blade', front: 'steel', inlay: 'gold', size: 32 },
    icon_common_040: { icon: 'burning-meteor', front: 'ember', inlay: 'gold', size: 32 },
    icon_common_041: { icon: 'magic-shield', front: 'azure', inlay: 'frost', size: 32 },
    icon_common_042: { icon: 'eagle-emblem', front: 'ember', inlay: 'gold', size: 32 },

    // Marks.
    icon_common_026: { kit: 'tag-ribbon' },
    icon_common_122: { kit: 'tag-ribbon', tint: '#ffd060' },
    icon_common_029: { kit: 'arrow-better' },
    icon_common_030: { kit: 'arrow-better', tint: '#ff5050', turn: 180, grey: true },
    icon_common_bq_93: { kit: 'arrow-better-locked' },
    icon_common_035: plate('#c4813c'),
    icon_common_036: { kit: 'badge-plate' },
    icon_common_037: { kit: 'mark-lock' },
    icon_common_108: { kit: 'badge-plate', tint: '#7fe8ff' },
    icon_common_109: { kit: 'badge-plate', tint: '#c8a0ff' },
    icon_common_110: { kit: 'badge-plate' },
    icon_common_128: plate('#6f86b5'),
    icon_tips_023: { kit: 'tag-ribbon', tint: '#ffb050', grey: true },
    icon_tips_024: { kit: 'tag-ribbon', tint: '#58d68a', grey: true },

    // Weapons from number 64 on: all, then each kind.
    icon_common_064: { icon: 'crossed-swords', front: 'steel', size: 32 },
    ...family('icon_common_', 65, WEAPONS, (kind) => ({ ...paintThing({ kind }), size: 32 })),

    // Slots of the worn pieces: white, for the screen to tint.
    icon_bb_000: silhouette('broadsword'),
    ...family('icon_bb_', 1, ARMOUR, (kind) => silhouette(paintThing({ kind, grade: 5 }).icon)),
    ...family('icon_bb_', 10, RELICS, silhouette),
    ...family('icon_bb_yw_', 10, SUITS.slice(0, 6), (front) => ({ icon: 'rune-stone', front, size: 32 })),

    icon_common_suiji_001: { icon: 'card-random', front: 'paper', size: 32 },
    // Suits of armour, then those of relics, by their numbers.
    icon_suit_1: { icon: 'sunrise', front: 'gold', inlay: 'ember', size: 32 },
    icon_suit_2: { icon: 'moon', front: 'azure', inlay: 'frost', size: 32 },
    icon_suit_3: { icon: 'old-lantern', front: 'ember', inlay: 'gold', size: 32 },
    icon_suit_4: { icon: 'wingfoot', front: 'jade', size: 32 },
    ...Object.fromEntries(
      SUITS.map((front, i) => [`icon_suit_${i + 11}`, { icon: 'heraldic-sun', front, size: 32 } as const]),
    ),
    ...family('icon_npc_', 1, SERVICES, (name) => sign(name, 36)),

    // Heads of cards and slots in the colours of the grades.
    ...family('box_common_', 45, QUALITIES, (_, quality) => namePlate(quality)),
    box_tips_016: { kit: 'cell-hex', size: [30, 33] },
    ...Object.fromEntries(
      ['28', '29', '030', '015', '032', '031', '033', '034', '035', '036'].map((number, i) => [
        `box_tips_${number}`,
        { kit: 'cell-hex-grade', tint: GRADE_COLORS[i]!, size: [30, 33] },
      ]),
    ),
    ...family('txt_jncj_', 0, GRADE_COLORS.slice(1), (_, i) => gradeTitle(i + 2, 40)),
  };
}
