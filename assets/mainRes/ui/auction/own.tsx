/*
 * Builds the page where the player puts goods up for auction: the backpack at the left and the
 * items on sale at the right. The two lists have separate cells, AuctionGoods for the backpack and
 * AuctionMyLaunchCell for the sales, while AuctionLaunch holds the lists, the kind button and the
 * count.
 */
import { Button, Cost, Divider, Heading, ItemCell, List, Panel, Picture, type Place, Rich, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { AuctionGoods } from '#src/game/modules/auction/view/AuctionGoods';
import { AuctionLaunch } from '#src/game/modules/auction/view/AuctionLaunch';
import { AuctionMyLaunchCell } from '#src/game/modules/auction/view/AuctionMyLaunchCell';
import type { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { QualityName } from '../equipment/info/pieces';
import { TimeLeft } from './pieces';

const $ = slots(AuctionLaunch);
const goods = slots(AuctionGoods);
const own = slots(AuctionMyLaunchCell);
const ROW = [776, 92] as const;
/**
 * The visible cell. It is 8 smaller than its place, which makes the space between neighbours, so
 * the list needs no gap: 5 * 88 = 440, its full width.
 */
const CELL = [80, 80] as const;
/** Red dots reach over the edges. */
const PLACE = [88, 88] as const;

const goodsCell = prefab(
  <node name="AuctionGoods" size={PLACE}>
    <AuctionGoods />
    <Picture frame="cell-empty" size={CELL} />
    <ItemCell size={CELL[0]} slot={goods.cell} />
  </node>,
  AuctionGoods,
);

/**
 * A caption with its price 142 to the right. The place goes to the outer node, so both move
 * together.
 */
const Amount = ({ text, slot, ...place }: Place & { readonly text: string; readonly slot: SlotsOf<AssetComp> }) => (
  <node {...place}>
    <Text text={text} look="small" color="note" anchor={[0, 0.5]} />
    <Cost x={142} scale={0.86} slot={slot} />
  </node>
);

/**
 * The right end holds controls for different states: the bidding notice and the take-down button
 * are both centred at 306, and the relaunch button at 310 covers the same space. They would
 * overlap if shown together; the take-back button at 180 has room of its own beside them.
 */
const ownCell = prefab(
  <node name="AuctionMyLaunchCell" size={ROW}>
    <AuctionMyLaunchCell />
    <Picture frame="row" size={ROW} />
    <Picture name="over" frame="row-selected" size={ROW} active={false} nodeSlot={own.over} />
    <ItemCell size={74} x={-340} slot={own.bagItem} />
    <QualityName x={-290} y={20} maxWidth={190} slot={own.Namelab} />
    <TimeLeft size={24} align="left" x={-290} y={-18} slot={own.timeLab} />
    <Amount text="起拍价：" x={-92} y={18} slot={own.biddingCell} />
    <Amount text="一口价：" x={-92} y={-18} slot={own.buyCell} />
    <Text text="竞拍中..." look="body" color="player" x={306} nodeSlot={own.stateLab} />
    <Button label="下架" size={[124, 48]} x={306} slot={own.removeBtn} />
    <Button label="取回" size={[116, 48]} x={180} slot={own.takeBackBtn} />
    <Button kind="gold" label="重新上架" size={[130, 48]} x={310} slot={own.relaunchBtn} />
  </node>,
  AuctionMyLaunchCell,
);

/**
 * Heading, count, list and divider share the column from -135 to 641: 253 - 388 and 253 + 388. The
 * 10% tax in the closing note is written into the text, so it must be edited by hand if the rate
 * changes.
 */
export const ownPage = prefab(
  <node name="AuctionLaunch">
    <AuctionLaunch />
    <node name="kinds" x={-571} y={196}>
      <Tab label="遗物" size={[128, 42]} slot={$.btnRing} />
    </node>
    <Panel kind="well" size={[472, 472]} x={-399} y={-68}>
      <List cell={goodsCell} columns={5} gap={0} size={[440, 440]} thumb slot={$.backpackList} />
    </Panel>
    <Heading text="出售中物品" width={260} x={-135} y={196} />
    <Rich x={641} y={196} anchor={[1, 0.5]} align="right" slot={$.numLab} />
    <List cell={ownCell} gap={8} size={[776, 424]} x={253} y={-46} empty="暂无出售物品" thumb slot={$.myLaunchList} />
    <Divider width={776} x={253} y={-272} />
    <Rich
      text="<outline color=#131313 width=2>交易税<color=#EED757>10%</color>,<color=#EED757>竞拍中</color>物品无法下架</outline>"
      look="small"
      x={253}
      y={-308}
    />
  </node>,
);
