import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import type { Markup, Own } from '../../../../engine/parts/markup';
import { Store } from '../../../../manager/settings/Store';

declare module '../../../../manager/global/MsgBoxModel' {
  interface MsgBoxModel extends MsgBox {}
}

/** What the box shows: a price, a text with one button, or a question with two. */
export enum MsgBoxType {
  None = 0,
  Cost = 1,
  Normal = 2,
  Vertical = 3,
}

interface Call<Value> {
  readonly callback: (value: Value) => void;
  readonly target: unknown;
}

/** Callbacks run only together with their target. */
const callOf = <Value>(callback: ((value: Value) => void) | null, target: unknown): Call<Value> | null =>
  callback && target ? { callback, target } : null;

/** No second price. */
const NONE = -1;

/**
 * What the box shows: one layout, and what the answers do. Screens don't fill it by themselves, they `ask`. With a record
 * key, the player may have it answered by itself until midnight.
 */
export class MsgBox {
  /** An empty one takes that of the tables. */
  titleStr = '提示';
  confirmTxt = '确认';
  cancelTxt = '取消';
  normalRichText: Markup = '';
  verticalRichText: Markup = '';

  // Up to two prices with the texts around them. `thingId` is an item, else `thingType` is a property.
  thingType = 0;
  thingId = 0;
  thingNum = 0;
  thingType1 = 0;
  thingId1 = 0;
  thingNum1 = 0;
  frontStr: Markup = '';
  backStr = '';
  backStr1 = '';
  /** Lines above and below. */
  beginStr: Markup = '';
  endStr: Markup = '';

  recordKey = '';
  /** Closes the box, as soon as its question is none any more. */
  signal: AbortSignal | null = null;
  private boxType = MsgBoxType.None;
  private ok: Call<void> | null = null;
  private cancel: Call<void> | null = null;
  private todayShow: Call<boolean> | null = null;
  private isTicked = false;

  setTitle(title: string, confirm = '确认', cancel = '取消'): void {
    this.titleStr = title;
    this.confirmTxt = confirm;
    this.cancelTxt = cancel;
  }

  // The layout: the first one that is chosen stays

  showCost(
    thingType: number,
    thingId: number,
    num: number,
    front: Markup = '',
    back = '',
    back1 = '',
    thingType1 = NONE,
    thingId1 = NONE,
    num1 = NONE,
    begin: Markup = '',
    end: Markup = '',
  ): void {
    if (!this.choose(MsgBoxType.Cost)) return;
    Object.assign(this, { thingType, thingId, thingNum: num, frontStr: front, backStr: back, backStr1: back1 });
    Object.assign(this, { thingType1, thingId1, thingNum1: num1, beginStr: begin, endStr: end });
  }

  showNormal<Text extends string>(text: Own<Text>): void {
    if (this.choose(MsgBoxType.Normal)) this.normalRichText = text as Markup;
  }

  showVertical<Text extends string>(text: Own<Text>): void {
    if (this.choose(MsgBoxType.Vertical)) this.verticalRichText = text as Markup;
  }

  private choose(type: MsgBoxType): boolean {
    if (this.boxType !== MsgBoxType.None) return false;
    this.boxType = type;
    return true;
  }

  getBoxType(): MsgBoxType {
    return this.boxType;
  }

  get hasSecondCost(): boolean {
    return this.thingId1 !== NONE;
  }

  // The answers

  setOKCallBack(callback: () => void, target: unknown): void {
    this.ok = callOf(callback, target);
  }

  setCancelCallBack(callback: () => void, target: unknown): void {
    this.cancel = callOf(callback, target);
  }

  /** Offers "not again today". The callback hears each change of that choice. */
  setTodayShowCallBack(callback: (checked: boolean) => void, target: unknown, recordKey: string): void {
    this.todayShow = callOf(callback, target);
    this.recordKey = recordKey;
  }

  hasTodayToggle(): boolean {
    return !!this.todayShow && !!this.recordKey;
  }

  callOkCallback(): void {
    if (this.isTicked) this.record(App.TimeManager.tomorrowZeroSecond);
    this.ok?.callback.call(this.ok.target);
  }

  /** Who refuses wants to be asked again, whatever was ticked. */
  callCancelCallback(): void {
    if (this.hasTodayToggle()) this.record(0);
    this.cancel?.callback.call(this.cancel.target);
  }

  callTodayShowCallBack(checked: boolean): void {
    if (!this.todayShow || !this.recordKey) return;
    this.isTicked = checked;
    this.todayShow.callback.call(this.todayShow.target, checked);
  }

  /** Until when the answer is yes, on the server's clock. For each player of each server. */
  private record(until: number): void {
    Store.setItem(`${AppConfig.openId}${AppConfig.serverID}${this.recordKey}`, until);
  }
}
