/*
 * Lists all heroes and shows the chosen one with his attributes and the action open to him. The
 * field row is the choice that everything follows: choose and reorder set it, and showHero draws
 * from it. Inviting and switching only send a request; the view changes when the list event or the
 * player's HeroId comes back. An invitation is remembered in between, so that the newcomer's
 * window opens only for a hero invited here.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { neighbours } from '../../../../neighbours';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { MapManager } from '../../../map/MapManager';
import { Hero17 } from '../../../net/protocol/Hero17';
import type { AttrComp } from '../../commonComp/attributes/AttrComp';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import { isInBattle, orderedHeroes, ownHero } from '../model/heroes';
import type { HeroPortrait } from './HeroPortrait';

/**
 * Gives the window opened by tj_btn the type of its data.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.HEROSKILLTJ_VIEW]: { readonly data: CFG_Hero };
  }
}

/** Trainings: 0 for heroes. */
const HEROES = 0;

/** Everybody who can be played: here they join and take turns. */
export class HeroView extends PlainView {
  heroList!: VirtualViewList<CFG_Hero>;
  portrait!: HeroPortrait;
  /** What he can do, and a mark while there is more of it below. */
  descScroll!: ScrollView;
  next_icon!: Node;
  /** Attack, defence, health. */
  attrs: AttrComp[] = [];
  /** Invites him, or says what he waits for. */
  action!: GrowthAction;
  submitBtn!: UIButton;
  /** "He fights already". */
  ycz!: Node;
  blessBtn!: UIButton;
  tj_btn!: UIButton;
  private heroes: CFG_Hero[] = [];
  /** Stays chosen, wherever he moves in the list. */
  private row!: CFG_Hero;
  /** Whom the player has invited, until he is here. */
  private invited = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '英雄';
  }
  override getHelpBtn(): number {
    return Help.hero_desc1;
  }

  override addUIBindEvents(): void {
    const { node, content } = this.descScroll;
    node.on('scrolling', this.descScrollShowImg, this);
    // The end of the scroll moves when either the frame or the content changes size, even if
    // nobody scrolls.
    for (const side of [node, content]) side.on('resized', this.descScrollShowImg, this);
    this.heroList.itemClickEvents.push((_, __, ___, row) => row && this.choose(row));
    this.submitBtn.setOnClick(this.play, this);
    this.action.setOnTap(this.invite, this);
    this.blessBtn.setOnClick(() => App.ViewManager.show(ViewId.BLESS_PAGE, { viewType: HEROES }), this);
    // The row is read at the tap, so the window gets the hero chosen then.
    this.tj_btn.setOnClick(() => App.ViewManager.show(ViewId.HEROSKILLTJ_VIEW, { data: this.row }), this);
    this.bindRedPoint(Dot.BLESS_HERO_ALL, this.blessBtn.node);
  }

  protected override start(): void {
    const heroes = orderedHeroes();
    // Begins with the first hero who has a red point, or else with the first of the list.
    this.row = heroes.find(({ id }) => CFG_Hero.checkRedPoint(id)) ?? heroes[0]!;
    this.reorder();
    this.listen(GameEvent.HERO_LIST_CHANGE, this.onHeroes);
    this.listenOwn([Prop.HeroId], () => {
      // After a switch the hero now played becomes the chosen one; if he has no row, the choice
      // stays.
      this.row = CFG_Hero.getOrNull(App.acModel!.getHeroId()) ?? this.row;
      this.reorder();
    });
  }

  private choose(row: CFG_Hero): void {
    // Choosing another hero drops the wait, so a late arrival opens no window.
    this.invited = 0;
    this.row = row;
    this.descScroll.scrollTo({ y: 0 });
    this.showHero();
  }

  private descScrollShowImg(): void {
    const { offset, end } = this.descScroll;
    // One unit of tolerance: with the end at 300 the mark shows at 298 and is gone at 299. Content
    // that fits has its end at 0 and shows none.
    this.next_icon.active = offset.y < end.y - 1;
  }

  private onHeroes(): void {
    // Redraws first, so that the buttons are right behind the window that may open.
    this.reorder();
    const hasCome = this.invited === this.row.id && ownHero(this.row.id);
    this.invited = 0;
    if (hasCome) App.ViewManager.show(ViewId.HERO_POPUP, { data: this.row });
  }

  private reorder(): void {
    this.heroes = orderedHeroes();
    // Looks for the same row object in the new order. If it isn't there, -1 becomes 0 and the
    // first hero is chosen.
    const place = Math.max(0, this.heroes.indexOf(this.row));
    // The place is set before the data, so that the list comes up with the right cell selected.
    this.heroList.SetDefaultSelectedIndex(place);
    this.heroList.ShowData(this.heroes);
    this.row = this.heroes[place]!;
    this.showHero();
  }

  private showHero(): void {
    const { row } = this;
    this.portrait.setHero(row);
    this.attrs.forEach((cell, i) => {
      const attr = row.attr[i];
      // A hero with fewer attributes than cells gets type 0 and value 0 in the rest, which clears
      // what the last hero left.
      cell.initAttr(attr?.type ?? 0, attr?.value ?? 0);
    });
    const isHere = !!ownHero(row.id);
    const canJoin = row.checkAchieve();
    const fights = isInBattle(row);
    this.ycz.active = fights;
    // The two buttons never show together: this one needs the condition met and the hero owned,
    // the other needs one of these to fail. Condition met but not owned shows the costs; condition
    // not met shows its name.
    this.submitBtn.node.active = canJoin && !fights && isHere;
    this.action.node.active = !canJoin || !(fights || isHere);
    if (canJoin) this.action.setCosts(row.consumes);
    else this.action.setCondition(ConditionStd.getName(row.unlock));
  }

  private invite(): void {
    // Taken now, because the callback may run after another hero has been chosen.
    const { id, consumes } = this.row;
    afford(consumes, TIPS_TYPE.matrial, () => {
      // Noted before sending, so that onHeroes finds it when the answer comes.
      this.invited = id;
      Hero17.sendUnlockHero(id);
    });
  }

  /**
   * Each obstacle ends with its own tip and nothing is sent. Without a player on a map only the
   * skill check applies.
   */
  private play(): void {
    const hero = MapManager.curMap?.mainPlayer?.data;
    if (!neighbours.SkillManager.canMove) return App.showTip('正在使用技能，无法出战');
    if (hero?.isAttachment) return App.showTip('附身状态，无法出战');
    if (hero?.isChangeModel) return App.showTip('变身状态，无法出战');
    Hero17.sendSwitchHero(this.row.id);
  }
}
