/*
 * Lays out the collection screen as three nested pieces: a card for one collectible, a shelf that
 * takes cards, and the screen whose list repeats the shelf. The card prefab is handed to
 * CollectionCell as its item, and the shelf prefab to the list as its cell. Since these are
 * constants built when the module loads, they have to stand in this order.
 */
import { Bar, Button, Heading, Light, List, Panel, PathPicture, Picture, Plate, Stars, Tabs, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CollectionCell } from '#src/game/modules/collection/view/CollectionCell';
import { Collectionitem } from '#src/game/modules/collection/view/Collectionitem';
import { CollectionView } from '#src/game/modules/collection/view/CollectionView';

const $ = slots(CollectionView);
const shelf = slots(CollectionCell);
const card = slots(Collectionitem);

/**
 * Shared by the shelf and the list that shows it. The panel around them is 1142 wide, which leaves
 * 15 on both sides.
 */
const WIDTH = 1112;
const [CARD_WIDTH, CARD_HEIGHT] = [208, 222];

/**
 * Card of one collectible, with Collectionitem on its root and the parts tied to it through the
 * card slots. The red dot starts inactive. The card's width goes with the stands of the shelf:
 * those are 220 apart, so cards of 208 placed over them leave gaps of 12.
 */
const item = prefab(
  <node name="CollectionItem" size={[CARD_WIDTH, CARD_HEIGHT]}>
    <Collectionitem />
    <UIButton slot={card.Btn} />
    <Picture frame="panel-card" size={[CARD_WIDTH, CARD_HEIGHT]} />
    <Light size={190} y={44} slot={card.light} />
    <Picture frame="pedestal" size={[124, 36]} y={-6} />
    <PathPicture name="picture" size={[100, 100]} y={46} slot={card.imag} />
    <Text name="level" look="field" color="name" x={-94} y={92} anchor={[0, 0.5]} slot={card.LvLab} />
    <Stars size={21} y={-38} slot={card.star} />
    <Plate look="field" width={190} y={-64} slot={card.nameLab} />
    <node name="pieces" y={-93} slot={card.track}>
      <Bar color="blue" width={176} slot={card.pb} barSlot={card.bar} textSlot={card.lblProgress} />
    </node>
    <PathPicture name="kind" size={[34, 34]} x={80} y={88} slot={card.typeIcon} />
    <Picture name="redPoint" frame="red-dot" x={98} y={104} active={false} nodeSlot={card.redPoint} />
  </node>,
  Collectionitem,
);

/**
 * The five stands lie at 220 * (i - 2), so at -440, -220, 0, 220 and 440. A card of 208 over the
 * last one ends at 544, still inside the half width of 556. The content node comes after the
 * stands, so what is put into it is drawn over them, and it is empty in this layout.
 */
const row = prefab(
  <node name="CollectionCell" size={[WIDTH, 290]}>
    <CollectionCell item={item} />
    <node name="top" slot={shelf.top}>
      <node name="ground" size={[WIDTH, 236]} slot={shelf.ground}>
        <Sprite picture="ui/common/common/panel-well" />
      </node>
      <Heading text="" width={420} x={-WIDTH / 2} y={-26} slot={shelf.titleLab} />
      <PathPicture name="kind" size={[26, 26]} x={-WIDTH / 2 + 134} y={-26} slot={shelf.typeIcon} />
      {[0, 1, 2, 3, 4].map((i) => (
        <Picture frame="pedestal" size={[114, 34]} x={220 * (i - 2)} y={-176} opacity={90} nodeSlot={shelf.stands[i]} />
      ))}
      <node name="content" slot={shelf.content} />
    </node>
  </node>,
  CollectionCell,
);

export default prefab(
  <node name="collectionView">
    <CollectionView />
    <Tabs x={-470} y={260} gap={8} slot={$.tabs} />
    <Button name="Btn" label="属性总览" size={[148, 46]} x={575} y={265} slot={$.Btn} />
    <Panel kind="window" size={[1142, 598]} x={86} y={-63}>
      <List size={[WIDTH, 572]} gap={0} cell={row} slot={$.list} />
    </Panel>
  </node>,
);
