/*
 * Sets up the same 500 moving pictures twice: as bullets of the game with units in their way, and
 * as bare Pixi sprites. Both sides take start places and headings from the same tables, and both
 * give back a step function for the caller to time. The game's side also puts its layer on the
 * shared stage and replaces the current map.
 */
import { Container, Sprite as Picture, type Texture } from 'pixi.js';
import { UnitType } from '../src/config/GameDefine';
import { Sprite } from '../src/engine/components/Sprite';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import type { Frame } from '../src/engine/parts/Frame';
import { MapManager } from '../src/game/map/MapManager';
import { Bullet } from '../src/game/modules/fight/bullet/Bullet';
import { BulletComp } from '../src/game/modules/fight/bullet/BulletComp';
import { BulletFlights } from '../src/game/modules/fight/bullet/BulletFlights';
import { BulletManager } from '../src/game/modules/fight/bullet/BulletManager';
import { BulletDisappear } from '../src/game/modules/fight/bullet/BulletType';
import { Unit } from '../src/game/unit/base/Unit';
import { VoHero } from '../src/game/unit/VoHero';
import { registerAll } from '../src/registerAll';

const BULLETS = 500;
/** In their way. All are heroes in peace: the bullets touch them, and fly on. */
const UNITS = 30;
/**
 * The bullets vanish by distance, so a huge one keeps all 500 flying throughout a run.
 */
const FARTHEST = 1e9;

/**
 * A grid of 25 columns and 20 rows; bullet 27 starts at (140, 94).
 */
const placeOf = (i: number) => ({ x: 40 + (i % 25) * 50, y: 60 + Math.floor(i / 25) * 34 });
/**
 * Unit vectors at an angle of i radians, which spreads the bullets in all directions.
 */
const headings = Array.from({ length: BULLETS }, (_, i) => ({ x: Math.cos(i), y: Math.sin(i) }));

/** Bullets under way, on the game's stage. */
export function ownBullets(icons: readonly Frame[]): () => void {
  registerAll();
  const layer = stage.root.addChild(new Node('units'));
  const entityMap = new Map<string, Unit>();
  // Six columns and five rows, across the area where the bullets start.
  for (let i = 0; i < UNITS; i++) {
    const unit = new Unit();
    unit.data = Object.assign(new VoHero(), { unitType: UnitType.Hero, handler: String(i + 1) });
    const node = new Node();
    node.join(unit);
    node.setPosition(100 + (i % 6) * 200, 100 + Math.floor(i / 6) * 130);
    unit.skin = new Node();
    unit.skin.setSize(60, 100);
    entityMap.set(unit.data.handler, unit);
  }
  // Bracket access gets past the member's visibility. This map offers just the entities and their
  // lookup by handle, so code that asks it for more would fail.
  MapManager['current'] = { entityMap, getEntityByHandle: (key: string) => entityMap.get(key) } as never;
  const [caster] = entityMap.values();
  for (let i = 0; i < BULLETS; i++) {
    const bullet = Bullet.create();
    const start = placeOf(i);
    // Sets the start point as well as the current x and y.
    Object.assign(bullet, { start, ...start, speed: 2 });
    // Copies the numbers into the bullet's own heading, so the shared table is not tied to it.
    Object.assign(bullet.heading, headings[i]);
    Object.assign(bullet.voBullet, { distance: FARTHEST, vanishType: BulletDisappear.Distance });
    bullet.casting.caster = caster!;
    BulletManager.instance.addBullet(bullet);
    const node = layer.addChild(new Node());
    // Needs at least one icon, as the index is taken modulo their number.
    node.addComponent(Sprite).frame = icons[i % icons.length]!;
    const flight = node.addComponent(BulletComp);
    // Bullet and component point at each other before the flight joins those of its layer.
    flight.bullet = bullet;
    bullet.bulletComp = flight;
    BulletFlights.of(layer).add(flight);
  }
  return () => stage.step(1 / 60);
}

/** The same pictures on the same ways. */
export function plainBullets(textures: readonly Texture[]): { root: Container; step(): void } {
  const root = new Container();
  const pictures = Array.from({ length: BULLETS }, (_, i) => {
    const { x, y } = placeOf(i);
    return root.addChild(new Picture({ texture: textures[i % textures.length]!, x, y, anchor: 0.5, rotation: i }));
  });
  // Moves each picture by one unit along its heading; its rotation of i radians is that same
  // angle.
  const step = (): void =>
    pictures.forEach((picture, i) => {
      const { x, y } = headings[i]!;
      picture.x += x;
      picture.y += y;
    });
  return { root, step };
}
