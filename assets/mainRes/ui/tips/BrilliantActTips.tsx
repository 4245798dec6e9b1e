/*
 * Shows activity buttons in a tip whose background is also their grid. The Layout resizes that
 * container to its content, and the anchor at the top makes it grow downwards. BrilliantActTips
 * gets the same button prefab for both p1 and p2.
 */
import { CloseArea, Picture } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BrilliantActTips } from '#src/game/modules/tips/view/BrilliantActTips';
import button from '../mainUI/activityBtn';

const $ = slots(BrilliantActTips);

/** Four activities a row. */
export default prefab(
  <node name="BrilliantActTips" size={[1366, 768]}>
    <BrilliantActTips p1={button} p2={button} />
    <CloseArea />
    <Picture frame="panel-tip" size={[376, 112]} anchor={[0.5, 1]} nodeSlot={$.itemNode}>
      <Layout kind="grid" resize="container" gapX={12} gapY={8} padding={[16, 16, 16, 18]} />
    </Picture>
  </node>,
);
