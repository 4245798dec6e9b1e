/*
 * Lays out the dialog in which a skill gains a level. The skill with its tags, description and
 * source line stands left of an upright divider; the two levels, the attribute rows and the action
 * row stand right of it. The tree decides nothing itself: it hands its nodes to the
 * SkillBookUpLevel component at the root through that component's slots.
 */
import { ActionRow, Dialog, GrowthArrow, GrowthRow, List, Picture, Rich, Skill, Tags, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { SkillBookUpLevel } from '#src/game/modules/skill/view/SkillBookUpLevel';

const $ = slots(SkillBookUpLevel);

/**
 * Handler and window are named inside a string, so the compiler doesn't check them. Whoever
 * renames onClickFunc or SKILL_DRAW has to change this text by hand.
 */
const SOURCE =
  '获取途经:<on click="onClickFunc" param="@@showWin,SKILL_DRAW"><color=#65b4ff><u>领悟技能</u></color></on>';

/**
 * Rows, list and action row share this width, so their edges line up. Centred on x 166 they run
 * from -99 to 431, clear of the divider at -128 and inside the dialog's half width of 460.
 */
const WIDTH = 530;
const attribute = prefab(<GrowthRow width={WIDTH} />, AttrHaveNextCell);

export default prefab(
  <node name="SkillBookUpLevel" size={[1366, 768]}>
    <SkillBookUpLevel />
    <Dialog title="图鉴升级" size={[920, 530]} closes>
      <Picture frame="lamp-rays" size={[320, 320]} x={-290} y={80} opacity={110} />
      <Skill size={150} width={280} x={-290} y={98} slot={$.skill} flashSlot={$.eff} />
      <Tags width={276} x={-290} y={-88} slot={$.tags} />
      <Rich x={-428} y={-108} anchor={[0, 1]} maxWidth={276} lineHeight={28} slot={$.SkillDesc} />
      <Rich look="small" text={SOURCE} x={-290} y={-226} />
      <Picture frame="divider" size={[420, 2]} x={-128} y={-28} angle={90} />
      <Text look="itemName" color="name" x={120} y={168} anchor={[1, 0.5]} slot={$.nowLv} />
      <GrowthArrow size={24} x={166} y={168} />
      <Text look="itemName" color="gain" x={212} y={168} anchor={[0, 0.5]} slot={$.nextLv} />
      <List size={[WIDTH, 230]} x={166} y={20} gap={10} cell={attribute} slot={$.attrs} />
      <ActionRow label="升级" width={WIDTH} x={166} y={-190} slot={$.action} />
    </Dialog>
  </node>,
);
