// biome-ignore-all format: a skill is read as three lines: what it costs, what it says, what it does

import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { CostList } from '../../../src/config/struct/cells';
import type { SkillIcon } from '../../art/look/icons';
import { Prop, some } from '../words';
import {
  aid,
  blast,
  burst,
  chain,
  circle,
  curse,
  type Deeds,
  dash,
  fan,
  field,
  flurry,
  lane,
  orbit,
  perform,
  rain,
  shoot,
  strike,
} from './deeds';

export type Skill = RowOf<'CFG_Skill_Int'>;

export const PHYSICAL = 1;
export const FIRE = 2;
export const ICE = 3;
export const HOLY = 4;
export const DARK = 5;

/** Slots of the skill bar. */
const BASIC = 1;
const CORE = 2;
const TACTICAL = 3;
const FINISHING = 4;

/** Who has a skill. */
const NORMAL_ATTACK = 1;
const OTHERS = 2;
const BOOK = 3;

/** Clips of a hero: how long they take and when the blow lands. */
const CLIPS = {
  attack1: { time: 600, blow: 280 },
  attack2: { time: 530, blow: 240 },
  attack3: { time: 930, blow: 460 },
} as const;

/** What the last picture of a skill takes to fade, in milliseconds. */
const FADING = 500;

interface Move {
  readonly name: string;
  readonly icon?: SkillIcon | 'skill_icon_1005';
  /** {0} is the damage or healing in percent. */
  readonly desc: string;
  readonly percent?: number;
  readonly quality?: number;
  readonly cooldown?: number;
  readonly mana?: number;
  readonly range?: number;
  readonly clip?: keyof typeof CLIPS;
  readonly deeds: Deeds;
  readonly more?: Partial<Skill>;
}

function skill(id: number, damageType: number, slot: number, owner: number, move: Move): Skill {
  const { name, icon = '', desc, percent = 100, quality = 1, cooldown = 0, mana = 0, range = 320, more } = move;
  const clip = move.clip ?? 'attack1';
  const { time, blow } = CLIPS[clip];
  const isNormal = owner === NORMAL_ATTACK;
  const { ids, end } = perform(id, damageType, blow, move.deeds);
  const consume: CostList = mana ? [some(Prop.CREATURE_MP, mana)] : [];
  return {
    id,
    level: 1,
    name,
    icon,
    desc,
    grow_desc: { 1: percent },
    tag: [],
    skillFarType: owner,
    skillSonType: slot,
    attsType: damageType,
    ex_id: 0,
    before_id: 0,
    star: 0,
    skillPiece: 0,
    quality,
    weapon_id: 0,
    consume,
    effectList: ids,
    atkRange: range,
    charge: '',
    chargeEffect: '',
    chargeModel: '',
    chargeAnimationName: '',
    skillAnimationName: clip,
    raiseHandTime: 0,
    actionTime: time,
    skillTime: Math.max(time, end + FADING),
    disableMoveTime: blow,
    cdTime: cooldown,
    fb_cd: 0,
    // The next swing of a weapon waits for most of this one; after a skill, the blow is enough.
    orSkill: isNormal ? Math.round(time * 0.8) : blow,
    orFinish: 0,
    orCd: 0,
    auto_use: 1,
    ignore_denyuse: 0,
    preSelectType: 0,
    replaceIcon: 0,
    stillExcute: 0,
    guide: 0,
    attrs: [],
    fb_use_limit: 0,
    fuben_limit: [],
    lockTarget: 0,
    selectPoint: 0,
    passiveDir: 0,
    indicator: { type: 0, val1: 0, val2: 0 },
    indicatorTexture: '',
    hideIcon: 0,
    ...more,
  };
}

/** Aimed at a place: the player sees the circle before the cast. */
const aimedAt = (radius: number): Partial<Skill> => ({
  selectPoint: radius,
  indicator: { type: 1, val1: radius, val2: 0 },
});
/** Aimed along a lane. */
const along = (width: number, length: number): Partial<Skill> => ({ indicator: { type: 2, val1: width, val2: length } });
const forFriends: Partial<Skill> = { preSelectType: 2 };

