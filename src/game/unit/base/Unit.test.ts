/*
 * Runs units on a real stage, with models read from disk, and checks what they show and tell
 * others. A test makes a record, lets appear put a unit with it into the shared scene, calls the
 * unit's methods and moves time on with pass. Skills, floating texts, the map and the server's
 * clock are replaced where a test needs to watch or steer them. After each test the units are
 * removed and the spies undone, because scene, ground and managers are the same for all.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { UnitAnim, UnitType } from '../../../config/GameDefine';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { assets } from '../../../engine/assets/Assets';
import { host } from '../../../engine/assets/source';
import { DiskSource } from '../../../engine/host/DiskSource';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { instantiate } from '../../../engine/prefab/prefab';
import { Logger } from '../../../framework/log/Logger';
import { EventManager } from '../../../manager/event/EventManager';
import { TimeManager } from '../../../manager/TimeManager';
import { campaign } from '../../modules/campaign/campaign';
import { SkillState } from '../../skill/SkillEnums';
import { VoSkill } from '../../skill/VoSkill';
import { Actor } from '../actor/base/Actor';
import { FootTrigger } from '../actor/base/FootTrigger';
import { type CastStart, fight, type Skill } from '../fight/fight';
import type { InfoCom } from '../info/InfoCom';
import type { VoCharacter } from '../VoCharacter';
import { VoHero } from '../VoHero';
import { VoMonster } from '../VoMonster';
import { Unit } from './Unit';
import { UnitState } from './UnitState';
import { VisibleMode } from './VisibleMode';

const { EntityState } = gameProto.enum_def;
const [SLIME, BOSS, BARREL] = [1, 2, 3];
const [PLAIN, LASTING, SHORT] = [11, 12, 13];

Logger.setTags(0);
host.source = new DiskSource('assets');
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');
// The monsters differ only in what the tests turn on: the boss in its type, the barrel in its
// race. The buff strikes every 1.5 seconds.
testTables({
  CFG_Monster_Int: {
    [SLIME]: { id: SLIME, monsterType: 1, race: 1, scaleModel: 1 },
    [BOSS]: { id: BOSS, monsterType: 3, race: 1, scaleModel: 1 },
    [BARREL]: { id: BARREL, monsterType: 1, race: 42, scaleModel: 1 },
  },
  CFG_StdBuff: { 5: { id: 5, type: 2, interval: 1.5, state_params: [] } },
});
const own = new VoHero();
App.register({
  ...campaign.managers,
  EventManager: () => EventManager.getInstance(),
  TimeManager: () => TimeManager.getInstance(),
  UserController: () => ({ heroInfo: { getMainHero: () => own } }) as never,
});

/**
 * Adds nothing, so the tests see what Actor does by itself.
 */
class Someone extends Actor {}

const scene = new Node('scene');
stage.run(scene);
const ground = scene.addChild(new Node('ground'));

/** Lets loads arrive and frames pass. */
async function pass(seconds = 0.1): Promise<void> {
  for (let left = seconds; left > 0; left -= 0.05) {
    await new Promise((resolve) => setTimeout(resolve, 5));
    stage.step(0.05);
  }
}

/**
 * Figure, record and context are set before the node enters the scene. It returns when the
 * skeletons have their data; a model without separate legs isn't waited for in vain. Units start
 * with 1000 of 1000 hit points, on which later tests count.
 */
async function appear(record: VoCharacter, model = 1001): Promise<Unit> {
  const node = instantiate(await assets.load('prefab', `mapThing/model/${model}/${model}`));
  const unit = node.addComponent(Someone);
  unit.takeFigure();
  unit.data = record;
  unit.context = { SkillBottomLayer: ground, isInSafeArea: false };
  record.setHpMax(1000);
  record.setHp(1000);
  scene.addChild(node);
  await vi.waitUntil(() => unit.ske?.data && (!unit.ske_foot || unit.ske_foot.data));
  await pass();
  return unit;
}
/**
 * Handle and id are the same number, so two monsters of one kind would share a handle.
 */
