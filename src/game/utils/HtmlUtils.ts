/*
 * Builds rich-text markup by wrapping a text in nested tags. The methods named after a colour or a
 * meaning are closures that fix the colour and pass text, size and underline on to
 * `makeSampleHtml`, which adds the remaining tags one around the other. No state is kept, so each
 * call depends on its arguments alone. Removing colours works on finished markup instead.
 */
import { escape, type Markup, markup, type Own } from '../../engine/parts/markup';
import { ColorUtils } from './ColorUtils';

/** A short-hand for one colour. */
const inColor =
  (color: string) =>
  <Text extends string | number>(text: Own<Text>, size = -1, underline = false): Markup =>
    HtmlUtils.makeSampleHtml(text as Markup, color, size, underline);

/**
 * Matches opening and closing tags alike, in either case, so removing the matches leaves the
 * coloured text itself in place.
 */
const COLOR_TAG = /<\/?color[^<>]*>/gi;

/** Builds the markup of rich texts. */
export class HtmlUtils {
  static readonly NORMAL = 'normal';
  static readonly BOLDER = 'bolder';

  /**
   * Tags nest from the inside out: colour, size, bold, underline, outline. Each is added only if
   * its argument asks for it, so the defaults with an empty colour add none.
   */
  static makeSampleHtml<Text extends string | number>(
    text: Own<Text>,
    color: string,
    size = -1,
    underline = false,
    weight = HtmlUtils.NORMAL,
    outlineWidth = -1,
  ): Markup {
    let result = markup`${text as Markup}`;
    if (color) result = HtmlUtils.setColor(result, color);
    if (size > 0) result = markup`<size=${size}>${result}</size>`;
    // Any weight other than `NORMAL` gives the same bold tag, not just `BOLDER`.
    if (weight !== HtmlUtils.NORMAL) result = markup`<b>${result}</b>`;
    if (underline) result = HtmlUtils.set_u(result);
    return outlineWidth > 0 ? HtmlUtils.setOutline(result, outlineWidth, 'black') : result;
  }

  /**
   * These fields are filled while the class is being set up, so `inColor` must be declared above
   * it. The closures look up `HtmlUtils` only when called.
   */
  static readonly makeAttrHtml = inColor(ColorUtils.GREEN_STRING);
  static readonly makeRightHtml = inColor(ColorUtils.GREEN_STRING);
  static readonly makeGreenHtml = inColor(ColorUtils.GREEN_STRING);
  static readonly makeWrongHtml = inColor(ColorUtils.RED_STRING);
  static readonly makeRedHtml = inColor(ColorUtils.RED_STRING);
  static readonly makeDefaultColHtml = inColor(ColorUtils.WHITE_STRING);
  static readonly makeGrayHtml = inColor(ColorUtils.GRAY3_STRING);
  static readonly makeYellowHtml = inColor(ColorUtils.YELLOW_STRING);
  static readonly makeTextHtml = inColor(ColorUtils.GRAY1_STRING);

  /**
   * Unlike the other short-hands, this sets a size by default, so a size tag is written unless 0
   * or less is passed.
   */
  static makeTipSecTitle<Text extends string>(text: Own<Text>, size = 18): Markup {
    return HtmlUtils.makeDefaultColHtml(text as Markup, size);
  }

  /** Green if there is enough, red if not. */
  static makeHtmlByBool<Text extends string | number>(
    isEnough: boolean,
    text: Own<Text>,
    size = -1,
    underline = false,
  ): Markup {
    return (isEnough ? HtmlUtils.makeGreenHtml : HtmlUtils.makeRedHtml)(text as Markup, size, underline);
  }

  static setColor<Text extends string | number>(text: Own<Text>, color: string): Markup {
    // The colour stands inside the tag, not in the text, hence its own `escape`.
    return markup`<color=${escape(color)}>${text as Markup}</color>`;
  }

  static dropColors(text: Markup): Markup {
    return text.replace(COLOR_TAG, '') as Markup;
  }

  static set_u<Text extends string | number>(text: Own<Text>): Markup {
    return markup`<u>${text as Markup}</u>`;
  }

  static setOutline<Text extends string | number>(
    text: Own<Text>,
    width = 2,
    color: string = ColorUtils.BLACK_STRING,
  ): Markup {
    return markup`<outline color=${escape(color)} width=${width}>${text as Markup}</outline>`;
  }
}
