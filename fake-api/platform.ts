import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { areas } from './areas';
import {
  type Answer,
  type Call,
  findRoute,
  type Method,
  type On,
  readBody,
  refuse,
  type Route,
  send,
  type Session,
} from './http';
import type { FormPart } from './multipart';
import { Sessions } from './sessions';

/** What an area may use of the platform around it. */
export interface Context {
  /** The platform's clock; journeys set it. */
  now: () => Date;
  sessions: Sessions;
  /** The web origin on which this platform answers. */
  origin: () => string;
}

/** One area of the platform: it makes its demo data, adds its routes, and gives its data to whoever wants to look. */
export type Area<Data = unknown> = (on: On, context: Context) => Data;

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

export interface Fault {
  method?: Method;
  path: string | RegExp;
  /** How many requests it befalls; all of them when left out. */
  times?: number;
  /** Given in place of the platform's own answer. */
  answer?: Answer;
  /** Milliseconds before anything else happens. */
  wait?: number;
  /** "request": nothing is done and nobody answers. "answer": the write is stored and its answer is lost. */
  drop?: 'request' | 'answer';
}

const NOBODY: Session = { userId: 0, identidadId: null };

export class Platform {
  readonly requests: SentRequest[] = [];
  readonly sessions: Sessions;
  private routes: Route[] = [];
  private data = new Map<Area<any>, unknown>();
  private faults: Fault[] = [];
  private unreachable = false;
  private readonly server = createServer((request, response) => void this.answer(request, response));

  constructor(public now: () => Date = () => new Date()) {
    this.sessions = new Sessions(() => this.now());
    this.reset();
  }

  /** Back to the demo data, with no faults, no sessions and no memory of requests. */
  reset() {
    this.requests.length = 0;
    this.faults = [];
    this.unreachable = false;
    this.routes = [];
    this.sessions.clear();
    const on: On = (method, pattern, handler, { open = false } = {}) =>
      void this.routes.push({ method, segments: pattern.split('/'), handler, open });
    const context: Context = { now: () => this.now(), sessions: this.sessions, origin: () => this.origin };
    this.data = new Map(areas.map((area) => [area, area(on, context)]));
  }

  /** The demo data of an area, to read or to prepare before a step. */
  of<Data>(area: Area<Data>): Data {
    return this.data.get(area) as Data;
  }

  /** The requests of one kind that arrived so far, oldest first. */
  sent(method: Method, path: string | RegExp) {
    return this.requests.filter((request) => request.method === method && matches(path, request.path));
  }

  fault(fault: Fault) {
    this.faults.push({ ...fault });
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
    if (this.unreachable) return void request.socket.destroy();
    if (request.method === 'OPTIONS') return send(response, { status: 204 });
    const url = new URL(request.url ?? '/', 'http://platform');
    const path = url.pathname.replace(/^\/api(?=\/)/, '');
    const method = request.method as Method;
    const content = await readBody(request);
    const sent: SentRequest = {
      method,
      path,
      query: Object.fromEntries(url.searchParams),
      headers: request.headers as Record<string, string>,
      body: content?.body,
      form: content?.form ?? [],
      status: 0,
    };
    this.requests.push(sent);

    const fault = this.takeFault(method, path);
    if (fault?.wait) await new Promise((resolve) => setTimeout(resolve, fault.wait));
    if (fault?.drop === 'request') return void request.socket.destroy();
    const answer =
      fault?.answer ?? (content ? await this.handle(sent) : refuse(400, 'cuerpo_invalido', { path }));
    if (fault?.drop === 'answer') return void request.socket.destroy();
    sent.status = answer.status;
    send(response, answer);
  }

  private async handle(sent: SentRequest): Promise<Answer> {
    const found = findRoute(this.routes, sent.method, sent.path);
    if (!found) return refuse(404, 'ruta_desconocida', { path: sent.path });
    const session = this.sessions.of(sent.headers.authorization);
    if (!session && !found.route.open) return refuse(401, 'no_autorizado');
    const call: Call = { ...sent, params: found.params, session: session ?? NOBODY };
    try {
      return await found.route.handler(call);
    } catch (error) {
      console.error(`${sent.method} ${sent.path}`, error);
      return refuse(500, 'error_interno');
    }
  }
}

const matches = (wanted: string | RegExp, path: string) =>
  typeof wanted === 'string' ? wanted === path : wanted.test(path);
