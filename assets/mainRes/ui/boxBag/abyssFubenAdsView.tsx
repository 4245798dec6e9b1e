/*
 * Offers five potions in a dialog, each with a button to get it, and a choice of difficulty above
 * them. The view holds the five item components and the drop-down, while each card's parts belong
 * to the MagicAdsItem on it.
 */
import { Button, Dialog, DropDown, FILL, IconButton, PathPicture, Picture, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { AbyssFubenAdsView } from '#src/game/modules/boxBag/view/side/AbyssFubenAdsView';
import { MagicAdsItem } from '#src/game/modules/boxBag/view/side/MagicAdsItem';

const $ = slots(AbyssFubenAdsView);
const item = slots(MagicAdsItem);
const SIZE = [190, 300] as const;

/**
 * The item slots are shared by all cards and bound to the component on the card's own node. The
 * get button and the received text stand at the same height of -110, one in place of the other, so
 * the item has to switch between them.
 */
const Potion = ({ x, slot }: { readonly x: number; readonly slot: SlotsOf<MagicAdsItem> }) => (
  <node name="potion" size={SIZE} x={x} y={-40}>
    <MagicAdsItem slot={slot} />
    <node name="bg" size={SIZE}>
      <Sprite />
      <ResSprite sizeType={ResSpriteSize.KEEP_SIZE} slot={item.bg} />
    </node>
    <Picture frame="lamp-glow" size={[210, 210]} y={30} opacity={130} />
    <PathPicture name="icon" size={[120, 120]} y={20} slot={item.icon} />
    <IconButton frame="button-help" size={[30, 30]} x={70} y={124} slot={item.tipsBtn} />
    <Text look="heading" color="heading" y={-62} maxWidth={170} slot={item.nameLab} />
    <Button kind="gold" label="获取" size={[150, 50]} y={-110} slot={item.getBtn}>
      <Picture frame="func-ad" size={[28, 28]} x={-50} y={2} />
    </Button>
    <Text text="已领取" look="itemName" color="gain" y={-110} nodeSlot={item.received} />
  </node>
);

/**
 * The cards are centred on the third: indexes 0 to 4 give x from -408 to 408. At 190 wide they
 * leave 14 between them and reach 503 to each side, inside the dialog's 535. The drop-down comes
 * last and is therefore drawn over the cards.
 */
export default prefab(
  <node name="abyssFubenAdsView" size={[1366, 768]}>
    <AbyssFubenAdsView />
    <Widget margins={FILL} />
    <Dialog title="神奇魔药" size={[1070, 520]} closes>
      <Text
        text="使用魔药，可以立刻触 发奇遇副本，奖励多多!"
        look="body"
        color="name"
        x={-500}
        y={154}
        anchor={[0, 0.5]}
      />
      {[0, 1, 2, 3, 4].map((i) => (
        <Potion x={(i - 2) * 204} slot={$.items[i]!} />
      ))}
      <DropDown label="难度" width={220} x={390} y={154} slot={$.levels} />
    </Dialog>
  </node>,
);
