/*
 * Builds two sample procedures in which the same two people swap the parts of buyer and seller. A
 * new array with new party objects comes from each call, because the constants are spread into
 * them, so edits to one procedure do not reach the other.
 */
import type { DemoTramite } from './modelo';

const EN_CADIZ = { cp: '11002', municipio: 'CÁDIZ', provincia: 'CÁDIZ' };
const TERESA = {
  persona_id: 606,
  nombre: 'TERESA',
  apellido1: 'MARÍN',
  apellido2: 'AGUILAR',
  nif: '44556677L',
};
/**
 * Procedure 57 takes its seller from these fields alone, without address or phone, so a link for
 * that party gets a warning instead of being recorded.
 */
const MANUEL = {
  persona_id: 604,
  nombre: 'MANUEL',
  apellido1: 'ORTIZ',
  apellido2: 'CABRERA',
  nif: '28765432E',
};

/** Procedures that the office began on the web: one lacks steps of the counter, the other only the office's own. */
export const demoTramites = (): DemoTramite[] => [
  {
    id: 57,
    gestion_id: 957,
    matricula: '5566JKL',
    marca: 'RENAULT CLIO',
    precio: 6200,
    contrato_en_papel: true,
    partes: {
      comprador: { ...TERESA, ...EN_CADIZ, calle: 'CALLE ANCHA 8', telefono: '656221408' },
      vendedor: { ...MANUEL },
    },
    documentos: [],
    enlaces: [],
    pasos: ['nfc_comprador', 'datos_vehiculo', 'contrato'],
    pendientes_oficina: [{ key: 'itp', etiqueta: 'Liquidar el ITP' }],
  },
  {
    id: 58,
    gestion_id: 958,
    matricula: '9021KDM',
    marca: 'TOYOTA YARIS',
    bastidor: 'VNKKD3D350A312645',
    kilometros: 64300,
    precio: 9800,
    partes: {
      comprador: { ...MANUEL, ...EN_CADIZ, calle: 'PLAZA DE MINA 3', telefono: '622418930' },
      vendedor: { ...TERESA, ...EN_CADIZ, calle: 'CALLE ANCHA 8', telefono: '656221408' },
    },
    documentos: [],
    enlaces: [],
    pasos: [],
    pendientes_oficina: [{ key: 'tasa', etiqueta: 'Pagar la tasa de la DGT' }],
  },
];
