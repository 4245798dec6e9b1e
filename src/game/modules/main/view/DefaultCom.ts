/*
 * Tells BaseCom which parts of the main screen are on in the open world: all in the list but
 * darkBg. Entering and leaving write a line to the console and then pass on to BaseCom, which must
 * still be called. The other hooks only write their line.
 */
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';

const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: true },
  { nodePath: 'activityCom', active: true },
  { nodePath: 'darkBg', active: false },
  { nodePath: 'radarMapCom', active: true },
  { nodePath: 'top', active: true },
  { nodePath: 'btnFriend', active: true },
  { nodePath: 'layerCom', active: true },
];

/** The main screen in the open world. */
export class DefaultCom extends BaseCom {
  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    console.log('初始化默认UI');
  }
  override onEnterScene(): void {
    console.log('进入默认场景');
    super.onEnterScene();
  }
  override onLeaveScene(): void {
    console.log('离开默认场景');
    super.onLeaveScene();
  }
  override showSceneInfo(): void {
    console.log('显示默认场景信息');
  }
  override hideSceneInfo(): void {
    console.log('隐藏默认场景信息');
  }
}
