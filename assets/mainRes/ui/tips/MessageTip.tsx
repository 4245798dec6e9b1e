/*
 * Builds a message line over a toast background. Rich text, plain label and picture all lie at the
 * centre, each with its own slot in UImessageTip.
 */
import { Picture, Rich, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { UImessageTip } from '#src/game/modules/tips/view/UImessageTip';

const $ = slots(UImessageTip);

/**
 * Limits the rich text alone; the plain label has no maximum width.
 */
const WIDTH = 760;

export default prefab(
  <node name="MessageTip">
    <UImessageTip />
    <Picture frame="toast" size={[400, 42]} slot={$.bg} />
    <Rich look="toast" color="name" maxWidth={WIDTH} slot={$.txt_rich} />
    <Text look="toast" color="name" slot={$.label} />
    <node name="img">
      <Sprite size="frame" />
      <ResSprite slot={$.img} />
    </node>
  </node>,
);
