/*
 * Joins the ladder of emblems with the details of the chosen one. Choosing a step stores its level
 * and redraws the badge, functions, bar, prize and tasks from it. Changes of the player's level,
 * of the ladder's flag or of achievements run the same redraw, so nothing is updated piecemeal.
 * The event of a new emblem moves the choice on, and the event of claimed rewards empties
 * EmblemMgr's store into one window.
 */
import { App } from '../../../../App';
import { CFG_EmblemGroup, type CFG_Function } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BComponent } from '../../../component/base/BComponent';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import type { ResMask } from '../../../component/pictures/ResMask';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { badgePicture, type EmblemCom } from '../../commonComp/heroes/EmblemCom';
import { EmblemMgr } from '../model/EmblemMgr';
import {
  type EmblemTask,
  emblemLevel,
  emblemRow,
  finishedTasks,
  functionsOf,
  isDayOpen,
  openingDate,
  tasksOf,
} from '../model/levels';
import type { EmblemAwardNode } from './EmblemAwardNode';
import type { EmblemStep } from './EmblemItem';
import { EmblemStar } from './EmblemStar';

const SHINE_SECONDS = 1.2;

/** All emblems on one ladder, and what is to be done for the chosen one. */
export class EmblemBoard extends BComponent {
  levels!: NavBtnBarVir<EmblemStep>;
  badge!: EmblemCom;
  /** Has the shape of the badge. A light moves over it while its level is unlocked. */
  shine!: ResMask;
  streak!: Node;
  titleLab!: Label;
  functions!: VirtualViewList<CFG_Function>;
  /** "Nothing new". */
  noFunctions!: Node;
  /** The tasks done so far, with a star at the end of each but the last, which ends in the prize. */
  barArea!: Node;
  bar!: ProgressBar;
  star!: Prefab;
  stars!: Node;
  prize!: EmblemAwardNode;
  /** In place of the bar, until the emblem's day has come. */
  closed!: Node;
  closedLab!: RichTextEx;
  tasks!: VirtualViewList<EmblemTask>;
  /**
   * 0 until a step is chosen. No emblem has that number, so updateContent does nothing before
   * then.
   */
  private level = 0;

  /** What was claimed before has shown itself meanwhile. */
  protected override onEnable(): void {
    EmblemMgr.instance().dropAwards();
  }
  protected override start(): void {
    // The light starts at x, crosses to -x, rests as long as it moved, then jumps back in no time.
    // Its starting place must therefore lie to one side of the centre.
    const { x } = this.streak;
    this.trackTween(
      tween(this.streak)
        .forever((pass) => pass.to(SHINE_SECONDS, { x: -x }, 'sineInOut').delay(SHINE_SECONDS).to(0, { x }))
        .start(),
    );
    // Set before the steps are filled in, so that a choice made by setData can already reach
    // choose.
    this.levels.onSelectionChanged = ({ level }) => this.choose(level);
    // Levels count from 1, places from 0: emblem 3 has place 2. EmblemMgr.checkRedPoint expects
    // the place and adds the 1 again.
    const steps = CFG_EmblemGroup.getList().map(({ id }, place) => ({
      level: id,
      pageIndex: place,
      redType: Dot.EMBLEM_PAGE,
      redParam: place,
    }));
    // Opens on the present emblem: level 3 selects index 2. A player at level 0 gets the first
    // step instead of index -1.
    this.levels.setData(steps, Math.max(0, emblemLevel() - 1));
    this.listenOwn([Prop.EmblemLevel], this.updateContent);
    // The flag decides whether the last prize is taken, and it can change without the level, so it
    // needs its own redraw.
    this.listenOwn([Prop.BitFlag0], this.updateContent);
    this.listen(GameEvent.ACHIEVE_UPDATE, this.updateContent);
    this.listen(GameEvent.EMBLEM_AWARD_GET, (level) => this.levels.setSelectedIndex(level - 1));
    this.listen(GameEvent.ACHIEVE_REWARD, this.showAwards);
  }

  private choose(level: number): void {
    this.level = level;
    this.updateContent();
  }

  /** Also with each monster that falls behind the window: what stands there stays, or a tap would miss it. */
  private updateContent(): void {
    const { level } = this;
    const row = emblemRow(level);
    if (!row) return;
    this.badge.setData(level);
    this.shine.setMaskSprFrame(badgePicture(row));
    this.titleLab.string = row.name;
    const functions = functionsOf(level);
    this.noFunctions.active = !functions.length;
    this.functions.ShowData(functions, { of: level });
    this.barArea.active = isDayOpen(row);
    this.closed.active = !isDayOpen(row);
    this.closedLab.string = markup`<color=#eed757>${escape(openingDate(row))}</color>将开放后续任务`;
    this.showBar();
    this.prize.setData(row);
    this.tasks.ShowData(tasksOf(level), { of: level });
  }

  /**
   * An emblem that isn't unlocked shows 0 even if some of its tasks are done already. With 2 of 5
   * done the bar stands at 0.4; one without tasks stays at 0 rather than dividing by zero.
   */
  private showBar(): void {
    const all = tasksOf(this.level).length;
    const isUnlocked = EmblemMgr.instance().isUnlock(this.level);
    const done = isUnlocked ? finishedTasks(this.level) : 0;
    this.shine.node.active = isUnlocked;
    this.bar.value = all ? done / all : 0;
    this.showStars(all, done);
  }
  private showStars(all: number, done: number): void {
    const { stars, star, bar } = this;
    // Stars are added but never removed, since another emblem may need them again; the surplus is
    // hidden below.
    while (stars.children.length < all - 1) stars.addChild(instantiate(star));
    stars.children.forEach((node, i) => {
      node.active = i + 1 < all;
      // Measured from the middle of the bar. With 5 tasks the 4 stars stand at -0.3, -0.1, 0.1 and
      // 0.3 of its width, just where the fill ends after each task.
      node.x = ((i + 1) / all - 0.5) * bar.node.width;
      node.getComponent(EmblemStar)!.setStar(i < done);
    });
  }

  private showAwards(): void {
    // Taking the rewards also empties the store, so they can't appear twice. Equal items from
    // several claims are merged into one.
    const items = GlobalFunc.mergeSameItem(EmblemMgr.instance().takeAwards());
    App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
    if (items.length) App.ViewManager.show(ViewId.AWARD_POP_VIEW, items, { single: true });
  }
}
