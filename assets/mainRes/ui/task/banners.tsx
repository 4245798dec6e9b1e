/*
 * Builds a banner that stays hidden until TaskAutoVisible plays its animation. The component sits
 * on the outer node, which stays active, while the inner banner node starts inactive and carries
 * the clip.
 */
import { Picture, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import { ToldPlace } from '#src/game/modules/main/view/top/ToldPlace';
import { TaskAutoVisible } from '#src/game/modules/task/view/TaskAutoVisible';

const $ = slots(TaskAutoVisible);
const WIDTH = 360;

/**
 * Keys are time in seconds, value and, where given, the easing. The empty track name stands for
 * the node that has the Animation, and rays for its child, which must keep that name. The banner
 * fades in by 0.2, stays full until 1.7 and is gone at 2, while the rays turn 20 degrees a second.
 */
const CLIP: AnimationClip = {
  name: 'animation',
  seconds: 2,
  tracks: {
    '': {
      opacity: [
        [0, 0],
        [0.2, 255],
        [1.7, 255],
        [2, 0],
      ],
      scale: [
        [0, 0.5, 'backOut'],
        [0.3, 1],
      ],
    },
    rays: {
      angle: [
        [0, 0],
        [2, 40],
      ],
    },
  },
};

/** Shows itself for two seconds whenever its event happens, above the notice of the function that the task opens. */
export const TaskBanner = ({
  name,
  text,
  ...settings
}: {
  readonly name: string;
  readonly text: string;
  /**
   * The only property left in settings, and so the one handed on to TaskAutoVisible.
   */
  readonly event: TaskAutoVisible['event'];
}) => (
  <node name={name} size={[WIDTH, 0]}>
    <Widget />
    <ToldPlace overWorld={{ centerX: 0, centerY: 300 }} />
    <TaskAutoVisible {...settings} />
    <node name="banner" active={false}>
      <Animation clips={[CLIP]} playsOnLoad={false} slot={$.banner} />
      <Picture name="rays" frame="lamp-rays" size={[300, 300]} opacity={150} />
      <Picture frame="ribbon" size={[WIDTH, TaskAutoVisible.HEIGHT]}>
        <Text text={text} look="title" color={0xffffff} y={4} />
      </Picture>
    </node>
  </node>
);
