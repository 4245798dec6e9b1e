/*
 * Builds the pet details tip by handing the shared petTip frame a view component, its slots and
 * one extra block for the foot. That block is a row of three places, each a picture over a button,
 * and petTip puts it below the talents. The import is renamed with a capital because JSX reads a
 * lowercase tag as a built-in element, not as a component.
 */
import { Button, PathPicture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { petAttrInfo as PetAttrInfo } from '#src/game/modules/pet/view/petAttrInfo';
import { WIDTH } from '../equipment/info/pieces';
import { petTip } from './tips';

const $ = slots(PetAttrInfo);

/**
 * The index i ties the picture, button and label of a place to the same entry of heads, buttons
 * and labels. With a step of 104 the places stand at x -104, 0 and 104, and buttons 98 wide leave
 * 6 between them.
 */
const places = (
  <node name="places" size={[WIDTH, 108]}>
    {[0, 1, 2].map((i) => (
      <node x={-104 + i * 104}>
        <PathPicture name="holder" size={[46, 46]} y={30} slot={$.heads[i]!} />
        <Button
          name={`btnPlace${i}`}
          label="主战"
          size={[98, 46]}
          y={-22}
          slot={$.buttons[i]!}
          labelSlot={$.labels[i]!}
        />
      </node>
    ))}
  </node>
);

export default prefab(petTip('petAttrInfo', $, <PetAttrInfo />, { foot: [places] }));
