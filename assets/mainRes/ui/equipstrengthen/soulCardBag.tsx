/*
 * Lays out the bag page of the soul cards: the six worn places with the bond and attribute buttons
 * on the left, and the card list with its filter and recycling on the right. `SoulCardBagPage`
 * fills the list and shows the empty text through slots. The filter button only carries the
 * current choice; the choices themselves are in `FilterPanel`.
 */
import { Button, Empty, Heading, List, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { SoulCardBagPage } from '#src/game/modules/equipment/soulCard/SoulCardBagPage';
import { itemSlot } from '../bag/cells';
import { FilterPanel } from '../bag/filterPanel';
import { sixCards } from './cards';

const $ = slots(SoulCardBagPage);

/**
 * The windows leave a gap of 20: the left one ends at -165 + 318 = 153 and the right one begins at
 * 415 - 242 = 173. `FilterPanel` comes after the window so that it lies over the list when it is
 * open.
 */
export default prefab(
  <node name="soulCardBag">
    <SoulCardBagPage />
    <Panel kind="window" size={[636, 640]} x={-165} y={-40} />
    {sixCards($.places)}
    <Button name="btnSuit" label="羁绊" size={[204, 54]} x={-277} y={-318} slot={$.btnSuit} />
    <Button name="btnAttr" label="属性总览" size={[204, 54]} x={-53} y={-318} slot={$.btnAttr} />
    <Panel kind="window" size={[484, 640]} x={415} y={-40}>
      <Heading text="魂卡背包" width={210} x={-230} y={286} />
      <node name="btnFilter" size={[132, 38]} x={160} y={286}>
        <UIButton slot={$.btnFilter} />
        <Picture frame="chip" size={[132, 38]} />
        <Text text="全部" look="small" color="name" x={-52} anchor={[0, 0.5]} maxWidth={86} slot={$.filterLab} />
        <Picture frame="arrow-down" x={50} />
      </node>
      <Panel kind="well" size={[460, 492]} y={10} />
      <List size={[436, 472]} y={10} columns={5} gap={9} cell={itemSlot} slot={$.list} />
      <Empty text="暂无魂卡" y={10} nodeSlot={$.empty} />
      <Button name="btnRecycle" label="回收" size={[204, 54]} x={126} y={-278} slot={$.btnRecycle} />
    </Panel>
    <FilterPanel x={380} y={210} slot={$.filterCom} />
  </node>,
);
