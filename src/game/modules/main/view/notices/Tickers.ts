import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import type { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { MapManager } from '../../../../map/MapManager';

/** They belong to the chat, and queue by themselves what they are given. */
const BANNER = 'ui/chat/bossBroadCast';
/** Of the server's tips, by their places: those of the studio, and those for the middle of the screen. */
const TICKERS: readonly (readonly [place: number, path: string])[] = [
  [8, 'ui/chat/superScrollChatItem'],
  [2, 'ui/chat/autoScrollChatItem'],
];
/** Below the first one, in pixels: the second line and the banner, usually and under the health of a boss. */
const SECOND = { usual: 45, underBoss: 140 } as const;
const BANNER_BELOW = 66;
/** Runs show how far they are where the first line is otherwise. */
const UNDER_RUN = 106;
/** The banner leaves the left to what the hero finds. On runs the middle belongs to their own news. */
const BANNER_AT = { usual: { x: 215, y: 0 }, onRun: { x: 425, y: 55 } } as const;

interface Ticker extends Component {
  updateContent(text: string): void;
}
interface Banner extends Component {
  updateView(kind: number, news: unknown): void;
}

/** What all players hear, at the top of the screen: words of the server, and news of bosses. */
export class Tickers extends BComponent {
  private isFighting = false;
  private isOnRun = false;
  private readonly lines = new Map<Node, number>();
  private readonly made = new Map<string, Promise<Component | null>>();

  protected override onLoad(): void {
    this.listen(GameEvent.CHAT_MSG_BROADCAST, (place, text) => void this.updateAutoScrollChat(place, text));
    this.listen(GameEvent.BOSS_BROADCAST_MSG, async (kind, news) => {
      const banner = await this.find<Banner>(BANNER, 'updateView', TICKERS.length);
      banner?.updateView(kind, news);
    });
  }

  /** The first line runs above the health of a boss, the rest below it. */
  protected override update(): void {
    const isFighting = App.ViewManager.isOpened(ViewId.TARGET_HP_BAR);
    const isOnRun = !!MapManager.curMap?.fbId;
    if (isFighting === this.isFighting && isOnRun === this.isOnRun) return;
    this.isFighting = isFighting;
    this.isOnRun = isOnRun;
    for (const node of this.node.children) this.place(node, this.lines.get(node) ?? 0);
  }
  private place(node: Node, line: number): void {
    const first = this.isOnRun ? UNDER_RUN : 0;
    const second = Math.max(first + SECOND.usual, this.isFighting ? SECOND.underBoss : 0);
    if (line < TICKERS.length) return void node.setPosition(0, -(line ? second : first));
    const { x, y } = BANNER_AT[this.isOnRun ? 'onRun' : 'usual'];
    node.setPosition(x, y - second - BANNER_BELOW);
  }

  /** Testers can switch them off. */
  private async updateAutoScrollChat(place: number, text: string): Promise<void> {
    const line = TICKERS.findIndex(([one]) => one === place);
    if (line < 0 || !neighbours.GMMgr.getChatBroadcastSt()) return;
    (await this.find<Ticker>(TICKERS[line]![1], 'updateContent', line))?.updateContent(text);
  }

  /** Made when there is something to tell for the first time. */
  private find<Part extends Component>(path: string, method: string, line: number): Promise<Part | null> {
    const key = `${path}${line}`;
    if (!this.made.has(key)) this.made.set(key, this.make(path, method, line));
    return this.made.get(key) as Promise<Part | null>;
  }
  private async make(path: string, method: string, line: number): Promise<Component | null> {
    const node = await this.getPrefabNode(path).catch(() => null);
    if (!node || !this.isValid) return null;
    this.lines.set(node, line);
    this.place(this.node.addChild(node), line);
    return node.components.find((one) => method in one) ?? null;
  }
}
