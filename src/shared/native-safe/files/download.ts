import { failed } from '../failed';
import type { Download, DownloadOptions } from './types';

/** A large file may take minutes on a bad line: only silence ends it. */
const SILENCE_MS = 30_000;

function headersOf(xhr: XMLHttpRequest) {
  const lines = (xhr.getAllResponseHeaders() ?? '').matchAll(/^([^:\r\n]+):(.*)$/gm);
  return Object.fromEntries([...lines].map(([, name, value]) => [name!.toLowerCase(), value!.trim()]));
}

/**
 * Null without a complete answer. XMLHttpRequest, because the phone's other ways fall short: the file system's download
 * tells no status, its older one never ends on Android when the line breaks, and `fetch` may give half a body as whole.
 */
function get(url: string, { headers = {}, signal }: DownloadOptions) {
  return new Promise<XMLHttpRequest | null>((resolve) => {
    if (signal?.aborted) return resolve(null);
    const xhr = new XMLHttpRequest();
    let silence: ReturnType<typeof setTimeout> | undefined;
    function end(answer: XMLHttpRequest | null) {
      clearTimeout(silence);
      signal?.removeEventListener('abort', giveUp);
      resolve(answer);
    }
    function giveUp() {
      xhr.abort();
      end(null);
    }
    function heard() {
      clearTimeout(silence);
      silence = setTimeout(giveUp, SILENCE_MS);
    }
    xhr.open('GET', url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.withCredentials = false;
    xhr.responseType = 'arraybuffer';
    xhr.onprogress = heard;
    xhr.onload = () => end(xhr);
    xhr.onerror = xhr.ontimeout = () => end(null);
    signal?.addEventListener('abort', giveUp);
    heard();
    xhr.send();
  });
}

/** What phone and browser share of `files.download`. `keep` writes the file and gives its address. */
export async function download(
  url: string,
  options: DownloadOptions,
  keep: (bytes: Uint8Array<ArrayBuffer>, type?: string) => string | Promise<string>,
): Promise<Download> {
  try {
    const answer = await get(url, options);
    if (options.signal?.aborted) return { status: 'cancelled' };
    if (!answer) return { status: 'no-answer' };
    const headers = headersOf(answer);
    const bytes = new Uint8Array((answer.response as ArrayBuffer | null) ?? new ArrayBuffer(0));
    if (answer.status !== 200)
      return { status: 'refused', httpStatus: answer.status, headers, text: new TextDecoder().decode(bytes) };
    return { status: 'done', uri: await keep(bytes, headers['content-type']), headers };
  } catch (error) {
    return failed(error);
  }
}
