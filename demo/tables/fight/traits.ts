// biome-ignore-all format: one trait a line

import { Attr } from '../words';
import { DARK, FIRE, HOLY, ICE, PHYSICAL } from './move';

/** What a hero is good at, in the order of the heroes. */
export const GIFTS = [
  { name: '不灭灯芯', icon: 'feats/wick', element: PHYSICAL, type: Attr.aDamageReduceRate, percent: 3, desc: '灯芯烧不断，受到的伤害减少' },
  { name: '雪夜读书', icon: 'feats/reading', element: ICE, type: Attr.aPhysicalDamage + ICE - 1, percent: 10, desc: '越冷越清醒，冰霜伤害提高' },
  { name: '越挫越勇', icon: 'feats/defiance', element: FIRE, type: Attr.aCritValueRate, percent: 20, desc: '火气攒在斧头上，暴击伤害提高' },
  { name: '老水手', icon: 'feats/sailor', element: FIRE, type: Attr.attrCrit, percent: 5, desc: '风浪里也瞄得准，暴击几率提高' },
  { name: '无声步', icon: 'feats/soft_steps', element: DARK, type: Attr.attrDodge, percent: 5, desc: '没人听见他来，闪避几率提高' },
  { name: '龙的好奇心', icon: 'feats/curiosity', element: FIRE, type: Attr.aHitBoss, percent: 10, desc: '越大的家伙越想碰一碰，对首领伤害提高' },
] as const;
/**
 * The rows of GIFTS carry no id, unlike those of LEARNT, so a gift's number rests on its place
 * alone: moving a row changes which number belongs to it. Counted from zero, the six gifts take
 * 301 to 306. Place 10 would give 311, the same as weaponTrait(1), so the list can't grow that far
 * without moving the weapons' numbers.
 */
export const giftTrait = (place: number): number => 301 + place;

/** The trait of a weapon by its damage type. */
export const weaponTrait = (damageType: number): number => 310 + damageType;
/**
 * The trait of a complete suit: its row in LEARNT takes 3 percent off the damage suffered. This
 * number and the two after it are fixed, while those of weapons are counted up from 310, so damage
 * types have to stay below 12: weaponTrait(12) would be 322 as well, and two rows would share an
 * id.
 */
export const SUIT_TRAIT = 322;
/** That of relics in which something still glows. */
export const EMBER_TRAIT = 323;
/** That of every relic. */
export const RELIC_TRAIT = 324;

/** What things teach who wears them. */
export const LEARNT = [
  { id: weaponTrait(PHYSICAL), name: '锋利', icon: 'feats/keen_edge', element: PHYSICAL, type: Attr.attrCrit, percent: 3, desc: '刃口吹毛即断，暴击几率提高' },
  { id: weaponTrait(FIRE), name: '余烬', icon: 'feats/embers', element: FIRE, type: Attr.aCritValueRate, percent: 15, desc: '火星总往弱点钻，暴击伤害提高' },
  { id: weaponTrait(ICE), name: '寒意', icon: 'feats/chill', element: ICE, type: Attr.attrDodge, percent: 3, desc: '敌人冻得手慢，闪避几率提高' },
  { id: weaponTrait(HOLY), name: '晨光', icon: 'feats/dawn', element: HOLY, type: Attr.aDamageReduceRate, percent: 3, desc: '晨光护着你，受到的伤害减少' },
  { id: weaponTrait(DARK), name: '吸魂', icon: 'feats/soul_thirst', element: DARK, type: Attr.attrSuckHp, percent: 3, desc: '造成伤害时恢复生命，相当于伤害的' },
  { id: SUIT_TRAIT, name: '同心', icon: 'feats/unison', element: HOLY, type: Attr.aDamageReduceRate, percent: 3, desc: '套装齐全时，受到的伤害减少' },
  { id: EMBER_TRAIT, name: '余烬复燃', icon: 'fire_bird', element: FIRE, type: Attr.aAttackUseSkillRate, percent: 2, desc: '出手时，余烬有时会自己飞向敌人，几率' },
  { id: RELIC_TRAIT, name: '旧日守护', icon: 'feats/dawn', element: HOLY, type: Attr.aDamageReduceRate, percent: 0.5, desc: '圣物替你挡下一点，受到的伤害减少' },
] as const;
