/*
 * Fills the pieces of a run with fixed values once, at the start: its card, wave tracks, owners'
 * bands, a split bar, awards and costs. Most values are passed straight to the widgets, but the
 * awards also go through a property of the player's model, which is changed between one cell and
 * the next.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { EXAMPLE_RULES, exampleRewards } from '../../commonComp/examples';
import type { OwnerBand } from '../../commonComp/fights/OwnerBand';
import type { SplitBar } from '../../commonComp/fights/SplitBar';
import { type AssetComp, PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import type { SecretAwardItem } from '../../commonComp/rewards/SecretAwardItem';
import type { RunCard } from '../../commonComp/runs/RunCard';
import type { WaveTrack } from '../../commonComp/runs/WaveTrack';

/** What a run shows while it lasts, and whose the land is. */
export class GalleryRuns extends Component {
  card!: RunCard;
  waves: WaveTrack[] = [];
  owners: OwnerBand[] = [];
  split!: SplitBar;
  awards: SecretAwardItem[] = [];
  base!: Label;
  rate!: Label;
  sum!: Label;
  coin!: ResSprite;
  costs: AssetComp[] = [];

  protected override start(): void {
    this.card.show('幽暗森林', '第一章', EXAMPLE_RULES);
    // At least three tracks are needed, in this order, as each one gets numbers of its own.
    const [running, resting, last] = this.waves;
    running!.show(2, 5);
    resting!.show(4, 8);
    last!.show(7, 8);
    const [nobody, blue, red] = this.owners;
    nobody!.show('none');
    blue!.show('blue', '裂谷之门');
    red!.show('red', '炽阳城');
    this.split.show(128, 99);
    this.awards.forEach((cell, i) => {
      // Set before the cell is filled, so that the first cell is filled at a rate of 1 and the
      // second at 2. The last rate stays in the model.
      App.acModel?.setPropValue(Prop.abyssHangRate, i + 1);
      cell.initForShow(exampleRewards(60 * (i + 1))[0]!, true);
    });
    // The first cost is small, 10, and any further one is 9,000,000, which shows both a short and
    // a long number.
    this.costs.forEach((cost, i) => cost.setData({ type: Prop.Coin, id: 0, count: i ? 9e6 : 10 }, PRICE_ALONE));
    this.base.string = '500';
    this.rate.string = '125%';
    this.sum.string = '627';
    this.coin.setSpriteFrame('image/item/abyss_coin');
  }
}
