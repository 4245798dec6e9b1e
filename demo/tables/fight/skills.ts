// biome-ignore-all format: a skill is read as three lines: what it costs, what it says, what it does

import type { SkillIcon } from '../../art/look/icons';
import { ELEMENT_NAMES, Prop, some } from '../words';
import { beastSkills } from './beasts';
import {
  after,
  again,
  aid,
  aimed,
  announced,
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
  HEALING,
  helps,
  hinders,
  lane,
  leave,
  orbit,
  push,
  rain,
  shadows,
  shoot,
  show,
  strike,
} from './deeds';
import {
  BASIC,
  BOOK,
  CORE,
  DARK,
  EMBER_SKILL,
  FINISHING,
  FIRE,
  HOLY,
  ICE,
  JEWELLERY_SKILL,
  type Move,
  NORMAL_ATTACK,
  OTHERS,
  PET,
  PHYSICAL,
  RELIC_SKILL,
  type Skill,
  skill,
  TACTICAL,
} from './move';

/** Aimed at a place: the player sees the circle before the cast. */
const aimedAt = (radius: number): Partial<Skill> => ({
  selectPoint: radius,
  indicator: { type: 1, val1: 0, val2: 0 },
});
/** Aimed along a lane. */
const along = (width: number, length: number): Partial<Skill> => ({ indicator: { type: 2, val1: width, val2: length } });
/** It needs somebody under the finger's aim; a tap takes whoever is near. */
const atSomebody: Partial<Skill> = { lockTarget: 1, selectPoint: 50, indicator: { type: 6, val1: 0, val2: 0 } };
/**
 * It replaces the 0 that skill() writes, because more is spread last there. The helping skills
 * whose aid() gets 300 or 320 carry it; the ice shield, with an aid() of 60, writes 1 instead, and
 * the angel of the finishing slot, who burns enemies as well as healing, keeps 0. The object is
 * shared by several skills, so a change here reaches all of them.
 */
const forFriends: Partial<Skill> = { preSelectType: 2 };

/** So long the arc of a blade takes to the enemy. */
const ARC_MS = 150;
/** The trail of a blade, which comes down so late. */
const slash = (blow: number) =>
  ({ target: 'slash_wide#1#3#1', offset: [60, 95], from: blow - ARC_MS, soundDelay: blow - 100 }) as const;

