import { Skeleton } from '#src/engine/components/Skeleton';
import { type Prefab, prefab } from '#src/engine/prefab/prefab';
import { SkillSkeComp } from '#src/game/modules/fight/skill/view/SkillSkeComp';

/**
 * A hero from the hips up, before his great skill, for who has his great portrait. He's as high as others, whatever he wears on
 * his head. It's over with the skill, which takes 1.4 seconds.
 */
export const cutIn = (hero: number, model: number, height: number): Prefab => {
  const scale = HEIGHT / height;
  return prefab(
    <node name={`cut_in_${hero}`}>
      <SkillSkeComp clip="attack3" delayPlayTime={0.15} fadeDuration={0.5} />
      <node name="ske" x={-470} y={-560} scale={scale}>
        <Skeleton path={`mapThing/model/${model}/large/ske`} animation="idle" />
      </node>
    </node>,
  );
};
const HEIGHT = 600;
