/*
 * Checks how a cast's light and a body's opacity change as the list of other players on a mocked
 * map grows and shrinks around a hero at the origin.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { Node } from '../../../engine/node/Node';
import { UserController } from '../../control/UserController';
import { MapManager } from '../../map/MapManager';
import type { Unit } from '../base/Unit';
import { VoHero } from '../VoHero';
import { lightOf, lookThrough } from './crowd';

const heroAt = (x: number, y: number, isOwn = false): Unit => {
  const node = new Node();
  node.setPosition(x, y);
  const unit = {
    ...{ node, body: new Node(), data: new VoHero() },
    ...{ isMainPlayer: () => isOwn, isMonster: () => false, isValidUnit: () => true, getBodyHeight: () => 150 },
    // Measured from where the unit was built, to where the other stands now: moving the hero's
    // node would not change it.
    getDistance: (other: Unit) => Math.hypot(other.node.x - x, other.node.y - y),
  };
  return unit as unknown as Unit;
};

test('the more fight beside the hero, the paler is what they do, and he is seen through those before him', () => {
  App.register({ UserController: () => UserController.getInstance() });
  const hero = heroAt(0, 0, true);
  const [before, behind, aside, far] = [heroAt(20, -60), heroAt(20, 60), heroAt(200, -60), heroAt(2000, 0)];
  // The mocked map hands out this same array, so a later push or splice changes the crowd.
  const others: Unit[] = [before, far];
  vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ mainPlayer: hero, otherPlayerList: others } as never);
  const seen = (): number[] => {
    lookThrough(hero);
    return [before, behind, aside].map(({ body }) => body!.opacity);
  };
  expect([lightOf(before), seen()]).toEqual([1, [255, 255, 255]]);
  others.push(behind, aside, heroAt(-200, 0));
  // Four are within 500 pixels: 2 / 4 = 0.5. Only the first is less than 70 aside and 0 to 150
  // below.
  expect([lightOf(before), lightOf(hero), seen()]).toEqual([0.5, 1, [90, 255, 255]]);
  before.node.setPosition(2000, -60); // he has leapt away
  expect(seen()[0]).toBe(255);
  before.node.setPosition(20, -60);
  // One is left near, so there is no crowd, though he stands before the hero again.
  others.splice(1);
  expect(seen()[0]).toBe(255);
});
