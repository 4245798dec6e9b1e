/*
 * Plays fights, gathering and testers' chat commands against a World, for a hero whose client
 * merely records. Requests go in through ask, replies land in the heard map under their names, and
 * the tests compare them with the state of heroes, monsters and scene. Time stands still unless a
 * test moves the shared variable now, which the worlds read through their clock function. A skill
 * mostly takes two steps: cast starts it, then hit names whom it meets. Reloading, regrowth and
 * the end of a buff show after a tick with the new time.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { mannerOf } from '../../tables/fight/beasts';
import { BUFF } from '../../tables/fight/buffKinds';
import { JEWELLERY_SKILL, RELIC_SKILL } from '../../tables/fight/move';
import { armourId, relicId } from '../../tables/items/armour';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { item } from '../../tables/words';
import { monsterId } from '../../tables/world/monsters';
import { propertyOf } from '../hero/body';
import { arm } from '../hero/bullets';
import { isAwarded } from '../hero/deeds';
import { Player } from '../hero/Player';
import { bookOf, learn, skillRow } from '../hero/skillBook';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';
import { AbyssRun } from '../world/AbyssRun';
import { launch } from '../world/attack';
import { distance } from '../world/Line';
import { KINDS, Monster } from '../world/Monster';
import { atLevel } from '../world/Run';
import { Spot } from '../world/Spot';
import { World } from '../world/World';
import { tellSkills } from './SkillGrowth5';

const FOREST = 2;
const [SWING, LAMP_BLADE, WAR_CRY, KNIGHTS_OATH] = [101, 201, 204, 401];
const ANGEL = 232;
const KNIGHT = 1;
/**
 * Shared by these tests and never set back: a test starts wherever the one before it stopped, so
 * reckon from now and not from 1e6.
 */
let now = 1e6;

/** A hero in the forest, with the last of each kind of messages that he got. */
function scout(world = new World(() => now)) {
  // A later message replaces an earlier one of the same name, and an old one stays until then. To
  // learn whether something was said just now, remove the old entry first.
  const heard = new Map<string, Readonly<Record<string, unknown>>>();
  const player = testPlayer(world, (name, fields) => heard.set(name, fields));
  world.travel(player, world.scene(FOREST)!, { x: 2000, y: 2000 });
  const { hero } = player;
  const cast = (skill_id: number) => {
    ask(player, 'c_start_use_skill_2', { skill_id });
    return heard.get('s_start_use_skill_2')!.result;
  };
  // The range index is the skill and the effect side by side: skill 101 with effect 1 gives 1011.
  // This starts no skill, so call cast before it.
  const hit = (handle: number, skill_id: number, effect = 1) =>
    ask(player, 'c_damage_entity_3', { handle, skill_id, range_idx: 10 * skill_id + effect, grid: 0 });
  return { player, hero, heard, ask, cast, hit, scene: hero.scene! };
}
type Scout = ReturnType<typeof scout>;
/**
 * Stands gap units along x from where scout puts the hero, so gap is their distance until one of
 * them moves. Its think is emptied before it joins the scene, or a tick could let it act and spoil
 * the measured health and places.
 */
const enemyOf = ({ scene }: Scout, gap: number, figure: 'boar' | 'toad' = 'boar'): Monster => {
  const monster = new Monster(KINDS.get(monsterId(figure))!, { x: 2000 + gap, y: 2000 });
  monster.think = () => {};
  scene.add(monster);
  return monster;
};