/** The skills that the player collects: eight of each damage type, two for each slot. */
const BOOKS: Readonly<Record<number, readonly (Move & { readonly slot: number })[]>> = {
  [PHYSICAL]: [
    {
      slot: BASIC, name: '灯刃斩', icon: 'slash', quality: 2, percent: 140, cooldown: 2500, mana: 10, range: 200,
      desc: '挥出一道弧光，对前方敌人造成{0}%伤害。',
      deeds: [strike(fan(140, 220), slash(215))], more: { indicator: { type: 3, val1: 140, val2: 220 } },
    },
    {
      slot: BASIC, name: '三连爪', icon: 'claws', quality: 3, percent: 60, cooldown: 3000, mana: 12, range: 160,
      desc: '像小猫一样连抓三下，每下造成{0}%伤害。',
      deeds: [flurry(fan(100, 180), 3, 400, slash(215))],
    },
    {
      slot: TACTICAL, name: '回旋镖', icon: 'boomerang', quality: 3, percent: 110, cooldown: 5000, mana: 18, range: 500, clip: 'attack2',
      desc: '掷出会飞回来的回旋镖，来去各造成{0}%伤害。',
      deeds: [shoot({ flight: 'boomerang', range: 500 })], more: along(60, 500),
    },
    {
      slot: TACTICAL, name: '战吼', icon: 'war_cry', quality: 4, percent: 15, cooldown: 15000, mana: 20, clip: 'attack3',
      desc: '大吼一声，附近同伴的攻击提高{0}%，持续8秒。',
      deeds: [aid(300, helps('attack'), { self: 'steel_cast#4#0#2' })], more: forFriends,
    },
    {
      slot: CORE, name: '裂地击', icon: 'quake', quality: 5, percent: 320, cooldown: 9000, mana: 35, range: 180, clip: 'attack3',
      desc: '猛击地面，震裂周围的大地，造成{0}%伤害。',
      deeds: [strike(circle(180), { target: 'quake_large#4#0#2', from: 325, sound: 'earth', soundDelay: 285, hitSound: 'hit_heavy', shake: 1 })],
      more: { charge: '1200#400#0#1', chargeEffect: '0#0#0|66#0.2#0.2|90#0.5#0.5', chargeAnimationName: 'wait', chargeModel: 'aura#4#0#2' },
    },
    {
      slot: CORE, name: '剑刃风暴', icon: 'blade_storm', quality: 6, percent: 80, cooldown: 10000, mana: 40, range: 200, clip: 'attack3',
      desc: '旋转起来！两秒内六次斩击周围敌人，每次{0}%伤害。',
      deeds: [flurry(circle(210), 6, 2000, { target: 'slash#3#0#1', sound: 'wind', isLight: true }), ...again(5, 400, { target: 'slash#3#0#1' })],
    },
    {
      slot: FINISHING, name: '箭雨', icon: 'arrow_rain', quality: 7, percent: 150, cooldown: 18000, mana: 60, range: 400, clip: 'attack2',
      desc: '八支巨箭从天而降，每支造成{0}%伤害。',
      deeds: [rain(8, [700, 420], { target: 'explosion#6#0#2', sound: 'arrow' })],
    },
    {
      slot: FINISHING, name: '万剑归灯', icon: 'sword_rain', quality: 8, percent: 180, cooldown: 20000, mana: 70, range: 450, clip: 'attack3',
      desc: '十二柄光剑循着灯火落下，每柄造成{0}%伤害。',
      deeds: [rain(12, [900, 500], { target: 'holy_hit#6#0#2', sound: 'light', hitSound: 'light_hit', shake: 1 })],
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
      deeds: [strike(lane(140, 380), { target: 'beam#1#5#1' })], more: along(140, 380),
    },
    {
      slot: TACTICAL, name: '烈焰冲锋', icon: 'fire_dash', quality: 3, percent: 160, cooldown: 6000, mana: 20, range: 320,
      desc: '化作一团火向前冲去，落点处爆炸，造成{0}%火焰伤害。',
      deeds: [dash(320, 260), after(260, strike(circle(150), { target: 'explosion_large#4#0#2', sound: 'dash', hitSound: 'explosion' }))], more: along(100, 320),
    },
    {
      slot: TACTICAL, name: '火焰之地', icon: 'fire_zone', quality: 4, percent: 45, cooldown: 9000, mana: 25, range: 420, clip: 'attack3',
      desc: '点燃一片地面，四秒内每半秒造成{0}%火焰伤害。',
      deeds: [leave('fire', 160, 4000, 500, { target: 'fire_field#4#0' }), aimed(show({ target: 'fire_cast#4#0#2', sound: 'fire' }))], more: aimedAt(160),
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
      deeds: [
        announced(900, blast(160, { target: 'meteor_large#6#0#2', from: 270, sound: 'summon', shake: 1 })),
        show({ sound: 'explosion_big', soundDelay: 900 }),
      ],
      more: aimedAt(160),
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
      desc: '射出一枚尖尖的冰锥，造成{0}%冰霜伤害。',
      deeds: [shoot({ speed: 630, range: 620 })], more: along(40, 620),
    },
    {
      slot: BASIC, name: '寒冰矛', icon: 'ice_spear', quality: 3, percent: 110, cooldown: 3200, mana: 15, range: 640, clip: 'attack2',
      desc: '冰矛贯穿一条直线上的敌人，造成{0}%冰霜伤害。',
      deeds: [shoot({ range: 640, pierces: true })], more: along(50, 640),
    },
    {
      slot: TACTICAL, name: '霜环', icon: 'frost_ring', quality: 3, percent: 130, cooldown: 8000, mana: 22, range: 220,
      desc: '霜从脚下漫开，造成{0}%冰霜伤害，并让敌人慢下来。',
      deeds: [strike(circle(230), { target: 'frost_cast_wide#4#0#2' }), curse(circle(230), hinders('slow'))],
    },
    {
      slot: TACTICAL, name: '冰盾', icon: 'ice_shield', quality: 4, percent: 20, cooldown: 14000, mana: 25, clip: 'attack3',
      desc: '凝出冰盾，吸收相当于最大生命{0}%的伤害。',
      deeds: [aid(60, helps('shield'), { self: 'frost_cast#4#0#2', sound: 'shield' })], more: { preSelectType: 1 },
    },
    {
      slot: CORE, name: '冰封球', icon: 'frozen_orb', quality: 5, percent: 190, cooldown: 9000, mana: 36, range: 560, clip: 'attack2',
      desc: '缓缓滚动的冰球，每个碰到它的敌人受到{0}%冰霜伤害并散出寒气。',
      deeds: [shoot({ speed: 330, range: 560, pierces: true, sound: 'wind' }, [burst(110)])], more: along(80, 560),
    },
    {
      slot: CORE, name: '雪旋风', icon: 'whirlwind', quality: 6, percent: 75, cooldown: 11000, mana: 40, range: 420, clip: 'attack3',
      desc: '雪花卷成旋风，四秒内八次造成{0}%冰霜伤害。',
      deeds: [field(190, 4000, 500, [show({ target: 'blizzard#6#0#2', sound: 'wind' })])], more: aimedAt(190),
    },
    {
      slot: FINISHING, name: '冰锥林', icon: 'icicles', quality: 7, percent: 170, cooldown: 18000, mana: 62, range: 420, clip: 'attack3',
      desc: '九根冰锥破土而出，每根造成{0}%冰霜伤害。',
      deeds: [rain(9, [760, 460], { target: 'frost_cast#6#0#2', shake: 1 })],
    },
    {
      slot: FINISHING, name: '暴风雪', icon: 'snow', quality: 9, percent: 95, cooldown: 24000, mana: 80, range: 500, clip: 'attack3',
      desc: '把冬天请到这里来，五秒内十次造成{0}%冰霜伤害。',
      deeds: [flurry(circle(380), 10, 5000, { target: 'storm#4#0#2', sound: 'wind', isLight: true })],
      // He has to stand still while he calls it.
      more: { guide: 1, disableMoveTime: 1200 },
    },
  ],
  [HOLY]: [
    {
      slot: BASIC, name: '晨曦之光', icon: 'sun_beams', quality: 2, percent: 135, cooldown: 2800, mana: 12, range: 420, clip: 'attack2',
      desc: '一束晨光照亮前方，造成{0}%神圣伤害。',
      deeds: [strike(lane(90, 440), { target: 'beam#1#5#1' })], more: along(90, 440),
    },
    {
      slot: BASIC, name: '惊雷', icon: 'thunder', quality: 3, percent: 165, cooldown: 3600, mana: 16, range: 480, clip: 'attack3',
      desc: '在目标头顶敲响一记雷，造成{0}%神圣伤害，并把敌人震晕。',
      deeds: [blast(110, { target: 'holy_cast#6#0#2', sound: 'thunder' }), aimed(curse(circle(110), hinders('stunned', 1)))], more: aimedAt(110),
    },
    {
      slot: TACTICAL, name: '治愈微光', icon: 'heal', quality: 3, percent: 25, cooldown: 10000, mana: 28, clip: 'attack3',
      desc: '温柔的光落在同伴身上，恢复最大生命的{0}%。',
      deeds: [aid(320, HEALING, { self: 'heal#4#0#2', sound: 'heal' })], more: forFriends,
    },
    {
      slot: TACTICAL, name: '圣光护盾', icon: 'shield', quality: 5, percent: 18, cooldown: 15000, mana: 30, clip: 'attack3',
      desc: '为附近同伴罩上护盾，吸收最大生命{0}%的伤害。',
      deeds: [aid(320, helps('shield'), { self: 'holy_cast#4#0#2', sound: 'shield' })], more: forFriends,
    },
    {
      slot: CORE, name: '连锁闪电', icon: 'chain_lightning', quality: 5, percent: 180, cooldown: 8000, mana: 34, range: 460, clip: 'attack2',
      desc: '闪电在五个敌人之间跳来跳去，每次造成{0}%神圣伤害。',
      deeds: [chain(260, 4)], more: atSomebody,
    },
    {
      slot: CORE, name: '审判之剑', icon: 'judgement', quality: 6, percent: 360, cooldown: 10000, mana: 42, range: 420, clip: 'attack3',
      desc: '长着翅膀的光剑落下，造成{0}%神圣伤害。',
      deeds: [announced(500, blast(150, { target: 'meteor#6#0#2', sound: 'light' }))], more: aimedAt(150),
    },
    {
      slot: FINISHING, name: '星落', icon: 'star_fall', quality: 8, percent: 190, cooldown: 20000, mana: 70, range: 460, clip: 'attack3',
      desc: '十颗星星一起许愿，每颗造成{0}%神圣伤害。',
      deeds: [rain(10, [860, 500], { target: 'meteor#6#0#2', shake: 1 })],
    },
    {
      slot: FINISHING, name: '守护天使', icon: 'angel', quality: 9, percent: 60, cooldown: 30000, mana: 85, clip: 'attack3',
      desc: '天使张开翅膀，恢复所有同伴{0}%的生命，并灼伤敌人。每个副本最多请来5次。',
      deeds: [aid(460, HEALING, { self: 'heal#4#0#2', sound: 'heal' }), strike(circle(380), { target: 'holy_cast#4#0#2' })], more: { fb_use_limit: 5 },
    },
  ],
  [DARK]: [
    {
      slot: BASIC, name: '骷髅飞弹', icon: 'skull_bolt', quality: 2, percent: 70, cooldown: 2600, mana: 12, range: 560, clip: 'attack2',
      desc: '三颗爱笑的骷髅飞出去，每颗造成{0}%黑暗伤害。',
      deeds: [shoot({ count: 3, spread: 15, speed: 600, range: 560 })], more: along(60, 560),
    },
    {
      slot: BASIC, name: '镰月', icon: 'scythe', quality: 3, percent: 155, cooldown: 3200, mana: 14, range: 220,
      desc: '像收割月光一样挥动镰刀，造成{0}%黑暗伤害。',
      deeds: [strike(fan(200, 240), slash(215))],
    },
    {
      slot: TACTICAL, name: '影门', icon: 'portal', quality: 4, percent: 140, cooldown: 7000, mana: 22, range: 360,
      desc: '从影子里穿过去，落地时造成{0}%黑暗伤害。',
      deeds: [dash(360, 120), shadows(3, 120, 'b48cff'), after(120, strike(circle(140), { target: 'dark_cast#4#0#2' }))], more: along(90, 360),
    },
    {
      slot: TACTICAL, name: '荆棘缠绕', icon: 'thorns', quality: 4, percent: 90, cooldown: 9000, mana: 24, range: 300, clip: 'attack3',
      desc: '荆棘抓住周围敌人的脚，造成{0}%黑暗伤害，并使其无法移动。',
      deeds: [strike(circle(260), { target: 'dark_cast#4#0#2' }), curse(circle(260), hinders('rooted'), { sound: 'debuff' })],
    },
    {
      slot: CORE, name: '毒雾', icon: 'poison_cloud', quality: 5, percent: 55, cooldown: 10000, mana: 35, range: 440, clip: 'attack3',
      desc: '一团闻起来像旧袜子的雾，五秒内每半秒造成{0}%黑暗伤害。',
      deeds: [leave('mist', 180, 5000, 500, { target: 'poison_field#4#0' }), aimed(show({ target: 'dark_cast#4#0#2', sound: 'poison' }))], more: aimedAt(180),
    },
    {
      slot: CORE, name: '暗影之握', icon: 'shadow_grasp', quality: 6, percent: 340, cooldown: 11000, mana: 42, range: 440, clip: 'attack3',
      desc: '影子里伸出一只大手，造成{0}%黑暗伤害。',
      deeds: [announced(600, blast(160, { target: 'summon#4#0#2' }))], more: aimedAt(160),
    },
    {
      slot: FINISHING, name: '星辰漩涡', icon: 'star_swirl', quality: 8, percent: 85, cooldown: 20000, mana: 72, range: 480, clip: 'attack3',
      desc: '夜空在脚下旋转，四秒内十次造成{0}%黑暗伤害。',
      deeds: [flurry(circle(320), 10, 4000, { target: 'summon#4#0#2', sound: 'wind', isLight: true }), ...again(2, 1300, { target: 'summon#4#0#2' })],
    },
    {
      slot: FINISHING, name: '月蚀', icon: 'eclipse', quality: 10, percent: 780, cooldown: 26000, mana: 90, range: 560, clip: 'attack3',
      desc: '月亮闭上眼睛的一刻，对广大范围造成{0}%黑暗伤害。',
      deeds: [announced(1200, blast(340, { target: 'explosion#6#0#2', sound: 'explosion_big', soundDelay: 1200, shake: 1 }))], more: aimedAt(340),
    },
  ],
};

