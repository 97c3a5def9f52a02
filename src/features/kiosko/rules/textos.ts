/*
 * Turns kiosk data into words: an error code into a message, and a loaded day into the line with
 * its device and date.
 */
import type { JornadaKiosko } from '@/features/fichaje';
import { fechaNumerica } from '@/shared/format/calendario';
import { enTabla } from '@/shared/format/tabla';
import { unir } from '@/shared/format/texto';

/** For an event that the kiosk's clock did not take. */
const ERRORES = {
  consentimiento_requerido: 'Falta el consentimiento biométrico',
  facial_deshabilitado: 'El reconocimiento facial está desactivado — ficha con firma',
  fichaje_no_activado: 'El fichaje no está activado para este curso',
  fuera_de_centro: 'El curso pertenece a otro centro',
};

/**
 * The general sentence stands in when the table has nothing for the code, so callers have text to
 * show.
 */
export const mensajeErrorEvento = (codigo: string | null) =>
  enTabla(ERRORES, codigo) ?? 'No se pudo registrar el fichaje';

/** "Tablet de recepción · 10/03/2026" */
export const lineaDispositivo = ({ dispositivo, fecha }: JornadaKiosko) =>
  unir(dispositivo.nombre, fechaNumerica(fecha));
