/*
 * Builds the mount window: a figure in the middle, a column of mounts, a panel for the chosen one,
 * a row of skills and two round buttons. MountPage is reached through its slots, and the panel
 * hangs on it as TipsCom, with a component and slots of its own. Mounts and skills are drawn from
 * the two cell prefabs, each carrying its own component. Parts that exclude each other share one
 * place, so the components must switch them.
 */
import {
  ActionRow,
  Button,
  Cells,
  CornerTag,
  Divider,
  GrowthArrow,
  growthRow,
  Heading,
  List,
  Panel,
  PathPicture,
  Picture,
  RoundButton,
  Stars,
  Tab,
  Text,
  Window,
} from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { GrowthKind } from '#src/game/modules/commonComp/notices/TzTipsCom';
import { MountCell } from '#src/game/modules/mount/view/MountCell';
import { MountPage } from '#src/game/modules/mount/view/MountPage';
import { MountSkillCell } from '#src/game/modules/mount/view/MountSkillCell';
import { MountTipsCom } from '#src/game/modules/mount/view/MountTipsCom';
import { PlanTips } from '../Activity/planTips';
import { CELL, COLUMN, Figure, Padlock, WideColumn } from '../hero2/parts';

const $ = slots(MountPage);
/**
 * These belong to MountTipsCom and not to the page. Stars and levels lie in the same well, with
 * the levels hidden at first, and the two buttons for putting on and taking off both stand at 97,
 * -318. Each pair needs one side off, or they cover each other.
 */
const tips = slots(MountTipsCom);
/**
 * Filled anew for each cell made from the prefab below, so a slot here never means one particular
 * mount.
 */
const cell = slots(MountCell);
const skill = slots(MountSkillCell);

/**
 * Usable width of the panel. Of its 440 this leaves 18 at each side, and what is aligned left
 * starts at -202.
 */
const INSIDE = 404;

/**
 * One mount in the column. Progress, the worn tag, the selection frame and the red dot start
 * hidden, so an untouched cell shows none of them. The star count is anchored left at -22 and the
 * stage right at 42, so longer texts grow towards each other and not out of the cell.
 */
const cellMount = prefab(
  <node name="cellMount" size={[104, 104]}>
    <MountCell />
    <PathPicture name="frame" size={[CELL, CELL]} slot={cell.bg} />
    <PathPicture name="icon" size={[78, 78]} slot={cell.imag} />
    <node name="progress" active={false} slot={cell.progress}>
      <PathPicture name="star" size={[21, 20]} x={-34} y={-32} slot={cell.starBg} />
      <Text name="stars" look="fieldSmall" color="name" x={-22} y={-33} anchor={[0, 0.5]} slot={cell.starLvLab} />
      <Text name="stage" look="fieldSmall" color="name" x={42} y={-33} anchor={[1, 0.5]} slot={cell.lvLab} />
    </node>
    <Padlock slot={cell.lock} />
    <CornerTag name="worn" text="穿戴" x={-28} y={36} active={false} nodeSlot={cell.isUp} />
    <Picture name="chosen" frame="cell-selected" size={[108, 108]} active={false} nodeSlot={cell.selectIcon} />
    <Picture name="dot" frame="red-dot" x={42} y={42} active={false} nodeSlot={cell.redPoint} />
  </node>,
  MountCell,
);

/** Everything that can be done with the chosen mount. */
const panel = (
  <node name="tips">
    <MountTipsCom slot={$.TipsCom} />
    {(['升星', '升级'] as const).map((label, i) => (
      <Tab label={label} x={297 + i * 126} y={260} slot={tips.tabs[i]} dotSlot={tips.dots[i]} />
    ))}
    <Panel kind="window" size={[440, 600]} x={439} y={-64}>
      <node name="name" y={248}>
        <Label style={{ size: 32, face: 'title', outline: [2.5, 0x151517] }} />
        <QualityLabel slot={tips.Namelab} />
      </node>
      <Picture name="step" frame="panel-well" size={[INSIDE, 62]} y={186}>
        <node name="stars" slot={tips.starNode}>
          <Stars size={29} x={-104} slot={tips.nowStarNode} />
          <node name="growth" slot={tips.nextStar}>
            <GrowthArrow size={26} nodeSlot={tips.arrows[0]} />
            <Stars size={29} x={104} slot={tips.nextStarNode} />
          </node>
        </node>
        <node name="levels" active={false} slot={tips.lvNode}>
          <Text look="itemName" color="name" x={-28} anchor={[1, 0.5]} slot={tips.nowLvLab} />
          <node name="growth" slot={tips.nextLv}>
            <GrowthArrow size={26} nodeSlot={tips.arrows[1]} />
            <Text look="itemName" color="gain" x={28} anchor={[0, 0.5]} slot={tips.nextLvLab} />
          </node>
        </node>
      </Picture>
      <Heading text="坐骑属性" width={260} x={-INSIDE / 2} y={116} />
      <List cell={growthRow} size={[INSIDE, 220]} y={-20} slot={tips.list} />
      <Divider width={INSIDE} y={-158} />
      <Text name="cost" look="small" color="note" x={-INSIDE / 2} y={-184} anchor={[0, 0.5]} slot={tips.costLab} />
      <ActionRow label="升星" buttonName="upStartBtn" y={-242} slot={tips.action} />
    </Panel>
    <Button label="穿戴" size={[178, 54]} x={97} y={-318} slot={tips.battleBtn} />
    <Button label="卸下" size={[178, 54]} x={97} y={-318} slot={tips.downBtn} />
  </node>
);

/**
 * The button sits on the root, so the whole 66 by 66 square belongs to it and not just the icon.
 * The icon of 42 lies between the face of 58 and the ring of 66.
 */
const skillCell = prefab(
  <node name="skill" size={[66, 66]}>
    <MountSkillCell />
    <UIButton slot={skill.btn} />
    <Picture frame="skill-face" size={[58, 58]} />
    <PathPicture name="icon" size={[42, 42]} slot={skill.icon} />
    <Picture frame="skill-ring" size={[66, 66]} />
  </node>,
);

/**
 * Three skills fit into the row: 3 * 66 and two gaps of 14 make 226 of its 232. A fourth would
 * need 306. The column is placed from COLUMN, shared with the hero pages, by taking half its width
 * off its x, so a change there moves this page too.
 */
export default prefab(
  <Window name="MountPage">
    <MountPage />
    <Figure x={-143} y={-184} stand={424} slot={$.heroCom} flashSlot={$.flash} />
    {panel}
    <node name="skills" x={-481} y={-262} slot={$.SkillNode}>
      <Heading text="坐骑技能" width={240} />
      <Cells of={MountSkillCell} cell={skillCell} size={[232, 66]} gap={14} align={0} x={121} y={-58} slot={$.skills} />
    </node>
    <RoundButton icon="func-power" label="属性总览" x={-451} y={232} slot={$.Btn} />
    <RoundButton icon="image/item/horseshoe" label="坐骑赐福" x={-451} y={122} slot={$.BtnBless} />
    <WideColumn cell={cellMount} x={COLUMN.x - COLUMN.size[0] / 2} width={COLUMN.size[0]} slot={$.List} />
    <PlanTips kind={GrowthKind.Mount} />
  </Window>,
);
