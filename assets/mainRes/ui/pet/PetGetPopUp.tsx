/*
 * Lays out the pop-up that presents a pet, with its portrait above a band of growth rows and four
 * talents. The tree holds no logic: slots taken from PetGetPopUp tie nodes to that component. The
 * corner tag and the arrow of a talent start inactive.
 */
import { CornerTag, growthRow, List, OpenBand, Picture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetGetPopUp } from '#src/game/modules/pet/view/PetGetPopUp';
import { Portrait, Talent } from './parts';

const $ = slots(PetGetPopUp);

/**
 * Talents stand 110 apart around the middle, at -165, -55, 55 and 165, so a fifth would need a new
 * start as well.
 */
export default prefab(
  <node name="PetGetPopUp" size={[1366, 768]}>
    <PetGetPopUp showAnimation />
    <Portrait size={1.9} top={320} y={10} name="lit" slot={$.portrait} flashSlot={$.flash} />
    <OpenBand top={-44} height={290} titleSlot={$.titleLab} light="none" />
    <List cell={growthRow} size={[404, 50]} y={-128} slot={$.attrs} />
    <node name="talents" y={-214}>
      {[0, 1, 2, 3].map((i) => (
        <node x={-165 + i * 110}>
          <Talent slot={$.talents[i]!} />
          <CornerTag text="新增" x={-26} y={39} active={false} nodeSlot={$.newMarks[i]!} />
          <Picture
            name="better"
            frame="arrow-better"
            size={[24, 26]}
            x={40}
            y={28}
            active={false}
            nodeSlot={$.marks[i]!}
          />
        </node>
      ))}
    </node>
  </node>,
);
