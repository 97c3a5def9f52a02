/*
 * Checks clock events and records them, for phones and kiosks alike. A request passes in two
 * stages: the form of all its events is checked first, and then each gets its own verdict against
 * the enrolments, the settings and the marks already kept. Accepted events are appended to the
 * shared Reloj, from which marcasDe reads a day's marks.
 */
import { type Answer, ok, refuse } from '../../http';
import { horaDe } from '../../madrid';
import type { DemoInscrito } from '../asistencia/demo';
import type { Reloj } from './demo';

export const marcasDe = (datos: Reloj, inscripcionId: number, fecha: string) =>
  datos.fichajes
    .filter((uno) => uno.inscripcionId === inscripcionId && uno.fecha === fecha)
    .map(({ tipo, hora, metodo }) => ({ tipo, hora, horaLocal: horaDe(new Date(hora)), metodo }));

type Origen = 'profesor' | 'kiosko';

/**
 * The time needs an explicit offset such as +02:00; a closing Z is refused. An instructor's event
 * must say aula or vehiculo, while a kiosk's must not carry the field at all.
 */
const bienFormado = (evento: any, origen: Origen) =>
  /^[0-9a-f-]{36}$/i.test(evento?.clientUuid) &&
  !Object.values(evento).includes(null) &&
  /^\d{4}-\d\d-\d\d$/.test(evento.fecha) &&
  /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/.test(evento.hora) &&
  ['entrada', 'salida'].includes(evento.tipo) &&
  (evento.metodo === 'facial'
    ? typeof evento.verificacionPct === 'number'
    : evento.metodo === 'firma' && /^data:image\/png;base64,./.test(evento.firmaBase64)) &&
  (origen === 'kiosko' ? !('modalidad' in evento) : ['aula', 'vehiculo'].includes(evento.modalidad));

/** An entry so long after the day's first is taken for the exit. */
const RECLASIFICAR_MS = 30 * 60_000;

function juzgar(datos: Reloj, inscritos: DemoInscrito[], evento: any, origen: Origen) {
  const { clientUuid, inscripcionId, cursoId, fecha, hora, metodo } = evento;
  // A phone may send an event again after losing the answer. The known clientUuid gives back the
  // recorded type, which can differ from the one sent.
  const visto = datos.fichajes.find((uno) => uno.clientUuid === clientUuid);
  if (visto) return { status: 'duplicado', tipoEfectivo: visto.tipo };

  const no = (error: string) => ({ status: 'error', error });
  const inscrito = inscritos.find((uno) => uno.id === inscripcionId && uno.cursoId === cursoId);
  if (!inscrito) return no(origen === 'kiosko' ? 'fuera_de_centro' : 'fuera_de_scope');
  if (!datos.cursosActivos.has(cursoId)) return no('fichaje_no_activado');
  if (metodo === 'facial' && datos.modo !== 'facial') return no('facial_deshabilitado');
  if (metodo === 'facial' && datos.consentimientos.get(inscrito.personaId) !== 'aceptado')
    return no('consentimiento_requerido');

  const marcas = marcasDe(datos, inscripcionId, fecha);
  const entrada = marcas.find((marca) => marca.tipo === 'entrada');
  // After an entry at 09:00, another at 09:40 is 40 minutes later and becomes the exit; one at
  // 09:10 stays an entry and is reported as a duplicate.
  const esTarde = entrada && Date.parse(hora) - Date.parse(entrada.hora) >= RECLASIFICAR_MS;
  const tipo = esTarde ? 'salida' : evento.tipo;
  if (marcas.some((marca) => marca.tipo === tipo)) return { status: 'duplicado', tipoEfectivo: tipo };
  // Reached after all the checks, so an event with an error or a duplicate leaves no trace.
  datos.fichajes.push({ clientUuid, inscripcionId, fecha, tipo, hora, metodo });
  return { status: tipo === evento.tipo ? 'creado' : 'reclasificado_salida', tipoEfectivo: tipo };
}

/** A verdict for each event. One that is malformed refuses the whole request. */
export function recibir(datos: Reloj, inscritos: DemoInscrito[], body: any, origen: Origen): Answer {
  const eventos = body?.eventos;
  if (!Array.isArray(eventos) || eventos.length > 100 || !eventos.every((uno) => bienFormado(uno, origen)))
    return refuse(400, 'eventos_invalidos');
  // Events are judged in the order sent, and each sees the marks of those before it, so an entry
  // should precede its exit.
  return ok({
    resultados: eventos.map((uno) => ({
      clientUuid: uno.clientUuid,
      ...juzgar(datos, inscritos, uno, origen),
    })),
  });
}
