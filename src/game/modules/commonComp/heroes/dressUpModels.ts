/*
 * Loads titles, followers and weapons as prefabs below their component's node, one at a time. The
 * subclasses turn an id into a path and hand it to the shared `show`, or call `clear` if there is
 * nothing to wear. A counter in the base class decides whether a prefab that arrives is still the
 * one wanted, so calls may overlap freely.
 */
import { CFG_DressUp } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Sprite } from '../../../../engine/components/Sprite';
import { Node } from '../../../../engine/node/Node';
import { Logger } from '../../../../framework/log/Logger';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';

/** One piece to put on, which another may replace at any time. */
abstract class DressUpModel extends BComponent {
  private wanted = 0;

  /**
   * Raising the counter also makes void whatever is still loading, so an emptied place stays
   * empty. The loop runs over a copy, as destroying children may change the list.
   */
  protected clear(): void {
    this.wanted++;
    for (const child of [...this.node.children]) child.destroy();
  }

  /** Nothing if another piece was asked for meanwhile. */
  protected async show(path: string, name: string): Promise<Node | null> {
    this.clear();
    // Taken after `clear` has raised the counter. If A gets 1 and B then gets 2, A finds 1 against
    // 2 on arrival and is destroyed, whichever comes first.
    const request = this.wanted;
    const model = await this.getPrefabNode(path).catch(() => null);
    if (!model) return null;
    if (this.isValid && request === this.wanted) {
      // Only logged: the model is shown all the same.
      if (!model.getComponentInChildren(Skeleton)) Logger.error(`${path}: no skeleton`);
      model.name = name;
      return this.node.addChild(model);
    }
    // It hangs on no parent yet, so nobody else would destroy it.
    model.destroy();
    return null;
  }
}

/**
 * 7 becomes `007`; longer numbers such as 1234 stay whole.
 */
const threeDigits = (id: number): string => String(id).padStart(3, '0');
const modelOf = (dressUp: number): number => CFG_DressUp.getOrNull(dressUp)?.model ?? 0;

/** A title over a hero: a picture, or one that moves. 0 shows none. */
export class TitleCom extends DressUpModel {
  initSp(model: number, moves: boolean): void {
    if (model > 0 && moves) void this.show(`${Bundles.TITLE_MODEL}title_${model}`, 'ske_title');
    else this.clear();
    // What is left is a still picture, put into the place that `clear` has just emptied.
    if (model <= 0 || moves) return;
    const picture = this.node.addChild(new Node('title'));
    picture.setAnchor(0.5, 0);
    picture.addComponent(Sprite).picture = `${Bundles.TITLE}icon_ch_${threeDigits(model)}`;
  }
}

/** A follower that floats beside a hero. */
export class HangingCom extends DressUpModel {
  initSp(dressUp: number): void {
    const model = dressUp > 0 ? modelOf(dressUp) : 0;
    if (model) void this.show(`${Bundles.HANGING}follower_${threeDigits(model)}`, 'ske_hanging');
    else this.clear();
  }
}

export class WeaponModelCom extends DressUpModel {
  async initSp(dressUp: number): Promise<void> {
    const model = dressUp > 0 ? modelOf(dressUp) : 0;
    if (!model) return this.clear();
    const weapon = await this.show(`${Bundles.WEAPON}${model}/${model}`, 'ske_weapon');
    // `show` gives null if loading failed or another piece was asked for, and then nothing is
    // played.
    weapon?.getComponent(Skeleton)?.play(UnitAnim.idle, true);
  }
}
