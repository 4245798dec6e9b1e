/*
 * Lays out the page of auction records: the kinds of things at the left, a list beside them, and a
 * button below that collects everything at once. The page ties its parts to AuctionRecord and the
 * row ties its own to AuctionRecordCell, so the list needs just the row prefab to make its cells.
 */
import { Button, Cost, ItemCell, List, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AuctionRecord } from '#src/game/modules/auction/view/AuctionRecord';
import { AuctionRecordCell } from '#src/game/modules/auction/view/AuctionRecordCell';
import { QualityName } from '../equipment/info/pieces';
import { Kinds } from './pieces';

const $ = slots(AuctionRecord);
const cell = slots(AuctionRecordCell);
const ROW = [1066, 84] as const;
/**
 * Measured from the middle of the list, like the parts of a row. The page adds the list's own 108:
 * the state at -88 lands on x = 20, right over the paper of the row.
 */
const HEADINGS = [
  ['竞拍道具', -404],
  ['成交状态', -88],
  ['价格', 84],
  ['操作', 388],
] as const;

/**
 * The button and the text for a received reward share x = 436, so they would overlap if both were
 * shown.
 */
const recordCell = prefab(
  <node name="AuctionRecordCell" size={ROW}>
    <AuctionRecordCell />
    <Picture frame="row" size={ROW} />
    <ItemCell size={70} x={-488} slot={cell.item1} />
    <QualityName x={-440} y={15} maxWidth={240} slot={cell.Namelab} />
    <Text look="small" color="note" x={-440} y={-17} anchor={[0, 0.5]} slot={cell.timeLab} />
    <Panel kind="paper" size={[140, 40]} x={-88} />
    <Text look="body" x={-88} slot={cell.stateLab} />
    <Cost x={138} scale={0.9} slot={cell.currencyCell} />
    <ItemCell size={64} x={304} slot={cell.item2} />
    <Button label="领取" size={[116, 48]} x={436} slot={cell.receiveBtn} />
    <Text text="已领取" look="body" color="note" x={436} nodeSlot={cell.receivedLab} />
  </node>,
  AuctionRecordCell,
);

export const recordPage = prefab(
  <node name="AuctionRecord">
    <AuctionRecord />
    <Kinds slot={$.expandableList} />
    {HEADINGS.map(([text, x]) => (
      <Text text={text} look="small" color="note" x={108 + x} y={202} />
    ))}
    <List cell={recordCell} size={[1066, 450]} x={108} y={-44} empty="暂无拍卖" thumb slot={$.list} />
    <Text look="small" color="note" x={-421} y={-318} anchor={[0, 0.5]} slot={$.txt} />
    <Button kind="gold" label="一键领取" size={[200, 56]} x={539} y={-314} slot={$.Btn} />
  </node>,
);
