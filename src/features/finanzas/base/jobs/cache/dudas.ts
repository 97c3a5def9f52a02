import * as v from 'valibot';
import { create } from 'zustand';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

/**
 * By company and document, what was pending when a payment left whose answer has not come. It is kept on the device,
 * since the stored answers bring that same amount back after a restart.
 */
export const useDudas = create<{ pendientes: Record<string, number> }>(() => ({ pendientes: {} }));

export const dudasGuardadas = persisted(useDudas, {
  name: 'finance-dudas',
  storage: createMmkvStorage(),
  fields: { pendientes: v.record(v.string(), v.number()) },
});

export const anotarDuda = (clave: string, pendiente: number) =>
  useDudas.setState(({ pendientes }) => ({ pendientes: { ...pendientes, [clave]: pendiente } }));

export const olvidarDuda = (clave: string) =>
  useDudas.setState(({ pendientes }) => ({
    pendientes: Object.fromEntries(Object.entries(pendientes).filter(([otra]) => otra !== clave)),
  }));
