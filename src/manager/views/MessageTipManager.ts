import { App, type MessageTip } from '../../App';
import { ViewId } from '../../config/ViewConst';
import type { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';
import { windowSize } from '../../engine/node/windowSize';
import type { Markup } from '../../engine/parts/markup';
import { tween } from '../../engine/tween/Tween';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { freePlace, thingsInSight, viewsInSight } from './freePlace';

/** What stands on the root of a tip's prefab. */
interface TipCell extends Component {
  showTip(text: Markup, isRich: boolean, showTime: number, path: string): void;
  /** Takes the tip off the screen. */
  clear(): void;
  /** The same, in the middle of its animation. */
  forceClear(): void;
}

interface ShownTip {
  readonly cell: TipCell;
  readonly node: Node;
  /** Wall clock. */
  readonly since: number;
  readonly showTime: number;
}

const TURN_MS = 300;
/** Share of its time. A newer tip takes the place of one that stood so long; a younger one ends by itself. */
const READ = 0.7;
const LOW = 100;
const HIGH = 200;

/** Short messages that float up above everything else and fade. */
export class MessageTipManager {
  private static waiting: MessageTip[] = [];
  private static current: ShownTip | null = null;

  /** Each tip has its turn a moment after it was asked for. */
  static showTip(tip: MessageTip): void {
    MessageTipManager.waiting.push(tip);
    setTimeout(() => {
      const next = MessageTipManager.waiting.shift();
      if (next) void MessageTipManager.showNextTip(next);
    }, TURN_MS);
  }

  /** Without a place to show it, the tip is lost. */
  static async showNextTip({ text, isRich, showTime, path }: MessageTip): Promise<void> {
    if (!tipsContainer()) return;
    MessageTipManager.replaceCurrent();
    const cell = await MessageTipManager.getTipComp();
    const container = tipsContainer();
    if (!cell) return;
    const { node } = cell;
    if (!container) return node.destroy();
    cell.showTip(text, isRich, showTime, path);
    container.addChild(node);
    const shown: ShownTip = { cell, node, since: Date.now(), showTime };
    MessageTipManager.current = shown;
    const higher = wayOf(node);
    node.setPosition(0, LOW + higher);
    node.opacity = 0;
    tween(node)
      .to(0.2 * showTime, { y: HIGH + higher, opacity: 255 })
      .delay(0.7 * showTime)
      .to(0.1 * showTime, { opacity: 0 })
      .call(() => {
        if (MessageTipManager.current === shown) MessageTipManager.current = null;
        cell.clear();
        node.destroy();
      })
      .start();
  }

  /** A new tip, or none without its prefab. The prefab's count goes with the node, also if that ends with its scene. */
  static getTipComp(): Promise<TipCell | null> {
    const stop = (): void => LoadUtils.releaseAsset(ViewId.MESSAGE_TIPS);
    return new Promise((resolve) => {
      LoadUtils.loadPrefabNode(ViewId.MESSAGE_TIPS, (node) => {
        if (node) node.name = 'messageTipPrefab';
        node?.attend({ stop });
        resolve(node?.components.find((one): one is TipCell => 'forceClear' in one) ?? null);
      });
    });
  }

  private static replaceCurrent(): void {
    const { current } = MessageTipManager;
    if (!current) return;
    const { cell, node, since, showTime } = current;
    if (node.isValid && Date.now() - since < READ * showTime * 1000) return;
    MessageTipManager.current = null;
    if (node.isValid) cell.forceClear();
    node.destroy();
  }
}

/** What the player has just won is shown once: a tip passes above or below its words. */
function wayOf({ height }: Node): number {
  if (!viewsInSight().some(({ shows }) => shows === 'prizes')) return 0;
  const y = (windowSize.height - height) / 2 + HIGH;
  return freePlace({ x: 0, y, width: windowSize.width, height }, thingsInSight()).y - y;
}

/** Before the game the login has tips, too: a closed server would seem to ignore the start button. */
function tipsContainer(): Node | null {
  const container = App.gameScene?.node.isValid ? App.gameScene.tipsContiner : App.tipLayer;
  return container?.isValid ? container : null;
}
