/*
 * Draws the ring of squares with the prize on each, and lights, sinks or flashes single ones when
 * told to. It knows nothing of dice or walking: the page that owns it hands over the rewards and
 * says which square is stood on. A square's number, counted from 0, is the index into all its
 * lists, so these must have the same length and order.
 */
import type { CFG_OpenGridLib } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { calm } from '../../../../engine/tween/calm';
import { tween } from '../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BEAT, blow } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showPicture } from '../../commonComp/cells/showItem';
import { isCorner } from '../model/board';

const SLABS = `${Bundles.OPEN_DAY_DICE}openServerLaunch`;
const SINKS = 9;
/** In the item's column `itemTag`. */
const BOUND_TAG = 'icon_common_026';

/** As it lies there until somebody stands on it. */
export const slabOf = (place: number): string =>
  `${SLABS}/${isCorner(place) ? 'bg_kfkh_003' : place % 2 ? 'bg_kfkh_004' : 'slab_violet'}`;

/** The ring of squares, and what lies on each. All lists go by the squares. */
export class DiceBoard extends BComponent {
  slabs: Sprite[] = [];
  things: Node[] = [];
  icons: ResSprite[] = [];
  buttons: UIButton[] = [];
  counts: Label[] = [];
  /** On things that can't be traded. */
  locks: Node[] = [];
  prizes: readonly (VoItemData | null)[] = [];

  protected override onLoad(): void {
    // The prize is looked up at the tap, so the handlers stay right when `show` brings other
    // rewards.
    this.buttons.forEach((button, place) =>
      button.setOnClick(() => GlobalFunc.showItemTips(this.prizes[place] ?? null, button.node)),
    );
  }

  /**
   * The rewards must come sorted by square, as they are matched by position and not by their own
   * `idx`. Only the first award of each is shown; a square without one hides its thing.
   */
  show(rewards: readonly CFG_OpenGridLib[]): void {
    this.prizes = this.slabs.map((_, place) => {
      const prize = rewards[place]?.awards[0];
      return prize ? GlobalFunc.parseItem(prize.id, prize.type, prize.count) : null;
    });
    this.prizes.forEach((prize, place) => {
      this.things[place]!.active = !!prize;
      if (!prize) return;
      showPicture(this.icons[place]!, prize);
      this.counts[place]!.string = `x${StringUtils.formatCurrencyKM(prize.count, 1)}`;
      // A thing without a row in the item table gets no lock.
      this.locks[place]!.active = CFG_Item.getOrNull(prize.itemConfigId)?.itemTag === BOUND_TAG;
    });
  }

  /** The rewards have risen: those that tell so best flash. */
  flash(rewards: readonly CFG_OpenGridLib[]): void {
    // `idx` counts from 1 and the squares from 0: the reward with `idx` 1 lies on square 0.
    for (const { idx, tag } of rewards) if (tag === 1) blow(this.things[idx - 1]!, BEAT);
  }

  /** Somebody stands there, or has gone on. */
  light(place: number, isLit: boolean): void {
    // Going dark has to restore the square's own slab, which depends on its place, while the lit
    // ones differ only between corner and side.
    const lit = `${SLABS}/${isCorner(place) ? 'slab_corner_lit' : 'slab_lit'}`;
    this.slabs[place]!.picture = isLit ? lit : slabOf(place);
  }

  /** It gives way under whoever lands on it. */
  sink(place: number): void {
    const { node } = this.slabs[place]!;
    this.light(place, true);
    // With calm on, the square lights up but doesn't move.
    if (calm.isOn) return;
    this.trackTween(
      tween(node)
        .to(0.05, { y: node.y - SINKS }, 'quadOut')
        .to(0.14, { y: node.y }, 'quadOut')
        .start(),
    );
  }
}
