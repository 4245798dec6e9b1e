/*
 * Lays out the dialog that raises the quality of a skill, with a card for each side of the step,
 * an arrow between them, and a question and a button below. Both cards come from one map, whose
 * index picks the look, the side and the entry in the component's skills and texts.
 */
import { Button, Dialog, GrowthArrow, Picture, Rich, Skill } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SkillQualityUpgrade } from '#src/game/modules/skill/view/SkillQualityUpgrade';

const $ = slots(SkillQualityUpgrade);

/**
 * Cards 320 wide at x -210 and 210 leave a gap from -50 to 50, in which the arrow of 50 sits.
 */
export default prefab(
  <node name="SkillQualityUpgrade" size={[1366, 768]}>
    <SkillQualityUpgrade />
    <Dialog title="技能升品" size={[820, 636]} closes>
      {[0, 1].map((i) => (
        <Picture frame={i ? 'panel-card-selected' : 'panel-card'} size={[320, 392]} x={i ? 210 : -210} y={44}>
          <Picture frame="lamp-glow" size={[280, 280]} y={82} opacity={i ? 200 : 70} />
          <Skill size={132} width={300} y={82} slot={$.skills[i]} />
          <Rich look="small" x={-138} y={-72} anchor={[0, 1]} maxWidth={276} lineHeight={28} slot={$.texts[i]} />
        </Picture>
      ))}
      <GrowthArrow size={50} y={84} />
      <Rich look="question" y={-188} slot={$.question} />
      <Button kind="gold" label="升品" size={[230, 56]} y={-254} slot={$.upBtn} />
    </Dialog>
  </node>,
);
