import { type Body, Settings, type Contact as Touching, World } from 'planck';
import { guard } from '../guard';
import { frame } from '../node/frame';
import type { Node } from '../node/Node';
import { fromWorld, type Point, toParent } from '../node/space';
import type { Collider } from './Collider';
import type { Contact, ContactListener } from './contact';
import type { RigidBody } from './RigidBody';

const STEP = 1 / 60;
/** A step comes this much too early rather than a frame too late: frames are never exactly as long. */
const SLACK = 0.1;
/** Whoever moves farther in a frame has been put there, and touches nothing on the way. */
const FARTHEST_WALK = 800;
/** Even the smallest bullet needs no shorter steps. Blocked bodies take them, so that they barely enter a wall. */
const LEAST_BREADTH = 4;

// The library thinks in metres. With room for a few pixels, a walking unit isn't sorted in anew in every frame.
Settings.aabbExtension = 10;

/** A body in the world of the physics. */
interface Solid {
  readonly owner: RigidBody;
  readonly body: Body;
  readonly breadth: number;
  /** Where the node was when the physics last looked, in the world. */
  x: number;
  y: number;
  angle: number;
  /** How far it has gone since then. */
  wayX: number;
  wayY: number;
  /** In how many parts it goes there. */
  parts: number;
  /** How far walls have pushed it back on this way, and in the present part of it. */
  pushX: number;
  pushY: number;
  backX: number;
  backY: number;
}

/** The part of the library that finds new pairs. Without it, each contact would begin a step late. */
interface PairFinder {
  findNewContacts(): void;
}

const place = { x: 0, y: 0, angle: 0 };

/** Where a node lies in the world, in `place`: this runs for each body and frame. */
function locate(node: Node): void {
  place.x = place.y = place.angle = 0;
  for (let up: Node | null = node; up; up = up.parent) {
    toParent(up, place);
    place.angle += up.angle;
  }
}

/**
 * Finds out which colliders touch. It moves no node by itself, except for bodies with a velocity and blocked ones that
 * run into a wall. Pixels are its unit of length.
 */
class Physics {
  private readonly world = new World({ allowSleep: false });
  private readonly solids = new Map<RigidBody, Solid>();
  /** Bodies to be built anew before the next step, with the place where they began. */
  private readonly changed = new Map<RigidBody, Point | null>();
  private readonly contacts = new Map<Touching, Contact>();
  private readonly moved: Solid[] = [];
  private saved = 0;
  private pairs: Readonly<Record<string, readonly string[]>> = { default: ['default'] };

  constructor() {
    this.world.on('begin-contact', (touching) => this.begin(touching));
    this.world.on('end-contact', (touching) => this.contacts.delete(touching));
    this.world.on('pre-solve', (touching) => this.block(touching));
  }

  /** Names of groups, each with those that it touches. A pair needs to be named once. Valid for bodies applied later. */
  set groups(pairs: Readonly<Record<string, readonly string[]>>) {
    this.pairs = pairs;
  }

  /** A body came, went or changed. With `starts`, its way begins where it is now. */
  refresh(body: RigidBody, starts = false): void {
    if (starts) locate(body.node);
    const from = starts ? { x: place.x, y: place.y } : (this.changed.get(body) ?? null);
    this.changed.set(body, from);
  }

  /** For testers. */
  *bodies(): Iterable<Body> {
    for (const { body } of this.solids.values()) yield body;
  }

  update(dt: number): void {
    this.saved += dt;
    const steps = Math.floor(this.saved / STEP + SLACK);
    if (!steps) return;
    this.saved -= steps * STEP;

    const isChanged = this.changed.size > 0;
    if (isChanged) this.rebuild();
    this.moved.length = 0;
    for (const solid of this.solids.values()) if (hasMoved(solid, steps * STEP)) this.moved.push(solid);
    if (isChanged || this.moved.length) this.walk();
  }

