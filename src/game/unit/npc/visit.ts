import type { Point } from '../../../engine/node/space';
import { MapHelper } from '../../map/MapHelper';
import type { MyPlayer } from '../actor/player/MyPlayer';
import { NpcManager } from './NpcManager';
import { TaskNpc } from './TaskNpc';

/** Pixels between two who talk, beside the half of a broad figure. */
const APART = 90;
/** The visitor stands a little in front, so that neither hides the other. */
const BEFORE = 24;
/** What they hold stands out beside them, and a finger isn't exact. */
const BESIDE = 40;

const people = (): TaskNpc[] =>
  NpcManager.instance
    .getAllTaskNpc()
    .filter((npc): npc is TaskNpc => npc instanceof TaskNpc && npc.node.active && npc.isDressed);

/** Who stands there. Of several, the one in front. */
function personAt({ x, y }: Point): TaskNpc | null {
  const found = people().filter(({ node, width, height }) => {
    const up = y - node.y;
    return Math.abs(x - node.x) <= width / 2 + BESIDE && up >= 0 && up <= height;
  });
  return found.sort((a, b) => a.node.y - b.node.y)[0] ?? null;
}

/** Beside him on the visitor's side, else on the other one or before him; never where somebody else is nearer. */
function placeToTalk({ node: { x, y }, width }: TaskNpc, hero: MyPlayer): Point | null {
  const aside = (hero.node.x < x ? -1 : 1) * (APART + width / 4);
  const places = [
    { x: x + aside, y: y - BEFORE },
    { x: x - aside, y: y - BEFORE },
    { x, y: y - APART },
  ];
  const isHeard = (place: Point): boolean => {
    const distance = Math.hypot(place.x - x, place.y - y);
    return people().every(({ node }) => Math.hypot(place.x - node.x, place.y - node.y) >= distance);
  };
  const free = places.filter((place) => MapHelper.isPassablePoint(place, place, hero));
  return free.find(isHeard) ?? free[0] ?? null;
}

/** Whoever taps a townsperson wants to talk: the hero stops before him, and looks at him. False if nobody stands there. */
export function visit(hero: MyPlayer, tapped: Point): boolean {
  const person = personAt(tapped);
  const place = person && placeToTalk(person, hero);
  if (!place) return false;
  // Under way already, he would tell of his arrival whoever has sent him there.
  hero.stopNavMove();
  hero.navTo(place, (end) => {
    if (!end || !person.node.isValid) return;
    const isNear = Math.hypot(end.x - place.x, end.y - place.y) < APART;
    if (isNear && MapHelper.isPassablePoint(end, place, hero)) hero.movementController.finishAt(place, person.node);
    else hero.lookAtTarget(person.node);
  });
  return true;
}
