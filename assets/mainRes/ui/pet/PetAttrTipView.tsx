import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetAttrTipView } from '#src/game/modules/pet/view/PetAttrTipView';
import { petTip } from './tips';

export default prefab(petTip('PetAttrTipView', slots(PetAttrTipView), <PetAttrTipView />));