  private rebuild(): void {
    for (const [owner, from] of this.changed) {
      const old = this.solids.get(owner);
      if (old) this.world.destroyBody(old.body);
      this.solids.delete(owner);
      if (owner.life.enabled) this.solids.set(owner, this.build(owner, old ?? from));
    }
    this.changed.clear();
  }

  private build(owner: RigidBody, from: Point | null): Solid {
    const { node, colliders } = owner;
    locate(node);
    const { x, y } = from ?? place;
    const { angle } = place;
    const body = this.world.createBody({ type: owner.type, position: { x, y }, angle: (angle * Math.PI) / 180 });
    let scaleX = 1;
    let scaleY = 1;
    for (let up: Node | null = node; up; up = up.parent) {
      scaleX *= up.scaleX;
      scaleY *= up.scaleY;
    }
    const names = Object.keys(this.pairs);
    const touches = (a: string, b: string): boolean => !!(this.pairs[a]?.includes(b) || this.pairs[b]?.includes(a));
    for (const collider of colliders)
      body.createFixture({
        shape: collider.makeShape(scaleX, scaleY),
        isSensor: collider.sensor,
        filterCategoryBits: names.includes(node.group) ? 1 << names.indexOf(node.group) : 0,
        filterMaskBits: names.reduce((bits, name, i) => (touches(node.group, name) ? bits | (1 << i) : bits), 0),
        userData: collider,
      });
    const narrowest = Math.min(...colliders.map(({ breadth }) => breadth));
    const breadth = Math.max(LEAST_BREADTH, narrowest * Math.min(Math.abs(scaleX), Math.abs(scaleY)));
    const still = { wayX: 0, wayY: 0, parts: 1, pushX: 0, pushY: 0, backX: 0, backY: 0 };
    const solid: Solid = { owner, body, breadth, x, y, angle, ...still };
    body.setUserData(solid);
    // Crowds overlap all the time: pairs in which nobody listens aren't worth a look.
    const isLibraryWilling = body.shouldCollide.bind(body);
    body.shouldCollide = (other) =>
      isLibraryWilling(other) && (isInterested(solid) || isInterested(other.getUserData() as Solid));
    return solid;
  }

  /** Moves the bodies to their nodes in steps so short that none jumps over another. */
  private walk(): void {
    const { moved, world } = this;
    let most = 1;
    for (const solid of moved) {
      const way = Math.hypot(solid.wayX, solid.wayY);
      if (way > FARTHEST_WALK) {
        solid.x += solid.wayX;
        solid.y += solid.wayY;
        solid.wayX = solid.wayY = 0;
      }
      const longest = solid.owner.blocked ? LEAST_BREADTH : solid.breadth;
      solid.parts = way > FARTHEST_WALK ? 1 : Math.max(1, Math.ceil(way / longest));
      most = Math.max(most, solid.parts);
    }
    for (let part = 1; part <= most; part++) {
      for (const solid of moved) if (part <= solid.parts) carry(solid, part / solid.parts);
      (world as unknown as PairFinder).findNewContacts();
      world.step(0);
      for (const solid of moved) {
        if (part > solid.parts) continue;
        solid.pushX += solid.backX;
        solid.pushY += solid.backY;
      }
    }
    for (const solid of moved) arrive(solid);
  }

  private begin(touching: Touching): void {
    const a = touching.getFixtureA().getUserData() as Collider;
    const b = touching.getFixtureB().getUserData() as Collider;
    const known = this.findOther(touching);
    const contact = known ?? { disabled: false };
    this.contacts.set(touching, contact);
    if (known) return;
    tell(contact, a, b);
    tell(contact, b, a);
  }

  /** An outline touches with each of its edges, and the two colliders still have one contact. */
  private findOther(touching: Touching): Contact | null {
    const a = touching.getFixtureA();
    const b = touching.getFixtureB();
    for (let edge = a.getBody().getContactList(); edge; edge = edge.next ?? null) {
      const other = edge.contact;
      if (other !== touching && other.isTouching() && other.getFixtureA() === a && other.getFixtureB() === b)
        return this.contacts.get(other) ?? null;
    }
    return null;
  }

