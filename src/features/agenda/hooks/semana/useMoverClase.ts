import { useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { conTimeout } from '@/shared/api/conTimeout';
import { madridParts } from '@/shared/format/zonas';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { hayConexion } from '@/shared/offline/hayConexion';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { useDecir } from '@/shared/ui/feedback/useDecir';

import { hayClase, useCopiarClase, useEnviarRecordatorio, useReprogramarClase } from '../../queries';
import { enDuda } from '../../rules/enDuda';
import { errorClaseLegible, SIN_RED } from '../../rules/errorClase';
import { type Soltada, soltadaDe } from '../../rules/soltada';
import { esLaPedida } from '../../rules/yaEnAgenda';
import type { Clase } from '../../services/agenda';
import type { DatosReprogramacion } from '../../services/clases';
import { pintarEnDestino } from '../../jobs/pintarEnDestino';

const legible = (error: unknown) =>
  errorClaseLegible(errorField(error, 'code'), errorField(error, 'mensaje', 'error'));

/** What follows when a class is dropped on the grid: move it or duplicate it, and then tell the student. */
export function useMoverClase() {
  const [soltada, setSoltada] = useState<Soltada | null>(null);
  const [movida, setMovida] = useState<Soltada | null>(null);
  const [movidasSinAvisar, setMovidasSinAvisar] = useState<number[]>([]);
  // What it fails on may still be confirmed: `pintarEnDestino` reads the agenda again once the move has been given up.
  const { mutateAsync: reprogramar } = useReprogramarClase(() => {});
  const { mutateAsync: copiar } = useCopiarClase();
  const { mutateAsync: recordar } = useEnviarRecordatorio();
  const estaDelante = useEstaDelante();
  const contar = useDecir();
  const decir = ({ titulo, mensaje }: { titulo: string; mensaje: string }) =>
    contar('error', titulo, mensaje);

  /** Whether the class was moved, after as many confirmations as the platform wants; their flags add up. */
  async function enviar(claseId: number, datos: DatosReprogramacion) {
    let input = datos;
    while (true) {
      const fallo = await reprogramar({ claseId, input }).then(() => null, legible);
      if (!fallo) return true;
      if (!fallo.campoConfirmacion) decir(fallo);
      else if (!estaDelante()) decir({ titulo: 'No se ha podido mover', mensaje: fallo.titulo });
      else if (await confirmar({ title: fallo.titulo, text: fallo.mensaje, yes: 'Mover igualmente' })) {
        input = { ...input, [fallo.campoConfirmacion]: true };
        continue;
      }
      return false;
    }
  }

  async function confirmarMoverArrastre(destino: Soltada) {
    const { clase, inicio, duracionMin } = destino;
    const datos = { ...madridParts(inicio), duracionMin };
    if (!(await pintarEnDestino(destino, () => enviar(clase.id, datos)))) return;
    showToast('Clase movida', 'success');
    setMovidasSinAvisar((ids) => [...new Set([...ids, clase.id])]);
    if (estaDelante()) setMovida(destino);
  }

  async function confirmarDuplicarArrastre({ clase, inicio }: Soltada) {
    if (!(await hayConexion())) return decir(SIN_RED);
    const { fecha, hora, minuto } = madridParts(inicio);
    const pedida = { alumnoPersonaId: clase.alumnos[0]?.persona_id, inicio: inicio.toISOString() };
    const buscarCopia = () => hayClase((otra) => esLaPedida(pedida, otra));
    try {
      await copiar({ claseId: clase.id, fechaDestino: fecha, horaDestino: hora, minutoDestino: minuto });
    } catch (error) {
      // Its answer alone may have been lost; on a silent line nobody waits long to hear it.
      const hecha = enDuda(error) && (await conTimeout(buscarCopia(), 10_000)) === true;
      if (!hecha) return decir(legible(error));
    }
    showToast('Clase duplicada', 'success');
  }

  const avisarAlumno = ({ clase }: Soltada) =>
    recordar(clase.id).then(
      () => {
        showToast('Aviso enviado', 'success');
        setMovidasSinAvisar((ids) => ids.filter((id) => id !== clase.id));
      },
      () => decir({ titulo: 'No se pudo avisar', mensaje: 'Inténtalo desde la clase.' }),
    );

  function moverClasePorArrastre(clase: Clase, dias: number, minutos: number) {
    const destino = soltadaDe(clase, dias, minutos);
    if (destino) setSoltada(destino);
    else decir({ titulo: 'No se ha podido mover', mensaje: 'La clase tiene una fecha que no se entiende.' });
  }

  return {
    soltada,
    movida,
    movidasSinAvisar,
    moverClasePorArrastre,
    confirmarMoverArrastre,
    confirmarDuplicarArrastre,
    avisarAlumno,
    cerrarSoltada: () => setSoltada(null),
    cerrarMovida: () => setMovida(null),
  };
}

export type MoverClase = ReturnType<typeof useMoverClase>;
