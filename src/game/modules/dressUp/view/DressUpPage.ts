/*
 * Joins the wardrobe's choice to the panel of tips and to the hero who tries the look on. The
 * opening data picks the first tab and entry; from then on each DRESS_SELECTINDEX_CHANGE leads to
 * onChoice. That fills the tips at once and puts off the costlier change of the model to dress,
 * which asks dressUpCom for the look again when it runs.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { Flash } from '../../commonComp/lights/Flash';
import { DressUpKind, hasHero, kindOf } from '../model/looks';
import type { DressUpCom } from './DressUpCom';
import type { DressUpTipsCom } from './DressUpTipsCom';
import { showLook } from './showLook';

interface Opening {
  /** The kind. */
  readonly index?: number | undefined;
  /** A hero, a weapon, or a look. */
  readonly enterId?: number | undefined;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.DRESSUP_PAGE]: Opening;
  }
}

/** Whose attributes the overview adds up. */
const LOOKS = 1;
/** Of the hero. A title needs room above him. */
const LARGE = 1.06;
const BELOW_TITLE = 0.84;

/** Looks for heroes and weapons, followers, and titles: tried on first, then bought and worn. */
export class DressUpPage extends BaseView<Opening> {
  dressUpCom!: DressUpCom;
  TipsCom!: DressUpTipsCom;
  heroCom!: HeroCom;
  flash!: Flash;
  /** Behind him, in the colour of the look. */
  lights: Node[] = [];
  heronamelab!: QualityLabel;
  notHaveNode!: Node;
  Btn!: UIButton;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '装扮';
  }
  override getHelpBtn(): number {
    return Help.dress_desc;
  }
  /**
   * A link may carry fewer than two numbers; what is absent stays undefined, and start puts 0 in
   * its place.
   */
  override fromLink([index, enterId]: readonly number[]): Opening {
    return { index, enterId };
  }

  override addUIBindEvents(): void {
    this.TipsCom.action.thing = this.flash.node;
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: LOOKS }), this);
  }

  protected override start(): void {
    // Listening has to begin before initList, which emits this event while it runs. The other way
    // round, the first look would get neither tips nor a model.
    this.listen(GameEvent.DRESS_SELECTINDEX_CHANGE, this.onChoice);
    const { index = 0, enterId = 0 } = this.viewData;
    // An index that is no DressUpKind opens the heroes.
    this.dressUpCom.initList(DressUpKind[index] ? index : DressUpKind.Hero, enterId);
  }

  private onChoice(): void {
    const { look } = this.dressUpCom;
    this.TipsCom.node.active = !!look;
    if (look) this.TipsCom.initView(look);
    // Who taps fast sees only the last one.
    this.unschedule(this.dress);
    this.scheduleOnce(this.dress);
  }

  /**
   * Three quick taps lead to one run, with the look of the third. The look is read here and not
   * handed over, so it may also be null by now, and then the model stays as it is.
   */
  private dress(): void {
    const { look } = this.dressUpCom;
    if (!look) return;
    this.heroCom.node.scale = kindOf(look) === DressUpKind.Title ? BELOW_TITLE : LARGE;
    showLook(this.heroCom, look);
    const isCostume = kindOf(look) === DressUpKind.Hero;
    this.heronamelab.setName(look.name, look.quality);
    // The parent goes with the label, so for weapons, hangings and titles the whole name plate
    // disappears.
    this.heronamelab.node.parent!.active = isCostume;
    for (const light of this.lights) light.color = ColorUtils.getColorByQuality(look.quality);
    // The owner matters for costumes alone; a missing hero is not reported for other kinds.
    this.notHaveNode.active = isCostume && !hasHero(look.owner);
  }
}
