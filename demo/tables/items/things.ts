// biome-ignore-all format: one thing a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { ItemIcon } from '../../art/look/icons';

/**
 * Taken out of the protocol's enums when the module loads, and it has to stand above plainItem,
 * goTo, gift and used. plainItem reads itMaterial at once, and a const can't be read before its
 * line has run, so moving this down would stop the module from loading. The type in a row is
 * decided by whichever of these is spread last: a thing with no extras stays itMaterial, goTo
 * makes it itAwardItem, used makes it itEventItem.
 */
const { ItemType } = gameProto.enum_def;
/**
 * One full row of the item table. plainItem is checked against a Partial of it, so a misspelt
 * column or a wrong type there doesn't compile. thing, however, ends in a cast to this type, and a
 * cast lets a row pass even when a required column is absent. Whoever adds such a column to the
 * table therefore has to give it a value in plainItem, or in each thing, without waiting for the
 * compiler to ask.
 */
type Item = RowOf<'CFG_Item_Int'>;

/** The columns in which most items don't differ. */
export const plainItem = {
  type: ItemType.itMaterial,
  sub_type: 0,
  attsType: 0,
  desc: '',
  desc_1: '',
  dropEffect: '',
  dup: 9999,
  sortUse: 0,
  itemTag: '',
  show_level: 0,
  isRedBag: 0,
  hintUse: 0,
  usePopup: 0,
  autoUse: 0,
} as const satisfies Partial<Item>;

/** Something that lies in a bag and isn't worn. */
const thing = (id: number, name: string, icon: ItemIcon, showColor: number, desc: string, more?: Partial<Item>): Item =>
  ({ ...plainItem, id, name, icon, showColor, desc, ...more }) as Item;

/** A small lock: its picture is that of the free form. */
const BOUND = { itemTag: 'icon_common_026' };
/** Its button in the bag leads to where it is used. */
const goTo = (id: FuncId) => ({ type: ItemType.itAwardItem, hintButton: [2, id] });
/** The "+" beside how much there is of a currency leads to where more of it can be had. */
const moreAt = (id: FuncId) => ({ hintButton: [3, id] });
/** Opened from the bag, with a red dot until then. Those that ask for a choice aren't opened in passing. */
const gift = (type: number): Partial<Item> => ({ type, dup: 99, hintButton: [1], isRedBag: 1, hintUse: 1, sortUse: 1 });
/** Drunk or eaten, one after the other. They lie everywhere: nobody wants to be asked about each. */
const used: Partial<Item> = { type: ItemType.itEventItem, dup: 99, hintButton: [1] };
/** For the stars of weapons a pile counts once, so it stays small. */
export const IRON_PILE = 6;
/**
 * Put at the end of the description of each star iron. The number comes from IRON_PILE, the same
 * constant that sets dup in iron, so what the player reads and how high a pile grows can't drift
 * apart: with 6 the text begins 最多6个一堆. It has to be defined before THINGS, whose descriptions are
 * put together while the module loads.
 */
const PILE_RULE = `最多${IRON_PILE}个一堆，每堆抵一份材料。`;
/**
 * Goes in as the last argument of thing and is spread after plainItem, which is why its dup of 6
 * wins over the usual 9999. Within it the order matters less, as goTo sets only type and
 * hintButton. The five rows that use it are objects of their own, but they all point to the same
 * hintButton array, because a spread copies one level deep. Treat that array as fixed: a change
 * made through one row would show in the other four.
 */
const iron: Partial<Item> = { ...goTo(FuncId.WeaponStar), dup: IRON_PILE };
/**
 * Sets nothing but rec, so these things keep the type, the pile of 9999 and the missing button of
 * plainItem. The amount doesn't follow showColor: slime with colour 1 and dragonScale with colour
 * 7 both carry a count of 5. A filled rec also matters to journey.test.ts, which takes an item
 * that has one as something the player can get. Without it, a price asking for such a thing would
 * need another source in the tables. The one array is shared by all rows that take it.
 */
const gathered: Partial<Item> = { rec: [{ type: 2005, id: 0, count: 5 }] };

/**
 * The key is the name that code uses, the number is what the tables store, and the two are free of
 * each other: blessingCard, 2019, stands before soulThread, 2017. Ids must be unique, also against
 * weapons.ts, which fills 1010 to 1179 of the same table. The star irons must stay five numbers in
 * a row, since ironOf counts on from starIron1: grade 3 gives 2011 + 2 - 1 = 2012, grade 10 gives
 * 2015. Extras are spread last, so weaponChoice can take gift and still set sortUse back to 0.
 */
