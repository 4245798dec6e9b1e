/*
 * Runs a screen with two pages, where the subclass supplies the data and the requests and this
 * class the switching and the effects. A tap on the star button calls `raiseStar`, holding the
 * level button repeats `raiseLevel`. Once a step has gone through, the subclass calls `onRisen`,
 * which redraws everything and then plays the rise on the open page. `page` is the state they
 * share: it picks the title, the visible page and the action that is celebrated.
 */
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { GrowingAttr } from '../attributes/AttrHaveNextCell';
import type { Flash } from '../lights/Flash';
import type { CollectionStarCell } from './CollectionStarCell';
import type { GrowthAction } from './GrowthAction';
import type { LevelView } from './LevelView';
import { piecesBar } from './piecesBar';

const READY = 0xffd553;

/**
 * The values are indices into `tabs`, `dots`, `pages` and the words of the title, so all of these
 * must keep the same order.
 */
export enum GrowthPage {
  Star = 0,
  Level = 1,
}

/** Something collected grows: on one page by stars, of which the first makes it the player's own, on the other by levels. */
export abstract class StarAndLevelView<Data> extends BaseView<Data> {
  titleLab!: Label;
  flash!: Flash;
  // One for each page.
  tabs: UIButton[] = [];
  dots: Node[] = [];
  pages: Node[] = [];

  nowStar!: CollectionStarCell;
  nextStar!: CollectionStarCell;
  attrList!: VirtualViewList<GrowingAttr>;
  starAction!: GrowthAction;

  /** Pieces for the first star. */
  track!: Node;
  pb!: ProgressBar;
  bar!: Sprite;
  lblProgress!: Label;

  level!: LevelView;
  attrLvList!: VirtualViewList<GrowingAttr>;
  levelAction!: GrowthAction;
  protected page = GrowthPage.Star;

  override showMask = true;
  override canClickBgClose = true;

  /** What the title calls it. */
  protected abstract readonly kind: string;
  /** Function of the game without which nothing has levels. */
  protected readonly levelFunction: number = 0;
  protected abstract firstPage(): GrowthPage;
  protected abstract showAll(): void;
  protected abstract raiseStar(): Promise<unknown> | undefined;
  protected abstract raiseLevel(): void;

  override addUIBindEvents(): void {
    const [star, level] = this.tabs;
    star!.setOnClick(() => this.turnTo(GrowthPage.Star), this);
    level!.setOnClick(() => this.turnTo(GrowthPage.Level), this, this.levelFunction);
    this.starAction.setOnTap(this.raiseStar, this);
    this.levelAction.setOnStep(this.raiseLevel, this);
    // Both actions strike the same node, whichever page is open.
    this.starAction.thing = this.levelAction.thing = this.flash.node;
  }

  protected override start(): void {
    // The page is chosen first, so that `showAll` can already rely on `page`.
    this.turnTo(this.firstPage());
    this.showAll();
  }

  private turnTo(page: GrowthPage): void {
    this.page = page;
    this.titleLab.string = this.kind + ['升星', '升级'][page];
    this.tabs[page]!.checked = true;
    this.pages.forEach((node, i) => (node.active = i === page));
  }

  /** The server has taken the step. */
  protected onRisen(): void {
    // Must come before the rise, which reads what is on the screen: at a step from 9 to 10 it has
    // to find level 10 to give the stronger blow of a round level, and `done` must already be
    // active for the strongest one.
    this.showAll();
    if (this.page === GrowthPage.Star) this.starAction.rise(null, this.attrList);
    else this.levelAction.rise(this.level, this.attrLvList);
  }

  /**
   * With 30 pieces of 40 the bar stands at 0.75 and the text is 30/40; with 50 it stops at 1. A
   * caller may pass `isReady` itself when the count alone doesn't decide: it changes picture, text
   * and colour, but not the length of the bar.
   */
  protected showPieces(isAsleep: boolean, pieces: number, needed: number, isReady = pieces >= needed): void {
    this.track.active = isAsleep;
    this.pb.value = Math.min(1, pieces / needed);
    this.bar.picture = piecesBar(isReady);
    this.lblProgress.string = isReady ? '可激活' : `${pieces}/${needed}`;
    this.lblProgress.node.color = isReady ? READY : ColorUtils.GRAY1;
  }

  protected showDots(canStar: boolean, canLevel: boolean): void {
    [canStar, canLevel].forEach((isRed, page) => (this.dots[page]!.active = isRed));
  }
}
