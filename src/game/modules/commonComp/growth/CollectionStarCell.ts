import { App } from '../../../../App';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import { blow, drop, MIDDLE } from '../../../component/pictures/blow';
import { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';

/** Stars count in tiers of five: the sixth one is the first of the next colour. */
const TIER = 5;
/** The old row can be read before the new star comes, and the star before it falls. */
const [WAIT_SECONDS, HANG_SECONDS] = [0.18, 0.07];
/** Gaps between stars: of a row alone, and where it stands beside others. There they overlap. */
export const [ALONE, BESIDE] = [5, -15];
const UNLIT = 'skill-icon_jn_023';

/** The picture of a star: tier 0 is a star that isn't reached. */
export const starFrame = (tier: number): string => `skill-icon_jn_${StringUtils.getIdStr(tier + 2, 3)}`;
export const starTier = (star: number): number => Math.ceil(star / TIER);
/** How many of the row shine. */
export const litStars = (star: number): number => (star > 0 ? star % TIER || TIER : 0);

/** A row of stars: how far something has grown. */
export class CollectionStarCell extends BComponent {
  starNode: Node | null = null;

  /** `gap` in pixels, below 0 to let them overlap; 0 keeps the row's own. Stars that aren't reached are as many, but unlit. */
  UpdateStar(star: number, gap = 0, showsUnlit = true, isReached = true): void {
    if (!this.starNode) return;
    const layout = this.starNode.getComponent(Layout);
    if (layout && gap) layout.gapX = gap;
    const lit = litStars(star) || 1;
    const tier = isReached ? starFrame(starTier(star)) : UNLIT;
    this.starNode.children.forEach((node, i) => {
      node.active = i < lit || showsUnlit;
      if (node.active) node.getComponent(ResSprite)?.setSpriteFrame(Bundles.SKILL_IMGS, i < lit ? tier : UNLIT);
    });
  }

  /** The same, but the newest star hangs in the air first, and falls into its place. */
  rise(star: number): void {
    this.UpdateStar(star);
    const newest = this.starNode?.children[litStars(star) - 1];
    const picture = newest?.getComponent(ResSprite);
    if (!newest || !picture) return;
    picture.setSpriteFrame(Bundles.SKILL_IMGS, UNLIT);
    this.scheduleOnce(() => {
      picture.setSpriteFrame(Bundles.SKILL_IMGS, starFrame(starTier(star)));
      newest.zIndex = 1;
      drop(newest, () => this.land(newest), { from: 3, hangSeconds: HANG_SECONDS });
    }, WAIT_SECONDS);
  }
  private land(newest: Node): void {
    blow(newest, MIDDLE);
    App.SoundManager.playEffect(SoundId.JZBUILD, SoundType.COMMON);
  }
}
