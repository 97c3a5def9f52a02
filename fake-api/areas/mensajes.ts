/*
 * Holds all messages in one list, the oldest first, and derives each conversation from it by
 * filtering on the student. An instructor can list conversations, open one, write in it and
 * archive it. The routes with an `:id` go through `conAlumno`, which lets through only the
 * instructor's own students. Opening a conversation marks it as read, which lowers the counts in
 * the list. New messages must go at the end, because the last one of a thread is taken as its
 * latest.
 */
import * as v from 'valibot';

import type { Area } from '../area';
import { type Answer, type Call, ok, refuse } from '../http';
import { masMinutos, timestamp } from '../madrid';
import { agenda } from './agenda';
import { CLASES } from './agenda/demo';
import { alumnoDe } from './agenda/modelo';

interface DemoMensaje {
  id: number;
  alumnoId: number;
  at: Date;
  clase_id: number | null;
  direccion: string;
  texto: string;
  entrega_estado: string;
  leido: boolean;
  /**
   * Set on messages sent through the POST route, which recognises a repeat by it; the demo
   * messages have none.
   */
  clientMsgId?: string;
}

const ALUMNO = 'alumno_profesor';
const PROFESOR = 'profesor_alumno';
const OFICINA = 'oficina_alumno';
/**
 * In minutes, like the second column of `DEMO`: 6 * DIA - 40 is forty minutes after the point six
 * days ago.
 */
const HORA = 60;
const DIA = 24 * HORA;

/** Student, minutes ago, who wrote, class, text, and what else is worth saying of it. */
// prettier-ignore
const DEMO: [number, number, string, number | null, string, Partial<DemoMensaje>?][] = [
  [508, 30 * DIA, ALUMNO, null, 'Gracias, ya tengo los guantes para la pista.'],
  [503, 6 * DIA, OFICINA, null, 'Hola, Carmen. Ya puedes recoger tu certificado médico en la oficina.'],
  [503, 6 * DIA - 40, ALUMNO, null, 'Genial, me paso el viernes.'],
  [505, 2 * DIA, ALUMNO, CLASES.liberada, 'No voy a poder ir a la próxima, me han cambiado el turno.'],
  [505, 2 * DIA - 25, PROFESOR, CLASES.liberada, 'Sin problema, Paula. Buscamos otro hueco.', { entrega_estado: 'pendiente' }],
  [502, 26 * HORA, ALUMNO, CLASES.cancelada, 'Tengo un examen en la universidad, ¿podemos anular la de esta tarde?'],
  [502, 25 * HORA, PROFESOR, CLASES.cancelada, 'Anulada. ¡Suerte!'],
  [502, 15 * HORA, OFICINA, CLASES.confirmada, 'Te recordamos tu clase de mañana a las 11:00 con Andrés.'],
  [502, 18, ALUMNO, CLASES.confirmada, 'Buenos días, Andrés.', { leido: false }],
  [502, 17, ALUMNO, CLASES.confirmada, '¿Me puedes recoger en la estación?', { leido: false }],
  [507, 5, ALUMNO, CLASES.examen, '¿Tengo que llevar algo más que el DNI al examen?', { leido: false }],
];

/**
 * Strict, so an unknown name refuses the body. A reply must name a class, although stored messages
 * may have null there.
 */
const RESPUESTA = v.strictObject({
  texto: v.pipe(v.string(), v.nonEmpty(), v.maxLength(1000)),
  clase_id: v.pipe(v.number(), v.minValue(1)),
  client_msg_id: v.pipe(v.string(), v.nonEmpty()),
});

/**
 * What goes out of a message; `leido`, `at` and the ids of student and client stay inside.
 */
const enHilo = ({ id, clase_id, direccion, texto, entrega_estado }: DemoMensaje) => ({
  id,
  clase_id,
  direccion,
  texto,
  entrega_estado,
});

