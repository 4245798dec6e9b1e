/*
 * Builds the texts that are looked up by name, the help pages and the chat emoji. Most texts are
 * written as plain objects from name to text, and numbered and family turn them into rows or into
 * runs of counted names. Each group of texts has its own range of ids, and `texts` puts the groups
 * together. The words for grades, gear and suits come from the item tables, so a change there
 * changes names and sometimes ids here. Help pages are keyed by the numbers in Help, which also
 * gives back their names.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_Describe_Const as Help } from '../../../src/config/newCfg/core/CFG_Describe_Const';
import { readRuns } from '../adventure/runs';
import { ARMOUR_KINDS, ELEMENT_GEAR, RELIC_KINDS } from '../items/armour';
import { COLLECTIBLES } from '../items/pieces';
import { ARTIFACT_SUITS, FIRST_ARTIFACT_SUIT } from '../items/suits';
import { GRADE_NAMES, WEAPON_KINDS } from '../items/weapons';
import { table, upTo } from '../table';
import { readTown } from '../town/read';
import { ELEMENT_NAMES, Prop } from '../words';

/**
 * Its numbers are the keys of CONDITIONS and end up in both the id and the name of a text. Two
 * properties stand among those keys, so their numbers must not equal that of a kind, or the later
 * text replaces the earlier.
 */
const { ActorCondition: Kind } = gameProto.enum_def;

/**
 * `pos` is present only on those server lines whose `where` is above 0.
 */
type Text = RowOf<'CFG_LanguageCustomize_Int'>;
/**
 * From the name of a text to the text itself. The order matters, since numbered counts along it: a
 * line put in the middle raises the id of each one after it. A name that is given twice keeps its
 * first place and takes the last text.
 */
type Texts = Readonly<Record<string, string>>;

/** Texts with ids of their own, which rise in the order in which they stand here. */
const numbered = (first: number, texts: Texts): Text[] =>
  Object.entries(texts).map(([langId, cn], i) => ({ id: first + i, langId, cn }));
/** "item_quality_1", "item_quality_2", … */
const family = (name: string, texts: readonly string[], from = 1): Texts =>
  Object.fromEntries(texts.map((text, i) => [name + (i + from), text]));

/** What is missing, by the kind of the condition. The kinds rise, since the text of 1 is looked for before that of 10. */
const CONDITIONS: Readonly<Record<number, string>> = {
  [Kind.emAC_Level]: '等级达到{0}级',
  [Kind.emAC_Circle]: '转生达到{0}转',
  [Kind.emAC_Guild]: '加入公会',
  [Kind.emAC_Open]: '开服第{0}天开放',
  [Kind.emAC_Fight]: '战力达到{0}',
  [Kind.emAC_CardType]: '拥有特权卡',
  [Kind.emAC_Achieve]: '通关深渊第{0}章',
  [Kind.emAC_StrongMinLv]: '全身强化达到{0}级',
  [Kind.emAC_StrongAllLv]: '强化总等级达到{0}级',
  [Kind.emAC_MindMinLv]: '心法达到{0}级',
  [Kind.emAC_MinStar]: '星级达到{0}星',
  [Kind.emAC_ZhuzaiMinLv]: '主宰达到{0}级',
  [Kind.emAC_LtLv]: '等级低于{0}级',
  [Kind.emAC_LtOpenDay]: '开服{0}天内开放',
  [Kind.emAC_GtCombine]: '合服后开放',
  [Kind.emAC_LtConbine]: '合服前开放',
  [Kind.emAC_FinishedQuest]: '完成主线任务{0}',
  [Kind.emAC_GtHours]: '{0}点后开放',
  [Kind.emAC_LtHours]: '{0}点前开放',
  [Kind.emAC_ConsumeYB]: '消费{0}钻石',
  [Kind.emAC_AllRecharge15]: '累计充值{0}元',
  [Kind.emAC_DayRecharge15]: '今日充值{0}元',
  [Kind.emAC_RechargeDays]: '累计充值{0}天',
  [Kind.emAC_FirstRecharge]: '完成首次充值',
  [Kind.emAC_NeedInCross]: '需在跨服中',
  [Kind.emAC_NotInCross]: '跨服中不可用',
  [Kind.emAC_IsOpenWarPermit]: '开启战令',
  [Kind.emAC_IsInSomScene]: '需在指定场景',
  [Kind.emAC_IsCastleMember]: '需为城主成员',
  [Kind.emAC_LearnGroupSkill]: '学会指定技能',
  [Kind.emAc_EquipStrong]: '装备强化达到{0}级',
  [Kind.emAC_SceneLimit]: '当前场景不可用',
  [Kind.emAC_LtMaxCircle]: '转生低于{0}转',
  [Kind.emAC_AttackLimit]: '攻击达到{0}',
  [Kind.emAC_BagNotHave]: '背包中没有该道具',
  [Kind.emAC_CreateDayMin]: '创建角色满{0}天',
  [Kind.emAC_CreateDayMax]: '创建角色{0}天内',
  [Kind.emAC_CreateSecMin]: '创建角色满{0}秒',
  [Kind.emAC_CreateSecMax]: '创建角色{0}秒内',
  [Kind.emAC_CombinesTimes]: '合服{0}次后',
  [Kind.emAC_CombinesLTimes]: '合服{0}次前',
  [Kind.emAC_CombinesETimes]: '合服{0}次时',
  [Kind.emAC_DouPeng]: '穿上斗篷',
  [Kind.emAC_RmbLimitIsBuy]: '购买指定礼包',
  [Kind.emAC_FlagBit]: '完成引导',
  [Kind.emAC_AbyssOver]: '深渊挑战结束后',
  [Kind.emAC_AbyssTakeWeaponCnt]: '最多携带{0}把武器',
  [Kind.emAC_AbyssTakeWeaponType]: '只带指定武器',
  [Kind.emAC_OpenDay]: '开服第{0}天',
  [Kind.emAC_GetQuest]: '接取主线任务{0}',
  [Kind.emAC_AponsorAct]: '激活特权卡',
  [Kind.emAC_ArtifactCnt]: '激活{0}件神器',
  [Kind.emAC_OpenServerBossActOpen]: '福星国宝活动期间',
  [Kind.emAC_CrossOpen]: '跨服开启后',
  [Kind.emAc_HpPercent]: '生命低于一定比例',
  [Kind.emAc_LtLevel]: '等级低于{0}级',
  // Two levels that are properties.
  [Prop.AbyssLevel]: '通关秘境第{0}层',
  [Prop.EmblemLevel]: '纹章达到{0}阶',
};

