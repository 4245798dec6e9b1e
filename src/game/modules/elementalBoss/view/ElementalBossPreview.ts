/*
 * Shows the page for the time before the invasion begins: the planets, the entry conditions and a
 * countdown to the opening day from the config. It draws everything once in `start`, and the
 * conditions are written by the same `showEntry` as on the details page.
 */
import { App } from '../../../../App';
import { CFG_ElementBossBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import type { Sprite } from '../../../../engine/components/Sprite';
import { PlainView } from '../../../component/base/BaseView';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { showEntry } from './ElementalBossDetailsPage';
import type { PlanetCell } from './PlanetCell';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ELEMENTAL_PREVIEW_VIEW]: undefined;
  }
}

/**
 * An index from 0, so it is the third planet that is drawn as the active one. It doesn't follow
 * the theme of the manager.
 */
const MIDDLE = 2;

/** Until the first planet falls. */
export class ElementalBossPreview extends PlainView {
  planets: PlanetCell[] = [];
  countdownLab!: CustomTimeLab;
  condTxt!: RichTextEx;
  stateImg!: Sprite;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '元素入侵';
  }
  override getHelpBtn(): number {
    return Help.yuansu_boss_desc;
  }

  protected override start(): void {
    for (const [i, planet] of this.planets.entries()) planet.setData(i + 1, i === MIDDLE);
    showEntry(this.condTxt, this.stateImg);
    const left = App.TimeManager.getDayZeroSecond(CFG_ElementBossBase.getOrign()?.open_day ?? 0);
    this.countdownLab.setText(
      `<outline color=black width=2>入侵倒计时：<size=44><color=#30e57c>$1$</color></size></outline>`,
    );
    // Bound before the countdown starts, so that its end hides the label.
    this.countdownLab.node.on('complete', this.hideTime, this);
    this.countdownLab.countLeft(left);
  }
  private hideTime(): void {
    this.countdownLab.node.active = false;
  }
}
