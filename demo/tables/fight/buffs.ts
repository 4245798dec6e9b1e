// biome-ignore-all format: one buff a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { BuffIcon, SkillIcon } from '../../art/look/icons';
import { SUIT_WORDS } from '../items/suits';
import { table } from '../table';
import { BUFF } from './buffKinds';
import { PHYSICAL } from './move';
import { GIFTS, giftTrait, LEARNT } from './traits';

/**
 * Needed at run time, not only as a type: its numbers are written into the rows. They join two
 * tables, because a buff names a state in `state_params` and CFG_StateType has that same number as
 * its id.
 */
const { EntityState } = gameProto.enum_def;

type Buff = RowOf<'CFG_StdBuff'>;
/**
 * Fills in every column, then lets `more` replace what differs, so the spread has to stay last. 虚弱
 * passes nothing and keeps type 1, no interval and no picture. 灼烧 passes a wound, which turns that
 * into type 2, group 1, an interval of 1 and the hit model fire_hit_tiny, while showTips stays 1.
 * `isHealBuff` is 1 for what helps its bearer and 0 for what harms him.
 */
const buff = (id: number, name: string, icon: BuffIcon, isHealBuff: 0 | 1, desc: string, more?: Partial<Buff>): Buff => ({
  id, name, desc, icon, isHealBuff, type: 1, group: 0, effect: '', state_params: [], showTips: 1, initLayer: 1, mapEffect: '',
  interval: 0, dropEffect: '', hitModel: '', hitSound: '', ...more,
});
/** Puts the unit into a state, which has the picture. */
const state = (type: number): Partial<Buff> => ({ state_params: [{ type }], showTips: 0 });
/** Hurts every second. */
const wound = (group: number, effect: string, hitModel: string, hitSound: string): Partial<Buff> =>
  ({ type: 2, group, effect, interval: 1, hitModel: `${hitModel}_tiny`, hitSound });

type State = RowOf<'CFG_StateType'>;
/**
 * An empty `desc` also switches the tip off. This matters together with `state`, which sets
 * showTips to 0 on the buff: 冰冻 has its tip and its picture, freeze#2#1, from the state row and
 * not from buff 704. For 无敌 both rows have showTips 0, as its state has no `desc` here. A state
 * without an `effect` gets index 0; those with one go from 1 to 6, which is that of 冰冻.
 */
const shown = (id: number, desc: string, effect = '', index = 0): State => ({ id, desc, showTips: desc ? 1 : 0, effect, sortParams: { index, replace: 1 } });

type Trait = RowOf<'CFG_PassiveSkill_Int'>;
/**
 * Takes the finished text. Rows from GIFTS and LEARNT have their percent put behind the
 * description by the caller, so their `desc` must end where a number can follow; the suits and 轻蹄
 * pass whole sentences. `attsType` is the damage type, and those without an element of their own
 * pass PHYSICAL.
 */
const trait = (id: number, attsType: number, name: string, icon: SkillIcon, desc: string): Trait =>
  ({ id, name, desc, icon, attsType, skillSonType: 1, hideIcon: 0, target_conds: [] });

/**
 * Three tables that depend on each other and on ids used elsewhere. Each name in BUFF has its row
 * here, and skills refer to buffs by those names: `hinders('slow')` gives buff 706 for 3 seconds.
 * A new name there needs a row here. Each state that a buff puts a unit into also has a row in
 * CFG_StateType, which must stay so for its tip and picture. In the last table the id of a gift
 * comes from its position in GIFTS, so a new order there gives existing ids other names. The ids
 * of gifts, learnt traits, suits and 321 share one table and must not meet; nothing here checks
 * that.
 */
