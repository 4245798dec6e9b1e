/*
 * Builds the game's canvas with the scene and camera components on its root, and three layers that
 * fill the window.
 */
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CameraController } from '#src/game/camera/CameraController';
import { CameraShake } from '#src/game/camera/CameraShake';
import { GameScene } from '#src/game/control/GameScene';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(GameScene);

/**
 * The layer names are also the slot names in `GameScene`, so both must change together.
 * `topUILayer` has zIndex 45, above the other two.
 */
export default prefab(
  <node name="Canvas" size={[1366, 768]}>
    <GameScene />
    <CameraController />
    <CameraShake />
    {(['MapLayer', 'UILayer', 'topUILayer'] as const).map((name) => (
      <node name={name} zIndex={name === 'topUILayer' ? 45 : 0} slot={$[name]}>
        <FillWindow />
        <Widget margins={{ centerX: 0, centerY: 0 }} />
      </node>
    ))}
  </node>,
);
