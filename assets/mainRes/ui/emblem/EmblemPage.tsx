import { prefab } from '#src/engine/prefab/prefab';
import { EmblemPage } from '#src/game/modules/emblem/view/EmblemPage';
import { Board } from './board';

export default prefab(
  <node name="EmblemPage">
    <EmblemPage />
    <Board />
  </node>,
);
