import type { Node } from '../../engine/node/Node';
import { type Box, type Point, worldBox } from '../../engine/node/space';

const GREY = 0xff;
const FAR_AWAY = -10000;

/** Where hidden nodes were. */
const places = new WeakMap<Node, Point>();

export interface GreyOptions {
  /** Also children that are hidden. */
  readonly includeInactive?: boolean;
}

export class CommonUtils {
  /**
   * The look of what is locked or disabled, for everything that a node shows. Children that are hidden keep their colours
   * unless `includeInactive` is set. Back to colours go all of them: some may have been hidden meanwhile.
   */
  static setNodeSpriteGray(
    node: Node | null | undefined,
    grey: boolean,
    { includeInactive = false }: GreyOptions = {},
  ): void {
    if (!node?.isValid || !(node.active || includeInactive)) return;
    const { view } = node;
    const level = grey ? GREY : 0;
    if ((view.effect & GREY) !== level) {
      view.effect = (view.effect & ~GREY) | level;
      view.changed();
    }
    for (const child of node.children)
      CommonUtils.setNodeSpriteGray(child, grey, { includeInactive: includeInactive || !grey });
  }

  /** The node itself counts, too. */
  static seekNodeByName(root: Node | null | undefined, name: string): Node | null {
    if (!root || root.name === name) return root ?? null;
    for (const child of root.children) {
      const found = CommonUtils.seekNodeByName(child, name);
      if (found) return found;
    }
    return null;
  }

  /** Nothing below a node that was found is looked at. */
  static seekNodeArrByName(root: Node | null | undefined, name: string): Node[] {
    if (!root) return [];
    return root.name === name ? [root] : root.children.flatMap((child) => CommonUtils.seekNodeArrByName(child, name));
  }

  static getRectToWorld(node: Node): Box {
    return worldBox(node);
  }

  /** Hides a node without disabling it. It also leaves the screen, so that nobody touches it. */
  static setNodeOpacity(node: Node | null | undefined, visible: boolean): void {
    if (!node?.isValid) return;
    node.opacity = visible ? 255 : 0;
    const place = places.get(node);
    if (visible) {
      if (place) node.setPosition(place.x, place.y);
      places.delete(node);
    } else if (!place) {
      places.set(node, { x: node.x, y: node.y });
      node.setPosition(FAR_AWAY, FAR_AWAY);
    }
  }

  static getRecursiveName(node: Node): string {
    return node.parent ? `${CommonUtils.getRecursiveName(node.parent)}->${node.name}` : 'root';
  }
}
