import { App } from '../App';
import { ViewId } from '../config/ViewConst';
import type { Component } from '../engine/node/Component';
import type { Node } from '../engine/node/Node';
import { stage } from '../engine/node/Stage';
import type { Point } from '../engine/node/space';
import { windowSize } from '../engine/node/windowSize';
import { Logger } from '../framework/log/Logger';
import { PlatFormUtils } from '../platform/PlatFormUtils';
import { GameManager } from './GameManager';
import { checkIsEnough, isEnough } from './global/costs';
import type { ItemAmount } from './global/ItemRecord';
import { mergeSameItem, parseItem, parseItems } from './global/items';
import { showItemTips } from './global/itemTips';
import { showMsgBox } from './global/showMsgBox';

export { TIPS_TYPE } from './global/costs';

/** Icons that fly to where the items have gone. */
interface FlyItems extends Component {
  playItemsFlyAnimation(
    items: readonly ItemAmount[],
    from: Point,
    to: Point,
    radius: number,
    duration: number,
    onDone: () => void,
  ): void;
}

const FLY_RADIUS = 50;
const FLY_SECONDS = 1;

/** What many features do in the same way: read rewards, check costs, show tips and questions. */
export class GlobalFunc {
  /** Left free at the sides of a screen with a notch. */
  static readonly BOARD_OFFSET = 80;
  /** Borders above this, in pixels of the screen, mean that there is a notch. */
  static readonly NOTCH_THRESHOLD = 20;

  static readonly parseItem = parseItem;
  static readonly parseItems = parseItems;
  static readonly mergeSameItem = mergeSameItem;
  static readonly isEnough = isEnough;
  static readonly checkIsEnough = checkIsEnough;
  static readonly showItemTips = showItemTips;
  static readonly showMsgBox = showMsgBox;

  /** Gained items fly to where they are kept. Both points are in the world. */
  static createFlyItemAni(items: readonly ItemAmount[], fromWorld: Point, toWorld: Point): void {
    const parent = App.gameScene?.tipsContiner;
    if (!parent) return;
    const node = GameManager.instance?.otherMgr.getFlyItemPrefab();
    const icons = node?.components.find((one): one is FlyItems => 'playItemsFlyAnimation' in one);
    if (!icons) return;
    parent.addChild(icons.node);
    icons.playItemsFlyAnimation(items, fromWorld, toWorld, FLY_RADIUS, FLY_SECONDS, () => {
      Logger.log('动画完成！');
      icons.node.destroy();
    });
  }

  /** What the tutorial points at: a node of an open view, named as in `ViewId`, else of the whole scene. */
  static findTargetNode(viewName: string, nodeName: string): Node | null {
    const id = Object.hasOwn(ViewId, viewName) ? ViewId[viewName as keyof typeof ViewId] : '';
    const root = App.ViewManager.hasView(id)?.node ?? stage.root.find('Canvas');
    return root?.find(nodeName) ?? null;
  }

  static restartGame(): void {
    App.SdkManger.getSdkBase()?.restartGame();
  }

  /** Spreads players over the ports from `min` up to the one before `max`. */
  static randomPort(min: number, max: number, exclude = 0): number {
    const range = max - min;
    let port = min;
    if (max && range > 1) {
      let time = Date.now();
      do port = min + (time++ % range);
      while (exclude > 0 && port === exclude);
    }
    Logger.log(`使用端口:${port}`);
    return port;
  }

  static isNotchScreen(): boolean {
    const isPhone = [PlatFormUtils.isAndroidPlatform, PlatFormUtils.isIOSPlatform, PlatFormUtils.isWxPlatform];
    if (!isPhone.some((is) => is()) || App.SdkManger.getSdkBase()?.isDeviceEmulate()) return false;
    const { safeArea, scale } = windowSize;
    return Math.max(safeArea.left, safeArea.right) * scale > GlobalFunc.NOTCH_THRESHOLD;
  }
}
