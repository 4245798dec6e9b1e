import { THING } from '../items/things';
import { gains, price, share, spoils, stepsOf } from '../journey';
import { settings, table, upTo } from '../table';
import { Attr, attr, boundDiamonds, coins, diamonds, fromLevel, item, Prop, some } from '../words';
import { monsterId } from '../world/monsters';

const money = (count: number) => some(Prop.GuildMoney, count);

/** Studies by tab, of two parts each. Every level makes all stronger, and adds a little of its own. */
const STUDIES = [
  ['锋利之道', ['磨刃', '重击'], [Attr.attrCrit, Attr.aCritValueRate], [20, 40]],
  ['坚固之道', ['厚甲', '铁骨'], [Attr.aDamageReduceRate, Attr.attrSuckHp], [10, 5]],
  ['灵巧之道', ['闪身', '疾走'], [Attr.attrDodge, Attr.aMoveSpeedPower], [20, 30]],
  ['求知之道', ['博学', '专注'], [Attr.aExpPower, Attr.aReduceSkillCDRate], [100, 20]],
  ['共鸣之道', ['好运', '丰收'], [Attr.aDropProbAdd, Attr.aAbyssAwardAdd], [60, 100]],
] as const;
const STUDY_LEVELS = stepsOf('guildTech') / (2 * STUDIES.length);
/** A part of what all donations of a day bring together. */
const donated = (parts: number) => [
  money(share('guild', 'guildMoney', 1) / parts),
  some(Prop.GuildPoints, share('guild', 'guildPoints', 1) / parts),
];
const COLOURS = [
  '#C94F4F',
  '#E08A3C',
  '#E8C547',
  '#5DAA68',
  '#3F8FC4',
  '#6C5BB8',
  '#B85C9E',
  '#5A4A42',
  '#E9E2D0',
  '#3C3744',
] as const;
const BOSSES = ['treant', 'sandworm', 'mammoth', 'dragon', 'boneking', 'toad', 'golem'] as const;

export const guild = [
  settings('CFG_GuildBase', {
    create_limit: fromLevel(20),
    create_consume: [boundDiamonds(200)],
    name_long: 6,
    memo_long: 50,
    recruit_memo_long: 30,
    recruit_memo_txt: '灯亮着，门开着，欢迎加入。',
    recruit_msg_long: 30,
    change_name: [diamonds(100)],
    exit_cd: 86400,
    ad_id: 9,
    speed_count: 10,
    gift_init_consume: diamonds(1000),
  }),
  table(
    'CFG_GuildLevel',
    upTo(10).map((id) => ({ id, member: 20 + 5 * id, exp: id < 10 ? 1000 * id * id : 0 })),
  ),
  table('CFG_GuildPos', [
    { id: 1, name: '成员', auth: [1], limit: 9999 },
    { id: 2, name: '队长', auth: [1, 2], limit: 5 },
    { id: 3, name: '监督', auth: [1, 2, 3], limit: 3 },
    { id: 4, name: '副会长', auth: [1, 2, 3, 4, 5], limit: 2 },
    { id: 5, name: '会长', auth: [1, 2, 3, 4, 5], limit: 1 },
  ]),
  table('CFG_GuildDonate', [
    {
      id: 1,
      name: '看看广告',
      times: 1,
      consume: [],
      consumeType: 1,
      awards: [...donated(6), some(Prop.GuildExp, 10)],
    },
    {
      id: 2,
      name: '捐点金币',
      times: 3,
      consume: [coins(1000)],
      consumeType: 0,
      awards: [...donated(6), some(Prop.GuildExp, 20)],
    },
    {
      id: 3,
      name: '慷慨解囊',
      times: 1,
      consume: [boundDiamonds(30)],
      consumeType: 0,
      awards: [...donated(3), some(Prop.GuildExp, 100)],
    },
  ]),
  table(
    'CFG_GuildFlag',
    [
      ...COLOURS.map((val, i) => ({ id: 101 + i, idx: i + 1, val, condition: [] })),
      ...upTo(12).map((idx) => ({
        id: 200 + idx,
        idx,
        val: `flag_${idx}`,
        condition: idx > 8 ? fromLevel(10 * (idx - 6)) : [],
      })),
    ],
    ({ id }) => Math.floor(id / 100),
    'idx',
  ),
  table(
    'CFG_GuildTech',
    STUDIES.flatMap(([techLinename, names, kinds, values], i) =>
      names.flatMap((techName, part) =>
        upTo(STUDY_LEVELS).map((level) => ({
          id: i + 1,
          subId: part + 1,
          techType: i + 1,
          techLinename,
          techName,
          techMsg: `全体成员${techLinename.slice(0, 2)}提升`,
          icon: `tech_${i + 1}`,
          icon_sub: `tech_${i + 1}_${part + 1}`,
          attrs: [...gains('guildTech', level), attr(kinds[part]!, values[part]! * level)],
          progress: 100 * level,
          time: 1800 * level,
          consume: price('guildTech', level),
          once: 10,
          ...(i && level === 1 && { unlock: [{ id: i, value: 5 }] }),
        })),
      ),
    ),
    'id',
    'subId',
    ({ progress }) => progress / 100,
  ),
  settings('CFG_GuildBossBase', {
    count: 2,
    maxbuycount: 3,
    buycountconsume: upTo(3).map((n) => boundDiamonds(50 * n)),
    sweepboxshow: [item(THING.materialBag)],
    resetTime: 0,
    rule_desc: '一百二十秒内造成的伤害越高，宝箱越多。',
    fuben_time: 120,
  }),
  table(
    'CFG_GuildBossMonster',
    BOSSES.map((figure, i) => ({
      id: i + 1,
      monsterId: monsterId(figure),
      desc_obj: [
        {
          icon: `icon_common_0${[16, 15, 18, 19, 17][i % 5]}`,
          desc: `惧怕${['火焰', '寒冰', '神圣', '暗影', '物理'][i % 5]}`,
        },
      ],
      rewardShow: [...spoils('guildBoss', 1), item(THING.materialBag)],
    })),
  ),
  table(
    'CFG_GuildBossBox',
    upTo(10).map((id) => ({ id, blood: 5000 * id * id })),
  ),
  table(
    'CFG_GuildBossProgress',
    upTo(5).map((id) => ({ id, damage: 1000000 * id * id, awards: [money(10 * (id + 1))] })),
  ),
  table(
    'CFG_GuildGiftBag',
    [
      [1, 7],
      [8, 30],
      [31, 9999],
    ].map((range, i) => ({
      id: i + 1,
      range,
      awards: [item(THING.materialBag, 3 * (i + 1)), item(THING.starIron3, i + 1)],
    })),
  ),
  table(
    'CFG_GuildGiftBargain',
    upTo(10).map((id) => ({ id, lastNum: 1000 - 90 * id })),
  ),
];
