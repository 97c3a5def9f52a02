import { ok, refuse } from '../../http';
import { BASE, cifra, esDia, ficherosDe, FORMULARIO_INVALIDO, type Garaje, textosDe } from './garaje';

const PARTES = [
  ...['file', 'fecha_inspeccion', 'fecha_vencimiento', 'resultado', 'km', 'estacion', 'num_informe'],
  ...['matricula_leida', 'confirmar_matricula', 'confirmar_fecha', 'leido'],
];

/** The inspections of a vehicle. `informe` replaces what is read on the next reports. */
export function rutasItv({ onVehiculo, nuevoId, dia }: Garaje, informe: Record<string, unknown>) {
  onVehiculo('GET', `${BASE}/:id/itv`, ({ inspecciones }) => ok({ inspecciones }));

  onVehiculo('POST', `${BASE}/:id/itv/extraer`, ({ matricula, km }, call) => {
    if (ficherosDe(call).length === 0) return refuse(400, 'archivo_requerido');
    return ok({
      es_informe_valido: true,
      matricula,
      matricula_coincide: (informe.matricula ?? matricula) === matricula,
      fecha_inspeccion: dia(),
      fecha_proxima: dia(365),
      resultado: 'favorable',
      km: km + 12,
      estacion: 'ITV Polígono Sur',
      num_informe: '2804417',
      fecha_inspeccion_corregida: false,
      confianza: { fecha_inspeccion: 'alta', fecha_proxima: 'alta', resultado: 'alta', km: 'media' },
      defectos: [],
      ...informe,
    });
  });

  onVehiculo('POST', `${BASE}/:id/itv`, (vehiculo, call) => {
    const textos = textosDe(call, PARTES);
    if (ficherosDe(call).length === 0) return refuse(400, 'archivo_requerido');
    if (!textos || !esDia(textos.fecha_inspeccion)) return FORMULARIO_INVALIDO;
    const { fecha_inspeccion = '', fecha_vencimiento = null, resultado = null, estacion = null } = textos;
    const { matricula_leida: leida = vehiculo.matricula } = textos;
    const km = cifra(textos.km?.replace(/[.\s]/g, ''));
    const ultima = vehiculo.inspecciones[0]?.fecha_inspeccion ?? '';
    if (fecha_inspeccion > dia()) return refuse(400, 'fecha_futura');
    if (Number.isNaN(km)) return refuse(400, 'km_invalido');
    if (leida !== vehiculo.matricula && textos.confirmar_matricula !== '1')
      return refuse(409, 'matricula_distinta', { leida, vehiculo: vehiculo.matricula });
    if (vehiculo.inspecciones.some((una) => una.fecha_inspeccion === fecha_inspeccion))
      return refuse(409, 'itv_duplicada');
    if (fecha_inspeccion < ultima && textos.confirmar_fecha !== '1')
      return refuse(409, 'itv_anterior_a_ultima', { ultima });

    const id = nuevoId();
    const notas = 'Registrada desde la app';
    vehiculo.inspecciones.push({ id, fecha_inspeccion, fecha_vencimiento, resultado, km, estacion, notas });
    vehiculo.inspecciones.sort((a, b) => b.fecha_inspeccion.localeCompare(a.fecha_inspeccion));
    if (fecha_inspeccion > ultima) vehiculo.vto_itv = fecha_vencimiento ?? vehiculo.vto_itv;
    vehiculo.km = Math.max(vehiculo.km, km ?? 0);
    return ok({ id });
  });
}
