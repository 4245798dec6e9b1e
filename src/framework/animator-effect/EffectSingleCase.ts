import { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';
import { LoadUtils } from '../assets/LoadUtils';
import { framework } from '../Framework';
import { Logger } from '../log/Logger';
import { Singleton } from '../Singleton';
import { EffectEvent, EffectPlayer } from './EffectPlayer';

/** Where an effect came from. Its prefab is given back when it ends, also if it ends with the unit that it hangs on. */
export class EffectAssetMark extends Component {
  path = '';
  bundle = '';

  protected override onDestroy(): void {
    this.release();
  }

  release(): void {
    if (this.path) LoadUtils.releaseAsset(this.bundle + this.path);
    this.path = '';
  }
}

interface EffectOptions {
  readonly pos?: { readonly x: number; readonly y: number; readonly z?: number } | null;
  readonly angle?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly opacity?: number;
  /** 1 is active. */
  readonly active?: number | boolean;
  /** Plays, after which it ends by itself. Without it, whoever shows the effect has to remove it. */
  readonly loopCount?: number;
  /** Seconds of each play that are left out at its beginning. */
  readonly skipped?: number;
}

/** Makes the effects of fights: hits, buffs, bullets. They are prefabs in the folder `prefix`. */
export class EffectSingleCase extends Singleton {
  static get instance(): EffectSingleCase {
    return EffectSingleCase.getInstance();
  }

  /** The camera of the map lies above this room, and puts its own here. */
  shakeCamera = (_times: number): void => {};

  constructor() {
    super();
    framework.message.on(EffectEvent.Put, this.onHandler, this);
  }

  onHandler(name: string, node: unknown): void {
    if (name === EffectEvent.Put) this.put(node as Node);
  }

  loadAndShow(name: string, parent: Node | null, options: EffectOptions, prefix: string, shake = 0): Promise<Node> {
    Logger.logNet(`名为【${name}】的特效资源开始加载`);
    return this.show(name, parent, options, prefix, shake);
  }

  /** Rejects with null if the parent is gone or there is no such effect. */
  async show(name: string, parent: Node | null, options: EffectOptions, prefix: string, shake = 0): Promise<Node> {
    if (!parent?.isValid) throw null;
    // Each effect counts for itself: many of one kind are on their way at once.
    const node = await new Promise<Node | null>((resolve) => LoadUtils.loadPrefabNode(prefix + name, resolve));
    if (!node) throw null;
    const mark = node.addComponent(EffectAssetMark);
    mark.path = name;
    mark.bundle = prefix;
    node.group = 'player';
    const { loopCount = 0, skipped = 0 } = options;
    if (loopCount > 0) Object.assign(node.addComponent(EffectPlayer), { loopCount, skipped });
    if (shake > 0) this.shakeCamera(shake);
    apply(node, options);
    if (!parent.isValid) {
      this.put(node);
      throw null;
    }
    return parent.addChild(node);
  }

  /** Ends an effect. */
  put(node: Node | null | undefined): void {
    if (!node?.isValid) return;
    const mark = node.getComponent(EffectAssetMark);
    node.destroy();
    mark?.release(); // it may never have been on the map
  }
}

/** 0 leaves the value of the prefab, except for `active`. */
function apply(node: Node, { pos, angle, scaleX, scaleY, opacity, active }: EffectOptions): void {
  if (pos) node.setPosition(pos.x, pos.y, pos.z);
  if (angle) node.angle = angle;
  if (scaleX) node.scaleX = scaleX;
  if (scaleY) node.scaleY = scaleY;
  if (opacity) node.opacity = opacity;
  if (active !== undefined) node.active = Number(active) === 1;
}