/** The skills that the player collects: eight of each damage type, two for each slot. */
const BOOKS: Readonly<Record<number, readonly (Move & { readonly slot: number })[]>> = {
  [PHYSICAL]: [
    {
      slot: BASIC, name: '灯刃斩', icon: 'slash', quality: 2, percent: 140, cooldown: 2500, mana: 10, range: 200,
      desc: '挥出一道弧光，对前方敌人造成{0}%伤害。',
      deeds: [strike(fan(140, 220), { self: 'slash#1#1#1' })],
    },
    {
      slot: BASIC, name: '三连爪', icon: 'claws', quality: 3, percent: 60, cooldown: 3000, mana: 12, range: 160,
      desc: '像小猫一样连抓三下，每下造成{0}%伤害。',
      deeds: [flurry(fan(100, 180), 3, 400, { self: 'slash#1#1#1' })],
    },
    {
      slot: TACTICAL, name: '回旋镖', icon: 'boomerang', quality: 3, percent: 110, cooldown: 5000, mana: 18, range: 500, clip: 'attack2',
      desc: '掷出会飞回来的回旋镖，来去各造成{0}%伤害。',
      deeds: [shoot({ flight: 'boomerang', speed: 800, range: 500 })], more: along(60, 500),
    },
    {
      slot: TACTICAL, name: '战吼', icon: 'war_cry', quality: 4, percent: 15, cooldown: 15000, mana: 20, clip: 'attack3',
      desc: '大吼一声，附近同伴的攻击提高{0}%，持续8秒。',
      deeds: [aid(300, { self: 'steel_cast#4#0#2' })], more: forFriends,
    },
    {
      slot: CORE, name: '裂地击', icon: 'quake', quality: 5, percent: 320, cooldown: 9000, mana: 35, range: 220, clip: 'attack3',
      desc: '猛击地面，震裂周围的大地，造成{0}%伤害。',
      deeds: [strike(circle(240), { self: 'quake#4#0#2', sound: 'earth', shake: 1 })],
    },
    {
      slot: CORE, name: '剑刃风暴', icon: 'blade_storm', quality: 6, percent: 80, cooldown: 10000, mana: 40, range: 200, clip: 'attack3',
      desc: '旋转起来！两秒内六次斩击周围敌人，每次{0}%伤害。',
      deeds: [flurry(circle(210), 6, 2000, { self: 'slash#3#0#1', sound: 'wind' })],
    },
    {
      slot: FINISHING, name: '箭雨', icon: 'arrow_rain', quality: 7, percent: 150, cooldown: 18000, mana: 60, range: 400, clip: 'attack2',
      desc: '八支巨箭从天而降，每支造成{0}%伤害。',
      deeds: [rain(8, [700, 420], { target: 'explosion#6#0#2', sound: 'arrow' })],
    },
    {
      slot: FINISHING, name: '万剑归灯', icon: 'sword_rain', quality: 8, percent: 180, cooldown: 20000, mana: 70, range: 450, clip: 'attack3',
      desc: '十二柄光剑循着灯火落下，每柄造成{0}%伤害。',
      deeds: [rain(12, [900, 500], { target: 'quake#6#0#2', shake: 1 })],
    },
  ],
  [FIRE]: [
    {
      slot: BASIC, name: '火球术', icon: 'fire_ball', quality: 2, percent: 130, cooldown: 2500, mana: 12, range: 600, clip: 'attack2',
      desc: '抛出一颗圆滚滚的火球，造成{0}%火焰伤害。',
      deeds: [shoot({}, [burst(90, { target: 'explosion#6#0#1' })])], more: along(60, 600),
    },
    {
      slot: BASIC, name: '烈焰波', icon: 'fire_wave', quality: 3, percent: 150, cooldown: 3500, mana: 15, range: 360,
      desc: '推出一道热浪，对直线上的敌人造成{0}%火焰伤害。',
      deeds: [strike(lane(140, 380), { self: 'beam#1#1#1' })], more: along(140, 380),
    },
    {
      slot: TACTICAL, name: '烈焰冲锋', icon: 'fire_dash', quality: 3, percent: 160, cooldown: 6000, mana: 20, range: 320,
      desc: '化作一团火向前冲去，落点处爆炸，造成{0}%火焰伤害。',
      deeds: [dash(320, 260), strike(circle(150), { self: 'explosion#1#0#1' })], more: along(100, 320),
    },
    {
      slot: TACTICAL, name: '火焰之地', icon: 'fire_zone', quality: 4, percent: 45, cooldown: 9000, mana: 25, range: 420, clip: 'attack3',
      desc: '点燃一片地面，四秒内每半秒造成{0}%火焰伤害。',
      deeds: [field(160, 4000, 500, [burst(40, { target: 'fire_cast#4#0#2' })])], more: aimedAt(160),
    },
    {
      slot: CORE, name: '焰环', icon: 'fire_ring', quality: 5, percent: 90, cooldown: 12000, mana: 40, clip: 'attack3',
      desc: '五团火焰绕身旋转六秒，碰到的敌人受到{0}%火焰伤害。',
      deeds: [orbit(5, 150, 6000)],
    },
    {
      slot: CORE, name: '火鸟', icon: 'fire_bird', quality: 6, percent: 170, cooldown: 10000, mana: 42, range: 650, clip: 'attack2',
      desc: '放飞三只火鸟，它们会自己找到敌人，每只造成{0}%火焰伤害。',
      deeds: [shoot({ count: 3, spread: 25, flight: 'homing', speed: 520 }, [burst(80, { target: 'explosion#6#0#1' })])],
    },
    {
      slot: FINISHING, name: '陨星', icon: 'meteor', quality: 7, percent: 620, cooldown: 18000, mana: 65, range: 520, clip: 'attack3',
      desc: '唤来一颗迷路的星星，砸在目标处，造成{0}%火焰伤害。',
      deeds: [blast(220, 900, { target: 'meteor#6#0#2', sound: 'explosion_big', shake: 1 })], more: aimedAt(220),
    },
    {
      slot: FINISHING, name: '火山', icon: 'volcano', quality: 8, percent: 210, cooldown: 22000, mana: 75, range: 420, clip: 'attack3',
      desc: '大地喷出十团岩浆，每团造成{0}%火焰伤害。',
      deeds: [rain(10, [800, 480], { target: 'explosion#6#0#2', sound: 'explosion', shake: 1 })],
    },
  ],
  [ICE]: [
    {
      slot: BASIC, name: '冰锥术', icon: 'ice_bolt', quality: 2, percent: 120, cooldown: 2200, mana: 11, range: 620, clip: 'attack2',
      desc: '射出一枚尖尖的冰锥，造成{0}%寒冰伤害。',
      deeds: [shoot({ speed: 1100, range: 620 })], more: along(40, 620),
    },
    {
      slot: BASIC, name: '寒冰矛', icon: 'ice_spear', quality: 3, percent: 110, cooldown: 3200, mana: 15, range: 640, clip: 'attack2',
      desc: '冰矛贯穿一条直线上的敌人，造成{0}%寒冰伤害。',
      deeds: [shoot({ speed: 1000, range: 640, pierces: true })], more: along(50, 640),
    },
    {
      slot: TACTICAL, name: '霜环', icon: 'frost_ring', quality: 3, percent: 130, cooldown: 8000, mana: 22, range: 220,
      desc: '霜从脚下漫开，造成{0}%寒冰伤害，并让敌人慢下来。',
      deeds: [strike(circle(230), { self: 'frost_cast#4#0#2' }), curse(circle(230))],
    },
    {
      slot: TACTICAL, name: '冰盾', icon: 'ice_shield', quality: 4, percent: 20, cooldown: 14000, mana: 25, clip: 'attack3',
      desc: '凝出冰盾，吸收相当于最大生命{0}%的伤害。',
      deeds: [aid(60, { self: 'frost_cast#4#0#2', sound: 'shield' })], more: { preSelectType: 1 },
    },
    {
      slot: CORE, name: '冰封球', icon: 'frozen_orb', quality: 5, percent: 190, cooldown: 9000, mana: 36, range: 560, clip: 'attack2',
      desc: '缓缓滚动的冰球，每个碰到它的敌人受到{0}%寒冰伤害并散出寒气。',
      deeds: [shoot({ speed: 320, range: 560, pierces: true }, [burst(110)])], more: along(80, 560),
    },
    {
      slot: CORE, name: '雪旋风', icon: 'whirlwind', quality: 6, percent: 75, cooldown: 11000, mana: 40, range: 420, clip: 'attack3',
      desc: '雪花卷成旋风，四秒内八次造成{0}%寒冰伤害。',
      deeds: [field(190, 4000, 500, [burst(40, { target: 'blizzard#6#0#2', sound: 'wind' })])], more: aimedAt(190),
    },
    {
      slot: FINISHING, name: '冰锥林', icon: 'icicles', quality: 7, percent: 170, cooldown: 18000, mana: 62, range: 420, clip: 'attack3',
      desc: '九根冰锥破土而出，每根造成{0}%寒冰伤害。',
      deeds: [rain(9, [760, 460], { target: 'frost_cast#6#0#2', shake: 1 })],
    },
    {
      slot: FINISHING, name: '暴风雪', icon: 'snow', quality: 9, percent: 95, cooldown: 24000, mana: 80, range: 500, clip: 'attack3',
      desc: '把冬天请到这里来，五秒内十次造成{0}%寒冰伤害。',
      deeds: [flurry(circle(380), 10, 5000, { self: 'blizzard#6#0#2' })],
    },
  ],
  [HOLY]: [
    {
      slot: BASIC, name: '晨曦之光', icon: 'sun_beams', quality: 2, percent: 135, cooldown: 2800, mana: 12, range: 420, clip: 'attack2',
      desc: '一束晨光照亮前方，造成{0}%神圣伤害。',
      deeds: [strike(lane(90, 440), { self: 'beam#1#1#1' })], more: along(90, 440),
    },
    {
      slot: BASIC, name: '惊雷', icon: 'thunder', quality: 3, percent: 165, cooldown: 3600, mana: 16, range: 480, clip: 'attack3',
      desc: '在目标头顶敲响一记雷，造成{0}%神圣伤害。',
      deeds: [blast(110, 0, { target: 'holy_cast#6#0#2', sound: 'thunder' })], more: aimedAt(110),
    },
    {
      slot: TACTICAL, name: '治愈微光', icon: 'heal', quality: 3, percent: 25, cooldown: 10000, mana: 28, clip: 'attack3',
      desc: '温柔的光落在同伴身上，恢复最大生命的{0}%。',
      deeds: [aid(320, { self: 'heal#4#0#2', sound: 'heal' })], more: forFriends,
    },
    {
      slot: TACTICAL, name: '圣光护盾', icon: 'shield', quality: 5, percent: 18, cooldown: 15000, mana: 30, clip: 'attack3',
      desc: '为附近同伴罩上护盾，吸收最大生命{0}%的伤害。',
      deeds: [aid(320, { self: 'holy_cast#4#0#2', sound: 'shield' })], more: forFriends,
    },
    {
      slot: CORE, name: '连锁闪电', icon: 'chain_lightning', quality: 5, percent: 180, cooldown: 8000, mana: 34, range: 460, clip: 'attack2',
      desc: '闪电在五个敌人之间跳来跳去，每次造成{0}%神圣伤害。',
      deeds: [chain(260, 4)],
    },
    {
      slot: CORE, name: '审判之剑', icon: 'judgement', quality: 6, percent: 360, cooldown: 10000, mana: 42, range: 420, clip: 'attack3',
      desc: '长着翅膀的光剑落下，造成{0}%神圣伤害。',
      deeds: [blast(150, 500, { target: 'meteor#6#0#2', sound: 'light', shake: 1 })], more: aimedAt(150),
    },
    {
      slot: FINISHING, name: '星落', icon: 'star_fall', quality: 8, percent: 190, cooldown: 20000, mana: 70, range: 460, clip: 'attack3',
      desc: '十颗星星一起许愿，每颗造成{0}%神圣伤害。',
      deeds: [rain(10, [860, 500], { target: 'meteor#6#0#2', shake: 1 })],
    },
    {
      slot: FINISHING, name: '守护天使', icon: 'angel', quality: 9, percent: 60, cooldown: 30000, mana: 85, clip: 'attack3',
      desc: '天使张开翅膀，恢复所有同伴{0}%的生命，并灼伤敌人。',
      deeds: [aid(460, { self: 'heal#4#0#2', sound: 'heal' }), strike(circle(380), { self: 'holy_cast#4#0#2' })],
    },
  ],
  [DARK]: [
    {
      slot: BASIC, name: '骷髅飞弹', icon: 'skull_bolt', quality: 2, percent: 70, cooldown: 2600, mana: 12, range: 560, clip: 'attack2',
      desc: '三颗爱笑的骷髅飞出去，每颗造成{0}%暗影伤害。',
      deeds: [shoot({ count: 3, spread: 15, speed: 760, range: 560 })], more: along(60, 560),
    },
    {
      slot: BASIC, name: '镰月', icon: 'scythe', quality: 3, percent: 155, cooldown: 3200, mana: 14, range: 220,
      desc: '像收割月光一样挥动镰刀，造成{0}%暗影伤害。',
      deeds: [strike(fan(200, 240), { self: 'slash#1#1#1' })],
    },
    {
      slot: TACTICAL, name: '影门', icon: 'portal', quality: 4, percent: 140, cooldown: 7000, mana: 22, range: 360,
      desc: '从影子里穿过去，落地时造成{0}%暗影伤害。',
      deeds: [dash(360, 120), strike(circle(140), { self: 'dark_cast#4#0#2' })], more: along(90, 360),
    },
    {
      slot: TACTICAL, name: '荆棘缠绕', icon: 'thorns', quality: 4, percent: 90, cooldown: 9000, mana: 24, range: 300, clip: 'attack3',
      desc: '荆棘抓住周围敌人的脚，造成{0}%暗影伤害，并使其无法移动。',
      deeds: [strike(circle(260), { self: 'dark_cast#4#0#2' }), curse(circle(260))],
    },
    {
      slot: CORE, name: '毒雾', icon: 'poison_cloud', quality: 5, percent: 55, cooldown: 10000, mana: 35, range: 440, clip: 'attack3',
      desc: '一团闻起来像旧袜子的雾，五秒内每半秒造成{0}%暗影伤害。',
      deeds: [field(180, 5000, 500, [burst(40, { target: 'dark_cast#4#0#2', sound: 'poison' })])], more: aimedAt(180),
    },
    {
      slot: CORE, name: '暗影之握', icon: 'shadow_grasp', quality: 6, percent: 340, cooldown: 11000, mana: 42, range: 440, clip: 'attack3',
      desc: '影子里伸出一只大手，造成{0}%暗影伤害。',
      deeds: [blast(160, 600, { target: 'summon#4#0#2', shake: 1 })], more: aimedAt(160),
    },
    {
      slot: FINISHING, name: '星辰漩涡', icon: 'star_swirl', quality: 8, percent: 85, cooldown: 20000, mana: 72, range: 480, clip: 'attack3',
      desc: '夜空在脚下旋转，四秒内十次造成{0}%暗影伤害。',
      deeds: [flurry(circle(320), 10, 4000, { self: 'summon#4#0#2', sound: 'wind' })],
    },
    {
      slot: FINISHING, name: '月蚀', icon: 'eclipse', quality: 10, percent: 780, cooldown: 26000, mana: 90, range: 560, clip: 'attack3',
      desc: '月亮闭上眼睛的一刻，对广大范围造成{0}%暗影伤害。',
      deeds: [blast(340, 1200, { target: 'explosion#6#0#2', sound: 'explosion_big', shake: 1 })], more: aimedAt(340),
    },
  ],
};

