/*
 * Lists, serves and replaces the reference photos of the enrolled students. The routes read and
 * write the `datos` they are given, so an uploaded photo is what the next list, and the attendance
 * sheet built on the same data, will show.
 */
import { ok, type On, refuse } from '../../http';
import type { Aulario } from './demo';
import { ASISTENCIA } from './listas';

export function rutasFotos(on: On, datos: Aulario) {
  // `Number` of a missing id is NaN, which equals no enrolment, so the callers get undefined.
  const buscar = (id: unknown) => datos.inscritos.find((inscrito) => inscrito.id === Number(id));

  on('GET', `${ASISTENCIA}/fotos-referencia/:curso`, ({ params }) =>
    ok({
      fotos: datos.inscritos
        .filter(({ cursoId }) => cursoId === Number(params.curso))
        .map(({ id, nombre, foto, fotoAlternativa }) => ({
          id_inscripcion: id,
          nombre_completo: nombre,
          foto_url: foto && `/api${ASISTENCIA}/foto/${id}`,
          has_alternative: fotoAlternativa !== null,
        })),
    }),
  );

  on('GET', `${ASISTENCIA}/foto/:inscripcion`, ({ params, query }) => {
    // An unknown enrolment and a photo that is null both end in the same 404.
    const foto = buscar(params.inscripcion)?.[query.alternative === 'true' ? 'fotoAlternativa' : 'foto'];
    return foto ? ok(foto, { 'content-type': 'image/jpeg' }) : refuse(404, 'Sin foto');
  });

  on('POST', `${ASISTENCIA}/evidencia`, ({ form }) => {
    const parte = (name: string) => form.find((part) => part.name === name);
    const [inscrito, file] = [buscar(parte('inscripcion_id')?.text), parte('file')];
    if (!inscrito || !file?.filename) return refuse(400, 'Faltan datos');
    // Other kinds of evidence get the same success answer, but leave the stored photo as it was.
    if (parte('tipo')?.text === 'referencia_dni') inscrito.foto = file.bytes;
    return ok({ success: true });
  });
}
