/*
 * Lets the player pick one piece from a list handed over by the page that opened the window. A tap
 * on a cell only remembers the piece and redraws the list; the confirm button sends it out as an
 * event. That event is the only way back to the asking page, so closing the window otherwise
 * leaves its choice as it was. A second button leads to where more such pieces are found.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { HyperlinkHandler } from '../../../utils/HyperlinkHandler';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { StrengthViewType } from '../model/upgradeKinds';
import { EquipmentItem } from '../view/EquipmentItem';

interface Choice {
  /** Of the page that asks. */
  readonly viewType: StrengthViewType;
  readonly title: string;
  readonly dataList: readonly EquipmentData[];
  readonly selectData?: EquipmentData | null;
}
/**
 * Adds this window's entry to the shared map of view data, so that its id is tied to the type
 * Choice.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SELECT_WEAPON_VIEW]: Choice;
  }
}

const { REFINE, STAR, SOUL_CARD } = StrengthViewType;
/**
 * A kind that isn't listed here gets an empty tip in onClickOk().
 */
const MISSING: Readonly<Partial<Record<StrengthViewType, Markup>>> = {
  [REFINE]: markup`请选择需要精炼的武器`,
  [STAR]: markup`请选择需要升星的武器`,
  [SOUL_CARD]: markup`请选择需要升星的魂卡`,
};
/** Where more of them come from: the second page of each window. */
const SOURCE_PAGE = 1;
const manager = EquipmentManager.instance;

/** The player chooses the piece to which something is done. The page that has asked hears of it. */
export class SelectWeaponView extends BaseView<Choice> {
  titleLab!: Label;
  list!: VirtualViewList<EquipmentData>;
  btnOk!: UIButton;
  btnGo!: UIButton;
  goLab!: Label;
  empty!: Node;
  emptyLab!: Label;
  private chosen: EquipmentData | null = null;

  override showMask = true;
  override canClickBgClose = true;

  override addUIBindEvents(): void {
    const { title, viewType, selectData = null } = this.viewData;
    // A piece handed over as already selected is marked from the start and can be confirmed
    // without a tap.
    this.chosen = selectData;
    this.titleLab.string = title;
    const [go, note] =
      viewType === SOUL_CARD ? ['获取魂卡', '可前往魂卡首领，获取魂卡'] : ['获取武器', '可前往武器祝福，获取武器'];
    this.goLab.string = go;
    this.emptyLab.string = note;
    this.btnOk.setOnClick(this.onClickOk, this);
    this.btnGo.setOnClick(this.onClickGo, this);
    this.list.SetCallbacks({ onItemUpdate: (cell, index) => this.draw(cell.getComponent(EquipmentItem)!, index) });
  }

  protected override start(): void {
    const { dataList } = this.viewData;
    this.empty.active = !dataList.length;
    // An empty list leaves nothing to confirm, so only the way to the source remains.
    this.btnOk.node.active = !!dataList.length;
    this.list.ShowData(dataList);
  }

  private draw(cell: EquipmentItem, index: number): void {
    const { dataList, viewType } = this.viewData;
    const piece = dataList[index]!;
    const isWorn = manager.hasWearEquip(piece.series);
    cell.node.name = `dataItem_${index}`;
    cell.setData(piece);
    cell.hideStrongLv();
    cell.setEquiped(isWorn);
    // Compared by series and not by object, so the mark also holds when the preselected piece is
    // another instance than the one in the list.
    cell.setSelect(piece.series === this.chosen?.series);
    cell.showRedPoint(this.isWaiting(piece, isWorn, viewType));
    // Set again at each drawing, so that a tap picks the piece the cell shows now and not one it
    // held before.
    cell.setSelectCallBack(() => {
      this.chosen = piece;
      this.list.Refresh();
    });
  }

  /** Of several copies of a weapon, only the best one calls for stars. */
  private isWaiting(piece: EquipmentData, isWorn: boolean, kind: StrengthViewType): boolean {
    if (kind === SOUL_CARD) return false;
    // The manager's answer isn't tied to a piece, so the mark goes to the worn one alone.
    if (kind === REFINE) return isWorn && manager.getWeaponRefineRed();
    // Every kind other than the two above is judged by stars. includes() compares objects, so a
    // piece gets its mark only if the manager's list holds the same instance as dataList.
    return (
      StdItemType.isWeapon(piece.itemType) &&
      manager.getCanUpStarEquipList().includes(piece) &&
      manager.getWeaponStarRed(piece)
    );
  }

  private onClickOk(): void {
    const { chosen: data } = this;
    const { viewType } = this.viewData;
    if (!data) return App.showTip(MISSING[viewType] ?? '');
    // viewType goes along so that a listening page can tell whether the choice is meant for it.
    App.EventManager.emit(GameEvent.SELECT_EQUIPMENT_FINISH, { data, viewType });
    this.close();
  }

  private onClickGo(): void {
    const target = this.viewData.viewType === SOUL_CARD ? 'BOSS_SYS_VIEW' : 'SKILL_DRAW';
    HyperlinkHandler.handleLink(`@@showWin,${target},${SOURCE_PAGE}`);
    this.close();
  }
}