/** Shown by the code under these names. */
const NAMED: Texts = {
  msgbox_title: '提示',
  language51: '与服务器的连接断开了，正在想办法。',
  language64: '客服小灯正在赶来的路上。',
  language83: '再靠近一点看看吧。',
  language86: '网络开小差了，请稍后再试。',
  language155: '建造完成！',
  reward: '奖励',
  mp_not_enough: '法力不足，歇一口气吧。',
  open_day_tips: '开服第{0}天可继续',
  limit_level_tips: '{0}级后可继续',
  fog_unlocked_level: '{0}级才能驱散这片迷雾',
  vest_tips: '归属：{0}',
  selectTarget1: '怪物',
  selectTarget2: '玩家',
  relive_tips1: '变强的办法',
  relive_tips2: '击败者：{0}',
  relive_tips3: '今日免费复活剩余{0}次',
  relive_tips4: '{0}秒后自动回到安全的地方',
  random_talk_desc_1: '新的一天，灯油满满！',
  random_talk_desc_2: '今天会遇见谁呢？',
  random_talk_desc_3: '出发！……等等，早饭吃了吗？',
  random_talk_desc_11: '好疼……就躺一小会儿。',
  random_talk_desc_12: '下次我一定赢！',
  random_talk_desc_13: '帮我把灯捡回来……',
  set_tip1: '开启后，将看不到其他玩家的技能效果。',
  set_tip2: '高帧率会更流畅，也更耗电，确定开启吗？',
  ...family('set_fight_text', ['首领和精英怪', '玩家', '其他目标']),
  ...family('abyss_attach_tips', [
    '这一层还没有速通，灯不敢自己走。',
    '有了月卡，<color=#eed757>{0}</color>就会自己走秘境，你负责夸它。',
    '<color=#eed757>{0}</color>让秘境的收获变成<color=#eed757>两倍</color>，灯油也烧得快一倍。',
    '<color=#eed757>{0}</color>让秘境的收获变成<color=#eed757>三倍</color>，灯油也烧得快两倍。',
    '{0}',
    '已托管 <color=#30e57c>{0}</color>',
    '倍率：',
    '永动机正在巡逻，要先停下来吗？',
  ]),
  open_server_boss_death2: '福星宝箱已开完，将在{0}秒后收起',
};

/**
 * The number in a name is the position in its list plus `from`. The item types come in two runs:
 * from 0 for what is worn, from 1000 for the rest, so item_type_1000 is the renaming card and
 * item_type_1013 the pet. An armour or relic kind added in the item tables pushes the soul cards
 * and element gear behind it to higher numbers. In soul_card_type the extra word takes 0, so that
 * 1 to 6 match the numbers of item_quality_.
 */
