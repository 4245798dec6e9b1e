/*
 * Lays out the choice between logging in and registering, with both buttons handed to Login by
 * slot.
 */
import { Button, first, Picture } from '#kit';
import { Canvas } from '#src/engine/components/Canvas';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Login } from '#src/game/modules/login/view/Login';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(Login);

/**
 * The buttons are 72 high and 90 apart, which leaves a gap of 18 between them.
 */
export default prefab(
  first(
    <node name="Canvas" size={[1366, 768]}>
      <Canvas />
      <Login />
      <Picture frame="backdrop-title" size={[1366, 768]}>
        <FillWindow scales />
      </Picture>
      <Picture frame="logo" size={[620, 250]} y={245} />
      <Button kind="gold" label="登录" size={[290, 72]} y={-150} slot={$.loginBtn} />
      <Button kind="gold" label="注册" size={[290, 72]} y={-240} slot={$.registerBtn} />
    </node>,
  ),
);
