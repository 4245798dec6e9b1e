import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { FLAGS, PICTURES, type Site } from './CampaignDefind';

export interface Holding {
  readonly site: Site;
  /** Where it is drawn. */
  readonly cell: number;
  readonly owner: number;
}

/** A city or one's own find below the map. A tap leads there. */
export class CampaignBuildItem extends ItemBase<Holding> {
  btn!: UIButton;
  buildImg!: ResSprite;
  flag!: Sprite;
  nameLab!: Label;

  protected override onLoad(): void {
    this.btn.setOnClick(() => {
      if (this.mData && this.mData.cell > 0)
        App.EventManager.emitEvent(GameEvent.CAMPAIGN_MAP_POSITION, this.mData.cell, true);
    }, this);
  }

  override UpdateItem(holding: Holding, index = 0): void {
    super.UpdateItem(holding, index);
    const { site, owner } = holding;
    this.buildImg.setSpriteFrame(PICTURES, site.picture);
    this.nameLab.string = site.name;
    const flag = FLAGS[owner];
    this.flag.node.active = !!flag;
    if (flag) this.flag.picture = flag;
  }
}
