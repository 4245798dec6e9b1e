/*
 * Draws a soul card in layers and sets out six of them. SoulCard binds its pictures, labels and
 * marks to SoulCardItem, and later children lie over earlier ones, so the ground comes first and
 * the marks last. sixCards turns an index into a column and a line: card 4 gets column 1 of the
 * second line, at x -165 and y -116. Its argument must have handles for indexes 0 to 5.
 */
import { Cost, LOOKS, PathPicture, Picture, type Place, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { SoulCardItem } from '#src/game/modules/equipment/soulCard/SoulCardItem';

/**
 * The same handles serve the inside of every card. What tells one card from another is the slot
 * given to SoulCard, which goes to its SoulCardItem.
 */
const card = slots(SoulCardItem);
/**
 * The steps of 200 and 260 in sixCards leave gaps of 30 and 20 between cards of this size. The
 * selection frame is 18 larger each way, so it reaches 9 past every edge and still fits in the
 * gaps.
 */
const SIZE = [170, 240] as const;

/**
 * The Sprite has no frame of its own, and ResSprite is told to keep the size of the node, so a
 * loaded picture takes 170 by 240 whatever its own measures. The ground and the rim use it to line
 * up exactly, with the icon between them.
 */
const Stretched = ({ slot }: { readonly slot: SlotsOf<ResSprite> }) => (
  <node size={SIZE}>
    <Sprite />
    <ResSprite sizeType={ResSpriteSize.KEEP_SIZE} slot={slot} />
  </node>
);

/** A soul card, or the place for one. */
export const SoulCard = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<SoulCardItem> | undefined }) => (
  <node {...place} size={SIZE} slot={nodeSlot}>
    <SoulCardItem slot={slot} />
    <Flash slot={card.flash} />
    <UIButton slot={card.btn} />
    <Picture frame="panel-card" size={SIZE} />
    <Stretched slot={card.ground} />
    <PathPicture size={[164, 164]} y={12} slot={card.icon} />
    <Stretched slot={card.rim} />
    {/* Its corners reach under the name. */}
    <Picture frame="cell-selected" size={[188, 258]} active={false} nodeSlot={card.select} />
    <node y={-84} slot={card.plate}>
      <Picture frame="badge-plate" size={[160, 58]} y={-4} />
      <node name="name" y={-10}>
        <Label style={LOOKS.itemName} maxWidth={150} />
        <QualityLabel slot={card.nameLab} />
      </node>
    </node>
    <node name="star" x={-62} y={-38} slot={card.starNode}>
      <Picture frame="star-on" size={[30, 29]} />
      <Text look="field" color="level" x={18} anchor={[0, 0.5]} slot={card.starLab} />
    </node>
    <Picture frame="skill-face" size={[40, 40]} x={-64} y={98} nodeSlot={card.elementBack} />
    <PathPicture size={[30, 30]} x={-64} y={98} slot={card.element} />
    <Text look="field" color="name" x={56} y={98} anchor={[1, 0.5]} slot={card.levelLab} />
    <Picture frame="button-add" size={[52, 52]} y={14} active={false} nodeSlot={card.add} />
    <Picture frame="mark-lock" size={[40, 50]} y={20} active={false} nodeSlot={card.lock} />
    <Cost x={44} y={-42} slot={card.price} />
    <Text color="note" y={-38} slot={card.stateLab} />
  </node>
);

/** Three a line. */
export const sixCards = (place: { readonly [index: number]: SlotsOf<SoulCardItem> }): Children =>
  [0, 1, 2, 3, 4, 5].map((i) => <SoulCard x={-365 + (i % 3) * 200} y={i < 3 ? 144 : -116} slot={place[i]!} />);
