import { Picture, Podium } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';

/** The left half of a ladder: its first three in the light. */
export const Winners = ({ placeSlots }: Pick<Parameters<typeof Podium>[0], 'placeSlots'>) => (
  <node name="winners" x={-308}>
    <node name="light" size={[548, 596]} y={-24}>
      <Mask />
      <Picture frame="lamp-rays" size={[900, 900]} y={70} opacity={190} tint={0xffd9a0} />
      <Picture frame="lamp-glow" size={[560, 560]} y={60} opacity={170} tint={0xffa040} />
    </node>
    <HeroRoom left={106} right={96} aside={20} />
    <Podium y={-44} placeSlots={placeSlots} />
  </node>
);
