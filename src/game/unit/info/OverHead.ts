/*
 * Hangs a bubble on the map's top layer instead of on the speaker, and works out its position
 * through world coordinates in each late update. `hang` is the way in: it sets the place and
 * height that the updates need.
 */
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { fromWorld, toWorld } from '../../../engine/node/space';
import { legibleScale } from '../../camera/legibleScale';
import { MapManager } from '../../map/MapManager';

const ABOVE_NAMES = 1000;
/** Of what is said. */
const LETTERS = 18;

/** What somebody says lies above all names, and goes where he goes. */
export class OverHead extends Component {
  private place!: Node;
  private height = 0;

  /** `place` belongs to the speaker. */
  static hang(bubble: Node, place: Node, height = 0): void {
    const over = bubble.addComponent(OverHead);
    over.place = place;
    over.height = height;
    (MapManager.curMap?.topUILayer ?? place).addChild(bubble).zIndex = ABOVE_NAMES;
    // Puts the bubble in place at once instead of waiting for the next late update.
    over.lateUpdate();
  }

  protected override lateUpdate(): void {
    const { node, place, height } = this;
    // On the map's layer the bubble doesn't go with the speaker's nodes, so it has to remove
    // itself.
    if (!place.isValid) return node.destroy();
    const { x, y } = fromWorld(node.parent!, toWorld(place, { x: 0, y: height }));
    const scale = legibleScale(LETTERS);
    node.scale = scale;
    // Makes up for growth around a centred anchor: at scale 1.5 and height 40 it moves up by 10,
    // and the lower edge stays put.
    node.setPosition(x, y + ((scale - 1) * node.height) / 2);
  }
}
