/*
 * Lays out a list of suits, where a row shows three artifact cards on the left and the suit's
 * stage effects on the right. The row is a prefab of its own, handed to the outer list as its
 * cell, and it holds an inner list whose cells come from `suitStage`.
 */
import { Heading, List, Panel, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactSuitItem1 } from '#src/game/modules/artifact/view/ArtifactSuitItem1';
import { ArtifactSuitView } from '#src/game/modules/artifact/view/ArtifactSuitView';
import { Card } from './card';
import { suitStage } from './parts';

const $ = slots(ArtifactSuitView);
const suit = slots(ArtifactSuitItem1);
const WIDTH = 1110;
/**
 * Lists are placed by their middle, so half of this is added to the heading's x: 132 + 400 / 2 =
 * 332. The stages then run from 132 to 532, inside the panel's edge at 555.
 */
const STAGES = 400;

const item = prefab(
  <Panel kind="card" size={[WIDTH, 290]}>
    <ArtifactSuitItem1 />
    <Rich look="itemName" x={24 - WIDTH / 2} y={120} anchor={[0, 0.5]} slot={suit.titleLab} />
    {[0, 1, 2].map((i) => (
      <Card isInSuit x={-430 + 216 * i} y={-16} slot={suit.cells[i]!} />
    ))}
    <Heading text="套装效果" x={132} y={80} />
    <List size={[STAGES, 160]} x={132 + STAGES / 2} y={-26} gap={6} cell={suitStage(STAGES)} slot={suit.list} />
  </Panel>,
  ArtifactSuitItem1,
);

export default prefab(
  <node name="ArtifactSuitView">
    <ArtifactSuitView />
    <List size={[WIDTH, 646]} x={82} y={-42} gap={10} cell={item} thumb slot={$.list} />
  </node>,
);