function monster(id: number): VoMonster {
  const record = new VoMonster();
  record.init(gameProto.s_monster_appear_3.create({ common: { handle: id, id } }));
  return record;
}
function hero(isMainPlayer = false): VoHero {
  return Object.assign(new VoHero(), { unitType: UnitType.Hero, isMainPlayer });
}

afterEach(() => {
  for (const unit of scene.getComponentsInChildren(Unit)) unit.removeSelf();
  vi.restoreAllMocks();
});

test('the body shows blows before steps; the legs go on', async () => {
  const unit = await appear(hero());
  const { ske, ske_foot } = unit;
  const shows = (clip: string, loop = false): string[] => {
    unit.playAnim(clip, loop);
    return [ske!.animation, ske_foot!.animation];
  };
  // Each pair is body, then legs. A step during a blow moves the legs alone, attack9 comes out as
  // attack1, and a dash takes the place of a blow.
  expect(shows('attack3')).toEqual(['attack3', 'idle']);
  expect(shows('walk', true)).toEqual(['attack3', 'walk']);
  expect(shows('attack9')).toEqual(['attack1', 'walk']);
  expect(shows('dash')).toEqual(['dash', 'walk']);
  await pass(0.6);
  expect([unit.attackIng, ske!.animation, ske_foot!.animation]).toEqual([false, 'idle', 'idle']);
  expect(shows('hit')).toEqual(['hit', 'hit']);
  // Even death doesn't replace the flinch until the state is cleared; after that, idle doesn't
  // replace death.
  expect(shows('die')[0]).toBe('hit');
  unit.clearAniState();
  expect(shows('die')[0]).toBe('die');
  expect(shows('idle')[0]).toBe('die');
  expect(unit.node.getComponentInChildren(FootTrigger)!.actor).toBe(unit);
});

// Skills

interface Cast extends Skill {
  /**
   * Names of the calls that the cast has received, in order.
   */
  readonly told: string[];
  started?: CastStart;
}
const casts: Cast[] = [];
/**
 * A LASTING skill goes on when the unit stops, a SHORT one may be cut by the next, and a PLAIN one
 * does neither.
 */
function learn(id: number): VoSkill {
  const cfgSkill = { stillExcute: id === LASTING, orFinish: id === SHORT } as never;
  return Object.assign(new VoSkill(), { skillId: id, skillLv: 1, cfgSkill });
}
// Set up anew for each test, since the spies are undone after each. The fakes do nothing but note
// calls and change state, and casts lists them in the order in which they were made.
beforeEach(() => {
  casts.length = 0;
  vi.spyOn(fight, 'createSkill').mockImplementation((voSkill) => {
    const told: string[] = [];
    const cast = { voSkill, told, state: SkillState.None, charging: false } as unknown as Cast;
    for (const name of ['stopSkill', 'destructCharge', 'onReleaseEnd', 'destroy'] as const)
      cast[name] = () => told.push(name);
    cast.chargeSkill = () => Object.assign(cast, { charging: true });
    cast.start = (started) => Object.assign(cast, { started, charging: false, state: SkillState.Casting });
    casts.push(cast);
    return cast;
  });
});

test('a charge is let go by the same skill; a new skill cuts short those that allow it', async () => {
  const unit = await appear(hero(true));
  const next = vi.fn();
  App.EventManager.addEventListener('UPDATE_NEXT_SKILL', next, next);
  const charge = unit.chargeSkill(learn(PLAIN));
  // The same skill id lets go the cast that was charging instead of making another, and no next
  // skill is announced for it.
  expect(unit.useSkill(learn(PLAIN), { isChargeSkill: true, chargeTime: 700 })).toBe(charge);
  expect(casts[0]!.started).toMatchObject({ caster: unit, chargeTime: 700, attactWeaponIsFaceLeft: false });
  expect(next).not.toHaveBeenCalled();
  unit.useSkill(learn(SHORT), {});
  unit.useSkill(learn(LASTING), {});
  // PLAIN isn't cut when SHORT starts, as it doesn't allow it; SHORT is cut when LASTING starts.
  expect(casts.map(({ told }) => told)).toEqual([[], ['onReleaseEnd'], []]);
  expect(next).toHaveBeenCalledTimes(2);
  unit.stopSkill();
  // LASTING isn't destroyed, yet it too has left the list of active skills.
  expect(casts.map(({ told }) => told.at(-1))).toEqual(['destroy', 'destroy', undefined]);
  expect(unit.activeSkills).toEqual([]);
});

