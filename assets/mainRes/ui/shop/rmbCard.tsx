/*
 * Builds the card of a pack sold for money, with its picture, name, contents, extra award, price
 * and sold-out cover. ShopRmbItem drives the card, and each thing in the pack is a smaller cell
 * with its own ShopPrivilegeItem, which can play one of the shared shines.
 */
import { AmountIcon, Cells, ItemCell, PathPicture, Picture, Stamp, Text } from '#kit';
import { Animation } from '#src/engine/components/Animation';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Shade } from '#src/game/component/pictures/Shade';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { ShopPrivilegeItem } from '#src/game/modules/shop/view/ShopPrivilegeItem';
import { ShopRmbItem } from '#src/game/modules/shop/view/ShopRmbItem';
import { Above, Behind, SHINES } from './privilegeShine';

const $ = slots(ShopRmbItem);
/**
 * The award's number belongs to the AssetComp on the `award` node and not to the card. Its row
 * starts with no width and takes that of the icon and the number.
 */
const main = slots(AssetComp);
const small = slots(ShopPrivilegeItem);
/**
 * The sold-out cover is 6 smaller both ways, so a rim of 3 stays visible around it.
 */
const SIZE = [266, 280] as const;
/** 0.62 of a cell. */
const SMALL = 54;

/**
 * The item lies between the two groups of lights, so one group shines from behind it and the other
 * passes over it. The names `behind` and `above` are part of the clips' paths and must stay. No
 * shine plays on load; ShopPrivilegeItem holds the Animation through `shine` and the two groups
 * through `lights`.
 */
const privilegeItem = prefab(
  <node name="privilege" size={[SMALL, SMALL]}>
    <ShopPrivilegeItem />
    <Animation clips={SHINES} playsOnLoad={false} slot={small.shine} />
    <node name="behind" slot={small.lights[0]}>
      {Behind()}
    </node>
    <ItemCell size={SMALL} slot={small.item} />
    <node name="above" slot={small.lights[1]}>
      {Above()}
    </node>
  </node>,
);

/** A pack that is priced in money: `<List cell={rmbCard} columns={4} gap={14} />`. */
export const rmbCard = prefab(
  <node name="RmbItem" size={SIZE}>
    <ShopRmbItem />
    <UIButton slot={$.btn} />
    <Picture frame="panel-card" size={SIZE} />
    <Picture frame="lamp-glow" size={[210, 190]} y={40} opacity={150} />
    <PathPicture name="icon" size={[140, 112]} y={53} slot={$.icon} />
    <Text look="itemName" color="heading" y={116} maxWidth={240} slot={$.nameLab} />
    <Cells of={ShopPrivilegeItem} cell={privilegeItem} size={[190, SMALL]} x={-12} y={-68} slot={$.items} />
    <node name="mark" x={-12} y={-67}>
      <Picture name="gift" frame="image/item/gift" size={[28, 28]} nodeSlot={$.gift} />
    </node>
    <node name="award" size={[0, 34]} y={-19}>
      <AssetComp slot={$.extraAward} />
      <node name="content" size={[0, 34]}>
        <Layout kind="row" gapX={10} resize="container" />
        <AmountIcon size={28} />
        <Text name="amount" look="itemName" color="name" slot={main.labNum} />
      </node>
    </node>
    <Picture name="plate" frame="price-plate" size={[262, 42]} y={-117}>
      <Text look="itemName" color={0xffe9b5} slot={$.priceLab} />
    </Picture>
    <node name="soldOut" slot={$.soldOut}>
      <node size={[260, 274]} opacity={165}>
        <Shade fillColor={0x0a0d15} />
      </node>
      <Stamp text="已售罄" y={20} />
    </node>
  </node>,
  ShopRmbItem,
);