const FAMILIES: Texts = {
  ...family('item_quality_', GRADE_NAMES),
  ...family(
    'item_type_',
    [
      '武器',
      ...ARMOUR_KINDS.map(({ name }) => name),
      ...RELIC_KINDS,
      ...Array.from({ length: 6 }, () => '魂卡'),
      ...Array.from({ length: 5 }, () => ELEMENT_GEAR).flat(),
    ],
    0,
  ),
  ...family(
    'item_type_',
    [
      '改名卡',
      '特权卡',
      '消耗品',
      '传送卷轴',
      '奖励',
      '材料',
      '自选礼包',
      '随机礼包',
      '礼包',
      '祝福道具',
      '符文',
      '红包',
      '道具',
      '宠物',
      '万能魂卡',
      '宝石',
      '棋盘',
      '神器',
      '福袋',
      '神装材料',
    ],
    1000,
  ),
  ...family(
    'item_sub_type_',
    WEAPON_KINDS.map(({ name }) => name),
  ),
  ...family('item_range_type_', ['近战', '中程', '远程']),
  ...family('item_attr_type_', ELEMENT_NAMES),
  ...family('soul_card_type', ['万能', ...GRADE_NAMES.slice(0, 6)], 0),
  ...family('ele_equip_type', ELEMENT_GEAR),
  ...family('fuwenType', ['攻击', '防御', '生命', '暴击', '闪避', '吸血', '增伤', '减伤', '疾行', '求知']),
  ...family('equip_tips_type_', ['已装备', '已选中']),
  ...family('pro_title_', ['基础属性', '战斗属性', '元素属性', '冒险属性']),
  ...family('channel_type_', ['私聊', '公会', '队伍', '系统', '世界', '好友', '跨服', '审核', '全部'], 0),
  ...family('collection_type_', ['旅人杂货', '奇妙玩意', '海上来物', '稀世珍宝', '灯火遗物'], 0),
  ...family('collection_name_', COLLECTIBLES),
  ...family(
    'artifact_name_',
    GRADE_NAMES.map((grade) => `${grade}神器`),
  ),
  ...family(
    'artifact_suit_',
    ARTIFACT_SUITS.map((name) => `${name}套装`),
    FIRST_ARTIFACT_SUIT,
  ),
};

/** The three captions of the ride button. Its code knows the numbers. */
const RIDE: Texts = { ride_none: '暂无坐骑', ride_mount: '骑乘', ride_dismount: '下马' };

/**
 * What the server says of guild, bosses and friends. `pos` tells where: a sum of 1 floating tip, 2 lower line through the
 * picture, 4 chat window, 8 upper line. Lines of the guild's log have none: they are shown nowhere else.
 */
const SERVER: readonly Text[] = readTown('texts').map(({ key, where, text }, i) => ({
  id: 241 + i,
  langId: key!,
  cn: text!,
  ...(Number(where) > 0 && { pos: where! }),
}));

/**
 * The ranges aren't checked against each other. The ride texts take 165 to 167, the server lines
 * have 760 ids from 241 up to 1000, and a kind must stay below 1000, because 1001 + 1000 is
 * already the first id of NAMED. Kind 10 gives id 1011 and the name condType10. Since the keys of
 * CONDITIONS are whole numbers, they come out rising, however they are written above.
 */
const texts: readonly Text[] = [
  ...numbered(165, RIDE),
  ...SERVER,
  ...Object.entries(CONDITIONS).map(([kind, cn]) => ({ id: 1001 + Number(kind), langId: `condType${kind}`, cn })),
  ...numbered(2001, NAMED),
  ...numbered(3001, FAMILIES),
];

/**
 * Feast 1 has the number Help.cchd_1_desc and feast 6 that number plus 5, so the six must follow
 * one another in Help.
 */
const FEASTS = 6;

/** The help of the town's evenings and of runs. One text is for all feasts that have none of their own. */
const TOWN_HELP: Readonly<Record<number, string>> = Object.fromEntries(
  [...readTown('help'), ...readRuns('texts')].flatMap(({ key, text }) => {
    // The shared text is spread over the feasts, any other key is taken as a name in Help and must
    // exist there; the cast keeps the compiler from noticing a wrong one. When an id comes twice
    // the later line wins, so the text of a single feast has to be read after the shared one.
    const ids =
      key === 'cchd_desc'
        ? upTo(FEASTS).map((feast) => Help.cchd_1_desc + feast - 1)
        : [Help[key as keyof typeof Help]];
    // The lists write a line break as a backslash and an n, which becomes a real break here. The
    // texts in HELP have real ones already.
    return ids.map((id) => [id, text!.replaceAll('\\n', '\n')]);
  }),
);

