/*
 * Shows one guild technology in detail, its picture and description left of an upright line, its
 * level and attributes to the right. Below the attributes lie four alternatives in the same room:
 * investing, studying, locked and at full level. Each has its own slot, through which
 * GuildTechDetailView can reach it as a whole. They overlap, so two of them shown at once would
 * cover each other.
 */
import {
  Bar,
  Button,
  Condition,
  CostButton,
  Dialog,
  Divider,
  GrowthRow,
  LevelStep,
  List,
  Panel,
  PathPicture,
  Picture,
  Rich,
  Text,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { GuildTechDetailView } from '#src/game/modules/guild/view/GuildTechDetailView';

const $ = slots(GuildTechDetailView);
const LEFT = [0, 0.5] as const;
/**
 * Width of the right half. Centred at 184 it runs from -84 to 452, between the upright line at -98
 * and the dialog's edge at 490.
 */
const WIDTH = 536;
/**
 * Here `row` is a finished prefab, not a set of slots as in other files. It takes the full WIDTH,
 * so that its rows fill the list of attributes.
 */
const row = prefab(<GrowthRow width={WIDTH} />, AttrHaveNextCell);

/**
 * Children of `invest`, `study` and `lock` are placed from the centre of the right half, as those
 * nodes carry the x of 184. The two study buttons, 254 wide at -141 and 141, leave 28 between them
 * and end at 268, which is WIDTH / 2; a new WIDTH needs new places for them. The line is 500 by 2
 * before its turn of 90 degrees, so it stands 500 high.
 */
export default prefab(
  <node name="guildTechDetailView" size={[1366, 768]}>
    <GuildTechDetailView />
    <Dialog size={[980, 624]} titleSlot={$.titleLab} closes>
      <node name="thing" x={-294} y={42}>
        <Picture frame="lamp-rays" size={[400, 400]} opacity={150} />
        <Picture name="plate" size={[226, 226]} slot={$.plate} />
        <PathPicture size={[170, 170]} slot={$.icon} />
      </node>
      <Text x={-294} y={-126} wrap={330} maxWidth={330} align="center" slot={$.descLab} />
      <Picture name="line" frame="divider" size={[500, 2]} angle={90} x={-98} y={-26} />
      <LevelStep x={184} y={212} slot={$.level} />
      <List cell={row} size={[WIDTH, 130]} x={184} y={106} gap={8} slot={$.attrs} />
      <node name="invest" x={184} slot={$.invest}>
        <Panel kind="well" size={[WIDTH, 100]} y={-72}>
          <PathPicture size={[34, 34]} x={-231} y={22} slot={$.investIcon} />
          <Text text="研究进度" x={-208} y={22} anchor={LEFT} />
          <Bar color="blue" width={496} y={-18} slot={$.investBar} textSlot={$.investLab} />
        </Panel>
        <CostButton label="投入" size={[WIDTH, 76]} y={-236} slot={$.investBtn} />
        <Picture name="dot" frame="red-dot" x={262} y={-204} nodeSlot={$.dot} />
      </node>
      <node name="study" x={184} slot={$.study}>
        <Panel kind="well" size={[WIDTH, 190]} y={-80}>
          <Picture frame="image/large/hourglass" size={[40, 40]} x={-228} y={56} />
          <Rich look="toast" color="name" x={-198} y={56} anchor={LEFT} slot={$.timeLab} />
          <Bar color="green" width={496} y={14} slot={$.studyBar} />
          <Divider width={490} y={-20} />
          <Rich color="name" x={-246} y={-58} anchor={LEFT} slot={$.speedLab} />
          <Text look="small" color="note" x={246} y={-58} anchor={[1, 0.5]} slot={$.backLab} />
        </Panel>
        <Button size={[254, 56]} x={-141} y={-240} slot={$.askBtn} labelSlot={$.askLab}>
          <Picture frame="func-chat" size={[30, 30]} x={-92} />
        </Button>
        <Button kind="gold" label="加速" size={[254, 56]} x={141} y={-240} slot={$.speedBtn} />
      </node>
      <node name="lock" x={184} slot={$.lock}>
        <Text text="未解锁" look="field" y={-186} />
        <Condition width={WIDTH} y={-236} slot={$.lockLab} />
      </node>
      <Picture name="full" frame="toast" size={[400, 48]} x={184} y={-236} nodeSlot={$.full}>
        <Text text="已满级" look="title" color="name" />
      </Picture>
    </Dialog>
  </node>,
);
