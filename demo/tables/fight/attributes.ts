// biome-ignore-all format: one attribute a line

import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { AttrEntry } from '../../../src/config/struct/cells';
import { series, table } from '../table';
import { Attr, ELEMENT_NAMES } from '../words';

// What equipment, skills, pets and everything else can raise.

/** How a value reads: 120, or 1250 as 12.5%, or 12500 as 1.25, or 1500 ms as 1.5. */
const PLAIN = 0;
/**
 * Values of this kind are ten-thousandths, which is why `inWords` divides them by 100 before it
 * adds the percent sign. It is also the one kind whose power `kind` multiplies by SHARE: a power
 * of 1, as for 攻击加成, becomes a scorePoint of 0.25, and a power of 2 becomes 0.5.
 */
const PERCENT = 1;
/**
 * Used by a single row, 伤害浮动, with 倍 as its suffix. Its power is 0, so it adds nothing to the
 * combat power.
 */
const RATIO = 2;
/**
 * The stored value stays in milliseconds, and the rows of this kind carry 秒 as their suffix.
 * `kind` doesn't scale their power: 冰冻时间 keeps its 0.5 as it is, and 装填时间 counts for nothing.
 */
const SECONDS = 3;

/** What a share is worth grows with the hero. It is weighed for the first lands, where a piece has few points of its own. */
const SHARE = 0.25;

/** `power` is what one unit adds to the combat power. */
const kind = (id: Attr, name: string, icon: string, showType: number, power: number, comment = `提高${name}。`, suffix = ''): RowOf<'CFG_BuffType'> =>
  ({ id, name, comment, icon, showType, scorePoint: showType === PERCENT ? SHARE * power : power, suffix });

/**
 * The order is part of the data. A weapon's place here is added to Attr.aDmgRateSword and to
 * Attr.aAbyssWeaponTypeAdd1, so 弓 at index 11 names the attributes 11 after each of those. A name
 * put into the middle would shift all later names to the wrong attributes; a new one belongs at
 * the end, where the enum must have room for it in both runs. The 17 given to `series` below has
 * to grow with this list, or the new weapon gets a damage row and no abyss row.
 */
const WEAPONS = ['剑', '火枪', '法杖', '战斧', '战锤', '棍棒', '匕首', '盾牌', '魔石', '机关', '弩', '弓', '火炮', '飞剑', '符咒', '暗器', '长枪'];
/**
 * Goes by index with ELEMENT_NAMES: the fourth icon, icon_holy, belongs to the fourth element and
 * to the attribute `first + 3`. `each` asserts that an icon is there, so a sixth element without
 * one would pass the type check and get an undefined icon.
 */
const ELEMENT_ICONS = ['icon_physical', 'icon_fire', 'icon_ice', 'icon_holy', 'icon_dark'];
/** One kind for each damage type, from `first` on. */
const each = (first: Attr, text: (element: string) => string, showType: number, power: number): RowOf<'CFG_BuffType'>[] =>
  ELEMENT_NAMES.map((element, i) => kind(first + i, text(element), ELEMENT_ICONS[i]!, showType, power));

/**
 * One row for each attribute, and the source of both the table and the two lookups below. They
 * take the first row whose id fits, so a second row with the same id would never be found by them.
 * Rows from `each` and from WEAPONS count up from a first attribute, which needs those enum
 * members to be consecutive. Without a comment of its own a row says 提高, its name and a full stop;
 * the first row passes an empty string to stay without one, since a default only replaces
 * undefined. A power of 0 keeps a kind out of the combat power, as with 恢复生命 or 习得技能.
 */
