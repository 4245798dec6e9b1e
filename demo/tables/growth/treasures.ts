import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemId } from '../../../src/config/newCfg/items/StdItemId';
import { HEROES } from '../../art/world/cast/numbers';
import { FIRST_ARTIFACT_SUIT } from '../items/equipment';
import { ARTIFACTS, artifactPieces, COLLECTIBLES, collectionPieces } from '../items/pieces';
import { plainItem, THING } from '../items/things';
import { GRADES, weaponId } from '../items/weapons';
import { amount, gainFormulas, gains, price, priceFormulas, stepsOf } from '../journey';
import { list, settings, table, upTo } from '../table';
import { Attr, abyssMoney, boundDiamonds, coins, item, Prop, reached, some } from '../words';

const { ItemType, ActorCondition } = gameProto.enum_def;

// Artifacts, collectibles, dress-ups, talents.

const FIRST_ARTIFACT_ITEM = 2201;
const FIRST_COLLECTIBLE_ITEM = 2311;
/** Eight cards, each with a privilege. */
export const FIRST_CARD = 686;
/** Stands in for the fragments of any artifact of the quality. */
export const FIRST_UNIVERSAL = 2271;
/** Draws bring pieces of all. So many of a ticket's belong to those that the journey counts on. */
const COLLECTION_PIECES = 5;
const ARTIFACT_PIECES = 28;
/** Behind the better kinds of collectibles. */
const LIGHTS = ['', '', 'azure', 'violet', 'ember'];
const three = (i: number): number => Math.floor(i / 3);

const DRESS: readonly Omit<RowOf<'CFG_DressUp'>, 'show_tag' | 'skill_icon' | 'skill_name' | 'desc'>[] = [
  // The plain look of a hero has the hero's id.
  ...(['knight', 'witch', 'berserker', 'captain', 'ninja', 'dragonling'] as const).map((figure, i) => ({
    id: i + 1,
    type: 1,
    owner: i + 1,
    icon: `hero_${figure}`,
    name: ['骑士', '女巫', '狂战士', '船长', '忍者', '小龙'][i]!,
    quality: 2,
    model: HEROES[figure],
  })),
  ...(['knight', 'witch'] as const).flatMap((hero, i) =>
    (['festive', 'dark', 'golden', 'playful'] as const).map((look, n) => ({
      id: 11 + 10 * i + n,
      type: 1,
      owner: i + 1,
      icon: `skin_${hero}_${look}`,
      name: `${['节日', '暗夜', '黄金', '顽皮'][n]}${['骑士', '女巫'][i]}`,
      quality: 4 + n,
      model: HEROES[`${hero}_${look}`],
    })),
  ),
  { id: 31, type: 2, owner: weaponId(1, 1), icon: 'forge_hammer', name: '巨剑外观', quality: 4, model: 3101010 },
  { id: 32, type: 2, owner: weaponId(12, 1), icon: 'feather_phoenix', name: '火鸟弓外观', quality: 6, model: 3112020 },
  ...['灯火旅人', '森林之友', '沙海行者', '雪原来客', '矿洞歌手', '摘星人', '首席吃货', '好运附体'].map((name, i) => ({
    id: (i < 5 ? 41 : 42) + i,
    type: 4,
    owner: 0,
    icon: 'title',
    name,
    quality: 2 + i,
    model: i + 1,
  })),
  // These earn more while training.
  ...['萤火虫', '小灯笼', '星星伙伴'].map((name, i) => ({
    id: 55 + i,
    type: 3,
    owner: 0,
    icon: 'lantern',
    name,
    quality: 5 + i,
    model: i + 1,
  })),
  // These help with recycling: the first does it by itself, the others make it pay more.
  { id: 46, type: 3, owner: 0, icon: 'lantern', name: '拾荒小灯', quality: 6, model: 2 },
  { id: 60, type: 4, owner: 0, icon: 'honour', name: '旧甲行家', quality: 6, model: 4 },
  { id: 61, type: 4, owner: 0, icon: 'honour', name: '遗物行家', quality: 7, model: 5 },
];

const DRESS_STARS = 5;
/** The best titles move, from this one on. */
const MOVING_TITLES = 7;