const FIRST = 201;
/** The advanced form of a skill, which a weapon awakens, has an id so much higher. */
const AWAKENED = 1000;
/** Ladders of stars, one for each slot. */
const ladderOf = (slot: number): number => slot;

const book: readonly Skill[] = Object.entries(BOOKS)
  .flatMap(([damageType, moves]) => moves.map((move) => [Number(damageType), move] as const))
  .map(([damageType, move], i) =>
    skill(FIRST + i, damageType, move.slot, BOOK, {
      ...move,
      more: {
        ...move.more,
        ex_id: FIRST + i + AWAKENED,
        star: ladderOf(move.slot),
        skillPiece: Prop.SkillPiece1 + i,
        tag: [['物理', '火焰', '寒冰', '神圣', '暗影'][damageType - 1]!],
      },
    }),
  );

/** What an awakened skill does better. */
const awakened: readonly Skill[] = book.map((row) => ({
  ...row,
  id: row.id + AWAKENED,
  name: `${row.name}·觉醒`,
  ex_id: 0,
  before_id: row.id,
  skillFarType: OTHERS,
  grow_desc: Object.fromEntries(Object.entries(row.grow_desc).map(([key, value]) => [key, Math.round(value * 1.3)])),
  cdTime: Math.round(row.cdTime * 0.8),
}));

