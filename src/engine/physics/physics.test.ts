/*
 * Runs the physics through whole steps of the stage, and checks which contacts are told and where
 * nodes end up. `Feeler` logs a contact and then calls `react`, which a test replaces to act from
 * within the contact. `told` empties the log, so each check sees only what came since the one
 * before. Stage, physics and log are shared by the tests, so they are reset before each.
 */
import { World } from 'planck';
import { beforeEach, expect, test, vi } from 'vitest';
import { guard } from '../guard';
import { Component } from '../node/Component';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { BoxCollider } from './BoxCollider';
import { CircleCollider } from './CircleCollider';
import type { Collider } from './Collider';
import type { Contact, ContactListener } from './contact';
import { PolygonCollider } from './PolygonCollider';
import { physics } from './physics';
import { RigidBody } from './RigidBody';

const log: string[] = [];
const told = (): string => log.splice(0).join(', ');
let react: (node: Node, contact: Contact, other: Collider) => void;

class Feeler extends Component implements ContactListener {
  onBeginContact(contact: Contact, own: Collider, other: Collider): void {
    log.push(`${own.node.name} ${other.node.name}`);
    react(own.node, contact, other);
  }
}

/** A box of 20 × 20 at x. */
function thing(name: string, x: number, group = 'player', type: RigidBody['type'] = 'dynamic'): Node {
  const node = new Node(name);
  node.group = group;
  node.x = x;
  Object.assign(node.addComponent(BoxCollider), { width: 20, height: 20 });
  node.addComponent(RigidBody).type = type;
  return stage.root.addChild(node);
}

function bullet(x: number): Node {
  const node = thing('bullet', x, 'bullet');
  node.getComponent(BoxCollider)!.sensor = true;
  node.addComponent(Feeler);
  return node;
}

const step = (): void => stage.step(1 / 60);

// The step drops the bodies of the cleared nodes. Groups are read when a body is built, so they
// are set before a test's first step. A pair counts from either side: `player` names the bullets,
// so their own list can be empty.
beforeEach(() => {
  stage.clear();
  step();
  told();
  react = () => {};
  physics.groups = { player: ['player', 'bullet', 'wall'], wall: [], bullet: [] };
});

test('bodies follow their nodes, and a fast one never jumps over its target', () => {
  thing('near', 100);
  thing('far', 500);
  thing('other', 300, 'nobody');
  const shot = bullet(0);
  step();
  expect(told()).toBe('');
  // With a breadth of 20, a way of 700 is walked in 35 parts, so both targets are met. `nobody` is
  // in no list, and gets no filter bits.
  shot.x = 700;
  step();
  expect(told()).toBe('bullet near, bullet far');
  shot.x = 5000; // put there, not flown
  step();
  shot.x = 300;
  step();
  expect(told()).toBe('');
  bullet(60).x = 90;
  step();
  expect(told()).toBe('bullet near');
});

test('a bullet flies on from where it started, also in its first frame', () => {
  class Flight extends Component {
    override update(): void {
      this.node.x += 200;
    }
  }
  thing('target', 100);
  bullet(0).addComponent(Flight);
  // At 200 the bullet is already past the target. It is met only because the way begins at 0,
  // where the body started.
  step();
  expect(told()).toBe('bullet target');
});

test('a hero is never pushed off its path; a special move stops at walls, and only there', () => {
  const hero = thing('hero', 0);
  hero.addComponent(Feeler);
  const body = hero.getComponent(RigidBody)!;
  thing('friend', 50);
  // The two walls meet at y = -5, within the hero's height of -10 to 10, so it runs into both at
  // once.
  thing('wall', 100, 'wall', 'static').y = 5;
  thing('wall', 100, 'wall', 'static').y = -15;
  step();
  hero.x = 95;
  step();
  expect([hero.x, hero.y, told()]).toEqual([95, 0, expect.stringContaining('hero wall')]);

  hero.x = 0;
  // Brings the body back as well: else its way would begin at 95, inside the wall, and nothing
  // would push it.
  step();
  body.blocked = true;
  hero.x = 95;
  step();
  // The walls begin at 90, and half of the hero is 10.
  expect([hero.x, hero.y]).toEqual([expect.closeTo(80, 1), expect.closeTo(0)]);

  const silent = thing('silent', 75);
  step();
  silent.getComponent(RigidBody)!.blocked = true;
  silent.x = 95;
  step();
  expect(silent.x).toBeCloseTo(80, 1);

  hero.x = 0;
  step();
  // The library tells of a new contact before it asks for the push, so this counts from the first
  // touch.
  react = (_hero, contact) => (contact.disabled = true);
  hero.x = 95;
  step();
  step();
  expect(hero.x).toBe(95);
});

