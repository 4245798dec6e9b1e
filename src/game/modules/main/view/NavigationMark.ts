import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { fight } from '../../../unit/fight/fight';

/** Says that the hero finds his way by himself. While he also fights by himself, that says enough. */
export class NavigationMark extends BComponent {
  navigationNode!: Node;

  protected override onLoad(): void {
    this.navigationNode.active = false;
    this.listen(FightEvent.START_NAVIGATION, () => {
      this.navigationNode.active = !fight.auto.isLeading;
    });
    this.listen(FightEvent.STOP_NAVI_WALK, () => {
      this.navigationNode.active = false;
    });
  }
}