// Blows, death and return

test.each([
  [SLIME, 100],
  [BARREL, 0],
])('the blow that kills monster %i throws it %i pixels back', async (id, way) => {
  const killer = await appear(hero());
  const unit = await appear(monster(id), 2001);
  // The killer stands at the origin, 50 pixels away (30, 40, 50). Thrown straight away from him,
  // the slime ends at 150, while the barrel stays at 50.
  unit.setPosition({ x: 30, y: 40 });
  unit.sourceTarget = killer;
  const died = vi.fn();
  App.EventManager.addEventListener(GameEvent.UNIT_DIE, died, died);
  unit.onDead();
  expect(died).toHaveBeenCalledWith(unit);
  expect(unit.data).toMatchObject({ dieX: 30, dieY: 40 });
  await pass(0.4);
  expect(Math.hypot(unit.node.x, unit.node.y)).toBeCloseTo(50 + way);
});

test('a dead monster fades and is gone, unless it comes back', async () => {
  const bury = vi.fn();
  App.register({ MapManager: () => ({ bury, pointAt: () => {} }) });
  const unit = await appear(monster(SLIME), 2001);
  unit.onDead();
  await pass(2);
  expect(unit.node.opacity).toBeLessThan(255);
  unit.reborn();
  // That makes 5 seconds since the first death, more than the 4.5 that suffice for the burial
  // below. So the return must have called the first one off.
  await pass(3);
  expect([unit.state, unit.ske!.animation, unit.node.opacity]).toEqual([UnitState.idle, 'idle', 255]);
  expect(bury).not.toHaveBeenCalled();
  unit.onDead();
  await pass(4.5);
  expect(bury).toHaveBeenCalledWith(unit.data);
});

test('a boss flashes where others flinch', async () => {
  const [boss, slime] = [await appear(monster(BOSS), 2001), await appear(monster(SLIME), 2002)];
  for (const unit of [boss, slime]) {
    unit.onBeAttack();
    unit.beHitEffect();
  }
  const flash = (unit: Unit): number => unit.ske!.node.view.effect;
  // Both get the same blow: the boss keeps its idle clip and lights up, the slime plays the flinch
  // without a flash.
  expect([boss.ske!.animation, slime.ske!.animation]).toEqual([UnitAnim.idle, UnitAnim.hit]);
  expect([flash(boss) > 0, flash(slime)]).toEqual([true, 0]);
  await pass(0.35);
  expect(flash(boss)).toBe(0);
});

// The columns are whose unit it is, the maximum and the points shown so far, whether it's quiet,
// and the numbers that fly up. The record holds 500 of 1000, so 800 shown means a loss of 300, and
// 400 a gain.
test.each([
  ['a loss', true, 1000, 800, false, [300]],
  ['a loss that is only told', true, 1000, 800, true, []],
  ['a gain', true, 1000, 400, false, []],
  ['a loss with another maximum', true, 900, 800, false, []],
  ["somebody else's loss", false, 1000, 800, false, []],
])('%s of hit points', async (_case, isMainPlayer, max, shown, quiet, floats) => {
  const fly = vi.fn();
  vi.spyOn(fight, 'createTexts').mockReturnValue({ fly, destory: () => {} });
  const unit = await appear(hero(isMainPlayer));
  unit.data.setHp(500);
  const setHp = vi.fn();
  const node = new Node();
  unit.infoCom = { node, destruct() {}, getHp: () => shown, getHpMax: () => max, setHp } as unknown as InfoCom;
  unit.refreshHp(quiet);
  // The bar is told in every case; quiet only turns off its last argument.
  expect(setHp).toHaveBeenCalledWith(500, 1000, !quiet);
  expect(fly.mock.calls.map(([, value]) => value)).toEqual(floats);
});