export const buffs = [
  table('CFG_StdBuff', [
    buff(BUFF.burning, '灼烧', 'buff_burn', 0, '火苗在身上跳舞，每秒受到火焰伤害。', wound(1, 'burning#1#1', 'fire_hit', 'fire_hit')),
    buff(BUFF.poison, '中毒', 'buff_poison', 0, '脸有点绿，每秒受到伤害。', wound(2, 'poison#2#1', 'dark_hit', 'poison')),
    buff(BUFF.bleeding, '流血', 'buff_bleed', 0, '每秒受到物理伤害。', wound(3, 'bleeding#1#1', 'hit', 'hit')),
    buff(BUFF.frozen, '冰冻', 'buff_freeze', 0, '冻成了冰块，无法行动。', state(EntityState.esStateFrost)),
    buff(BUFF.stunned, '眩晕', 'buff_stun', 0, '眼前都是星星，无法行动。', state(EntityState.esStateStun)),
    buff(BUFF.slow, '减速', 'buff_slow', 0, '走得像蜗牛一样。', state(EntityState.esStateDesSpeed)),
    buff(BUFF.silenced, '沉默', 'buff_silence', 0, '忘了咒语怎么念，无法使用技能。', state(EntityState.esStateSilence)),
    buff(BUFF.rooted, '缠绕', 'buff_root', 0, '脚被抓住了，无法移动。', { effect: 'shackle#2#1' }),
    buff(BUFF.cursed, '诅咒', 'buff_curse', 0, '受到的伤害提高。', { effect: 'curse#0#1' }),
    buff(BUFF.weak, '虚弱', 'buff_weak', 0, '攻击降低。'),
    buff(711, '感电', 'buff_shock', 0, '头发竖起来了，下一击受到更多伤害。', state(EntityState.aStateElectrification)),
    buff(712, '猎手印记', 'buff_mark', 0, '被盯上了，受到的暴击提高。'),
    buff(BUFF.soulLost, '失魂', 'buff_soul_lost', 0, '灵魂被借走了一会儿，心里空空的。', state(EntityState.esStateSoulStolen)),
    buff(BUFF.taunted, '嘲讽', 'buff_taunt', 0, '气昏了头，只想揍眼前这个家伙。', state(EntityState.esStateMockery)),
    buff(BUFF.attack, '战意', 'buff_attack', 1, '攻击提高。', { effect: 'aura#2#2' }),
    buff(BUFF.tough, '坚韧', 'buff_defence', 1, '防御提高。'),
    buff(723, '再生', 'buff_regeneration', 1, '每秒恢复生命。'),
    buff(724, '清醒', 'buff_mana', 1, '每秒恢复法力。'),
    buff(BUFF.haste, '疾风', 'buff_speed', 1, '移动速度提高。', { effect: 'haste#2#2', mapEffect: 'haste' }),
    buff(BUFF.shield, '护盾', 'buff_shield', 1, '吸收伤害。', { effect: 'shield#1#1' }),
    buff(727, '狂暴', 'buff_rage', 1, '攻击速度提高。'),
    buff(728, '鹰眼', 'buff_crit', 1, '暴击提高。'),
    buff(729, '无敌', 'buff_invincible', 1, '不受任何伤害。', state(EntityState.esStateSuperman)),
    buff(730, '隐身', 'buff_hide', 1, '谁也看不见你。', state(EntityState.esStateHide)),
    buff(731, '好运', 'buff_luck', 1, '更容易捡到好东西。'),
    buff(732, '求知', 'buff_exp', 1, '获得的经验提高。'),
    buff(733, '招财', 'buff_coin', 1, '获得的金币提高。'),
    buff(BUFF.soulTaken, '夺魂', 'buff_soul_taken', 1, '借来的灵魂在身边飘来飘去，下一次普通攻击会把它扔出去。', state(EntityState.esStateSoulStealing)),
    buff(BUFF.heart, '暖心', 'buff_heart', 1, '捡起来，伤口立刻好一些。', { dropEffect: 'ball_red' }),
    buff(BUFF.pulled, '吸引', 'buff_mark', 0, '有什么在拽你过去，用力往外走就能挣开。', state(EntityState.esAbsorbed)),
    buff(BUFF.possessed, '附身', 'buff_soul_lost', 0, '被吸进了幽灵的身体里，无法行动，也不会受伤。', state(EntityState.esStateAttachment)),
    buff(734, '灯火庇护', 'buff_holy', 1, '在安全区休息时，伤口好得更快。'),
  ]),
  table('CFG_StateType', [
    shown(EntityState.esStateMove, ''),
    // Seen on the body itself: who rides or has another shape, and in whom somebody dwells.
    shown(EntityState.esStateRide, ''),
    shown(EntityState.esAbsorbed, '吸引'),
    shown(EntityState.esStateAttachment, '附身'),
    shown(EntityState.esStateBeAttached, ''),
    shown(EntityState.esStateInMonsterState, ''),
    shown(EntityState.esStateMoveForbid, '定身', 'shackle#2#1', 1),
    shown(EntityState.esStateDizzy, '眩晕', 'stun#0#1', 5),
    shown(EntityState.esStateDesSpeed, '减速'),
    shown(EntityState.esStateHide, '隐身'),
    shown(EntityState.esStatePoisoning, '中毒', 'poison#2#1', 1),
    shown(EntityState.esStateFrost, '冰冻', 'freeze#2#1', 6),
    shown(EntityState.esStateStun, '击晕', 'stun#0#1', 5),
    shown(EntityState.esStateBurn, '灼烧', 'burning#1#1', 2),
    shown(EntityState.aStateElectrification, '感电'),
    shown(EntityState.esStateImmunity, '免疫'),
    shown(EntityState.esEasyHurt, '易伤', 'curse#0#1', 1),
    shown(EntityState.esStateSilence, '沉默'),
    // Residents are always in this state, and look like everybody else.
    shown(EntityState.esStateSuperman, ''),
    shown(EntityState.esStateMockery, '嘲讽'),
    shown(EntityState.esStateSoulStolen, '灵魂摄取'),
    shown(EntityState.esStateSoulStealing, '夺魂'),
  ]),
  table('CFG_PassiveSkill_Int', [
    ...GIFTS.map(({ name, icon, element, percent, desc }, i) => trait(giftTrait(i), element, name, icon, `${desc}${percent}%。`)),
    ...LEARNT.map(({ id, name, icon, element, percent, desc }) => trait(id, element, name, icon, `${desc}${percent}%。`)),
    ...SUIT_WORDS.map(({ id, name, desc }) => trait(id, PHYSICAL, name, 'feats/unison', desc)),
    trait(321, PHYSICAL, '轻蹄', 'feats/light_hooves', '骑乘时移动速度提高。'),
  ]),
];
