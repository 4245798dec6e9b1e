/*
 * Offers three building parts for windows that sell something: a graded card, a tick box with its
 * question and a button without a picture. The card uses the last of these as its own touch area,
 * under the slot `btn`. That cover starts inactive, so the card can't be pressed until its
 * component switches the node on. The card's inner parts are bound to the card's own component,
 * and the caller reaches them through that component alone.
 */
import { PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { HangingCom, TitleCom } from '#src/game/modules/commonComp/heroes/dressUpModels';
import { OfferFace } from '#src/game/modules/shop/view/OfferFace';

/**
 * `tinted` is bound twice in the card, index 0 to the glow and index 1 to the rim, so the
 * component has to declare two entries in it.
 */
const face = slots(OfferFace);
/**
 * Used by the tick box for its two states: the empty box is active at first and the ticked one is
 * not, which matches a button that starts unselected.
 */
const button = slots(UIButton);

/** A card in the colour of its grade. Its component is an `OfferFace`. The plate is for a title or a follower. */
export const FaceCard = ({
  size: [width, height],
  plateY,
  slot,
  children,
  nodeSlot,
  ...place
}: Place & {
  /**
   * Width and height of the whole card. Name and description wrap or shrink within the width less
   * 30, and the plate takes the width less 40, so a narrow card squeezes these first.
   */
  readonly size: readonly [number, number];
  /**
   * Counted from the card's middle, unlike picture, name and text, which hang from its top edge. A
   * caller that changes the height has to look at this value again.
   */
  readonly plateY: number;
  /**
   * Optional, since the card may also be the root of something that finds the component by itself.
   */
  readonly slot?: SlotsOf<OfferFace>;
  /**
   * Come last in the card, after the touch cover and the plate.
   */
  readonly children?: Children;
}) => {
  // The origin lies in the card's middle, so the top edge is at half the height. With a height of
  // 400 it is 200: the name comes to 160, the picture to 50 and the text to -56. Extra height thus
  // opens up at the bottom.
  const top = height / 2;
  return (
    <node name="card" {...place} size={[width, height]} slot={nodeSlot}>
      <OfferFace slot={slot} />
      <Picture frame="card-face" size={[width, height]} slot={face.ground} />
      <Picture frame="lamp-glow" size={[width, width]} y={top - 150} opacity={110} nodeSlot={face.tinted[0]!} />
      <Picture frame="card-rim" size={[width, height]} nodeSlot={face.tinted[1]!} />
      <Picture frame="lamp-rays" size={[230, 230]} y={top - 150} opacity={130} />
      <PathPicture name="picture" size={[142, 142]} y={top - 150} slot={face.picture} />
      <node name="name" y={top - 40}>
        <Label style={{ size: 29, face: 'title', outline: [2.5, 0x151517] }} maxWidth={width - 30} />
        <QualityLabel slot={face.nameLab} />
      </node>
      <Rich
        look="field"
        outline="black"
        color="name"
        y={top - 256}
        maxWidth={width - 30}
        lineHeight={27}
        align="center"
        slot={face.textLab}
      />
      <PathPicture name="badge" size={[76, 33]} x={44 - width / 2} y={top - 82} slot={face.badge} />
      <Text look="field" color="name" x={39 - width / 2} y={top - 82} slot={face.badgeLab} />
      <Cover size={[width, height]} slot={face.btn} />
      <Picture name="plate" frame="badge-plate" size={[width - 40, 54]} y={plateY} nodeSlot={face.plate}>
        <node name="title" y={-18} scale={0.9}>
          <TitleCom slot={face.titleCom} />
        </node>
        <node name="hanging" x={64} y={-12} scale={0.8}>
          <HangingCom slot={face.hangingCom} />
        </node>
      </Picture>
      {children}
    </node>
  );
};

/** On or off: a box with its question at the right. Its place is the box. */
export const Tick = ({
  text,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & { readonly text: string; readonly slot: SlotsOf<UIButton> }) => (
  <node name="tick" {...place} size={[210, 52]} anchor={[0.1, 0.5]}>
    <UIButton buttonType={UIButtonType.CheckBox} slot={slot} />
    <Picture frame="checkbox" size={[36, 36]} nodeSlot={button.normalNode} />
    <Picture frame="checkbox-on" size={[36, 36]} active={false} nodeSlot={button.selectedNode} />
    <node x={28} anchor={[0, 0.5]} color={0xd3d8de}>
      <Label string={text} style={{ size: 20 }} />
    </node>
  </node>
);

/** An invisible button over something that waits: the thing itself stays what it is. */
export const Cover = ({ slot, ...place }: Omit<Place, 'nodeSlot'> & { readonly slot: SlotsOf<UIButton> }) => (
  <node name="fetch" {...place} active={false}>
    <UIButton slot={slot} />
  </node>
);
