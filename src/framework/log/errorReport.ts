/** What an error hook of the page or of a phone tells. */
export interface ErrorRecord {
  readonly errorMessage?: string;
  readonly message?: string;
  readonly file?: string;
  readonly url?: string;
  readonly line?: number;
  readonly column?: number;
  readonly errorObj?: Error | null;
}

export interface ReportParams {
  playerId: string;
  name: string;
  channelId: string;
}

const TIMEOUT_MS = 5000;
const AGAIN_MS = 5000;
/** A back end that refuses a report would refuse it for ever. */
const MOST_TRIES = 5;

function contentOf(record: ErrorRecord | undefined): string {
  if (!record) return '';
  try {
    return JSON.stringify(record);
  } catch {
    return record.message ?? '';
  }
}

function dataOf({ message, stack }: Error, channelId: string): string {
  const parts = [message && `message:${message}`, stack && `stack:${stack}`].filter(Boolean);
  return `{${[...parts, `channelId:${channelId}`].join(',')}}`;
}

function reportAddress(url: string, record: ErrorRecord | undefined, params: ReportParams): string {
  const { playerId, name, channelId } = params;
  const query = [
    'level=error',
    '&title=报错',
    `&playerId=${encodeURIComponent(playerId)}`,
    `&name=${encodeURIComponent(name)}`,
    `&content=${encodeURIComponent(contentOf(record))}`,
  ];
  if (record?.errorObj) query.push(`&data=${encodeURIComponent(dataOf(record.errorObj, channelId))}`);
  return `${url}?${query.join('')}`;
}

/** Tries again a few times while the back end doesn't take it. */
export function sendReport(url: string, record: ErrorRecord | undefined, params: ReportParams, tries = 1): void {
  const again = (): void => {
    if (tries < MOST_TRIES) setTimeout(() => sendReport(url, record, params, tries + 1), AGAIN_MS);
  };
  fetch(reportAddress(url, record, params), { signal: AbortSignal.timeout(TIMEOUT_MS) }).then(({ ok }) => {
    if (!ok) again();
  }, again);
}
