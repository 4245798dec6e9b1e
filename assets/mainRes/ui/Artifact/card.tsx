/*
 * Draws an artifact card, used in two ways: as an element inside a suit's row, and as `card2`, a
 * prefab that a list can take as its cell. Both go through `Card`, so a change to the layout shows
 * in both. The `ArtifactItem2` on the root receives the inner parts through its slots.
 */
import { Bar, CornerTag, PathPicture, Picture, Plate, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { EMPTY_SHRINE } from '#src/game/modules/artifact/model/artifacts';
import { ArtifactItem2 } from '#src/game/modules/artifact/view/ArtifactItem2';

const card = slots(ArtifactItem2);
const SIZE = [208, 226] as const;

/**
 * `slot` is passed on only when it is given, so the component never receives an explicit
 * undefined. The remaining properties go to the root node as its place.
 */
type CardProperties = {
  readonly isInSuit?: boolean;
  readonly x?: number;
  readonly y?: number;
  readonly slot?: SlotsOf<ArtifactItem2>;
};

/** An artifact on a card. */
export const Card = ({ isInSuit = false, slot, ...place }: CardProperties) => (
  <node name="card" size={SIZE} {...place}>
    <ArtifactItem2 isInSuit={isInSuit} {...(slot ? { slot } : {})} />
    <UIButton slot={card.Btn} />
    <Picture name="face" frame="panel-card" size={SIZE} slot={card.card} />
    <Picture name="shrine" frame={EMPTY_SHRINE} size={[164, 164]} y={28} slot={card.shrine} />
    <PathPicture name="picture" size={[118, 118]} y={28} slot={card.imag} />
    <Text name="level" look="field" color="name" x={-92} y={92} anchor={[0, 0.5]} slot={card.lvLab} />
    <CornerTag name="battle" text="出战" size={[58, 26]} x={74} y={92} active={false} nodeSlot={card.battle} />
    <Plate look="field" width={200} y={-54} slot={card.nameLab} />
    <node name="stars" y={-92} slot={card.stars}>
      <Stars size={23} x={-24} slot={card.star} />
      <Text look="field" color="level" x={42} anchor={[0, 0.5]} slot={card.starLab} />
    </node>
    <node name="pieces" y={-92} active={false} slot={card.track}>
      <Bar color="blue" width={170} slot={card.pb} barSlot={card.bar} textSlot={card.lblProgress} />
    </node>
    <Picture name="redPoint" frame="red-dot" x={98} y={106} active={false} nodeSlot={card.redPoint} />
  </node>
);

/**
 * Made without properties, so `isInSuit` is false. The stars and the pieces share y = -92; the
 * pieces start inactive, so a fresh card shows its stars until the two are switched.
 */
export const card2 = prefab(<Card />, ArtifactItem2);
