/*
 * Offers the skill card as a prefab of its own, with its BagSkillItem component.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { BagSkillItem } from '#src/game/modules/commonComp/cells/BagSkillItem';
import { SkillCard } from './cards';

export default prefab(<SkillCard name="bagSkillItem" />, BagSkillItem);
