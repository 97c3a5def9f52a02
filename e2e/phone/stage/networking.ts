import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import http from 'node:http';

type Header = [name: string, value: string];

interface Part {
  headers: Header[] | Record<string, string>;
  string?: string;
  uri?: string;
}

interface Body {
  string?: string;
  base64?: string;
  formData?: Part[];
}

interface Query {
  method: string;
  url: string;
  headers: Header[] | Record<string, string>;
  data?: Body;
  responseType: string;
}

type AndroidQuery = [
  method: string,
  url: string,
  id: number,
  headers: Header[],
  data: Body,
  responseType: string,
];

const pairs = (headers: Query['headers']) => (Array.isArray(headers) ? headers : Object.entries(headers));

function bodyOf({ string, base64, formData }: Body = {}): [bytes?: Buffer, type?: string] {
  if (string !== undefined) return [Buffer.from(string)];
  if (base64 !== undefined) return [Buffer.from(base64, 'base64')];
  if (!formData) return [];
  const edge = `edge-${randomUUID()}`;
  const parts = formData.flatMap(({ headers, string: text = '', uri }) => [
    Buffer.from(
      `--${edge}\r\n${pairs(headers)
        .map((header) => `${header.join(': ')}\r\n`)
        .join('')}\r\n`,
    ),
    uri ? readFileSync(new URL(uri)) : Buffer.from(text),
    Buffer.from('\r\n'),
  ]);
  return [Buffer.concat([...parts, Buffer.from(`--${edge}--\r\n`)]), `multipart/form-data; boundary=${edge}`];
}

/** React Native's module for requests. `tell` sends an event to the script. */
export function networking(tell: (event: string, body: unknown) => void) {
  const requests = new Map<number, http.ClientRequest>();

  function send(id: number, { method, url, headers, data, responseType }: Query) {
    const failed = (error: unknown) =>
      tell('didCompleteNetworkResponse', [id, (error as Error).message || 'No answer', false]);
    const [body, type] = bodyOf(data);
    const request = http.request(url, {
      method,
      headers: {
        ...Object.fromEntries(pairs(headers)),
        ...(type && { 'content-type': type }),
        ...(body && { 'content-length': body.length }),
      },
    });
    requests.set(id, request);
    request.once('error', failed);
    request.once('response', async (response) => {
      try {
        const received = Object.entries(response.headers).map(([name, value]) => [name, String(value)]);
        tell('didReceiveNetworkResponse', [id, response.statusCode, Object.fromEntries(received), url]);
        const answer = Buffer.concat(await response.toArray());
        const text = answer.toString(responseType === 'base64' ? 'base64' : 'utf8');
        if (text) tell('didReceiveNetworkData', [id, text]);
        tell('didCompleteNetworkResponse', [id, null, false]);
      } catch (error) {
        failed(error);
      }
    });
    request.end(body);
  }

  return {
    /** Android gives each argument by itself, an iPhone one query and a callback for the request's number. */
    sendRequest(...given: AndroidQuery | [Query, (id: number) => void]) {
      if (given.length === 2) {
        const [query, numbered] = given;
        const id = requests.size + 1;
        numbered(id);
        return send(id, query);
      }
      const [method, url, id, headers, data, responseType] = given;
      send(id, { method, url, headers, data, responseType });
    },
    abortRequest: (id: number) => void requests.get(id)?.destroy(),
    clearCookies: (give: (cleared: boolean) => void) => give(false),
  };
}
