import { gains, price } from '../journey';
import { list, table, upTo } from '../table';
import { Attr, abyssMoney, Prop, reached } from '../words';

// Talents: a row of steps, and a tree that grows beside it.

/** Small nodes stand between the big ones: five slots of three levels each. */
const SLOTS = [Attr.aAttackAdd, Attr.aMaxHpAdd, Attr.aDefenceAdd, Attr.attrCrit, Attr.aMaxMpAdd] as const;
const SLOT_LEVELS = 3;
const BIG_NODES = ['初心', '坚持', '勇气', '友谊', '远见', '灯火'] as const;
/** What the pop-up tells of a big node. Each does both, and they take turns. */
const [ALL_STRONGER, MORE_MONEY] = [1, 2];
const tellsMoney = (big: number): boolean => big % 2 > 0;
/** What a big node adds to the money of a run, in ten-thousandths. */
const MONEY_RATE = 100;
const BRANCH = 1 + SLOTS.length * SLOT_LEVELS;
/** What a big node and its small ones give together. */
const branchGains = (big: number) =>
  gains('talent', BRANCH * (big + 1)).map(({ type, value }, i) => ({
    type,
    value: value - (big ? gains('talent', BRANCH * big)[i]!.value : 0),
  }));
/** A fifth of it for each level of a small node, the rest for the big one. */
const smallShare = (value: number): number => Math.floor(value / 5);
const smallGain = (type: Attr, big: number): number => {
  const whole = branchGains(big).find((gain) => gain.type === type);
  return whole ? smallShare(whole.value) : 5 * (big + 1);
};
const TALENT_STEPS = BIG_NODES.flatMap((name, big) => [
  {
    owner_type: 0,
    owner_index: 0,
    attr: [
      ...branchGains(big).map(({ type, value }) => ({ type, value: value - SLOT_LEVELS * smallShare(value) })),
      { type: Attr.aAbyssAwardAdd, value: MONEY_RATE },
    ],
    // The first one waits for nobody: the story has opened the talents by then.
    condition: big ? reached(Prop.AbyssLevel, big + 1) : [],
    consumes: [],
    desc: `${name}：${tellsMoney(big) ? '深渊钞票加成与' : ''}全属性提升`,
    icon: `talent_00${big + 1}`,
    effect: [tellsMoney(big) ? MORE_MONEY : ALL_STRONGER, big + 1],
    lv: 1,
  },
  ...SLOTS.flatMap((type, slot) =>
    upTo(SLOT_LEVELS).map((lv) => ({
      owner_type: 1,
      owner_index: slot + 1,
      attr: [{ type, value: smallGain(type, big) }],
      condition: [],
      consumes: price('talent', BRANCH * big + 1 + SLOT_LEVELS * slot + lv),
      desc: '',
      icon: `talent_0${11 + slot}`,
      lv,
    })),
  ),
]);
const TREE = ['站得更稳，倒下也会再站起来', '运气总是多看你一眼', '下手更重，倒下的就是对面'] as const;
/** What grows on it, five for each branch. */
const GROWING = [
  ...[Attr.aMaxHpAdd, Attr.aDefenceAdd, Attr.aRecoverHpPerSec, Attr.aDamageReduceRate, Attr.aMaxMpAdd],
  ...[Attr.attrCrit, Attr.attrDodge, Attr.aDropProbAdd, Attr.aExpPower, Attr.aAbyssAwardAdd],
  ...[Attr.aAttackAdd, Attr.aIgnorDefenceRate, Attr.aCritValueRate, Attr.aHitBoss, Attr.attrSuckHp],
];
const TREE_TIERS = upTo(3);

export const talents = [
  table(
    'CFG_TalentLevel',
    TALENT_STEPS.map((row, i) => ({ id: i + 1, ...row })),
  ),
  list(
    'CFG_TalentNode',
    TREE.flatMap((desc, i) => TREE_TIERS.map((lv) => ({ id: i + 1, lv, desc, icon: i + 1 }))),
  ),
  list(
    'CFG_TalentNodeLv',
    upTo(15).flatMap((id) =>
      TREE_TIERS.flatMap((tier) =>
        upTo(5).map((step) => ({
          id,
          lv: (tier - 1) * 5 + step,
          owner: Math.ceil(id / 5),
          owner_lv: tier,
          attr: [{ type: GROWING[id - 1]!, value: 10 * ((tier - 1) * 5 + step) }],
          consume: [abyssMoney(30 * tier * step)],
        })),
      ),
    ),
  ),
];
