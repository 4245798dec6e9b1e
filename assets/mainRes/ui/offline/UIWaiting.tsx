/*
 * Covers the window with a touch block, a spinner that turns without end and a caption on a toast.
 * No component of the game sits on it, so it works as soon as it is shown.
 */
import { FILL, Picture, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';

/**
 * A full turn ends at the angle it began with, so no jump shows when the clip repeats.
 */
const TURN: AnimationClip = {
  name: 'turn',
  seconds: 1.2,
  repeats: true,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [1.2, -360],
      ],
    },
  },
};

/** Nothing can be touched while the game waits for its server. */
export default prefab(
  <node name="UIWaiting" size={[1366, 768]}>
    <TouchBlock />
    <Widget margins={FILL} />
    <Picture name="circle" frame="spinner" size={[64, 64]}>
      <Animation clips={[TURN]} />
    </Picture>
    <node name="Tips" y={-58}>
      <Picture frame="toast" size={[420, 42]} />
      <Text text="加载中……" look="field" color="name" />
    </node>
  </node>,
);
