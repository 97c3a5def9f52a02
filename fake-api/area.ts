import type { On } from './http';
import type { Sessions } from './sessions';

/** What an area may use of the platform around it. */
export interface Context {
  /** The platform's clock; journeys set it. */
  now: () => Date;
  sessions: Sessions;
  /** The data of another area. While an area is being made, only those before it in `areas` stand. */
  of: <Data>(area: Area<Data>) => Data;
}

/** One area of the platform: it makes its demo data, adds its routes, and gives its data to whoever wants to look. */
export type Area<Data = unknown> = (on: On, context: Context) => Data;