/**
 * The collected skills are numbered from here in the order of BOOKS: 201 to 208 are physical, 209
 * to 216 fire, 217 to 224 ice, 225 to 232 holy and 233 to 240 dark. A move that is put in or taken
 * out anywhere but at the end shifts the id, the awakened id and the piece of all that follow. The
 * numbers must also stay below 401, where the skills of the heroes begin.
 */
const FIRST = 201;
/** The advanced form of a skill, which a weapon awakens, has an id so much higher. */
const AWAKENED = 1000;
/** Ladders of stars, one for each slot. */
const ladderOf = (slot: number): number => slot;

/** What players read beside its name. */
const tagOf = (damageType: number, cooldown = 0, mana = 0): string[] => [
  ELEMENT_NAMES[damageType - 1]!,
  `冷却${cooldown / 1000}秒`,
  `法力${mana}`,
];

/**
 * Flattens the books into pairs of damage type and move, whose index is what ids and pieces are
 * counted from. Object.entries lists whole-number keys in ascending order, however the books are
 * arranged in the source, so PHYSICAL comes first and DARK last. It also turns the keys into
 * strings; Number() turns them back, or the strict comparison with PHYSICAL further down would
 * never hold. The const assertion keeps each pair a tuple instead of an array of mixed values.
 */
