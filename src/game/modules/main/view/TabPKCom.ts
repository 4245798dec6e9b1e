import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import { DropDown } from '../../../component/lists/dropDown/DropDown';
import { MapManager } from '../../../map/MapManager';
import { Pk18 } from '../../../net/protocol/Pk18';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import type { PkModeEntry } from '../model/pkModes';

/** Of the list, with the gap between its rows. */
const ROW_HEIGHT = 59;
const PADDING = 9;
const MOST_HEIGHT = 245;

/** Whom the player may attack: chosen on the main screen, from the modes that the scene allows. */
export class TabPKCom extends DropDown<PkModeEntry> {
  lab!: Label;
  private showTips = false;

  /** In the order of the scene's `pk_select`. */
  override setTabList(entries: readonly PkModeEntry[], index = 0, showTips = false): void {
    super.setTabList(entries, index);
    this.showTips = showTips;
    this.fitPanel(entries.length);
  }
  /** The upper edges of panel and list stay. */
  private fitPanel(rows: number): void {
    const { svNode, scrollView } = this;
    const less = svNode.height - Math.min(MOST_HEIGHT, rows * ROW_HEIGHT + PADDING);
    svNode.height -= less;
    svNode.y += less / 2;
    if (scrollView) scrollView.node.y -= less / 2;
  }

  protected override opened(): void {
    this.scrollView?.SetItemSelected(this.mSelIndex, true); // a dead hero may have tapped another one
    AchieveMgr.instance().sendAchieveFinish(CFG_AchieveEx.CHECK_PK_MODE);
  }

  protected override showEntry([name, , , , color]: PkModeEntry): void {
    this.lab.string = name;
    this.lab.node.color = color;
  }

  /** The dead keep their mode. */
  override OnItemClick(cell: Node, index: number): void {
    if (App.acModel!.hp > 0) return super.OnItemClick(cell, index);
    this.setSvNodeActive(false);
    this.request(index);
  }
  protected override chosen([name]: PkModeEntry, index: number): void {
    this.request(index);
    if (this.showTips) App.showTip(markup`已切换至${escape(name)}模式`);
  }
  /** What the dead ask for isn't sent, and they hear so. */
  private request(index: number): void {
    const mode = CFG_Scene.getOrNull(MapManager.curMapId)?.pk_select?.[index];
    if (mode !== undefined) Pk18.sendSetPkMode(mode);
  }
}
