import { Phone } from '../../../src/shared/native-safe/nfc-manager/phone.e2e';
import type { Stage } from './stage';

type Answer = (error: string | null, result?: unknown, sw1?: number, sw2?: number) => void;

/** The module of the library that reads cards: the journeys' virtual card answers it. */
export function nfcManager({ device }: Stage) {
  const reader = new Phone(() => ({ supported: true, enabled: true, card: device.card, latency: 0 }), 0);

  /** The last argument of each function is where its result goes. */
  const answering =
    (work: (...given: any[]) => unknown) =>
    async (...given: unknown[]) => {
      const answer = given.pop() as Answer;
      try {
        answer(null, await work(...given));
      } catch (error) {
        answer((error as Error).message);
      }
    };

  const silent = () => ({ remove() {} });

  return {
    ...{ onDiscoverTag: silent, onDiscoverBackgroundTag: silent },
    ...{ onStateChanged: silent, onSessionClosed: silent },
    start: answering(() => {}),
    isSupported: answering(reader.isSupported),
    isEnabled: answering(reader.isEnabled),
    hasTagEventRegistration: answering(() => false),
    registerTagEvent: answering(() => {}),
    unregisterTagEvent: answering(() => {}),
    requestTechnology: answering(async ([technology]: string[]) => {
      await reader.requestIsoDep();
      return technology;
    }),
    cancelTechnologyRequest: answering(() => reader.cancelTechnologyRequest()),
    getTag: answering(async () => ((await reader.hasTag()) ? { id: '01' } : null)),
    setTimeout: answering(() => {}),
    transceive: answering((command: number[]) => reader.transceive(command)),
    /** An iPhone gives the status word by itself. */
    async sendCommandAPDUBytes(command: number[], answer: Answer) {
      try {
        const all = await reader.transceive(command);
        answer(null, all.slice(0, -2), ...(all.slice(-2) as [number, number]));
      } catch (error) {
        answer((error as Error).message);
      }
    },
  };
}
