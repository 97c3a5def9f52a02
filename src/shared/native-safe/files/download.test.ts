/*
 * Drives download through a fake XMLHttpRequest and fake timers, without a network. Each test
 * starts a download, makes something happen to the latest request, and then looks at the result
 * and at whether `keep` was called.
 */
import { download } from './download';

class Line {
  static last: Line;
  sent: Record<string, string> = {};
  status = 0;
  response: ArrayBuffer | null = null;
  onload = () => {};
  onerror = () => {};
  onprogress = () => {};
  /**
   * download makes its own request, so opening it is the moment at which the test gets hold of it.
   */
  open = () => (Line.last = this);
  send = () => {};
  abort = () => {};
  setRequestHeader = (name: string, value: string) => (this.sent[name] = value);
  getAllResponseHeaders = () => 'Content-Type: application/pdf\r\nX-Contrato-Huecos: precio, km\r\n';
  /**
   * Status and body are set before onload, because download reads both from the request once that
   * has fired.
   */
  answer(status: number, text: string) {
    this.status = status;
    this.response = new TextEncoder().encode(text).buffer;
    this.onload();
  }
}

const headers = { 'content-type': 'application/pdf', 'x-contrato-huecos': 'precio, km' };
const keep = jest.fn(() => 'file:///papeles/7.pdf');

beforeEach(() => {
  jest.useFakeTimers();
  keep.mockClear();
  Object.assign(globalThis, { XMLHttpRequest: Line });
});

test('a slow file that keeps coming is kept, and only the given headers went out', async () => {
  const result = download('/papel', { headers: { Authorization: 'Bearer t' } }, keep);
  // Together the waits make 58 seconds, beyond the limit of 30, but the progress between them
  // starts the count again.
  jest.advanceTimersByTime(29_000);
  Line.last.onprogress();
  jest.advanceTimersByTime(29_000);
  Line.last.answer(200, '%PDF');
  expect(await result).toEqual({ status: 'done', uri: 'file:///papeles/7.pdf', headers });
  expect(Line.last.sent).toEqual({ Authorization: 'Bearer t' });
});

test.each<[string, (stop: AbortController) => void, object]>([
  [
    'a refusal',
    () => Line.last.answer(409, '{"error":"sin_año"}'),
    { status: 'refused', httpStatus: 409, headers, text: '{"error":"sin_año"}' },
  ],
  ['a part of the file', () => Line.last.answer(206, '%P'), { status: 'refused', httpStatus: 206 }],
  ['a broken line', () => Line.last.onerror(), { status: 'no-answer' }],
  ['a silent line', () => jest.advanceTimersByTime(30_000), { status: 'no-answer' }],
  [
    'an answer that is no longer wanted',
    (stop) => {
      // The complete answer settles the request first, yet download resumes only after this
      // function has returned, and by then finds the signal aborted.
      Line.last.answer(200, '%PDF');
      stop.abort();
    },
    { status: 'cancelled' },
  ],
])('%s writes nothing', async (_, happen, expected) => {
  const stop = new AbortController();
  // The request is opened before download first waits, so Line.last is already this one when
  // `happen` runs.
  const result = download('/papel', { signal: stop.signal }, keep);
  happen(stop);
  expect(await result).toMatchObject(expected);
  expect(keep).not.toHaveBeenCalled();
});
