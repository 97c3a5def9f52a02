import * as v from 'valibot';

import { type Answer, ok, refuse } from './http';
import type { Platform, SentRequest } from './platform';

/**
 * What a developer may turn while `npm start` runs, to see the app in bad weather:
 *
 *     curl localhost:4010/_switches/requests            what the platform was sent, oldest first
 *     curl localhost:4010/_switches/faults -d '{"path": "/mobile/clases/:id", "answer": {"status": 500}}'
 *     curl localhost:4010/_switches/faults -d '{"path": "/mobile/clases", "method": "POST", "drop": "answer"}'
 *     curl localhost:4010/_switches/faults -X DELETE     all is well again
 *     curl localhost:4010/_switches/reach -d false       no coverage, until it is sent true
 *     curl localhost:4010/_switches/reset -X POST        back to the demo data; everybody is signed out
 *
 * A fault may name `method`, `times`, `wait` (milliseconds), `answer` (`status`, `body`, `headers`) and `drop`:
 * "request" does nothing, "answer" stores the write and loses its answer.
 */
export const SWITCHES = '/_switches/';

const FAULT = v.strictObject({
  method: v.optional(v.picklist(['GET', 'POST', 'PUT', 'PATCH', 'DELETE'])),
  path: v.pipe(v.string(), v.startsWith('/')),
  times: v.optional(v.pipe(v.number(), v.integer(), v.minValue(1))),
  wait: v.optional(v.pipe(v.number(), v.minValue(0))),
  answer: v.optional(
    v.strictObject({
      status: v.pipe(v.number(), v.integer(), v.minValue(200), v.maxValue(599)),
      body: v.optional(v.unknown()),
      headers: v.optional(v.record(v.string(), v.string())),
    }),
  ),
  drop: v.optional(v.picklist(['request', 'answer'])),
});

const readable = ({ form, ...request }: SentRequest) => ({
  ...request,
  form: form.map(({ name, filename, type, bytes, text }) =>
    filename === undefined ? { name, text } : { name, filename, type, size: bytes.length },
  ),
});

export function turnSwitch(platform: Platform, method: string | undefined, url: URL, body: Buffer): Answer {
  try {
    const said = () => JSON.parse(body.toString('utf8')) as unknown;
    switch (`${method} ${url.pathname.slice(SWITCHES.length)}`) {
      case 'GET requests':
        return ok(platform.requests.map(readable));
      case 'POST faults':
        platform.fault(v.parse(FAULT, said()));
        return ok({ ok: true });
      case 'DELETE faults':
        platform.heal();
        return ok({ ok: true });
      case 'POST reach':
        platform.reach(v.parse(v.boolean(), said()));
        return ok({ ok: true });
      case 'POST reset':
        platform.reset();
        return ok({ ok: true });
      default:
        return refuse(404, 'no such switch');
    }
  } catch (error) {
    return refuse(400, error instanceof Error ? error.message : String(error));
  }
}
