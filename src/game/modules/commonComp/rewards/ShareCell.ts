import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem, ShowOptions } from '../cells/bagItem';
import type { RewardState } from './rewardState';

/** One thing of a free or a paid share. What waits glows; what has to be bought has a lock on its corner. */
export class ShareCell extends BComponent {
  item!: bagItem;
  light!: Node;
  lock!: Node;

  show(item: VoItemData, state: RewardState, options?: ShowOptions): void {
    this.item.initForShow(item, true, options);
    this.item.setSelectMask(state === 'taken');
    this.item.setItemRed(state === 'due');
    this.light.active = state === 'due';
    this.lock.active = state === 'locked';
  }
}
