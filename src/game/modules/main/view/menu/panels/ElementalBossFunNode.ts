/*
 * Shows the name of the invading element and a countdown to its end. A change of theme or day
 * recomputes both, and the countdown's own complete event hides the time when it runs out in
 * between.
 */
import { GameEvent } from '../../../../../../config/GameEvent';
import type { Label } from '../../../../../../engine/components/Label';
import type { Node } from '../../../../../../engine/node/Node';
import { neighbours } from '../../../../../../neighbours';
import { BComponent } from '../../../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../../../component/numbers/CustomTimeLab';
import { ELEMENTS } from '../../../../elementalBoss/model/elements';
import { timeOfTheme } from '../../../../elementalBoss/model/invasion';

const MONTH_MS = 30 * 24 * 3600 * 1000;

/** In the menu: which element invades, and until when. */
export class ElementalBossFunNode extends BComponent {
  themeLab!: Label;
  cusTimeLb!: CustomTimeLab;
  timeNode!: Node;

  protected override onLoad(): void {
    this.listen(GameEvent.ELEMENTAL_BOSS_THEME_CHANGE, this.updateContent);
    this.listen(GameEvent.CROSS_DAY, this.updateContent);
    this.cusTimeLb.node.on('complete', this.hideTime, this);
    this.updateContent();
  }

  private updateContent(): void {
    // Themes count from 1, so theme 1 reads ELEMENTS[0]; a theme of 0 finds nothing and leaves the
    // name empty.
    this.themeLab.string = ELEMENTS[neighbours.ElementBossMgr.getTheme() - 1]?.name ?? '';
    const left = timeOfTheme(neighbours.ElementBossMgr.getMaxOpenDay());
    // Time left is shown only strictly between zero and 30 days; at exactly 30 days it is hidden
    // and the countdown cleared.
    this.timeNode.active = left > 0 && left < MONTH_MS;
    if (this.timeNode.active) this.cusTimeLb.startMs(left);
    else this.cusTimeLb.clear();
  }
  private hideTime(): void {
    this.timeNode.active = false;
  }
}
