/*
 * Lays out the dialog for the gains of an unattended run: a card with its level, time and rate
 * above, and a grid of the gathered items below. The grid uses the bag's own item cell and shows a
 * line of text while it is empty.
 */
import { CornerTag, Dialog, List, Panel, PathPicture, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SecretAttachRewardView } from '#src/game/modules/secretRealm/view/SecretAttachRewardView';
import cell from '../bag/bagItem';

const $ = slots(SecretAttachRewardView);
/**
 * Anchors a text at its left edge, so changing values grow to the right and their starts stay in
 * line. At x = -256 they begin 24 inside the card's edge at -280.
 */
const LEFT = [0, 0.5] as const;

export default prefab(
  <node name="SecretAttachRewardView" size={[604, 616]}>
    <SecretAttachRewardView />
    <Dialog size={[604, 616]} title="托管收益" closes>
      <Picture frame="panel-card-selected" size={[560, 92]} y={192}>
        <Text text="关卡" look="body" color="note" x={-256} y={18} anchor={LEFT} />
        <Rich look="itemName" color="name" x={-206} y={18} anchor={LEFT} slot={$.levelLab} />
        <Rich look="body" color="note" x={-256} y={-18} anchor={LEFT} slot={$.timeLab} />
        <CornerTag text="进行中" size={[74, 24]} x={60} y={-18} nodeSlot={$.running} />
        <Rich look="body" color="note" x={120} anchor={LEFT} slot={$.rateLab} />
        <PathPicture name="rate" size={[76, 52]} x={220} slot={$.rateIcon} />
      </Picture>
      <Panel kind="well" size={[560, 416]} y={-76}>
        <List size={[524, 396]} cell={cell} columns={5} gap={18} thumb empty="还没有收获" slot={$.list} />
      </Panel>
    </Dialog>
  </node>,
);