/** The skills of a damage type that a weapon awakens, in the order of the slots: basic, tactical, core, finishing. */
export const awakenedBy = (damageType: number): readonly number[] =>
  [BASIC, TACTICAL, CORE, FINISHING].map(
    (slot) => book.find((row) => row.attsType === damageType && row.skillSonType === slot)!.id,
  );

/** What a weapon does at each tap, one after another, by how it is held. */
/** Attacks that reach so far are thrown or shot. */
const FAR = 400;
const swing = (id: number, name: string, clip: keyof typeof CLIPS, deeds: Deeds, range = 150, more?: Partial<Skill>) =>
  skill(id, 0, BASIC, NORMAL_ATTACK, {
    name, icon: range < FAR ? 'slash' : 'arrow_rain', desc: '普通攻击', clip, deeds, range, more,
  });
const loaded: Partial<Skill> = { consume: [some(Prop.Bullet, 1)] };

const attacks: readonly Skill[] = [
  swing(101, '横斩', 'attack1', [strike(fan(130, 170), { self: 'slash#1#1#1' })]),
  swing(102, '突刺', 'attack2', [strike(lane(70, 190), {})], 170),
  swing(103, '劈斩', 'attack3', [strike(fan(90, 190), { self: 'slash#1#1#1', shake: 1 })]),
  swing(111, '重击', 'attack3', [strike(circle(170), { sound: 'swing_heavy', shake: 1 })]),
  swing(121, '直刺', 'attack2', [strike(lane(60, 240), { sound: 'thrust' })], 220),
  swing(122, '扫击', 'attack1', [strike(fan(160, 210), { self: 'slash#1#1#1' })], 190),
  swing(131, '快刺', 'attack2', [strike(lane(60, 140), { sound: 'thrust' })], 120, { actionTime: 360, orSkill: 300 }),
  swing(141, '射击', 'attack2', [shoot({ speed: 1300, range: 620, sound: 'shot' })], 600, loaded),
  swing(142, '放箭', 'attack2', [shoot({ speed: 1100, range: 700, sound: 'arrow' })], 660, loaded),
  swing(143, '炮击', 'attack2', [shoot({ flight: 'arc', speed: 600, range: 560, sound: 'explosion' }, [burst(120)])], 520, loaded),
  swing(151, '魔弹', 'attack2', [shoot({ speed: 850, range: 560, sound: 'light' })], 540),
  swing(152, '御剑', 'attack1', [shoot({ flight: 'homing', speed: 700, sound: 'wind' })], 520),
  swing(153, '连掷', 'attack2', [shoot({ count: 3, spread: 10, speed: 1000, range: 480, sound: 'swing' })], 440),
];

