/*
 * Draws a single hole of a relic slot and answers taps on it. setData reads the state of the hole
 * and the rune in it from the player's data, redraws everything and tells its caller whether a
 * rune has just arrived. updateInlayState switches the hole into a mode in which a tap swaps its
 * rune for the waiting one, and the next setData ends that mode. A tap leads to an unlock offer,
 * the swap, the tips of the rune or a hint, depending on the state that was drawn last. runeIn and
 * runeItem also serve the relic list and the main view.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_FuWenUnlockCfg } from '../../../../config/newCfg/equipment/CFG_FuWenUnlockCfg';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { showBeside } from '../../../../manager/global/showBeside';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { Equip9 } from '../../../net/protocol/Equip9';
import { requestChange } from '../../../net/protocol/request';
import { ColorUtils } from '../../../utils/ColorUtils';
import { runePicture } from '../../bag/model/itemPictures';
import { paint, show } from '../../commonComp/cells/cellParts';
import { ask } from '../../msgBox/model/ask';
import { EquipmentManager } from '../model/EquipmentManager';
import { runeEffect } from '../model/runeEffect';
import { HoleState, holeState } from '../model/runes';

const { ADT_FuWenInlayData } = gameProto.enum_def.ActorDataType;
/** Degrees to each side, and the seconds that each way takes. */
const [SHAKE, STEP] = [15, 0.1];
const CLOSED_OPACITY = 153;
const manager = EquipmentManager.instance;

interface Rune {
  readonly id: number;
  readonly quality: number;
}
/** What lies in a hole. */
export function runeIn(relic: number, hole: number): Rune | null {
  const row = ActorDataStrategyFactory.getDataByIdAndIdx(ADT_FuWenInlayData, relic, hole);
  return row?.lv ? { id: row.lv, quality: row.val } : null;
}
export const runeItem = ({ id, quality }: Rune, count = 1) => GlobalFunc.parseItem(id, Prop.Item, count, quality)!;

/** A hole of a relic: locked, for sale, empty, or with a rune. */
export class FuwenHoleItem extends BComponent {
  btn!: UIButton;
  ground: Node[] = [];
  icon!: ResSprite;
  lock!: Node;
  add!: Node;
  lit!: Node;
  dot!: Node;
  beam!: Node;
  textLab!: Label;
  private relic = 0;
  private hole = 0;
  private rune: Rune | null = null;
  /** Takes the place of the one that is here. */
  private newcomer: Rune | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClickBtn, this);
  }
  protected override onDestroy(): void {
    // The shaking repeats forever and does not end by itself, so it has to be stopped with the
    // component.
    stopTweens(this.lock);
  }

  /** Whether a rune has just been set into it. */
  setData(hole: number, relic: number): boolean {
    const state = holeState(relic, hole);
    // A closed hole counts as empty here, whatever its row says.
    const rune = state === HoleState.Open ? runeIn(relic, hole) : null;
    // Both comparisons need the old rune and relic, so they must stay above the assignments. The
    // same id with another quality is a change as well.
    const hasChanged = rune?.id !== this.rune?.id || rune?.quality !== this.rune?.quality;
    // Showing another relic changes the runes too, but nothing was set in then. Going from relic 1
    // to relic 2 gives false, while a new rune in relic 1 as it is being shown gives true. Taking
    // a rune out gives false, as there is no rune left.
    const isNew = !!rune && hasChanged && relic === this.relic;
    Object.assign(this, { hole, relic, newcomer: null });
    this.rune = rune;
    show(this.lock, state !== HoleState.Open);
    show(this.add, state === HoleState.Open && !rune);
    show(this.lit, false);
    for (const part of this.ground) part.opacity = state === HoleState.Open ? 255 : CLOSED_OPACITY;
    this.beam.opacity = rune ? 222 : 51;
    // updateInlayState may have hidden the node, so each redraw brings it back.
    this.node.active = true;
    paint(this.icon, rune ? runePicture(runeItem(rune)) : '');
    const conditions = CFG_FuWenUnlockCfg.getFuWenUnlockCfg(relic, hole)?.unlock_conditions;
    const empty = state === HoleState.Open ? '尚未镶嵌' : `${ConditionStd.getName(conditions)}解锁`;
    this.textLab.string = rune ? runeEffect(rune.id, rune.quality) : empty;
    this.textLab.node.color = rune ? ColorUtils.getColorByQuality(rune.quality) : 0x838790;
    this.dot.active = manager.getFuwenHoleAllRed(relic, hole);
    this.shake(manager.getFuwenUnlockHoleRed(relic, hole));
    return isNew;
  }

  private shake(isOn: boolean): void {
    const { lock } = this;
    // setData comes here at each redraw. Without the stop, a second endless tween would run beside
    // the first, and without the reset the lock could stay tilted at the angle where it was
    // stopped.
    stopTweens(lock);
    lock.angle = 0;
    if (!isOn) return;
    // One round swings to 15 degrees in 0.1 s, over to -15 in 0.2 s and back to 0 in 0.1 s, then
    // rests for 1 s: 1.4 s in all. The middle way is twice as long, so it takes twice the time.
    tween(lock)
      .forever((way) =>
        way
          .to(STEP, { angle: SHAKE }, 'quadInOut')
          .to(2 * STEP, { angle: -SHAKE }, 'quadInOut')
          .to(STEP, { angle: 0 }, 'quadInOut')
          .delay(1),
      )
      .start();
  }

  /** A rune looks for a place: whoever sits here may make room. All other holes are hidden. */
  updateInlayState(id: number, quality: number): void {
    // An empty hole gets null here, so a tap can start a swap just where there is a rune to
    // replace.
    this.newcomer = this.rune && { id, quality };
    show(this.lit, !!this.rune);
    this.node.active = !!this.rune;
  }

  private onClickBtn(): unknown {
    const { relic, hole, rune, newcomer } = this;
    const row = CFG_FuWenUnlockCfg.getFuWenUnlockCfg(relic, hole);
    // The conditions come before the price: a hole that is for sale makes its offer once they are
    // met.
    if (!row || !ConditionStd.checkAllMet(row.unlock_conditions, true)) return;
    if (holeState(relic, hole) === HoleState.Payable) return this.offer(row);
    if (rune && newcomer) {
      Equip9.sendFuWenTakeOn(newcomer.id, newcomer.quality, relic, hole);
      // Leaves the choice at once, without waiting for the answer. The main view hears this and
      // redraws all holes, which also clears the newcomer.
      App.EventManager.emit(GameEvent.EQUIPMENT_FUWEN_EXIT_INLAY_STATUS);
    } else if (rune) {
      const tip = { data: runeItem(rune), isInBag: false, takeOff: true, fuwenHoleIdx: hole };
      showBeside(this.node, ViewId.FUWEN_TIPS_VIEW, tip);
    } else App.showTip('请镶嵌符文');
  }

  private async offer({ cost: [price] }: CFG_FuWenUnlockCfg): Promise<unknown> {
    if (!price) return;
    // Read before the question is asked: the component may be showing another relic by the time
    // the player answers.
    const { relic, hole } = this;
    if (!(await ask({ title: '解锁孔位', price, before: markup`是否消耗`, after: `解锁孔位${hole}` }))) return;
    const send = (): void => Equip9.sendFuWenUnlock(relic, hole);
    // The request goes out from the callback of afford, after the player has agreed. The main view
    // listens to the same property and redraws the holes when it changes.
    return afford(price, TIPS_TYPE.default, () => requestChange(send, Prop.RelicFuWenUnlockPos));
  }
}
