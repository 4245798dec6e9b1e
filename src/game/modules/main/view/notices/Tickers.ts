import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import type { Component } from '../../../../../engine/node/Component';
import { stage } from '../../../../../engine/node/Stage';
import { type Box, type Point, worldBox } from '../../../../../engine/node/space';
import { windowSize } from '../../../../../engine/node/windowSize';
import { coveredBy, freePlace, thingsOf } from '../../../../../manager/views/freePlace';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { StandsOnTop, TopPlace, TopPlaces } from '../../../../component/base/TopPlaces';
import { MainUIControler } from '../MainUIControler';
import { ToldPlace } from '../top/ToldPlace';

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

const HOME: Point = { x: 0, y: 0 };
/** He fights from the left edge, where his gains are told, to so far behind his right hand, and from his name down. */
const AROUND = 260;
/** Pixels below his gains: if no other place is left, news pass there. */
const BELOW = 280;
/** What the main screen shows, tells and offers besides: collected once a frame for all news. */
const screen = { frame: -1, things: [] as readonly Box[] };

/** Where nobody stands, and no word or button of the main screen. On one map it stays where nothing is in its way. */
class NewsPlace extends StandsOnTop {
  private moved: Point = HOME;

  protected override onLoad(): void {
    this.listen(GameEvent.ENTER_WORLD_COMP, () => this.scheduleOnce(this.goHome));
    windowSize.on('resize', this.goHome, this);
  }
  protected override onDestroy(): void {
    windowSize.offTarget(this);
  }
  private readonly goHome = (): void => {
    this.moved = HOME;
    TopPlaces.instance.change();
  };
  protected override onDisable(): void {
    super.onDisable();
    this.moved = HOME;
  }

  protected override findRoom(wish: Box, taken: readonly Box[]): Point {
    if (screen.frame !== stage.frames) {
      const { UIRoot, otherRoot } = MainUIControler.instance!;
      const others = [...UIRoot.children, otherRoot].filter((one) => one !== this.node.parent);
      const told = App.gameScene?.topUIView?.getComponentsInChildren(ToldPlace) ?? [];
      screen.frame = stage.frames;
      screen.things = [...others.flatMap(thingsOf), ...told.map(({ node }) => worldBox(node))];
    }
    const here = { ...wish, x: wish.x + this.moved.x, y: wish.y + this.moved.y };
    const { x, y, width, height } = TopPlaces.instance.boxAt(TopPlace.Hero)!;
    const downTo = (low: number): readonly Box[] => {
      const fight = { x: 0, y: low, width: x + width + AROUND, height: y + height - low };
      return [...taken, ...screen.things, fight];
    };
    const [whole, near] = [downTo(0), downTo(BELOW)];
    const covers = (at: Point, others: readonly Box[]): number => coveredBy({ ...here, ...at }, others);
    let place = freePlace(here, whole);
    if (covers(place, whole)) place = freePlace(here, whole, { row: 1 }); // often there is just room above his name
    // What passes there already stays. Nobody sees that a row of pixels is covered.
    if (here.y < BELOW || covers(place, near) > here.width) {
      const below = freePlace(here, near);
      if (!covers(below, near)) place = below;
    }
    this.moved = { x: place.x - wish.x, y: place.y - wish.y };
    return place;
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