/** One for each hero, in the order of the heroes. */
const heroic: readonly Skill[] = [
  skill(401, PHYSICAL, CORE, OTHERS, {
    name: '灯塔之誓', icon: 'shield', desc: '举起盾牌，吸引敌人并减少{0}%伤害。', percent: 40, cooldown: 20000, clip: 'attack3',
    deeds: [aid(80, { self: 'steel_cast#4#0#2', sound: 'shield' })],
  }),
  skill(402, ICE, CORE, OTHERS, {
    name: '雪女巫的午睡', icon: 'snow', desc: '周围的一切都打起了哈欠，造成{0}%寒冰伤害。', percent: 260, cooldown: 16000, clip: 'attack3',
    deeds: [strike(circle(280), { self: 'blizzard#6#0#2' })],
  }),
  skill(403, FIRE, CORE, OTHERS, {
    name: '怒火中烧', icon: 'fire_zone', desc: '越生气越厉害，连续五次造成{0}%火焰伤害。', percent: 70, cooldown: 14000, clip: 'attack3',
    deeds: [flurry(circle(190), 5, 1500, { self: 'explosion#1#0#1' })],
  }),
  skill(404, FIRE, CORE, OTHERS, {
    name: '全舰齐射', icon: 'arrow_rain', desc: '看不见的大船开炮了，每发造成{0}%火焰伤害。', percent: 150, cooldown: 18000, clip: 'attack2',
    deeds: [rain(7, [700, 420], { target: 'explosion#6#0#2', sound: 'explosion', shake: 1 })],
  }),
  skill(405, DARK, CORE, OTHERS, {
    name: '影分身', icon: 'shadow_grasp', desc: '穿过敌人，留下{0}%暗影伤害。', percent: 240, cooldown: 12000,
    deeds: [dash(380, 150), strike(circle(160), { self: 'dark_cast#4#0#2' })],
  }),
  skill(406, FIRE, CORE, OTHERS, {
    name: '小龙打喷嚏', icon: 'fire_wave', desc: '忍不住了！对前方造成{0}%火焰伤害。', percent: 300, cooldown: 13000, clip: 'attack3',
    deeds: [strike(fan(70, 380), { self: 'beam#1#1#1', shake: 1 })],
  }),
];

