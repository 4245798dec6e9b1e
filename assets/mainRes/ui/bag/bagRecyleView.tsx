/*
 * Lays out the recycling dialog, with the bag at the left and a column beside it that tells what
 * the player gets. From top to bottom the column has the title that raises the yield, the list of
 * rewards, the automatic recycling and the buttons. BagGrid brings its own list and tabs, so
 * BagRecyleView is given just the BagCom in it.
 */
import { Button, Dialog, Heading, List, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BagRecyleView } from '#src/game/modules/bag/view/BagRecyleView';
import { BagGrid } from './bagGrid';
import { reward } from './cells';

const $ = slots(BagRecyleView);

/**
 * The column follows this width, but the bag has its own x: it reaches from -599 to 185, and the
 * column begins at 230.
 */
const WIDTH = 1240;
const HEIGHT = 690;
/** The column beside the bag. */
const SIDE = 366;
/**
 * The middle of the column: (1240 - 366) / 2 - 24 = 413, which leaves 24 between its right edge
 * and that of the dialog.
 */
const SIDE_X = (WIDTH - SIDE) / 2 - 24;

/** A title that makes recycling pay more. */
const boost = (
  <Picture name="boost" frame="row" size={[SIDE, 76]} y={236} nodeSlot={$.privillege}>
    <node size={[64, 64]} x={40 - SIDE / 2}>
      <UIButton slot={$.btnItem} />
      <PathPicture size={[60, 60]} slot={$.itemIcon} />
    </node>
    <Text look="itemName" color="name" x={80 - SIDE / 2} y={12} anchor={[0, 0.5]} slot={$.addDesc} />
    <Text look="small" color="note" x={80 - SIDE / 2} y={-18} anchor={[0, 0.5]} slot={$.activeTxt} />
    <Picture name="badge" frame="badge-plate" size={[110, 28]} x={118} y={-18} active={false} nodeSlot={$.addNode}>
      <Text look="fieldSmall" color="gain" slot={$.addRate} />
    </Picture>
  </Picture>
);

/** A hanging that does it by itself. */
const automatic = (
  <node name="automatic" size={[SIDE, 60]} y={-176} slot={$.tqNode}>
    <Button name="tqBtn" label="自动回收" size={[SIDE, 50]} slot={$.tqBtn}>
      <Picture frame="mark-lock" size={[18, 24]} x={SIDE / 2 - 30} nodeSlot={$.wjsNode} />
    </Button>
    <Picture name="hint" frame="speech" size={[140, 68]} x={-SIDE / 2 - 50} active={false} nodeSlot={$.tweenNode}>
      <Text text="自动回收" look="small" color="paper" y={16} />
      <Text text="解放双手" look="small" color="paper" y={-8} />
    </Picture>
  </node>
);

/**
 * The column comes after the bag because its hint sticks out to the left, to x = 110, and has to
 * lie over the bag's cells. Four rewards of 76 with gaps of 12 take 340 of the column's 366.
 */
export default prefab(
  <node name="bagRecyleView" size={[1366, 768]}>
    <BagRecyleView />
    <Dialog size={[WIDTH, HEIGHT]} title="回收" closes>
      <BagGrid x={-207} y={-26} size={[784, 608]} columns={8} slot={$.bagCom} />
      <node name="side" x={SIDE_X} y={-26}>
        {boost}
        <Heading text="回收获得：" x={-SIDE / 2} y={170} width={SIDE} />
        <List size={[SIDE, 270]} y={10} columns={4} gap={12} cell={reward} slot={$.getSv} />
        {automatic}
        <Button name="btnSet" label="设置" size={[130, 58]} x={-118} y={-258} slot={$.btnSet} />
        <Button name="btn" kind="gold" label="回 收" size={[222, 58]} x={72} y={-258} slot={$.btn} />
        <node name="tips" x={-200} y={-206} active={false} slot={$.TipsNode}>
          <Picture frame="speech" size={[220, 46]} scaleX={-1} />
          <Text text="可自定义回收条件" look="small" color="paper" y={4} />
        </node>
      </node>
    </Dialog>
  </node>,
);
