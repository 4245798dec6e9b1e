import { Crest, growthRow, List, Picture, Shine } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetGetPopUp } from '#src/game/modules/pet/view/PetGetPopUp';
import { Portrait, Talent } from './parts';

const $ = slots(PetGetPopUp);

export default prefab(
  <node name="PetGetPopUp" size={[1366, 768]}>
    <PetGetPopUp showAnimation />
    <Shine size={700} y={120} seconds={0.9} slot={$.flash} />
    <Portrait size={1.9} top={320} y={10} slot={$.portrait} />
    <Picture name="band" frame="reward-band" size={[1366, 290]} y={-190} />
    <Crest y={-44} slot={$.titleLab} />
    <List cell={growthRow} size={[404, 50]} y={-128} slot={$.attrs} />
    <node name="talents" y={-214}>
      {[0, 1, 2, 3].map((i) => (
        <node x={-165 + i * 110}>
          <Talent slot={$.talents[i]!} />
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
