declare const checked: unique symbol;

/**
 * A text with tags that come from us: from the program, its tables and its language files. Rich texts take nothing else.
 * Names and messages of players are plain strings until `escape` has made their tags harmless.
 */
export type Markup = '' | (string & { readonly [checked]: true });

const SIGNS: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&apos;',
  '@': '&commat;', // begins the commands of the game
};

/** A plain text for a rich one, which shows it letter by letter. Labels take it as it is. */
export const escape = (text: string): Markup => text.replace(/[&<>"'@]/g, (sign) => SIGNS[sign]!) as Markup;

/** Writes a rich text: markup`${escape(name)} has <b>${count}</b>`. Without `escape` a name doesn't compile. */
export function markup<const Values extends readonly (string | number)[]>(
  parts: TemplateStringsArray,
  ...values: { readonly [Index in keyof Values]: Own<Values[Index]> }
): Markup {
  return String.raw({ raw: parts }, ...values) as Markup;
}

/** For lists: `join` of an array gives a plain string. */
export const joinMarkup = <Between extends string>(texts: readonly Markup[], between: Own<Between>): Markup =>
  texts.join(between) as Markup;

/** What a text may consist of besides markup and numbers: words that stand in the program itself, and no other string. */
type Foreign<Text> = Text extends Markup | number
  ? never
  : Text extends string
    ? {} extends Record<Text, 1>
      ? Text
      : never
    : never;

/** For parameters: `tell<Text extends string>(text: Own<Text>)` takes markup and 'words', but no name. */
export type Own<Text> = [Foreign<Text>] extends [never] ? Text : Markup;

/** What comes out when values fill the places of a text: markup, if all of it is ours. */
export type Filled<Text> = [Foreign<Text>] extends [never] ? Markup : string;
