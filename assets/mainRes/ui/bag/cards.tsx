/*
 * Draws the three kinds of cards that stand for a collectible, a skill and an artifact. Each puts
 * its own component on a node of fixed size and calls `Face` for the common parts, which are tied
 * to the slots of RewardCard. What a kind adds goes over the icon but under the cover for things
 * already owned.
 */
import { Cost, Light, PathPicture, Picture, type Place, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BagArtifactItem } from '#src/game/modules/commonComp/cells/BagArtifactItem';
import { BagCollectItem } from '#src/game/modules/commonComp/cells/BagCollectItem';
import { BagSkillItem } from '#src/game/modules/commonComp/cells/BagSkillItem';
import { RewardCard } from '#src/game/modules/commonComp/rewards/RewardCard';

const $ = slots(RewardCard);
const collectible = slots(BagCollectItem);
const skill = slots(BagSkillItem);

/**
 * Exported so that others can hang a card by its upper edge, half of 158 below a point.
 */
export const CARD = [126, 158] as const;

/** What the cards have in common; between the frame and the marks lies what each kind adds. */
const Face = ({ children }: { readonly children?: Children }): Children => [
  <UIButton slot={$.Btn} />,
  <Picture frame="panel-card" size={CARD} />,
  <PathPicture name="frame" size={[96, 96]} y={20} slot={$.tipsBg} />,
  <PathPicture name="icon" size={[80, 80]} y={20} slot={$.imag} />,
  ...(children ? [children].flat() : []),
  <PathPicture name="type" size={[26, 26]} x={-42} y={60} slot={$.typeIcon} />,
  <Text name="name" look="small" color="name" y={-54} maxWidth={114} slot={$.nameLab} />,
  <node name="owned" active={false} slot={$.maskNode}>
    <Picture frame="cell-empty" size={[96, 96]} y={20} opacity={200} />
    <Text text="已拥有" look="small" color="name" y={48} />
    <Text text="转化为" look="tiny" y={24} />
    <Cost x={40} y={-4} slot={$.awCell} />
  </node>,
];

/**
 * The size is left out because it belongs to the card. The slot may be missing, as when a card is
 * the root of a prefab.
 */
type CardProperties<Card> = Omit<Place, 'size'> & { readonly slot?: SlotsOf<Card> | undefined };

/**
 * The light of 100 is a little larger than the frame of 96 and shares its middle, so it shows
 * around it.
 */
export const CollectibleCard = ({ slot, nodeSlot, ...place }: CardProperties<BagCollectItem>) => (
  <node {...place} size={CARD} slot={nodeSlot}>
    <BagCollectItem slot={slot} />
    {Face({
      children: [<Light size={100} y={20} slot={collectible.light} />],
    })}
  </node>
);

/**
 * The mark for the kind of skill mirrors the type mark: 42 to the right instead of to the left, at
 * the same height.
 */
export const SkillCard = ({ slot, nodeSlot, ...place }: CardProperties<BagSkillItem>) => (
  <node {...place} size={CARD} slot={nodeSlot}>
    <BagSkillItem slot={slot} />
    {Face({ children: <PathPicture name="kind" size={[26, 26]} x={42} y={60} slot={skill.iconType} /> })}
  </node>
);

export const ArtifactCard = ({ slot, nodeSlot, ...place }: CardProperties<BagArtifactItem>) => (
  <node {...place} size={CARD} slot={nodeSlot}>
    <BagArtifactItem slot={slot} />
    {Face({})}
  </node>
);