const MOVES = Object.entries(BOOKS).flatMap(([damageType, moves]) => moves.map((move) => [Number(damageType), move] as const));

/**
 * Each move becomes a row through skill(), and what only collected skills have goes into more. The
 * move's own more has to be spread into it first, or circles, lanes and charges would be lost,
 * since this more replaces the whole one that comes with the move. The first move, a basic one
 * with 2500 ms of cooldown and 10 mana, gets id 201, ex_id 1201, star 1, SkillPiece1 + 0 and a tag
 * that reads 2.5 seconds and 10 mana.
 */
const book: readonly Skill[] = MOVES.map(([damageType, move], i) =>
  skill(FIRST + i, damageType, move.slot, BOOK, {
    ...move,
    more: { ...move.more, ex_id: FIRST + i + AWAKENED, star: ladderOf(move.slot), skillPiece: Prop.SkillPiece1 + i, tag: tagOf(damageType, move.cooldown, move.mana) },
  }),
);

/** What an awakened skill does better. Blades that have woken up ring. */
const awakened: readonly Skill[] = book.map((row, i) => {
  // The row no longer knows its deeds, so they are fetched from the move it was made of. Both
  // lists have the same length and order, because book is a plain map over MOVES; that is why the
  // index fits and the assertion holds. Whoever filters or sorts book has to find another way to
  // pair them, or a skill would awaken with the deeds of its neighbour.
  const [damageType, move] = MOVES[i]!;
  // The skill is built a second time just for its effects: perform() is given the awakened id,
  // 1201 instead of 201, while the rest of the new row is dropped. Clip and pause are those of the
  // move, so the blow lands at the same moment as before. For a physical skill the sound is laid
  // over the move; for the others the condition is false, and spreading false adds nothing.
  const { effectList } = skill(row.ex_id, damageType, move.slot, OTHERS, { ...move, ...(damageType === PHYSICAL && { hitSound: 'crit' }) });
  // A fifth less waiting: 2500 ms become 2000, and 2200 become 1760. Rounding keeps whole
  // milliseconds whatever the multiplication leaves behind the point. The value is held in a
  // constant because it is needed twice, in the row and in the tag, which has to show the shorter
  // time and not the one copied from the plain skill.
  const cdTime = Math.round(row.cdTime * 0.8);
  // The plain row is copied first and then overwritten, so whatever isn't named here stays as it
  // was: slot, quality, mana, star, piece, aim and timing. The two forms point at each other, 201
  // with ex_id 1201 and 1201 with before_id 201, and the ex_id of 0 ends the chain. Damage,
  // healing and shields grow alike, 140 percent to 182 and 20 to 26. The copy is shallow: nested
  // values such as consume and indicator are the same objects in both rows, so neither may be
  // changed in place.
  return {
    ...row,
    id: row.ex_id,
    effectList,
    name: `${row.name}·觉醒`,
    icon: `awakened/${row.icon}`,
    ex_id: 0,
    before_id: row.id,
    skillFarType: OTHERS,
    grow_desc: Object.fromEntries(Object.entries(row.grow_desc).map(([key, value]) => [key, Math.round(value * 1.3)])),
    cdTime,
    tag: tagOf(damageType, cdTime, move.mana),
  };
});

