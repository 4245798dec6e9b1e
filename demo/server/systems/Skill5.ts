import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { fight } from '../../tables/fight';
import { BUFF } from '../../tables/fight/buffKinds';
import { type Gift, gifts } from '../../tables/fight/deeds';
import { EMBER_SKILL, NORMAL_ATTACK, SOUL_THROW } from '../../tables/fight/move';
import { weapons } from '../../tables/items/weapons';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { boosts, boxWeapon } from '../hero/boxThings';
import { bullets, reloadEmpty } from '../hero/bullets';
import { count } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { isPrivilegeActive } from '../hero/privilege';
import { bookOf, formOf, heroRowOf, type Skill, skillRow } from '../hero/skillBook';
import { tip } from '../hero/tip';
import { attributesOfWorn } from '../hero/worn';
import { type Cast, type Effect, isInReach } from '../world/Casts';
import type { Fighter } from '../world/Fighter';
import { GroundSpell, isLeft } from '../world/GroundSpell';
import { Hero } from '../world/Hero';
import { distance, type Place } from '../world/Line';
import { Monster } from '../world/Monster';
import { Rival } from '../world/Rival';
import { strike } from '../world/strike';
import { ALWAYS, system } from './system';

/** Deeds that carry the caster: `distance#time`. */
const DASHES = [14, 37, 62];
const dashes = new Map(
  rowsOf(fight, 'CFG_SkillEffect_Int')
    .filter(({ dmgType }) => DASHES.includes(dmgType))
    .map(({ id, effect }) => [id, effect.split('#').map(Number)]),
);
const GIVES = 4;
const PUSHES = 28;
const PUSH = { pixels: 120, time: 200 };
const ENEMIES = 3;

const MAX_ROLL = 10_000;
/** By then his page shows him: before that it hears of no skill. */
const SHOWN_MS = 5000;
/** More places or targets than any skill has. */
const MOST_LISTED = 100;
/** Of a handle. */
const MOST_DIGITS = 20;

const inHand = (actor: Actor) => weapons.find(({ id }) => id === propertyOf(actor, Prop.CREATURE_WeaponId));

/** What a weapon does better for whoever has a certain privilege. */
function privilegedForm(actor: Actor, row: Skill | null): Skill | null {
  const more = row?.privilege_ex;
  return more && isPrivilegeActive(actor, more.priv_id) ? skillRow(more.ex_id) : row;
}

/** The form of a skill that he has. Besides his own skills he has that of his hero and those that his things teach. */
function learnt({ actor, hero }: Player, id: number): Skill | null {
  const own = bookOf(actor).skills.find((skill) => skill.id === id);
  const row = skillRow(id);
  if (own) return formOf(own);
  if (id === SOUL_THROW && hero.buffs.hasSoul) return row;
  if (inHand(actor)?.skills?.includes(id)) return privilegedForm(actor, row);
  if (heroRowOf(actor)?.activeSkills === id) return row;
  return attributesOfWorn(actor).some(({ type, value }) => type === Attr.aLearnActiveSkill && value === id)
    ? row
    : null;
}

const {
  sue_Success,
  sue_NotLearn,
  sue_CdNotOver,
  sue_InDenySkillState,
  sue_ConsumeFailed,
  sue_SpStateDenySkill,
  sue_ConditionFailed,
  sue_FbUseTmsLimit,
} = gameProto.enum_def.skill_use_errorno;
const { achieve_UseSkill } = gameProto.enum_def.AchieveEventID;

/** What speaks against a cast. */
export function refusalOf(player: Player, skill: Skill, slot = 0): number {
  const { hero, actor, server } = player;
  const { buffs } = hero;
  if (hero.isDead || buffs.isHeld) return sue_SpStateDenySkill;
  if (buffs.isSilenced && !skill.ignore_denyuse && skill.skillFarType !== NORMAL_ATTACK) return sue_InDenySkillState;
  if (hero.casts.isEarly(skill, server.world.clock(), slot)) return sue_CdNotOver;
  if (isLimited(player, skill) && hero.casts.usesIn(hero.scene!, skill) >= skill.fb_use_limit) return sue_FbUseTmsLimit;
  const health = propertyOf(actor, Prop.CREATURE_HP) / propertyOf(actor, Prop.CREATURE_MAXHP);
  if (skill.condition && health <= skill.condition.val / MAX_ROLL) return sue_ConditionFailed;
  return sue_Success;
}

