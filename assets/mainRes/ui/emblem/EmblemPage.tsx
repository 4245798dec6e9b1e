import { prefab } from '#src/engine/prefab/prefab';
import { EmblemPage } from '#src/game/modules/emblem/view/EmblemPage';
import { Board } from './board';

export default prefab(
  <node name="EmblemPage">
    <EmblemPage />
    {/* Beside the window's tabs. */}
    <node x={92} y={24} scale={0.885}>
      <Board />
    </node>
  </node>,
);