/** The skills of a damage type that a weapon awakens, in the order of the slots: basic, tactical, core, finishing. */
export const awakenedBy = (damageType: number): readonly number[] =>
  [BASIC, TACTICAL, CORE, FINISHING].map(
    (slot) => book.find((row) => row.attsType === damageType && row.skillSonType === slot)!.id,
  );

/** What a weapon does at each tap, one after another, by how it is held. */
const swing = (id: number, name: string, icon: SkillIcon, clip: Move['clip'], deeds: Deeds, range = 150, more?: Partial<Skill>) =>
  skill(id, 0, BASIC, NORMAL_ATTACK, { name, icon, desc: '普通攻击', clip, deeds, range, more });
/** The privilege of the card that is called so. */
const METEOR = 6;
/**
 * What a shot costs. A swing passes no mana, so skill() leaves its consume empty, and this takes
 * the place of that empty list. Gun, bow and cannon, 141 to 143, use it; the magic ball, the
 * flying blade and the thrown stars also fly but cost nothing. If one of these three swings needs
 * further fields of its own, this has to be spread into them, as swing() takes a single more.
 */
const loaded: Partial<Skill> = { consume: [some(Prop.Bullet, 1)] };

/**
 * All have damage type 0 and, as normal attacks, leave early: the next swing may follow after 0.59
 * of the clip, 354 ms of attack1, 313 of attack2 and 549 of attack3. Only the quick stab sets its
 * own 360 and 250. The sound delays are counted back from the blow of the clip, mostly by 100 ms:
 * 215 gives 115, 385 gives 285. They are written out, so they have to follow when a clip changes.
 * 101 and 1101 name each other, and the latter's 110 percent is the promised tenth more.
 */
