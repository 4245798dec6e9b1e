/*
 * Stacks the round buttons for gifts, ranking, battle log and chest in a column that the Widget
 * holds 12 from the right and 100 from the top. It is a ready node, not a prefab, so a page puts
 * it straight into its own tree. The chest count is anchored at its right end and grows to the
 * left.
 */
import { IconButton, Picture, RoundButton, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import { CampaignSideButtons } from '#src/game/modules/campaign/view/CampaignSideButtons';

const $ = slots(CampaignSideButtons);

/** At the right edge of both pages. */
export const sideButtons = (
  <node name="buttons" size={[80, 400]}>
    <Widget margins={{ right: 12, top: 100 }} />
    <CampaignSideButtons />
    <RoundButton icon="func-gift" label="奖励" y={168} slot={$.giftBtn} />
    <RoundButton icon="func-rank" label="排名" y={78} slot={$.rankBtn} />
    <RoundButton icon="func-log" label="战报" y={-12} slot={$.logBtn} />
    <Picture name="dot" frame="red-dot" x={24} y={10} nodeSlot={$.logBtnRed} />
    <IconButton frame="button-round-gold" icon="box-ready" label="宝箱" size={[76, 76]} y={-112} slot={$.rewardBtn} />
    <Text look="field" color="level" x={32} y={-132} anchor={[1, 0.5]} maxWidth={44} slot={$.boxNumLab} />
  </node>
);
