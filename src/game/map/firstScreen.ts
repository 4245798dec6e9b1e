import type { Component } from '../../engine/node/Component';
import type { Point } from '../../engine/node/space';
import { CameraController } from '../camera/CameraController';
import { NpcManager } from '../unit/npc/NpcManager';
import { TaskNpc } from '../unit/npc/TaskNpc';
import { MapManager } from './MapManager';
import { QuadtreeManager } from './quadtree/QuadtreeManager';

const LOOK_SECONDS = 0.05;
/** A figure that can't be had keeps nobody out of the game for longer. */
const PATIENCE_MS = 12_000;

function isPeopled(): boolean {
  const map = MapManager.curMap;
  const camera = CameraController.instance;
  if (!map?.data || !camera || !QuadtreeManager.instance.hasShown(camera.view)) return false;
  const isSeen = (place: Point): boolean => camera.shows(place);
  const isThere = (id: number): boolean => {
    const person = NpcManager.instance.getTaskNpc(id);
    return person instanceof TaskNpc && person.isDressed;
  };
  const people = map.data.listOf('task').filter(({ id }) => NpcManager.instance.isActiveTaskNpc(id));
  return people.every((place) => !isSeen(place) || isThere(place.id)) && !map.awaits(isSeen);
}

/**
 * A cover opens when whoever stands on the first screen can be seen: no name over an empty shadow, and no town without
 * houses.
 */
export function awaitPeople(cover: Component, open: () => void): void {
  const end = Date.now() + PATIENCE_MS;
  const look = (): void => {
    if (!isPeopled() && Date.now() < end) return;
    cover.unschedule(look);
    open();
  };
  cover.schedule(look, LOOK_SECONDS);
}
