/*
 * Shows a small living cut-out of the village map. On load it shifts a ground node so that the
 * wanted corner of the map meets the corner of this node, starts loading the tiles, and adds the
 * figures without waiting for them. Tall map objects and figures become siblings under the ground
 * and share one depth rule, so they can overlap correctly. Each frame then drives the walkers
 * through a cycle of walking, striking, pausing and turning.
 */
import { assets } from '../../../../engine/assets/Assets';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { TileMap } from '../../../../engine/components/TileMap';
import { Component } from '../../../../engine/node/Component';
import { Node } from '../../../../engine/node/Node';

const HERO = '1001';
const MONSTERS = ['2001', '2002', '2003', '2004', '2005', '2006'];
/** Pixels a second; the walking animation is made for the hero's 200. */
const SPEED = 60;
/** What the player sees of the village, from its lower left corner. */
const [LEFT, BOTTOM] = [2380, 1500];
const SIZE = 0.85;

interface Walker {
  readonly node: Node;
  readonly figures: readonly Skeleton[];
  direction: number;
  /**
   * Seconds left to walk; below zero it counts through the strike and the pause that follows.
   */
  rest: number;
}

/** A hero and six monsters on a piece of map. They walk to and fro and strike now and then. */
export class GalleryField extends Component {
  private readonly walkers: Walker[] = [];
  private ground!: Node;

  protected override onLoad(): void {
    this.ground = this.node.addChild(new Node('map'));
    // Takes the node's origin to be its centre: at a width of 800 the ground moves to x = -2780,
    // so map x 2380 lands at -400, the left edge.
    this.ground.setPosition(-LEFT - this.node.width / 2, -BOTTOM - this.node.height / 2);
    void this.loadMap();
    this.add([`${HERO}/ske_foot`, `${HERO}/ske`], 0);
    MONSTERS.forEach((name, i) => this.add([`${name}/ske`], i + 1));
  }

  private async loadMap(): Promise<void> {
    const map = await assets.load('map', 'map/tmx_1/1');
    // The node may be gone by the time the map arrives; then the loaded map is given back and
    // nothing is built.
    if (!this.isValid) return assets.release('map', 'map/tmx_1/1');
    const tiles = this.ground.addChild(new Node('tiles'), 0).addComponent(TileMap);
    tiles.data = map;
    for (const { node, objects } of tiles.groupsOf('object_high')) {
      for (const { id, y, properties } of objects) {
        const picture = node.getChildByName(`img${id}`)!;
        // Ordered by the foot of the object, not its picture's origin: the lower it stands, the
        // higher its zIndex. The walkers use the same rule.
        picture.zIndex = -Math.round(y + Number(properties.foot));
        this.ground.addChild(picture);
      }
    }
    // Far below any -y of this map, so the tiles stay behind objects and figures.
    tiles.node.zIndex = -100_000;
  }

  private add(paths: readonly string[], place: number): void {
    const node = this.ground.addChild(new Node(paths[0]));
    // Places 0 to 3 form the upper row, later ones the lower: place 5 stands at (2810, 1680).
    node.setPosition(LEFT + 180 + (place % 4) * 250, BOTTOM + (place < 4 ? 420 : 180));
    // Set once, because walking changes x and never y.
    node.zIndex = -Math.round(node.y);
    const figures = paths.map((path) => {
      const figure = node.addChild(new Node()).addComponent(Skeleton);
      figure.path = `mapThing/model/${path}`;
      figure.animation = 'walk';
      return figure;
    });
    this.walkers.push({ node, figures, direction: place % 2 ? 1 : -1, rest: 1 + place * 0.4 });
  }

  protected override update(dt: number): void {
    for (const walker of this.walkers) {
      walker.rest -= dt;
      walker.node.scaleY = SIZE;
      walker.node.scaleX = walker.direction * SIZE;
      if (walker.rest > 0) walker.node.x += walker.direction * SPEED * dt;
      else if (walker.rest > -1) {
        // Setting exactly -1 makes the strike start once: the next frame falls below -1 and
        // matches no branch until -2. That gives a second's pause, then a turn and 2 seconds of
        // walking, or 120 pixels.
        walker.rest = -1;
        for (const figure of walker.figures)
          if (!figure.play('attack1', false, () => figure.play('walk', true))) figure.play('walk', true);
      } else if (walker.rest < -2) {
        walker.rest = 2;
        walker.direction *= -1;
      }
    }
  }
}
