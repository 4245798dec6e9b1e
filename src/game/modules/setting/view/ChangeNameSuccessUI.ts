/*
 * Shows the player's name and level with the idle hero, read once when the view starts. The name
 * comes from userInfo and the rest from acModel, so without a model the level reads Lv.1 and no
 * hero is loaded.
 */
import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import type { Label } from '../../../../engine/components/Label';
import { PlainView } from '../../../component/base/BaseView';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CHANGE_NAME_SUCCESS_VIEW]: undefined;
  }
}

/** The hero under his new name. */
export class ChangeNameSuccessUI extends PlainView {
  override showMask = true;
  override canClickBgClose = true;

  nameLabel!: Label;
  lvLabel!: Label;
  heroCom!: HeroCom;

  protected override start(): void {
    const { acModel } = App;
    this.nameLabel.string = App.UserController.userInfo.name;
    this.lvLabel.string = `Lv.${acModel?.lv ?? 1}`;
    if (acModel) this.heroCom.loadHeroActrualy(acModel, false, UnitAnim.idle);
  }
}
