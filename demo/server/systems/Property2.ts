import { gameProto } from '#proto';
import { CFG_PropId_Const } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { weaponId } from '../../tables/items/weapons';
import { keep } from '../accounts/Accounts';
import { openingTime } from '../accounts/opening';
import { serverSeconds, today } from '../clock';
import { bodyOf, MANA, paceOf, propertyOf } from '../hero/body';
import { namesOf } from '../hero/guilds';
import { ALWAYS, system } from './system';

const {
  ENTITY_ID,
  CREATURE_LEVEL,
  CREATURE_STATE,
  CREATURE_HP,
  CREATURE_MP,
  CREATURE_MAXHP,
  CREATURE_MovePixel,
  CREATURE_WeaponId,
  ACTOR_Exp,
  ACTOR_ShieldVal,
  HeroId,
  Icon,
  ToDayOnlineSecond,
} = CFG_PropId_Const;

const SWORD = 1;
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
  ALWAYS,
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
      properties.set(CREATURE_HP, Math.min(propertyOf(actor, CREATURE_HP) || most, most));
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
