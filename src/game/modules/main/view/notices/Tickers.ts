import { GameEvent } from '../../../../../config/GameEvent';
import type { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { TopPlace, TopPlaces } from '../../../../component/base/TopPlaces';

/** They belong to the chat, and queue by themselves what they are given. */
const BANNER = 'ui/chat/bossBroadCast';
/** Of the server's tips, by their places: those of the studio, and those for the middle of the screen. */
const TICKERS: readonly (readonly [place: number, path: string])[] = [
  [8, 'ui/chat/superScrollChatItem'],
  [2, 'ui/chat/autoScrollChatItem'],
];
/** How far the middles of the lines lie below their places, and the second line below the first. */
const [FIRST_MIDDLE, SECOND_MIDDLE, STEP] = [23, 18, 50];
const TOP = 3;
/**
 * Where a fight has a bar of its own, that of the target lies below it and above the hero's name. News leave the middle to
 * them, and stand below the small map.
 */
const ASIDE = { x: 532, top: 198 } as const;
/** Below the second line. The banner leaves the left to what the hero finds. On runs the middle belongs to their own news. */
const BANNER_AT = { usual: { x: 215, y: 84 }, onRun: { x: 425, y: 29 }, aside: { x: 532, y: 84 } } as const;

interface Ticker extends Component {
  updateContent(text: string): void;
}
interface Banner extends Component {
  updateView(kind: number, news: unknown): void;
}

/** What all players hear, at the top of the screen: words of the server, and news of bosses. */
export class Tickers extends BComponent {
  private readonly lines = new Map<Node, number>();
  private readonly made = new Map<string, Promise<Component | null>>();

  protected override onLoad(): void {
    this.listen(GameEvent.CHAT_MSG_BROADCAST, (place, text) => void this.updateAutoScrollChat(place, text));
    this.listen(GameEvent.BOSS_BROADCAST_MSG, async (kind, news) => {
      const banner = await this.find<Banner>(BANNER, 'updateView', TICKERS.length);
      banner?.updateView(kind, news);
    });
    this.listen(GameEvent.TOP_PLACES_CHANGE, this.arrange);
    this.arrange();
  }

  private get isAside(): boolean {
    return TopPlaces.instance.isTaken(TopPlace.OwnBar);
  }
  private get top(): number {
    return this.isAside ? ASIDE.top : TopPlaces.instance.topOf(TopPlace.FirstLine, TOP);
  }

  private arrange(): void {
    TopPlaces.instance.take(TopPlace.FirstLine, this.top + STEP);
    for (const [node, line] of this.lines) this.place(node, line);
  }
  private place(node: Node, line: number): void {
    const { isAside, top } = this;
    const second = TopPlaces.instance.topOf(TopPlace.MoreLines, 0);
    if (line < TICKERS.length)
      return void node.setPosition(isAside ? ASIDE.x : 0, -(line ? second + SECOND_MIDDLE : top + FIRST_MIDDLE));
    const { x, y } = BANNER_AT[isAside ? 'aside' : TopPlaces.instance.isTaken(TopPlace.Run) ? 'onRun' : 'usual'];
    node.setPosition(x, -second - y);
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