/** Small nodes stand between the big ones: five slots of three levels each. */
const SLOTS = [Attr.aAttackAdd, Attr.aMaxHpAdd, Attr.aDefenceAdd, Attr.attrCrit, Attr.aMaxMpAdd] as const;
const SLOT_LEVELS = 3;
const BIG_NODES = ['初心', '坚持', '勇气', '友谊', '远见', '灯火'] as const;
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
  return whole ? smallShare(whole.value) : (type === Attr.attrCrit ? 5 : 8) * (big + 1);
};
const TALENT_STEPS = BIG_NODES.flatMap((name, big) => [
  {
    owner_type: 0,
    owner_index: 0,
    attr: branchGains(big).map(({ type, value }) => ({ type, value: value - SLOT_LEVELS * smallShare(value) })),
    // The first one waits for nobody: the story has opened the talents by then.
    condition: big ? reached(Prop.AbyssLevel, big + 1) : [],
    consumes: [],
    desc: `${name}：全属性提升`,
    icon: `talent_00${big + 1}`,
    effect: [1, big + 1],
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

const prizes = (first: number, from: number, count: number, book: number) =>
  upTo(count).map((n) => ({ ...item(first + from + n - 1), book }));

/** Three whole ones. Whoever has it gets pieces instead. */
const collectibles = (from: number, book: number) =>
  upTo(3).map((n) => ({ type: Prop.Collection, id: from + n, count: 1, book }));

export const treasureItems: readonly RowOf<'CFG_Item_Int'>[] = [
  // Its icon is the number of the artifact.
  ...ARTIFACTS.map((name, i) => ({
    ...plainItem,
    id: FIRST_ARTIFACT_ITEM + i,
    name,
    type: ItemType.itArtifact,
    icon: i + 1,
    showColor: 3 + three(i),
    desc: '会挑主人的神器，它好像挑中了你。',
    dup: 1,
  })),
  ...COLLECTIBLES.map((name, i) => ({
    ...plainItem,
    id: FIRST_COLLECTIBLE_ITEM + i,
    name,
    icon: `collection_${i + 1}`,
    showColor: 2 + three(i),
    desc: '摆在藏馆里，夜里会自己换位置。',
    dup: 1,
  })),
  ...GRADES.map((grade) => ({
    ...plainItem,
    id: FIRST_UNIVERSAL + grade - 1,
    name: `万能神器碎片${grade}阶`,
    icon: 'shard_artifact',
    showColor: grade,
    desc: '可以当作同品质神器的碎片。',
  })),
  ...upTo(8).map((card) => ({
    ...plainItem,
    id: FIRST_CARD + card - 1,
    name: `${['月光', '星光', '晨光', '暖阳', '彩虹', '流星', '银河', '灯塔'][card - 1]}特权卡`,
    type: ItemType.itVipItem,
    icon: 'card_privilege',
    showColor: 2 + card,
    desc: '激活后永久享受特权。',
    dup: 99,
    hintButton: [1],
  })),
];

/** No bag is empty. Of other gifts all is given, or what the player chooses: that is no matter of luck. */
const weightIn = (gift: number, place: number): number =>
  gift === THING.luckyBag && !place ? 10_000 : gift === THING.luckyBag || gift === THING.materialBag ? 2500 : 0;

export const treasures = [
  table(
    'CFG_ArtifactItems',
    ARTIFACTS.map((name, i) => ({
      id: i + 1,
      name,
      itemId: FIRST_ARTIFACT_ITEM + i,
      piece: artifactPieces[i]!.property,
      quality: 3 + three(i),
      isShow: 0,
      suit_id: FIRST_ARTIFACT_SUIT + three(i),
      suit_star: [1, 10, 20, 30],
      level_consumes: priceFormulas('artifactLevel', '(lv+1)', 100),
      // The journey has one of the fourth quality in mind.
      level_attr: gainFormulas('artifactLevel', { times: (3 + three(i)) / 4 }),
      star_attr: gainFormulas('artifactStar'),
      fight_attr: [{ type: Attr.aDamagePower, value: '5*#' }],
      task_attr1: [{ type: Attr.aDamagePower, value: '5+#/20' }],
      task_cnt: 10,
      task_max: '10+lv/10',
      msg: '每击败10个怪物',
    })),
  ),
  settings('CFG_ArtifactBase', {
    level_max: stepsOf('artifactLevel'),
    star_max: stepsOf('artifactStar'),
    niubi_id: GRADES.map((grade) => FIRST_UNIVERSAL + grade - 1),
    grid_unlock: [
      [],
      [{ type: ActorCondition.emAC_ArtifactCnt, value: 5 }],
      [{ type: ActorCondition.emAC_ArtifactCnt, value: 10 }],
    ],
    grid2_jump: FuncId.Artifact,
    grid2_msg: '激活5件神器解锁',
    grid3_jump: -1,
    grid3_msg: '激活10件神器解锁',
  }),
  table(
    'CFG_ArtifactStar',
    upTo(stepsOf('artifactStar')).map((id) => ({
      id,
      consumes: Math.ceil(amount('artifactStar', id) * ARTIFACT_PIECES),
    })),
  ),
  table('CFG_ArtifactBook', [
    { id: 3, desc1: '精良', desc2: '60', item: prizes(FIRST_ARTIFACT_ITEM, 0, 3, 20000) },
    { id: 4, desc1: '稀有', desc2: '28', item: prizes(FIRST_ARTIFACT_ITEM, 3, 3, 9333) },
    { id: 5, desc1: '史诗', desc2: '9', item: prizes(FIRST_ARTIFACT_ITEM, 6, 3, 3000) },
    { id: 6, desc1: '传说', desc2: '2.4', item: prizes(FIRST_ARTIFACT_ITEM, 9, 3, 800) },
    { id: 7, desc1: '神话', desc2: '0.6', item: prizes(FIRST_ARTIFACT_ITEM, 12, 3, 200) },
  ]),

  table(
    'CFG_CollectionItems',
    COLLECTIBLES.map((_, i) => ({
      id: i + 1,
      itemId: FIRST_COLLECTIBLE_ITEM + i,
      type: three(i),
      lv_lib: 1,
      piece: collectionPieces[i]!.property,
      desc: '提高攻击与生命',
      price: 10 * (three(i) + 1),
      effect1: LIGHTS[three(i)]!,
      effect2: '',
    })),
  ),
  table('CFG_CollectionLvLib', [
    {
      id: 1,
      consume: priceFormulas('collectionLevel', 'lv', 1),
      attr: gainFormulas('collectionLevel'),
    },
  ]),
  list(
    'CFG_CollectionStar',
    COLLECTIBLES.flatMap((_, i) =>
      upTo(stepsOf('collectionStar')).map((lv) => ({
        id: i + 1,
        lv,
        consume: [some(collectionPieces[i]!.property, amount('collectionStar', lv) * COLLECTION_PIECES)],
        attr: gains('collectionStar', lv),
        desc1: lv % 5 === 1 ? `攻击+${Math.ceil(lv / 5)}%` : '',
        price: 10 * (three(i) + 1) * lv,
      })),
    ),
  ),
  settings('CFG_CollectionBase', {
    star_lv_limit: 10,
    lv_max: stepsOf('collectionLevel'),
    star_lv_max: stepsOf('collectionStar'),
    break_cnt: 10,
  }),
  table('CFG_CollectionBook', [
    { id: 2, desc1: '优秀', desc2: '50', item: collectibles(0, 16666) },
    { id: 3, desc1: '精良', desc2: '30', item: collectibles(3, 10000) },
    { id: 4, desc1: '稀有', desc2: '15', item: collectibles(6, 5000) },
    { id: 5, desc1: '史诗', desc2: '4', item: collectibles(9, 1333) },
    { id: 6, desc1: '传说', desc2: '1', item: collectibles(12, 333) },
  ]),
  table(
    'CFG_LotterySys',
    (
      [
        [THING.weaponTicket, Prop.WeaponLotteryTimes],
        [THING.collectionTicket, Prop.CollectionLotteryTimes],
        [THING.artifactTicket, Prop.ArtifactLotteryTimes],
      ] as const
    ).map(([ticket, times_record], i) => ({
      id: i + 1,
      conusmes: [[item(ticket)], [item(ticket, 10)]],
      times_record,
      weapon_show: i
        ? []
        : [
            [1, 2, 3],
            [4, 7, 12],
            [9, 14, 17],
          ].map((kinds) => kinds.map((kind) => weaponId(kind, 7))),
    })),
  ),

  table(
    'CFG_DressUp',
    DRESS.map((row) => ({
      ...row,
      show_tag: row.type !== 4 ? 0 : row.model < MOVING_TITLES ? 2 : 1,
      skill_icon: 0,
      skill_name: '',
      desc: '换个样子，心情也会不一样。',
    })),
  ),
  list(
    'CFG_DressUpStar',
    DRESS.flatMap(({ id, quality }) =>
      upTo(DRESS_STARS).map((lv) => ({
        id,
        lv,
        // Whoever collects the cheapest first pays what the journey asks for.
        consume: price('dressUp', (stepsOf('dressUp') / DRESS_STARS) * (lv - 1) + quality),
        attr: gains('dressUp', lv),
      })),
    ),
  ),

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

  table('CFG_Item_RedPacket', [{ id: THING.redPacket, reward: [boundDiamonds(60)], recharge_id: 1 }]),
  list(
    'CFG_Item_Gift',
    [
      [THING.starterGift, [item(THING.bread, 10), item(THING.redPotion, 10), coins(1000), item(weaponId(1, 2))]],
      [THING.levelGift, [item(THING.strengthenStone, 20), item(THING.skillPage, 1), item(THING.autoCard), coins(1000)]],
      [
        THING.materialBag,
        [item(THING.strengthenStone, 10), item(THING.carrot, 20), item(THING.starIron1, 5), item(THING.petFood, 20)],
      ],
      [THING.weaponChoice, [1, 2, 3, 7, 12].map((kind) => item(weaponId(kind, 6)))],
      [THING.luckyBag, [item(THING.cake, 2), boundDiamonds(20), item(THING.wishPaper), item(THING.goldDice)]],
    ].flatMap(([id, rewards]) =>
      (rewards as ReturnType<typeof item>[]).map((reward, i) => ({
        id: id as number,
        index: i + 1,
        weight: weightIn(id as number, i),
        reward,
        item_showtype: 0,
        item_show: 0,
        level: 0,
      })),
    ),
  ),
  list(
    'CFG_MaterialItem',
    (
      [
        [
          ['strengthenStone', 'fineStone'],
          [
            ['icon_abyss', '深渊掉落', 1, FuncId.Abyss],
            ['icon_shop', '商城购买', 0, FuncId.Shop],
          ],
        ],
        [
          ['skillPage'],
          [
            ['icon_secret_realm', '秘境首通', 1, FuncId.AbyssNew],
            ['icon_shop', '商城购买', 0, FuncId.Shop],
          ],
        ],
        [
          ['weaponTicket', 'collectionTicket', 'artifactTicket'],
          [
            ['icon_gift', '活动奖励', 1, FuncId.BrilliantActivity],
            ['icon_shop', '商城购买', 0, FuncId.Shop],
          ],
        ],
        [
          ['starIron1', 'starIron2', 'starIron3', 'starIron4', 'starIron5'],
          [
            ['icon_refresh', '材料合成', 1, FuncId.Combine],
            ['icon_boss', '首领掉落', 0, FuncId.Boss],
          ],
        ],
        [['petFood', 'petBook', 'petLock'], [['icon_pet', '宠物探险', 1, FuncId.Pet]]],
        [['carrot', 'saddle', 'horseshoe', 'whistle'], [['icon_abyss', '奇遇副本', 1, FuncId.AbyssFuben]]],
        [
          ['blessing', 'protectCharm'],
          [
            ['icon_secret_realm', '秘境掉落', 1, FuncId.AbyssNew],
            ['icon_shop', '公会商店', 0, FuncId.Shop],
          ],
        ],
        [['heroBadge'], [['icon_task', '纹章奖励', 1, FuncId.Emblem]]],
        [
          ['soulThread', 'soulCard'],
          [
            ['icon_boss', '魂卡首领', 1, FuncId.SoulCardBoss],
            ['icon_shop', '公会商店', 0, FuncId.Shop],
          ],
        ],
        [['gemDrill'], [['icon_abyss', '奇遇副本', 1, FuncId.AbyssFuben]]],
        [
          ['coin'],
          [
            ['icon_offline', '挂机收益', 1, FuncId.AbyssHangupReward],
            ['icon_recycle', '回收装备', 0, FuncId.BagRecycle],
          ],
        ],
      ] as const
    ).map(([names, source], i) => ({
      id: i + 1,
      struct: names.map((name) => {
        if (name === 'coin') return { id: 0, type: Prop.Coin };
        return { id: name === 'soulCard' ? StdItemId.soulCardAny : THING[name], type: Prop.Item };
      }),
      source: source.map(([icon, desc, hot, showWin]) => ({ icon, desc, hot, showWin })),
    })),
  ),
];
