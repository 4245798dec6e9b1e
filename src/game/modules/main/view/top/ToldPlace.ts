import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import { type Box, worldBox } from '../../../../../engine/node/space';
import { windowSize } from '../../../../../engine/node/windowSize';
import {
  coveredBy,
  freePlace,
  isWindow,
  movedBy,
  thingsInSight,
  thingsOf,
  viewsInSight,
} from '../../../../../manager/views/freePlace';
import type { View } from '../../../../../manager/views/View';
import { BComponent } from '../../../../component/base/BComponent';
import { TopPlace, TopPlaces } from '../../../../component/base/TopPlaces';
import { CustomTimeLab } from '../../../../component/numbers/CustomTimeLab';
import { MainUIControler } from '../MainUIControler';
import { NoticeStack } from './NoticeStack';

/** Seconds until a window shows what it has to say. Below an offer more may follow: so often it's looked at again. */
const SETTLED = 0.3;
const AGAIN = 1;
/** Where the player looks counts so often. */
const LOOKED_AT = 5;
/** For what keeps its height, a place above or below is so much farther away. */
const ASIDE = 8;
const OUT_OF_SIGHT: Margins = { right: -600 };

const isJourney = ({ shows }: View): boolean => shows === 'journey';

/**
 * Keeps what is told or offered clear of what the player looks at, and of what else is told. While there is nothing to tell
 * its node has no height. Its place is chosen with the first words, and anew for each window that opens and when the last
 * one closes. Otherwise one can read on, unless more comes than there was room for, or it lies over what a closed view has
 * left. Over the picture of a journey nothing is told.
 */
export class ToldPlace extends BComponent {
  overWorld: Margins = {};
  /** The same, if there is no other. */
  overWindows: Margins | null = null;
  /** It rather moves aside than up or down: from a title bar, or towards the buttons of a fight. */
  keepsHeight = true;
  /** It wants to be tapped, and stays clear of what changes meanwhile. */
  isOffer = false;
  private chosen: Margins | null = null;
  /** Where he stood when last looked at. */
  private hero: Box | undefined;

  protected override onLoad(): void {
    this.overWindows ??= { ...this.overWorld }; // a place of its own: it's left when the last window closes
    this.listen(GameEvent.VIEW_SHOW, (view) => {
      if (isWindow(view) || isJourney(view)) this.scheduleOnce(this.place, this.home === OUT_OF_SIGHT ? 0 : SETTLED);
    });
    this.listen(GameEvent.VIEW_CLOSE, () => this.scheduleOnce(() => this.follow()));
    this.node.on('resized', this.begin, this);
    this.schedule(this.look, AGAIN);
    if (this.isOffer) this.listen(GameEvent.ENTER_WORLD_COMP, () => this.scheduleOnce(this.place, SETTLED));
  }

  private begin(): void {
    if (!this.node.height) this.chosen = null;
    else if (!this.chosen) {
      this.place();
      if (this.isOffer) this.scheduleOnce(() => this.follow()); // by then it's known what is offered
    } else if (!this.isOffer) this.follow(); // more has come than there was room for
  }

  private readonly place = (): void => {
    if (!this.node.height) return;
    this.chosen = this.home;
    this.getComponent(NoticeStack)?.makeRoom();
    this.getComponent(Widget)!.margins = this.chosen;
    this.giveWay();
  };

  /** Offers follow at once. Gains only leave a hero who stands among them: he may just pass, and one reads on. */
  private readonly look = (): void => {
    if (this.isOffer) return this.follow();
    const { hero: last } = this;
    this.hero = TopPlaces.instance.boxAt(TopPlace.Hero);
    if (this.hero?.x === last?.x && this.hero?.y === last?.y && this.isInTheWay) this.place();
  };

  /** It stays where nothing is in its way. */
  private follow(): void {
    if (!this.node.height) return;
    if (this.chosen === this.home) this.giveWay();
    else this.place();
  }

  private giveWay(): void {
    if (this.chosen === OUT_OF_SIGHT) return;
    const here = worldBox(this.node);
    const { usedHeight: used = here.height, fullHeight: highest = here.height } = this.getComponent(NoticeStack) ?? {};
    const wish = { ...here, y: Math.min(here.y, windowSize.height - highest) };
    const { x, y } = freePlace(wish, this.others, { farther: this.keepsHeight ? ASIDE : 1, used, highest });
    const widget = this.getComponent(Widget)!;
    if (x !== here.x || y !== here.y) widget.margins = movedBy(widget.margins, x - here.x, y - here.y);
  }

  private get home(): Margins {
    const views = viewsInSight();
    if (views.some(isJourney)) return OUT_OF_SIGHT;
    if (!views.some(isWindow)) return this.overWorld;
    return this.waits ? OUT_OF_SIGHT : this.overWindows!;
  }
  /** It stays until it's tapped. Over windows it would be in the way for whole evenings. */
  private get waits(): boolean {
    return this.isOffer && !this.node.getComponentsInChildren(CustomTimeLab).some(({ node }) => node.activeInHierarchy);
  }

  private get others(): readonly Box[] {
    const told = this.node.parent!.children.filter((one) => one !== this.node && one !== App.gameScene?.tipsContiner);
    const lookedAt = Array.from({ length: LOOKED_AT }, () => this.lookedAt).flat();
    const things = [...thingsInSight(), ...told.flatMap(thingsOf), ...lookedAt];
    const world = this.chosen === this.overWorld && MainUIControler.instance?.node;
    return world ? [...things, ...thingsOf(world), ...TopPlaces.instance.takenBefore(TopPlace.FirstLine)] : things;
  }
  /** The hero, and what a guide points to. */
  private get lookedAt(): readonly Box[] {
    const hero = this.chosen === this.overWorld && TopPlaces.instance.boxAt(TopPlace.Hero);
    const ring = this.node.parent!.find('guideCircle');
    return [...(hero ? [hero] : []), ...(ring?.activeInHierarchy ? [worldBox(ring)] : [])];
  }
  private get isInTheWay(): boolean {
    return coveredBy(worldBox(this.node), this.lookedAt) > 0;
  }
}
