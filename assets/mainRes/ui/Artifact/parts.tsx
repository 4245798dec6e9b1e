/*
 * Holds the building blocks that artifact views share: the large face, and rows for effects, gains
 * and suit stages. `Face` and `Effects` are elements to place directly, while `gainRow` and
 * `suitStage` take a width and return a prefab to use as a list's cell. The rows measure from
 * their middle, so their left and right edges are minus and plus half the width. A row must
 * therefore be built with the width of the list that holds it.
 */
import { GrowthArrow, List, PathPicture, Picture, type Place, Plate, Stars, Struck, Text } from '#kit';
import type { AttrEntry } from '#src/config/struct/cells';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { EMPTY_SHRINE } from '#src/game/modules/artifact/model/artifacts';
import type { EffectRow } from '#src/game/modules/artifact/model/effectRows';
import type { SuitStage } from '#src/game/modules/artifact/model/suits';
import { ArtifactBattleAttribute } from '#src/game/modules/artifact/view/ArtifactBattleAttribute';
import { ArtifactFace } from '#src/game/modules/artifact/view/ArtifactFace';
import { ArtifactSuitAttr } from '#src/game/modules/artifact/view/ArtifactSuitAttr';
import { BaseAttrCell } from '#src/game/modules/commonComp/attributes/BaseAttrCell';
import type { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { RowLight } from '#src/game/modules/commonComp/lights/RowLight';

/**
 * The two lights are filled by index, the rays as 0 and the glow as 1. They come before the shrine
 * and the picture, so they lie behind them. `flashSlot` may be left out, as the preview dialog
 * does; the upgrade dialog passes one.
 */
const face = slots(ArtifactFace);
/**
 * `nextAttr` and `nowAttr1` are anchored to the same right edge, width / 2 - 12, so they would
 * overlap if both had text. A row reads either as a value now and next, with the arrow between, or
 * as a single value.
 */
const effect = slots(ArtifactBattleAttribute);
/**
 * With a width of 400 the first text starts at -200, the stars stand at 44 - 200 = -156, and the
 * attributes end at 200 and grow to the left. They hang in a node anchored at its right edge for
 * that reason.
 */
const stage = slots(ArtifactSuitAttr);
/**
 * A gain has one value and no arrow, so its name may take half the width, against 0.36 of it in an
 * effect row.
 */
const gain = slots(BaseAttrCell);

/** An artifact in its light, with its name below. Its place is the middle of the picture. */
export const Face = ({
  slot,
  flashSlot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot: SlotsOf<ArtifactFace>; readonly flashSlot?: SlotsOf<Flash> }) => (
  <node name="face" {...place} slot={nodeSlot}>
    <ArtifactFace slot={slot} />
    <Picture frame="lamp-rays" size={[470, 470]} opacity={170} nodeSlot={face.lights[0]!} />
    <Picture frame="lamp-glow" size={[430, 430]} opacity={150} nodeSlot={face.lights[1]!} />
    <Picture name="shrine" frame={EMPTY_SHRINE} size={[344, 344]} slot={face.shrine} />
    <Struck size={236} slot={flashSlot}>
      <PathPicture name="picture" size={[236, 236]} slot={face.icon} />
    </Struck>
    <Plate width={280} y={-232} slot={face.nameLab} />
    <Stars size={32} x={-36} y={-280} slot={face.star} />
    <Text name="level" look="itemName" color="level" x={70} y={-280} anchor={[0, 0.5]} slot={face.lvLab} />
  </node>
);

/** A line about deeds: it looks like an attribute that grows. */
const effectRow = (width: number) =>
  prefab(
    <node name="effect" size={[width, 38]}>
      <ArtifactBattleAttribute />
      <Picture frame="row" size={[width, 38]} />
      <Picture name="flash" frame="row-selected" size={[width, 38]} active={false}>
        <RowLight slot={effect.saoGuan} />
      </Picture>
      <PathPicture name="icon" size={[24, 24]} x={20 - width / 2} slot={effect.icon} />
      <Text name="name" x={38 - width / 2} anchor={[0, 0.5]} maxWidth={width * 0.36} slot={effect.nameLab} />
      <Text name="now" color="name" x={width * 0.22} anchor={[1, 0.5]} maxWidth={120} slot={effect.nowAttr} />
      <GrowthArrow size={20} x={width * 0.27} nodeSlot={effect.nextImg} />
      <Text name="next" color="gain" x={width / 2 - 12} anchor={[1, 0.5]} maxWidth={90} slot={effect.nextAttr} />
      <Text name="single" color="name" x={width / 2 - 12} anchor={[1, 0.5]} maxWidth={160} slot={effect.nowAttr1} />
    </node>,
    ArtifactBattleAttribute,
  );

/**
 * `size` is taken out of `Place` and made required, because its width also decides the layout of
 * the rows.
 */
type EffectsProperties = Omit<Place, 'size'> & {
  readonly size: readonly [width: number, height: number];
  readonly slot: SlotsOf<VirtualViewList<EffectRow>>;
};
/**
 * The row's prefab is built from `size[0]`, so list and rows can't differ in width. For 480 the
 * icon stands at 20 - 240 = -220 and the name starts at -202 with at most 172.8. The present value
 * ends at 105.6, the arrow stands at 129.6 and the next value ends at 228.
 */
export const Effects = ({ size, ...rest }: EffectsProperties) => (
  <List size={size} gap={4} cell={effectRow(size[0])} {...rest} />
);

/** What something new gives. */
export const gainRow = (width: number) =>
  prefab<AttrEntry>(
    <node name="gain" size={[width, 38]}>
      <BaseAttrCell />
      <Picture frame="row" size={[width, 38]} />
      <PathPicture name="icon" size={[24, 24]} x={20 - width / 2} slot={gain.icon} />
      <Text name="name" x={38 - width / 2} anchor={[0, 0.5]} maxWidth={width * 0.5} slot={gain.labName} />
      <Text name="value" color="gain" x={width / 2 - 14} anchor={[1, 0.5]} slot={gain.labNum} />
    </node>,
    BaseAttrCell,
  );

/** A stage of a suit in a column so wide. */
export const suitStage = (width: number, isInTip = false) =>
  prefab<SuitStage>(
    <node name="stage" size={[width, 34]}>
      <ArtifactSuitAttr isInTip={isInTip} />
      <Text name="first" text="全部激活" look="small" x={-width / 2} anchor={[0, 0.5]} slot={stage.nameLab} />
      <Stars size={18} x={44 - width / 2} slot={stage.star} />
      <node name="attributes" x={width / 2} anchor={[1, 0.5]}>
        <RichTextEx size={18} slot={stage.attrLab} />
      </node>
    </node>,
    ArtifactSuitAttr,
  );
