/*
 * Compares the clock with a configured list of hours once a second and opens a popup when one of
 * them has come. Each check asks first whether the feature is open and the player's emblem level
 * is high enough, and only then looks at the hours. What passes goes on to show, which takes the
 * name and both pictures from the current theme. Either button hides the popup, which lets the
 * checks go on; the go button opens the details view as well.
 */
import { App } from '../../../../../App';
import { CFG_ElementBossBase } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../../config/ViewConst';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { framework } from '../../../../../framework/Framework';
import { ownNumber } from '../../../../../manager/ownNumber';
import { TimeEvent } from '../../../../../manager/TimeManager';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import { ELEMENTS } from '../../../elementalBoss/model/elements';

/** A clock that jumps over the hour itself still meets it. */
const MOMENT_MS = 2000;

/** At certain hours the elements invade. Whoever may fight them is told, until he closes it. */
export class ElementPop extends BComponent {
  elementPop!: Node;
  typeLab!: Label;
  typeImg1!: ResSprite;
  typeImg2!: ResSprite;
  goBtn!: UIButton;
  closePopBtn!: UIButton;

  protected override onLoad(): void {
    this.elementPop.active = false;
    this.closePopBtn.setOnClick(this.hide, this);
    this.goBtn.setOnClick(() => {
      this.hide();
      App.ViewManager.showByLink(ViewId.ELEMENTAL_DETAILS_VIEW, []);
    });
    // The listener sits on the shared message hub, so onDestroy has to take it off again with the
    // same function, or the checks would go on for a destroyed component.
    framework.message.on(TimeEvent.SecondUpdate, this.look);
  }
  protected override onDestroy(): void {
    framework.message.off(TimeEvent.SecondUpdate, this.look);
  }

  /**
   * An arrow field keeps `this` when the hub calls it, and gives on and off the same function to
   * compare.
   */
  private readonly look = (): void => {
    if (this.elementPop.active || !CFGFunction.canOpen(FuncId.ElementalBoss, false)) return;
    const { emblem_lv, big_refresh_hours } = CFG_ElementBossBase.getConstants();
    if (ownNumber(Prop.EmblemLevel) < emblem_lv) return;
    // With 2000 as the limit, a `left` of 1500 counts, while 2500 or -1 doesn't. An empty list of
    // hours never opens the popup.
    const begins = big_refresh_hours.some((hour) => {
      const left = App.TimeManager.getTimeByDayAndHours(hour);
      return left >= 0 && left <= MOMENT_MS;
    });
    if (begins) this.show();
  };

  private show(): void {
    // Themes count from 1 and the array from 0: theme 1 takes the first element. A theme of 0 or
    // one past the end finds nothing, and the popup stays closed.
    const element = ELEMENTS[neighbours.ElementBossMgr.getTheme() - 1];
    if (!element) return;
    this.elementPop.active = true;
    this.typeLab.string = element.name;
    this.typeImg1.setSpriteFrame(`${Bundles.ELEMENTALBOSS}icon_ysboss_xingqiu_00${element.picture}`);
    this.typeImg2.setSpriteFrame(`${Bundles.ELEMENTALBOSS}elementalBoss`, `bg_ysboss_xingqiudi_00${element.picture}`);
  }
  private hide(): void {
    this.elementPop.active = false;
  }
}
