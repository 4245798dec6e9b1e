import { ColorUtils } from './ColorUtils';

const SIGNS: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** A short-hand for one colour. */
const inColor =
  (color: string) =>
  (text: string | number, size = -1, underline = false): string =>
    HtmlUtils.makeSampleHtml(text, color, size, underline);

/** Builds the markup of rich texts. */
export class HtmlUtils {
  static readonly NORMAL = 'normal';
  static readonly BOLDER = 'bolder';

  /** For names and messages of players: they must not bring tags into a rich text. */
  static escape(text: string): string {
    return text.replace(/[&<>]/g, (sign) => SIGNS[sign]!);
  }

  static makeSampleHtml(
    text: string | number,
    color: string,
    size = -1,
    underline = false,
    weight = HtmlUtils.NORMAL,
    outlineWidth = -1,
  ): string {
    let result = String(text);
    if (color) result = HtmlUtils.setColor(result, color);
    if (size > 0) result = `<size=${size}>${result}</size>`;
    if (weight !== HtmlUtils.NORMAL) result = `<b>${result}</b>`;
    if (underline) result = HtmlUtils.set_u(result);
    return outlineWidth > 0 ? HtmlUtils.setOutline(result, outlineWidth, 'black') : result;
  }

  static readonly makeAttrHtml = inColor(ColorUtils.GREEN_STRING);
  static readonly makeRightHtml = inColor(ColorUtils.GREEN_STRING);
  static readonly makeGreenHtml = inColor(ColorUtils.GREEN_STRING);
  static readonly makeWrongHtml = inColor(ColorUtils.RED_STRING);
  static readonly makeRedHtml = inColor(ColorUtils.RED_STRING);
  static readonly makeDefaultColHtml = inColor(ColorUtils.WHITE_STRING);
  static readonly makeGrayHtml = inColor(ColorUtils.GRAY3_STRING);
  static readonly makeYellowHtml = inColor(ColorUtils.YELLOW_STRING);
  static readonly makeTextHtml = inColor(ColorUtils.GRAY1_STRING);

  static makeTipSecTitle(text: string, size = 18): string {
    return HtmlUtils.makeDefaultColHtml(text, size);
  }

  /** Green if there is enough, red if not. */
  static makeHtmlByBool(isEnough: boolean, text: string | number, size = -1, underline = false): string {
    return (isEnough ? HtmlUtils.makeGreenHtml : HtmlUtils.makeRedHtml)(text, size, underline);
  }

  static setColor(text: string, color: string): string {
    return `<color=${color}>${text}</color>`;
  }

  static set_u(text: string): string {
    return `<u>${text}</u>`;
  }

  static setOutline(text: string, width = 2, color: string = ColorUtils.BLACK_STRING): string {
    return `<outline color=${color} width=${width}>${text}</outline>`;
  }
}
