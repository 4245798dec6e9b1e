/*
 * Puts together the wardrobe page: tabs for the kinds of dress at the left edge, a column of
 * entries, the hero on a lit stage with a strip of looks, and a panel for the chosen look. Three
 * components divide the work, each with its own slots. DressUpPage owns the stage and holds the
 * other two, DressUpCom has the tabs and both lists, and DressUpTipsCom has the panel. Stage and
 * panel are built as constants and placed once in the window.
 */
import {
  ActionRow,
  Button,
  Divider,
  Empty,
  FILL,
  GrowthArrow,
  growthRow,
  Heading,
  List,
  Panel,
  Picture,
  RoundButton,
  Stars,
  Struck,
  Tab,
  Text,
  Window,
} from '#kit';
import { Label } from '#src/engine/components/Label';
import { Mask } from '#src/engine/components/Mask';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HorizontalAlignment, SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { DressUpCom } from '#src/game/modules/dressUp/view/DressUpCom';
import { DressUpPage } from '#src/game/modules/dressUp/view/DressUpPage';
import { DressUpTipsCom } from '#src/game/modules/dressUp/view/DressUpTipsCom';
import { WideColumn } from '../hero2/parts';
import { entryCell, lookCell, SkillPlate } from './parts';

const $ = slots(DressUpPage);
/**
 * The tabs, the entry column and the strip of looks belong to DressUpCom, though the strip is
 * placed over the stage that DressUpPage fills.
 */
const wardrobe = slots(DressUpCom);
/**
 * The 穿戴 and 卸下 buttons filled through these slots have the same size and place, so DressUpTipsCom
 * has to hide one when it shows the other.
 */
const tips = slots(DressUpTipsCom);

/**
 * Node name, caption and icon of each tab. The index also picks the slot in wardrobe.tabs and the
 * height, 248 - i * 80, which gives 248, 168, 88 and 8. A changed order therefore changes which
 * tab the component finds at an index.
 */
const KINDS = [
  ['btnHero', '英雄', 'func-hero'],
  ['btnWeapon', '武器', 'func-forge'],
  ['btnHangings', '挂件', 'image/item/lantern'],
  ['btnTitle', '称号', 'func-emblem'],
] as const;

/**
 * Also places the strip of looks, which is no child of the stage and so repeats its x. The panel
 * reaches from y -364 to 284, and the strip, 118 high around -294, stays within its lower end. The
 * masked light node is 12 smaller each way, 558 by 636, which cuts the 980 wide rays off inside
 * the panel's border.
 */
const STAGE = { size: [570, 648], x: -72, y: -40 } as const;
/**
 * Usable width of the right panel, 36 less than the panel itself. Headings start at its left edge,
 * -200. The wear buttons take the left half: 190 wide around -105, they run from -200 to -10, and
 * the half-width action row shares their line.
 */
const INSIDE = 400;

/** The hero in the light of his panel, which doesn't shine beyond it. */
const figure = (
  <node name="stage" x={STAGE.x} y={STAGE.y}>
    <Panel kind="window" size={STAGE.size} />
    <node name="light" size={[STAGE.size[0] - 12, STAGE.size[1] - 12]}>
      <Mask />
      <Picture name="rays" frame="lamp-rays" size={[980, 980]} y={80} opacity={80} nodeSlot={$.lights[0]} />
      <Picture name="glow" frame="lamp-glow" size={[620, 620]} y={80} opacity={90} nodeSlot={$.lights[1]} />
    </node>
    <Picture name="stand" frame="pedestal" size={[306, 92]} y={-104} />
    <Struck size={220} slot={$.flash}>
      <node name="figure" y={-108}>
        <HeroCom slot={$.heroCom} />
      </node>
    </Struck>
    <Picture name="name" frame="toast" size={[340, 46]} y={-172}>
      <node name="text">
        <Label style={{ size: 28, face: 'title', outline: [2.5, 0x151517] }} />
        <QualityLabel slot={$.heronamelab} />
      </node>
    </Picture>
    <Text text="该英雄未拥有" look="body" color="loss" x={196} y={290} active={false} nodeSlot={$.notHaveNode} />
    <RoundButton icon="func-log" label="属性总览" x={-234} y={278} slot={$.Btn} />
  </node>
);

/** Everything that can be done with the look. */
const panel = (
  <Panel kind="window" size={[436, 648]} x={441} y={-40}>
    <DressUpTipsCom slot={$.TipsCom} />
    <node name="name" y={284}>
      <Label style={{ size: 30, face: 'title', outline: [2.5, 0x151517] }} />
      <QualityLabel slot={tips.Namelab} />
    </node>
    <Stars size={40} y={238} slot={tips.nowStarNode} />
    <node name="growth" y={238} slot={tips.nextStar}>
      <GrowthArrow size={26} />
      <Stars size={40} x={100} slot={tips.nextStarNode} />
    </node>
    <Heading text="皮肤属性" width={240} x={-INSIDE / 2} y={194} />
    <List cell={growthRow} size={[404, 122]} y={106} gap={4} slot={tips.list} />
    <Heading text="皮肤技能" width={240} x={-INSIDE / 2} y={26} />
    <SkillPlate width={INSIDE} y={-56} slot={tips.skill} />
    <Empty text="暂无技能" y={-30} nodeSlot={tips.notHaveLab} />
    <Divider width={INSIDE} y={-150} />
    <ActionRow isHalf width={INSIDE} label="升星" y={-270} slot={tips.action} />
    <Button label="穿戴" size={[INSIDE / 2 - 10, 56]} x={-INSIDE / 4 - 5} y={-270} slot={tips.battleBtn} />
    <Button label="卸下" size={[INSIDE / 2 - 10, 56]} x={-INSIDE / 4 - 5} y={-270} slot={tips.downBtn} />
  </Panel>
);

/**
 * The list of looks has one row, is centred when it doesn't fill its width, and lets one look be
 * selected at a time. The wardrobe node is stretched by its widget, and the node for the tabs is
 * held to the left edge by another, so the tabs follow the edge when the screen is wider than the
 * design size.
 */
export default prefab(
  <Window name="DressUpPage">
    <DressUpPage />
    {figure}
    {panel}
    <node name="wardrobe" size={[1366, 768]}>
      <Widget margins={FILL} />
      <DressUpCom slot={$.dressUpCom} />
      <List
        cell={lookCell}
        size={[540, 118]}
        x={STAGE.x}
        y={-294}
        gap={0}
        rows={1}
        settings={{ selectionMode: SelectionMode.SINGLE, horizontalAlignment: HorizontalAlignment.CENTER }}
        slot={wardrobe.looks}
      />
      <WideColumn cell={entryCell} x={-489} width={120} slot={wardrobe.List} columnSlot={wardrobe.column} />
      <node name="sides" size={[176, 0]}>
        <Widget margins={{ left: 0 }} />
        {KINDS.map(([name, label, icon], i) => (
          <Tab kind="side" name={name} label={label} icon={icon} x={-6} y={248 - i * 80} slot={wardrobe.tabs[i]} />
        ))}
      </node>
    </node>
  </Window>,
);
