import { Sprite } from '../../../engine/components/Sprite';
import type { Component } from '../../../engine/node/Component';
import { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { stopTweens, tween } from '../../../engine/tween/Tween';
import { ResSprite } from '../../component/pictures/ResSprite';
import { MapManager } from '../../map/MapManager';

const FLY_DURATION = 0.3;
const FADEOUT_DURATION = 0.1;

/** Icons that fly from the ground to the player. The drop itself may be gone before they arrive. */
export class DropObjectFlyPool {
  static readonly instance = new DropObjectFlyPool();
  private readonly free: Node[] = [];
  private readonly flights = new Set<Node>();
  private container: Node | null = null;

  get activeCount(): number {
    return this.flights.size;
  }

  /** `done` is told to the owner, if he is still there. */
  playFly(source: Node, from: Point, to: Point, done: () => void, owner: Component): void {
    const icon = source.getComponentInChildren(ResSprite);
    const node = this.obtainNode();
    const copy = node.getComponent(ResSprite)!;
    copy.clear();
    if (icon) {
      const { width, height, scale } = icon.node;
      copy.setSpriteFrame(icon.getUrl(), icon.getKey()); // loaded anew: the drop may give its own back on the way
      node.setSize(width, height);
      node.scale = scale;
    }
    node.opacity = 255;
    node.setPosition(from.x, from.y);
    node.active = true;
    if (!node.parent) this.getContainer()?.addChild(node);
    this.flights.add(node);
    tween(node)
      .parallel(
        (way) => way.to(FLY_DURATION, { x: to.x, y: to.y }),
        (fade) => fade.delay(FLY_DURATION - FADEOUT_DURATION).to(FADEOUT_DURATION, { opacity: 0 }, 'quartIn'),
      )
      .call(() => {
        this.flights.delete(node);
        this.recycleNode(node);
        if (owner.isValid) done();
      })
      .start();
  }

  /** On the map, so that its camera holds for them. */
  getContainer(): Node | null {
    const layer = MapManager.curMap?.skillTopLayer;
    if (layer?.isValid && !this.container?.isValid) this.container = layer.addChild(new Node('DropObjectFlyPool'));
    return this.container;
  }

  obtainNode(): Node {
    const used = this.free.pop();
    if (used) return used;
    const node = new Node('flyNode');
    node.addComponent(Sprite).size = 'custom';
    node.addComponent(ResSprite);
    return node;
  }
  recycleNode(node: Node): void {
    stopTweens(node);
    node.opacity = 255;
    node.active = false;
    node.detach();
    this.free.push(node);
  }

  /** Before the map goes, and the container with it. */
  clear(): void {
    for (const node of this.flights) this.recycleNode(node);
    this.flights.clear();
    this.container = null; // it would hold the whole map until the next loot flies
  }
}
