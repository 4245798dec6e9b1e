/*
 * Lays out the privacy page as a column of buttons, one for each document, which SetPrivatePage
 * handles through slots.
 */
import { Button } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SetPrivatePage } from '#src/game/modules/setting/view/SetPrivatePage';
import { Group } from './parts';

const $ = slots(SetPrivatePage);
const DOCUMENTS = [
  ['用户服务协议', $.btn1],
  ['用户隐私政策', $.btn2],
  ['儿童隐私保护政策', $.btn3],
  ['第三方合作伙伴及共享信息', $.btn4],
] as const;

/**
 * Buttons are 60 high and 78 apart, so they stand at y 120, 42, -36 and -114 with gaps of 18.
 */
export default prefab(
  <node name="setPrivatePage">
    <SetPrivatePage />
    <Group text="私隐合规" y={191} />
    {DOCUMENTS.map(([label, slot], i) => (
      <Button label={label} size={[420, 60]} y={120 - i * 78} slot={slot} />
    ))}
  </node>,
);
