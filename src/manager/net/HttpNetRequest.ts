import { host } from '../../engine/assets/source';
import { guard } from '../../engine/guard';

export enum ResponseType {
  TEXT = 'text',
  JSON = 'json',
  XML = 'xml',
  ARRAY_BUFFER = 'arraybuffer',
}

export enum HttpType {
  GET = 'GET',
  POST = 'POST',
}

interface HttpCallbacks {
  readonly complete: (data: unknown) => void;
  readonly error: (reason: unknown) => void;
}

const TIMEOUT_MS = 8000;
const FORM = 'application/x-www-form-urlencoded';
/** A status of 0 is a file of the package. */
const GOOD = [200, 204, 0];
const UNAUTHORIZED = 401;
const FORBIDDEN = 403;

/** A back end that answers, but not with what was asked for. */
class Refusal extends Error {
  constructor(
    readonly answer: Response,
    readonly said: string,
  ) {
    super(`[${answer.status}]${answer.statusText}:${answer.url}`);
  }
}
/** Whether a request has failed because nobody had said who asks. */
export const wantsPassword = (reason: unknown): boolean =>
  reason instanceof Refusal && reason.answer.status === UNAUTHORIZED;
/** Why the back end forbids it to whoever asks; empty if something else has gone wrong. */
export function objectionIn(reason: unknown): string {
  if (!(reason instanceof Refusal) || reason.answer.status !== FORBIDDEN) return '';
  try {
    return String((JSON.parse(reason.said) as { readonly errmsg?: string }).errmsg ?? '');
  } catch {
    return '';
  }
}

const isPhone = (): boolean => host.native || /Mobi|Android/i.test(globalThis.navigator?.userAgent ?? '');

/** One exchange with a back end. It ends with exactly one of the two callbacks. */
export async function request(
  url: string,
  body: unknown,
  { complete, error }: HttpCallbacks,
  method = HttpType.GET,
  responseType = ResponseType.TEXT,
  headers: Readonly<Record<string, string>> = {},
): Promise<void> {
  let data: unknown;
  try {
    const type = !isPhone() && body && typeof body !== 'string' ? 'application/json' : FORM;
    const answer = await fetch(url, {
      method,
      signal: AbortSignal.timeout(TIMEOUT_MS),
      // A plain GET needs no leave of a foreign host.
      ...(method === HttpType.GET
        ? { headers }
        : {
            headers: { ...headers, 'content-type': type },
            body: typeof body === 'string' ? body : JSON.stringify(body),
          }),
    });
    if (!GOOD.includes(answer.status)) throw new Refusal(answer, await answer.text());
    data = await read(answer, responseType);
  } catch (reason) {
    guard.run(`answer of ${nameOf(url)}`, () => error(reason));
    return;
  }
  guard.run(`answer of ${nameOf(url)}`, () => complete(data));
}

async function read(answer: Response, responseType: ResponseType): Promise<unknown> {
  if (responseType === ResponseType.ARRAY_BUFFER) return answer.arrayBuffer();
  const text = await answer.text();
  if (responseType === ResponseType.XML) return readXml(text);
  if (responseType !== ResponseType.JSON) return text;
  const data: unknown = JSON.parse(text);
  // Callers of answers that are lists read the first value of what they get.
  return Array.isArray(data) ? [data] : data;
}

function readXml(text: string): Document {
  const document = new DOMParser().parseFromString(text.replace(/>\s+</g, '><'), 'text/xml');
  const problem = document.querySelector('parsererror');
  if (problem) throw new Error(problem.textContent ?? 'XML');
  return document;
}

/** Addresses carry accounts and tokens: the log gets them without their query. */
export const nameOf = (url: string): string => url.replace(/[?#].*/, '');
