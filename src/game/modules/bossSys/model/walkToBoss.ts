import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { fight } from '../../../unit/fight/fight';
import { CELL, goTo } from '../../map/model/goTo';

/** The hero goes to a boss, stops before him, and fights. The place is in cells. */
export function walkToBoss({ x, y }: Point): void {
  const hero = MapManager.curMap?.mainPlayer;
  if (!hero || hero.isDie()) return;
  const place = MapHelper.findNearPos({ x: x * CELL, y: y * CELL }, hero.node);
  if (!place) return;
  goTo(place);
  fight.auto.fightOnArrival();
  if (!hero.isNavMove()) fight.auto.onArrival();
}
