import { Button, Dialog, GrowthArrow, PathPicture, Picture, Rich, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SkillQualityUpgrade } from '#src/game/modules/skill/view/SkillQualityUpgrade';

const $ = slots(SkillQualityUpgrade);

export default prefab(
  <node name="SkillQualityUpgrade" size={[1366, 768]}>
    <SkillQualityUpgrade />
    <Dialog title="技能升品" size={[820, 636]} closes>
      {[0, 1].map((i) => (
        <Picture frame={i ? 'panel-card-selected' : 'panel-card'} size={[320, 392]} x={i ? 210 : -210} y={44}>
          <Picture frame="lamp-glow" size={[280, 280]} y={82} opacity={i ? 200 : 70} />
          <PathPicture name="frame" size={[132, 132]} y={82} slot={$.frames[i]} />
          <PathPicture name="icon" size={[106, 106]} y={82} slot={$.icons[i]} />
          <PathPicture name="element" size={[30, 30]} x={-132} y={168} slot={$.elements[i]} />
          <Text look="title" y={-14} slot={$.names[i]} />
          <Stars size={24} y={-48} slot={$.stars[i]} />
          <Rich look="small" x={-138} y={-72} anchor={[0, 1]} maxWidth={276} lineHeight={28} slot={$.texts[i]} />
        </Picture>
      ))}
      <GrowthArrow size={50} y={84} />
      <Rich look="question" y={-188} slot={$.question} />
      <Button kind="gold" label="升品" size={[230, 56]} y={-254} slot={$.upBtn} />
    </Dialog>
  </node>,
);