test('a buff hurts once in each of its intervals, until it ends', async () => {
  const unit = await appear(monster(SLIME), 2001);
  const hurt = vi.spyOn(fight.effects, 'showBeHitFromBuff');
  const now = vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockReturnValue(10_000);
  unit.data.updateBuff(gameProto.s_send_buff_list_1.buff.create({ idx: 1, buff_id: 5, over_time: 13 }));
  // The first look strikes at once. At 11.4 seconds just 1.4 have passed, at 11.5 the interval is
  // full. At 13 another would be due, but the buff is over.
  const hits = [10_000, 11_400, 11_500, 13_000].map((time) => {
    now.mockReturnValue(time);
    unit.checkShowBuffHitEffect();
    return hurt.mock.calls.length;
  });
  expect(hits).toEqual([1, 1, 2, 2]);
});

// What is seen

test('a placeholder stands in for the figure, and only while it is asked for', async () => {
  const unit = await appear(hero());
  const look = (): [figure: boolean, children: number] => [unit.ske!.node.active, unit.node.children.length];
  const before = unit.node.children.length;
  unit.setVisibleMode(VisibleMode.PLACEHOLDER);
  // Taken back before the placeholder can have loaded. When it arrives late it mustn't be added,
  // so the number of children stays as before.
  unit.setVisibleMode(VisibleMode.FULL);
  await pass(0.5);
  expect(look()).toEqual([true, before]);
  unit.setVisibleMode(VisibleMode.PLACEHOLDER);
  await vi.waitUntil(() => unit.node.children.length > before);
  expect(look()).toEqual([false, before + 1]);
  unit.setVisibleMode(VisibleMode.HIDDEN);
  // Hidden means neither of the two: the placeholder is gone and the figure doesn't come back.
  expect(look()).toEqual([false, before]);
});

// A player still sees himself at half strength when he hides, others vanish, and an opacity that
// is given wins over the state. The shadow goes only when nothing at all is seen.
test.each([
  ['an ordinary unit', false, [], undefined, 255],
  ['somebody who hides', false, [EntityState.esStateHide], undefined, 0],
  ['the hidden player', true, [EntityState.esStateHide], undefined, 128],
  ['who dwells in another', true, [EntityState.esStateAttachment], 0, 0],
  ['a given opacity', false, [EntityState.esStateHide], 200, 200],
])('%s', async (_case, isMainPlayer, states, given, opacity) => {
  const unit = await appear(hero(isMainPlayer));
  unit.shadowNode = ground.addChild(new Node('shadow'));
  for (const state of states) unit.data.acModel.setBitStatus(Prop.CREATURE_STATE, state, true);
  unit.setOpacity(given);
  expect([unit.node.opacity, unit.shadowNode.active]).toEqual([opacity, opacity > 0]);
});

test('the ring stays until each cast has let go; the mark of the target is made once', async () => {
  const unit = await appear(monster(SLIME), 2001);
  for (const caster of ['7', '7', undefined]) unit.showSelected(caster);
  await vi.waitUntil(() => unit.selectedNode);
  // Three casts hold the ring, two of them by '7'. Letting go five times for '7' takes away just
  // its two, so the nameless one remains.
  unit.releaseSelectedByCaster('7', 5);
  expect(unit.selectedRefCount).toBe(1);
  unit.deleteSelected(false);
  expect([unit.selectedRefCount, unit.selectedNode]).toEqual([0, null]);
  unit.showLockTargetComp(true);
  // Hidden again while the mark may still be loading: it must arrive unseen, and the two calls
  // must not make two. The count takes in everything on the ground, so it also needs earlier tests
  // to have left nothing there.
  unit.showLockTargetComp(false);
  await vi.waitUntil(() => unit.lockTargetComp);
  expect([unit.lockTargetComp!.active, ground.children.length]).toEqual([false, 1]);
});
