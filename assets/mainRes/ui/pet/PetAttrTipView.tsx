/*
 * Builds the pet attribute tip from the shared tip layout, adding a stage with the pet's model.
 */
import { AnyFigure } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetAttrTipView } from '#src/game/modules/pet/view/PetAttrTipView';
import { INNER } from '../equipment/info/pieces';
import { petTip } from './tips';

const $ = slots(PetAttrTipView);

/**
 * Takes the inner width of the equipment tips, so it changes along with them.
 */
const stage = (
  <node name="stage" size={[INNER, 150]}>
    <AnyFigure name="model" y={-66} slot={$.modelCom} />
  </node>
);

export default prefab(petTip('PetAttrTipView', $, <PetAttrTipView />, { stage: [stage] }));
