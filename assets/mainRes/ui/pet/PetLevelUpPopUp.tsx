/*
 * Lays out the pop-up after a pet's level has risen, with a fixed title, the level step, growth
 * rows and up to three skills. The skills use the raised form, which shows an arrow instead of the
 * kind.
 */
import { growthRow, LevelStep, List, OpenBand } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetLevelUpPopUp } from '#src/game/modules/pet/view/PetLevelUpPopUp';
import { PetSkill, Portrait } from './parts';

const $ = slots(PetLevelUpPopUp);

/**
 * Without stars the figure gets 300 - 24 = 276 of room below the name.
 */
export default prefab(
  <node name="PetLevelUpPopUp" size={[1366, 768]}>
    <PetLevelUpPopUp showAnimation />
    <Portrait size={1.8} top={300} name="offer" hasStars={false} y={40} slot={$.portrait} />
    <OpenBand top={-14} height={290} title="升级成功" light="none" />
    <LevelStep size={46} x={-310} y={-150} slot={$.level} />
    <List cell={growthRow} size={[404, 90]} x={80} y={-150} slot={$.attrs} />
    {[0, 1, 2].map((i) => (
      <PetSkill isRaised x={380 + i * 100} y={-140} slot={$.skills[i]!} />
    ))}
  </node>,
);
