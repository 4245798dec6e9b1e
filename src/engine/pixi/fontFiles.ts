/** A font of the page's style sheets, with what a worker needs to load it. */
export interface FontFile {
  readonly family: string;
  readonly source: string;
  readonly weight: string;
  /** "U+20-7E, U+4E00" */
  readonly unicodeRange: string;
}

export function readFontFiles(): FontFile[] {
  return [...document.styleSheets].flatMap((sheet) =>
    rulesOf(sheet)
      .filter((rule) => rule instanceof CSSFontFaceRule)
      .map(({ style }) => ({
        family: style.getPropertyValue('font-family').replace(/["']/g, ''),
        // A worker has another address.
        source: style
          .getPropertyValue('src')
          .replace(
            /url\(["']?(.*?)["']?\)/g,
            (_, url: string) => `url("${new URL(url, sheet.href ?? document.baseURI)}")`,
          ),
        weight: style.getPropertyValue('font-weight'),
        unicodeRange: style.getPropertyValue('unicode-range'),
      })),
  );
}

/** The browser keeps those of other servers to itself: some extensions add them to every page. */
function rulesOf(sheet: CSSStyleSheet): CSSRule[] {
  try {
    return [...sheet.cssRules];
  } catch {
    return [];
  }
}

/** The codes of all letters that these fonts have. */
export function codesOf(files: readonly FontFile[]): Set<number> {
  const codes = new Set<number>();
  for (const { unicodeRange } of files)
    for (const range of unicodeRange.split(',')) {
      const [first = '', last = first] = range.trim().replace(/^U\+/i, '').split('-');
      for (let code = Number.parseInt(first, 16); code <= Number.parseInt(last, 16); code++) codes.add(code);
    }
  return codes;
}
