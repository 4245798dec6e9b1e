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

export interface HttpCallbacks {
  readonly complete: (data: unknown) => void;
  readonly error: (reason: unknown) => void;
}

const TIMEOUT_MS = 8000;
const FORM = 'application/x-www-form-urlencoded';
/** A status of 0 is a file of the package. */
const GOOD = [200, 204, 0];
const UNAUTHORIZED = 401;

/** Whether a request has failed because nobody had said who asks. */
export const wantsPassword = (reason: unknown): boolean => reason instanceof Error && reason.cause === UNAUTHORIZED;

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
    const { status, statusText } = answer;
    if (!GOOD.includes(status)) throw new Error(`[${status}]${statusText}:${answer.url}`, { cause: status });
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
