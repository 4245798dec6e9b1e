import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemId } from '../../../src/config/newCfg/items/StdItemId';
import { ColorUtils } from '../../../src/game/utils/ColorUtils';
import { TITLES } from '../../art/look/titles';
import { HEROES } from '../../art/world/cast/numbers';
import { RUINS_PORTAL } from '../core/functions';
import { ELEMENT_GEAR, GEAR_ELEMENTS, gearId } from '../items/armour';
import { FIRST_ARTIFACT_SUIT } from '../items/equipment';
import { ARTIFACTS, artifactPieces, artifactQuality, COLLECTIBLES, collectionPieces } from '../items/pieces';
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
const ARTIFACT_PIECES = 10;
/** So many pieces at once are a whole artifact. */
const WHOLE_ARTIFACT = 50;
/** These grow with what the hero does, all others by their levels alone. */
const DEED_QUALITY = 5;
/** In the order of the titles. */
const TITLE_ICONS = ['title', 'map_plain', 'lantern', 'dragon_orb', 'crown', 'chest_gold', 'star_stone', 'wings'];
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
  // For the swords and bows of those who can dress up.
  ...[4, 5, 6].flatMap((grade, i) => [
    {
      id: 31 + 2 * i,
      type: 2,
      owner: weaponId(1, grade),
      icon: 'herb_lotus',
      name: '带刺玫瑰',
      quality: grade,
      model: 3101020,
    },
    {
      id: 32 + 2 * i,
      type: 2,
      owner: weaponId(12, grade),
      icon: 'feather_phoenix',
      name: '火鸟长弓',
      quality: grade + 1,
      model: 3112020,
    },
  ]),
  ...TITLES.slice(0, 8).map((name, i) => ({
    id: (i < 5 ? 41 : 42) + i,
    type: 4,
    owner: 0,
    icon: TITLE_ICONS[i]!,
    name,
    quality: 2 + i,
    model: i + 1,
  })),
  // These find something where a monster falls.
  ...['小灯笼', '星星伙伴', '彩翼蝶'].map((name, i) => ({
    id: 55 + i,
    type: 3,
    owner: 0,
    icon: ['lantern', 'star_stone', 'wings'][i]!,
    name,
    quality: 5 + i,
    model: i + 1,
  })),
  // These help with recycling: the first does it by itself, the others make it pay more.
  { id: 46, type: 3, owner: 0, icon: 'lantern', name: '拾荒小灯', quality: 6, model: 1 },
  { id: 60, type: 4, owner: 0, icon: 'forge_hammer', name: TITLES[8]!, quality: 6, model: 9 },
  { id: 61, type: 4, owner: 0, icon: 'honour', name: TITLES[9]!, quality: 7, model: 10 },
];

/** The gear of all elements. */
const ELEMENT_PIECES = GEAR_ELEMENTS.flatMap((_, element) => ELEMENT_GEAR.map((_, kind) => gearId(element, kind)));

/** What each of them can do besides. */
const DRESS_SKILLS: Readonly<Record<number, readonly [name: string, desc: string]>> = {
  46: ['自动拾荒', '不想要的装备<color=#eed757>自动回收</color>，行囊总有空位'],
  55: ['金光点点', '每击败一个怪物，多捡到<color=#eed757>5%</color>的金币'],
  56: ['星光引路', '每击败一个首领，多捡到<color=#eed757>2</color>个绑定星币'],
  57: ['花间寻宝', '每击败一个首领，多捡到<color=#eed757>1</color>个绑定钻石'],
  60: ['旧甲行家', '回收装备的收获增加<color=#eed757>50%</color>'],
  61: ['遗物行家', '回收遗物的收获<color=#eed757>翻倍</color>'],
};
/** Its pictures begin here. */
const FIRST_DRESS_SKILL = 2000;

const DRESS_STARS = 5;
/** Heroes come in their own clothes. These are worth something only from the second star on. */
const isOwn = ({ id, owner }: { readonly id: number; readonly owner: number }): boolean => id === owner;
/** The best titles. */
const MOVING_TITLES = [7, 8];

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
  return whole ? smallShare(whole.value) : (type === Attr.attrCrit ? 5 : 1) * (big + 1);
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

/** A tier of the draw of collectibles: one of them is as likely as another. Of a whole one, whoever has it gets pieces. */
const wish = (id: number, desc1: string, percent: number, pieces = 0): RowOf<'CFG_CollectionBook'> => ({
  id,
  desc1,
  desc2: `${percent}`,
  item: collectionPieces.map(({ property }, i) => ({
    ...(pieces ? some(property, pieces) : { type: Prop.Collection, id: i + 1, count: 1 }),
    book: Math.round((percent * 1000) / COLLECTIBLES.length),
  })),
});

