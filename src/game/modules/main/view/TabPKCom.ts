import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import type { Label } from '../../../../engine/components/Label';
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
    AchieveMgr.instance().sendAchieveFinish(CFG_AchieveEx.CHECK_PK_MODE);
  }

  protected override showEntry([name, , , , color]: PkModeEntry): void {
    this.lab.string = name;
    this.lab.node.color = color;
  }

  /** What the dead ask for isn't sent, and they hear so. */
  protected override allows(_entry: PkModeEntry, index: number): boolean {
    const mode = CFG_Scene.getOrNull(MapManager.curMapId)?.pk_select?.[index];
    if (mode !== undefined) Pk18.sendSetPkMode(mode);
    return App.acModel!.hp > 0;
  }
  protected override chosen([name]: PkModeEntry): void {
    if (this.showTips) App.showTip(markup`已切换至${escape(name)}模式`);
  }
}
