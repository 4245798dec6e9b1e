/*
 * Shows the offered blessings as cards, tells the server which one was picked and closes. Cards
 * and ids go by position: the i-th item shows the i-th id of the view data. Button and clock both
 * end in finish, but the button asks for a choice first, while the clock goes on without one and
 * then sends nothing.
 */
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import type { Label } from '../../../../../engine/components/Label';
import type { Sprite } from '../../../../../engine/components/Sprite';
import { BaseView } from '../../../../component/base/BaseView';
import { showButtonKind } from '../../../../component/buttons/buttonKind';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../../component/numbers/CustomTimeLab';
import { blow, SMALL } from '../../../../component/pictures/blow';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { TriggerStep } from '../../model/sideDungeons';
import type { WeaponSelectItem } from './WeaponSelectItem';

declare module '../../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ABYSS_FUBEN_WEAPON_SELECT_VIEW]: readonly [blessings: readonly number[]];
  }
}

/** Before the fight in a side dungeon the player takes one of five blessings. Whoever doesn't gets any. */
export class FubenSelectWeaponView extends BaseView<readonly [blessings: readonly number[]]> {
  items: WeaponSelectItem[] = [];
  time!: CustomTimeLab;
  okBtn!: UIButton;
  okFace!: Sprite;
  okLab!: Label;
  /**
   * Id of the picked blessing. 0 means none yet, and the button's look, confirm and finish all
   * test for that.
   */
  private chosen = 0;

  override showMask = true;

  protected override start(): void {
    this.okBtn.setOnClick(this.confirm, this);
    this.time.setText('<color=#eed757>$1$</color>秒后自动选择');
    this.time.node.on('complete', this.finish, this);
    const record = BoxBagMgr.instance.getTriggerFubenSyncData();
    const [list = []] = this.viewData ?? [];
    const left = App.TimeManager.getLeftTimeBySerEnd(record?.time ?? 0);
    // The clock runs only while the record is still preparing and time is left. Otherwise it stays
    // hidden and the window waits for the button.
    this.time.node.active = left > 0 && record?.step === TriggerStep.Preparing;
    if (this.time.node.active) this.time.startMs(left);
    this.items.forEach((item, i) => {
      // An id of 0 hides the card, so a missing record hides them all and a short list hides the
      // rest.
      item.setData((record && list[i]) || 0);
      item.btn.setOnClick(() => this.pick(list[i]!), this);
    });
    this.showButton();
  }

  private pick(id: number): void {
    const [list] = this.viewData;
    // The old card is let go first, so a second tap on the same card leaves it chosen. While
    // chosen is 0, indexOf gives -1 and no item is touched.
    this.items[list.indexOf(this.chosen)]?.choose(false);
    this.chosen = id;
    const item = this.items[list.indexOf(id)];
    item?.choose(true);
    if (item) blow(item.cell.node.parent!, SMALL);
    this.showButton();
  }
  private showButton(): void {
    this.okLab.string = this.chosen ? '确认选择' : '选择一个祝福';
    showButtonKind(this.okFace, this.chosen ? 'gold' : 'plain');
  }

  private confirm(): void {
    if (this.chosen) this.finish();
    else App.showTip('请选择一个祝福');
  }
  private finish(): void {
    if (this.chosen) Abyss100.sendTriggerChoiceWeapon(this.chosen);
    App.EventManager.emitEvent(GameEvent.SELECT_WEAPON_OVER);
    this.close();
  }

  /** The time may run out while he reads about a weapon: its tips go as well. */
  override closePanel(): void {
    super.closePanel();
    const { ViewManager, gameScene } = App;
    // The loop walks over a copy, as closing a view may change the map it came from.
    for (const { node, url } of [...ViewManager.views.values()])
      if (node.parent === gameScene?.tipsContiner) ViewManager.closeByUri(url);
  }
}
