/*
 * Lays out the arena's main window: the player's hero and standing at the left, the opponents at
 * the upper right, and the week's fights with their milestones below. ArenaView fills the fixed
 * parts through its slots, while each opponent card is built from enemyCell and filled by its own
 * ArenaSelItem. Way and Figure keep the repeated buttons and number lines alike. The texts written
 * out here are mostly captions; the numbers, names and countdowns arrive through slots.
 */
import {
  Button,
  Head,
  IconButton,
  List,
  Milestones,
  Panel,
  Picture,
  type Place,
  Rich,
  Stage,
  Text,
  Window,
} from '#kit';
import type { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { RichText } from '#src/engine/components/RichText';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { ArenaSelItem } from '#src/game/modules/arena/view/ArenaSelItem';
import { ArenaView } from '#src/game/modules/arena/view/ArenaView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';

const $ = slots(ArenaView);
const cell = slots(ArenaSelItem);
/**
 * Used in two places, the recovery time and the rest time on the refresh button. Each has its own
 * CustomTimeLab with its RichText in the same node, so the one slot name serves both; keep each
 * pair together.
 */
const time = slots(CustomTimeLab);
/**
 * Three cards with gaps of 10 fill the list exactly: 3 * 300 + 2 * 10 = 920. A wider card would
 * leave the third one cut off.
 */
const CARD = [300, 388] as const;

/** Leads on from the title bar. */
const Way = ({ label, icon, slot }: Record<'label' | 'icon', string> & { readonly slot: SlotsOf<UIButton> }) => (
  <Picture name="way" frame="chip" size={[98, 46]}>
    <UIButton slot={slot} />
    <Picture frame={icon} size={[30, 30]} x={-28} />
    <Text text={label} color="name" x={16} />
  </Picture>
);

/**
 * The size is left out because Figure sets its two ends from width alone. What remains of the
 * place goes to the outer node, so x and y move caption, number and sign together.
 */
type FigureProperties = Omit<Place, 'size'> & { readonly text: string; readonly slot: SlotsOf<Label> };
/** A number and what it means, at the two ends of a line. Scores have their sign behind them. */
const Figure = ({
  text,
  width,
  slot,
  color = 'name',
  isScore = false,
  ...place
}: FigureProperties & { width: number; color?: 'name' | 'level'; isScore?: boolean }) => (
  <node {...place}>
    <Text text={text} look="small" color="note" x={-width / 2} anchor={[0, 0.5]} />
    <Text look="field" color={color} x={width / 2 - (isScore ? 28 : 0)} anchor={[1, 0.5]} slot={slot} />
    {isScore ? <Picture frame="image/item/title" size={[22, 22]} x={width / 2 - 11} /> : null}
  </node>
);

/**
 * Both figures here leave room for the sign. With a width of 256 the number ends at 128 - 28 =
 * 100, and the sign, 22 wide and centred at 117, covers 106 to 128, which leaves a gap of 6.
 */
const enemyCell = prefab(
  <Picture name="ArenaSelItem" frame="panel-card" size={CARD} slot={cell.frame}>
    <ArenaSelItem />
    <Picture name="light" frame="lamp-glow" size={[290, 290]} y={44} nodeSlot={cell.light} />
    <Picture frame="pedestal" size={[176, 50]} y={-6} />
    <node name="figure" y={-8} scale={0.88}>
      <HeroCom slot={cell.hero} />
    </node>
    <Text look="itemName" color="name" y={170} maxWidth={270} slot={cell.nameLab} />
    <Picture frame="func-power" size={[24, 24]} x={-44} y={-46} />
    <Text look="itemName" x={-26} y={-46} anchor={[0, 0.5]} slot={cell.powerLab} />
    <Figure text="积分" width={256} isScore y={-78} slot={cell.scoreLab} />
    <Figure text="胜利可获得" width={256} isScore y={-106} color="level" slot={cell.gainLab} />
    <Button kind="gold" label="挑战" size={[264, 54]} y={-154} slot={cell.fightBtn} />
  </Picture>,
  ArenaSelItem,
);

/**
 * The four ways fill their node exactly: 4 * 98 + 3 * 8 = 416, so a fifth needs a wider node. The
 * stage is 10 smaller than its panel each way, so its mask cuts the room and hero off 5 inside the
 * border. On the refresh button the label and the countdown have the same middle, so they overlap
 * if both are visible.
 */
export default prefab(
  <Window name="ArenaView" money={[$.money[0]!]}>
    <ArenaView />
    <node name="ways" size={[416, 46]} zIndex={1}>
      <Widget margins={{ right: 316, top: 20 }} />
      <Layout kind="row" gapX={8} />
      <Way label="商店" icon="func-shop" slot={$.shopBtn} />
      <Way label="排名" icon="func-rank" slot={$.rankBtn} />
      <Way label="日志" icon="func-log" slot={$.logBtn} />
      <Way label="奖励" icon="func-gift" slot={$.awardBtn} />
    </node>

    <Panel kind="window" size={[354, 648]} x={-481} y={-39}>
      <node name="stage" size={[344, 638]}>
        <Mask />
        <HeroRoom left={170} right={170} aside={50} />
        <Stage width={250} y={-70}>
          <node x={-12} scale={1.8}>
            <HeroCom slot={$.hero} />
          </node>
        </Stage>
      </node>
      <Head size={74} x={-118} y={-158} slot={$.head} />
      <Text look="itemName" color="name" x={-70} y={-142} anchor={[0, 0.5]} maxWidth={220} slot={$.nameLab} />
      <Picture frame="func-power" size={[24, 24]} x={-58} y={-174} />
      <Text look="field" color="heading" x={-40} y={-174} anchor={[0, 0.5]} slot={$.powerLab} />
      <Picture frame="row" size={[326, 44]} y={-226}>
        <Figure text="排名:" width={290} slot={$.rankLab} />
      </Picture>
      <Picture frame="row" size={[326, 44]} y={-276}>
        <Figure text="积分:" width={290} isScore color="level" slot={$.scoreLab} />
      </Picture>
    </Panel>

    <Panel kind="window" size={[946, 470]} x={184} y={48}>
      <HeroRoom left={142} right={142} />
      <Rich x={-455} y={202} anchor={[0, 0.5]} color="name" slot={$.countLab} />
      <IconButton frame="button-add" size={[34, 34]} x={-262} y={202} slot={$.addBtn} />
      <node name="recovery" x={-230} y={202} anchor={[0, 0.5]} color={0xd3d8de}>
        <RichText size={18} slot={time.lab} />
        <CustomTimeLab slot={$.recovery} />
      </node>
      <Button label="刷新对手" size={[188, 48]} x={364} y={202} slot={$.refreshBtn} labelSlot={$.refreshLab}>
        <node name="rest" y={2} color={0xffffff}>
          <RichText size={21} align="center" slot={time.lab} />
          <CustomTimeLab timeFormat={TimeFormat.Seconds} slot={$.refreshTime} />
        </node>
      </Button>
      <List cell={enemyCell} rows={1} gap={10} size={[920, 388]} y={-27} empty="暂无对手" slot={$.enemies} />
    </Panel>

    <Panel kind="window" size={[946, 158]} x={184} y={-282}>
      <Text text="本周场次" look="small" color="note" x={-406} y={30} />
      <Text look="amount" color="name" x={-406} y={-10} slot={$.weekLab} />
      <Milestones width={810} step={100} x={54} slot={$.boxes} />
    </Panel>
  </Window>,
);
