import { growthRow, List, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetLevelUpPopUp } from '#src/game/modules/pet/view/PetLevelUpPopUp';
import { BigLevel } from '../equipstrengthen/parts';
import { PetSkill, Portrait } from './parts';

const $ = slots(PetLevelUpPopUp);

export default prefab(
  <node name="PetLevelUpPopUp" size={[1366, 768]}>
    <PetLevelUpPopUp showAnimation />
    <Portrait size={1.8} top={300} hasStars={false} y={40} slot={$.portrait} />
    <Picture name="band" frame="reward-band" size={[1366, 290]} y={-160} />
    <Picture frame="title-crest" size={[320, 56]} y={-14}>
      <Text text="升级成功" look="title" y={4} />
    </Picture>
    <BigLevel x={-330} y={-150} slot={$.level} />
    <List cell={growthRow} size={[404, 90]} y={-150} slot={$.attrs} />
    {[0, 1, 2].map((i) => (
      <PetSkill x={300 + i * 100} y={-140} slot={$.skills[i]!} />
    ))}
  </node>,
);