/** Some skills can be used only so often in a dungeon. */
const isLimited = ({ hero }: Player, { fb_use_limit }: Skill): boolean => fb_use_limit > 0 && !hero.scene!.isLand;
function tellUses(player: Player, skill: Skill): void {
  const { hero } = player;
  const uses = isLimited(player, skill) ? hero.casts.usesIn(hero.scene!, skill) : 0;
  player.send(gameProto.s_notify_skilluse_fbtms_14, { skill_id: skill.before_id || skill.id, tms: uses, ex_tms: uses });
}

function tellCooldown(player: Player, skill: Skill, isReadyToo = false): void {
  const leftcd = Math.ceil(player.hero.casts.timeLeft(skill, player.server.world.clock()));
  if (leftcd || isReadyToo) player.send(gameProto.s_actor_skillcd_6, { skillid: skill.id, leftcd });
}

/** Begins a cast, and answers with its luck. */
export function begin(player: Player, skill: Skill, skill_id: number, slot = 0): void {
  const { hero, server } = player;
  const now = server.world.clock();
  const rand_val = 1 + Math.floor(Math.random() * MAX_ROLL);
  const element = skill.attsType ? hero.rate(Attr.aTypeSkillDecCD1 + skill.attsType - 1) : 0;
  const haste = Math.min(0.5, hero.rate(Attr.aReduceSkillCDRate) + element);
  hero.casts.begin(skill, hero.place(now), rand_val, now, { slot, haste });
  // Extra weapons fire by themselves.
  if (!slot) hero.peace.swing();
  player.send(gameProto.s_start_use_skill_2, { result: sue_Success, skill_id, rand_val });
  // His page reckons with the whole time that the tables say.
  if (haste && skill.cdTime && !slot) tellCooldown(player, skill);
  if (!slot && Math.random() < hero.rate(Attr.aAttackUseSkillRate)) kindle(player, now);
}

/** His relics do something of their own, at whom he aims. His page casts it, and reports whom it hits. */
function kindle(player: Player, now: number): void {
  const { hero } = player;
  if (hero.casts.isRunning(EMBER_SKILL, now)) return;
  hero.casts.begin(skillRow(EMBER_SKILL)!, hero.place(now), 1, now);
  player.send(gameProto.s_notify_trigger_skill_12, { skill_id: EMBER_SKILL });
}

function start(player: Player, skill_id: number): void {
  const skill = learnt(player, skill_id);
  const refusal = skill ? refusalOf(player, skill) : sue_NotLearn;
  const result = refusal || (player.pay(skill!.consume) ? sue_Success : sue_ConsumeFailed);
  if (result) {
    player.send(gameProto.s_start_use_skill_2, { result, skill_id });
    // His page has forgotten the cooldown with the cast.
    if (skill) tellCooldown(player, skill);
    return;
  }
  begin(player, skill!, skill_id);
  if (skill_id === SOUL_THROW) player.hero.buffs.loseSoul();
  if (isLimited(player, skill!)) {
    player.hero.casts.countUse(player.hero.scene!, skill!);
    tellUses(player, skill!);
  }
  if (skill!.skillFarType !== NORMAL_ATTACK) count(player.actor, achieve_UseSkill, skill_id);
}

