/*
 * Starts the game through Launch, which gets a node holding one child with settings for each
 * listed platform.
 */
import { Canvas } from '#src/engine/components/Canvas';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Launch } from '#src/game/modules/login/view/Launch';
import { GamePlatformConfig, GamePlatformType } from '#src/platform/GamePlatform';

const $ = slots(Launch);

/**
 * A child's name is read back from the enum by its number, so it follows the enum's member names.
 */
export default prefab(
  <node name="Canvas" size={[1366, 768]}>
    <Canvas />
    <Launch />
    <node name="platforms" slot={$.platformConfig}>
      {[GamePlatformType.pc, GamePlatformType.wx].map((type) => (
        <node name={GamePlatformType[type]}>
          <GamePlatformConfig type={type} />
        </node>
      ))}
    </node>
  </node>,
);
