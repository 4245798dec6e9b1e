/*
 * Builds the login dialog with two input fields and a button, all tied to `AccountBox`, which the
 * caller receives through `slot`.
 */
import { Button, Dialog, Picture, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { AccountBox } from '#src/game/modules/boot/AccountBox';

/**
 * The password field comes first in the tree but stands lower, so tell the two apart by slot, not
 * by order.
 */
const $ = slots(AccountBox);
/**
 * The edit box is 28 narrower, 272, which keeps 14 free at each side. The left edge lies at -130,
 * 10 after the captions.
 */
const FIELD = [300, 46] as const;

/** The question for the test account, on the first screens. */
export const AccountDialog = ({ slot }: { readonly slot: SlotsOf<AccountBox> }) => (
  <node y={-60}>
    <AccountBox slot={slot} />
    <Dialog title="登陆游戏" foot={[<Button kind="gold" label="确认" y={48} slot={$.enterBtn} />]}>
      <Text text="账号：" look="question" x={-140} y={34} anchor={[1, 0.5]} />
      <Text text="密码：" look="question" x={-140} y={-22} anchor={[1, 0.5]} />
      <Picture frame="input" size={FIELD} x={20} y={-22}>
        <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
          <EditBox placeholder="输入密码" maxLength={32} secret style={{ size: 20 }} slot={$.password} />
        </node>
      </Picture>
      <Picture frame="input" size={FIELD} x={20} y={34}>
        <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
          <EditBox placeholder="输入账号" maxLength={32} style={{ size: 20 }} slot={$.account} />
        </node>
      </Picture>
    </Dialog>
  </node>
);