/**
 * Keyed by number, not by name. A page that also comes from the town or the runs is replaced by
 * that one.
 */
const HELP: Readonly<Record<number, string>> = {
  [Help.bag_desc1]: '背包可存放旅途中获得的道具。\n格子不够时，点击带锁的格子可以扩充。',
  [Help.hero_desc1]: '每位英雄都有自己的技能和特性。\n集齐徽记，就能邀请新的伙伴。',
  [Help.skill_desc1]:
    '把技能放进四个技能槽：基础、核心、战术、终结。\n升级靠金币，升星靠同名碎片。\n等级和星级加的属性，装配后才生效。',
  [Help.lottery_desc1]: '每三十次领悟，必得一个高品质技能。',
  [Help.lottery_desc2]: '每次打造都有机会获得无暇武器。',
  [Help.lottery_desc3]: '重复的藏品会化为碎片。',
  [Help.talent_desc]: '从第一个节点开始，依次点亮天赋。',
  [Help.collect_desc]: '激活藏品后，即使不展示也能获得属性。',
  [Help.dress_desc]: '装扮激活后永久生效，同一时间只显示一件。',
  [Help.horse_desc]: '坐骑升级后跑得更快。等级满时需要突破。',
  [Help.settings_desc1]: '开启后，英雄会先攻击排在前面的目标。\n点击箭头可以把一类目标往前移。',
  [Help.settings_desc2]: '同一类目标中，先攻击符合条件的那一个。',
  [Help.settings_desc3]: '最多完整显示多少名其他玩家：低10名，中20名，高30名。\n人数越少，画面越流畅。',
  [Help.settings_desc4]: '头顶显示什么：只有血条，加上名字、等级和公会，或者连称号也显示。',
  [Help.settings_desc5]: '战斗中的伤害数字：不显示，显示为12.3K，或者完整显示。',
  [Help.settings_desc6]: '屏蔽后，看不到其他玩家的技能效果、挂件或宠物。\n自己和怪物的不受影响。',
  [Help.equipstrengthen_desc1]: '强化的是装备栏，更换装备不会丢失等级。',
  [Help.emblem_desc1]: '完成所有任务，纹章就会升阶。',
  [Help.pet_desc1]:
    '宠物会跟随你战斗。\n第二、第三个位置需要等级解锁。\n去探险的宠物照常战斗。途中若被掠夺，一小时内驱逐掠夺者就没有损失，否则少带回三成奖励。\n重置后的宠物只留第一个天赋。',
  [Help.pet_desc2]: '消耗相同的宠物升星。',
  [Help.pet_desc3]: '许愿后，一定次数内必定出现心愿宠物。',
  [Help.fuwen_desc]: '把符文嵌入遗物的孔中，三个相同符文可合成更高品质。',
  [Help.soulcard_desc]: '同属性的魂卡会产生共鸣。\n击败魂卡首领，就能得到魂卡。',
  [Help.materialmerge_desc]: '五个低级材料可合成一个高级材料。',
  [Help.czzg_desc]: '达成目标即可领取，进阶后可再领一份。',
  [Help.baoshi_desc]: '把宝石放进棋盘，格子连得越满，属性越高。一次寻宝10次，还会挖到一块棋盘。',
  [Help.artifact_desc]: '神器激活后生效，集齐三件同组神器激活套装。',
  [Help.abyss_fund_desc1]: '通关指定秘境层数即可领取。',
  [Help.god_gear_desc]: '激活更多灵魂神装，唤醒套装技能。',
  [Help.openserver_boss_desc]:
    '每日二十点，呱呱大王的泽边会落下一只福星宝箱。它每半小时打开一次，守在旁边的人都有礼物。',
  [Help.yuansu_equipment_desc]: '同元素装备可激活套装。淬炼可提高元素神力。',
};

/**
 * The spread order lets TOWN_HELP win over HELP. Names are found by looking the number up in Help
 * again. An emoji with the id 7 keeps 7 as its number, but its icon is emoj_007.
 */
export const textTables = [
  table('CFG_LanguageCustomize_Int', texts),
  table(
    'CFG_Describe',
    Object.entries({ ...HELP, ...TOWN_HELP }).map(([id, cn]) => ({ id: Number(id), langId: Help[Number(id)]!, cn })),
  ),
  table(
    'CFG_ChatEmoj',
    readTown('emoji').map(({ id, kind }) => ({
      id: Number(id),
      type: Number(kind),
      icon: `emoj_${id!.padStart(3, '0')}`,
    })),
  ),
];
