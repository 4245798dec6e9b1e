import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_Client_Const as Id } from '../../../src/config/newCfg/core/CFG_Client_Const';
import { RELIC_SKILL } from '../fight/move';
import { itemOfLook } from '../growth/looks';
import { THING } from '../items/things';
import { readJourney, share } from '../journey';
import { settings, table, upTo } from '../table';
import { boundDiamonds } from '../words';
import { SOUL_CLAIMS, SOUL_RETURNS } from './functions';

const { emAc_CanUseSkill } = gameProto.enum_def.ActorCondition;

/**
 * How near to somebody he offers a talk. A gate is broad: nobody needs to stand in it. And whoever is led to a person on
 * a pier stops up to a step before the end of his way.
 */
export const TALK_REACH = 240;

/** Constants by name. Times in milliseconds and lengths in pixels, if nothing else is said. */
export const GLOBALS = {
  move_ms: 200,
  skill_cd: 300,
  lock_target_duration: 20000,
  lock_target_max_distance: 1000,
  show_dead_tips_time: 1000,
  pre_ride_time: 1000,
  pickup_distance: 320,
  building_distance: TALK_REACH,
  // Seconds. Without the first no mail is listed.
  mail_live_time: 604800,
  boss_after_born_banner: 60,
  max_mail: 100,
  max_friend: 50,
  talk_message_max: 50,
  free_relive_times: 3,
  free_relive_max: 10,
  // Grades.
  fuwen_max_quality: 10,
  auto_equip_quality_limit: 8,
  // 1/10000.
  random_talk1: 3000,
  random_talk2: 3000,
  soulcar_boss_funId1: SOUL_CLAIMS,
  soulcar_boss_funId2: SOUL_RETURNS,
} as const satisfies Readonly<Record<string, number>>;

/** Where extra weapons float around the hero, in pixels: a half circle behind him. */
const around = (weapons: number) =>
  upTo(weapons).map((place) => {
    const angle = (Math.PI * place) / (weapons + 1);
    return { x: Math.round(-100 * Math.cos(angle)), y: Math.round(60 + 70 * Math.sin(angle)) };
  });
const WEAPONS = upTo(17);
const lowQualities = (most: number) =>
  [0, 1, 2].map((bagType) => ({ bagType, quaArr: upTo(most + 1).map((quality) => quality - 1) }));

const CLIENT: Readonly<Record<Id, unknown>> = {
  [Id.auto_rec]: lowQualities(5),
  [Id.rec_data]: lowQualities(5),
  [Id.boss_ready_fb]: [101],
  [Id.weaponBulletIcon]: WEAPONS.map((kind) => `icon_b${kind}`),
  [Id.weaponBulletIconBg]: WEAPONS.map((kind) => `icon_b${kind}_bg`),
  [Id.multi_weapon_1]: around(1),
  [Id.multi_weapon_2]: around(2),
  [Id.multi_weapon_3]: around(3),
  [Id.multi_weapon_4]: around(4),
  [Id.multi_weapon_5]: around(5),
  [Id.multi_weapon_6]: around(6),
  [Id.lockDirTime]: 400,
  [Id.auto_attack_rank]: [3, 2, 1],
  [Id.auto_attack_search_range]: 850,
  [Id.auto_attack_select_range]: 600,
  [Id.ult_skill_effect]: 'cut_in_${heroId}#7',
  [Id.attach_radius]: 80,
  // The looks that wake these speeds.
  [Id.attach_rate_item_2]: { id: itemOfLook(55), type: 1002 },
  [Id.attach_rate_item_3]: { id: itemOfLook(56), type: 1002 },
  [Id.attach_autoAttack_item]: { id: THING.autoCard, type: 1002 },
  [Id.attach_rate_dress_2]: 55,
  [Id.attach_rate_dress_3]: 56,
  [Id.recycleTipsLv]: 30,
  [Id.OpenDayShow]: [THING.weaponTicket, THING.skillPage, THING.heroBadge].map((id) => ({ id, type: 1002 })),
  [Id.mainui_state_effect]: 'soulLost',
  [Id.mainui_state_effect2]: 'soulTaken',
};

/** Free draws a day, for one who has all kinds of them. */
const drawsOf = (ticket: string): number => share('draws', ticket, 1, 100);

/** It opens more cells of the two bags for a day. */
export const ABYSS_AD = 9;

/** It donates to the guild. */
export const GUILD_AD = 13;

/** Advertisements that pay, with how often a day. The numbers stand in the code. */
const ads: readonly RowOf<'CFG_ADSConfig'>[] = (
  [
    [4, '技能领悟', drawsOf('skillPage')],
    [5, '武器召唤', drawsOf('weaponTicket')],
    [6, '藏品祈愿', drawsOf('collectionTicket')],
    [7, '宠物刷新', 5],
    [8, '神奇魔药', 2],
    [ABYSS_AD, '深渊背包', 1],
    [10, '神秘商店刷新', 3],
    [11, '神器召唤', drawsOf('artifactTicket')],
    [12, '每日礼物', 1],
    [GUILD_AD, '公会捐献', 1],
  ] as const
).map(([id, name, limit_times]) => ({ id, name, cd: 30, limit_type: 1, limit_times }));

export const constants = [
  table(
    'CFG_GlobalDefine',
    Object.entries(GLOBALS).map(([keyCol, valueCol], i) => ({ id: i + 1, keyCol, valueCol })),
  ),
  settings('CFG_GlobalTable', {
    relive_consumes: [10, 20, 30, 50].map(boundDiamonds),
    trigger_condition: [{ type: emAc_CanUseSkill, value: RELIC_SKILL }],
  }),
  table(
    'CFG_Client',
    Object.entries(CLIENT).map(([id, value]) => ({ id: Number(id), value })),
  ),
  table(
    'CFG_LevelInfo',
    readJourney('levels').map(({ level, exp }) => ({ id: Number(level), exp: Number(exp) })),
  ),
  table('CFG_ADSConfig', ads),
];
