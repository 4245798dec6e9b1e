/*
 * Builds the pulsing ring that marks a target. SelectedCom receives the Graphics of the ring,
 * while a repeating clip scales the node around it.
 */
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Graphics } from '#src/engine/components/Graphics';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectedCom } from '#src/game/unit/shadow/SelectedCom';

const $ = slots(SelectedCom);

/** It closes in on its target, again and again. */
const AIM: AnimationClip = {
  name: 'aim',
  seconds: 0.9,
  repeats: true,
  tracks: {
    aim: {
      scale: [
        [0, 1.15, 'quadOut'],
        [0.45, 0.95, 'quadInOut'],
        [0.9, 1.15],
      ],
    },
  },
};

/**
 * The clip's track and the node are both called aim; rename them together. The flattening sits on
 * the inner node because the clip sets the scale of the outer one. At 0.95 the ring's height
 * factor is 0.95 * 0.45 = 0.4275.
 */
export default prefab(
  <node name="lockTargetComp">
    <SelectedCom />
    <Animation clips={[AIM]} />
    <node name="aim">
      <node name="ring" scaleY={0.45}>
        <Graphics slot={$.ring} />
      </node>
    </node>
  </node>,
);
