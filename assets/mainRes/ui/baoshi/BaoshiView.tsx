/*
 * Builds the main gem window with its two pages, the board where gems are set and the page for
 * drawing new ones. BaoshiView owns the money bar, the backdrop, the side tabs and the page stack,
 * while BaoshiPage and BaoshiDrawPage own the contents of their pages. The board is drawn by hand
 * from X, Y and BLOCK, and BaoshiGridCom works in a node with the same origin, so gems and squares
 * line up only while these agree.
 */
import {
  Backdrop,
  Button,
  CostButton,
  Light,
  PageStack,
  Panel,
  PathPicture,
  Picture,
  Stage,
  Tabs,
  Text,
  Window,
} from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { BaoshiDrawPage } from '#src/game/modules/baoshi/view/BaoshiDrawPage';
import { BaoshiGridCom } from '#src/game/modules/baoshi/view/BaoshiGridCom';
import { BaoshiPage } from '#src/game/modules/baoshi/view/BaoshiPage';
import { BaoshiView } from '#src/game/modules/baoshi/view/BaoshiView';
import { BaoshiDrawItem } from '#src/game/modules/baoshi/view/cell/BaoshiDrawItem';
import { GrowthKind } from '#src/game/modules/commonComp/notices/TzTipsCom';
import { PlanTips } from '../Activity/planTips';
import { BLOCK, gemCell } from './gem';
import { GemBag } from './gemBag';

const $ = slots(BaoshiView);
const page = slots(BaoshiPage);
const mine = slots(BaoshiDrawPage);
const vein = slots(BaoshiDrawItem);
/**
 * Slots of the plain button parts, needed where the pictures for the normal and selected state are
 * put in by hand.
 */
const button = slots(UIButton);

const CELL = [BLOCK, BLOCK] as const;
/**
 * The board is 504 wide and high. SIX supplies the rows and columns, so the 6 here has to match
 * its length.
 */
const SIDE = 6 * BLOCK;
/** Lower left corner of the board. */
const [X, Y] = [-471, -292];
/**
 * Middle of the button column. Buttons 82 wide reach from 54 to 136, between the frame of the
 * board, which ends at 42, and the edge of the panel at 151.
 */
const COLUMN = 95;
const SIX = [0, 1, 2, 3, 4, 5];

/**
 * Marks for a square under a gem, one for where it can go and one for where it can't. Both have
 * the size of a square and let the board show through.
 */
const fits = prefab(<Picture name="fits" frame="grid-fit" size={CELL} opacity={200} />);
const clashes = prefab(<Picture name="clashes" frame="grid-clash" size={CELL} opacity={200} />);

/** Buttons beside the board. */
const SideButton = ({
  name,
  label,
  icon,
  y,
  slot,
}: {
  readonly name: string;
  readonly label: string;
  readonly icon: string;
  readonly y: number;
  /**
   * Typed after one of the page's buttons; blessBtn is passed here too.
   */
  readonly slot: typeof page.propBtn;
}) => (
  <node name={name} size={[82, 92]} x={COLUMN} y={y}>
    <UIButton slot={slot} />
    <Picture frame="panel-card" size={[82, 92]} />
    <Picture frame={icon} size={[46, 46]} y={12} />
    <Text text={label} look="fieldSmall" color="name" y={-29} />
  </node>
);

/**
 * Positions inside are relative to the middle of the panel, unlike those of the board, which are
 * relative to the page. The caption of the worn count ends at 172 and the number starts at 178, so
 * the number can grow to the right without touching it.
 */
const board = (
  <Panel kind="window" size={[636, 644]} x={-167} y={-39}>
    <node name="title" x={-304} y={290} anchor={[0, 0.5]}>
      <Label style={{ size: 23, outline: [2, 0x151517] }} />
      <QualityLabel slot={page.chessName} />
    </node>
    <Text look="small" x={-176} y={289} anchor={[0, 0.5]} slot={page.chessDesc} />
    <Text text="已镶嵌" look="small" color="note" x={172} y={289} anchor={[1, 0.5]} />
    <Text look="field" color="name" x={178} y={289} anchor={[0, 0.5]} slot={page.wornLab} />
  </Panel>
);

/**
 * The squares are placed by their middles: the first is at -471 + 42 = -429 across and -292 + 42 =
 * -250 up. The board node instead has its anchor and position in the lower left corner, which is
 * where gemCell starts from. The bag keeps 74 free at its foot for the compose button. The takeOff
 * picture comes after the bag and covers its panel but not its tabs, as the target for a gem
 * dragged off the board.
 */
