import { App } from '../../../../App';
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { CFG_HeroGrade } from '../../../../config/newCfg/units/CFG_HeroGrade';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { AttrList, CostList } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { neighbours } from '../../../../neighbours';
import { BaseView } from '../../../component/base/BaseView';
import { settle } from '../../../component/buttons/settle';
import type { UIButton } from '../../../component/buttons/UIButton';
import { MapManager } from '../../../map/MapManager';
import { Hero17 } from '../../../net/protocol/Hero17';
import type { AttrComp } from '../../commonComp/AttrComp';
import type { Flash } from '../../commonComp/Flash';
import type { GrowthAction } from '../../commonComp/GrowthAction';
import type { LevelView } from '../../commonComp/LevelView';
import { isInBattle, orderedHeroes, ownHero } from '../model/heroes';
import type { HeroPortrait } from './HeroPortrait';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.HEROSKILLTJ_VIEW]: { readonly data: CFG_Hero };
  }
}

const attrsOfGrade = (hero: number, grade: number): AttrList =>
  CFG_HeroGrade.getByLevel(hero, grade)?.levelAttribute ?? [];
const valueOf = (attrs: AttrList, wanted: number): number => attrs.find(({ type }) => type === wanted)?.value ?? 0;

/** Trainings: 0 for heroes. */
const HEROES = 0;

/** Everybody who can be played: here they join, are promoted, and take turns. */
export class HeroView extends BaseView {
  heroList!: VirtualViewList<CFG_Hero>;
  portrait!: HeroPortrait;
  /** Attack, defence, health. */
  attrs: AttrComp[] = [];
  level!: LevelView;
  /** What the next grade adds. */
  gainLab!: Label;
  /** Only heroes who have joined have a grade. */
  grade!: Node;
  /** Invites, or promotes. */
  action!: GrowthAction;
  flash!: Flash;
  submitBtn!: UIButton;
  /** "He fights already". */
  ycz!: Node;
  blessBtn!: UIButton;
  tj_btn!: UIButton;
  private heroes: CFG_Hero[] = [];
  /** Stays chosen, wherever he moves in the list. */
  private row!: CFG_Hero;
  private costs: CostList = [];
  /** Whom the player has invited, until he is here. */
  private invited = 0;
  private shownGrade = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '英雄';
  }
  override getHelpBtn(): number {
    return Help.hero_desc1;
  }
  override fromLink(): undefined {}

  override addUIBindEvents(): void {
    this.heroList.itemClickEvents.push((_, __, ___, row) => row && this.choose(row));
    this.submitBtn.setOnClick(this.play, this);
    this.action.setOnTap(this.pay, this);
    this.action.thing = this.flash.node;
    this.blessBtn.setOnClick(() => App.ViewManager.show(ViewId.BLESS_PAGE, { viewType: HEROES }), this);
    this.tj_btn.setOnClick(() => App.ViewManager.show(ViewId.HEROSKILLTJ_VIEW, { data: this.row }), this);
    this.bindRedPoint(Dot.BLESS_HERO_ALL, this.blessBtn.node);
  }

  protected override start(): void {
    const heroes = orderedHeroes();
    this.row = heroes.find(({ id }) => CFG_Hero.checkRedPoint(id)) ?? heroes[0]!;
    this.reorder();
    this.listen(GameEvent.HERO_LIST_CHANGE, this.onHeroes);
    this.listenOwn([Prop.HeroId], () => {
      this.row = CFG_Hero.getOrNull(App.acModel!.getHeroId()) ?? this.row;
      this.reorder();
    });
  }

  private choose(row: CFG_Hero): void {
    this.invited = 0;
    this.row = row;
    this.showHero();
  }

  private onHeroes(): void {
    const hasRisen = (ownHero(this.row.id)?.val ?? 0) > this.shownGrade;
    this.reorder();
    if (hasRisen) this.action.rise(this.level);
    const hasCome = this.invited === this.row.id && ownHero(this.row.id);
    this.invited = 0;
    if (hasCome) App.ViewManager.show(ViewId.HERO_POPUP, { data: this.row });
  }

  private reorder(): void {
    this.heroes = orderedHeroes();
    const place = Math.max(0, this.heroes.indexOf(this.row));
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
      cell.initAttr(attr?.type ?? 0, attr?.value ?? 0);
    });
    const own = ownHero(row.id);
    const canJoin = row.checkAchieve();
    const fights = isInBattle(row);
    this.ycz.active = fights;
    this.submitBtn.node.active = canJoin && !fights && !!own;
    this.grade.active = !!own;
    this.shownGrade = own?.val ?? 0;
    if (!canJoin) this.action.setCondition(ConditionStd.getName(row.unlock));
    else if (own) this.showGrade();
    else this.offer('解锁', row.consumes);
  }

  private showGrade(): void {
    const grade = this.shownGrade;
    const next = CFG_HeroGrade.getByLevel(this.row.id, grade + 1);
    this.level.setLevel(grade, !!next);
    const now = attrsOfGrade(this.row.id, grade);
    const gains = attrsOfGrade(this.row.id, grade + 1).map(
      ({ type, value }) =>
        `${CFG_BuffType.getOrNull(type)?.name}+${ComAttr.formatValue(type, value - valueOf(now, type))}`,
    );
    // Only the grade of the hero in play counts.
    if (!isInBattle(this.row)) gains.push('（出战时生效）');
    this.gainLab.string = next ? gains.join('  ') : '';
    const needed = next?.playerLevel ?? 0;
    if (!next) this.action.setDone('已满阶');
    else if ((App.acModel?.lv ?? 0) < needed) this.action.setCondition(markup`${needed}级可升阶`);
    else this.offer('升阶', next.costMaterial);
  }

  private offer(label: string, costs: CostList): void {
    this.costs = costs;
    this.action.btnLabel.string = label;
    this.action.setCosts(costs);
  }

  /** What brings a hero raises his grade from then on. */
  private pay(): unknown {
    const { id } = this.row;
    return afford(this.costs, TIPS_TYPE.matrial, () => {
      if (!ownHero(id)) this.invited = id;
      Hero17.sendUnlockHero(id);
      return settle();
    });
  }

  private play(): void {
    const hero = MapManager.curMap?.mainPlayer?.data;
    if (!neighbours.SkillManager.canMove) return App.showTip('正在使用技能，无法出战');
    if (hero?.isAttachment) return App.showTip('附身状态，无法出战');
    if (hero?.isChangeModel) return App.showTip('变身状态，无法出战');
    Hero17.sendSwitchHero(this.row.id);
  }
}
