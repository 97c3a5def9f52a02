import { franjaEscrita } from '@/shared/format/horas';
import { msDeFecha } from '@/shared/format/timestamp';

import type { SesionCurso } from '../services/agenda';

const TIPO_CURSO_A = 13;
export const COLOR_CURSO_A = '#aeff00';

/** What tells a session's course; a route's parameters give as much. */
export interface CursoDeSesion {
  cursoTipoId?: number | string | null;
  cursoNombre?: string | null;
  cursoCodigo?: string | null;
  cursoColor?: string | null;
}

/** By its type, or without one by its name ("Curso A …") or its code ("A1"). */
export function esCursoA({ cursoTipoId, cursoNombre, cursoCodigo }: CursoDeSesion): boolean {
  if (cursoTipoId !== null && cursoTipoId !== undefined) return Number(cursoTipoId) === TIPO_CURSO_A;
  return /^\s*curso\s*a\b/i.test(cursoNombre ?? '') || /^\s*a\s*\d/i.test(cursoCodigo ?? '');
}

/** By its type alone. */
export const esSesionDeCursoA = ({ cursoTipoId }: CursoDeSesion) => cursoTipoId === TIPO_CURSO_A;

export const colorSesion = (sesion: CursoDeSesion) =>
  sesion.cursoColor ?? (esCursoA(sesion) ? COLOR_CURSO_A : '#eef2ff');

export const colorIconoSesion = (sesion: CursoDeSesion) =>
  sesion.cursoColor ?? (esCursoA(sesion) ? COLOR_CURSO_A : '#6b7280');

/** The start in ms, to sort by; 0 when it can't be read. */
export const sesionInicioMs = (sesion: SesionCurso) => msDeFecha(sesion.inicio) || 0;

/** What the route "sesion-firma/[idSesion]" takes. */
export const paramsFirmaSesion = (sesion: SesionCurso) => ({
  idSesion: String(sesion.idSesion),
  cursoNombre: sesion.cursoNombre,
  franja: franjaEscrita(sesion),
  fecha: sesion.fecha,
  cursoTipoId: String(sesion.cursoTipoId ?? ''),
  cursoColor: sesion.cursoColor ?? '',
  firmada: sesion.firmada ? '1' : '0',
});

interface FirmaDeSesion {
  idSesion: number;
  /** The instructor's when left out. */
  tipo?: 'profesor' | 'alumno' | null;
  inscripcionId?: number | null;
}

/** A session has one signature of its instructor and one of each student. */
export function mismaFirma(a: FirmaDeSesion, b: FirmaDeSesion): boolean {
  const tipo = a.tipo ?? 'profesor';
  if (a.idSesion !== b.idSesion || tipo !== (b.tipo ?? 'profesor')) return false;
  return tipo === 'profesor' || a.inscripcionId === b.inscripcionId;
}
