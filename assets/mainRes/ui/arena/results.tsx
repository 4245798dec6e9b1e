/*
 * Builds the result screen of an arena fight for both outcomes, with isWon choosing the hero's
 * pose, light, scale and title picture. ArenaResultView serves either way, so both variants must
 * offer the same slots. Order matters: the full-window close button comes after the hero but
 * before the result node, so figures and awards lie above it. The title frame ends in 001 for a
 * win and 002 for a loss.
 */
import { GoOn, Head, ItemCells, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ViewSound } from '#src/game/component/buttons/ViewSound';
import { Shade } from '#src/game/component/pictures/Shade';
import { ArenaRankArrNode } from '#src/game/modules/arena/view/ArenaRankArrNode';
import { ArenaResultView } from '#src/game/modules/arena/view/ArenaResultView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Score } from './Score';

const $ = slots(ArenaResultView);
/**
 * Both lines use these slots, each around its own ArenaRankArrNode, so the arrow and number belong
 * to the node they stand beside.
 */
const change = slots(ArenaRankArrNode);

type LineProperties = {
  /**
   * Only the height differs between lines; x is fixed at 313. The rows are 62 high and stand at 90
   * and 22, which leaves 6 between them.
   */
  readonly y: number;
  readonly text: string;
  /**
   * Lets the view reach the part that shows the change. Its arrow has no frame of its own here and
   * gets its picture through the slot.
   */
  readonly slot: SlotsOf<ArenaRankArrNode>;
  /**
   * The new value, placed between the caption and the change at 104. It should end at 60 to line
   * up with the other row: the score stands at -90 with its number ending 150 further, and the
   * rank label is anchored by its right end at 60.
   */
  readonly children: Children;
};
/** What is new, and by how much it has changed. */
const Line = ({ y, text, slot, children }: LineProperties) => (
  <Picture frame="row" size={[372, 62]} x={313} y={y}>
    <Text text={text} look="toast" x={-166} anchor={[0, 0.5]} />
    {children}
    <node name="change" x={104}>
      <ArenaRankArrNode slot={slot} />
      <Picture size={[26, 28]} slot={change.arrow} />
      <Text look="itemName" x={18} anchor={[0, 0.5]} slot={change.numberLab} />
    </node>
  </Picture>
);

/** Won, the hero stands in rays; lost, he lies in the dark. Figures and awards keep their places. */
export const arenaResult = (name: string, isWon: boolean) => (
  <node name={name} size={[1366, 768]}>
    <ArenaResultView />
    <ViewSound soundStr={isWon ? 'fubenshengli' : ''} />
    <Widget margins={{ left: 0, right: 0, top: 0, bottom: 0 }} />
    <Picture frame="backdrop-versus" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
    <node name="shade" size={[1366, 768]} opacity={isWon ? 150 : 200}>
      <FillWindow />
      <Shade fillColor={0x0a0d15} />
    </node>
    {isWon ? <Picture frame="lamp-rays" size={[1240, 1240]} x={-263} y={4} opacity={150} tint={0xffd08a} /> : null}
    <Picture
      frame="lamp-glow"
      size={isWon ? [860, 860] : [560, 560]}
      x={-263}
      y={-16}
      tint={isWon ? 0xffa040 : 0x4a6390}
      opacity={isWon ? 190 : 150}
    />
    <Picture frame="reward-band" size={[1366, 392]} y={-40} opacity={230}>
      <Widget margins={{ left: 0, right: 0 }} />
    </Picture>
    <Picture frame="pedestal" size={[400, 120]} x={-283} y={-244} />
    <node name="stage" x={isWon ? -293 : -213} y={-240}>
      {isWon ? (
        <HeroRoom left={386} top={620} bottom={140} clips={['idle2']} />
      ) : (
        <HeroRoom left={460} right={240} aside={60} clips={['die']} />
      )}
      <node name="figure" scale={isWon ? 2.7 : 2.4}>
        <HeroCom slot={$.heroCom} />
      </node>
    </node>
    <node name="closeMaskBtn" size={[1366, 768]}>
      <FillWindow />
      <UIButton scaleMin={1} scaleMax={1} slot={$.closeMaskBtn} />
    </node>
    <node name="result" slot={$.resultNode}>
      <Picture
        frame={`ui/arena/arena/txt_jjc_00${isWon ? 1 : 2}`}
        size={isWon ? [290, 166] : [250, 143]}
        x={247}
        y={220}
        nodeSlot={$.title}
      />
      <Head size={112} x={69} y={56} slot={$.headItem} />
      <Line y={90} text="积分:" slot={$.scoreArrNode}>
        <Score x={-90} end={150} slot={$.scoreAsset} />
      </Line>
      <Line y={22} text="排名:" slot={$.rankArrNode}>
        <Text look="amount" color="name" x={60} anchor={[1, 0.5]} slot={$.rankLab} />
      </Line>
      <Text text="获得奖励" color="heading" x={27} y={-50} anchor={[0, 0.5]} />
      <Picture frame="divider" size={[330, 2]} x={301} y={-50} />
      <ItemCells size={[436, 88]} gap={14} align={0} x={248} y={-126} slot={$.awards} />
      <GoOn x={247} y={-306} />
    </node>
  </node>
);