const gemPage = prefab(
  <node name="baoshiPage">
    <BaoshiPage />
    {board}
    <Picture name="frame" frame="panel-tip" size={[SIDE + 18, SIDE + 18]} x={X + SIDE / 2} y={Y + SIDE / 2} />
    {SIX.flatMap((row) =>
      SIX.map((column) => (
        <Picture frame="grid-cell" size={CELL} x={X + (column + 0.5) * BLOCK} y={Y + (row + 0.5) * BLOCK} />
      )),
    )}
    <Light size={SIDE} x={X + SIDE / 2} y={Y + SIDE / 2} slot={page.light} />
    <node name="board" size={[SIDE, SIDE]} x={X} y={Y} anchor={[0, 0]}>
      <BaoshiGridCom gridCellPrefab={gemCell} useablePrefab={fits} unablePrefab={clashes} slot={page.chessCom} />
    </node>
    <Text text="棋盘" look="small" x={COLUMN} y={202} />
    <node name="chessBtn" size={[80, 80]} x={COLUMN} y={146}>
      <UIButton slot={page.chessBtn} />
      <Picture frame="cell-empty" size={[80, 80]} />
      <PathPicture size={[80, 80]} slot={page.chessBg} />
      <PathPicture size={[64, 64]} slot={page.icoSprite} />
    </node>
    <SideButton name="propBtn" label="属性总览" icon="func-emblem" y={36} slot={page.propBtn} />
    <SideButton name="blessBtn" label="宝石升华" icon="func-gem" y={-66} slot={page.blessBtn} />
    <GemBag height={644} foot={74} x={414} y={-39} slot={page.bagCom}>
      <Button name="composeBtn" kind="gold" label="合成" size={[158, 54]} x={150} y={-283} slot={page.composeBtn}>
        <Picture frame="red-dot" x={74} y={24} active={false} nodeSlot={page.redPoint} />
      </Button>
    </GemBag>
    <Picture name="takeOff" frame="panel-well" size={[486, 597]} x={414} y={-62} nodeSlot={page.dragNode}>
      <Picture frame="func-bag" size={[92, 92]} y={30} />
      <Text text="拖动到这里卸载" look="itemName" color="name" y={-46} />
    </Picture>
  </node>,
);

/**
 * Cards stand 250 apart, which leaves 40 between them.
 */
const CARD = [210, 250] as const;
/**
 * The three cards are radio buttons, and the i-th fills mine.kinds[i]. BaoshiDrawItem is also the
 * card's button, so the name label goes to two slots, its own lbName and the button's title. The
 * selected face lies on the normal one and starts inactive. Cards and cost buttons are both
 * centred on x 80, which leaves room for the tabs on the left.
 */
const drawPage = prefab(
  <node name="baoshiDrawPage">
    <BaoshiDrawPage />
    <Stage width={620} x={80} y={-130} />
    <Text text="开采宝石矿必出指定品质随机宝石" look="itemName" color="heading" x={80} y={230} />
    <node name="layout" x={80} y={40}>
      {[0, 1, 2].map((i) => (
        <node name={`kind_${i + 1}`} size={CARD} x={(i - 1) * 250}>
          <BaoshiDrawItem buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={mine.kinds[i]} />
          <Picture frame="panel-card" size={CARD} nodeSlot={button.normalNode} />
          <Picture frame="panel-card-selected" size={CARD} active={false} nodeSlot={button.selectedNode} />
          <Picture frame="lamp-glow" size={[190, 190]} y={24} opacity={110} />
          <PathPicture size={[130, 130]} y={24} slot={vein.icon} />
          <Text look="itemName" color="name" y={-92} maxWidth={180} slot={[vein.lbName, button.buttonTitle]} />
          <Picture frame="red-dot" x={98} y={118} active={false} nodeSlot={vein.dot} />
        </node>
      ))}
    </node>
    <CostButton name="btnOne" kind="plain" label="寻宝1次" x={-50} y={-290} slot={mine.buttons[0]} />
    <CostButton name="btnTen" label="寻宝10次" x={210} y={-290} slot={mine.buttons[1]} />
  </node>,
);

/**
 * The order of the pages is their index in the stack: the board is 0 and the draw page 1. The
 * Widget holds the tabs at the left edge whatever the width of the window.
 */
export default prefab(
  <Window name="BaoshiView" money={[$.money[0]!, $.money[1]!, $.money[2]!]}>
    <BaoshiView />
    <Backdrop frame="texture/ui/bigBg/bg_bs_big_001" pathSlot={$.bgSpr} />
    <PageStack pages={[gemPage, drawPage]} slot={$.viewStack} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.bar} />
    </node>
    <PlanTips kind={GrowthKind.Baoshi} />
  </Window>,
);
