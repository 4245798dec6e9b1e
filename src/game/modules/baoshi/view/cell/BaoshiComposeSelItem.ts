/*
 * Shows either an item or, when setData gets undefined, the add sign in its place. Exactly one of
 * the two nodes is active after each call.
 */
import type { Node } from '../../../../../engine/node/Node';
import { BComponent } from '../../../../component/base/BComponent';
import type { VoItemData } from '../../../bag/model/VoItemData';
import type { bagItem } from '../../../commonComp/cells/bagItem';

/** A place for something that will be composed. */
export class BaoshiComposeSelItem extends BComponent {
  item!: bagItem;
  addNode!: Node;

  setData(data: VoItemData | undefined): void {
    this.addNode.active = !data;
    this.item.node.active = !!data;
    if (data) this.item.initForShow(data, true, { showNum: false });
  }
}
