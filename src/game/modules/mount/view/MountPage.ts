/*
 * Joins the list of mounts with the details, the skills and the hero's picture for the chosen one.
 * A tap and a reorder both end in choose, which is the one place that sets the current row. A
 * change of the worn mount or a MOUNT_DATA_SORT sorts the list anew but keeps the choice; other
 * changes of mount data are left to the cells and to TipsCom, which listen for themselves.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_HorseConfigEx } from '../../../../config/newCfg/growth/mounts';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { Flash } from '../../commonComp/lights/Flash';
import { orderedMounts } from '../model/mounts';
import type { MountSkillCell } from './MountSkillCell';
import type { MountTipsCom } from './MountTipsCom';
import { showMount } from './showMount';

/** Which mount is shown first. */
type Opening = readonly [id?: number] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MOUNT_VIEW]: Opening;
  }
}

/** Whose attributes the overview adds up. */
const MOUNTS = 2;

const canGrow = ({ id }: CFG_HorseConfigEx): boolean =>
  CFG_HorseConfigEx.checkRedPoint1(id) || CFG_HorseConfigEx.checkRedPoint2(id);

/** The stable: all mounts, and the player's hero on the chosen one. */
export class MountPage extends BaseView<Opening> {
  List!: VirtualViewList<CFG_HorseConfigEx>;
  TipsCom!: MountTipsCom;
  heroCom!: HeroCom;
  flash!: Flash;
  /** Title and cells. */
  SkillNode!: Node;
  skills!: CellRow<MountSkillCell>;
  Btn!: UIButton;
  BtnBless!: UIButton;
  private row: CFG_HorseConfigEx | null = null;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '坐骑';
  }
  override getHelpBtn(): number {
    return Help.horse_desc;
  }
  /**
   * The numbers of the link become the opening as they are. They may be empty, and then start
   * picks the mount.
   */
  override fromLink(numbers: readonly number[]): Opening {
    return numbers as Opening;
  }

  override addUIBindEvents(): void {
    this.TipsCom.action.thing = this.flash.node;
    // The row comes as the fourth argument; a click without one is ignored.
    this.List.itemClickEvents.push((_, __, ___, row) => row && this.choose(row));
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: MOUNTS }), this);
    this.BtnBless.setOnClick(() => App.ViewManager.show(ViewId.MOUNT_BLESS_PAGE, { viewType: 0 }), this);
    this.bindRedPoint(Dot.MOUNT_BLESS_ALL, this.BtnBless.node);
  }

  protected override start(): void {
    const mounts = orderedMounts();
    const wanted = CFG_HorseConfigEx.getOrNull(this.viewData?.[0] ?? 0);
    // The mount asked for wins, then the first in order that can be improved, then simply the
    // first. This call must come before the two listeners, since they reorder without a row and
    // rely on the one set here.
    this.reorder(wanted ?? mounts.find(canGrow) ?? mounts[0]!);
    this.listen(GameEvent.MOUNT_DATA_SORT, () => this.reorder());
    this.listenOwn([Prop.WearRideID], () => this.reorder());
  }

  private reorder(row = this.row!): void {
    const mounts = orderedMounts();
    this.List.ShowData(mounts, { of: this });
    // Found by identity, so the row must be the table's own object and not a copy.
    this.List.SetItemSelected(mounts.indexOf(row), true);
    this.choose(row);
  }

  private choose(row: CFG_HorseConfigEx): void {
    // The hero is drawn again only for another mount. The details are set up every time, which
    // brings them back to the star page.
    if (row !== this.row) showMount(this.heroCom, row);
    this.row = row;
    this.TipsCom.initView(row);
    const { skills = [] } = row;
    this.SkillNode.active = skills.length > 0;
    this.skills.fill(skills, (cell, skill) => cell.setData(skill));
  }
}