  /** Two solid shapes lie in one another. */
  private block(touching: Touching): void {
    const a = touching.getFixtureA();
    const b = touching.getFixtureB();
    if (this.contacts.get(touching)?.disabled || !areLive(a.getUserData() as Collider, b.getUserData() as Collider))
      return;
    pushOut(a.getBody(), b.getBody(), touching, -1);
    pushOut(b.getBody(), a.getBody(), touching, 1);
  }
}

const areLive = (a: Collider, b: Collider): boolean =>
  a.life.enabled && b.life.enabled && !!a.body?.life.enabled && !!b.body?.life.enabled;

const isInterested = ({ owner }: Solid): boolean =>
  owner.blocked || (owner.reports && owner.node.components.some((component) => 'onBeginContact' in component));

/** The first listener may have ended one of the two: then the others aren't told. */
function tell(contact: Contact, own: Collider, other: Collider): void {
  if (!own.body?.reports) return;
  for (const component of [...own.node.components]) {
    const listener = component as Partial<ContactListener>;
    if (!listener.onBeginContact || !component.life.enabled || !areLive(own, other)) continue;
    guard.run(`${component.constructor.name}.onBeginContact`, () => listener.onBeginContact!(contact, own, other));
  }
}

function hasMoved(solid: Solid, seconds: number): boolean {
  const { node, velocityX, velocityY } = solid.owner;
  if (velocityX) node.x += velocityX * seconds;
  if (velocityY) node.y += velocityY * seconds;
  locate(node);
  solid.wayX = place.x - solid.x;
  solid.wayY = place.y - solid.y;
  const hasTurned = solid.angle !== place.angle;
  solid.angle = place.angle;
  return hasTurned || solid.wayX !== 0 || solid.wayY !== 0;
}

/** To a share of its way. */
function carry(solid: Solid, share: number): void {
  const { body, x, y, wayX, wayY, pushX, pushY, angle } = solid;
  body.setTransform({ x: x + wayX * share + pushX, y: y + wayY * share + pushY }, (angle * Math.PI) / 180);
  solid.backX = solid.backY = 0;
}

/** Adds what is missing to get a blocked body out of a wall. Walls side by side push once. */
function pushOut(body: Body, wall: Body, touching: Touching, side: 1 | -1): void {
  const solid = body.getUserData() as Solid;
  if (!solid.owner.blocked || !wall.isStatic()) return;
  const manifold = touching.getWorldManifold(null);
  if (!manifold) return;
  const x = manifold.normal.x * side;
  const y = manifold.normal.y * side;
  if (x * solid.wayX + y * solid.wayY >= 0) return; // the seam between two walls, or a wall that it is leaving
  const depth = -Math.min(...manifold.separations.slice(0, manifold.pointCount));
  const missing = depth - (solid.backX * x + solid.backY * y);
  if (missing <= 0) return;
  solid.backX += x * missing;
  solid.backY += y * missing;
}

/** The end of a way. If a wall stood in it, the node is moved, unless a listener has put it elsewhere meanwhile. */
function arrive(solid: Solid): void {
  const { node } = solid.owner;
  solid.x += solid.wayX;
  solid.y += solid.wayY;
  if (!solid.pushX && !solid.pushY) return;
  locate(node);
  if (node.parent && place.x === solid.x && place.y === solid.y) {
    solid.x += solid.pushX;
    solid.y += solid.pushY;
    const { x, y } = fromWorld(node.parent, solid);
    node.setPosition(x, y);
    locate(node);
    solid.x = place.x; // rounded on the way: it would seem to have moved
    solid.y = place.y;
  }
  solid.pushX = solid.pushY = 0;
}

export const physics = new Physics();

frame.systems.physics = (dt) => physics.update(dt);
