/*
 * Lays out the dialog for learning a talent: its icon and description above, the five attributes
 * it opens for training in the middle, and the prompt with the button below. TalentStudyView fills
 * the upper and lower parts, and a NewTalentNode stands in each of the five sockets.
 */
import { Button, Dialog, Divider, PathPicture, Picture, Rich, Socket, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TalentStudyView } from '#src/game/modules/talent/tree/TalentStudyView';
import { NewTalentNode } from '#src/game/modules/talent/view/NewTalentNode';

const $ = slots(TalentStudyView);
/**
 * One set of handles serves all five sockets, each with its own NewTalentNode beside the parts it
 * uses.
 */
const node = slots(NewTalentNode);

/**
 * The sockets lie at 126 * (i - 2), from -252 to 252, which leaves 48 between them. Their level
 * text is inactive: the slot is filled, but no level is seen.
 */
export default prefab(
  <node name="talentStudyView" size={[1366, 768]}>
    <TalentStudyView />
    <Dialog size={[756, 556]} title="学习天赋" closes>
      <Picture frame="lamp-rays" size={[240, 240]} x={-210} y={106} opacity={130} />
      <PathPicture name="icon" size={[120, 120]} x={-210} y={106} slot={$.icon} />
      <Text look="title" color={0xffffff} x={-90} y={164} anchor={[0, 0.5]} slot={$.tipsLab} />
      <Text text="天赋属性" look="small" color="note" x={-90} y={112} anchor={[0, 0.5]} />
      <Rich name="desc" color="name" x={-90} y={80} anchor={[0, 0.5]} maxWidth={420} slot={$.descLab} />
      <Divider width={210} x={-175} y={-18} />
      <Divider width={210} x={175} y={-18} />
      <Text text="可培养属性" look="small" color="note" y={-18} />
      {[0, 1, 2, 3, 4].map((i) => (
        <Socket size={78} x={126 * (i - 2)} y={-84} iconSlot={node.icon}>
          <NewTalentNode slot={$.cells[i]} />
          <Text look="small" color="name" y={-56} maxWidth={120} slot={node.nameLab} />
          <Text active={false} slot={node.LvLab} />
        </Socket>
      ))}
      <Rich look="small" outline={[2, 0x131313]} color="note" y={-180} slot={$.promptLab} />
      <Button kind="gold" label="学习" size={[230, 54]} y={-232} slot={$.studyBtn} />
    </Dialog>
  </node>,
);
