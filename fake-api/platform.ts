import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import type { Area, Context } from './area';
import { areas } from './areas';
import {
  type Answer,
  type Call,
  findRoute,
  matches,
  type Method,
  type On,
  readAll,
  readBody,
  refuse,
  type Route,
  send,
  type Session,
} from './http';
import type { FormPart } from './multipart';
import { Sessions } from './sessions';
import { SWITCHES, turnSwitch } from './switches';

export interface SentRequest {
  method: Method;
  /** Below "/api", without the query. */
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: any;
  form: FormPart[];
  /** What was answered; 0 when the connection was dropped. */
  status: number;
}

interface Fault {
  method?: Method;
  /** Below "/api", with ":" before what may be anything: "/mobile/clases/:id". */
  path: string | RegExp;
  /** How many requests it befalls; all of them when left out. */
  times?: number;
  /** Given in place of the platform's own answer. */
  answer?: Answer;
  /** Milliseconds before anything else happens. */
  wait?: number;
  /** Nothing happens before this has settled. */
  until?: Promise<void>;
  /** "request": nothing is done and nobody answers. "answer": the write is stored and its answer is lost. */
  drop?: 'request' | 'answer';
}

const NOBODY: Session = { userId: 0, identidadId: null };

/** So many requests are remembered: `npm start` may run for days. */
const MEMORY = 1000;

export class Platform {
  readonly requests: SentRequest[] = [];
  readonly sessions: Sessions;
  private routes: Route[] = [];
  private data = new Map<Area<any>, unknown>();
  private faults: Fault[] = [];
  private unreachable = false;
  /** Grows with each `reset`: what a request before it still wanted is of no interest after it. */
  private age = 0;
  now: () => Date;
  private readonly server = createServer((request, response) => {
    this.answer(request, response).catch(() => request.socket.destroy());
  });

  constructor(private readonly clock: () => Date = () => new Date()) {
    this.now = clock;
    this.sessions = new Sessions(() => this.now());
    this.reset();
  }

  /** Back to the demo data, with no faults, no sessions and no memory of requests. They lie around the clock's day. */
  reset(clock = this.clock) {
    this.age += 1;
    this.now = clock;
    this.requests.length = 0;
    this.faults = [];
    this.unreachable = false;
    this.routes = [];
    this.sessions.clear();
    const on: On = (method, pattern, handler, { open = false } = {}) =>
      void this.routes.push({ method, segments: pattern.split('/'), handler, open });
    const context: Context = { now: () => this.now(), sessions: this.sessions, of: (area) => this.of(area) };
    this.data = new Map();
    for (const area of areas) this.data.set(area, area(on, context));
  }

  /** The demo data of an area, to read or to prepare before a step. */
  of<Data>(area: Area<Data>): Data {
    return this.data.get(area) as Data;
  }

  /** The requests of one kind that arrived so far, oldest first. */
  sent(method: Method, path: string | RegExp) {
    return this.requests.filter((request) => request.method === method && matches(path, request.path));
  }

  /** The requests so far for which there is no route. */
  unknown() {
    return this.requests.filter(({ method, path }) => !findRoute(this.routes, method, path));
  }

  fault(fault: Fault) {
    this.faults.push({ ...fault });
  }

  /** A silent line, for as long as a journey needs it: these requests are answered after `release`. */
  hold(method: Method, path: string | RegExp, answer?: Answer) {
    let release = () => {};
    this.fault({ method, path, answer, until: new Promise((resolve) => (release = resolve)) });
    return { release };
  }

  heal() {
    this.faults = [];
  }

  /** No coverage: every connection is dropped until `reach(true)`. */
  reach(reachable: boolean) {
    this.unreachable = !reachable;
  }

  get origin() {
    return `http://localhost:${(this.server.address() as AddressInfo).port}`;
  }

  async listen(port = 0) {
    await new Promise<void>((resolve, reject) => {
      this.server.once('error', reject);
      this.server.listen(port, resolve);
    });
    return this;
  }

  async close() {
    this.server.closeAllConnections();
    await new Promise((resolve) => this.server.close(resolve));
  }

  private takeFault(method: string, path: string) {
    const fault = this.faults.find((one) => (one.method ?? method) === method && matches(one.path, path));
    if (fault?.times !== undefined && --fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1);
    return fault;
  }

  private async answer(request: IncomingMessage, response: ServerResponse) {
    const url = new URL(`http://platform${request.url}`);
    const bytes = await readAll(request);
    if (url.pathname.startsWith(SWITCHES))
      return send(response, turnSwitch(this, request.method, url, bytes));
    if (this.unreachable) return void request.socket.destroy();
    if (request.method === 'OPTIONS') return send(response, { status: 204 });

    const content = readBody(bytes, request.headers['content-type']);
    const sent: SentRequest = {
      method: request.method as Method,
      path: url.pathname.replace(/^\/api(?=\/)/, ''),
      query: Object.fromEntries(url.searchParams),
      headers: request.headers as Record<string, string>,
      body: content?.body,
      form: content?.form ?? [],
      status: 0,
    };
    this.requests.push(sent);
    if (this.requests.length > MEMORY) this.requests.shift();

    const age = this.age;
    const fault = this.takeFault(sent.method, sent.path);
    if (fault?.wait) await new Promise((resolve) => setTimeout(resolve, fault.wait));
    if (fault?.until) await fault.until;
    if (fault?.drop === 'request' || age !== this.age) return void request.socket.destroy();
    const answer =
      fault?.answer ??
      (content ? await this.handle(sent) : refuse(400, 'cuerpo_invalido', { path: sent.path }));
    // The network may have gone while the platform was at work: the write is stored, its answer lost.
    if (fault?.drop === 'answer' || this.unreachable) return void request.socket.destroy();
    sent.status = answer.status;
    send(response, answer);
  }

  private async handle(sent: SentRequest): Promise<Answer> {
    try {
      const found = findRoute(this.routes, sent.method, sent.path);
      if (!found) return refuse(404, 'ruta_desconocida', { path: sent.path });
      const session = this.sessions.of(sent.headers.authorization);
      if (!session && !found.route.open) return refuse(401, 'no_autorizado');
      const call: Call = { ...sent, params: found.params, session: session ?? NOBODY };
      return await found.route.handler(call);
    } catch (error) {
      if (error instanceof URIError) return refuse(400, 'ruta_invalida', { path: sent.path });
      console.error(`${sent.method} ${sent.path}`, error);
      return refuse(500, 'error_interno');
    }
  }
}
