/*
 * Compares the attributes of a mount before and after it has grown. The view data says whether a
 * star or a stage was gained, while the present star, stage and level come from the owned mount,
 * so that must hold its new values before the view opens. Both ways end in `showAttrs`, which
 * joins the two lists by attribute type.
 */
import { type CFG_HorseConfigEx, CFG_RideLevelUpEx } from '../../../../config/newCfg/growth/mounts';
import type { AttrEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { land } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { bringRows, type GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { GrowthPage } from '../../commonComp/growth/StarAndLevelView';
import { attrsAtLevel, ownMount } from '../model/mounts';

interface Growth {
  readonly type: GrowthPage;
  readonly data: CFG_HorseConfigEx;
  /** Of a new stage: where the mount stood before. */
  readonly lastStage?: number;
  readonly lastLv?: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MOUNTUPPREVIEW_VIEW]: Growth;
  }
}

/** What a mount has gained with a star, or with a new stage. */
export class MountUpPreview extends BaseView<Growth> {
  titlelab!: Label;
  startNode!: CollectionStarCell;
  lvNode!: Node;
  lastLvLab!: Label;
  nowLvLab!: Label;
  lvtipslab!: RichTextEx;
  list!: VirtualViewList<GrowingAttr>;

  protected override start(): void {
    const { type, data, lastStage = 0, lastLv = 0 } = this.viewData;
    // A mount that isn't owned counts as star 1, stage 0, level 0.
    const { lv: star, stage, level } = ownMount(data.id) ?? { lv: 1, stage: 0, level: 0 };
    const isStar = type === GrowthPage.Star;
    this.titlelab.string = isStar ? '升星成功' : '突破成功';
    this.startNode.node.active = isStar;
    this.lvNode.active = !isStar;
    if (isStar) {
      this.startNode.rise(star);
      // The state before is one star lower: at star 3 it compares 2 with 3.
      return this.showAttrs(data.getAttrTransformByLevel(star - 1), data.getAttrTransformByLevel(star));
    }
    const cap = CFG_RideLevelUpEx.getCfg(data.quality, stage, level)?.max_lv ?? 0;
    this.lastLvLab.string = `${lastStage}阶${lastLv}级`;
    this.nowLvLab.string = `${stage}阶${level}级`;
    land(this.nowLvLab.node);
    this.lvtipslab.string = markup`坐骑${stage}阶可提升<color=#30E57C>${cap}级</color>，${stage}阶${cap}级后可<color=#30E57C>再次突破</color>`;
    // The attributes of the breakthrough come first, in their own order; the rest share the last
    // place and keep theirs, as the sort is stable. With [5, 2] here, the types 2, 9, 5 are shown
    // as 5, 2, 9.
    const ofStage = data.break_attr.map(({ type }) => type);
    const place = ({ type }: AttrEntry): number => (ofStage.includes(type) ? ofStage.indexOf(type) : ofStage.length);
    const after = attrsAtLevel(data, stage, level).sort((a, b) => place(a) - place(b));
    this.showAttrs(attrsAtLevel(data, lastStage, lastLv), after);
  }

  private showAttrs(before: readonly AttrEntry[], after: readonly AttrEntry[]): void {
    // The rows follow `after`. A type that is new there grows from 0.
    const valueBefore = (type: number): number => before.find((attr) => attr.type === type)?.value ?? 0;
    this.list.ShowData(
      after.map(({ type, value }) => ({ type, value: valueBefore(type), nextValue: value, isShowNext: true })),
    );
    bringRows(this.list);
  }
}
