import { ItemCell, PathPicture, Picture, Stepper } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { bagItemByStep as BagItemByStep } from '#src/game/modules/commonComp/bagItemByStep';
import { ArtifactCard, CollectibleCard, SkillCard } from './cards';

const $ = slots(BagItemByStep);
const SIZE = [190, 236] as const;

export default prefab(
  <node name="bagItemByStep" size={SIZE}>
    <BagItemByStep />
    <PathPicture name="back" size={SIZE} slot={$.bgSpr} />
    <Picture name="chosen" frame="cell-selected" size={SIZE} active={false} nodeSlot={$.sprSelesc} />
    <ItemCell y={34} slot={$.bagItem} />
    <CollectibleCard y={30} slot={$.bagCollectItem} />
    <SkillCard y={30} slot={$.bagSkillItem} />
    <ArtifactCard y={30} slot={$.bagArtifactItem} />
    <Stepper short width={60} y={-82} slot={$.stepCom} />
  </node>,
);
