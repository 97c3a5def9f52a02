import type { BorradorTramite, DatosTramite, EstadoPaso, PasoCaptura } from '../types';
import { PASOS_CAPTURA, PASOS_CONDICIONALES } from './pasos';

/** The device holds one draft of a new procedure, and one for each existing procedure. */
export const claveBorrador = (tramiteId?: number | null) =>
  typeof tramiteId === 'number' ? `tramite-${tramiteId}` : 'nuevo';

interface Apertura {
  tramiteId: number | null;
  /** Null for a new procedure. */
  pasosPendientes: readonly string[] | null;
  nfcDisponible: boolean;
}

export function crearBorradorInicial(
  { tramiteId, pasosPendientes, nfcDisponible }: Apertura,
  ahora: number,
): BorradorTramite {
  function estadoDe(paso: PasoCaptura): EstadoPaso {
    const esChip = paso.startsWith('nfc_');
    // A new capture takes identities from the party steps, whose registration reads documents itself.
    if (!pasosPendientes) return esChip || PASOS_CONDICIONALES.includes(paso) ? 'saltado' : 'pendiente';
    if (!pasosPendientes.includes(paso)) return 'hecho';
    return esChip && !nfcDisponible ? 'saltado' : 'pendiente';
  }
  const estados = Object.fromEntries(PASOS_CAPTURA.map((paso) => [paso, estadoDe(paso)]));

  return {
    clave: claveBorrador(tramiteId),
    tramiteId,
    orden: PASOS_CAPTURA.filter((paso) => estados[paso] === 'pendiente'),
    pasoActual: 0,
    estados: estados as BorradorTramite['estados'],
    comprador: {},
    vendedor: {},
    documentos: [],
    contratoAccion: null,
    firmaRoles: [],
    guardado: { estado: 'borrador', intentos: 0 },
    actualizadoEn: ahora,
  };
}

export function datosDe(borrador: DatosTramite): DatosTramite {
  const { comprador, vendedor, matricula, marca, bastidor, kilometros, precio, notas } = borrador;
  return { comprador, vendedor, matricula, marca, bastidor, kilometros, precio, notas };
}

/** At any depth. A number is never empty. */
export const estaVacio = (valor: unknown): boolean =>
  typeof valor === 'object' && valor !== null ? Object.values(valor).every(estaVacio) : (valor ?? '') === '';

/** Whether anything would be lost with the draft. */
export const borradorConAvance = (borrador: BorradorTramite) =>
  borrador.pasoActual > 0 ||
  borrador.orden.some((paso) => borrador.estados[paso] === 'hecho') ||
  borrador.documentos.length > 0 ||
  borrador.firmaRoles.length > 0 ||
  borrador.contratoAccion !== null ||
  borrador.guardado.estado !== 'borrador' ||
  borrador.guardado.intentos > 0 ||
  !estaVacio(datosDe(borrador));
