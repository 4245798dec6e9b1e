import { Skeleton } from '#src/engine/components/Skeleton';
import { prefab } from '#src/engine/prefab/prefab';
import { SkillSkeComp } from '#src/game/modules/fight/skill/view/SkillSkeComp';

/** The knight from the hips up, for who has his great portrait. It's over with the skill, which takes 1.4 seconds. */
export default prefab(
  <node name="cut_in_1">
    <SkillSkeComp clip="attack3" delayPlayTime={0.15} fadeDuration={0.5} />
    <node name="ske" x={-470} y={-560} scale={3.6}>
      <Skeleton path="mapThing/model/1001/ske" animation="idle" />
    </node>
  </node>,
);
