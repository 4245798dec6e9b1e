import { Button, Picture, RoundButton, RunCard } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import type { UIButton } from '#src/game/component/buttons/UIButton';
import { TrackTargetCom } from '#src/game/modules/commonComp/fights/TrackTargetCom';
import type { RunCard as RunCardCom } from '#src/game/modules/commonComp/runs/RunCard';
import { Passing } from '#src/manager/views/Passing';

const track = slots(TrackTargetCom);

/** Points to something out of sight, from the edge of the screen. */
const EdgeArrow = ({ icon, slot }: { readonly icon: string; readonly slot: SlotsOf<TrackTargetCom> }) => (
  <node name="arrow">
    <TrackTargetCom slot={slot} />
    <node name="content" size={[112, 112]} active={false} slot={track.contentNode}>
      <Passing />
      <node name="pointer" slot={track.arrNode}>
        <Passing />
        <Picture frame="arrow-down" x={46} angle={90} />
      </node>
      <Picture frame="button-round" size={[60, 60]} />
      <Picture frame={icon} size={[38, 38]} />
    </node>
  </node>
);

/** A next step, in the middle. */
export const NextStep = ({
  label,
  icon,
  bottom = 170,
  slot,
}: {
  readonly label: string;
  readonly icon: string;
  readonly bottom?: number;
  readonly slot: SlotsOf<UIButton>;
}) => (
  <node name="nextStep" size={[236, 64]}>
    <Widget margins={{ centerX: 0, bottom }} />
    <Button kind="gold" label={label} size={[236, 64]} slot={slot}>
      <Picture frame={icon} size={[38, 38]} x={-86} y={2} />
    </Button>
  </node>
);

interface RunSlots {
  readonly card: SlotsOf<RunCardCom>;
  readonly quitBtn: SlotsOf<UIButton>;
  readonly bagBtn: SlotsOf<UIButton>;
  readonly leaveBtn: SlotsOf<UIButton>;
  readonly searchCom: SlotsOf<TrackTargetCom>;
  readonly leaveCom: SlotsOf<TrackTargetCom>;
}
/** What each run has around the fight: its card, the bag, the ways out, and what lies out of sight. */
export const aroundRun = (run: RunSlots, bag: string): Children => [
  // At the edge they would lie over the buttons.
  <EdgeArrow icon="box-ready" slot={run.searchCom} />,
  <EdgeArrow icon="func-place" slot={run.leaveCom} />,
  <node name="card" size={[248, 0]}>
    <Widget margins={{ left: 12, top: 150 }} />
    <RunCard slot={run.card} />
  </node>,
  <node name="quit" size={[112, 46]}>
    <Widget margins={{ right: 190, top: 14 }} />
    <Button label="退出" size={[112, 46]} slot={run.quitBtn} />
  </node>,
  <node name="bag" size={[60, 80]}>
    {/* Left of the buttons by the menu, which stay in runs. */}
    <Widget margins={{ right: 262, top: 196 }} />
    <RoundButton icon="func-bag" label={bag} slot={run.bagBtn} />
  </node>,
  <NextStep label="撤离副本" icon="func-place" slot={run.leaveBtn} />,
];