export const treasureItems: readonly RowOf<'CFG_Item_Int'>[] = [
  // Its icon is the number of the artifact.
  ...ARTIFACTS.map((name, i) => ({
    ...plainItem,
    id: FIRST_ARTIFACT_ITEM + i,
    name,
    type: ItemType.itArtifact,
    icon: i + 1,
    showColor: artifactQuality(i),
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

// What an artifact gives by its level. The journey has one of the fourth quality in mind.
const levels = (quality: number) => ({
  // One that has just been woken gives the first step already.
  level_attr: gainFormulas('artifactLevel', { times: quality / 4, step: '(#+1)' }),
  task_attr1: [],
  task_cnt: 0,
  msg: '',
});
/** For every ten monsters, up to so many times: about as much as the others have by then. */
const deeds = {
  level_attr: [],
  task_attr1: [{ type: Attr.aMaxHpAdd, value: '5+#/2' }],
  task_cnt: 10,
  task_max: '20+lv',
  msg: '每击败10个怪物',
};
/** What it adds while it is in battle. */
const FIGHT = [
  { type: Attr.aDamagePower, value: '50*#' },
  { type: Attr.aCritValueRate, value: '100*#' },
  { type: Attr.aDamageReduceRate, value: '30*#' },
];

/** Pieces of an artifact, and what stands in for those of any of its quality. */
const artifactPrizes = (quality: number, percent: number, count: number) => {
  // So much of the luck brings what fits all five.
  const universal = percent / 6;
  const each = (share: number): number => Math.round(share * 1000);
  return {
    id: quality,
    desc1: ColorUtils.getQualityName(quality),
    desc2: String(percent),
    item: [
      ...artifactPieces.flatMap(({ property }, i) =>
        artifactQuality(i) === quality ? [{ ...some(property, count), book: each((percent - universal) / 5) }] : [],
      ),
      { ...item(FIRST_UNIVERSAL + quality - 1, Math.ceil(count / 2)), book: each(universal) },
    ],
  };
};
/** The last tier of a book is the grand prize. The better an artifact, the more seldom it is. */
const GRAND_PERCENT = 0.6;
const GRAND_SHARES = [60, 30, 10];
const grandArtifacts = artifactPieces.map(({ property }, i) => ({
  ...some(property, WHOLE_ARTIFACT),
  book: Math.round((GRAND_PERCENT * 1000 * GRAND_SHARES[artifactQuality(i) - 4]!) / 500),
}));

export const treasures = [
  table(
    'CFG_ArtifactItems',
    ARTIFACTS.map((name, i) => ({
      id: i + 1,
      name,
      itemId: FIRST_ARTIFACT_ITEM + i,
      piece: artifactPieces[i]!.property,
      quality: artifactQuality(i),
      isShow: 0,
      suit_id: FIRST_ARTIFACT_SUIT + three(i),
      suit_star: [1, 10, 20, 30],
      level_consumes: priceFormulas('artifactLevel', '(lv+1)', 100),
      star_attr: gainFormulas('artifactStar'),
      fight_attr: [FIGHT[i % FIGHT.length]!, { type: Attr.a2MonDamageAdd, value: `${5 * (artifactQuality(i) - 2)}*#` }],
      ...(artifactQuality(i) === DEED_QUALITY ? deeds : levels(artifactQuality(i))),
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
    artifactPrizes(4, 72, 14),
    artifactPrizes(5, 21, 10),
    artifactPrizes(6, 6.4, 8),
    { id: 10, desc1: '神器大奖', desc2: String(GRAND_PERCENT), item: grandArtifacts },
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
        // What the first star of a colour has brought by then.
        desc1: lv % 5 === 1 ? `攻击+${gains('collectionStar', lv, ['attack'])[0]!.value}` : '',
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
    // Five pieces on average, as much as a ticket is worth.
    wish(3, '一片碎片', 15, 1),
    wish(4, '两片碎片', 25, 2),
    wish(5, '五片碎片', 36, 5),
    wish(6, '十片碎片', 22, 10),
    wish(10, '藏品大奖', 2),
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
            // Close by, and from afar: each hero finds his own weapon here.
            [1, 4, 5, 6, 7, 8, 14, 17],
            [2, 3, 9, 10, 11, 12, 13, 15],
          ].map((kinds) => kinds.map((kind) => weaponId(kind, 5))),
    })),
  ),

  table(
    'CFG_DressUp',
    DRESS.map((row) => ({
      ...row,
      show_tag: row.type !== 4 ? 0 : MOVING_TITLES.includes(row.model) ? 1 : 2,
      skill_icon: DRESS_SKILLS[row.id] ? FIRST_DRESS_SKILL + row.id : 0,
      skill_name: DRESS_SKILLS[row.id]?.[0] ?? '',
      desc: DRESS_SKILLS[row.id]?.[1] ?? '换个样子，心情也会不一样。',
    })),
  ),
  list(
    'CFG_DressUpStar',
    DRESS.flatMap((row) =>
      upTo(DRESS_STARS).map((lv) => ({
        id: row.id,
        lv,
        // Whoever collects the cheapest first pays what the journey asks for. What a hero brings along isn't for sale.
        consume:
          isOwn(row) && lv === 1 ? [] : price('dressUp', (stepsOf('dressUp') / DRESS_STARS) * (lv - 1) + row.quality),
        attr: gains('dressUp', isOwn(row) ? lv - 1 : lv),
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
        [
          ELEMENT_PIECES,
          [
            ['icon_task', '遗迹怪物掉落', 1, RUINS_PORTAL],
            ['icon_boss', '元素入侵', 0, FuncId.ElementalBoss],
          ],
        ],
      ] as const
    ).map(([things, source], i) => ({
      id: i + 1,
      struct: things.map((one) => {
        if (one === 'coin') return { id: 0, type: Prop.Coin };
        const id = typeof one === 'number' ? one : one === 'soulCard' ? StdItemId.soulCardAny : THING[one];
        return { id, type: Prop.Item };
      }),
      source: source.map(([icon, desc, hot, showWin]) => ({ icon, desc, hot, showWin })),
    })),
  ),
];
