import { IconButton } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ActivityCom } from '#src/game/modules/main/view/activities/ActivityCom';
import activityBtn from './activityBtn';

const $ = slots(ActivityCom);

const ROW = 84;
/** The icons stand in the middle of the rows, their names below. */
const LOWER = 9;

/** Beside the small map. The rows grow away from it. */
const Row = ({ y, slot }: { readonly y: number; readonly slot: typeof $.lay1 }) => (
  <node size={[0, 80]} x={-22} y={y} anchor={[1, 0.5]} slot={slot}>
    <Layout kind="row" gapX={4} resize="container" />
  </node>
);

export default prefab(
  <node name="activityCom" size={[0, 0]}>
    <Widget margins={{ right: 194, top: 84 }} />
    <ActivityCom p1={activityBtn} p2={activityBtn} />
    <Row y={ROW / 2 - LOWER} slot={$.lay1} />
    <Row y={-ROW / 2 - LOWER} slot={$.lay2} />
    <IconButton name="btnRight" frame="button-next" size={[32, 32]} slot={$.btnRight} />
    <IconButton name="btnLeft" frame="button-prev" size={[32, 32]} slot={$.btnLeft} />
  </node>,
);
