/*
 * Fills one page from two sources: the pass count comes with the view data, while the id of the
 * fight comes from the record in BoxBagMgr. That id selects the list of waves and, with the pass
 * count, the awards.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { awardsOfWaves, ratingPicture, wavesOf } from '../../boxBag/model/sideAwards';
import { showReward } from '../../commonComp/rewards/showReward';
import type { MaterialResult } from '../model/receiveCampaign';

/** How many waves he has passed, and what they have brought. */
export class MaterialFubenResultPage extends BasePage<MaterialResult> {
  waveLab!: Label;
  noRating!: Node;
  rating!: ResSprite;
  awards!: VirtualViewList<VoItemData>;

  override onPage(): void {
    const record = BoxBagMgr.instance.getTriggerFubenSyncData();
    // Without a record the page keeps what its nodes already show.
    if (!record) return;
    const { passCount } = this.viewData;
    // With 3 waves passed out of 10 this reads 3/10.
    this.waveLab.string = `${passCount}/${wavesOf(record.id).length}`;
    this.noRating.active = passCount <= 0;
    this.rating.node.active = passCount > 0;
    // No picture is asked for at zero, where noRating takes its place.
    if (passCount > 0) this.rating.setSpriteFrame(ratingPicture(passCount));
    this.awards.SetCallbacks({ onItemUpdate: showReward });
    this.awards.ShowData(awardsOfWaves(record.id, passCount));
  }
}
