/*
 * Turns the guild's text tables and ladders into the rows of its config tables: settings, levels,
 * ranks, donations, flags, studies, bosses and gifts. The cells of those texts are strings, so
 * each number is converted on its way into a row. The work happens once, while the module loads,
 * and the tiers must be read first because every study takes its costs, times and opening rule
 * from them. The `!` marks check nothing at run time: a line that misses a needed cell fails here
 * or leaves a broken row.
 */
import { fearOf } from '../adventure/dungeons';
import { GUILD_AD } from '../core/constants';
import { gradeAt, withIron } from '../items/weapons';
import { share } from '../journey';
import { settings, table, upTo } from '../table';
import { Attr, attr, boundDiamonds, coins, diamonds, ELEMENT_NAMES, fromLevel, Prop, some } from '../words';
import { guildBossId } from './foes';
import { ladder } from './ladders';
import { readTown, things } from './read';

/**
 * An entry of type GuildMoney with id 0, so it counts as a property of the player and not as a
 * thing in the bag.
 */
const money = (count: number) => some(Prop.GuildMoney, count);

/**
 * Found by place, tier 1 at index 0, so the lines must stand in the order of their tiers without a
 * gap.
 */
const TIERS = readTown('guild-tiers');
/** Level 1 of a study takes so many seconds, level 2 twice as many. */
const firstTimeOf = (tier: number): number => 60 * Number(TIERS[tier - 1]!.minutes);
/**
 * Short words for the three common attributes. Any other word must be spelt exactly like its key
 * in Attr, since it is looked up there as it stands.
 */
const GAINS: Readonly<Record<string, Attr>> = {
  attack: Attr.aAttackAdd,
  defence: Attr.aDefenceAdd,
  health: Attr.aMaxHpAdd,
};
/** What a study has given after so many levels: "attack:3 attrCrit:20" is for each. */
const gainsAt = (level: number, gain: string) =>
  gain.split(' ').map((pair) => {
    // The value is the sum up to this level and not the step from the last one: at level 2,
    // "attack:3 attrCrit:20" gives 6 and 40.
    const [name = '', value] = pair.split(':');
    return attr(GAINS[name] ?? Attr[name as keyof typeof Attr], level * Number(value));
  });
/** A line opens by the levels of the one before, its later studies by those of the line itself. Only one rule counts. */
const unlockOf = (line: number, after: number, opens: number) => {
  if (after) return { unlock: [{ id: line, value: after }] };
  return line > 1 ? { unlock: [{ id: line - 1, value: opens }] } : {};
};
const studies = readTown('guild-studies').flatMap(({ line, tier, name, study, title, gain, after, text }) => {
  // `opens` belongs to the tier of the study that is waiting, not to that of the line before it.
  const { points, press, opens } = TIERS[Number(tier) - 1]!;
  const id = Number(line);
  const sign = `tech_${id}`;
  // One row for each level, as many as the tier has numbers in `points`. With 5 minutes, the
  // levels take 300, 600 and 900 seconds. CFG_GuildTech divides `time` by the first time to get
  // the level back as its third key, so `time` must stay an exact multiple and `minutes` can't be
  // 0.
  return points!.split(' ').map((progress, i) => ({
    id,
    subId: Number(study),
    techType: Number(tier),
    techLinename: name!,
    techName: title!,
    techMsg: text!,
    icon: sign,
    icon_sub: `${sign}_${study}`,
    attrs: gainsAt(i + 1, gain!),
    progress: Number(progress),
    time: firstTimeOf(Number(tier)) * (i + 1),
    consume: [some(Prop.GuildPoints, Number(press))],
    once: Number(press),
    ...unlockOf(id, Number(after), Number(opens)),
  }));
});
/** A part of what all donations of a day bring together. */
const donated = (parts: number) => [
  money(share('guild', 'guildMoney', 1) / parts),
  some(Prop.GuildPoints, share('guild', 'guildPoints', 1) / parts),
];
/**
 * The place of a colour sets its id, from 101 on, so a new one belongs at the end. The hundreds of
 * the id part colours from pictures, which start at 201.
 */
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
/** Of most members by the time when their gift holds iron. */
const WEAPONS = gradeAt(60);
/** Everybody knows the server's words for the ways to donate, since the guild's log names them. */
const wordOf = (key: string): string => readTown('texts').find((line) => line.key === key)!.text!;