/** Of the nine pets, in the order of the pets. */
const PET_SKILLS = ['狐火', '猫爪', '龙息', '羊毛护盾', '夜视', '浴火重生', '水泡泡', '慢慢来', '麻麻的触手'] as const;
const ofPets: readonly Skill[] = PET_SKILLS.map((name, i) =>
  skill(501 + i, (i % 5) + 1, BASIC, OTHERS, {
    name, icon: 'skill_icon_1005', desc: '宠物对敌人造成{0}%伤害。', percent: 120 + 10 * i, cooldown: 6000, range: 360,
    deeds: [shoot({ range: 380, speed: 700 })],
  }),
);

/** What monsters do. The server says which of them uses what, and shows the warning first. */
const ofMonsters: readonly Skill[] = [
  skill(601, 0, BASIC, OTHERS, { name: '扑咬', desc: '', cooldown: 1500, range: 110, deeds: [strike(fan(120, 130))] }),
  skill(602, 0, BASIC, OTHERS, { name: '投掷', desc: '', cooldown: 2500, range: 420, deeds: [shoot({ speed: 480, range: 460 })] }),
  skill(603, DARK, BASIC, OTHERS, { name: '喷毒', desc: '', cooldown: 4000, range: 380, clip: 'attack2', deeds: [shoot({ speed: 420, range: 420 })] }),
  skill(604, FIRE, BASIC, OTHERS, { name: '吐火', desc: '', cooldown: 4000, range: 260, clip: 'attack2', deeds: [strike(fan(60, 280), { self: 'beam#1#1#1' })] }),
  skill(605, ICE, BASIC, OTHERS, { name: '寒气', desc: '', cooldown: 4000, range: 380, clip: 'attack2', deeds: [shoot({ speed: 420, range: 420 })] }),
  skill(611, 0, CORE, OTHERS, {
    name: '践踏', desc: '', cooldown: 8000, range: 300, clip: 'attack3',
    deeds: [blast(220, 1200, { target: 'quake#4#0#2', sound: 'earth', shake: 1 })],
  }),
  skill(612, 0, CORE, OTHERS, {
    name: '落石', desc: '', cooldown: 12000, range: 500, clip: 'attack3',
    deeds: [rain(6, [800, 500], { target: 'quake#6#0#2', sound: 'earth_hit', shake: 1 })],
  }),
  skill(613, FIRE, CORE, OTHERS, {
    name: '龙炎', desc: '', cooldown: 10000, range: 420, clip: 'attack3',
    deeds: [strike(fan(70, 440), { self: 'beam#1#1#1', sound: 'fire', shake: 1 })],
  }),
  skill(614, DARK, CORE, OTHERS, {
    name: '亡者之召', desc: '', cooldown: 14000, range: 460, clip: 'attack3',
    deeds: [blast(260, 1000, { target: 'summon#4#0#2', shake: 1 })],
  }),
];

export const skillBook = book;
export const skills: readonly Skill[] = [...attacks, ...book, ...awakened, ...heroic, ...ofPets, ...ofMonsters];
