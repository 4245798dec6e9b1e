import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';
import { Node } from '../../../../engine/node/Node';

const HERO = '1001';
const MONSTERS = ['2001', '2002', '2003', '2004', '2005', '2006'];
const SPEED = 60;

/** A hero and six monsters that walk to and fro and strike now and then: the animations of the units at a glance. */
export class GalleryField extends Component {
  private walkers: { readonly node: Node; readonly figures: readonly Skeleton[]; direction: number; rest: number }[] =
    [];

  protected override onLoad(): void {
    this.add([`${HERO}/ske_foot`, `${HERO}/ske`], 0);
    MONSTERS.forEach((name, i) => this.add([`${name}/ske`], i + 1));
  }

  private add(paths: readonly string[], place: number): void {
    const node = this.node.addChild(new Node(paths[0]));
    const { width, height } = this.node;
    node.setPosition(((place % 4) + 0.5) * (width / 4) - width / 2, height * (place < 4 ? 0.05 : -0.4));
    node.zIndex = -Math.round(node.y);
    node.scale = 0.8;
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
      if (walker.rest > 0) {
        walker.node.x += walker.direction * SPEED * dt;
        walker.node.scaleX = walker.direction * 0.8;
      } else if (walker.rest > -1) {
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
