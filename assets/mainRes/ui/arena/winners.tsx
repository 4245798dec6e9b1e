import { Beams, Picture, Podium } from '#kit';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';

/** The left half of a ladder: its first three in the light. */
export const Winners = ({ placeSlots }: Pick<Parameters<typeof Podium>[0], 'placeSlots'>) => (
  <node name="winners" x={-308}>
    <Beams size={[548, 460]} y={44} tint={0xffd9a0} />
    <Picture frame="lamp-glow" size={[548, 460]} y={44} opacity={170} tint={0xffa040} />
    <HeroRoom left={106} right={96} aside={20} />
    <Podium y={-44} placeSlots={placeSlots} />
  </node>
);
