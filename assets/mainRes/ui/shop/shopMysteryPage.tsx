/*
 * Lays out the travelling merchant's shop: the seller on a stage with a speech bubble to the left,
 * and his wares in a panel to the right. Below the wares are two ways to refresh them, by an ad or
 * at a price. The seller's node is empty here and is handed to ShopMysteryPage through a slot.
 */
import { AdButton, List, Panel, PathPicture, Picture, Stage, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ConsumeBtn } from '#src/game/modules/commonComp/prices/ConsumeBtn';
import { ShopMysteryPage } from '#src/game/modules/shop/view/ShopMysteryPage';
import { mysteryCell } from './wares';

const $ = slots(ShopMysteryPage);
/**
 * Parts of the refresh button, which are fields of its ConsumeBtn and not of the page.
 */
const price = slots(ConsumeBtn);

/**
 * Three wares of 240 and two gaps of 12 make exactly the list's width of 744. The text in `empty`
 * is for a list without wares.
 */
export default prefab(
  <node name="shopMysteryPage">
    <ShopMysteryPage />
    <Stage width={312} light={0xffb8a8} x={-309} y={-203}>
      <node name="seller" scale={2.1} slot={$.seller} />
    </Stage>
    <Picture name="words" frame="speech" size={[246, 76]} x={-309} y={246}>
      <Text text="慢慢看，不着急。" color="paper" y={4} />
    </Picture>
    <Panel kind="window" size={[776, 646]} x={269} y={-39}>
      <List cell={mysteryCell} columns={3} gap={12} size={[744, 552]} y={32} slot={$.list} empty="他还在赶来的路上" />
      <AdButton size={[234, 52]} x={46} y={-282} slot={$.adBtn} />
      <node name="refresh" size={[194, 52]} x={270} y={-282}>
        <Sprite picture="ui/common/common/button-plain" slot={price.ground} />
        <ConsumeBtn labTxtString="刷新" slot={$.consumeBtn} />
        <node name="price" size={[0, 40]} y={2}>
          <Layout kind="row" gapX={8} resize="container" />
          <Text look="itemName" color="name" slot={price.labTxt} />
          <PathPicture name="icon" size={[28, 28]} slot={price.icon} />
          <Text look="itemName" color="name" slot={price.labNum} />
        </node>
      </node>
    </Panel>
  </node>,
);
