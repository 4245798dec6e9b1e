/*
 * Lays out the dialog that sets a skill beside what a weapon turns it into. A panel on top shows
 * the weapon, a description and whether it is worn; below it stand two cards from the same builder
 * with an arrow between. WeaponSkillView fills them through its slots, and the card's index
 * selects its entry in skills, levels and texts.
 */
import { Dialog, GrowthArrow, Panel, PathPicture, Picture, Rich, Skill, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { WeaponSkillView } from '#src/game/modules/skill/view/WeaponSkillView';

const $ = slots(WeaponSkillView);
/**
 * At x -230 and 230 this width leaves the middle free from -66 to 66 for the arrow, and the outer
 * edges end at 394, inside the dialog's half width of 428.
 */
const CARD = [328, 328] as const;

/** The plain skill, then what the weapon makes of it. */
const card = (i: 0 | 1) => (
  <Picture frame={i ? 'panel-card-selected' : 'panel-card'} size={CARD} x={i ? 230 : -230} y={-70}>
    <Picture frame="lamp-glow" size={[250, 250]} y={80} opacity={i ? 200 : 70} />
    <Skill size={114} width={300} y={80} slot={$.skills[i]!} />
    <Text look="field" color="name" x={150} y={138} anchor={[1, 0.5]} slot={$.levels[i]!} />
    <Rich x={-142} y={-58} anchor={[0, 1]} maxWidth={286} lineHeight={28} slot={$.texts[i]!} />
  </Picture>
);

/**
 * The nodes worn and missing share one spot, and neither starts inactive. The component has to
 * hide one through flag1 or flag2, or their marks and texts overlap.
 */
export default prefab(
  <node name="WeaponSkillView" size={[1366, 768]}>
    <WeaponSkillView />
    <Dialog title="专武进阶" size={[856, 600]} closes>
      <Panel kind="well" size={[800, 124]} y={170} />
      <PathPicture name="frame" size={[100, 100]} x={-336} y={170} slot={$.weaponBg} />
      <PathPicture name="weapon" size={[82, 82]} x={-336} y={170} slot={$.icon} />
      <Rich x={-264} y={210} anchor={[0, 1]} maxWidth={650} lineHeight={30} slot={$.linkDes} />
      <node name="worn" x={-250} y={140} slot={$.flag1}>
        <Picture frame="mark-check" size={[22, 22]} />
        <Text text="已穿戴专武" color="gain" x={20} anchor={[0, 0.5]} />
      </node>
      <node name="missing" x={-250} y={140} slot={$.flag2}>
        <Picture frame="mark-lock" size={[19, 21]} />
        <Text color="loss" x={20} anchor={[0, 0.5]} slot={$.flag2Lab} />
      </node>
      {[card(0), card(1)]}
      <GrowthArrow size={50} y={-60} />
    </Dialog>
  </node>,
);