const KINDS: readonly RowOf<'CFG_BuffType'>[] = [
  kind(Attr.aUndefined, '无', '', PLAIN, 0, ''),
  kind(Attr.aHpAdd, '恢复生命', 'icon_recover', PLAIN, 0, '立即恢复生命。'),
  kind(Attr.aMpAdd, '恢复法力', 'icon_mp', PLAIN, 0, '立即恢复法力。'),
  kind(Attr.aMaxHpAdd, '生命', 'icon_hp', PLAIN, 0.2, '生命归零时，旅人会倒下。'),
  kind(Attr.aMaxHpPower, '生命加成', 'icon_hp', PERCENT, 1),
  kind(Attr.aMaxMpAdd, '法力', 'icon_mp', PLAIN, 0.5, '施放技能需要法力。'),
  kind(Attr.aMaxMpPower, '法力加成', 'icon_mp', PERCENT, 0.5),
  kind(Attr.aAttackAdd, '攻击', 'icon_attack', PLAIN, 2, '提高造成的伤害。'),
  kind(Attr.aAttackPower, '攻击加成', 'icon_attack', PERCENT, 1),
  kind(Attr.aDefenceAdd, '防御', 'icon_defence', PLAIN, 2, '减少受到的伤害。'),
  kind(Attr.aDefencePower, '防御加成', 'icon_defence', PERCENT, 1),
  kind(Attr.aMoveSpeedAdd, '移动速度', 'icon_speed', PLAIN, 3, '走得更快。'),
  kind(Attr.aMoveSpeedPower, '移速加成', 'icon_speed', PERCENT, 0.5),
  kind(Attr.aAttackSpeedAdd, '攻击速度', 'icon_attack_speed', PLAIN, 3, '挥得更快。'),
  kind(Attr.aAttackSpeedPower, '攻速加成', 'icon_attack_speed', PERCENT, 1),
  kind(Attr.aShootingSpeedPower, '射速加成', 'icon_attack_speed', PERCENT, 1),
  kind(Attr.aReloadTimeAdd, '装填时间', 'icon_reload', SECONDS, 0, '打空弹药后需要重新装填。', '秒'),
  kind(Attr.aReloadTimePower, '装填加速', 'icon_reload', PERCENT, 0.5),
  kind(Attr.aExpPower, '经验加成', 'icon_exp', PERCENT, 0.2),
  kind(Attr.aReduceSkillCDRate, '技能冷却缩减', 'icon_cooldown', PERCENT, 1),
  kind(Attr.aDizzyRateAdd, '眩晕几率', 'icon_stun', PERCENT, 1),
  kind(Attr.aDamagePower, '伤害加成', 'icon_attack', PERCENT, 1.5),
  kind(Attr.aDamageReduceRate, '伤害减免', 'icon_shield', PERCENT, 1.5, '减少受到的伤害。'),
  kind(Attr.aDamageReduceValue, '固定减伤', 'icon_shield', PLAIN, 2),
  kind(Attr.aDamageAddRate, '最终伤害', 'icon_attack', PERCENT, 1.5),
  kind(Attr.aDamageAddValue, '固定增伤', 'icon_attack', PLAIN, 2),
  kind(Attr.aIgnorDefenceRate, '无视防御', 'icon_hit', PERCENT, 1.2),
  kind(Attr.aAbyssAwardAdd, '深渊收益', 'icon_luck', PERCENT, 0.2),
  kind(Attr.aSoulCardBossDamageAdd, '对魂卡首领伤害', 'icon_boss', PERCENT, 0.5),
  kind(Attr.aCritValueRate, '暴击伤害', 'icon_crit_damage', PERCENT, 1.2),
  kind(Attr.aFinalDamegeAdd, '终极伤害', 'icon_attack', PERCENT, 2),
  kind(Attr.a2MonDamageAdd, '对怪物伤害', 'icon_monster', PERCENT, 0.8),
  kind(Attr.aHitBoss, '对首领伤害', 'icon_boss', PERCENT, 0.8),
  kind(Attr.aDropProbAdd, '掉落几率', 'icon_luck', PERCENT, 0.2),
  kind(Attr.aStrongAttrAdd, '强化效果', 'icon_sx_001', PERCENT, 0.5),
  kind(Attr.aRecoverHpPerSec, '每秒恢复生命', 'icon_recover', PLAIN, 4),
  kind(Attr.aRecoverMpPerSec, '每秒恢复法力', 'icon_mp', PLAIN, 4),
  kind(Attr.aRelicAttrRate, '遗物效果', 'icon_sx_002', PERCENT, 0.5),
  kind(Attr.aAllEquipAttrAdd, '全装备效果', 'icon_sx_003', PERCENT, 1),
  kind(Attr.attrSuckHp, '吸血', 'icon_steal', PERCENT, 1.5, '造成伤害时恢复生命。'),
  kind(Attr.aCounterattack, '反击', 'icon_sx_004', PERCENT, 1),
  kind(Attr.aDoubleAttack, '连击', 'icon_sx_005', PERCENT, 1),
  kind(Attr.attrDodge, '闪避', 'icon_dodge', PERCENT, 1.2, '有机会躲开攻击。'),
  kind(Attr.attrCrit, '暴击', 'icon_crit', PERCENT, 1.2, '有机会造成双倍伤害。'),
  kind(Attr.attrComa, '击晕', 'icon_stun', PERCENT, 1),
  kind(Attr.aIgnoreDodge, '命中', 'icon_hit', PERCENT, 1),
  kind(Attr.aIgnoreCrit, '韧性', 'icon_sx_006', PERCENT, 1, '更不容易被暴击。'),
  kind(Attr.aIgnoreComa, '抗晕', 'icon_sx_007', PERCENT, 1),
  kind(Attr.aStrongCure, '治疗加成', 'icon_recover', PERCENT, 0.8),
  kind(Attr.aBurn, '灼烧伤害', 'icon_burn', PERCENT, 0.8),
  kind(Attr.aFrost, '冰冻时间', 'icon_ice', SECONDS, 0.5, '敌人会冻得更久。', '秒'),
  kind(Attr.aPoisoning, '中毒伤害', 'icon_poison', PERCENT, 0.8),
  ...each(Attr.aPhysicalDamage, (element) => `${element}伤害`, PERCENT, 1),
  kind(Attr.aReloadNums, '弹药', 'icon_ammunition', PLAIN, 0, '一次装填可以射击的次数。', '发'),
  kind(Attr.aSuckMonsterHp, '击杀恢复', 'icon_steal', PLAIN, 2),
  kind(Attr.aAddAttackDistance, '攻击距离', 'icon_distance', PLAIN, 2),
  ...each(Attr.aTypeSkillDecCD1, (element) => `${element}技能冷却`, PERCENT, 0.6),
  ...each(Attr.aTypeSkillDmgAdd1, (element) => `${element}技能伤害`, PERCENT, 1),
  kind(Attr.aLearnActiveSkill, '习得技能', 'icon_sx_008', PLAIN, 0, '获得一个技能。'),
  kind(Attr.aLearnPassiveSkill, '习得特性', 'icon_sx_009', PLAIN, 0, '获得一个特性。'),
  kind(Attr.aCallPetsLimitAdd, '召唤数量', 'icon_pet', PLAIN, 50),
  ...WEAPONS.map((weapon, i) => kind(Attr.aDmgRateSword + i, `${weapon}伤害`, 'icon_attack', PERCENT, 0.6)),
  kind(Attr.aAbyssFightGridAdd, '深渊作战背包', 'icon_sx_010', PLAIN, 0, '多带几格武器进入深渊。', '格'),
  kind(Attr.aAbyssSafeGridAdd, '深渊安全箱', 'icon_sx_011', PLAIN, 0, '失败时也能带回的格子。', '格'),
  kind(Attr.aPetAttack, '宠物攻击', 'icon_pet', PLAIN, 1.5),
  kind(Attr.aPetInheritActorAttackRate, '宠物继承攻击', 'icon_pet', PERCENT, 0.8),
  kind(Attr.aRandMaxFloatDmg, '伤害浮动', 'icon_luck', RATIO, 0, '最好的一击是平时的多少倍。', '倍'),
  kind(Attr.aAddAttackDistanceRate, '攻击距离加成', 'icon_distance', PERCENT, 0.8),
  ...each(Attr.aPhysicsChessBoardRate, (element) => `${element}宝石效果`, PERCENT, 0.5),
  ...series(17, (weapon) => kind(Attr.aAbyssWeaponTypeAdd1 + weapon - 1, `深渊${WEAPONS[weapon - 1]}效果`, 'icon_sx_012', PERCENT, 0)),
  kind(Attr.aPhysicalPower, '物理神力', 'icon_physical', PLAIN, 3),
  kind(Attr.aFlamePower, '火焰神力', 'icon_fire', PLAIN, 3),
  kind(Attr.aForstPower, '冰霜神力', 'icon_ice', PLAIN, 3),
  kind(Attr.aHolyPower, '神圣神力', 'icon_holy', PLAIN, 3),
  kind(Attr.aLightPower, '黑暗神力', 'icon_sx_013', PLAIN, 3),
  kind(Attr.aSoulStealRate, '夺魂几率', 'icon_dark', PERCENT, 0.8),
];

/**
 * Searches the rows one by one. An id without a row gives an empty string and doesn't throw,
 * unlike `inWords`.
 */
export const attributeName = (id: Attr): string => KINDS.find((row) => row.id === id)?.name ?? '';

/** For things that are described and not listed. */
export function inWords({ type, value }: AttrEntry): { name: string; desc: string } {
  // The assertion means that the caller must pass an attribute that has a row; for another one the
  // destructuring throws a TypeError. With 攻击加成 and a value of 1250 the result reads 攻击加成提高12.5%。,
  // and with 攻击 and 120 it reads 攻击提高120。
  const { name, showType } = KINDS.find(({ id }) => id === type)!;
  return { name, desc: `${name}提高${showType === PERCENT ? `${value / 100}%` : value}。` };
}

/**
 * The table gets the same array that the lookups search, so a name changed in KINDS changes in the
 * table and in the described things together.
 */
export const attributes = [table('CFG_BuffType', KINDS)];
