/*
 * Casts effects that go on for a while, and compares who was hit and when. SKILLS describes one
 * skill for each name; the order of its keys gives the skill ids, and `skill` finds a skill again
 * by its name. The tests move time on with field.pass and share `hits`, which holds time and
 * handle of each blow and is therefore emptied after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { Node } from '../../../../../engine/node/Node';
import { MapManager } from '../../../../map/MapManager';
import { SkillEvent } from '../../../../unit/fight/SkillEvent';
import { TestFight, testSkills } from '../../testFight';
import type { Skill } from '../Skill';
import { SkillEffectContactComp } from '../view/SkillEffectContactComp';

const { esStateAttachment } = gameProto.enum_def.EntityState;
/**
 * The place of `strike` among the keys of SKILLS, counted from 1. Its first effect has the id 70,
 * which is what `touching` names as subEffect, so a key put in before `strike` must raise this
 * number.
 */
const STRIKE = 7;
/** What these touch is struck by another effect. */
const touching = (dmgType: number, effect: string, more: object = {}) =>
  [
    { skillTime: 6000, atkRange: 300 },
    { dmgType, effect, subEffect: STRIKE * 10, ...more },
  ] as const;

const SKILLS = {
  laser: [
    { skillTime: 6000, atkRange: 300 },
    { dmgType: 92, effect: '0#500#0#0#1200', rangeWay: { type: 2, val1: 90, val2: 300 } },
  ],
  beam: touching(96, '500#400#100', { rangeWay: { type: 2, val1: 40, val2: 0 } }),
  link: [{ skillTime: 6000 }, { dmgType: 93, effect: '0#500#400#1000', selectType: 1 }],
  angle: touching(95, '0#90#0#0', { rangeWay: { type: 2, val1: 40, val2: 250 } }),
  possession: [{ skillTime: 6000 }, { dmgType: 22, effect: '0#50', selectType: 1, targetLimit: { min: 0, max: 1 } }],
  contact: touching(91, '0#60#300'),
  strike: [{}, { rangeWay: { type: 1, val1: 5 }, selectType: 4 }],
} as const;
type Name = keyof typeof SKILLS;
const names = Object.keys(SKILLS) as Name[];
testSkills(Object.fromEntries(names.map((name, i) => [i + 1, SKILLS[name]])));

let field: TestFight;
const skill = (name: Name) => field.skill(names.indexOf(name) + 1);
const hits: string[] = [];
beforeEach(() => {
  field = new TestFight();
  field.onHit((handle) => hits.push(`${field.now} ${handle}`));
});
afterEach(() => {
  field.end();
  hits.length = 0;
});

test.each<[Name, string, string[]]>([
  [
    'laser',
    'strikes whoever stays in it, but not at once again',
    ['10 3', '10 2', '510 3', '510 2', '1010 3', '1010 2'],
  ],
  ['beam', 'touches those between caster and target', ['0 3', '100 3', '200 3', '300 3', '400 3']],
  ['link', 'hurts once', ['0 2']],
  ['angle', 'strikes to the east, wherever it is aimed', ['0 3', '0 2']],
  ['possession', 'takes one', ['0 2']],
])('%s %s', (name, _, expected) => {
  // Monster 4 stands behind the caster, and no row of the table expects a blow on it.
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const enemy = field.monster('2', { x: 200, y: 0 });
  field.monster('3', { x: 100, y: 0 });
  field.monster('4', { x: -100, y: 0 });
  hero.useSkill(skill(name), { target: enemy });
  field.pass(2000);
  expect(hits).toEqual(expected);
});

test('a bond tears when its ends are too far apart, and the cast is over with it', () => {
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const enemy = field.monster('2', { x: 200, y: 0 });
  hero.useSkill(skill('link'), { target: enemy });
  field.pass(500);
  expect(hero.activeSkills).toHaveLength(1);
  // The bond has held for 500 ms at a distance of 200. At 600 it breaks within the next 50 ms,
  // long before the skillTime of 6000 could end the cast.
  enemy.setPosition({ x: 600, y: 0 });
  field.pass(50);
  expect(hero.activeSkills).toEqual([]);
});

test('who dwells in somebody comes back with the same skill', () => {
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const enemy = field.monster('2', { x: 200, y: 0 });
  // With this bit set the hero already counts as dwelling in somebody, so the cast hits the hero
  // himself, handle 1, and leaves no active skill behind.
  hero.data.acModel.setBitStatus(Prop.CREATURE_STATE, esStateAttachment, true);
  hero.useSkill(skill('possession'), { target: enemy });
  expect([hits, hero.activeSkills]).toEqual([['0 1'], []]);
});

test('pictures that hang on the caster fly to whom he dwells in', () => {
  const hero = field.hero('1', { x: 50, y: 0 }, true);
  const enemy = field.monster('2', { x: 200, y: 0 });
  const cast = hero.useSkill(skill('possession'), { target: enemy }) as Skill;
  const picture = hero.node.addChild(new Node('effect'));
  // The place is relative to the hero at 50, so 150 is the enemy's x of 200 on the map. That
  // leaves the height alone to change: 50 pixels in the first 40 ms, and the picture is gone after
  // 80 more.
  picture.setPosition(150, enemy.getBodyHeight() / 2 - 60);
  [...cast.castings.values()][0]!.animator!.effectList.push(picture);
  field.pass(40);
  expect([picture.x, picture.y]).toEqual([150, enemy.getBodyHeight() / 2 - 10]);
  field.pass(80);
  expect(picture.parent).toBeNull();
});

test('a picture hurts whoever comes near it, now and then', () => {
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  field.monster('2', { x: 200, y: 0 });
  const cast = hero.useSkill(skill('contact'), { target: { x: 100, y: 0 } }) as Skill;
  const picture = MapManager.curMap!.entityLayer.addChild(new Node('effect'));
  const contact = picture.addComponent(SkillEffectContactComp);
  contact.attackNodes = [picture];
  // It arrives later than the blow.
  [...cast.castings.values()][0]!.animator!.effectList.push(picture);
  App.EventManager.emitEvent(SkillEvent.SKILL_EFFECT_PLAYED, picture);
  // The enemy stands at 200. At time 0 the picture is too far away; at 200 it is 20 pixels from
  // him and hurts. At 400 it is right on him, but too soon after the last blow, and at 600 it
  // hurts again.
  for (const x of [0, 180, 200, 220]) {
    picture.x = x;
    contact.call('update');
    field.pass(200);
  }
  expect(hits).toEqual(['200 2', '600 2']);
});
