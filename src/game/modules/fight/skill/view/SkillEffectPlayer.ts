import type { Node } from '../../../../../engine/node/Node';
import { LoadUtils } from '../../../../../framework/assets/LoadUtils';
import type { SkillEffectAdapter } from './SkillEffectAdapter';
import { SkillEffectComp } from './SkillEffectComp';

export class SkillEffectPlayer {
  /** Shows a picture of a cast. Whoever asks for it takes it away; he gets nothing if there is no such picture. */
  static async play(picture: SkillEffectAdapter): Promise<Node | null> {
    if (!picture.parent?.isValid) return null;
    const { effectId } = picture;
    const node = await new Promise<Node | null>((resolve) => LoadUtils.loadPrefabNode(effectId, resolve));
    if (!node) return null;
    if (!picture.parent.isValid) {
      node.destroy();
      LoadUtils.releaseAsset(effectId);
      return null;
    }
    node.addComponent(SkillEffectComp).setup(picture);
    return node;
  }
}
