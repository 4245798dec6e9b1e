/*
 * Builds two auction pages, the open market and the player's bids, around one shared row. Each
 * page has its own component and list, while AuctionWorldCell fills the rows in both, so a change
 * to offerCell affects both pages. The market adds kinds, filters and a pager; the bids page uses
 * that room for a taller list.
 */
import { Button, CornerTag, Cost, DropDown, IconButton, ItemCell, List, Pager, Picture, RangePicker, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AuctionBidRecord } from '#src/game/modules/auction/view/AuctionBidRecord';
import { AuctionWorld } from '#src/game/modules/auction/view/AuctionWorld';
import { AuctionWorldCell } from '#src/game/modules/auction/view/AuctionWorldCell';
import { QualityName } from '../equipment/info/pieces';
import { Headings, Kinds, TimeLeft } from './pieces';

const world = slots(AuctionWorld);
const bids = slots(AuctionBidRecord);
const $ = slots(AuctionWorldCell);
const ROW = [1066, 82] as const;

/**
 * The row overlay and the corner tag are two parts of one watched state; both start inactive and
 * need switching together. The notice that bidding is closed stands at 108, inside the space of
 * the bidding node, whose button covers 110 to 210, so the two are meant as alternatives.
 */
const offerCell = prefab(
  <node name="AuctionWorldCell" size={ROW}>
    <AuctionWorldCell />
    <Picture frame="row" size={ROW} />
    <Picture name="watched" frame="row-selected" size={ROW} active={false} nodeSlot={$.watched[0]!} />
    <ItemCell size={70} x={-490} slot={$.bagItem} />
    <CornerTag text="关注" x={-505} y={27} active={false} nodeSlot={$.watched[1]!} />
    <QualityName x={-444} maxWidth={220} slot={$.nameLab} />
    <Text look="small" x={-444} y={-16} anchor={[0, 0.5]} slot={$.stateLab} />
    <Text text="出价被超越" look="small" color="loss" x={-380} y={-16} anchor={[0, 0.5]} nodeSlot={$.overtaken} />
    <TimeLeft warns x={-132} slot={$.timeLab} />
    <Text text="无法竞价" look="small" color="off" x={108} nodeSlot={$.closed} />
    <node name="bidding" slot={$.bidding}>
      <Cost x={76} slot={$.priceCell} />
      <Button label="竞价" size={[100, 46]} x={160} slot={$.bidBtn} />
    </node>
    <Cost x={380} slot={$.finalCell} />
    <Button label="购买" size={[100, 46]} x={464} slot={$.buyBtn} />
  </node>,
  AuctionWorldCell,
);

/**
 * List and headings share x = 108 to keep the columns under their captions. The list spans 133 to
 * -301, which leaves room for the pager at -330.
 */
export const worldPage = prefab(
  <node name="AuctionWorld">
    <AuctionWorld />
    <Kinds slot={world.kinds} />
    <Headings x={108} y={154} slot={world.headings} />
    <List cell={offerCell} size={[1066, 434]} x={108} y={-84} empty="暂无拍卖" thumb slot={world.list} />
    <Pager x={108} y={-330} slot={world.pager} />
    <Text text="等级：" look="small" x={-421} y={198} anchor={[0, 0.5]} />
    <RangePicker x={-238} y={198} slot={world.levels} />
    <IconButton frame="button-round" icon="func-refresh" size={[40, 40]} x={-82} y={198} slot={world.levelBtn} />
    <Text text="装备品质" look="small" x={-30} y={198} anchor={[0, 0.5]} />
    <DropDown width={176} x={146} y={198} slot={world.grades} />
  </node>,
);

/**
 * Centred, as there are no kinds beside it. The headings stay 21 above the list's top, as on the
 * market page: 198 against -84 + 522 / 2 = 177.
 */
export const bidsPage = prefab(
  <node name="AuctionBidRecord">
    <AuctionBidRecord />
    <Headings y={198} slot={bids.headings} />
    <List cell={offerCell} size={[1066, 522]} y={-84} empty="暂无竞拍" thumb slot={bids.list} />
  </node>,
);
