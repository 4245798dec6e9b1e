import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { weaponId } from '../../tables/items/weapons';
import { tables } from '../../tables/tables';
import { type Actor, keep } from '../accounts/Accounts';
import { serverSeconds, today } from '../clock';
import { openingTime } from '../door/opening';
import { powersOf } from '../hero/elements';
import { namesOf } from '../hero/guilds';
import { change, playerOf } from '../hero/presence';
import { rateOf, ratesOf } from '../hero/rates';
import { type Strength, strengthOfHero } from '../hero/strength';
import { rowsOf } from '../world/rowsOf';
import { CRITICAL } from '../world/strike';
import { type Goods, system } from './system';

const {
  ENTITY_ID,
  CREATURE_LEVEL,
  CREATURE_STATE,
  CREATURE_HP,
  CREATURE_MP,
  CREATURE_MAXHP,
  CREATURE_MAXMP,
  CREATURE_ATTACK,
  CREATURE_DEFENCE,
  CREATURE_MovePixel,
  CREATURE_AttackSpeed,
  CREATURE_MP_RENEW,
  CREATURE_WeaponId,
  ACTOR_Exp,
  ACTOR_ShieldVal,
  CurBattle,
  HeroId,
  Icon,
  Old_Prop,
  ToDayOnlineSecond,
  ValBegin,
} = CFG_PropId_Const;

/** These have formulas of their own. */
const BODY = new Set<number>([
  CREATURE_MAXHP,
  CREATURE_MAXMP,
  CREATURE_ATTACK,
  CREATURE_DEFENCE,
  CREATURE_MovePixel,
  CREATURE_AttackSpeed,
  CREATURE_MP_RENEW,
]);
const SWORD = 1;
export const MANA = 100;
/** Seconds in which all of it comes back: who casts each skill as soon as it has cooled down spends about as much. */
const MANA_SECONDS = 8;
/** Pixels of a step. */
export const PACE = 60;
/** What a hero is like on his first day. */
const NEWCOMER: readonly (readonly [CFG_PropId_Const, number])[] = [
  [CREATURE_LEVEL, 1],
  [CREATURE_MP, MANA],
  [CREATURE_WeaponId, weaponId(SWORD, 1)],
  [ACTOR_Exp, 0],
  [HeroId, 1],
];

/** When he came last. */
const visitOf = keep('visit', () => ({ day: 0, since: 0 }));

/** The numbers that make up a hero: level, life, money, progress. */
export const property2 = system(
  2,
  {},
  {
    enter(player) {
      const { actor, server } = player;
      const { id, properties } = actor;
      properties.set(ENTITY_ID, id);
      // Somebody may have given him something before he came for the first time.
      for (const [property, value] of NEWCOMER) if (!properties.has(property)) properties.set(property, value);
      properties.set(CREATURE_MovePixel, paceOf(actor));
      properties.set(Icon, properties.get(HeroId) || actor.icon);
      for (const [property, value] of Object.entries(bodyOf(actor))) properties.set(Number(property), value);
      // A newcomer is fresh, and whoever left the game dead has slept it off. What made others stronger may have ended.
      const most = properties.get(CREATURE_MAXHP)!;
      const isFresh = properties.get(CREATURE_STATE) || !properties.has(CREATURE_HP);
      properties.set(CREATURE_HP, isFresh ? most : Math.min(properties.get(CREATURE_HP)!, most));
      properties.set(CREATURE_STATE, 0);
      properties.set(ACTOR_ShieldVal, 0);
      const visit = visitOf(actor);
      if (visit.day !== today()) properties.set(ToDayOnlineSecond, 0);
      Object.assign(visit, { day: today(), since: serverSeconds() });
      player.send(gameProto.s_actor_init_1, {
        handle: id,
        map_data: Object.fromEntries(properties),
        name: namesOf(actor),
        raw_srv: actor.server,
        cur_srv: server.crossServer ? actor.server : CROSS_SERVER,
        raw_open_time: openingTime(),
        cur_open_time: openingTime(),
      });
    },
    leave({ actor }) {
      const seconds = Math.max(1, serverSeconds() - visitOf(actor).since);
      actor.properties.set(ToDayOnlineSecond, propertyOf(actor, ToDayOnlineSecond) + seconds);
    },
  },
);

/** The number that the cross server has among the servers. */
const CROSS_SERVER = 9001;

/** What a point of attack, defence and health adds to the power by which heroes are compared. */
const POWER = new Map(rowsOf(tables, 'CFG_BuffType').map(({ id, scorePoint }) => [id, scorePoint]));
export const powerOf = ({ attack, defence, health }: Strength): number =>
  attack * POWER.get(Attr.aAttackAdd)! + defence * POWER.get(Attr.aDefenceAdd)! + health * POWER.get(Attr.aMaxHpAdd)!;

/** What his screen shows besides his strength: chances and shares. */
const RATES = rowsOf(tables, 'CFG_PropId').filter(({ id, attrSort }) => attrSort && !BODY.has(id));
const shownRates = (rate: ReturnType<typeof ratesOf>) =>
  Object.fromEntries(
    RATES.map(({ id, attrId }) => {
      const own = attrId === Attr.attrCrit ? CRITICAL : 0;
      return [id, Math.round((own + rate(attrId)) * 10_000)];
    }),
  );

/** How strong he is now, as the game's numbers say it. */
export function bodyOf(actor: Actor) {
  const strength = strengthOfHero(actor);
  const { attack, defence, health } = strength;
  const rate = ratesOf(actor);
  const numberOf = (attribute: Attr): number => Math.round(rate(attribute) * 10_000);
  const mana = MANA + numberOf(Attr.aMaxMpAdd);
  return {
    [CREATURE_ATTACK]: attack,
    [CREATURE_DEFENCE]: defence,
    [CREATURE_MAXHP]: health,
    [CREATURE_MAXMP]: mana,
    [CREATURE_MP_RENEW]: Math.ceil(mana / MANA_SECONDS) + numberOf(Attr.aRecoverMpPerSec),
    [CurBattle]: Math.round(powerOf(strength)),
    ...powersOf(actor),
    ...shownRates(rate),
  };
}

/** How fast he is on foot, as long as nothing hinders him. */
const paceOf = (actor: Actor): number => Math.round(PACE * (1 + rateOf(actor, Attr.aMoveSpeedPower)));

/** Something that makes him strong has changed. */
export function strengthen(actor: Actor): void {
  const body = bodyOf(actor);
  change(actor, { ...body, [CREATURE_HP]: Math.min(propertyOf(actor, CREATURE_HP), body[CREATURE_MAXHP]!) });
  const pace = paceOf(actor);
  if (pace === propertyOf(actor, CREATURE_MovePixel)) return;
  actor.properties.set(CREATURE_MovePixel, pace);
  playerOf(actor)?.hero.showState();
}

export const propertyOf = ({ properties }: Actor, property: CFG_PropId_Const): number => properties.get(property) ?? 0;

/** Money, and whatever else is one of a hero's numbers. */
export const numbers: Goods = {
  count: (actor, { type }) => propertyOf(actor, type),
  give: (actor, { type, count }) => changeBy(actor, type, count),
  take: (actor, { type, count }) => changeBy(actor, type, -count),
};

function changeBy(actor: Actor, type: CFG_PropId_Const, count: number): void {
  // These are kinds of things. A number of that name would never be seen again.
  if (type > Old_Prop && type < ValBegin) throw new Error(`No part of the game keeps goods of kind ${type}.`);
  change(actor, { [type]: propertyOf(actor, type) + count });
}
