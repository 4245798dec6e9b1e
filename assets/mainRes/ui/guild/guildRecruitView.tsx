/*
 * Lets the player write a recruiting message on paper, with a running count in its corner and
 * buttons to cancel or send; the title too is a slot of GuildRecruitView.
 */
import { Button, Dialog, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildRecruitView } from '#src/game/modules/guild/view/GuildRecruitView';
import { Input } from './parts';

const $ = slots(GuildRecruitView);

/**
 * The count lies on the paper, whose lower edge is at 16 - 80 = -64, so it has to come after the
 * Input to be drawn over it.
 */
export default prefab(
  <node name="guildRecruitView" size={[1366, 768]}>
    <GuildRecruitView />
    <Dialog
      size={[560, 340]}
      titleSlot={$.titleLab}
      foot={[
        <Button label="取消" x={-108} y={48} slot={$.btnCancel} />,
        <Button kind="gold" label="发布" x={108} y={48} slot={$.btnSend} />,
      ]}
    >
      <Input size={[500, 160]} isPaper y={16} slot={$.box} />
      <Text look="tiny" color="paper" x={228} y={-46} anchor={[1, 0.5]} slot={$.countLab} />
    </Dialog>
  </node>,
);
