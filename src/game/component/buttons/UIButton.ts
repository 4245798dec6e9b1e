import { App } from '../../../App';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { Label } from '../../../engine/components/Label';
import type { ScrollView } from '../../../engine/components/ScrollView';
import type { Sprite } from '../../../engine/components/Sprite';
import { guard } from '../../../engine/guard';
import { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { setEffect } from '../../../engine/parts/effects';
import { listen, type Touch } from '../../../engine/touch/listen';
import { type Tween, tween } from '../../../engine/tween/Tween';
import type { RedPointParams } from '../../../manager/redPoint/RedPointNodeManager';
import { BComponent } from '../base/BComponent';

export enum UIButtonType {
  Normal,
  /** Flips with each tap. */
  CheckBox,
  /** One of its siblings is checked. */
  Radio,
  /** The same, and the checked one can be unchecked. */
  RadioToggle,
}

type TouchCallback = (touch: Touch) => void;

/** A callback with the object on which it is called. */
interface Call<Value> {
  readonly method: (value: Value) => unknown;
  readonly target: unknown;
}

const callOf = <Value>(method: ((value: Value) => void) | null | undefined, target: unknown): Call<Value> | null =>
  method ? { method, target } : null;

/**
 * The game's button: it gives way under the finger, clicks if the finger hardly moved, and can be held, held to repeat,
 * checked like a box or a radio, disabled, greyed, and locked behind a function of the game.
 */
export class UIButton extends BComponent {
  buttonType = UIButtonType.Normal;
  /** Shown while neither disabled nor checked. */
  normalNode: Node | null = null;
  selectedNode: Node | null = null;
  selectedNodeArray: Node[] = [];
  disabledNode: Node | null = null;
  buttonTitle: Label | null = null;
  scaleMin = 0.94;
  scaleMax = 1.12;
  /** Seconds of each step of the animation. */
  scaleDuration = 0.1;
  /** Pixels on either axis that still are a tap. */
  allowMoveDistance = 30;
  /** The list that holds the button. It stands still while the finger is far out on both axes. */
  scrollView: ScrollView | null = null;
  stopScrollDistanceX = 100;
  stopScrollDistanceY = 100;
  disabled_ = false;
  disabled_CanClick = false;
  checked_ = false;
  touchEnable_ = true;
  touchSoundEnable_ = true;
  /** Keeps touches from the nodes above. */
  stopPropagation = false;
  /** Of the title while checked; null keeps its colour. */
  selectColor: number | null = null;
  /** A fixed dot, switched by `setBtnRedPoint`. */
  redPoint: Sprite | null = null;
  /** The function of the game that must be open for a click; 0 asks for none. */
  funId = 0;

  protected onClickEnable = true;
  private _canPenetrate = false;
  private click: Call<Touch> | null = null;
  private guideClick: Call<Touch> | null = null;
  private move: Call<Touch> | null = null;
  private moveEnd: Call<Touch> | null = null;
  private checkedChange: Call<UIButton> | null = null;
  private longPress: Call<Touch> | null = null;
  private longPressRepeat: Call<Touch> | null = null;
  private clickHooks: (() => void)[] = [];
  /** What the last click began hasn't ended. */
  private isWaiting = false;
  /** The finger came down meanwhile: whatever it does is no tap. */
  private isIgnored = false;

  private longPressTime = 1;
  private longPressRepeatInterval = 0.1;
  private delayTimer: ReturnType<typeof setTimeout> | null = null;
  private repeatTimer: ReturnType<typeof setInterval> | null = null;
  private longPressed = false;
  private moved = false;
  private lastTouch: Touch | null = null;

  private restScale = 1;
  private isPressed = false;
  private pressing: Tween<Node> | null = null;
  private releasing: Tween<Node> | null = null;
  private scrollOffset: Point | null = null;

  private normalColor = 0xffffff;
  private grey = false;
  private coolDown = 0;
  private coolDownLabel: Label | null = null;

  protected override onLoad(): void {
    const { node } = this;
    const steps = { start: this.touchStart, move: this.touchMove, end: this.touchEnd, cancel: this.touchCancel };
    for (const kind of ['start', 'move', 'end', 'cancel'] as const) listen(node, kind, steps[kind], { target: this });
    this.restScale = node.scaleX;
    if (this.buttonTitle) this.normalColor = this.buttonTitle.node.color;
    this.handleNodes();
  }

  protected override update(dt: number): void {
    if (this.coolDown > 0) this.updateCoolDown(dt);
  }

  protected override onDestroy(): void {
    this.stopLongPress();
    this.node.offTarget(this);
    this.click = this.guideClick = this.move = this.moveEnd = this.longPress = this.longPressRepeat = null;
    this.checkedChange = null;
    this.funId = 0;
    this.clickHooks = [];
  }

  // What the owner sets

  /**
   * `funId`: until that function of the game is open, a click only says why it isn't. If the callback gives a promise, the
   * button ignores taps until that has settled: with `request`, until the server has answered.
   */
  setOnClick(callback: TouchCallback | null, target?: unknown, funId = 0): void {
    this.click = callOf(callback, target);
    this.funId = funId;
  }

  /** Runs once, before the next click. */
  addOnClick(hook: () => void): void {
    this.clickHooks.push(hook);
  }

  setOnClickEnable(enabled: boolean): void {
    this.onClickEnable = enabled;
  }

  setGuideClick(callback: TouchCallback | null, target?: unknown): void {
    this.guideClick = callOf(callback, target);
  }

  setOnMove(callback: TouchCallback | null, target?: unknown): void {
    this.move = callOf(callback, target);
  }

  setOnMoveEnd(callback: TouchCallback | null, target?: unknown): void {
    this.moveEnd = callOf(callback, target);
  }

  setCheckedCallBack(callback: ((button: UIButton) => void) | null, target?: unknown): void {
    this.checkedChange = callOf(callback, target);
  }

  setOnLongPress(callback: TouchCallback | null, target?: unknown, seconds = 1): void {
    this.longPress = callOf(callback, target);
    this.longPressTime = seconds;
  }

  /** Called again and again while the button is held, and once for a short tap. */
  setOnLongPressRepeat(callback: TouchCallback | null, target?: unknown, delay = 1, interval = 0.1): void {
    this.longPressRepeat = callOf(callback, target);
    this.longPressTime = delay;
    this.longPressRepeatInterval = interval;
  }

  setButtonTitle(text: string): void {
    this.buttonTitle!.string = text;
  }

  setSelectColor(color: number): void {
    this.selectColor = color;
  }

  /** A grey button still clicks. */
  setGrayEffect(gray = true, { force = false } = {}): void {
    if (gray === this.grey && !force) return;
    this.grey = gray;
    setEffect(this.node, { grey: gray ? 255 : 0 });
  }

  get isGray(): boolean {
    return this.grey;
  }

  hideSelectedArray(show = true): void {
    for (const node of this.selectedNodeArray) node.active = show;
  }

  setBtnRedPoint(show: boolean): void {
    this.redPoint!.node.active = show;
  }

  bindRedType(redPointId: string, params?: RedPointParams): void {
    this.bindRedPoint(redPointId, this.node, params);
  }

  unbindRedType(redPointId: string, params?: RedPointParams): void {
    this.unbindRedPoint(redPointId, this.node.getChildByName('_redPoint_'), params);
  }

  // State

  get checked(): boolean {
    return this.checked_;
  }
  set checked(checked: boolean) {
    this.checked_ = checked;
    this.handleNodes();
    if (this.buttonTitle && this.selectColor !== null)
      this.buttonTitle.node.color = checked ? this.selectColor : this.normalColor;
    if (checked && isRadio(this)) for (const sibling of this.siblings()) if (isRadio(sibling)) sibling.checked = false;
    this.run(this.checkedChange, this);
  }

  /** For lists that select their cells. */
  SetSelected(selected: boolean): void {
    this.checked = selected;
  }

  get disabled(): boolean {
    return this.disabled_;
  }
  set disabled(disabled: boolean) {
    this.disabled_ = disabled;
    this.handleNodes();
  }

  set touchEnable(enabled: boolean) {
    this.touchEnable_ = enabled;
  }

  get touchSoundEnable(): boolean {
    return this.touchSoundEnable_;
  }
  set touchSoundEnable(enabled: boolean) {
    this.touchSoundEnable_ = enabled;
  }

  /** Lets touches through to the nodes beneath as well. */
  get canPenetrate(): boolean {
    return this._canPenetrate;
  }
  set canPenetrate(through: boolean) {
    this._canPenetrate = through;
  }

  handleNodes(): void {
    const { disabledNode, normalNode, selectedNode } = this;
    if (this.disabled_) {
      if (!disabledNode) return;
      disabledNode.active = true;
      show(normalNode, false);
      show(selectedNode, false);
      return this.hideSelectedArray(false);
    }
    show(disabledNode, false);
    show(selectedNode, this.checked_);
    show(normalNode, !this.checked_ || (!selectedNode && !!normalNode?.active));
    this.hideSelectedArray(this.checked_);
  }

  private siblings(): UIButton[] {
    const nodes = this.node.parent?.children ?? [];
    return nodes.filter((node) => node !== this.node).flatMap((node) => node.getComponent(UIButton) ?? []);
  }

  // The finger

  private hears(touch: Touch): boolean {
    if (this.isIgnored && this.stopPropagation) touch.stopped = true;
    return this.touchEnable_ && !this.isIgnored;
  }

  private touchStart(touch: Touch): void {
    touch.through = this._canPenetrate;
    this.longPressed = false;
    this.stopDelay();
    this.isIgnored = this.isWaiting;
    if (!this.hears(touch)) return;
    this.pressAction();
    if (this.disabled_) return;
    if (this.stopPropagation) touch.stopped = true;
    this.scrollOffset = this.scrollView?.offset ?? null;
    this.moved = false;
    this.lastTouch = touch;
    if (this.longPressRepeat) this.startLongPressRepeat();
    else if (this.longPress) {
      this.delayTimer = setTimeout(() => {
        this.delayTimer = null;
        if (!this.isHeld()) return;
        this.longPressed = true;
        this.run(this.longPress, touch);
      }, this.longPressTime * 1000);
    }
  }

  private touchMove(touch: Touch): void {
    if (!this.hears(touch) || this.disabled_) return;
    if (this.stopPropagation) touch.stopped = true;
    const x = Math.abs(touch.x - touch.startX);
    const y = Math.abs(touch.y - touch.startY);
    if (x > this.allowMoveDistance || y > this.allowMoveDistance) {
      this.moved = true;
      this.stopLongPress();
    }
    if (this.scrollView && this.scrollOffset && x > this.stopScrollDistanceX && y > this.stopScrollDistanceY) {
      this.scrollView.scrollTo(this.scrollOffset);
      this.scrollView.enabled = false;
    }
    this.run(this.move, touch);
  }

  private touchEnd(touch: Touch): void {
    this.stopLongPress();
    this.restore(); // also if it has become deaf under the finger
    if (!this.hears(touch)) return;
    if (this.disabled_ && !this.disabled_CanClick) return;
    if (this.stopPropagation) touch.stopped = true;
    if (this.buttonType === UIButtonType.Normal) this.checked = true;
    if (!this.moved) {
      if (!this.applyKind()) return;
      if (this.touchSoundEnable_) App.SoundManager.playClickEffect();
      if (!this.longPressed && !this.sendClick(touch)) return;
    }
    if (this.longPressed) return;
    this.run(this.longPressRepeat, touch);
    this.run(this.moveEnd, touch);
  }

  private touchCancel(touch: Touch): void {
    this.stopLongPress();
    this.restore(); // also if it has become deaf under the finger
    if (!this.hears(touch)) return;
    if (this.disabled_) return;
    if (this.stopPropagation) touch.stopped = true;
    if (this.buttonType === UIButtonType.Normal) this.checked = this.checked_;
    this.run(this.moveEnd, touch);
  }

  /** What a tap does to the state of its kind. False if the function behind a radio is still locked. */
  private applyKind(): boolean {
    switch (this.buttonType) {
      case UIButtonType.CheckBox:
        this.checked = !this.checked_;
        break;
      case UIButtonType.Radio:
        if (!CFGFunction.isOpen(this.funId, true)) return false;
        if (this.node.parent) this.checked = true;
        break;
      case UIButtonType.RadioToggle:
        this.checked = !this.checked_;
    }
    return true;
  }

  /** False if the function behind the button is still locked. */
  private sendClick(touch: Touch): boolean {
    const { guideClick } = this; // the click may close the window, and with it this button
    if (this.click && this.onClickEnable) {
      if (!CFGFunction.isOpen(this.funId, true)) return false;
      for (const hook of this.clickHooks.splice(0)) guard.run('click hook', hook);
      const outcome = this.run(this.click, touch);
      // Whoever holds a button down goes on before the answer.
      if (outcome instanceof Promise && !this.longPressRepeat) void this.waitFor(outcome);
    }
    this.run(guideClick, touch);
    return true;
  }

  private async waitFor(outcome: Promise<unknown>): Promise<void> {
    this.isWaiting = true;
    try {
      await outcome;
    } catch (error) {
      guard.report(error, `${this.node.path}: button`);
    }
    this.isWaiting = false;
  }

  private run<Value>(call: Call<Value> | null, value: Value): unknown {
    return call && guard.run(`${this.node.path}: button`, () => call.method.call(call.target, value));
  }

  // Holding

  private isHeld(): boolean {
    return this.isValid && this.node.activeInHierarchy;
  }

  private startLongPressRepeat(): void {
    if (this.delayTimer || this.repeatTimer) return;
    const repeat = (): void => {
      if (this.isHeld()) this.run(this.longPressRepeat, this.lastTouch!);
      else this.stopLongPress();
    };
    const begin = (): void => {
      this.delayTimer = null;
      if (!this.isHeld()) return;
      this.longPressed = true;
      this.repeatTimer = setInterval(repeat, this.longPressRepeatInterval * 1000);
    };
    if (this.longPressTime > 0) {
      this.delayTimer = setTimeout(begin, this.longPressTime * 1000);
      return;
    }
    this.longPressed = true;
    repeat();
    begin();
  }

  private stopDelay(): void {
    if (this.delayTimer) clearTimeout(this.delayTimer);
    this.delayTimer = null;
  }

  stopLongPress(): void {
    this.stopDelay();
    if (this.repeatTimer) clearInterval(this.repeatTimer);
    this.repeatTimer = null;
  }

  stopLongPressRepeat(): void {
    this.stopLongPress();
  }

  // Animation

  pressAction(): void {
    const { node, scaleDuration } = this;
    // A second finger, or a quick second tap while the first is still springing back: the scale of rest isn't read then.
    if (!this.isPressed && !this.releasing?.isRunning) this.restScale = node.scaleX;
    this.isPressed = true;
    this.pressing?.stop();
    const scale = this.restScale * this.scaleMin;
    this.pressing = tween(node).to(scaleDuration, { scaleX: scale, scaleY: scale }).start();
  }

  restore(): void {
    if (!this.isPressed) return;
    this.isPressed = false;
    const { node, scaleDuration, restScale } = this;
    const most = restScale * this.scaleMax;
    this.pressing?.stop();
    this.releasing?.stop();
    this.releasing = tween(node)
      .to(scaleDuration, { scaleX: most, scaleY: most })
      .to(scaleDuration, { scaleX: restScale, scaleY: restScale })
      .start();
    if (this.scrollView) this.scrollView.enabled = true;
  }

  // Countdown

  /** Grey and deaf for some seconds, which are shown. */
  startCoolDown(seconds: number): void {
    this.coolDown = seconds;
    if (!this.coolDownLabel) {
      this.coolDownLabel = this.node.addChild(new Node('coolDown')).addComponent(Label);
      this.coolDownLabel.style = { size: 22, outline: [2, 0x151517] };
    }
    this.coolDownLabel.node.active = true;
    this.coolDownLabel.string = seconds.toFixed(1);
    this.setGrayEffect(true);
    this.touchEnable = false;
  }

  private updateCoolDown(dt: number): void {
    this.coolDown -= dt;
    if (this.coolDown <= 0) this.stopCoolDown();
    else this.coolDownLabel!.string = this.coolDown.toFixed(1);
  }

  stopCoolDown(): void {
    this.coolDown = 0;
    this.setGrayEffect(false);
    this.touchEnable = true;
    if (this.coolDownLabel) this.coolDownLabel.node.active = false;
  }
}

const isRadio = ({ buttonType }: UIButton): boolean =>
  buttonType === UIButtonType.Radio || buttonType === UIButtonType.RadioToggle;

function show(node: Node | null, visible: boolean): void {
  if (node) node.active = visible;
}
