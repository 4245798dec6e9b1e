/*
 * Draws one tab of the layer bar, adding the layer's name to the tab data before the base class
 * shows it.
 */
import { App } from '../../../../App';
import type { CFG_ElementBossSmallLayer } from '../../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../../engine/node/Node';
import { NavBtnVir } from '../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import { CommonUtils } from '../../../utils/CommonUtils';

export interface LayerTab extends NavBtnData {
  readonly row: CFG_ElementBossSmallLayer;
}

/** A layer of the small planet. It is grey until its day comes. */
export class LayeredMapPlaceItem extends NavBtnVir<LayerTab> {
  lock!: Node;

  override initView(tab: LayerTab): void {
    super.initView({ ...tab, navText: `第${tab.row.id}层` });
    // The opening day itself counts as open: with open_day 5, the lock and the grey show on day 4
    // and are gone on day 5.
    const isClosed = App.TimeManager.getOpenDay() < tab.row.open_day;
    this.lock.active = isClosed;
    CommonUtils.setNodeSpriteGray(this.node, isClosed);
  }
}
