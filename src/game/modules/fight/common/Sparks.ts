/*
 * Loads the prefabs and skeletons that the effects of a skill will show, before they are needed.
 * `fetch` walks the effect rows and hands each model name to `keep`, which loads in the
 * background, so no caller waits or sees a failure. The set of known paths keeps repeated casts
 * from loading again, until `destroy` empties it.
 */
import { CFG_SkillBullet_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillModel } from '../../../../config/newCfg/skills/CFG_SkillModel';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { instantiate } from '../../../../engine/prefab/prefab';
import { BaseManager } from '../../../../framework/assets/BaseManager';
import { Bundles } from '../../../utils/Bundles';

/**
 * Sparks and bullets have to be seen in the frame of the blow. So they are fetched when a cast begins, and stay until the hero
 * leaves the map.
 */
export class Sparks extends BaseManager {
  static get instance(): Sparks {
    return Sparks.getInstance();
  }
  private readonly known = new Set<string>();

  fetch(effects: readonly number[]): void {
    for (const id of effects) {
      const row = CFG_SkillEffect.getOrNull(id);
      if (!row) continue;
      const look = Number.parseInt(row.effect, 10);
      // One number leads to two tables: a bullet row if the effect is of a bullet type, else a
      // skill model. A bullet effect without a bullet row falls back to the skill model of the
      // same number.
      const bullet = row.isBulletType() ? CFG_SkillBullet_Int.getOrNull(look) : null;
      void this.keep(Bundles.BULLET, bullet?.bulletModel);
      void this.keep(Bundles.HIT, (bullet ?? CFG_SkillModel.getOrNull(look))?.hitModel);
      // `flat` lets a single id and a list of ids go the same way. An id without a row ends the
      // descent.
      this.fetch([row.subEffect].flat());
    }
  }
  private async keep(folder: string, name = ''): Promise<void> {
    const path = `${folder}${name}/${name}`;
    if (!name || this.known.has(path)) return;
    // Marked before the wait, so that a second cast during the load doesn't ask again. A path that
    // failed stays marked too.
    this.known.add(path);
    const prefab = await this.getPrefab(path).catch(() => null);
    // The skeleton's path can be read only from a built node, so one is made for that and
    // destroyed at once.
    const node = prefab && instantiate(prefab);
    const skeleton = node?.getComponent(Skeleton)?.path;
    node?.destroy();
    if (skeleton) await this.getSpineAsset(skeleton).catch(() => null);
  }

  override destroy(): void {
    super.destroy();
    this.known.clear();
  }
}
