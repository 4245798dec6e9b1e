/*
 * Shows the name of the current account in a small dialog with one gold button for switching it.
 * AccountView sits on the root and is given that name and button through $, so no text of the
 * account stands here.
 */
import { Button, CloseArea, Dialog, FILL, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AccountView } from '#src/game/modules/login/view/AccountView';

const $ = slots(AccountView);

export default prefab(
  <node name="accountView" size={[1366, 768]}>
    <AccountView showMask maskOpacity={140} />
    <Widget margins={FILL} />
    <CloseArea />
    <Dialog title="账号" closes foot={[<Button kind="gold" label="切换账号" y={48} slot={$.switchBtn} />]}>
      <Text text="当前账号" look="small" color="note" y={46} />
      <Text look="itemName" color="name" y={10} maxWidth={480} slot={$.account} />
    </Dialog>
  </node>,
);