/**
 * The donations of a day add up to one whole share: one at a sixth, three at a sixth and one at a
 * third. Whoever changes `times` or the parts must keep that sum. Pictures 9 to 12 of the flag
 * open at levels 30, 40, 50 and 60. The last guild level has 0 `exp`.
 */
export const guild = [
  settings('CFG_GuildBase', {
    create_limit: fromLevel(20),
    create_consume: [boundDiamonds(200)],
    name_long: 6,
    memo_long: 50,
    recruit_memo_long: 50,
    recruit_memo_txt: wordOf('guild_recruit'),
    recruit_msg_long: 30,
    change_name: [diamonds(100)],
    exit_cd: 600,
    ad_id: GUILD_AD,
    speed_count: 10,
    gift_init_consume: boundDiamonds(600),
  }),
  table(
    'CFG_GuildLevel',
    upTo(10).map((id) => ({ id, member: 20 + 5 * id, exp: id < 10 ? 1000 * id * id : 0 })),
  ),
  table('CFG_GuildPos', [
    { id: 1, name: '成员', auth: [], limit: 9999 },
    { id: 2, name: '队长', auth: [1, 2], limit: 5 },
    { id: 3, name: '监督', auth: [1, 2, 3], limit: 3 },
    { id: 4, name: '副会长', auth: [1, 2, 3, 4, 5], limit: 2 },
    { id: 5, name: '会长', auth: [1, 2, 3, 4, 5], limit: 1 },
  ]),
  table('CFG_GuildDonate', [
    {
      id: 1,
      name: wordOf('donate_1'),
      times: 1,
      consume: [],
      consumeType: 1,
      awards: [...donated(6), some(Prop.GuildExp, 10)],
    },
    {
      id: 2,
      name: wordOf('donate_2'),
      times: 3,
      consume: [coins(1000)],
      consumeType: 0,
      awards: [...donated(6), some(Prop.GuildExp, 20)],
    },
    {
      id: 3,
      name: wordOf('donate_3'),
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
  table('CFG_GuildTech', studies, 'id', 'subId', ({ techType, time }) => time / firstTimeOf(techType)),
  settings('CFG_GuildBossBase', {
    count: 2,
    maxbuycount: 3,
    buycountconsume: upTo(3).map((n) => boundDiamonds(50 * n)),
    sweepboxshow: things('guildChest:1'),
    resetTime: 0,
    rule_desc: '一百二十秒内造成的伤害越高，宝箱越多。',
    fuben_time: 120,
  }),
  table(
    'CFG_GuildBossMonster',
    readTown('guild-bosses').map(({ day, weak }) => ({
      id: Number(day),
      monsterId: guildBossId(Number(day)),
      desc_obj: [fearOf((ELEMENT_NAMES as readonly string[]).indexOf(weak!))],
      rewardShow: things(`guildChest:1 ${ladder('guildDamage').at(-1)!.gives}`).map((entry) => ({
        ...entry,
        count: 1,
      })),
    })),
  ),
  table(
    'CFG_GuildBossBox',
    ladder('guildFight').map(({ step, at }) => ({ id: step, blood: at })),
  ),
  table(
    'CFG_GuildBossProgress',
    ladder('guildDamage').map(({ step, at, gives }) => ({ id: step, damage: at, awards: things(gives) })),
  ),
  table(
    'CFG_GuildGiftBag',
    readTown('guild-gifts').map(({ id, from, to, gives }) => ({
      id: Number(id),
      range: [Number(from), Number(to)],
      awards: withIron(things(gives!), WEAPONS),
    })),
  ),
  table(
    'CFG_GuildGiftBargain',
    ladder('guildBargain').map(({ step, at }) => ({ id: step, lastNum: at })),
  ),
];
