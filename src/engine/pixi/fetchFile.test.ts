/*
 * Replaces the browser's request by one that is answered by hand, and checks when a download is
 * repeated, given up or failed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchFile } from './fetchFile';

/** What the page asks for. */
class Request {
  static readonly all: Request[] = [];
  status = 0;
  response: ArrayBuffer | null = null;
  onprogress = (): void => {};
  onloadend = (): void => {};
  open(): void {}
  send(): void {
    Request.all.push(this);
  }
  /**
   * The status is still 0 here, which `download` takes for no answer: it asks once more, or fails
   * the second time.
   */
  abort(): void {
    this.onloadend();
  }
}
vi.stubGlobal('XMLHttpRequest', Request);

afterEach(() => vi.useRealTimers());

test('a file is given up when no other gets a byte either', async () => {
  vi.useFakeTimers();
  const failed = vi.fn();
  void fetchFile({ url: 'silent' }).catch(({ message }: Error) => failed(message));
  const slow = fetchFile({ url: 'slow' });
  const other = Request.all[1]!;
  for (let i = 0; i < 5; i++) {
    await vi.advanceTimersByTimeAsync(19_000);
    other.onprogress();
  }
  other.status = 200;
  other.response = new ArrayBuffer(5);
  other.onloadend();
  expect(await slow).toBe(other.response);
  // Counted from the last piece, the first tick only resets the silence and 20 more abort the
  // request, at 21 seconds. The second request lasts another 20, so the failure comes at 41
  // seconds.
  await vi.advanceTimersByTimeAsync(39_000);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(failed.mock.calls).toEqual([["silent doesn't come."]]);
});

test.each([
  { answers: [0, 200], seen: 'whole' },
  { answers: [0, 0], seen: 'Error: file answered 0.' },
  { answers: [404], seen: 'Error: file answered 404.' },
])('a file that got $answers', async ({ answers, seen }) => {
  const before = Request.all.length;
  const file = fetchFile({ url: 'file' }).then(() => 'whole', String);
  for (const status of answers) {
    // A status of 0 sends the second request within `onloadend`, so the newest is the next to
    // answer.
    const request = Request.all.at(-1)!;
    Object.assign(request, { status, response: new ArrayBuffer(1) });
    request.onloadend();
  }
  expect([await file, Request.all.length - before]).toEqual([seen, answers.length]);
});
