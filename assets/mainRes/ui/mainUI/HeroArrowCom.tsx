/*
 * Gives HeroArrowCom a Graphics on a child node to draw with. The root starts inactive and has no
 * picture yet.
 */
import { Graphics } from '#src/engine/components/Graphics';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroArrowCom } from '#src/game/unit/actor/player/HeroArrowCom';

const $ = slots(HeroArrowCom);

export default prefab(
  <node name="HeroArrowCom" active={false}>
    <HeroArrowCom />
    <node name="arrow">
      <Graphics slot={$.arrow} />
    </node>
  </node>,
);