const errors = gameProto.enum_def.skill_use_errorno;
// Each row prepares a fresh hero and then casts the same blade. Stunned and dead share one error,
// while silenced has its own. The last row gets its refusal by casting the blade twice at the same
// moment.
test.each<[string, number, (one: Scout) => void]>([
  ['nothing speaks against it', errors.sue_Success, () => {}],
  ['he lacks the mana', errors.sue_ConsumeFailed, ({ hero }) => hero.change({ [Prop.CREATURE_MP]: 9 })],
  ['he is silenced', errors.sue_InDenySkillState, ({ hero }) => hero.buffs.add(BUFF.silenced, 3, 0, hero, now)],
  ['he is stunned', errors.sue_SpStateDenySkill, ({ hero }) => hero.buffs.add(BUFF.stunned, 3, 0, hero, now)],
  ['he is dead', errors.sue_SpStateDenySkill, ({ hero }) => hero.hurt(1e6, '', now)],
  ['it has to cool down', errors.sue_CdNotOver, ({ cast }) => cast(LAMP_BLADE)],
])('a cast when %s', (_, result, prepare) => {
  const one = scout();
  prepare(one);
  expect(one.cast(LAMP_BLADE)).toBe(result);
});

test('a weapon strikes in its better form for whoever has the privilege that its skill names', () => {
  const one = scout();
  const { hero, cast, ask, player } = one;
  const { handle, strength } = enemyOf(one, 100);
  const enemy = one.scene.bodies.get(handle) as Monster;
  const { priv_id, ex_id } = skillRow(SWING)!.privilege_ex!;
  // Tries both forms and keeps those that took health. The cast names the plain swing both times
  // and just the range index differs, so the hit decides which form counts. Health is filled up
  // before each try, or the second would seem to strike because of the first.
  const striking = (): number[] =>
    [SWING, ex_id].filter((form) => {
      now += 2000;
      enemy.health = strength.health;
      cast(SWING);
      ask(player, 'c_damage_entity_3', { handle, skill_id: SWING, range_idx: 10 * form + 1 });
      return enemy.health < strength.health;
    });
  expect(striking()).toEqual([SWING]);
  // Privileges are bits counted from one: number 1 has the value 1, number 3 would have 4. With it
  // the plain form must miss: the better one replaces it.
  hero.change({ [Prop.PrivilegeActiveFlag]: 2 ** (priv_id - 1) });
  expect(striking()).toEqual([ex_id]);
});

test('who goes comes back to his place, but from where he lies dead to the safe one', () => {
  const { player, hero, scene } = scout();
  const { world } = player.server;
  const gapAfterComingBack = (): number => {
    world.leave(player);
    world.enter(player);
    return distance(hero.place(now), { x: 2000, y: 2000 });
  };
  expect(gapAfterComingBack()).toBe(0);
  hero.hurt(1e6, '', now);
  expect(gapAfterComingBack()).toBeGreaterThan(500);
  expect(scene.ground.isSafe(hero.place(now))).toBe(true);
  world.stop();
});

test('ring, necklace and bracelet of a suit teach a skill together', () => {
  const { player, cast } = scout();
  const { pieces } = wornOf(player.actor);
  // The cast follows each new piece, so the three results belong to one, two and three pieces
  // worn.
  const results = [7, 8, 9].map((slot) => {
    const series = { time: 1, series: slot, server: 1 };
    pieces.set(slot, { series, id: armourId(slot, 0), count: 1, strong: 5, quality: slot });
    return cast(JEWELLERY_SKILL);
  });
  expect(results).toEqual([errors.sue_NotLearn, errors.sue_NotLearn, errors.sue_Success]);
});

test('a relic of a suit teaches a skill, and a magic watch lets skills cool down sooner', () => {
  const { player, cast, heard } = scout();
  expect(cast(RELIC_SKILL)).toBe(errors.sue_NotLearn);
  const ember = { series: { time: 1, series: 2, server: 1 }, id: relicId(10, 0), count: 1, strong: 11 };
  const { pieces } = wornOf(player.actor);
  pieces.set(StdItemType.GOD_BAG_TYPES[0]!, ember);
  expect(cast(RELIC_SKILL)).toBe(errors.sue_Success);
  expect(heard.has('s_actor_skillcd_6')).toBe(false);
  pieces.set(StdItemType.GOD_BAG_TYPES[5]!, { ...ember, id: relicId(15, 0) });
  now += 1000;
  cast(LAMP_BLADE);
  // Without the watch the blade cools for 2500 ms, as the next test shows with 2000 left after
  // 500. The watch takes off 30. The clock stands still after the cast, so the list of skills must
  // name 2470 too.
  expect(heard.get('s_actor_skillcd_6')).toEqual({ skillid: LAMP_BLADE, leftcd: 2470 });
  tellSkills(player);
  expect(heard.get('s_skill_data_100')!.skills).toContainEqual(
    expect.objectContaining({ id: LAMP_BLADE, cd_over: 2470 }),
  );
});

