/*
 * Builds the dialog for a new name: an input, a line on the price, and a button below. ChangeName
 * on the root node reaches them through its slots.
 */
import { Button, Cost, Dialog, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ChangeName } from '#src/game/modules/guild/view/ChangeName';
import { Input } from './parts';

const $ = slots(ChangeName);

/**
 * Both buttons stand at y -94, and the free note shares its line with the price, so with both of a
 * pair active they would cover each other.
 */
export default prefab(
  <node name="ChangeName" size={[1366, 768]}>
    <ChangeName />
    <Dialog title="更改名字" closes>
      <Input size={[360, 52]} hint="请输入你的新名字" y={46} slot={$.nameBox} />
      <node name="note" y={-14} slot={$.freeNote}>
        <Text text="首次改名免费" look="small" color="gain" />
      </node>
      <Cost x={30} y={-14} slot={$.price} />
      <Button kind="gold" label="修改" y={-94} slot={$.btnChange} />
      <Button kind="gold" label="确定" y={-94} slot={$.btnOk} />
    </Dialog>
  </node>,
);
