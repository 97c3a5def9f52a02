import { create } from 'zustand';

import { ownership } from '@/shared/offline/ownership';
import { queueStore } from '@/shared/offline/queueStore';

import { Captura } from './rules/captura/captura';

/** The captures of every identity that wait on this device, oldest first. They outlive a logout. */
export const capturasGuardadas = queueStore('finance-capturas', 'capturas', Captura);

export const useCapturasStore = capturasGuardadas.store;

export const { atWork: esDeQuienTrabaja } = ownership('identity');

export const useSubiendoId = create<string | null>(() => null);

export const capturaDe = (id: string) => useCapturasStore.getState().capturas.find((una) => una.id === id);

/** Null takes it out. One that is not in the queue changes nothing. */
export const cambiarCaptura = (id: string, cambio: (captura: Captura) => Captura | null) =>
  useCapturasStore.setState(({ capturas }) => ({
    capturas: capturas.flatMap((una) => (una.id === id ? (cambio(una) ?? []) : una)),
  }));
