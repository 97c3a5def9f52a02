/*
 * Runs the form for one ITV report, from its photo to the registration. Opening the sheet starts
 * the reading, which fills the form if the photo is a valid report; otherwise the fields stay for
 * typing by hand. Sending first checks the form against today's date, then calls the platform. A
 * refusal for an inspection earlier than the last one sets `ultima`, which lets the user confirm
 * the date and send again.
 */
import { useEffect, useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { isoDe } from '@/shared/format/calendario';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useRegistrarItv } from '../mutations';
import { falloItv, mensajeErrorItv } from '../rules/errores';
import { motivoNoEnviar } from '../rules/itv';
import { conFotos } from '../jobs/fotosEnUso';
import { extraerItv, type LecturaItv, type ResultadoItv } from '../services/itv';
import { useFotosEnUso } from './useFotosEnUso';

export interface InformeItvProps {
  visible: boolean;
  vehiculoId: number;
  matriculaVehiculo: string;
  fotoUri: string;
  onRegistrada: () => void;
}

const VACIO = {
  fechaInspeccion: '',
  fechaProxima: '',
  resultado: null as ResultadoItv | null,
  km: '',
  estacion: '',
  numInforme: '',
  /** The two tick boxes: the plate, and an inspection before the last one. */
  confirmada: false,
  anteriorConfirmada: false,
};

/**
 * Starts from `VACIO`, so both ticks are off after a reading. Missing values become empty text: a
 * km of 84210 gives '84210' and null gives ''.
 */
const formularioDe = (lectura: LecturaItv) => ({
  ...VACIO,
  fechaInspeccion: lectura.fecha_inspeccion ?? '',
  fechaProxima: lectura.fecha_proxima ?? '',
  resultado: lectura.resultado,
  km: String(lectura.km ?? ''),
  estacion: lectura.estacion ?? '',
  numInforme: lectura.num_informe ?? '',
});

/** One photo of an ITV report: read, reviewed and registered. */
export function useInformeItv({
  visible,
  vehiculoId,
  matriculaVehiculo,
  fotoUri,
  onRegistrada,
}: InformeItvProps) {
  const [leyendo, setLeyendo] = useState(true);
  const [lectura, setLectura] = useState<LecturaItv | null>(null);
  const [form, setForm] = useState(VACIO);
  /** The day of the last registered inspection, once the platform has refused this one as earlier. */
  const [ultima, setUltima] = useState<string | null>(null);
  const registro = useRegistrarItv();
  const sigueAbierta = useSigueAbierta(visible);
  useFotosEnUso(visible ? [fotoUri] : []);

  useEffect(() => {
    if (!visible) return;
    // Belongs to this run of the effect. When the sheet closes or the photo changes, the cleanup
    // turns it off and a late reading of the former photo is dropped, instead of overwriting the
    // form of the new one.
    let vigente = true;
    void conFotos([fotoUri], extraerItv(vehiculoId, fotoUri))
      .catch(() => null)
      .then((leida) => {
        if (!vigente) return;
        setLectura(leida);
        setLeyendo(false);
        if (!leida)
          showToast(
            'No se pudo leer el informe; rellena los datos a mano',
            'warning',
            'Lectura no disponible',
          );
        // A failed reading and a photo that is not a report both stop here, leaving whatever was
        // typed in the meantime.
        if (!leida?.es_informe_valido) return;
        setForm(formularioDe(leida));
        if (leida.fecha_inspeccion_corregida)
          showToast('La fecha leída era futura: revísala', 'warning', 'Fecha por confirmar');
      });
    return () => {
      vigente = false;
    };
  }, [visible, vehiculoId, fotoUri]);

  const cambiar = (cambios: Partial<typeof VACIO>) => setForm((antes) => ({ ...antes, ...cambios }));
  // Three values: true, false, or null when there is no reading or it could not tell. Only false
  // makes the plate's tick count when sending.
  const coincide = lectura?.matricula_coincide ?? null;
  const motivoEl = (hoy: string) => motivoNoEnviar({ ...form, coincide }, hoy);

  function rechazada(error: unknown) {
    if (errorField(error, 'error') === 'itv_anterior_a_ultima') {
      // The '?' keeps `ultima` from being null when the error names no day, as `enviar` passes on
      // the date's tick only once it is set.
      setUltima(errorField(error, 'ultima') ?? '?');
      // The tick is cleared so that the user has to confirm against the day just received, also
      // after a second refusal.
      cambiar({ anteriorConfirmada: false });
    }
    showToast(mensajeErrorItv(error), 'error', 'Error');
  }

  function enviar() {
    // The day is worked out at the tap, so a sheet left open past midnight is checked against the
    // new date.
    const motivo = motivoEl(isoDe(new Date()));
    if (motivo) return showToast(motivo, 'warning', 'Revisa los datos');
    // Both confirmations are tied to their cause: a tick without a plate mismatch, or without an
    // earlier refusal, is sent as false. `leido` carries the original reading next to the fields
    // the user may have corrected.
    const input = {
      fileUri: fotoUri,
      fecha_inspeccion: form.fechaInspeccion.trim(),
      fecha_vencimiento: form.fechaProxima,
      resultado: form.resultado,
      km: form.km,
      estacion: form.estacion,
      num_informe: form.numInforme,
      matricula_leida: lectura?.matricula,
      confirmar_matricula: coincide === false && form.confirmada,
      confirmar_fecha: ultima !== null && form.anteriorConfirmada,
      leido: lectura?.original,
    };
    // `rechazada` is the second argument of `then`, so it handles a failed registration only, not
    // an error thrown while reporting the success. The toast appears even if the sheet was closed
    // meanwhile.
    registro.mutateAsync({ vehiculoId, input }).then(() => {
      showToast('ITV registrada', 'success', matriculaVehiculo);
      if (sigueAbierta()) onRegistrada();
    }, rechazada);
  }

  return {
    leyendo,
    enviando: registro.isPending || registro.isSuccess,
    lectura,
    noEsInforme: lectura?.es_informe_valido === false,
    form,
    cambiar,
    ultima,
    motivoEl,
    fallo: registro.isError ? falloItv(registro.error) : null,
    enviar,
  };
}

export type InformeItv = ReturnType<typeof useInformeItv>;
