/*
 * Lays out the settings page for redeeming a gift code: an input field, a confirm button and a
 * note that rewards come by mail. SetCdKeyPage works with the edit box, the button and the small
 * gift picture.
 */
import { Button, Picture, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SetCdKeyPage } from '#src/game/modules/setting/view/SetCdKeyPage';
import { Group } from './parts';

const $ = slots(SetCdKeyPage);
const FIELD = [460, 56] as const;

/**
 * The gift picture sits near the right end of the field, at 230 - 32 = 198, where the edit box
 * also reaches. It comes first in the tree, so the edit box lies over it.
 */
export default prefab(
  <node name="setCdKeyPage">
    <SetCdKeyPage />
    <Group text="兑换码" y={191} />
    <Picture frame="box-ready" size={[150, 150]} y={84} />
    <Picture frame="input" size={FIELD} y={-36}>
      <Picture frame="func-gift" size={[30, 30]} x={FIELD[0] / 2 - 32} nodeSlot={$.imgNode} />
      <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
        <EditBox placeholder="请输入兑换码" maxLength={64} style={{ size: 22 }} slot={$.keyEditBox} />
      </node>
    </Picture>
    <Button kind="gold" label="确定" size={[188, 60]} y={-122} slot={$.btn} />
    <Text text="奖励以邮件方式发放" look="small" color="note" y={-182} />
  </node>,
);