const attacks: readonly Skill[] = [
  swing(101, '横斩', 'feats/cut', 'attack1', [strike(fan(130, 170), { soundDelay: 115 })], 150, {
    desc: '普通攻击。有了“流星”特权，剑光会拖出一条尾巴，伤害提高10%。', privilege_ex: { priv_id: METEOR, ex_id: 1101, before_id: 0 },
  }),
  swing(1101, '横斩·流星', 'feats/cut', 'attack1', [strike(fan(130, 170), slash(215))], 150, { before_id: 101, grow_desc: { 1: 110 } }),
  swing(102, '突刺', 'feats/thrust', 'attack2', [strike(lane(70, 190), { soundDelay: 100 })], 170),
  swing(103, '劈斩', 'feats/cleave', 'attack3', [strike(fan(90, 190), { soundDelay: 285, isHeavy: true, hitSound: 'hit_heavy', shake: 1 })]),
  swing(111, '重击', 'feats/smash', 'attack3', [strike(circle(170), { sound: 'swing_heavy', soundDelay: 235, isHeavy: true, hitSound: 'hit_heavy', shake: 1 }), push(circle(170), 2500)]),
  swing(121, '直刺', 'feats/lunge', 'attack2', [strike(lane(60, 240), { sound: 'thrust', soundDelay: 150 })], 220),
  swing(122, '扫击', 'feats/sweep', 'attack1', [strike(fan(160, 210), { soundDelay: 115 })], 190),
  swing(131, '快刺', 'feats/stab', 'attack2', [strike(lane(60, 140), { sound: 'thrust', soundDelay: 150 })], 120, { actionTime: 360, orSkill: 250 }),
  swing(141, '射击', 'feats/gunshot', 'attack2', [shoot({ range: 620, sound: 'shot', bolt: 'lead_bolt' })], 600, loaded),
  swing(142, '放箭', 'feats/arrow', 'attack2', [shoot({ speed: 660, range: 700, sound: 'arrow' })], 660, loaded),
  swing(143, '炮击', 'feats/cannonade', 'attack2', [shoot({ flight: 'arc', speed: 600, range: 560, sound: 'explosion', bolt: 'cannon_ball' }, [burst(120)])], 520, loaded),
  swing(151, '魔弹', 'feats/magic_ball', 'attack2', [shoot({ speed: 600, range: 560, sound: 'light', bolt: 'holy_bolt' })], 540),
  swing(152, '御剑', 'feats/blade_flight', 'attack1', [shoot({ flight: 'homing', speed: 540, sound: 'wind', bolt: 'blade_bolt' })], 520),
  swing(153, '连掷', 'feats/volley', 'attack2', [shoot({ count: 3, spread: 10, speed: 660, range: 480, sound: 'swing', bolt: 'star_bolt' })], 440),
];

