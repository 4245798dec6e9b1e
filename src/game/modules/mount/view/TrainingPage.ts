/*
 * Shows one training at a time and sends the wish to raise it; subclasses say which trainings
 * there are and how to send. `place` is the index that tabs, trainings and `LIGHTS` share, so
 * their order must agree. A step goes through `train` and the check of its costs to `send`, which
 * redraws nothing here: the page follows when the player's property changes and `onLevel` is
 * called. `addUIBindEvents` has to run before `start`, because it fetches the trainings.
 */
import type { AttrEntry, CostList } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { ownNumber } from '../../../../manager/ownNumber';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import type { Flash } from '../../commonComp/lights/Flash';
import type { Lights, LoopingLight } from '../../commonComp/lights/LoopingLight';

/** One of the four trainings of a kind. */
export interface Training {
  /**
   * What `send` gets.
   */
  readonly id: number;
  /** Property of the player that holds its level. */
  readonly property: number;
  /**
   * At this level there is no next row and no cost any more.
   */
  readonly max_lv: number;
  readonly consume: CostList;
  /**
   * Asked for the shown level and, if there is one, the level after it, so never for more than
   * `max_lv`.
   */
  getAttrTransformByLevel(level: number): AttrEntry[];
}

interface Opening {
  /** 0 heroes, 1 pets, 2 gems, 3 artifacts; of mounts it is always 0. */
  readonly viewType: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BLESS_PAGE]: Opening;
    [ViewId.MOUNT_BLESS_PAGE]: Opening;
  }
}

/** The higher the grade, the richer its light, and the light within. */
const LIGHTS: readonly (readonly [outer: Lights, inner: Lights])[] = [
  [{ glow: 0xa0ffb8 }, {}],
  [{ rays: 0x6fc0ff, glow: 0x90d8ff }, {}],
  [{ rays: 0xd89aff, glow: 0xe0a8ff }, { glow: 0xf0c4ff }],
  [
    { rays: 0xffb03c, glow: 0xff8a2a },
    { rays: 0xfff0a8, glow: 0xffe07a },
  ],
];

/** It raises the row of its kind, or gets one of its own at the end. */
function addTo(rows: readonly GrowingAttr[], extra: AttrEntry): readonly GrowingAttr[] {
  // For a type without a row this is -1, and `rows[-1]` is undefined, so the extra goes to the
  // end. `with` copies: a row of 100 and an extra of 20 give 120 in a new list, and the given one
  // stays as it was.
  const place = rows.findIndex(({ type }) => type === extra.type);
  const row = rows[place];
  return row ? rows.with(place, { ...row, value: row.value + extra.value }) : [...rows, extra];
}

/** Trainings make somebody better level by level, in four grades with levels of their own. */
export abstract class TrainingPage extends BaseView<Opening> {
  title!: Label;
  tabs: UIButton[] = [];
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  action!: GrowthAction;
  flash!: Flash;
  /** What is trained stands in the light of the grade. */
  sign!: Sprite;
  light!: LoopingLight;
  innerLight!: LoopingLight;
  protected place = 0;
  private trainings: readonly Training[] = [];

  /**
   * Asked once, when the events are bound. There must be one for each tab.
   */
  protected abstract getTrainings(): readonly Training[];
  protected abstract readonly redPoint: string;
  /**
   * The page opens at the first place for which this is true.
   */
  protected abstract isWaiting(place: number): boolean;
  protected abstract send(id: number): void;

  override addUIBindEvents(): void {
    // Comes first, since the properties to listen to are read from it below.
    this.trainings = this.getTrainings();
    this.tabs.forEach((tab, place) => {
      tab.setOnClick(() => this.choose(place), this);
      this.bindRedPoint(this.redPoint, tab.node, place);
    });
    this.action.setOnStep(this.train, this);
    this.action.thing = this.flash.node;
    // Listens to the properties of all trainings, not only to that of the chosen one.
    this.listenOwn(
      this.trainings.map(({ property }) => property),
      this.onLevel,
    );
  }

  protected override start(): void {
    // If none is waiting, `findIndex` gives -1, and the first tab is chosen.
    this.choose(
      Math.max(
        0,
        this.trainings.findIndex((_, place) => this.isWaiting(place)),
      ),
    );
  }

  private choose(place: number): void {
    // Set before `showTraining`, which finds its training by it.
    this.place = place;
    this.tabs[place]!.checked = true;
    // Another tab needs a pair of lights of its own, or this fails.
    const [outer, inner] = LIGHTS[place]!;
    this.light.show(outer);
    this.innerLight.show(inner);
    this.showTraining();
  }

  private onLevel(): void {
    // The new level and rows are shown first, then `rise` works on them.
    this.showTraining();
    this.action.rise(this.level, this.attrs);
  }

  private get training(): Training {
    return this.trainings[this.place]!;
  }
  protected levelOf(property: number): number {
    return ownNumber(property);
  }

  protected get canGrow(): boolean {
    // With a `max_lv` of 10, level 9 can still grow and level 10 can't.
    return this.levelOf(this.training.property) < this.training.max_lv;
  }

  protected showTraining(): void {
    const { training, canGrow: hasNext } = this;
    // A property beyond the top is shown as `max_lv`.
    const level = Math.min(training.max_lv, this.levelOf(training.property));
    this.level.setLevel(level, hasNext);
    this.level.now.string = `当前等级：LV.${level}`;
    this.level.next.string = `下级等级：LV.${level + 1}`;
    // Null stands for no next level.
    const next = hasNext ? training.getAttrTransformByLevel(level + 1) : null;
    const rows = growingAttrs(training.getAttrTransformByLevel(level), next);
    // Each extra is added in turn to the rows of the training. Without extras the rows pass
    // through unchanged.
    this.attrs.ShowData(this.luckyAttrs().reduce(addTo, rows), { of: training });
    if (hasNext) this.action.setCosts(training.consume);
    else this.action.setDone();
  }
  /** What it has taught besides. */
  protected luckyAttrs(): readonly AttrEntry[] {
    return [];
  }

  private train(): void {
    // The id is taken before the costs are checked, so choosing another tab doesn't change what is
    // sent.
    const { id, consume } = this.training;
    if (this.canGrow) afford(consume, TIPS_TYPE.matrial, () => this.send(id));
  }
}
