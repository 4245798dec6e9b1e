import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import { DropDown } from '../../../component/dropDown/DropDown';
import { MapManager } from '../../../map/MapManager';
import { Achieve6 } from '../../../net/protocol/Achieve6';
import { Pk18 } from '../../../net/protocol/Pk18';
import type { PkModeEntry } from '../model/pkModes';

const { emAC_Achieve } = gameProto.enum_def.ActorCondition;
/** The achievement for having looked at the attack modes. */
const CHECK_PK_MODE = 123;

/** Whom the player may attack: chosen on the main screen, from the modes that the scene allows. */
export class TabPKCom extends DropDown<PkModeEntry> {
  lab!: Label;
  private showTips = false;

  /** In the order of the scene's `pk_select`. */
  override setTabList(entries: readonly PkModeEntry[], index = 0, showTips = false): void {
    super.setTabList(entries, index);
    this.showTips = showTips;
  }

  protected override opened(): void {
    if (!ConditionStd.checkMet({ type: emAC_Achieve, value: CHECK_PK_MODE })) Achieve6.finishAchieve(CHECK_PK_MODE);
  }

  protected override showEntry([name, , , , color]: PkModeEntry): void {
    this.lab.string = name;
    this.lab.node.color = color;
  }

  protected override chosen([name]: PkModeEntry, index: number): void {
    const mode = CFG_Scene.getOrNull(MapManager.curMapId)?.pk_select?.[index];
    if (mode !== undefined) Pk18.sendSetPkMode(mode);
    if (this.showTips) App.showTip(`已切换至${name}模式`);
  }
}