test('a lost connection cools no skill down', () => {
  const { player, cast, heard } = scout();
  cast(LAMP_BLADE);
  now += 500;
  // A second Player around the same actor and client plays the return. A cool-down kept in the old
  // Player alone would be lost here.
  new Player(player.actor, player.client).reach('enter');
  expect(heard.get('s_skill_data_100')!.skills).toContainEqual(
    expect.objectContaining({ id: LAMP_BLADE, cd_over: 2000 }),
  );
});

test('a shield is seen as it grows thin, and the knight draws even heroes upon himself', () => {
  const world = new World(() => now);
  const [ada, bob] = [scout(world), scout(world)];
  const shield = () => propertyOf(ada.player.actor, Prop.ACTOR_ShieldVal);
  ada.hero.buffs.add(BUFF.shield, 5, 100, ada.hero, now);
  // Read before the blows, since shield() looks at the present value. 100 less 30 leaves 70, and
  // 300 more end at 0, not at -230.
  const values = [shield()];
  ada.hero.buffs.absorb(30);
  values.push(shield());
  ada.hero.buffs.absorb(300);
  expect([...values, shield()]).toEqual([100, 70, 0]);
  bob.hero.change({ [Prop.HeroId]: KNIGHT });
  // Bob's own mode decides, and he aims the oath at himself while Ada stands on the same spot.
  // Peace is tried first, so that a taunt left by the other mode can't be taken for its work.
  const isTaunted = (mode: number): boolean => {
    bob.hero.change({ [Prop.PkMode]: mode });
    now += 30_000;
    bob.cast(KNIGHTS_OATH);
    bob.hit(bob.hero.handle, KNIGHTS_OATH);
    return ada.hero.buffs.states > 0;
  };
  const { pk_Peace, pk_All } = gameProto.enum_def.PkMode;
  expect([isTaunted(pk_Peace), isTaunted(pk_All)]).toEqual([false, true]);
});

test('too far is too far, and a wounded monster pays once, also with new breath', () => {
  const one = scout();
  const { player, hit, cast, scene } = one;
  const [near, far] = [enemyOf(one, 100), enemyOf(one, 900)];
  expect(cast(SWING)).toBe(0);
  for (const { handle } of [near, far, near]) hit(handle, SWING);
  const { health } = near.strength;
  expect([near.health < health, far.health === far.strength.health]).toEqual([true, true]);
  const coins = () => propertyOf(player.actor, Prop.Coin);
  const breath = () => propertyOf(player.actor, Prop.CREATURE_HP);
  player.hero.change({ [Prop.CREATURE_HP]: 500 });
  const before = coins();
  scene.hurt(near, 1e6, player.hero);
  const paid = [coins(), breath()];
  expect([paid[0]! > before, paid[1]! > 500]).toEqual([true, true]);
  scene.hurt(near, 1e6, player.hero);
  expect([coins(), breath()]).toEqual(paid);
});

