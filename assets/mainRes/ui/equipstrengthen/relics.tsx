/*
 * Provides the relic cell, the outcome tile and the protection row that pages of blessing build
 * on. Each piece pairs its nodes with a component, whose fields are filled through that
 * component's own slots. The cell and the tile are prefabs to be repeated, while `Guard` is a tag
 * that a page places itself and reaches through the slot it passes in.
 */
import { AmountIcon, EquipmentCell, Picture, type Place, Rich, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { PriceCell } from '#src/game/modules/commonComp/prices/PriceCell';
import { BlessResultItem } from '#src/game/modules/equipment/upgrade/BlessResultItem';
import { Protection } from '#src/game/modules/equipment/upgrade/Protection';
import { EquipmentItem } from '#src/game/modules/equipment/view/EquipmentItem';

const result = slots(BlessResultItem);
const guard = slots(Protection);
const price = slots(PriceCell);

/**
 * Lists that use this cell count on its size of 80 when they work out their columns.
 */
export const relicCell = prefab(<EquipmentCell name="relic" size={80} />, EquipmentItem);

const RESULT = [96, 62] as const;
/**
 * The damage and shield marks start inactive, so a tile shows neither until `BlessResultItem`
 * turns one on. The picture frame keeps its own size rather than being stretched to the tile.
 */
export const outcome = prefab(
  <node name="outcome" size={RESULT}>
    <BlessResultItem />
    <Flash slot={result.flash} />
    <node size={RESULT}>
      <Sprite />
      <ResSprite sizeType={ResSpriteSize.KEEP_SIZE} slot={result.frame} />
    </node>
    <Text look="small" color="name" y={15} slot={result.rateLab} />
    <Text look="field" x={-30} y={-12} slot={result.levelLab} />
    <Text look="fieldSmall" x={10} y={-12} maxWidth={66} slot={result.resultLab} />
    <Picture
      frame="ui/relicBless/relicBless/damaged"
      size={[26, 26]}
      x={-32}
      y={-12}
      active={false}
      nodeSlot={result.damage}
    />
    <Picture frame="func-dress" size={[18, 18]} x={38} y={20} active={false} nodeSlot={result.shield} />
  </node>,
  BlessResultItem,
);

/**
 * The size is left out of the properties because the row picture and the offsets are drawn for 196
 * by 72. The tick lies exactly over the empty checkbox and starts hidden, so an untouched row
 * reads as unchecked. `slot` goes to `Protection` itself, not to the node.
 */
export const Guard = ({
  label,
  slot,
  ...place
}: Omit<Place, 'size'> & { readonly label: string; readonly slot: SlotsOf<Protection> }) => (
  <node {...place} size={[196, 72]}>
    <Protection slot={slot} />
    <UIButton slot={guard.btn} />
    <Picture frame="row" size={[196, 72]} />
    <Picture frame="checkbox" size={[30, 30]} x={-76} />
    <Picture frame="checkbox-on" size={[30, 30]} x={-76} active={false} nodeSlot={guard.tick} />
    <Text text={label} look="small" x={-54} y={20} anchor={[0, 0.5]} />
    <node name="price" scale={0.86} x={22} y={-14}>
      <PriceCell slot={guard.price} />
      <AmountIcon tells x={-70} />
      <Rich name="amount" outline="black" color="name" x={-46} anchor={[0, 0.5]} slot={price.countLab} />
    </node>
  </node>
);
