/*
 * Builds the small notice that matching is under way, with a spinner, the time and a button to
 * open the match. SpacetimeTipsCom gets the notice as a prefab and an empty `content` node to put
 * it in.
 */
import { Button, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SpacetimeMatchTips } from '#src/game/modules/spacetimeRift/view/SpacetimeMatchTips';
import { SpacetimeTipsCom } from '#src/game/modules/spacetimeRift/view/SpacetimeTipsCom';
import { Spinner } from './Spinner';

const $ = slots(SpacetimeTipsCom);
const tips = slots(SpacetimeMatchTips);
/**
 * Shared by the notice and the node around it, so both keep the same bounds.
 */
const SIZE = [400, 84] as const;
const LEFT = [0, 0.5] as const;

const matchTips = prefab(
  <Panel name="SpacetimeMatchTips" kind="hud" size={SIZE}>
    <SpacetimeMatchTips />
    <Spinner size={44} x={-164} />
    <Text text="自动匹配中...." look="toast" color="name" x={-126} y={15} anchor={LEFT} />
    <Text text="时间：" look="small" color="gain" x={-126} y={-17} anchor={LEFT} />
    <Text look="small" color="gain" x={-72} y={-17} anchor={LEFT} slot={tips.timeLab} />
    <Button label="查看 匹配" size={[124, 44]} x={124} slot={tips.openBtn} />
  </Panel>,
);

export default prefab(
  <node name="spacetimeTips" size={SIZE}>
    <SpacetimeTipsCom tipsPrefab={matchTips} />
    <node name="content" slot={$.content} />
  </node>,
);