const TIP = gameProto.s_tipmsg_with_str_2.name;
test('heroes fight each other only where and when they mean to', () => {
  const world = new World(() => now);
  const [ada, bob] = [scout(world), scout(world)];
  // Bob gets 1000 life first, so less than that afterwards means the blow went through. With
  // isSpared he dies and is revived at the very moment of the blow, and must stay unhurt even
  // under pk_All.
  const strikes = (mode: number, isSpared = false): boolean => {
    const { player, hero } = bob;
    hero.change({ [Prop.CREATURE_HP]: 1000 });
    ada.hero.change({ [Prop.PkMode]: mode });
    now += 5000;
    if (isSpared) {
      hero.hurt(1e6, '', now);
      hero.revive(true, now);
    }
    ada.cast(SWING);
    ada.hit(hero.handle, SWING);
    return propertyOf(player.actor, Prop.CREATURE_HP) < 1000;
  };
  const { pk_Peace, pk_All, pk_Guild } = gameProto.enum_def.PkMode;
  expect([strikes(pk_Peace), strikes(pk_All), strikes(pk_Guild), strikes(pk_All, true)]).toEqual([
    false,
    true,
    false,
    false,
  ]);
  expect(bob.heard.get('s_actor_attacker_add_6')).toEqual({ handle: ada.hero.handle });

  const haven = bob.scene.arriveAt();
  for (const { hero } of [ada, bob]) hero.put(haven);
  // The order in the array matters: has is asked before the strike and get after it, so the tip
  // must come from this strike.
  expect([ada.heard.has(TIP), strikes(pk_All), ada.heard.get(TIP)]).toEqual([
    false,
    false,
    expect.objectContaining({ str: '安全区里不能攻击其他玩家' }),
  ]);
  ada.heard.delete(TIP);
  strikes(pk_All); // five seconds later he knows it yet
  expect(ada.heard.has(TIP)).toBe(false);
});

test('a war cry lasts for eight seconds', () => {
  const { hero, cast, hit, heard, scene } = scout();
  cast(WAR_CRY);
  hit(hero.handle, WAR_CRY);
  expect(heard.get('s_send_buff_list_1')).toMatchObject({ buffs: [{ buff_id: BUFF.attack, is_new: true }] });
  // The times add up: ticks come 0, 7900 and 8100 ms after the cry, so the power of 15 is checked
  // just before its end and just after.
  const powers = [0, 7900, 200].map((time) => {
    scene.tick((now += time), false);
    return hero.buffs.power(BUFF.attack);
  });
  expect(powers).toEqual([15, 15, 0]);
  expect(heard.has('s_remove_buff_2')).toBe(true);
});

test('a push throws a monster back, but no boss', () => {
  const one = scout();
  const places = (['boar', 'toad'] as const).map((figure) => {
    const enemy = enemyOf(one, 100, figure);
    // The boar goes from 100 to 100 + 120 = 220, the toad stays at 100. The place is asked for a
    // later time, so neither clock nor tick has to move.
    enemy.push(one.hero.place(now), 120, 200, now);
    return distance(enemy.place(now + 200), one.hero.place(now));
  });
  expect(places).toEqual([220, 100]);
});

test('wood is for the first who has stood beside it long enough, and grows again', () => {
  const world = new World(() => now);
  const [ada, bob] = [scout(world), scout(world)];
  const spots = () => [...ada.scene.bodies.values()].filter((body) => body instanceof Spot);
  const [spot] = spots();
  const { handle } = spot!;
  const count = spots().length;
  // Clears heard first, so the pair tells of this request alone: whether an item came, and the
  // flag of the result. With no result sent the flag counts as true.
  const finish = ({ player, heard }: Scout) => {
    heard.clear();
    ask(player, 'c_gather_monster_success_8', { handle });
    return [heard.has('s_bag_add_new_item_2'), heard.get('s_operator_result_24')?.flag ?? true];
  };
  for (const { player, hero } of [ada, bob]) {
    hero.put(spot!.place(now));
    ask(player, 'c_gather_monster_7', { handle });
  }
  expect(ada.heard.get('s_gather_monster_16')).toEqual({ handle, time: 3000 });
  expect(finish(ada)).toEqual([false, false]);
  // Ada's first attempt came at once and was refused, so she begins again. After 3000 ms both have
  // waited long enough, but she asks first and Bob goes away with nothing.
  ask(ada.player, 'c_gather_monster_7', { handle });
  now += 3000;
  expect([ada, bob].map(finish)).toEqual([
    [true, true],
    [false, false],
  ]);
  ada.scene.tick((now += 2000), false);
  expect(spots().length).toBe(count - 1);
  ada.scene.tick((now += 12_000), false);
  expect(spots().length).toBe(count);
});

