/*
 * Lays out the diamond gift page by handing the shared gift layout its cell prefab and the page's
 * own banner and list slots.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DiamondGiftPage } from '#src/game/modules/openServerLaunch/view/DiamondGiftPage';
import { diamondCell, Gifts } from './gifts';

const $ = slots(DiamondGiftPage);

export default prefab(
  <node name="DiamondGiftPage">
    <DiamondGiftPage />
    <Gifts banner={$.banner} cell={diamondCell} slot={$.list} />
  </node>,
);
