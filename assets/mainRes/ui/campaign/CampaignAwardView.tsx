/*
 * Shows the campaign's rewards in a dialog: four tabs, a line of description, a list of award rows
 * and the player's own rank and score below. The row prefab is built first and given to the list
 * as its cell; its slots belong to the row's component, those of the dialog to the view.
 */
import { Dialog, ItemCells, List, PathPicture, Rich, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignAwardItem } from '#src/game/modules/campaign/view/CampaignAwardItem';
import { CampaignAwardView } from '#src/game/modules/campaign/view/CampaignAwardView';
import { Row } from '../arena/Row';

const $ = slots(CampaignAwardView);
const cell = slots(CampaignAwardItem);
const ROW = [852, 82] as const;
const LEFT = [0, 0.5] as const;

/**
 * The medal and the rank text share x = -364; the text comes later and so lies over the medal.
 */
const awardCell = prefab(
  <node name="CampaignAwardItem" size={ROW}>
    <CampaignAwardItem />
    <Row size={ROW} slot={cell.bg} />
    <PathPicture name="medal" size={[52, 56]} x={-364} slot={cell.medal} />
    <Text look="itemName" color="name" x={-364} slot={cell.rankLab} />
    <ItemCells size={[680, 64]} gap={14} align={1} x={76} slot={cell.awards} />
  </node>,
  CampaignAwardItem,
);

/**
 * The list's 442 of height fit five rows exactly: 5 * 82 + 4 * 8. Change ROW or the gap and the
 * last row is cut.
 */
export default prefab(
  <node name="CampaignAwardView" size={[1366, 768]}>
    <CampaignAwardView />
    <Dialog title="奖励" size={[900, 664]} y={12} closes>
      {['每日胜负', '最终胜负', '每日排名', '最终排名'].map((label, i) => (
        <Tab label={label} size={[140, 50]} x={-354 + i * 144} y={240} slot={$.tabs[i]!} />
      ))}
      <Rich look="small" x={-424} y={192} anchor={LEFT} slot={$.descLab} />
      <List cell={awardCell} gap={8} size={[852, 442]} y={-52} thumb slot={$.list} />
      <node name="own" y={-300} slot={$.own}>
        <Text text="当前排名:" look="small" color="note" x={-414} anchor={LEFT} />
        <Text look="itemName" color="level" x={-326} anchor={LEFT} slot={$.rankLab} />
        <Text text="我的积分:" look="small" color="note" x={-200} anchor={LEFT} />
        <Text look="itemName" color="level" x={-112} anchor={LEFT} slot={$.scoreLab} />
      </node>
    </Dialog>
  </node>,
);
