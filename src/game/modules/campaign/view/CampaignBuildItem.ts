/*
 * Shows one holding in a list below the map and, when tapped, sends out an event with its cell for
 * the map to move to.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { Site } from '../model/sites';
import type { CampaignBuild } from './CampaignBuild';

export interface Holding {
  readonly site: Site;
  /** Where it is drawn. */
  readonly cell: number;
}

/** A city or one's own find below the map. A tap leads there. */
export class CampaignBuildItem extends ItemBase<Holding> {
  btn!: UIButton;
  build!: CampaignBuild;

  protected override onLoad(): void {
    this.btn.setOnClick(() => {
      // The holding is read at the tap and not when the handler is set, so a reused item leads to
      // its present site. Before any data, or with a cell of 0 or less, nothing is sent.
      if (this.mData && this.mData.cell > 0)
        App.EventManager.emitEvent(GameEvent.CAMPAIGN_MAP_POSITION, this.mData.cell, true);
    }, this);
  }

  override UpdateItem(holding: Holding, index = 0): void {
    super.UpdateItem(holding, index);
    this.build.show(holding.site);
  }
}
