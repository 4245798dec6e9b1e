/*
 * Lays out the main window of the spacetime rift: floors to choose from on the left, the chosen
 * rift with its challengers in the middle, and rewards, help switch and entry buttons on the
 * right. SpacetimeRiftView holds the shared nodes, while floor tabs, reward cells and challenger
 * seats carry small components of their own. Challenger and Line only spare the layout repeated
 * markup.
 */
import {
  Button,
  Divider,
  FLOOR,
  Floor,
  Head,
  Heading,
  ItemCell,
  List,
  LongTabs,
  Panel,
  Picture,
  type Place,
  Switch,
  Text,
  Window,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { NavBtn } from '#src/game/component/lists/navigation/NavBtn';
import { SpacetimeHeadItem } from '#src/game/modules/spacetimeRift/view/SpacetimeHeadItem';
import { SpacetimeRewardItem } from '#src/game/modules/spacetimeRift/view/SpacetimeRewardItem';
import { SpacetimeRiftItem } from '#src/game/modules/spacetimeRift/view/SpacetimeRiftItem';
import { SpacetimeRiftView } from '#src/game/modules/spacetimeRift/view/SpacetimeRiftView';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(SpacetimeRiftView);
const floor = slots(SpacetimeRiftItem);
const head = slots(SpacetimeHeadItem);
const reward = slots(SpacetimeRewardItem);
const LEFT = [0, 0.5] as const;
const RIGHT = [1, 0.5] as const;
/**
 * STEP is the distance from one cell's left edge to the next, so the gap is STEP - CELL = 10. The
 * reward list and the first-clear cells both use it and stay evenly spaced.
 */
const [CELL, STEP] = [88, 98];
/**
 * Leaves 16 free on each side of the 436 wide panel.
 */
const ROW = [404, 50] as const;

/**
 * Radio type makes the floor tabs act as a choice of one among several.
 */
const floorTab = prefab(
  <node name="SpacetimeRiftItem" size={FLOOR}>
    <SpacetimeRiftItem buttonType={UIButtonType.Radio} />
    <Floor slot={floor.face} />
  </node>,
  NavBtn,
);

const rewardCell = prefab(
  <node name="SpacetimeRewardItem" size={[CELL, CELL]}>
    <SpacetimeRewardItem />
    <ItemCell slot={reward.cell} />
  </node>,
  SpacetimeRewardItem,
);

/**
 * The button covers the whole seat, so an empty and a taken one can both be tapped. The `add`
 * node, with its own face and frame, comes after the head and covers it while the seat is empty;
 * SpacetimeHeadItem has to hide it once a player sits there.
 */
const Challenger = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<SpacetimeHeadItem> }) => (
  <node {...place} size={[96, 96]}>
    <SpacetimeHeadItem slot={slot} />
    <UIButton slot={head.btn} />
    <Head size={92} level slot={head.head} />
    <node name="add" slot={head.add}>
      <Picture frame="skill-face" size={[84, 84]} />
      <Picture frame="head-frame" size={[92, 92]} opacity={120} />
      <Picture frame="button-add" size={[44, 44]} />
    </node>
  </node>
);

/**
 * A row of fixed size in the right panel; only its height on the panel and its backing vary.
 */
const Line = ({
  y,
  isLit = false,
  children,
}: {
  readonly y: number;
  /**
   * Swaps the plain backing for the highlighted one; the row's contents stay as they are.
   */
  readonly isLit?: boolean;
  readonly children: Children;
}) => (
  <Picture frame={isLit ? 'row-mine' : 'row'} size={ROW} y={y}>
    {children}
  </Picture>
);

/**
 * Challengers stand 122 apart from x -144, giving -144, -22, 100 and 222, so the last ends at 270,
 * inside the panel's half width of 310. First-clear cells are centred at -159 and -61, which puts
 * the left edge of the first at -203, nearly flush with the heading at -204. Lines follow each
 * other every 54, leaving 4 between rows 50 high. The `buttons` and `lock` nodes share y -264, so
 * a floor should show either the way in or the unlock hint.
 */
export default prefab(
  <Window name="SpacetimeRiftView">
    <SpacetimeRiftView />
    <Picture name="sky" frame="texture/ui/bigBg/bg_ysboss_big_001" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
    <Panel kind="well" size={[204, 642]} x={-565} y={-36}>
      <LongTabs tab={floorTab} kind="side" gap={0} size={[200, 622]} slot={$.tabs} />
    </Panel>
    <Picture name="rift" frame="image/rift" size={[440, 440]} x={-123} y={20} />
    <Picture frame="name-plate" size={[260, 46]} x={-123} y={258} tint={0x7a5cd0}>
      <Text look="title" color={0xffffff} maxWidth={240} slot={$.nameLab} />
    </Picture>
    <Panel kind="hud" size={[620, 132]} x={-123} y={-292}>
      <Text text="挑战者" look="toast" color="heading" x={-288} anchor={LEFT} />
      {[0, 1, 2, 3].map((i) => (
        <Challenger x={-144 + i * 122} slot={$.heads[i]!} />
      ))}
    </Panel>
    <Panel kind="window" size={[436, 644]} x={439} y={-40}>
      <Heading text="首通奖励" x={-204} y={293} />
      {[0, 1].map((i) => (
        <node x={i * STEP - 159} y={220}>
          <ItemCell size={CELL} slot={$.firstRews[i]!} />
          <Picture name="dot" frame="red-dot" x={42} y={42} nodeSlot={$.firstDots[i]!} />
        </node>
      ))}
      <Heading text="通关奖励预览" x={-204} y={145} />
      <List cell={rewardCell} rows={1} gap={STEP - CELL} size={[404, CELL + 8]} y={72} slot={$.libRews} />
      <Line y={-12}>
        <Text text="今日通关奖励次数：" look="toast" x={-184} anchor={LEFT} />
        <Text look="itemName" x={184} anchor={RIGHT} slot={$.countLab} />
      </Line>
      <Line y={-66}>
        <Text look="toast" x={-184} anchor={LEFT} slot={$.helpLab} />
        <Switch x={146} slot={$.helpBtn} />
      </Line>
      <Line y={-120}>
        <Text text="多人通关额外获得1次奖励机会" look="small" color="body" x={-184} anchor={LEFT} />
        <Text text="额外翻牌" look="field" color="level" x={184} anchor={RIGHT} />
      </Line>
      <Line y={-174} isLit>
        <Text text="激活额外翻牌" look="small" color="body" x={-184} anchor={LEFT} />
        <Text text="已激活" look="field" color="gain" x={184} anchor={RIGHT} />
      </Line>
      <Divider width={400} y={-214} />
      <node name="buttons" y={-264} slot={$.buttons}>
        <Button label="直接进入" x={-104} slot={$.enterBtn} />
        <Button kind="gold" label="匹配" x={104} slot={$.matchBtn} labelSlot={$.matchLab} />
      </node>
      <node name="lock" y={-264} slot={$.lock}>
        <Picture frame="mark-lock" size={[30, 33]} x={-96} />
        <Text text="通关上一层解锁" look="toast" color="loss" x={-68} anchor={LEFT} />
      </node>
    </Panel>
  </Window>,
);
