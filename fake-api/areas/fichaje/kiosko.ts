/*
 * Serves the tablet on which students clock: today's courses with their students, the events, the
 * consent to facial recognition and the reference photos. Every route is registered through ruta,
 * which admits a request by the kiosk's code and passes on the device's name. Settings, consents
 * and marks are read from the shared Reloj at each request, so a change shows in the next answer.
 */
import type { Context } from '../../area';
import { type Answer, type Call, type Method, ok, type On, refuse } from '../../http';
import { diaDe } from '../../madrid';
import type { Aulario, DemoInscrito } from '../asistencia/demo';
import type { Reloj } from './demo';
import { marcasDe, recibir } from './eventos';

export function rutasKiosko(on: On, { now }: Context, datos: Reloj, aulario: Aulario) {
  /** A kiosk has no session: its code is all that it shows. */
  function ruta(method: Method, path: string, handler: (call: Call, nombre: string) => Answer) {
    const emparejado = (call: Call) => {
      // The code is looked up on each call, so a revoked kiosk gets 401 from its next request on.
      const nombre = datos.dispositivos.get(call.headers['x-kiosko-token'] ?? '');
      return nombre === undefined ? refuse(401, 'token_invalido') : handler(call, nombre);
    };
    on(method, `/kiosko${path}`, emparejado, { open: true });
  }

  // A person without a recorded decision is shown as pendiente, and one without a photo gets an
  // empty address.
  const fila = ({ id, personaId, nombre, dni, foto }: DemoInscrito) => ({
    inscripcionId: id,
    personaId,
    nombre,
    dni,
    consentimiento: datos.consentimientos.get(personaId) ?? 'pendiente',
    fotoReferenciaUrl: foto ? `/api/kiosko/foto/${id}` : '',
    fichajes: marcasDe(datos, id, diaDe(now())),
  });

  ruta('GET', '/jornada', (_call, nombre) => {
    // Several sessions of one course fold into a single entry here, so its students are not listed
    // twice.
    const cursos = new Map(aulario.sesiones.map(({ cursoId, curso }) => [cursoId, curso]));
    return ok({
      fecha: diaDe(now()),
      modo: datos.modo,
      dispositivo: { nombre },
      jornadas: [...cursos]
        .filter(([cursoId]) => datos.cursosActivos.has(cursoId))
        .map(([cursoId, curso]) => ({
          cursoId,
          codigoDgt: null,
          nombre: curso,
          alumnos: aulario.inscritos.filter((uno) => uno.cursoId === cursoId).map(fila),
        })),
      textoConsentimiento: datos.textoConsentimiento,
    });
  });

  ruta('POST', '/fichajes', ({ body }) => recibir(datos, aulario.inscritos, body, 'kiosko'));

  ruta('POST', '/consentimiento', ({ body }) => {
    // This also catches a request without a body, which is why the lines below can read body
    // directly.
    if (!aulario.inscritos.some((uno) => uno.personaId === body?.personaId))
      return refuse(404, 'persona_desconocida');
    if (!['aceptado', 'rechazado'].includes(body.decision)) return refuse(400, 'decision_invalida');
    // A decision counts just for the text now in force. If the kiosk still shows an older version,
    // it must load the new one and ask again.
    if (body.textoVersion !== datos.textoConsentimiento?.version) return refuse(409, 'texto_desactualizado');
    // A later decision replaces the earlier one, so consent can be withdrawn; juzgar then refuses
    // facial events for that person.
    datos.consentimientos.set(body.personaId, body.decision);
    return ok({ ok: true });
  });

  ruta('GET', '/foto/:inscripcion', ({ params }) => {
    const foto = aulario.inscritos.find(({ id }) => id === Number(params.inscripcion))?.foto;
    return foto ? ok(foto, { 'content-type': 'image/jpeg' }) : refuse(404, 'Sin foto');
  });
}
