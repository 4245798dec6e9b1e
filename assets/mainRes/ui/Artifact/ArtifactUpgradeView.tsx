/*
 * Lays out the upgrade dialog: the artifact's face and piece progress stay on the left, while two
 * tabs on the right stand for two pages in one window. The first page raises stars and the second
 * raises levels. Both pages lie in the same place, and the second starts inactive, so the dialog
 * opens on stars until the view switches them.
 */
import {
  ActionRow,
  Bar,
  Dialog,
  Divider,
  GrowthArrow,
  GrowthRow,
  Heading,
  IconButton,
  LevelStep,
  List,
  Panel,
  Stars,
  Tab,
  Text,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactUpgradeView } from '#src/game/modules/artifact/view/ArtifactUpgradeView';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { Effects, Face } from './parts';

/**
 * `tabs`, `dots` and `pages` go by one index: 0 is the star page and 1 the level page. A change in
 * the order of the labels must be made in the pages too. The tabs stand at 22 + 122 * i, so at 22
 * and 144.
 */
const $ = slots(ArtifactUpgradeView);
/**
 * The window is 512 wide, which leaves 16 free on either side of the lists, headings and dividers.
 */
const INSIDE = 480;
const growth = prefab(<GrowthRow width={INSIDE} marksLast />, AttrHaveNextCell);
/**
 * Spread into both action rows, so that the button stays in the same spot below the divider at
 * -144 when the page changes.
 */
const ACTION = { width: INSIDE, y: -192 } as const;

export default prefab(
  <node name="artifactUpgradeView" size={[1366, 768]}>
    <ArtifactUpgradeView />
    <Dialog size={[974, 616]} titleSlot={$.titleLab} closes>
      <Face x={-264} y={24} slot={$.face} flashSlot={$.flash} />
      <IconButton
        name="preview"
        frame="button-round"
        icon="func-power"
        label="属性预览"
        size={[54, 54]}
        x={-428}
        y={194}
        slot={$.previewBtn}
      />
      <node name="pieces" x={-264} y={-256} slot={$.track}>
        <Bar color="blue" width={280} slot={$.pb} barSlot={$.bar} textSlot={$.lblProgress} />
      </node>
      {['升星', '升级'].map((label, i) => (
        <Tab label={label} x={22 + 122 * i} y={212} slot={$.tabs[i]} dotSlot={$.dots[i]} />
      ))}
      <Panel kind="window" size={[512, 472]} x={210} y={-46}>
        <node name="node1" slot={$.pages[0]}>
          <Stars size={28} x={-120} y={202} slot={$.nowStar} />
          <Text name="now" look="itemName" color="name" x={-66} y={202} anchor={[0, 0.5]} slot={$.nowLab} />
          <node name="growth" y={202} slot={$.growth}>
            <GrowthArrow size={28} x={20} />
            <Stars size={28} x={108} slot={$.nextStar} />
            <Text name="next" look="itemName" color="gain" x={182} anchor={[0, 0.5]} slot={$.nextLab} />
          </node>
          <Heading text="升星属性" x={-INSIDE / 2} y={162} />
          <List size={[INSIDE, 80]} y={102} cell={growth} gap={4} slot={$.attrList} />
          <Heading text="出战属性" x={-INSIDE / 2} y={40} />
          <List size={[INSIDE, 80]} y={-20} cell={growth} gap={4} slot={$.starList} />
          <Divider width={INSIDE} y={-144} />
          <ActionRow label="升星" {...ACTION} slot={$.starAction} />
        </node>
        <node name="node2" active={false} slot={$.pages[1]}>
          <LevelStep size={46} y={192} slot={$.level} />
          <Heading text="" x={-INSIDE / 2} y={140} slot={$.levelHead} />
          <List size={[INSIDE, 130]} y={54} cell={growth} gap={4} slot={$.attrLvList} />
          <Effects size={[INSIDE, 130]} y={54} slot={$.lvCellList} />
          <Divider width={INSIDE} y={-144} />
          <ActionRow label="升级" {...ACTION} slot={$.levelAction} />
        </node>
      </Panel>
    </Dialog>
  </node>,
);
