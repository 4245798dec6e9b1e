/*
 * Lays out the small card about one talent node, with its growth and the action that raises it.
 * The closing area comes before the card and so lies beneath it, while the TouchBlock inside the
 * card is there to keep touches on the card from reaching that area.
 */
import { ActionRow, CloseArea, GrowthRow, IconButton, Panel, Socket, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { TalentTipsView } from '#src/game/modules/talent/tree/TalentTipsView';
import { NewTalentNode } from '#src/game/modules/talent/view/NewTalentNode';

const $ = slots(TalentTipsView);
const node = slots(NewTalentNode);

/**
 * The card is 444 wide and its content keeps 20 from the edges: the socket begins at -166 - 36 =
 * -202, as does the growth row of 404.
 */
export default prefab(
  <node name="talentTipsView" size={[1366, 768]}>
    <TalentTipsView />
    <BaseTip />
    <CloseArea />
    <node name="itemnode" size={[444, 240]} slot={$.itemnode}>
      <TouchBlock />
      <Panel kind="tip" size={[444, 240]} />
      <Socket size={72} x={-166} y={66} iconSlot={node.icon}>
        <NewTalentNode slot={$.face} />
        <Text look="itemName" color="name" x={56} y={14} anchor={[0, 0.5]} slot={node.nameLab} />
        <Text color="name" x={56} y={-16} anchor={[0, 0.5]} slot={node.LvLab} />
      </Socket>
      <GrowthRow width={404} y={0} slot={$.row} />
      <ActionRow label="升级" y={-66} slot={$.action} />
      <IconButton name="closeBtn" frame="button-close" x={206} y={104} />
    </node>
  </node>,
);