/** One for each hero, in the order of the heroes. */
const heroic: readonly Skill[] = [
  skill(401, PHYSICAL, CORE, OTHERS, {
    name: '灯塔之誓', icon: 'beacon_shield', desc: '举起盾牌，吸引敌人并减少{0}%伤害。', percent: 40, cooldown: 20000, clip: 'attack3',
    deeds: [aid(80, helps('tough', { taunts: 400 }), { self: 'steel_cast#4#0#2', sound: 'shield' })],
  }),
  skill(402, ICE, CORE, OTHERS, {
    name: '雪女巫的午睡', icon: 'feats/nap', desc: '周围的一切都打起了哈欠，造成{0}%冰霜伤害。', percent: 260, cooldown: 16000, clip: 'attack3',
    deeds: [strike(circle(280), { target: 'blizzard#4#0#2' })],
  }),
  skill(403, FIRE, CORE, OTHERS, {
    name: '怒火中烧', icon: 'feats/temper', desc: '越生气越厉害，连续五次造成{0}%火焰伤害。', percent: 70, cooldown: 14000, clip: 'attack3',
    deeds: [flurry(circle(190), 5, 1500, { target: 'explosion#4#0#2', isLight: true }), ...again(4, 375, { target: 'explosion#4#0#2' })],
  }),
  skill(404, FIRE, CORE, OTHERS, {
    name: '全舰齐射', icon: 'feats/broadside', desc: '看不见的大船开炮了，每发造成{0}%火焰伤害。', percent: 150, cooldown: 18000, clip: 'attack2',
    deeds: [rain(7, [700, 420], { target: 'explosion#6#0#2', sound: 'explosion' })],
  }),
  skill(405, DARK, CORE, OTHERS, {
    name: '影分身', icon: 'feats/doubles', desc: '穿过敌人，留下{0}%黑暗伤害，还借走一点灵魂。', percent: 240, cooldown: 12000,
    deeds: [
      dash(380, 150), shadows(4, 150, 'b48cff'), after(150, strike(circle(160), { target: 'dark_cast#4#0#2' })),
      aid(1, helps('soulTaken'), {}),
    ],
  }),
  skill(406, FIRE, CORE, OTHERS, {
    name: '小龙打喷嚏', icon: 'feats/sneeze', desc: '忍不住了！对前方造成{0}%火焰伤害。', percent: 300, cooldown: 13000, clip: 'attack3',
    deeds: [strike(fan(70, 380), { target: 'beam#1#5#1' })],
  }),
];

/**
 * The percentage stands in the text as a number instead of {0}, so text and percent have to be
 * changed together. As it isn't in the book, it has neither stars nor pieces nor an awakened form,
 * and awakenedBy() doesn't find it, though it shares damage type and slot with skills that are
 * there. Without mana its cost is an empty list, and the cooldown of 20 seconds is what holds it
 * back. Its blow lands after 385 ms, but the hero is held for only 280.
 */
