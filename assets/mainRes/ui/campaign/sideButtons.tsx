import { Picture, RoundButton, Text } from '#kit';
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
    <RoundButton icon="box-ready" label="宝箱" y={-102} slot={$.rewardBtn} />
    <Text look="field" color="name" x={22} y={-122} slot={$.boxNumLab} />
  </node>
);
