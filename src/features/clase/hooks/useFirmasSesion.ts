/*
 * Takes signatures for a course session, hands them over for delivery and tells what became of
 * each. onSignature sends the drawing for the chosen student or the instructor, then passes the
 * outcome to the matching handler: a student's success goes back to the instructor's pad, the
 * instructor's ends the visit through salir. A signature that could not be stored stops before
 * either handler.
 */
import { useState } from 'react';

import { invalidarAgenda } from '@/features/agenda';
import { hayConexion } from '@/shared/offline/hayConexion';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';
import { showToast } from '@/shared/ui/feedback/showToast';

import { dicho } from '../rules/fallos';
import { entregarFirmaSesion } from '../jobs/firmas/colaSesiones';
import type { Entrega } from '../jobs/firmas/entregarFirma';
import { type AlumnoSesion, type FirmaGuardada, impartidaPorOtro } from '../services/firmas/sesiones';

async function avisarEnCola() {
  showToast(
    (await hayConexion())
      ? 'Firma guardada — se reintentará automáticamente'
      : 'Sin conexión — la firma se enviará al recuperar red',
  );
}

/**
 * The outcomes the two handlers can get: onSignature deals with 'sin-guardar' before calling them.
 */
type Tratada = Exclude<Entrega<FirmaGuardada>, { tipo: 'sin-guardar' }>;

/** The signatures of one visit to a course session: the chosen student's, or with none chosen the instructor's. */
export function useFirmasSesion(sesion: { idSesion: number; cursoNombre?: string }, salir: () => void) {
  const [elegido, setElegido] = useState<AlumnoSesion | null>(null);
  /** Enrolments that were signed or queued during this visit. */
  const [firmados, setFirmados] = useState<number[]>([]);
  const [profesorFirmo, setProfesorFirmo] = useState(false);
  const [enviando, setEnviando] = useState(false);
  /** Counts the sends after which a fresh pad is due. */
  const [ronda, setRonda] = useState(0);

  function onFirmaAlumno({ id_inscripcion, nombre }: AlumnoSesion, entrega: Tratada) {
    // A refused student stays chosen and is not listed as signed, so they can sign again on the
    // fresh pad.
    if (entrega.tipo === 'rechazada')
      return showToast(dicho(entrega.error, 'mensaje') ?? 'No se pudo registrar la firma del alumno');
    setFirmados((antes) => [...antes, id_inscripcion]);
    setElegido(null);
    if (entrega.tipo === 'en-cola') return void avisarEnCola();
    // Just the first word of the name is shown: 'Ana María' gives 'Ana'.
    const [pila] = nombre.split(' ');
    const { yaFirmada, aviso } = entrega.respuesta ?? {};
    showToast(yaFirmada ? `${pila} ya había firmado` : `Firma de ${pila} guardada ✓`);
    if (aviso) showToast(aviso);
  }

  // A queued signature leaves the screen without setting profesorFirmo, which is set only once the
  // signature was sent.
  function onFirmaProfesor(entrega: Tratada) {
    if (entrega.tipo === 'en-cola') void avisarEnCola();
    else if (entrega.tipo === 'enviada') {
      showToast(entrega.respuesta?.yaFirmada ? 'La sesión ya estaba firmada' : 'Sesión firmada ✓');
      setProfesorFirmo(true);
    } else {
      const mensaje = dicho(entrega.error, 'mensaje');
      // An ordinary refusal keeps the instructor here to try again. When impartidaPorOtro holds
      // there is nothing left to sign, so the agenda is invalidated and the screen is left.
      if (!impartidaPorOtro(entrega.error)) return showToast(mensaje ?? 'No se pudo firmar la sesión');
      showToast(mensaje ?? 'Esta sesión la firmó otro profesor — tu firma NO se ha registrado');
      invalidarAgenda();
    }
    salir();
  }

  async function onSignature(firma: string) {
    if (enviando) return;
    setEnviando(true);
    const entrega = await entregarFirmaSesion(sesion, elegido, firma);
    setEnviando(false);
    // Only the pad still holds that signature.
    if (entrega.tipo === 'sin-guardar') return showToast(NO_SE_PUDO_GUARDAR, 'error', 'Error');
    setRonda((antes) => antes + 1);
    // elegido is the student of the render in which the pad was signed, so a choice made while
    // sending does not change whose result this is.
    if (elegido) onFirmaAlumno(elegido, entrega);
    else onFirmaProfesor(entrega);
  }

  const elegir = (alumno: AlumnoSesion) =>
    setElegido(alumno.id_inscripcion === elegido?.id_inscripcion ? null : alumno);

  return { elegido, firmados, profesorFirmo, enviando, ronda, elegir, onSignature };
}
