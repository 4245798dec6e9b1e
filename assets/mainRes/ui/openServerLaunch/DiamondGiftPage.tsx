import { prefab, slots } from '#src/engine/prefab/prefab';
import { DiamondGiftPage } from '#src/game/modules/openServerLaunch/view/DiamondGiftPage';
import { diamondCell, Gifts } from './gifts';

const $ = slots(DiamondGiftPage);

export default prefab(
  <node name="DiamondGiftPage">
    <DiamondGiftPage />
    <Gifts title="钻石好礼" cell={diamondCell} slot={$.list} />
  </node>,
);
