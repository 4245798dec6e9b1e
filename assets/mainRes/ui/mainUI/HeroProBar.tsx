/*
 * Gives HeroProBar a gold bar; the root starts inactive.
 */
import { Bar } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroProBar } from '#src/game/unit/actor/player/HeroProBar';

const $ = slots(HeroProBar);
/**
 * Height of the bar above the root's origin.
 */
const OVER_NAME = 256;

export default prefab(
  <node name="HeroProBar" active={false}>
    <HeroProBar />
    <Bar color="gold" width={130} y={OVER_NAME} slot={$.bar} />
  </node>,
);
