/*
 * Asks for confirmation before leaving the guild. The hint tells the player to type the phrase,
 * and the input is bound to GuildExitTipsView along with the message and both buttons; nothing is
 * compared here.
 */
import { Button, Dialog, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildExitTipsView } from '#src/game/modules/guild/view/GuildExitTipsView';
import { Input } from './parts';

const $ = slots(GuildExitTipsView);

export default prefab(
  <node name="guildExitTips" size={[1366, 768]}>
    <GuildExitTipsView />
    <Dialog
      title="提示"
      size={[560, 336]}
      foot={[
        <Button label="取消" x={-108} y={48} slot={$.btnCancel} />,
        <Button kind="gold" label="确认" x={108} y={48} slot={$.btnConfirm} />,
      ]}
    >
      <Rich look="question" y={58} maxWidth={460} align="center" slot={$.message} />
      <Input size={[360, 52]} hint="请输入：退出公会" y={-28} slot={$.input} />
    </Dialog>
  </node>,
);
