import type { Player } from '../hero/Player';
import { chance } from '../hero/residents';
import { Hunter } from '../world/Hunter';
import { Lair } from '../world/Lair';
import { distance, type Place } from '../world/Line';
import { Monster } from '../world/Monster';
import type { Scene } from '../world/Scene';
import type { Town } from './Town';

/** So many come to a large boss: more would hide him, and the ground that he lights. */
const [LEAST, MOST] = [3, 5];
const LOOKS_MS = 5000;
const [ASIDE, APART] = [300, 190];
const HOUR_MS = 3_600_000;

interface Watch {
  lookedAt: number;
  /** Bosses who are down, by the lands where players have been, and from which server those came. */
  readonly down: Map<Scene, { readonly server: number; readonly bosses: ReadonlySet<number> }>;
  readonly hunters: Map<Lair, Set<Hunter>>;
}
const watches = new WeakMap<Town, Watch>();

/** Hunters say which boss is awake again. */
function listen(town: Town, { down }: Watch, scene: Scene, now: number): void {
  const before = down.get(scene);
  const server = before?.server ?? [...scene.heroes][0]?.player.actor.server ?? 0;
  const { bosses } = scene;
  down.set(scene, { server, bosses: new Set(bosses.filter(({ relive }) => relive > 0).map(({ id }) => id)) });
  // Whose planet has left isn't awake, but gone.
  for (const { id, relive } of bosses)
    if (!relive && before?.bosses.has(id))
      town.talkOf(server).react(now, 'bossUp', { boss: scene.nameOf(id) }, { isAnswer: false });
}

/** Near where players arrive, but never over them nor over each other. */
function placeFor(lair: Lair, now: number): Place {
  const arrival = lair.arriveAt();
  const others = [...lair.bodies.values()].filter((body) => !(body instanceof Monster)).map((body) => body.place(now));
  return lair.ground.beside(
    arrival,
    (spot) =>
      lair.ground.hasRoom(spot) &&
      distance(spot, arrival) >= ASIDE &&
      others.every((other) => distance(other, spot) >= APART),
  );
}

/** A few of those who are free come along while players are there, and go home with the last of them. */
function join(town: Town, { hunters }: Watch, lair: Lair, now: number): void {
  const here = hunters.get(lair) ?? new Set();
  hunters.set(lair, here);
  if (!lair.heroes.size || !lair.monsters.some(({ health }) => health > 0)) {
    for (const one of here) lair.remove(one);
    return here.clear();
  }
  const turn = Math.floor(now / HOUR_MS);
  const wanted = LEAST + Math.floor(chance('hunt', lair.id, turn) * (MOST - LEAST + 1));
  if (here.size >= wanted) return;
  const busy = new Set([...hunters.values()].flatMap((group) => [...group].map(({ actor }) => actor)));
  const order = ({ role }: Town['residents'][number]): number =>
    chance('hunter', role.id, turn) - Number(role.temper === 'hunter');
  const next = [...town.residents]
    .sort((a, b) => order(a) - order(b))
    .find(({ actor }) => !busy.has(actor) && !town.comrades.has(actor.id));
  if (!next) return;
  const hunter = new Hunter(next.actor, placeFor(lair, now));
  here.add(hunter);
  lair.add(hunter);
}

export function hunt(town: Town, now: number): void {
  const watch = watches.get(town) ?? { lookedAt: 0, down: new Map(), hunters: new Map() };
  watches.set(town, watch);
  const scenes = new Set(town.players.flatMap(({ hero }: Player) => hero.scene ?? []));
  for (const scene of new Set([...scenes, ...watch.hunters.keys()]))
    if (scene instanceof Lair) join(town, watch, scene, now);
  if (now < watch.lookedAt + LOOKS_MS) return;
  watch.lookedAt = now;
  for (const scene of new Set([...scenes, ...watch.down.keys()]))
    if (scene.isLand || scene instanceof Lair) listen(town, watch, scene, now);
}
