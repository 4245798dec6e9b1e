import { GameEvent } from '../../../../../config/GameEvent';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import type { Component } from '../../../../../engine/node/Component';
import type { Box, Point } from '../../../../../engine/node/space';
import { freePlace, thingsOf } from '../../../../../manager/views/freePlace';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { StandsOnTop, TopPlace } from '../../../../component/base/TopPlaces';
import { MainUIControler } from '../MainUIControler';

/** They belong to the chat, and queue by themselves what they are given. */
interface News {
  readonly path: string;
  readonly place: TopPlace;
  /** Unless somebody is in their way. */
  readonly margins: Margins;
}
const BANNER: News = { path: 'ui/chat/bossBroadCast', place: TopPlace.Banner, margins: { centerX: 65, top: 101 } };
/** By the places of the server's tips: those of the studio, and those for the middle of the screen. */
const TICKERS: Readonly<Record<number, News | undefined>> = {
  8: { path: 'ui/chat/superScrollChatItem', place: TopPlace.FirstLine, margins: { centerX: -142, top: 3 } },
  2: { path: 'ui/chat/autoScrollChatItem', place: TopPlace.SecondLine, margins: { centerX: -142, top: 53 } },
};

interface Ticker extends Component {
  updateContent(text: string): void;
}
interface Banner extends Component {
  updateView(kind: number, news: unknown): void;
}

/** Where nobody stands, and no word or button of the main screen. */
class NewsPlace extends StandsOnTop {
  protected override findRoom(wish: Box, taken: readonly Box[]): Point {
    const { UIRoot, otherRoot } = MainUIControler.instance!;
    const others = [...UIRoot.children, otherRoot].filter((one) => one !== this.node.parent);
    return freePlace(wish, [...taken, ...others.flatMap(thingsOf)]);
  }
}

/** What all players hear, at the top of the screen: words of the server, and news of bosses. */
export class Tickers extends BComponent {
  private readonly made = new Map<News, Promise<Component | null>>();

  protected override onLoad(): void {
    this.listen(GameEvent.CHAT_MSG_BROADCAST, (place, text) => void this.updateAutoScrollChat(place, text));
    this.listen(GameEvent.BOSS_BROADCAST_MSG, async (kind, news) => {
      (await this.find<Banner>(BANNER, 'updateView'))?.updateView(kind, news);
    });
  }

  /** Testers can switch them off. */
  private async updateAutoScrollChat(place: number, text: string): Promise<void> {
    const line = TICKERS[place];
    if (!line || !neighbours.GMMgr.getChatBroadcastSt()) return;
    (await this.find<Ticker>(line, 'updateContent'))?.updateContent(text);
  }

  /** Made when there is something to tell for the first time. */
  private find<Part extends Component>(news: News, method: keyof Part & string): Promise<Part | null> {
    if (!this.made.has(news)) this.made.set(news, this.make(news, method));
    return this.made.get(news) as Promise<Part | null>;
  }
  private async make({ path, place, margins }: News, method: string): Promise<Component | null> {
    const node = await this.getPrefabNode(path).catch(() => null);
    if (!node || !this.isValid) return null;
    node.addComponent(Widget).margins = margins;
    node.addComponent(NewsPlace).place = place;
    this.node.addChild(node);
    return node.components.find((one) => method in one) ?? null;
  }
}
