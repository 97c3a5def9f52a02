import type { Lectura } from '../modelo';
import { gasto } from './contable';

/** What the first uploads turn out to be: an invoice of the school's garage, and one addressed to its instructor. */
export const lecturas = (hoy: string): Lectura[] => [
  {
    numero: 'T-1004',
    fecha: hoy,
    proveedor: 'Talleres Arga, S.L.',
    nif: 'B31558109',
    lineas: [gasto('Pastillas de freno', 120_00, '6220000')],
  },
  {
    numero: 'L-131',
    fecha: hoy,
    proveedor: 'Asesoría Lacunza',
    nif: '33419075Y',
    lineas: [gasto('Asesoría fiscal', 100_00, '6230000', 15)],
    para: 'VEGA',
  },
];
