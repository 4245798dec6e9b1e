import { ItemCell, PathPicture, Picture, Stamp, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Shade } from '#src/game/component/pictures/Shade';
import { ShopRmbItem } from '#src/game/modules/shop/view/ShopRmbItem';

const $ = slots(ShopRmbItem);
const SIZE = [266, 280] as const;

/** A pack that is priced in money: `<List cell={rmbCard} columns={4} gap={14} />`. */
export const rmbCard = prefab(
  <node name="RmbItem" size={SIZE}>
    <ShopRmbItem />
    <UIButton slot={$.btn} />
    <Picture frame="panel-card" size={SIZE} />
    <Picture frame="lamp-glow" size={[210, 190]} y={32} opacity={150} />
    <PathPicture name="icon" size={[156, 130]} y={36} slot={$.icon} />
    <Text look="itemName" color="heading" y={113} maxWidth={240} slot={$.nameLab} />
    <node name="extras" size={[0, 52]} y={-63}>
      <Layout kind="row" gapX={8} resize="container" />
      {[0, 1, 2].map((i) => (
        <ItemCell size={52} slot={$.items[i]} />
      ))}
      <Picture name="gift" frame="image/item/gift" size={[28, 28]} nodeSlot={$.gift} />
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
