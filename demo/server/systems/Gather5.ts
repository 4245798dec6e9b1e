/*
 * Lets a hero gather from a spot in two messages: the first notes the spot, his place and the time
 * at which he will be done, the second compares all three and gives him the find. Nothing runs in
 * between, so leaving is noticed only if he stands elsewhere at the end.
 */
import { gameProto } from '#proto';
import { SPOTS } from '../../art/world/cast/numbers';
import { TALK_REACH } from '../../tables/core/constants';
import { THING, type ThingName } from '../../tables/items/things';
import { item } from '../../tables/words';
import type { Player } from '../hero/Player';
import type { Hero } from '../world/Hero';
import { distance, type Place } from '../world/Line';
import { Spot } from '../world/Spot';
import { ALWAYS, isAlive, system } from './system';

const GATHER_MS = 3000;
/** Two places that are never quite up to date, and clocks that aren't either. */
const SLACK = 100;
/**
 * How much too early the second message may come: of 3000 ms, 2700 are enough.
 */
const PATIENCE_MS = 300;

/**
 * Leads from a spot's model to the id of the thing it yields. Each name in `SPOTS` must also be
 * one in `THING`.
 */
const FINDS = new Map<number, number>(Object.entries(SPOTS).map(([name, model]) => [model, THING[name as ThingName]]));

interface Gathering {
  readonly spot: Spot;
  readonly place: Place;
  readonly end: number;
}
/**
 * One note for each hero: beginning at another spot replaces it.
 */
const gatherings = new WeakMap<Hero, Gathering>();

const { ORIT_Gather } = gameProto.enum_def.OperationResultIndexType;
const fail = (player: Player): void => player.send(gameProto.s_operator_result_24, { idx: ORIT_Gather, flag: false });

/** Wood, ore and herbs, for whoever stands still beside them for a while. The first one gets them. */
export const gather5 = system(
  5,
  ALWAYS,
  {
    c_gather_monster_7(player, { handle }) {
      const { hero, server } = player;
      const now = server.world.clock();
      const spot = hero.scene!.bodies.get(Number(handle));
      const place = hero.place(now);
      if (!(spot instanceof Spot) || distance(place, spot.place(now)) > TALK_REACH + SLACK) return fail(player);
      gatherings.set(hero, { spot, place, end: now + GATHER_MS });
      player.send(gameProto.s_gather_monster_16, { handle: spot.handle, time: GATHER_MS });
    },

    c_gather_monster_success_8(player, { handle }) {
      const { hero, server } = player;
      const now = server.world.clock();
      const { spot, place, end } = gatherings.get(hero) ?? {};
      // Gone before any check, so a note serves a single attempt and a failure means beginning
      // again.
      gatherings.delete(hero);
      const isDone = spot?.handle === Number(handle) && now >= end! - PATIENCE_MS;
      // `take` stands last, so whoever came early or moved doesn't reach it and leaves the spot to
      // others.
      if (!isDone || distance(place!, hero.place(now)) > SLACK || !spot.take(now)) return fail(player);
      player.gain([item(FINDS.get(spot.kind.identity)!)]);
    },
  },
  { check: isAlive },
);