const ofRelics = skill(RELIC_SKILL, HOLY, TACTICAL, OTHERS, {
  name: '旧日回响', icon: 'feats/echo', desc: '圣物记得每一场战斗，对周围敌人造成180%神圣伤害。', percent: 180, cooldown: 20000, clip: 'attack3',
  deeds: [strike(circle(240), { target: 'holy_cast#4#0#2' })],
});

/**
 * Works like the collected healing skill of the tactical slot, with the same aid() of 320 and the
 * same picture, but gives 10 percent instead of 25, costs no mana and waits 25 seconds instead of
 * 10. Here too the text names the number itself and has to agree with percent. The damage type is
 * HOLY although nothing is hurt: skill() needs one for the row and hands it on to perform().
 */
const ofJewellery = skill(JEWELLERY_SKILL, HOLY, TACTICAL, OTHERS, {
  name: '三重唱', icon: 'feats/unison', desc: '戒指、项链和手镯一起哼歌，自己和附近的同伴恢复最大生命的10%。', percent: 10, cooldown: 25000, clip: 'attack3',
  deeds: [aid(320, HEALING, { self: 'heal#4#0#2', sound: 'heal' })], more: forFriends,
});

/** It flies by itself, and keeps nobody from his next blow. */
const ofEmbers = skill(EMBER_SKILL, FIRE, TACTICAL, OTHERS, {
  name: '余烬复燃', icon: 'fire_bird', desc: '余烬飞向敌人，造成{0}%火焰伤害。', percent: 120, range: 480,
  deeds: [shoot({ flight: 'homing', speed: 520 }, [burst(80, { target: 'explosion#6#0#1' })])],
  more: { skillAnimationName: '', orSkill: 0, disableMoveTime: 0 },
});

/** Percent of the damage for each level of a pet's skill. */
export const PET_SKILL_GROWTH = 2;
/** Of the nine pets, in the order of the pets. */
const PET_SKILLS = [
  ['狐火', 'feats/foxfire'], ['猫爪', 'feats/cat_paw'], ['龙息', 'feats/small_breath'],
  ['羊毛护盾', 'feats/wool'], ['夜视', 'feats/night_eyes'], ['浴火重生', 'feats/rebirth'],
  ['水泡泡', 'feats/bubbles'], ['慢慢来', 'feats/slowness'], ['麻麻的触手', 'feats/tentacles'],
] as const;
/**
 * The place in the list decides everything but name and icon: the pet at index i gets id 501 + i
 * and 120 + 10 * i percent, from 120 for the first to 200 for the ninth. Damage types go round in
 * fives, so the sixth is physical again and the ninth is holy. Reordering the list would therefore
 * give pets each other's skills. The text holds the finished numbers and a literal N, as in
 * 120%+2N%, and no {0}. All shoot alike, and the shot's range of 380 is a little more than the
 * skill's own 360.
 */
const ofPets: readonly Skill[] = PET_SKILLS.map(([name, icon], i) =>
  skill(501 + i, (i % 5) + 1, BASIC, PET, {
    name, icon, desc: `宠物对敌人造成${120 + 10 * i}%+${PET_SKILL_GROWTH}N%伤害。`, percent: 120 + 10 * i, cooldown: 6000, range: 360,
    deeds: [shoot({ range: 380, speed: 600 })],
  }),
);

/**
 * Only the plain forms, 201 to 240. The tables of awards and of broken-up skills are made from
 * this list, one award for each skill and one entry for each skill and quality. The awakened rows
 * must stay out: they carry the same skillPiece as their plain forms, so each skill would be
 * entered twice under two ids.
 */
export const skillBook = book;
/**
 * The rows of CFG_Skill_Int, still with a weapon_id of 0 unless a skill sets one. The table is
 * given id and level as its keys, and skill() writes level 1 unless more says otherwise, so the id
 * alone has to tell the rows apart. Taken are 101 to 153 with gaps, 201 to 240, 401 to 406, 411 to
 * 413, 501 to 509, 1101 and 1201 to 1240; the skills of the beasts bring their own ids and have to
 * keep clear of these. A skill that is declared above but not listed here gets no row.
 */
export const skills: readonly Skill[] = [...attacks, ...book, ...awakened, ...heroic, ofRelics, ofJewellery, ofEmbers, ...ofPets, ...beastSkills];