test('a weapon beside him shoots until its magazine is empty, and again when it is full', () => {
  const { player, ask, heard, scene } = scout();
  // The plainest gun of the abyss.
  const [GUN, SHOT, SHOTS] = [209, 141, 12];
  arm(player, 3, { id: GUN, series: { time: 1, series: 1, server: 1 } });
  const shoot = (grid: number) => {
    now += 1000;
    ask(player, 'c_use_mj_skill_6', { grid, skill_id: SHOT });
    return heard.get('s_start_use_skill_2')!.result;
  };
  expect(shoot(2)).toBe(errors.sue_NotLearn);
  const results = Array.from({ length: SHOTS + 1 }, () => shoot(3));
  expect(results).toEqual([...Array(SHOTS).fill(0), errors.sue_ConsumeFailed]);
  scene.tick((now += 1000), false);
  expect([shoot(3), heard.get('s_mj_weapon_bullets_11')!.bullets]).toEqual([0, SHOTS - 1]);
});

test('a gun in his hand is loaded again when it is empty, also by somebody who has left', () => {
  const { player, cast, heard, scene } = scout();
  const [GUN, SHOT, SHOTS] = [weaponId(2, 1), 141, 12];
  const gun = { id: GUN, count: 1, bullets: SHOTS, series: { time: 1, series: 1, server: 1 } };
  wornOf(player.actor).pieces.set(0, gun);
  player.hero.change({ [Prop.CREATURE_WeaponId]: GUN });
  const shoot = () => {
    now += 1000;
    return cast(SHOT);
  };
  expect(Array.from({ length: SHOTS + 1 }, shoot)).toEqual([...Array(SHOTS).fill(0), errors.sue_ConsumeFailed]);
  scene.tick((now += 1000), false);
  expect([shoot(), heard.get('s_equip_attr_update_4')!.value]).toEqual([0, SHOTS - 1]);
  // One of the 12 is spent already, so 11 more empty the magazine. He travels without waiting, and
  // the tick of the abyss has to load the gun, not that of the scene he left.
  Array.from({ length: SHOTS - 1 }, shoot);
  const { world } = player.server;
  const abyss = new AbyssRun(world.clock, player.hero, 1);
  world.travel(player, abyss, { x: 2000, y: 2000 });
  abyss.tick((now += 3000), false);
  expect([shoot(), heard.get('s_equip_attr_update_4')!.value]).toEqual([0, SHOTS - 1]);
});

test('the angel comes so often in a dungeon, and in the open as often as she is called', () => {
  const { player, hero, cast, heard } = scout();
  bookOf(player.actor).skills.push(learn(ANGEL, 9));
  // A minute and fresh mana before each call keep cool-down and cost out of the way, so the number
  // of calls alone can bring a refusal. The six in the open don't count in the dungeon.
  const call = (): unknown => {
    now += 60_000;
    hero.change({ [Prop.CREATURE_MP]: 200 });
    return cast(ANGEL);
  };
  const calls = (): unknown[] => Array.from({ length: 6 }, call);
  expect(calls()).toEqual(Array(6).fill(errors.sue_Success));
  const { world } = player.server;
  world.travel(player, new AbyssRun(world.clock, hero, 1), { x: 2000, y: 2000 });
  expect(calls()).toEqual([...Array(5).fill(errors.sue_Success), errors.sue_FbUseTmsLimit]);
  expect(heard.get('s_notify_skilluse_fbtms_14')).toEqual({ skill_id: ANGEL, tms: 5, ex_tms: 5 });
  world.travel(player, world.scene(FOREST)!, { x: 2000, y: 2000 });
  expect(heard.get('s_notify_skilluse_fbtms_14')).toEqual({ skill_id: ANGEL, tms: 0, ex_tms: 0 });
});

