import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../../engine/node/Node';
import type { Prefab } from '../../../../../engine/prefab/prefab';
import { framework } from '../../../../../framework/Framework';
import { DelayTrigger } from '../../../../../framework/utils/Decorators';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { opensFunctions } from '../../model/openings';
import { ButtonRow } from './ButtonRow';

/** Under a frame: whatever else asks within it is answered once, with the next one. */
const REST_MS = 0.3;
const CHANGES = [
  GameEvent.CREATE_ROLE_SUCCESS,
  GameEvent.CROSS_DAY,
  GameEvent.QUESTIONNAIRE_REFRESH,
  GameEvent.LOOP_ACT_ID_CHANGE,
  GameEvent.ACTIVITY_LIST_UPDATE,
] as const;
const PROPERTIES: readonly Prop[] = [
  Prop.OpenDayBuyGiftFlag,
  Prop.FirstRechargeFlag1,
  Prop.FirstRechargeFlag2,
  Prop.FirstRechargeFlag3,
  Prop.sevenDayExAwardFlag,
];

/** Beside the small map: two rows of buttons for what goes on at present. The player can fold them. */
export class ActivityCom extends BComponent {
  static instance: ActivityCom | null = null;

  /** Shown while the rows are: a tap folds them to the right. */
  btnRight!: UIButton;
  btnLeft!: UIButton;
  lay1!: Node;
  lay2!: Node;
  p1!: Prefab;
  p2!: Prefab;

  private rows: readonly ButtonRow[] = [];
  private isExpanded = true;
  /** The game was entered: only now it's known what the player may see. */
  private isReady = false;
  private isResting = false;
  private isAsked = false;

  protected override onLoad(): void {
    ActivityCom.instance = this;
    this.rows = [this.lay1, this.lay2].map((layout, i) => new ButtonRow(layout, i + 1, [this.p1, this.p2]));
    for (const button of [this.btnRight, this.btnLeft]) button.setOnClick(this.onBtn, this);
    this.setState(this.isExpanded);
    this.listen(GameEvent.ENTER_GAME, this.updateAct);
    for (const event of CHANGES) this.listen(event, () => this.updataCom());
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => (opensFunctions(id) || PROPERTIES.includes(id)) && this.updataCom());
    this.listen(GameEvent.ACHIEVE_UPDATE, this.forceUpdateCom);
  }
  protected override onDestroy(): void {
    framework.timer.clearAll(this);
    if (ActivityCom.instance === this) ActivityCom.instance = null;
  }

  /** While the rows are folded it lies behind the button that unfolds them. */
  findBtnByFuncId(funcId: number): Node | null {
    if (!this.isExpanded) return this.btnLeft.node;
    return this.rows.map((row) => row.find(funcId)).find(Boolean) ?? null;
  }

  setState(isExpanded: boolean): void {
    this.isExpanded = isExpanded;
    this.btnRight.node.active = isExpanded;
    this.btnLeft.node.active = !isExpanded;
    for (const row of this.rows) row.clear();
    this.forceUpdateCom();
  }
  updateAct(): void {
    this.isReady = true;
    this.setState(this.isExpanded);
  }

  /** A reward can change a dozen things at once. */
  updataCom(): void {
    if (this.isResting) {
      this.isAsked = true;
      return;
    }
    this.isResting = true;
    framework.timer.once(REST_MS, this, this.rested);
    this.forceUpdateCom();
  }
  private rested(): void {
    const { isAsked } = this;
    this.isResting = this.isAsked = false;
    if (isAsked) this.updataCom();
  }
  forceUpdateCom(): void {
    if (this.isReady && this.isExpanded) for (const row of this.rows) row.refresh();
  }

  /** Two quick taps are one. */
  @DelayTrigger(50)
  onBtn(): void {
    this.setState(!this.isExpanded);
  }
}
