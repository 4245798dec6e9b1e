/*
 * Holds a function that builds a whole result screen for a pet, so several prefabs can share one
 * layout and differ in node name, title, crest picture and sound. A button as large as the window
 * lies under the result itself. PetResultView reaches the button, the result node and the text
 * through slots.
 */
import { FILL, GoOn, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ViewSound } from '#src/game/component/buttons/ViewSound';
import { PetResultView } from '#src/game/modules/pet/view/PetResultView';

const $ = slots(PetResultView);

/**
 * The mask comes before the result in the tree, so the band, crest and text are drawn over it. Its
 * button has both scales at 1, which keeps the full-window area from changing size when pressed.
 * Only textLab is left without text here, for the view to fill.
 */
export const expelResult = (name: string, title: string, crest: string, sound = '') => (
  <node name={name} size={[1366, 768]}>
    <PetResultView />
    <ViewSound soundStr={sound} />
    <Widget margins={FILL} />
    <node name="mask" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} slot={$.mask} />
    </node>
    <node name="result" slot={$.result}>
      <Picture frame="reward-band" size={[1366, 230]} />
      <Picture frame={crest} size={[360, 64]} y={116}>
        <Text text={title} look="windowTitle" y={-2} />
      </Picture>
      <Text look="itemName" color="name" slot={$.textLab} />
      <GoOn y={-150} />
    </node>
  </node>
);