test('relics that still glow send an ember with some blows, which hurts whoever it meets', () => {
  const one = scout();
  const { player, cast, heard, hit } = one;
  const ember = { series: { time: 1, series: 2, server: 1 }, id: relicId(10, 0), count: 1, strong: 11 };
  // This low roll is meant to release the ember, yet the first swing must send none, as he wears
  // no relic.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.01);
  cast(SWING);
  expect(heard.has('s_notify_trigger_skill_12')).toBe(false);
  wornOf(player.actor).pieces.set(StdItemType.GOD_BAG_TYPES[0]!, ember);
  now += 1000;
  cast(SWING);
  const enemy = enemyOf(one, 100);
  const { skill_id } = heard.get('s_notify_trigger_skill_12') as { skill_id: number };
  hit(enemy.handle, skill_id);
  luck.mockRestore();
  expect(enemy.health).toBeLessThan(enemy.strength.health);
});

test('ghosts of late lands possess a hero, but not at once again', () => {
  const one = scout();
  const { hero, scene } = one;
  // Runs 15 ticks of 100 ms so that the blow can arrive, with enough life to survive it. The
  // answer is taken before the ghost is removed, because its going must free him at the next tick.
  const meet = (level: number): boolean => {
    const ghost = new Monster(atLevel(KINDS.get(monsterId('ghost'))!, level), { x: 2100, y: 2000 });
    ghost.think = () => {};
    scene.add(ghost);
    hero.put({ x: 2000, y: 2000 });
    hero.change({ [Prop.CREATURE_HP]: 1e6 });
    launch(ghost, mannerOf('ghost').strong[0]!, hero, now);
    for (const end = now + 1500; now < end; ) scene.tick((now += 100), false);
    const { isPossessed } = hero.buffs;
    scene.remove(ghost);
    scene.tick(now, false);
    expect(hero.buffs.isPossessed).toBe(false);
    return isPossessed;
  };
  expect([meet(48), meet(58), meet(58)]).toEqual([false, true, false]);
  now += 60_000;
  expect(meet(58)).toBe(true);
});

test('testers write themselves what they need, and nobody else does', () => {
  const { player, ask } = scout();
  const write = (text: string) => ask(player, 'c_send_chat_msg_1', { channel: 0, text });
  const state = () => [
    ...[Prop.Coin, Prop.QuestId, Prop.CREATURE_LEVEL].map((property) => propertyOf(player.actor, property)),
    isAwarded(player.actor, 1121),
    isAwarded(player.actor, 1122),
  ];
  const wishes = [`@set ${Prop.Coin} 77`, `@set ${Prop.QuestId} 22`, '@set 99999999 1', '@additem 5 5', '@additem x 1'];
  Object.assign(player.server, { isTest: false });
  for (const wish of wishes) write(wish);
  expect(state()).toEqual([0, 0, 1, false, false]);
  Object.assign(player.server, { isTest: true });
  for (const wish of wishes) write(wish);
  // No wish names the level or an award: 13 and the award 1121 follow from what was written. The
  // unknown property and the id x must not stop the rest.
  expect(state()).toEqual([77, 22, 13, true, false]);
  for (const wish of [`@buff ${BUFF.taunted} 5`, '@buff 1 1']) write(wish);
  expect(player.hero.buffs.shown!.buffs).toHaveLength(1);
  write(`@additem ${THING.redPotion} 3`);
  expect(player.pay([item(THING.redPotion)], 3)).toBe(true);
  const armed = ['@arm 3 209', '@arm 7 209', '@arm 4 5', '@arm 3 0'].map((wish) => {
    write(wish);
    return [...player.hero.slots.keys()];
  });
  expect(armed).toEqual([[3], [3], [3], []]);
});