const THINGS = {
  // What stands for money and other values of the player.
  coin: thing(1, '金币', 'coin', 2, '旅人之间通行的金币，走到哪里都响当当。'),
  bindCoin: thing(2, '绑定金币', 'coin', 2, '刻着名字的金币，只能自己花。'),
  diamond: thing(3, '钻石', 'diamond', 6, '像凝住的灯光，商人们最爱它。', moreAt(FuncId.Shop)),
  boundDiamond: thing(4, '绑定钻石', 'diamond_bound', 5, '冒险途中捡到的粉色钻石，不能交易。'),
  starCoin: thing(5, '星币', 'star_coin', 5, '拍卖行里的硬通货。', moreAt(FuncId.Auction)),
  boundStarCoin: thing(6, '绑定星币', 'star_coin', 4, '神秘商店只认这种星币。', BOUND),
  abyssMoney: thing(7, '深渊钞票', 'abyss_coin', 4, '深渊里的钞票是圆的，暗紫色，摸起来有点凉。'),
  guildMoney: thing(8, '公会币', 'guild_coin', 4, '为公会出力的谢礼，可在公会商店使用。'),
  guildContribution: thing(9, '公会贡献', 'honour', 4, '大家都记得你为公会做过的事。'),
  guildPoints: thing(10, '科研点', 'research', 3, '投入公会科技，让所有人一起变强。'),
  arenaPoints: thing(11, '竞技币', 'arena_coin', 4, '竞技场上赢来的铜币，带着一点汗味。'),
  experience: thing(12, '经验', 'exp', 3, '走过的路、见过的人，都会变成经验。'),
  guildExperience: thing(13, '公会经验', 'guild_exp', 3, '公会升级所需。'),
  adventureCoin: thing(14, '冒险币', 'adventure_coin', 4, '宠物们从远方叼回来的小硬币。'),
  physicsCoin: thing(15, '物理币', 'activity_coin', 4, '物理狂欢的纪念币。'),
  energy: thing(16, '远征体力', 'energy', 3, '攒足力气，才能走得更远。'),
  mapPlain: thing(17, '初级藏宝图', 'map_plain', 3, '宠物去探险时带上它。边角被啃过，大概是它们干的。'),
  mapFine: thing(18, '中级藏宝图', 'map_fine', 5, '宠物去探险时带上它。墨迹还很清楚，红叉画得很认真。'),
  mapRoyal: thing(19, '高级藏宝图', 'map_royal', 7, '宠物去探险时带上它。据说是老船长的真迹。'),
  boxWood: thing(20, '木宝箱', 'chest_wood', 2, '远征途中找到的宝箱。'),
  boxIron: thing(21, '铁宝箱', 'chest_iron', 3, '远征途中找到的宝箱。'),
  boxGold: thing(22, '金宝箱', 'chest_gold', 5, '远征途中找到的宝箱。'),
  boxViolet: thing(23, '星辉宝箱', 'chest_violet', 6, '远征途中找到的宝箱。'),
  boxChoice: thing(24, '龙纹宝箱', 'chest_choice', 7, '远征途中找到的宝箱。'),
  treasurePoints: thing(25, '寻宝积分', 'treasure_points', 4, '每打开一只宝箱，就离大奖更近一步。'),
  arenaScore: thing(26, '竞技积分', 'title', 5, '赢来的，也可能输回去。'),
  warScore: thing(27, '远征积分', 'honour', 5, '镇上的人都记得，你点亮过多少地方。'),

  // For making the hero and what he wears stronger.
  strengthenStone: thing(2001, '强化石', 'strengthen_stone', 2, '敲进装备里，装备就会更结实。', goTo(FuncId.DefenceStrength)),
  fineStone: thing(2002, '精炼强化石', 'strengthen_stone_fine', 4, '比普通强化石更纯净，高等级强化所需。', goTo(FuncId.DefenceStrength)),
  blessing: thing(2003, '祝福圣水', 'holy_water', 4, '洒在遗物上，等它微微发亮。', goTo(FuncId.RelicBless)),
  skillPage: thing(2004, '领悟残页', 'skill_page', 4, '一页写满批注的技能书，可用于领悟技能。', goTo(FuncId.SkillComprehend)),
  weaponTicket: thing(2005, '铸灯券', 'ticket_gold', 5, '交给铁匠，换一次打造武器的机会。', goTo(FuncId.WeaponDraw)),
  collectionTicket: thing(2006, '寻珍券', 'ticket_violet', 5, '在藏馆里祈愿一次。', goTo(FuncId.CollectionPray)),
  artifactTicket: thing(2007, '神器召唤券', 'ticket_blue', 6, '唤醒一件沉睡的神器。', goTo(FuncId.Artifact)),
  starIron1: thing(2011, '星铁碎屑', 'star_iron_1', 2, `普通与精良武器升星所需。${PILE_RULE}`, iron),
  starIron2: thing(2012, '星铁块', 'star_iron_2', 4, `稀有与史诗武器升星所需。${PILE_RULE}`, iron),
  starIron3: thing(2013, '星铁锭', 'star_iron_3', 6, `传奇与神话武器升星所需。${PILE_RULE}`, iron),
  starIron4: thing(2014, '星铁之心', 'star_iron_4', 8, `无暇与暗金武器升星所需。${PILE_RULE}`, iron),
  starIron5: thing(2015, '永恒星铁', 'star_iron_5', 10, `只在最黑的夜里才看得见它的光。${PILE_RULE}`, iron),
  protectCharm: thing(2016, '护佑符', 'protect_charm', 5, '每次祝福都会用掉，失败时替遗物挨这一下。', goTo(FuncId.RelicBless)),
  blessingCard: thing(2019, '祝福直升卡', 'card_blessing', 6, '让一件遗物的祝福直接升到5级。', { type: ItemType.itRelicBlessUp, dup: 99, hintButton: [1], staitcAttrs: [{ type: 0, value: 5 }] }),
  soulThread: thing(2017, '魂丝', 'soul_thread', 5, '魂卡升星所需。', goTo(FuncId.SoulCard)),
  dreamWool: thing(2020, '梦羊毛', 'dream_wool', 4, '数过的羊留下的。垫在魂卡的位置里，它睡得更香。', goTo(FuncId.SoulCard)),
  relicDust: thing(2018, '藏品蜡', 'relic_dust', 3, '把藏品擦得亮亮的，它会更有精神。', goTo(FuncId.CollectionUpgrade)),
  heroBadge: thing(2021, '旅人徽记', 'hero_badge', 6, '集齐后可邀请新的伙伴同行。', goTo(FuncId.Hero)),
  elementPhysical: thing(2031, '钢之尘', 'dust_physical', 4, '分解物理装备得到。', goTo(FuncId.ElementEquipType1)),
  elementIce: thing(2032, '霜之尘', 'dust_ice', 4, '分解冰霜装备得到。', goTo(FuncId.ElementEquipType2)),
  elementFire: thing(2033, '焰之尘', 'dust_fire', 4, '分解火焰装备得到。', goTo(FuncId.ElementEquipType3)),
  elementHoly: thing(2034, '光之尘', 'dust_holy', 4, '分解神圣装备得到。', goTo(FuncId.ElementEquipType4)),
  elementDark: thing(2035, '影之尘', 'dust_dark', 4, '分解黑暗装备得到。', goTo(FuncId.ElementEquipType5)),
  whistle: thing(2041, '坐骑哨', 'whistle', 5, '吹一声，远处就有蹄声回应。', goTo(FuncId.Mount)),
  carrot: thing(2042, '甜胡萝卜', 'carrot', 2, '坐骑最爱的零食。', goTo(FuncId.Mount)),
  saddle: thing(2043, '软皮鞍', 'saddle', 4, '坐骑突破所需。', goTo(FuncId.Mount)),
  horseshoe: thing(2044, '幸运蹄铁', 'horseshoe', 4, '钉上它，跑起来像风一样。', goTo(FuncId.Mount)),
  elixir: thing(2045, '生命灵药', 'elixir', 5, '炼金师的得意之作，能永久强身。'),
  petBook: thing(2046, '驯养手册', 'book_pet', 4, '重新教宠物一遍，也许会有惊喜。', goTo(FuncId.Pet)),
  petLock: thing(2047, '天赋锁', 'key_heart', 5, '锁住一个满意的天赋。', goTo(FuncId.Pet)),
  petFood: thing(2048, '宠物肉干', 'pet_food', 2, '尾巴摇起来的秘密。', goTo(FuncId.Pet)),
  hourglass: thing(2049, '加速沙漏', 'hourglass', 4, '倒过来，时间就快一点。', goTo(FuncId.Pet)),
  soulEssence: thing(2051, '灵魂之钢', 'soul', 7, '灵魂神装激活与升星所需。', { type: ItemType.itSoulEquipMaterial }),
  // Mounts that only a carnival brings: each comes for one of them.
  stageTicket: thing(2053, '电玩舞台', 'ticket_stage', 7, '投币就会跳舞的坐骑。下来的时候记得鞠躬。', goTo(FuncId.Mount)),
  genesisTicket: thing(2054, '创世纪', 'ticket_genesis', 8, '世界第一天的坐骑。那天它也迟到了。', goTo(FuncId.Mount)),
  gemDrill: thing(2052, '镶孔钻', 'gem_drill', 4, '以前用它为符文开孔。', goTo(FuncId.Rune)),

  // Drunk, eaten, opened and torn off.
  bossPotion: thing(2061, '首领药水', 'potion_violet', 5, '喝下后，深渊里的首领会闻到你。', used),
  treasurePotion: thing(2065, '亮晶晶药水', 'potion_treasure', 5, '喝下后，宝箱会自己走过来。它们有腿。', used),
  mountPotion: thing(2066, '胡萝卜汽水', 'potion_mount', 5, '喝下后，打嗝像马蹄声。', used),
  petPotion: thing(2067, '肉干味药水', 'potion_pet', 5, '其实是给宠物喝的，味道意外地好。', used),
  runePotion: thing(2068, '石头汤', 'potion_rune', 5, '大锅婶的配方：水，石头，耐心。', used),
  doubleCard: thing(2062, '双倍灯油', 'potion_gold', 5, '领取一小时以上的挂机收益时自动倒入，收益变为两倍。'),
  autoCard: thing(556, '永动机', 'lantern_walking', 5, '有月卡或银河特权卡的灯，会自己走秘境。'),
  dice: thing(2071, '旅行骰子', 'dice', 3, '掷一次，走几步。', goTo(FuncId.OpenServerCarnival)),
  goldDice: thing(2072, '万能骰子', 'dice_gold', 6, '想走几步，就走几步。', goTo(FuncId.OpenServerCarnival)),
  throwingKnife: thing(2073, '狂欢飞刀', 'throwing_knife', 4, '别扎到别人的刀。', goTo(FuncId.PhysicsActivity)),
  soulKey: thing(2074, '天使秘钥', 'key_star', 6, '打开灵魂庆典的宝库。', goTo(FuncId.SoulActivity)),
  wishPaper: thing(2075, '祈愿纸灯', 'lantern', 5, '写下愿望，放它上天。', goTo(FuncId.CycleAct)),
  bread: thing(2081, '麦香面包', 'bread', 1, '恢复少量生命。刚出炉的最好吃。', used),
  redPotion: thing(2082, '红药水', 'potion_red', 2, '恢复生命，味道像草莓。', used),
  bluePotion: thing(2083, '蓝药水', 'potion_blue', 2, '恢复法力，味道像薄荷。', used),
  greenPotion: thing(2084, '疾风药水', 'potion_speed', 3, '一分钟内跑得更快。', used),
  fish: thing(2085, '炭烤溪鱼', 'fish', 2, '渔夫的拿手菜，吃完力气大增。', used),
  cake: thing(2086, '生日蛋糕', 'cake', 4, '今天一定是某个人的生日。', used),
  renameCard: thing(100, '改名卡', 'scroll_rename', 5, '换一个名字，继续同一段旅程。', {
    type: ItemType.itChangeName,
    dup: 99,
    hintButton: [1],
  }),
  townScroll: thing(2087, '归途卷轴', 'scroll_town', 3, '念出小镇的名字，就能回家。', { ...used, type: ItemType.itFingerTep }),
  gemTicket1: thing(2428, '普通探宝券', 'ticket_green', 3, '寻找散落各地的宝石。', goTo(FuncId.Baoshi)),
  gemTicket2: thing(2429, '高级探宝券', 'ticket_gem', 5, '更深的矿脉里有更亮的宝石。', goTo(FuncId.Baoshi)),
  gemTicket3: thing(2430, '究极探宝券', 'ticket_red', 7, '听说有人挖到过会唱歌的宝石。', goTo(FuncId.Baoshi)),

  // Gifts. What they hold stands in gifts.ts.
  starterGift: thing(2601, '启程礼包', 'gift', 3, '妈妈偷偷塞进行囊里的。', gift(ItemType.itFixedGift)),
  redPacket: thing(2602, '旅人红包', 'red_packet', 5, '打开看看，里面有绑定钻石。', gift(ItemType.itRedPacket)),
  materialBag: thing(2603, '材料福袋', 'gift_bag', 4, '随机获得一种养成材料。', gift(ItemType.itRandGift)),
  weaponChoice: thing(2604, '武器自选箱', 'chest_weapon', 6, '从五把武器中挑一把最顺手的。', { ...gift(ItemType.itOptionalGift), sortUse: 0 }),
  luckyBag: thing(2605, '四季福袋', 'gift_green', 5, '每样东西都有机会掉出来。', gift(ItemType.itIndepRateRandGift)),
  levelGift: thing(2606, '成长礼包', 'gift_blue', 4, '给努力长大的旅人。', gift(ItemType.itFixedGift)),
  guildChest: thing(2607, '公会宝箱', 'chest_guild', 4, '大家一起打出来的，盖子上全是手印。', gift(ItemType.itFixedGift)),
  soulChest: thing(2608, '灵魂神装匣', 'chest_soul', 8, '里面的钢刚好唤醒一件灵魂神装。它醒来会先打个哈欠。', gift(ItemType.itFixedGift)),

  // Gathered on the way and left behind by monsters.
  copper: thing(2501, '铜矿石', 'ore_copper', 1, '铁匠学徒的第一块练手料。', gathered),
  birch: thing(2502, '白桦木', 'log_birch', 1, '轻而直，适合做灯杆。', gathered),
  bellflower: thing(2503, '风铃草', 'herb', 1, '风一吹，像有人在远处摇铃。', gathered),
  amber: thing(2504, '琥珀', 'ore_amber', 3, '里面睡着一只很久以前的小虫。', gathered),
  driftwood: thing(2505, '漂流木', 'log_drift', 2, '沙海里也有漂流木，谁也说不清为什么。', gathered),
  aloe: thing(2506, '沙漠芦荟', 'herb_aloe', 2, '晒伤时的救星。', gathered),
  silver: thing(2507, '银矿石', 'ore_silver', 3, '冰层下闪着月光的颜色。', gathered),
  pine: thing(2508, '雪松木', 'log_oak', 3, '烧起来有松香，雪地里最暖的味道。', gathered),
  frostlily: thing(2509, '霜百合', 'herb_frost', 3, '只在下雪的清晨开花。', gathered),
  gold: thing(2510, '金矿石', 'ore_gold', 4, '鼹鼠们藏了好多年。', gathered),
  rootwood: thing(2511, '古根木', 'log_root', 4, '比洞穴还要老的树根。', gathered),
  lampfern: thing(2512, '灯蕨', 'herb_lamp', 4, '自己会发光的蕨草，灯火旅人的徽记。', gathered),
  jade: thing(2513, '古玉', 'ore_jade', 5, '神殿石缝里长出的玉。', gathered),
  bamboo: thing(2514, '云竹', 'log_bamboo', 5, '长在云上的竹子，做笛子最好。', gathered),
  lotus: thing(2515, '天池莲', 'herb_lotus', 5, '花瓣上总有一滴不落的露水。', gathered),
  slime: thing(2521, '弹弹黏液', 'slime', 1, '还在轻轻晃动。', gathered),
  mushroom: thing(2522, '斑点菇', 'mushroom', 1, '煮汤很香，别生吃。', gathered),
  leather: thing(2523, '野猪皮', 'leather', 2, '皮匠愿意出好价钱。', gathered),
  fang: thing(2524, '尖牙', 'fang', 2, '挂在脖子上，能壮胆。', gathered),
  shell: thing(2525, '甲壳碎片', 'shell', 2, '比看上去硬得多。', gathered),
  feather: thing(2526, '羽毛', 'feather', 2, '写信的好材料。', gathered),
  bone: thing(2527, '旧骨头', 'bone', 3, '宠物看到它就走不动路。', gathered),
  cloth: thing(2528, '旧绷带', 'cloth', 3, '木乃伊还在找它。', gathered),
  crystal: thing(2529, '洞穴水晶', 'ore_crystal', 5, '敲一下，能响很久。', gathered),
  dragonScale: thing(2530, '龙鳞', 'dragon_scale', 7, '还带着炉火一样的温度。', gathered),
} as const satisfies Readonly<Record<string, Item>>;

/**
 * Follows from the keys above, so a new row needs no second entry here, and a misspelt
 * THING.something doesn't compile. That works because THINGS is checked with satisfies. If it were
 * annotated as a Record with string keys instead, the names would be lost and this type would
 * widen to string. Renaming a key breaks its users at compile time, while changing the Chinese
 * name of a thing touches no code.
 */
export type ThingName = keyof typeof THINGS;
/** Ids of things by their name in this file. */
export const THING = Object.fromEntries(Object.entries(THINGS).map(([name, { id }]) => [name, id])) as Readonly<
  Record<ThingName, number>
>;
/**
 * The bare rows, for the table, without the names by which code knows them. They come in the order
 * in which they are written above, since Object.values keeps the order of insertion for keys like
 * these; a key that looked like a whole number would jump to the front. The rows are the very
 * objects in THINGS, not copies, and readonly guards only the list, and only at compile time, so
 * code that wants a row to differ should spread it into a new one.
 */
export const things: readonly Item[] = Object.values(THINGS);
