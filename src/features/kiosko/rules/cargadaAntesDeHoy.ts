import { isoDe } from '@/shared/format/calendario';

/** Whether the tablet's midnight lies between a load and now, both in ms. */
export const cargadaAntesDeHoy = (cargadaEn: number, ahora: number) =>
  isoDe(new Date(cargadaEn)) < isoDe(new Date(ahora));
