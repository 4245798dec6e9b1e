/*
 * Turns a function id into a working button. The CFGFunction row gives the icon, the name and the
 * red point types, while the look in mainScreen.buttons gives what changes during play. Both
 * setData and setDataByFuncId pass through updateByFuncId, which stores funcId first, because the
 * look, the click and refresh all read it. From then on setIcon repaints the button from the look,
 * and the mark methods at the end each switch one kind of mark.
 */
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import type { Markup } from '../../../../engine/parts/markup';
import { DelayTrigger } from '../../../../framework/utils/Decorators';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { type ButtonLook, lookAfter, mainScreen } from '../../../control/mainScreen';
import { Bundles } from '../../../utils/Bundles';
import { GuideExtraData } from './GuideExtraData';
import { showCorner } from './showCorner';

interface ActivityRow {
  readonly id: number;
  readonly name: Markup;
  readonly funcId: FuncId;
}

/** A button for something that goes on in the game: on the bars over the map, and in the activity hall. */
export class ActivityBtn extends BComponent {
  iconSpr!: ResSprite;
  nameLab!: RichTextEx;
  btn!: UIButton;
  /** Something new, and a full bag. */
  newRedPoint: Node | null = null;
  fullRedPoint: Node | null = null;
  /** "挑战" and "进行中". */
  challengeTag: Node | null = null;
  actOpening: Node | null = null;
  timeLab: CustomTimeLab | null = null;
  funcId = 0;
  /** Of its row; 0 without one. */
  cfgId = 0;
  /** Its place among the others. */
  sort = 0;

  protected override onLoad(): void {
    this.timeLab?.node.on('complete', this.hideTime, this);
  }

  setData({ id, name, funcId }: ActivityRow): void {
    this.cfgId = id;
    this.nameLab.string = name;
    this.updateByFuncId(funcId);
    // Read only after updateByFuncId, since the look depends on the funcId stored there. A
    // countdown of 0 is still passed on; only a look without a countdown leaves the label alone.
    const left = this.look.countDown?.();
    if (left !== undefined) this.timeLab?.countLeft(left);
  }

  setDataByFuncId(funcId: FuncId): void {
    // Without a row the name becomes empty, and updateByFuncId then returns early, so icon, click
    // and funcId stay as they were.
    this.nameLab.string = CFGFunction.getOrNull(funcId)?.name ?? '';
    this.updateByFuncId(funcId);
  }

  updateByFuncId(funcId: FuncId): void {
    const row = CFGFunction.getOrNull(funcId);
    if (!row) return;
    this.funcId = funcId;
    this.showIcon(row.icon);
    this.btn.setOnClick(this.open, this);
    // The button can be given another function later, so the old bindings go before those of the
    // new row are added.
    this.unbindAllRedPoints();
    for (const type of row.redPointType ?? []) this.bindRedPoint(type, this.node);
    lookAfter(this, this.look.updateEvents, this.setIcon);
    this.setIcon();
  }

  /** What its feature says of it. */
  private get look(): ButtonLook {
    // The empty object lets callers destructure at once: for an id without an entry all parts are
    // undefined and their steps are skipped.
    return mainScreen.buttons[this.funcId as FuncId] ?? {};
  }
  setIcon(): void {
    const { icon, name, corner, isNew, isChallenge, isRunning } = this.look;
    const ownName = name?.();
    // An icon or name that the look leaves out or returns empty doesn't erase the one from the
    // row.
    this.showIcon(icon?.());
    if (ownName) this.nameLab.string = ownName;
    // Only marks that the look defines are updated; the nodes of the others keep their state.
    if (corner) this.updateBagNewRedPoint();
    if (isNew) this.updateNewRedPoint();
    if (isChallenge) this.updateAbyssChallengeTag();
    if (isRunning) this.updateOpenServerBossTag();
  }
  private showIcon(icon: string | undefined): void {
    if (icon) this.iconSpr.setSpriteFrame(Bundles.MODULEICON + icon);
  }

  /** The hall opens below its button, other windows as the guide says that has pointed here. */
  private open(): void {
    const { x, y } = toWorld(this.node, { x: 0, y: 0 });
    const asked = this.node.getComponent(GuideExtraData)?.numbers;
    // Without a GuideExtraData on the node, the view is opened with undefined as its argument.
    CFGFunction.openView(this.funcId, this.funcId === FuncId.BrilliantActivity ? [x, y] : asked);
  }

  /** Removes the button if its function is hidden by now, and says so. */
  refresh(): boolean {
    // After true the node is destroyed, so the caller must drop the button from its own lists.
    const isHidden = ConditionStd.isHide(this.funcId);
    if (isHidden) this.node.destroy();
    return isHidden;
  }

  // Marks, once for a burst of changes

  @DelayTrigger(100)
  updateBagNewRedPoint(): void {
    showCorner(this, this.look);
  }

  @DelayTrigger(50)
  updateNewRedPoint(): void {
    // The ordinary red point goes first: while it is active, the new mark stays hidden even if the
    // look reports something new.
    const waits = !!this.node.getChildByName('_redPoint_')?.active;
    if (this.newRedPoint) this.newRedPoint.active = !waits && !!this.look.isNew?.();
  }

  @DelayTrigger(100)
  updateAbyssChallengeTag(): void {
    if (this.challengeTag) this.challengeTag.active = !!this.look.isChallenge?.();
  }

  @DelayTrigger(100)
  updateOpenServerBossTag(): void {
    if (this.actOpening) this.actOpening.active = !!this.look.isRunning?.();
  }

  private hideTime(): void {
    this.timeLab?.clear();
    if (this.timeLab) this.timeLab.node.active = false;
  }
}
