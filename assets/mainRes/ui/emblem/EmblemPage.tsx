import { prefab } from '#src/engine/prefab/prefab';
import { EmblemPage } from '#src/game/modules/emblem/view/EmblemPage';
import { Board } from './board';

export default prefab(
  <node name="EmblemPage">
    <EmblemPage />
    {/* Between the window's tabs and its margin. */}
    <Board x={83} widths={[372, 758]} />
  </node>,
);