/** What instructors and their students write to each other. */
export const mensajes = ((on, { now, of }) => {
  const modelo = of(agenda);
  const data = {
    /** The oldest first. */
    mensajes: DEMO.map(([alumnoId, hace, direccion, clase_id, texto, mas], i): DemoMensaje => {
      // Counted back from the moment of set-up: 18 means eighteen minutes earlier. `mas` is spread
      // last below, so its `leido: false` beats the default.
      const at = masMinutos(now(), -hace);
      return {
        id: i + 1,
        alumnoId,
        at,
        clase_id,
        direccion,
        texto,
        entrega_estado: 'entregado',
        leido: true,
        ...mas,
      };
    }),
    /** By the student's id. */
    archivadas: new Set([508]),
  };
  // Keeps the order of the list. The array is new but the messages are the stored ones, so
  // changing one here changes it in `data`.
  const hiloDe = (alumnoId: number) => data.mensajes.filter((uno) => uno.alumnoId === alumnoId);

  // Wraps a handler so that it runs only for a student whose instructor is the one in the session.
  // It hands over `personaId`, the id that messages and archive are keyed by, so handlers need not
  // read the path themselves.
  const conAlumno = (handler: (alumnoId: number, call: Call) => Answer) => (call: Call) => {
    const alumno = alumnoDe(modelo, { alumnoId: Number(call.params.id) });
    return alumno?.identidadId === call.session.identidadId
      ? handler(alumno.personaId, call)
      : refuse(403, 'Este alumno no es tuyo');
  };

  on('GET', '/mobile/profesor/mensajes', ({ session, query }) => {
    // Students without messages drop out before the sort, which reads the last message of each
    // thread and would fail on an empty one. The latest conversation comes first. Any `archivadas`
    // other than '1' asks for those not archived.
    const conversaciones = modelo.alumnos
      .filter(({ identidadId }) => identidadId === session.identidadId)
      .filter(({ personaId }) => data.archivadas.has(personaId) === (query.archivadas === '1'))
      .map((alumno) => ({ alumno, hilo: hiloDe(alumno.personaId) }))
      .filter(({ hilo }) => hilo.length > 0)
      .sort((a, b) => +b.hilo.at(-1)!.at - +a.hilo.at(-1)!.at)
      .map(({ alumno, hilo }) => ({
        alumno_persona_id: alumno.personaId,
        alumno_nombre: alumno.nombre.toUpperCase(),
        ultimo_at: timestamp(hilo.at(-1)!.at),
        ultimo_texto: hilo.at(-1)!.texto,
        no_leidos: hilo.filter(({ leido }) => !leido).length,
      }));
    // The total covers only the conversations in this answer, so unread messages in archived ones
    // are not in the normal total.
    return ok({
      conversaciones,
      total_no_leidos: conversaciones.reduce((suma, una) => suma + una.no_leidos, 0),
    });
  });

  on(
    'GET',
    '/mobile/profesor/mensajes/:id',
    conAlumno((alumnoId) => {
      const hilo = hiloDe(alumnoId);
      // Marks the whole thread, the instructor's own messages included. The answer does not carry
      // `leido`, so the reader does not see what was new.
      for (const uno of hilo) uno.leido = true;
      // Only the classes that the thread mentions, keyed by id so that a message's `clase_id`
      // finds its class directly. Messages with null match none.
      const clases = modelo.clases
        .filter(({ id }) => hilo.some(({ clase_id }) => clase_id === id))
        .map(({ id, inicio, estado }) => [id, { fecha_hora_inicio: timestamp(inicio), estado }]);
      return ok({ mensajes: hilo.map(enHilo), clases: Object.fromEntries(clases) });
    }),
  );

  on(
    'POST',
    '/mobile/profesor/mensajes/:id',
    conAlumno((alumnoId, { body }) => {
      if (!v.is(RESPUESTA, body)) return refuse(400, 'mensaje_invalido');
      const { texto, clase_id, client_msg_id: clientMsgId } = body;
      // A message sent again with the same client id is not stored twice: the answer carries the
      // one stored first, even if the text now differs.
      if (!data.mensajes.some((uno) => uno.clientMsgId === clientMsgId)) {
        // Unique as long as messages are only added: the eleven demo messages make the next one
        // 12.
        const id = data.mensajes.length + 1;
        data.mensajes.push({
          id,
          alumnoId,
          at: now(),
          clase_id,
          direccion: PROFESOR,
          texto,
          entrega_estado: 'entregado',
          leido: true,
          clientMsgId,
        });
      }
      // Found in either case, stored earlier or just now, hence the assertion.
      return ok({ mensaje: enHilo(data.mensajes.find((uno) => uno.clientMsgId === clientMsgId)!) });
    }),
  );

  // POST archives and DELETE takes out again. The archive is a set, so repeating either changes
  // nothing.
  for (const method of ['POST', 'DELETE'] as const)
    on(
      method,
      '/mobile/profesor/mensajes/:id/archivo',
      conAlumno((alumnoId, { body }) => {
        // The body must be an object without members; a missing one is refused as well.
        if (!v.is(v.strictObject({}), body)) return refuse(400, 'cuerpo_invalido');
        data.archivadas[method === 'POST' ? 'add' : 'delete'](alumnoId);
        return ok({ ok: true });
      }),
    );

  return data;
}) satisfies Area;
