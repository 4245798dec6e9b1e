/*
 * Puts the guild's settings side by side in one dialog, the hanging flag with its button on the
 * left and the form with the save button on the right.
 */
import { Button, Dialog } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildSetView } from '#src/game/modules/guild/view/GuildSetView';
import { Form } from './form';
import { HungFlag } from './parts';

const $ = slots(GuildSetView);

/**
 * The lit room reaches down to -27 - 245 = -272, behind the flag button at -226, so the button
 * must follow HungFlag.
 */
export default prefab(
  <node name="guildSetView" size={[1366, 768]}>
    <GuildSetView />
    <Dialog size={[980, 560]} title="公会设置" closes>
      <HungFlag height={290} size={[410, 490]} x={-276} y={-27} slot={$.flag} />
      <Button label="定制旗帜" size={[200, 56]} x={-276} y={-226} slot={$.btnFlag} />
      <Form title="招募宣言" counts x={208} y={36} slot={$.form} />
      <Button kind="gold" label="保存修改" size={[260, 56]} x={208} y={-226} slot={$.btnSave} />
    </Dialog>
  </node>,
);
