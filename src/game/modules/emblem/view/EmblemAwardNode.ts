/*
 * Shows the prize of one emblem and claims it. A tap on a prize that isn't due shows the item's
 * tips; otherwise the claim is sent and the present level remembered. After a short delay that
 * level is compared with the current one, and a rise is announced by an event. If the level hasn't
 * risen by then, the listener on the level property takes over.
 */
import { App } from '../../../../App';
import type { CFG_EmblemGroup } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { emblemLevel, isLadderDone, isPrizeDue, itemsOf } from '../model/levels';

/** From a claim until the next emblem is told of. */
const TELL_SECONDS = 0.4;
const NUDGE = 18;
const NUDGE_SECONDS = 0.7;

/** The prize of an emblem, at the end of its bar. */
export class EmblemAwardNode extends BComponent {
  item!: bagItem;
  btn!: UIButton;
  seat!: Sprite;
  /** Light behind it, and a red dot, while it waits. */
  due!: Node;
  dot!: Node;
  hint!: Node;
  taken!: Node;
  private level = 0;
  private prize: readonly VoItemData[] = [];
  /** The emblem whose prize the player has just asked for. */
  private claimed = 0;
  private isLate = false;

  protected override onLoad(): void {
    this.btn.setOnClick(this.take, this);
    // A level that changes within the delay is left to the timer; only a late one is told of from
    // here.
    this.listenOwn([Prop.EmblemLevel], () => this.isLate && this.tellLevel());
    // The resting place is read once, and the hint swings between it and 18 to its left: from 100
    // to 82 and back.
    const { x } = this.hint;
    this.trackTween(
      tween(this.hint)
        .forever((steps) => steps.to(NUDGE_SECONDS, { x: x - NUDGE }).to(NUDGE_SECONDS, { x }))
        .start(),
    );
  }

  setData({ id, awards }: CFG_EmblemGroup): void {
    this.level = id;
    this.prize = itemsOf(awards.slice(0, 1));
    this.item.node.active = !!this.prize.length;
    for (const item of this.prize) this.item.initForShow(item, true);
    const isDue = isPrizeDue(id);
    // No level follows the last emblem, so its prize is known to be taken only by the ladder's
    // flag. Any other is taken once the level is higher: emblem 3 at level 4.
    const isTaken = isLadderDone() || emblemLevel() > id;
    this.seat.picture = `${Bundles.EMBLEM}emblem/btn_wz_${isDue || isTaken ? '002' : '001'}`;
    this.taken.active = isTaken;
    for (const mark of [this.due, this.dot, this.hint]) mark.active = isDue;
  }

  private take(): void {
    if (!isPrizeDue(this.level)) return this.item.showItemTips();
    if (!BagManager.instance.checkCanPutInBagList(this.prize)) return;
    Misc15.sendEmblemAward();
    // The level to beat. Claimed at 3, tellLevel announces 4; still at 3, it sets isLate and runs
    // again when the level property changes.
    this.claimed = emblemLevel();
    this.scheduleOnce(this.tellLevel, TELL_SECONDS);
  }
  /** The server may need longer. */
  private tellLevel(): void {
    const hasRisen = emblemLevel() > this.claimed;
    this.isLate = !hasRisen;
    if (hasRisen) App.EventManager.emitEvent(GameEvent.EMBLEM_AWARD_GET, emblemLevel());
  }
}
