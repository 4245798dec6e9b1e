/*
 * Draws one face-down card of the reward board and turns it once the model names an owner for it.
 * The view calls setCard once the node has its position; refreshItem then runs at once and again
 * for each reported change of that card. A tap turns nothing by itself: press passes the index to
 * the view, which sends the request, and the face appears when refreshItem finds an aid above 0.
 */
import { App } from '../../../../App';
import { CFG_TeamdungeonAwardEx } from '../../../../config/newCfg/world/rift';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { crouch, MIDDLE, SMALL } from '../../../component/pictures/blow';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { DrawResultCard } from '../../commonComp/rewards/DrawResultCard';
import { drawnCard } from '../../draw/model/drawnCard';
import { SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';
import type { SpacetimeCardView } from './SpacetimeCardView';
import { plainName } from './SpacetimeMatchItem';

/** The player's own rise so far, and stay up. */
const RISE = 16;
const RISE_SECONDS = 0.18;

/** A card of the rift. Its back is all that one sees until somebody turns it. */
export class SpacetimeCardItem extends BComponent {
  btn!: UIButton;
  card!: DrawResultCard;
  body!: Node;
  rays!: Node;
  nameLab!: Label;
  private idx = 0;
  private view!: SpacetimeCardView;
  private isOpen = false;

  protected override onLoad(): void {
    this.btn.setOnClick(this.press, this);
  }

  setCard(idx: number, view: SpacetimeCardView): void {
    this.idx = idx;
    this.view = view;
    const { x, y } = this.node;
    // The rays move out of the card into the view's shared light node, so they lie below the
    // neighbouring cards too. Their position is copied from the card, which fits only while light
    // and content share an origin. RISE is added because the body of an own card ends that much
    // higher.
    this.rays.detach();
    view.light.addChild(this.rays);
    this.rays.setPosition(x, y + RISE);
    this.refreshItem();
  }

  refreshItem(): void {
    const rift = SpacetimeRiftMgr.instance;
    const card = rift.getRewCard(this.idx);
    if (!card) return;
    const isOpen = card.aid > 0;
    const isOwn = isOpen && card.aid === App.acModel?.roleId;
    this.nameLab.string = plainName(card.name);
    this.nameLab.node.color = isOwn ? ColorUtils.GREEN : ColorUtils.WHITE;
    // The name may be redrawn at each call, but the turn runs once: later updates of an open card
    // stop here.
    if (!isOpen || this.isOpen) return;
    this.isOpen = true;
    const award = CFG_TeamdungeonAwardEx.getRewByLevelId(rift.getPlayingLevelId(), card.lib_idx)?.award;
    const item = award && GlobalFunc.parseItem(award.id, award.type, award.count);
    if (!award || !item) return;
    this.card.setCard(drawnCard(award));
    this.card.turn(false, isOwn ? MIDDLE : SMALL, 0);
    this.rays.active = isOwn;
    this.rays.color = ColorUtils.getColorByQuality(item.getQuality());
    if (isOwn) this.trackTween(tween(this.body).to(RISE_SECONDS, { y: RISE }, 'quadOut').start());
  }

  private press(): unknown {
    if (this.isOpen) return;
    // The card gives way only if a turn is left. Without one the view is still called, since it
    // shows the tip.
    if (this.view.left > 0) crouch(this.card.node);
    return this.view.turn(this.idx);
  }
}
