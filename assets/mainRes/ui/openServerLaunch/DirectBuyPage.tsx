/*
 * Lays out the direct purchase page from the shared gift layout, with its own cell prefab, banner
 * and list slots.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DirectBuyPage } from '#src/game/modules/openServerLaunch/view/DirectBuyPage';
import { directCell, Gifts } from './gifts';

const $ = slots(DirectBuyPage);

export default prefab(
  <node name="DirectBuyPage">
    <DirectBuyPage />
    <Gifts banner={$.banner} cell={directCell} slot={$.list} />
  </node>,
);
