import { AppConfig } from './AppConfig';
import { assets } from './engine/assets/Assets';
import { EffectSingleCase } from './framework/animator-effect/EffectSingleCase';
import { CameraController } from './game/camera/CameraController';
import { join } from './game/Feature';
import { features } from './game/features';
import './sdk/nativeCallbacks';

/** Joins everything to one game. Comes before any scene. */
export function registerManagers(): void {
  assets.bundleOf = (path) => AppConfig.getBundleName(path);
  EffectSingleCase.instance.shakeCamera = (times) => CameraController.instance?.shake(times);
  join(features);
}
