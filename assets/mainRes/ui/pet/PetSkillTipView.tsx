import { CloseArea, PathPicture, Rich, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { PetSkillTipView } from '#src/game/modules/pet/view/PetSkillTipView';
import { INNER, LEFT, TipPanel } from '../equipment/info/pieces';

const $ = slots(PetSkillTipView);

export default prefab(
  <node name="PetSkillTipView" size={[1366, 768]}>
    <PetSkillTipView />
    <BaseTip />
    <CloseArea />
    <TipPanel name="itemnode" slot={$.itemnode}>
      <node name="head" size={[INNER, 84]}>
        <PathPicture name="icon" size={[60, 60]} x={LEFT + 30} y={-6} slot={$.icon} />
        <Text look="itemName" color="name" x={LEFT + 74} y={10} anchor={[0, 0.5]} maxWidth={220} slot={$.nameLab} />
        <node name="kind" size={[64, 26]} x={LEFT + 106} y={-20}>
          <Sprite size="custom" />
          <ResSprite slot={$.typeBg} />
          <Text look="tiny" color="name" y={1} slot={$.typeLab} />
        </node>
      </node>
      <Rich name="text" look="small" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.descLab} />
      <node name="next" size={[INNER, 60]} slot={$.next}>
        <Rich look="small" color="note" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.nextLab} />
      </node>
    </TipPanel>
  </node>,
);
