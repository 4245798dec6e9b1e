/*
 * Lays out the view for a newly gained skill, with its picture, quality, name, two small icons and
 * description. A tap area over the view is handed to NSkillGetView through `btn_closeBg`.
 */
import { GoOn, Light, OpenBand, PathPicture, Plate, Rich, Struck, TapArea, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NSkillGetView } from '#src/game/modules/draw/view/NSkillGetView';

const $ = slots(NSkillGetView);

/**
 * The description hangs from its top edge at -126 and grows downwards. Two lines of 30 end at
 * -186, above the note at -206; a third would run into it.
 */
export default prefab(
  <node name="NSkillGetView" size={[1366, 768]}>
    <NSkillGetView />
    <TapArea slot={$.btn_closeBg} />
    <Light size={560} y={172} slot={$.light} />
    <OpenBand top={10} height={270} title="获得新技能" light="none" />
    <Struck size={160} y={172} slot={$.flash}>
      <PathPicture name="star" size={[240, 240]} slot={$.star} />
      <PathPicture name="ball" size={[160, 160]} slot={$.ball} />
      <PathPicture name="icon" size={[96, 96]} slot={$.icon} />
    </Struck>
    <PathPicture name="quality" size={[94, 56]} y={330} slot={$.word} />
    <Plate width={260} y={-54} slot={$.nameLab} />
    <PathPicture name="element" size={[32, 32]} x={-20} y={-96} slot={$.typeIcon} />
    <PathPicture name="kind" size={[32, 32]} x={20} y={-96} slot={$.kindIcon} />
    <Rich y={-126} anchor={[0.5, 1]} maxWidth={680} lineHeight={30} align="center" slot={$.descLab} />
    <Text text="仅可在秘境副本中使用" look="small" color="loss" y={-206} nodeSlot={$.realmNote} />
    <GoOn y={-236} />
  </node>,
);