/** The player's page finds out whom a skill hits; the server says what comes of it. */
export const skill5 = system(
  5,
  ALWAYS,
  {
    c_start_use_skill_2: (player, { skill_id }) => start(player, skill_id),

    c_skill_frame_proxy_5({ hero, server }, cast) {
      const { landing_points, random_targets, target_handler } = cast;
      const handles = [target_handler, ...random_targets.map(({ handler }) => handler)];
      const isLong = Math.max(landing_points.length, random_targets.length) > MOST_LISTED;
      if (isLong || handles.some((handle) => handle.length > MOST_DIGITS)) return;
      if (!hero.casts.show(cast.skill_id, server.world.clock())) return;
      hero.tell(gameProto.s_skill_frame_proxy_4, { ...cast, caster_handler: String(hero.handle) });
    },

    c_damage_entity_3(player, { handle, skill_id, range_idx, grid, pos_x: x, pos_y: y }) {
      const { hero, server } = player;
      const now = server.world.clock();
      if (isLeft(range_idx)) {
        const left = hero.casts.strike(skill_id, range_idx, 0, now, grid);
        if (left && isInReach(left.cast, left.row, hero.place(now), { x, y }))
          leave(hero, left.cast, left.row, { x, y }, now);
        return;
      }
      const [pixels, time] = dashes.get(range_idx) ?? [];
      // A dash strikes nobody: it comes once in a cast, whatever body the report names.
      const number = pixels ? hero.handle : Number(handle);
      const target = pixels ? hero : (hero.scene!.bodies.get(number) as Fighter | undefined);
      if (!(target instanceof Hero || target instanceof Monster || target instanceof Rival) || target.isDead) return;
      const hit = hero.casts.strike(skill_id, range_idx, number, now, grid);
      if (!hit || !isInReach(hit.cast, hit.row, hero.place(now), target.place(now))) return;
      if (pixels && time) return hero.dash(pixels, time);
      if (hit.row.targetType !== ENEMIES) return bless(hero, target, hit.cast, hit.row, now);
      if (canStrike(hero, target, now)) hurt(hero, target, hit.cast, hit.row, now);
      else if (!hit.cast.slot) tellPeace(hero, target, now);
    },
  },
  {
    check: ({ hero }) => !!hero.scene,
    arrive(player) {
      const { actor, hero, server } = player;
      // These stand in no book. Casts without a line never came here, but his page counts them.
      hero.scene!.later(server.world.clock() + SHOWN_MS, () => {
        const things = attributesOfWorn(actor).filter(({ type }) => type === Attr.aLearnActiveSkill);
        for (const id of [heroRowOf(actor)?.activeSkills ?? 0, ...things.map(({ value }) => value)]) {
          const skill = skillRow(id);
          if (skill) tellCooldown(player, skill, true);
        }
      });
      for (const { id } of bookOf(player.actor).skills) {
        const skill = skillRow(id);
        if (skill?.fb_use_limit) tellUses(player, skill);
      }
      reloadEmpty(player);
    },
    goods: { [Prop.Bullet]: bullets },
  },
);

const { PkMode } = gameProto.enum_def;
/** Whom he means to fight among other heroes. */
function isFoe(hero: Hero, target: Hero): boolean {
  const of = (one: Hero, property: Prop): number => propertyOf(one.player.actor, property);
  const isOther = (property: Prop): boolean => of(hero, property) !== of(target, property);
  const isEnemy = {
    [PkMode.pk_Peace]: false,
    [PkMode.pk_All]: !of(hero, Prop.TeamId) || isOther(Prop.TeamId),
    [PkMode.pk_Guild]: of(hero, Prop.TeamId) ? isOther(Prop.TeamId) : isOther(Prop.GuildId),
    [PkMode.pk_Team]: of(hero, Prop.TeamId) > 0 && isOther(Prop.TeamId),
    [PkMode.pk_Cross]:
      (!of(hero, Prop.TeamId) || isOther(Prop.TeamId)) && hero.player.actor.server !== target.player.actor.server,
  }[of(hero, Prop.PkMode)];
  return !!isEnemy && target !== hero;
}
/** Nobody fights in a town. */
const canStrike = (hero: Hero, target: Fighter, now: number): boolean =>
  !(target instanceof Hero) || (isFoe(hero, target) && target.canBeHurt(now) && hero.canBeHurt(now));

