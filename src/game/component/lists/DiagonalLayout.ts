/*
 * Moves the children of a node round a tilted ellipse, with size, opacity and stacking that follow
 * from how near each one is. `initLayout` gives each child a fixed angle; `update` adds to one
 * shared angle, and `place` works out everything visible from the sum of the two. Children that
 * are added or removed later count only after another `initLayout`.
 */
import type { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { listen, type Touch } from '../../../engine/touch/listen';
import { Logger } from '../../../framework/log/Logger';
import { BComponent } from '../base/BComponent';

interface ChildInfo {
  readonly node: Node;
  /** Degrees. */
  readonly baseAngle: number;
  data: unknown;
  depth: number;
}

interface Updatable extends Component {
  updateData?(data: unknown): void;
}

const RADIANS = Math.PI / 180;
const limit = (value: number): number => Math.min(1, Math.max(0, value));

/** Its children ride on a tilted ring that turns. Those in front are larger, brighter and above the others. */
export class DiagonalLayout extends BComponent {
  TILT_ANGLE = 15;
  /** Opacity at the back, from 0 to 1. */
  MIN_BRIGHTNESS = 0.3;
  MIN_SCALE = 0.8;
  MAX_SCALE = 1;
  /** Degrees a frame. */
  rotationSpeed = 0.5;
  autoRotate = true;
  /** Half axes of the ring, for a node without a size. */
  radiusXOverride = 200;
  radiusYOverride = 120;
  private currentAngle = 0;
  private isRunning = false;
  private childrenInfo: ChildInfo[] = [];
  /** The same, from back to front. It hardly changes from frame to frame. */
  private order: ChildInfo[] = [];

  protected override onLoad(): void {
    this.initLayout();
  }

  protected override onEnable(): void {
    if (this.autoRotate) this.startRotation();
  }

  protected override update(): void {
    if (!this.isRunning) return;
    // The remainder keeps the angle small however long the ring turns. At 0.5 a frame, a round
    // takes 720 frames.
    this.currentAngle = (this.currentAngle + this.rotationSpeed) % 360;
    this.place();
  }

  protected override onDisable(): void {
    this.stopRotation();
  }

  startRotation(): void {
    this.isRunning = true;
  }

  stopRotation(): void {
    this.isRunning = false;
  }

  setScaleRange(min: number, max: number): void {
    // The lower bound wins: (1.2, 1) gives 1.2 for both.
    this.MIN_SCALE = Math.max(0, min);
    this.MAX_SCALE = Math.max(this.MIN_SCALE, max);
    this.place();
  }

  /** Gives each child its entry. */
  updateData(list: readonly unknown[] | null): void {
    if (!list?.length) return Logger.log('updateData: 数据数组为空');
    if (!this.childrenInfo.length) this.initLayout();
    // Entries beyond the last child are dropped, and children beyond the last entry keep what they
    // had.
    this.childrenInfo.slice(0, list.length).forEach((info, i) => {
      info.data = list[i];
      const cell = (info.node.components as Updatable[]).find((component) => 'updateData' in component);
      cell?.updateData?.(info.data);
    });
  }

  /** Spreads the present children over the ring. */
  initLayout(): void {
    const { children } = this.node;
    if (!children.length) return;
    // Entries are remembered by node, so a child that is still there keeps its own even if its
    // place among the children has changed.
    const before = new Map(this.childrenInfo.map(({ node, data }) => [node, data]));
    this.childrenInfo = children.map((node, i) => {
      node.setAnchor(0.5, 0.5);
      listen(node, 'end', stopTouch);
      return { node, baseAngle: (i * 360) / children.length, data: before.get(node), depth: 0 };
    });
    this.order = [...this.childrenInfo];
    this.place();
  }

  private place(): void {
    const { node, TILT_ANGLE, MIN_BRIGHTNESS, MIN_SCALE, MAX_SCALE } = this;
    const radiusX = node.width / 2 || this.radiusXOverride;
    const radiusY = node.height / 2 || this.radiusYOverride;
    const cos = Math.cos(TILT_ANGLE * RADIANS);
    const sin = Math.sin(TILT_ANGLE * RADIANS);
    for (const info of this.childrenInfo) {
      const angle = (info.baseAngle + this.currentAngle) * RADIANS;
      const along = Math.cos(angle) * radiusX;
      const up = Math.sin(angle) * radiusY;
      const x = along * cos - up * sin;
      const y = along * sin + up * cos;
      // 1 at the front, where y is lowest, and 0 at the back. The tilt can carry y a little past
      // `radiusY`, hence the limit. At y = 0 it is 0.5: with the default values a scale of 0.9 and
      // an opacity of 165.
      const nearness = limit((radiusY - y) / (2 * radiusY));
      info.node.setPosition(x, y);
      info.node.angle = TILT_ANGLE;
      info.node.scale = MIN_SCALE + nearness * (MAX_SCALE - MIN_SCALE);
      info.node.opacity = Math.floor(255 * limit(MIN_BRIGHTNESS + nearness * (1 - MIN_BRIGHTNESS)));
      // The back half gets 0 to 300 and the front half 500 to 1000, so nothing at the back can
      // cover the front. In front, the child nearest to the middle is on top: x = 50 with a radius
      // of 200 gives 875.
      info.depth =
        y > 0
          ? Math.floor(300 * Math.max(0, 1 - y / radiusY))
          : Math.floor(500 + 500 * Math.max(0, 1 - Math.abs(x) / radiusX));
    }
    this.order.sort((a, b) => a.depth - b.depth);
    // Only the rank becomes the zIndex. The sort is stable and starts from the last order, so
    // children of equal depth don't swap places.
    this.order.forEach((info, i) => {
      info.node.zIndex = i;
    });
  }
}

/** What lies behind the ring isn't touched through it. */
function stopTouch(touch: Touch): void {
  touch.stopped = true;
}
