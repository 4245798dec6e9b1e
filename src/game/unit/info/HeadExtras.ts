import { App } from '../../../App';
import { CFG_DressUp } from '../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../engine/node/Node';
import { GameComponent } from '../../component/base/GameComponent';

interface Title {
  readonly node: Node;
  initSp(model: number, moves: boolean): void;
}
interface Hanging {
  readonly node: Node;
  initSp(dressUp: number): void;
}
interface Emblem {
  readonly node: Node;
  setData(level: number): void;
}

const STILL = 2;

/** What a player has put on: a title and an emblem over his name, and a follower that floats beside him. */
export abstract class HeadExtras extends GameComponent {
  titleCom: Title | null = null;
  hangingCom: Hanging | null = null;
  emblemCom: Emblem | null = null;

  private emblemLevel = 0;
  /** The player wants to see that much. */
  private showsEmblem = false;
  private isFar = false;

  /** The follower is a part of the figure. */
  protected hangExtras(place: Node | null): void {
    if (this.hangingCom && place) place.addChild(this.hangingCom.node).setPosition(0, 0);
  }
  protected showExtras({ title, emblem }: { readonly title: boolean; readonly emblem: boolean }): void {
    if (this.titleCom) this.titleCom.node.active = title;
    this.showsEmblem = emblem;
    this.showEmblem();
    this.showHanging();
  }
  private showEmblem(): void {
    if (this.emblemCom) this.emblemCom.node.active = this.showsEmblem && this.emblemLevel > 0;
  }
  private showHanging(): void {
    if (this.hangingCom?.node.isValid)
      this.hangingCom.node.active = !this.isFar && !App.UserController.userInfo.unshowOtherHanging;
  }
  protected removeExtras(): void {
    this.hangingCom?.node.destroy();
  }

  updataTitle(dressUp = 0): void {
    const row = CFG_DressUp.getOrNull(dressUp);
    this.titleCom?.initSp(row?.model ?? 0, !!row && row.show_tag !== STILL);
  }
  updataHangings(dressUp = 0): void {
    this.hangingCom?.initSp(dressUp);
  }
  updateEmblemLv(level: number): void {
    this.emblemLevel = level;
    if (level > 0) this.emblemCom?.setData(level);
    this.showEmblem();
  }

  /** Followers of players who aren't drawn in full would float beside nobody. */
  setLodExtraVisible(visible: boolean): void {
    this.isFar = !visible;
    this.showHanging();
  }
}