/** Whoever tries it all the same hears why nothing comes of it, but not with each blow. */
const SILENCE_MS = 10_000;
const toldAt = new WeakMap<Hero, number>();
function tellPeace(hero: Hero, target: Fighter, now: number): void {
  const isAtPeace =
    target instanceof Hero && isFoe(hero, target) && [hero, target].some((one) => one.peace.isSheltered(now));
  if (!isAtPeace || now < (toldAt.get(hero) ?? Number.NEGATIVE_INFINITY) + SILENCE_MS) return;
  toldAt.set(hero, now);
  tip(hero.player, '安全区里不能攻击其他玩家');
}

const percentOf = ({ skill }: Cast): number => skill.grow_desc[1] ?? 100;
/** Plain blows are those of a weapon: that in his hand, or an extra one. */
function weaponOf({ player, slots }: Hero, { skill, slot }: Cast) {
  if (skill.skillFarType !== NORMAL_ATTACK) return undefined;
  return slot ? boxWeapon(slots.get(slot)?.id) : inHand(player.actor);
}
/** Others of its kind strengthen a weapon, and an extra one also what lies beside it in the bag. */
function boostOf(hero: Hero, { slot }: Cast, kind: number | undefined): number {
  const bond = kind ? hero.rate(Attr.aDmgRateSword + kind - 1) : 0;
  return 1 + bond + (boosts.get(hero.player.actor)?.get(slot) ?? 0) / MAX_ROLL;
}

function hurt(hero: Hero, target: Hero | Monster | Rival, cast: Cast, row: Effect, now: number): void {
  // Nobody bites him, so his extra weapons bite nobody.
  if (cast.slot && hero.peace.isSpared(now)) return;
  hero.fight(!cast.slot, now);
  if (row.dmgType === PUSHES) return target.push(hero.place(now), PUSH.pixels, PUSH.time, now);
  if (row.dmgType === GIVES) return give(hero, target, gifts.get(row.id), 0, now);
  const weapon = weaponOf(hero, cast);
  const percent = percentOf(cast) * boostOf(hero, cast, weapon?.sub_type);
  strike(hero, target, { percent, effect: row.id, element: weapon?.attsType ?? row.attType }, now);
}

/** It burns on by itself, until it's over or he has gone. */
function leave(hero: Hero, cast: Cast, row: Effect, place: Place, now: number): void {
  const scene = hero.scene!;
  const spell = new GroundSpell(row, place, now, (at) => {
    if (!hero.wasIn(scene, at) || hero.isDead) return false;
    for (const body of scene.bodies.values()) {
      const isFoe = body instanceof Monster || body instanceof Rival || body instanceof Hero;
      if (!isFoe || body.isDead || !spell.holds(body.place(at)) || !canStrike(hero, body, at)) continue;
      hurt(hero, body, cast, row, at);
    }
    return true;
  });
  scene.add(spell);
  spell.think(now);
}

/** Seconds in which another player's hero has eyes for nobody else. */
const TAUNTED = 4;
/** Friends are helped, monsters never. */
function bless(hero: Hero, target: Fighter, cast: Cast, { id }: Effect, now: number): void {
  if (!(target instanceof Hero)) return;
  const gift = gifts.get(id);
  give(hero, target, gift, percentOf(cast), now);
  for (const body of gift?.taunts ? hero.scene!.bodies.values() : []) {
    if (distance(body.place(now), hero.place(now)) >= gift!.taunts!) continue;
    if (body instanceof Monster) body.follow(hero);
    else if (body instanceof Hero && canStrike(hero, body, now)) body.buffs.add(BUFF.taunted, TAUNTED, 0, hero, now);
  }
}

const { emCT_recvHp } = gameProto.enum_def.CritType;
function give(from: Hero, to: Fighter, gift: Gift | undefined, percent: number, now: number): void {
  if (!gift || to.isDead) return;
  const share = Math.round((to.strength.health * percent) / 100);
  if (gift.buff) return to.buffs.add(gift.buff, gift.seconds!, gift.buff === BUFF.shield ? share : percent, from, now);
  to.heal(share);
  to.tellAll(gameProto.s_damage_other_val_1, { handle: to.handle, val: share, type: emCT_recvHp });
}
