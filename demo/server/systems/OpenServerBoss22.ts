import { gameProto } from '#proto';
import { rowsOf, rulesIn } from '../../tables/table';
import { festivals } from '../../tables/town/festivals';
import { LAUNCH_CHEST } from '../../tables/world/monsters';
import { scenes } from '../../tables/world/scenes';
import { openDay } from '../accounts/opening';
import { serverSeconds } from '../clock';
import type { Player } from '../hero/Player';
import { carriedTo } from '../world/Ground';
import { distance } from '../world/Line';
import { KINDS } from '../world/Monster';
import type { Scene } from '../world/Scene';
import { Spot } from '../world/Spot';
import { ALWAYS, system } from './system';

const RULES = rulesIn(festivals, 'CFG_OpenServerBossBase');
const THRESHOLD = rowsOf(scenes, 'CFG_Teleport').find(({ id }) => id === RULES.tp_id)!;

const EVENING = 20;
const LAST_DAY = 7;
const MINUTE = 60_000;
const LASTS = 60 * MINUTE;
const PAUSE = 30 * MINUTE;
/** So long the chest stays when all is over. */
const FAREWELL = MINUTE;
/** Pixels from the chest: where one arrives, and from where one still gets something. */
const ASIDE = 220;
const REACH = 500;

/** Opens by the clock, never by hand. */
class Chest extends Spot {
  override take(): boolean {
    return false;
  }
}

interface Feast {
  readonly chest: Chest;
  readonly end: number;
  /** When the chest opens next. */
  next: number;
}
/** By the forest of each town. */
const feasts = new WeakMap<Scene, Feast>();
const forestOf = ({ actor, server }: Player): Scene => server.world.scene(THRESHOLD.scene_id, actor)!;

function begin(player: Player, lasts: number, pause: number): Feast {
  const now = player.server.world.clock();
  const end = now + lasts;
  const scene = forestOf(player);
  const arrival = carriedTo(THRESHOLD, scene.ground);
  const place = scene.ground.beside(arrival, (spot) => distance(spot, arrival) >= ASIDE);
  const chest = new Chest(KINDS.get(LAUNCH_CHEST)!, place);
  // It opens for the last time at the end, whenever the first hero came.
  const feast: Feast = { chest, end, next: now + (lasts % pause || pause) };
  const leave = (): void => {
    if (!chest.scene) return;
    scene.remove(chest);
    scene.haven = null;
  };
  const open = (at: number): void => {
    if (!chest.scene) return;
    for (const hero of scene.heroes)
      if (hero.wasIn(scene, at) && !hero.isDead && distance(hero.place(at), place) <= REACH)
        hero.player.gain(RULES.show_reward);
    if (at >= end) return;
    feast.next = at + pause;
    scene.later(feast.next, open);
    for (const { player } of scene.heroes) tellTime(player, feast);
  };
  const before = feasts.get(scene)?.chest;
  if (before?.scene) scene.remove(before);
  scene.add(chest);
  scene.haven = { at: place, reach: REACH }; // the boss lives next to it
  scene.later(feast.next, open);
  scene.later(end + FAREWELL, leave);
  feasts.set(scene, feast);
  return feast;
}

/** The one that runs, or else the last one. */
function feastOf(player: Player): Feast | undefined {
  const { world, crossServer } = player.server;
  if (crossServer === null) return;
  const now = world.clock();
  const last = feasts.get(forestOf(player));
  const isTime = !!crossServer && openDay() <= LAST_DAY && new Date(now).getHours() === EVENING;
  return isTime && !(last && now < last.end) ? begin(player, LASTS - (now % LASTS), PAUSE) : last;
}

const secondsAt = ({ server }: Player, ms: number): number =>
  serverSeconds() + Math.round((ms - server.world.clock()) / 1000);
const tellTime = (player: Player, { next }: Feast): void =>
  player.send(gameProto.s_open_server_boss_time_4, { time: secondsAt(player, next) });

/** Whoever hears of him looks through the appointments of the hour: so he hears each hour, also of none. */
function tell(player: Player): void {
  const feast = feastOf(player);
  const open = !!feast && player.server.world.clock() < feast.end;
  player.send(gameProto.s_open_server_boss_2, { open });
  if (!feast) return;
  if (open) tellTime(player, feast);
  else player.send(gameProto.s_open_server_boss_award_3, { time: secondsAt(player, feast.end + FAREWELL) });
}

/** For testers, who can't wait for the evening. */
export function celebrate(player: Player, minutes: number, pauseSeconds: number): void {
  if (minutes <= 0 || pauseSeconds <= 0) return;
  begin(player, minutes * MINUTE, pauseSeconds * 1000);
  tell(player);
}

/** On the evenings of the first days a chest stands where the boss of the forest lives, and gives to all who wait beside it. */
export const openServerBoss22 = system(22, ALWAYS, {}, { enter: tell, hour: tell });
