import type { RichText } from '../../../engine/components/RichText';
import { Component } from '../../../engine/node/Component';
import { escape, type Markup, type Own } from '../../../engine/parts/markup';
import { CustomTimer, TimerDirection, TimerEventType } from '../../../framework/timer/CustomTimer';
import { ColorUtils } from '../../utils/ColorUtils';
import { HtmlUtils } from '../../utils/HtmlUtils';
import { UIButton } from '../buttons/UIButton';

declare module '../../../engine/node/Node' {
  interface NodeEvents {
    /** A countdown or a clip on the node is over. */
    complete: [];
  }
}

/** What a label shows of a time. */
export enum TimeFormat {
  Seconds,
  /** 01:02:05; without the hours when there are none. */
  Clock,
  /** 1天2时5分8秒, without the units that are 0. */
  Words,
  /** The same down to minutes. */
  Minutes,
  /** Seconds with a tenth. */
  Tenths,
  /** The largest unit only. */
  Largest,
  /** Days begun. */
  Days,
}

const FIRST_PLACE = /\$[a-zA-Z0-9]+\$/;

const two = (value: number): string => String(value).padStart(2, '0');

/** `showHour`: a clock begins with hours also when there are none. */
export function timeText(ms: number, format: TimeFormat, showHour = false): string {
  const seconds = Math.ceil(ms / 1000);
  const [days, hours] = [Math.floor(seconds / 86_400), Math.floor((seconds % 86_400) / 3600)];
  const [minutes, rest] = [Math.floor((seconds % 3600) / 60), seconds % 60];
  const units = [
    [days, '天'],
    [hours, '时'],
    [minutes, '分'],
    [rest, '秒'],
  ] as const;
  // The smallest unit stands there also as 0 if it is alone.
  const words = (count: number): string =>
    units
      .slice(0, count)
      .filter(([value], i, all) => value > 0 || (i === count - 1 && all.every(([other]) => !other)))
      .map(([value, name]) => value + name)
      .join('');
  switch (format) {
    case TimeFormat.Seconds:
      return String(seconds);
    case TimeFormat.Clock:
      return (showHour || hours ? [hours, minutes, rest] : [minutes, rest]).map(two).join(':');
    case TimeFormat.Minutes:
      return words(3);
    case TimeFormat.Tenths:
      return (ms / 1000).toFixed(1);
    case TimeFormat.Largest:
      if (days) return `${days}天`;
      if (hours) return `${hours}时`;
      return minutes ? `${minutes}分${rest}秒` : `${rest}秒`;
    case TimeFormat.Days:
      return String(Math.ceil(seconds / 86_400));
    default:
      return words(4);
  }
}

/** Shows a time that runs: ends of events, cool-downs, expeditions. */
export class CustomTimeLab extends Component {
  lab: RichText | null = null;
  /** Colours the time. */
  isUseHtml = true;
  /** Red in the last `urgentThreshold` milliseconds. */
  urgentEnabled = false;
  urgentThreshold = 300_000;
  /** Of a time that isn't urgent, unless there is a template. */
  urgentColor: string = ColorUtils.WHITE_STRING;
  timeFormat = TimeFormat.Clock;
  /** The clock begins with hours also when there are none. */
  timeShowHour = false;

  private template: Markup = '';
  private _timer: CustomTimer | null = null;

  get timer(): CustomTimer | null {
    return this._timer;
  }

  protected override onLoad(): void {
    this.makeTimer();
    const button = this.getComponent(UIButton);
    if (button) button.touchEnable = false;
  }

  /** It may run on a node that was never shown. */
  protected override ended(): void {
    this._timer?.off(TimerEventType.COMPLETE, this.complete, this);
    this._timer?.clear();
    this._timer?.destroy();
    this._timer = null;
  }

  /** Counts down. */
  startMs(ms = 6000): void {
    const timer = this.makeTimer();
    timer.clear();
    timer.startTime = ms;
    this.show(ms);
    timer.start();
  }

  /** Counts down what is left. Without anything left it is hidden, with all that its `holder` holds. */
  countLeft(ms: number, holder = this.node): void {
    holder.active = ms > 0;
    if (ms > 0) this.startMs(ms);
    else this.clear();
  }

  /** Counts up; without an end, for ever. */
  startMsUp(start = 0, end = 0): void {
    const timer = this.makeTimer();
    timer.clear();
    timer.setDirection(TimerDirection.UP);
    timer.startTime = start;
    timer.endTime = end > 0 ? end : Number.MAX_SAFE_INTEGER;
    this.show(start);
    timer.start();
  }

  /** A rich text whose first $place$ takes the time. */
  setText<Text extends string>(template: Own<Text>): void {
    this.template = template as Markup;
  }

  /** Shows a time that doesn't run. */
  setTimeText(ms: number): void {
    const time = escape(this.getFormatStr(ms));
    this.write(HtmlUtils.makeDefaultColHtml(this.template ? this.fill(time) : time));
  }

  setInterval(ms: number): void {
    if (this._timer) this._timer.interval = ms;
  }

  setSize(width: number, height: number): void {
    this.lab?.node.setSize(width, height);
  }

  set textColor(color: number) {
    if (this.lab) this.lab.node.color = color;
    this.isUseHtml = false;
  }

  /** Called on each tick, and shows the time itself. */
  setCallFun(show: (ms: number) => void): void {
    if (this._timer) this._timer.timeFormatFn = show;
  }

  setTimeDir(direction: TimerDirection): void {
    this._timer?.setDirection(direction);
  }

  stop(): void {
    this._timer?.stop();
  }

  clear(): void {
    this._timer?.clear();
  }

  getFormatStr(ms: number): string {
    return timeText(ms, this.timeFormat, this.timeShowHour);
  }

  private makeTimer(): CustomTimer {
    if (!this._timer) {
      this._timer = new CustomTimer();
      this._timer.uiObj = this;
      this._timer.timeFormatFn = this.show;
      this._timer.on(TimerEventType.COMPLETE, this.complete, this);
    }
    return this._timer;
  }

  private complete(): void {
    this.node.emit('complete');
  }

  private show(ms: number): void {
    if (ms <= 0) {
      this.complete();
      this.clear();
      return;
    }
    const time = escape(this.getFormatStr(ms));
    const isUrgent = this.urgentEnabled && ms <= this.urgentThreshold;
    if (this.template) {
      const piece = isUrgent ? HtmlUtils.makeRedHtml(time) : time;
      this.write(this.isUseHtml ? this.fill(piece) : piece);
    } else if (this.isUseHtml)
      this.write(HtmlUtils.setColor(time, isUrgent ? ColorUtils.RED_STRING : this.urgentColor));
    else this.write(time);
  }

  private fill(time: Markup): Markup {
    return this.template.replace(FIRST_PLACE, () => time) as Markup;
  }

  private write(text: Markup): void {
    if (this.lab) this.lab.string = text;
  }
}
