/*
 * Fills a flag node with one cell per cost, copied from the template in its background, and keeps
 * each cell's number node by item id so that amounts can be rewritten without rebuilding. init
 * makes the cells and has showCost write the amounts, then sizes the nodes a frame later and
 * reports back. showCost reaches only the cells that init has made.
 */
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { Label } from '../../../engine/components/Label';
import { Layout } from '../../../engine/components/Layout';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { copy } from '../../../engine/prefab/copy';
import { framework } from '../../../framework/Framework';
import { ResSprite } from '../../component/pictures/ResSprite';
import { itemIconPath } from '../../utils/itemIcon';

export interface Cost {
  readonly id: number;
  readonly count: number;
}

/**
 * Together with EDGES this gives the height: three costs make 100 * 3 + 220 = 520.
 */
const ROW_HEIGHT = 100;
const EDGES = 220;

/** What it costs to unlock an NPC: a list of items with their numbers. */
export class NpcFlagComponent extends Component {
  /** The numbers, by item. */
  private readonly _itemList = new Map<number, Node>();

  showNode(): void {
    this.node.active = true;
  }
  hideNode(): void {
    this.node.active = false;
  }

  /**
   * May be called again, since the old cells and their map entries go first. The ids should
   * differ, because the map holds one number node per id.
   */
  init(costs: readonly Cost[], onDone?: () => void): void {
    const bg = this.node.getChildByName('bg')!;
    const content = bg.getChildByName('content')!;
    const template = bg.getChildByName('Item')!;
    content.destroyChildren();
    this._itemList.clear();
    for (const { id } of costs) {
      const cell = content.addChild(copy(template));
      cell.active = true;
      const item = CFG_Item.getOrNull(id);
      if (item) cell.find('spIcon')?.getComponent(ResSprite)?.setSpriteFrame(itemIconPath(item));
      const number = cell.find('labNum');
      if (number) this._itemList.set(id, number);
    }
    this.showCost(costs);
    // The cells have their sizes by then.
    framework.timer.frameOnce(1, this, () => {
      // The node can be destroyed during the frame of waiting; onDone isn't called then.
      if (!this.node.isValid) return;
      for (const node of [bg, this.node, content]) node.height = ROW_HEIGHT * costs.length + EDGES;
      content.getComponent(Layout)?.updateLayout();
      onDone?.();
    });
  }

  showCost(costs: readonly Cost[]): void {
    for (const { id, count } of costs) {
      const label = this._itemList.get(id)?.getComponent(Label);
      if (label) label.string = String(count);
    }
  }

  /** The price stays as it was, however much of it is paid. */
  refresh(_paid: readonly Cost[]): void {}
}
