/*
 * Shows gained items as icons that spring out from one point and fly to another. Each play copies
 * the template icon, picks the picture by item id or type, and runs a two-part tween that ends
 * with the copy destroyed. A counter shared by those tweens calls onDone once, after the last one.
 */
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { Component } from '../../../engine/node/Component';
import { fromWorld, type Point } from '../../../engine/node/space';
import { copy } from '../../../engine/prefab/copy';
import { tween } from '../../../engine/tween/Tween';
import { itemIconPath, shownItem } from '../../utils/itemIcon';
import { ResSprite } from './ResSprite';

interface FlyingItem {
  /** 0 for currencies. */
  readonly id: number;
  readonly type: number;
  readonly count: number;
}

const MOST_ICONS = 5;
const BURST_SECONDS = 0.5;
const LAST_SCALE = 0.3;

/** Gained items burst out of a place and fly to where they are kept. */
export class FlyItemAni extends Component {
  /** What each icon is a copy of. */
  ico!: ResSprite;

  protected override onDestroy(): void {
    // Playing takes the template out of the node tree, so it wouldn't be destroyed along with this
    // node.
    this.ico.node.destroy();
  }

  /** Both points are in the world. */
  playItemsFlyAnimation(
    items: readonly FlyingItem[],
    fromPoint: Point,
    toPoint: Point,
    radius = 80,
    duration = 1,
    onDone?: () => void,
  ): void {
    const template = this.ico.node;
    template.detach();
    const start = fromWorld(this.node, fromPoint);
    const end = fromWorld(this.node, toPoint);
    // One entry for each icon: a count of 12 gives 5 icons, a count of 2 gives 2.
    const icons = items.flatMap((item) => Array.from({ length: Math.min(item.count, MOST_ICONS) }, () => item));
    let left = icons.length;
    // Without icons no tween would ever report the end, so it is done at once.
    if (!left) return onDone?.();
    for (const item of icons) {
      const icon = this.node.addChild(copy(template));
      icon.active = true;
      icon.setPosition(start.x, start.y);
      icon.scale = 0;
      const path = iconPath(item);
      if (path) icon.getComponent(ResSprite)?.setSpriteFrame(path);
      const angle = Math.random() * 2 * Math.PI;
      const distance = Math.random() * radius;
      const burst = { x: start.x + Math.cos(angle) * distance, y: start.y + Math.sin(angle) * distance };
      tween(icon)
        .to(BURST_SECONDS, { ...burst, scale: 1 }, 'backOut')
        .to(duration, { ...end, opacity: 0, scale: LAST_SCALE }, 'quartOut')
        .call(() => {
          icon.destroy();
          if (--left === 0) onDone?.();
        })
        .start();
    }
  }
}

/**
 * Null, when no item is found, leaves the copy with the template's picture.
 */
function iconPath({ id, type }: FlyingItem): string | null {
  const item = id > 0 ? CFG_Item.getOrNull(id) : shownItem(type, 0);
  return item && itemIconPath(item, item.showColor);
}
