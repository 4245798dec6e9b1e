/*
 * Adds to the common boss list a line with the times left against the maximum from the config, and
 * a help button. The line is rewritten whenever the player's number changes.
 */
import { CFG_ElementBossBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import type { HelpBtn } from '../../../component/buttons/HelpBtn';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ElementalFight } from './ElementalFight';

/** On a layer of the small planet: how many of its bosses can still be the player's own. */
export class ElementalBossFightCom1 extends ElementalFight {
  txt!: RichTextEx;
  helpBtn!: HelpBtn;

  override initUI(): void {
    super.initUI();
    this.helpBtn.setData(Help.yuansu_bosscishu_desc);
    this.listenOwn([Prop.ElementBossLeftTimes], () => this.UpdateTxt());
    // Written once at the start, so that the text doesn't wait for the first change.
    this.UpdateTxt();
  }

  private UpdateTxt(): void {
    const left = ownNumber(Prop.ElementBossLeftTimes);
    // The maximum reads 0 if the base config has no row.
    const most = CFG_ElementBossBase.getOrign()?.def_vest_tms ?? 0;
    this.txt.string = markup`奖励归属次数：<color=#30e57c>${left}/${most}</color>`;
  }
}