test('what a contact ends is told no more; what it makes joins after the step', () => {
  thing('a', 100);
  thing('b', 130);
  const shot = bullet(0);
  step();
  react = (node) => {
    node.destroy();
    bullet(100);
    react = () => {};
  };
  shot.x = 200;
  // The destroyed bullet's body is still carried on over `b`, as bodies leave only at the next
  // rebuild, but contacts of ended components aren't told. The new bullet is built in the next
  // step.
  step();
  expect(told()).toBe('bullet a');
  step();
  expect(told()).toBe('bullet a');
});

test('a listener that throws is reported, and the world goes on', () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  thing('a', 100);
  const shot = bullet(100);
  react = () => {
    throw new Error('oops');
  };
  step();
  // Leaving ends the contact, so coming back begins another, and the listener must be called again
  // in spite of its first error.
  shot.x = 0;
  step();
  shot.x = 100;
  step();
  expect([told(), report.mock.calls.length]).toEqual(['bullet a, bullet a', 2]);
});

test('nothing is computed while nobody moves, and in steps of a sixtieth', () => {
  const work = vi.spyOn(World.prototype, 'step');
  const hero = thing('hero', 0);
  step();
  work.mockClear();
  step();
  expect(work).not.toHaveBeenCalled();
  // Four halves of a step make two: the time saved is 0.5 of a step, too little, then 1. Each time
  // the hero has gone 2 pixels, which is one part.
  for (let i = 0; i < 4; i++) {
    hero.x++;
    stage.step(1 / 120);
  }
  expect(work).toHaveBeenCalledTimes(2);
  hero.getComponent(RigidBody)!.velocityX = 60;
  step();
  expect(hero.x).toBeCloseTo(5);
});

test('shapes, sizes and offsets count as they were when they were applied', () => {
  const target = thing('target', 100);
  target.scale = 2;
  const box = target.getComponent(BoxCollider)!;
  const shot = bullet(65);
  step();
  expect(told()).toBe('');
  // At scale 2 the box covers 80 to 120, and the bullet ends at 75. The offset would move the box
  // to 60, but waits for `apply`.
  box.offsetX = -10;
  step();
  expect(told()).toBe('');
  box.apply();
  step();
  expect(told()).toBe('bullet target');

  box.enabled = false;
  Object.assign(target.addComponent(CircleCollider), { radius: 8 });
  step();
  shot.x = 70;
  step();
  expect(told()).toBe('');
  // The circle's radius is 16 after scaling, so it begins at 84: a bullet at 70 ends at 80, one at
  // 76 ends at 86.
  shot.x = 76;
  step();
  expect(told()).toBe('bullet target');

  target.getComponent(CircleCollider)!.destroy();
  target.scale = 1;
  // The corner at 20, 10 points inwards, so this becomes an outline, and the repeated first corner
  // is dropped.
  const corners = [0, 0, 40, 0, 40, 40, 20, 10, 0, 40, 0, 0];
  target.addComponent(PolygonCollider).points = corners.flatMap((x, i) => (i % 2 ? [] : [{ x, y: corners[i + 1]! }]));
  shot.x = 5000;
  step();
  shot.setPosition(120, 40); // in the notch
  step();
  expect(told()).toBe('');
  shot.y = 15;
  // The notch's tip now lies inside the bullet. Two edges meet there, and still one contact is
  // told.
  step();
  expect(told()).toBe('bullet target');
});
