import { App } from '../../../App';
import { Animation } from '../../../engine/components/Animation';
import { Sprite } from '../../../engine/components/Sprite';
import type { Node } from '../../../engine/node/Node';
import type { Frame } from '../../../engine/parts/Frame';
import { type Tween, tween } from '../../../engine/tween/Tween';
import { framework } from '../../../framework/Framework';
import type { NpcController } from './NpcController';
import { NpcType } from './NpcDefine';
import { NpcParts, show } from './NpcParts';

const BLINK = 1000;
const BLINK_SECONDS = 0.5;
const BLINK_SCALE = 1.1;
/** Blinks from one shake to the next. */
const SHAKE = 6;

const ANIMATIONS = 'mapThing/npc/building/';
const BUILDING = 'ani_building';
const BUILT = 'ani_build_finish';
const ANIMATION_HEIGHT = 50;
const PAUSE = 200;

/** The buttons of an NPC: one unlocks it, the other calls upon it. */
export abstract class NpcButtons extends NpcParts {
  abstract buildingType: NpcType;
  abstract readonly controller: NpcController | null;

  /** While the button wants to be seen. */
  protected _isShowRedIcon = false;
  protected _isTouchAble = true;
  private tween: Tween<Node> | null = null;
  private blinkIndex = 0;
  private _normalAcitveSF: Frame | null = null;
  private _grayActiveSF: Frame | null = null;

  abstract unlock(): void;
  abstract active(): void;

  protected override initUI(): void {
    super.initUI();
    this.btnUnlock?.setOnClick(this.onBtnUnlock, this);
    this.btnActive?.setOnClick(this.onBtnActive, this);
    show(this.skinOf('red'), false);
    show(this.skinOf('normal'));
    const usual = frameOf(this.node.find('skin_normal'));
    this._normalAcitveSF = frameOf(this.node.find('normalActive')) ?? usual;
    this._grayActiveSF = frameOf(this.node.find('grayActive')) ?? usual;
  }

  private skinOf(kind: 'normal' | 'red'): Node | null {
    return this.btnActive?.node.find(`skin_${kind}`) ?? null;
  }

  onBtnUnlock(): void {
    if (this.canTouch()) void this.playAniBuilding();
  }
  onBtnActive(): void {
    if (this.canTouch()) this.active();
  }
  private canTouch(): boolean {
    if (App.ViewManager.isShowIngView()) return false;
    if (!this._isTouchAble) App.showTip(App.getLanCustom('language83'));
    return this._isTouchAble;
  }
  setBtnActiveGrayEffect(isTouchAble: boolean): void {
    this._isTouchAble = isTouchAble;
    const skin = this.skinOf('normal')?.getComponent(Sprite);
    if (skin) skin.frame = isTouchAble ? this._normalAcitveSF : this._grayActiveSF;
  }

  // Unlocking

  /** A home is built before the player's eyes; all else is unlocked at once, also if there's nothing to show. */
  async playAniBuilding(): Promise<void> {
    if (this.buildingType !== NpcType.Home) return this.unlock();
    const load = (name: string): Promise<Node | null> => this.getPrefabNode(ANIMATIONS + name).catch(() => null);
    const [building, built] = await Promise.all([load(BUILDING), load(BUILT)]);
    if (!this.isValid || !building || !built) {
      building?.destroy();
      built?.destroy();
      if (this.isValid) this.unlock();
      return;
    }
    this.controller?.changeToDisabled();
    playOnce(building, BUILDING, this.disabledState ?? this.node, () => {
      this.unlock();
      framework.timer.once(PAUSE, this, () => {
        playOnce(built, BUILT, this.activeState ?? this.node, () => {
          App.showTip(App.getLanCustom('language155'));
          building.destroy();
          built.destroy();
        });
      });
    });
  }

  // Blinking

  /** The button blinks in red, and stays when the player walks away. */
  setActiveIcon(shown: boolean): void {
    if (shown === this._isShowRedIcon) return;
    this._isShowRedIcon = shown;
    show(this.skinOf('red'), shown);
    show(this.skinOf('normal'), !shown);
    if (shown) {
      this.blinkIndex = 0;
      framework.timer.loop(BLINK, this, this.onBlink);
      return;
    }
    this.clearBlink();
    if (this.btnActive) this.btnActive.node.scale = 1;
  }

  clearBlink(): void {
    this.tween?.stop();
    this.tween = null;
    framework.timer.clear(this, this.onBlink);
  }

  onBlink(): void {
    const button = this.btnActive?.node;
    this.tween?.stop();
    this.tween = null;
    if (!button?.isValid) return;
    this.blinkIndex++;
    const [from, to] = this.blinkIndex % 2 ? [1, BLINK_SCALE] : [BLINK_SCALE, 1];
    button.scale = from;
    this.tween = tween(button).to(BLINK_SECONDS, { scale: to }, 'cubicOut').start();
    if (this.blinkIndex % SHAKE === 0) this.skinOf('red')?.find('icon')?.getComponent(Animation)?.play('shake');
  }

  override removeSelf(): void {
    this.clearBlink();
    super.removeSelf();
  }
  protected override onDestroy(): void {
    this.clearBlink();
  }
}

const frameOf = (node: Node | null): Frame | null => node?.getComponent(Sprite)?.frame ?? null;

function playOnce(node: Node, clip: string, parent: Node, onDone: () => void): void {
  parent.addChild(node).setPosition(0, ANIMATION_HEIGHT);
  node.once('animationFinished', onDone);
  node.getComponent(Animation)?.play(clip);
}
