import { prefab } from '#src/engine/prefab/prefab';
import { EmblemPage } from '#src/game/modules/emblem/view/EmblemPage';
import { Board } from './board';

export default prefab(
  <node name="EmblemPage">
    <EmblemPage />
    {/* Between the window's tabs and its margin. */}
    <node x={83} y={24} scale={0.872}>
      <Board />
    </node>
  </node>,
);
