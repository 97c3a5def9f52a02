/*
 * Defines the empty draft and the rules that recognise, name and describe an enrolment left
 * halfway. `descripcionAltaPendiente` relies on the same test and name as the question asked on
 * entry, so the two agree on what is pending.
 */
import type { BorradorAlta, PasoAlta } from '../types';

export const BORRADOR_VACIO: BorradorAlta = {
  paso: 'persona',
  personaId: null,
  personaNombre: null,
  documento: null,
  datos: null,
  servicio: null,
  centroId: null,
  centroNombre: null,
  permisoId: null,
  permisoNombre: null,
  captadorCentroId: null,
  matriculaId: null,
  contactoId: null,
  firmasPendientes: false,
};

const FALTA: Record<PasoAlta, string> = {
  persona: 'la persona',
  servicio: 'el servicio y el centro',
  permiso: 'el permiso',
  captador: 'quién lo trajo',
  resumen: 'el resumen',
  firma: 'las firmas',
};

/**
 * A draft back at "persona" does not count, even if it still holds a `personaId`.
 */
export const hayAltaAMedias = ({ personaId, paso }: BorradorAlta) => personaId !== null && paso !== 'persona';

/**
 * An empty name falls back as well as a null one.
 */
export const nombreDelAlta = ({ personaNombre }: BorradorAlta) => personaNombre || 'una persona';

export function descripcionAltaPendiente(borrador: BorradorAlta) {
  if (!hayAltaAMedias(borrador)) return null;
  const { matriculaId, paso, firmasPendientes } = borrador;
  const nombre = nombreDelAlta(borrador);
  // An enrolment that exists but has no signatures pending, at any step but "firma", is still
  // described by its missing step.
  return matriculaId !== null && (paso === 'firma' || firmasPendientes)
    ? { titulo: `Matrícula de ${nombre}`, detalle: 'Quedan firmas por hacer' }
    : { titulo: `Alta de ${nombre}`, detalle: `A medias: falta ${FALTA[paso]}` };
}
