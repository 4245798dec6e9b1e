/*
 * Lets the player choose an amount of something: an item cell or one of three cards, with a
 * stepper below. The four share one place, so they are alternatives for the component to choose
 * from.
 */
import { ItemCell, Picture, Stepper } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { bagItemByStep as BagItemByStep } from '#src/game/modules/commonComp/cells/bagItemByStep';
import { ArtifactCard, CollectibleCard, SkillCard } from './cards';

const $ = slots(BagItemByStep);
/**
 * A card of 158 centred at 30 ends at -49, which leaves the stepper at -82 free.
 */
const SIZE = [190, 236] as const;

export default prefab(
  <node name="bagItemByStep" size={SIZE}>
    <BagItemByStep />
    <node name="back" size={SIZE}>
      <Sprite size="custom" />
      <ResSprite slot={$.bgSpr} />
    </node>
    <Picture name="chosen" frame="cell-selected" size={SIZE} active={false} nodeSlot={$.sprSelesc} />
    <ItemCell y={34} slot={$.bagItem} />
    <CollectibleCard y={30} slot={$.bagCollectItem} />
    <SkillCard y={30} slot={$.bagSkillItem} />
    <ArtifactCard y={30} slot={$.bagArtifactItem} />
    <Stepper short width={60} y={-82} slot={$.stepCom} />
  </node>,
);
