/** How the game uses each address that a launch parameter may set. */
const ADDRESSES = new Map<string, (value: string) => string>([
  ['apiUrl', (value) => `${value}/`],
  ['remoteUrl', (value) => `${value}res`],
  ['serverUrl', (value) => value],
  ['loginHost', (value) => `ws://${value}`],
  ['crossSrvHost', (value) => `ws://${value}`],
]);

/** Their names end the address from which they come: with more than a name, that would lead elsewhere. */
const BUNDLES: readonly string[] = ['resourceBundle', 'mainResBundle'];

/** Hosts, with their ports, that links to the game may name. A setting of the build, separated by commas. */
const TRUSTED: readonly string[] = (import.meta.env?.VITE_TRUSTED_HOSTS ?? '').split(',');

const LOCAL = /^(localhost|127\.\d+\.\d+\.\d+|\[::1\])$/;

export const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    console.warn(`The page's address has a part that can't be read: ${text}`);
    return text;
  }
};

/** The pairs of an address's query. A key without "=" has an empty value; of two equal keys the later one counts. */
export function readQuery(address: string): Map<string, string> {
  const [, query = ''] = address.split('#', 1)[0]!.split('?');
  const pieces = query.split('&').filter(Boolean);
  return new Map(pieces.map((piece) => piece.split('=')).map(([key = '', value = '']) => [decode(key), decode(value)]));
}

/** Anybody can send a player a link. It must not lead his login, or the code that he loads, to a strange server. */
function isTrusted(address: string, page: string): boolean {
  if (!URL.canParse(address, page)) return false;
  const { protocol, host, hostname } = new URL(address, page);
  return (
    /^(http|ws)s?:$/.test(protocol) && (host === new URL(page).host || LOCAL.test(hostname) || TRUSTED.includes(host))
  );
}

/** Writes the parameters of the page's address over those of the build, but for some. */
export function takePageParams(params: Record<string, unknown>, page: string, kept: readonly string[] = []): void {
  for (const [key, value] of readQuery(page)) {
    const use = ADDRESSES.get(key);
    const isFine = use ? isTrusted(use(value), page) : !BUNDLES.includes(key) || /^[\w-]+$/.test(value);
    if (!isFine || kept.includes(key)) console.warn(`The page's address may not set ${key}.`);
    else if (key !== '__proto__') params[key] = value;
  }
}
