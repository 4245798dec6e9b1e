/*
 * Switches the automatic play of the secret realm on and off and shows which of the two holds. The
 * state itself lives in SecretRealmAutoExecuteController; this component keeps no copy, and
 * updateAttachText() reads it anew after each status event and each touch of the button. The
 * status event also decides whether the body is seen at all.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { canHost } from '../../commonComp/runs/rates';

/** Degrees a second. */
const TURN = 60;
/** What the month card brings. */
const ENGINE = 556;

/** In the secret realm: lets the hero play by himself, for those who may. */
export class AttachComp extends BComponent {
  /** What is seen; the component itself stays awake. */
  body!: Node;
  btnAttach!: UIButton;
  btnAttachLab!: Label;
  /** While he plays, and while he doesn't. */
  faces: Node[] = [];
  /** Turns as long as he goes. */
  light!: Node;
  /** Shown while he does. */
  attachLabNode!: Node;
  btnAttachRewardLog!: UIButton;

  protected override onLoad(): void {
    // Hidden until the first status event says otherwise.
    this.body.active = false;
    this.btnAttach.setOnClick(this.onClickAttach, this);
    // Only asks the server for the log of rewards; nothing is opened here.
    this.btnAttachRewardLog.setOnClick(() => Abyss100.sendAbyssHangData());
    this.listen(GameEvent.ABYSS_AUTOREXECUTE_STATUS_CHANGE, (isShown) => {
      this.body.active = isShown;
      this.updateAttachText();
    });
  }

  updateAttachText(): void {
    const { isRunning } = neighbours.SecretRealmAutoExecuteController;
    this.attachLabNode.active = this.btnAttachRewardLog.node.active = isRunning;
    this.btnAttachLab.string = isRunning ? '停止托管' : '开始托管';
    this.faces.forEach((face, i) => {
      // Face 0 is on while he plays and face 1 while he doesn't: with isRunning false, !0 is true
      // and differs, !1 is false and matches.
      face.active = isRunning === !i;
    });
    this.light.active = isRunning;
  }
  protected override update(dt: number): void {
    // The light's own active flag tells whether to turn. At 60 degrees a second a full turn takes
    // 6 seconds, and the minus makes it clockwise.
    if (this.light.active) this.light.angle -= TURN * dt;
  }

  private onClickAttach(): void {
    const play = neighbours.SecretRealmAutoExecuteController;
    // Stopping comes first and asks for no right. canHost() matters only for starting, and those
    // who may not are shown the card instead.
    if (play.isRunning) play.stopAutoExecute();
    else if (canHost()) App.ViewManager.show(ViewId.SECRET_ATTACH_VIEW);
    else this.offerCard();
    // A stop is seen at once this way, without waiting for the event.
    this.updateAttachText();
  }
  private offerCard(): void {
    // The offer shows the item that the card brings. If it can't be parsed, no window opens.
    const item = GlobalFunc.parseItem(ENGINE, Prop.Item, 1);
    const content = markup`激活月卡，获得特权装扮【永动机】，可激活深渊秘境自动托管`;
    const fun = (): void => CFGFunction.openView(FuncId.MonthlyCard);
    if (item) App.ViewManager.show(ViewId.ACTIVE_TIPS_VIEW, { item, content, obj: App, fun });
  }
}
