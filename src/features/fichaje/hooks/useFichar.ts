import { useLayoutEffect, useRef } from 'react';

import { deduceTipoFichaje } from '@/features/asistencia';
import { unir } from '@/shared/format/texto';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { vibrate } from '@/shared/native-safe/vibration';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { PersonaFichaje } from '../rules/reconocer';
import type { ContenidoOverlay } from '../rules/resultado';
import type { AlumnoDelDia, DetalleFichaje, TipoFichaje } from '../types';
import { useResultado } from './useResultado';

const VIBRACION_MS = 200;

/** Where the phone's clock and the kiosk's differ. */
interface Reloj {
  /** The day's rows, with their marks as they are now. */
  alumnos: AlumnoDelDia[];
  /** For somebody who has both marks already. */
  completo: (alumno: AlumnoDelDia) => ContenidoOverlay;
  /** For an exit so soon after the entry that it may be a mistake. */
  preguntaSalida: (alumno: AlumnoDelDia, minutos: number) => Parameters<typeof confirmar>[0];
  /** Gives what is to be shown, or nothing when the clock takes no events now. Never rejects. */
  enviar: (
    alumno: AlumnoDelDia,
    tipo: TipoFichaje,
    detalle: DetalleFichaje,
  ) => Promise<ContenidoOverlay | null>;
}

/** From a face or a signature to the result on the screen. */
export function useFichar(reloj: Reloj) {
  const { resultado, mostrar } = useResultado();
  const estaDelante = useEstaDelante();
  // A sheet or a question may have stood open for long: what counts is the clock of the moment.
  const actual = useRef(reloj);
  useLayoutEffect(() => {
    actual.current = reloj;
  });

  function siguiente(fila: AlumnoDelDia) {
    const alumno = actual.current.alumnos.find((otro) => otro.inscripcionId === fila.inscripcionId) ?? fila;
    return deduceTipoFichaje(alumno.fichajes, new Date());
  }

  async function fichar(alumno: AlumnoDelDia, detalle: DetalleFichaje) {
    const paso = siguiente(alumno);
    if (!paso.tipo) return mostrar(actual.current.completo(alumno));
    if (paso.tipo === 'salida' && paso.confirmarPronto) {
      const sale = await confirmar(actual.current.preguntaSalida(alumno, paso.minutosDesdeEntrada));
      if (!sale) return;
      // The camera goes on under the question, and may have asked it twice.
      if (!siguiente(alumno).tipo) return mostrar(actual.current.completo(alumno));
    }
    const contenido = await actual.current.enviar(alumno, paso.tipo, detalle);
    if (!contenido) return;
    if (estaDelante()) {
      if (contenido.variante === 'ok') vibrate(VIBRACION_MS);
      mostrar(contenido);
    } else if (contenido.variante === 'aviso')
      showToast(unir(contenido.titulo, contenido.subtitulo), 'error');
  }

  return {
    resultado,
    mostrar,
    /** Of a person in several courses, the first row that still allows an event is clocked. */
    porCara: ({ alumnos }: PersonaFichaje, pct: number, foto: string | undefined) =>
      void fichar(alumnos.find((alumno) => siguiente(alumno).tipo) ?? alumnos[0], {
        metodo: 'facial',
        verificacionPct: pct,
        fotoEvidenciaBase64: foto,
      }),
    porFirma: (alumno: AlumnoDelDia, firmaBase64: string) =>
      void fichar(alumno, { metodo: 'firma', firmaBase64 }),
  };
}
