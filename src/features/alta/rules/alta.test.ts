/*
 * Pins what the wizard derives from plain data: the text for a draft left halfway, the centre to
 * take or propose, and the wording of a refusal. Each table feeds its rows to one pure function,
 * without rendering or network.
 */
import { ApiError } from '@/shared/api/ApiError';

import type { BorradorAlta } from '../types';
import { BORRADOR_VACIO, descripcionAltaPendiente } from './borrador';
import { decidirCentro } from './decidirCentro';
import { errorPersona } from './mensajeError';

// The step "firma" alone is still an "Alta"; it takes a `matriculaId` to become a "Matrícula". The
// last row shows that pending signatures count at "resumen" too.
it.each<[Partial<BorradorAlta>, [string, string] | null]>([
  [{ paso: 'persona' }, null],
  [{ paso: 'resumen', personaId: null }, null],
  [{ paso: 'servicio' }, ['Alta de ANA', 'A medias: falta el servicio y el centro']],
  [{ paso: 'captador', personaNombre: null }, ['Alta de una persona', 'A medias: falta quién lo trajo']],
  [{ paso: 'firma' }, ['Alta de ANA', 'A medias: falta las firmas']],
  [{ paso: 'firma', matriculaId: 9 }, ['Matrícula de ANA', 'Quedan firmas por hacer']],
  [
    { paso: 'resumen', matriculaId: 9, firmasPendientes: true },
    ['Matrícula de ANA', 'Quedan firmas por hacer'],
  ],
])('describes the draft %j', (cambio, textos) => {
  const descripcion = descripcionAltaPendiente({
    ...BORRADOR_VACIO,
    personaId: 1,
    personaNombre: 'ANA',
    ...cambio,
  });
  expect(descripcion && [descripcion.titulo, descripcion.detalle]).toEqual(textos);
});

// After the centre in use come the expected `salto`, `propuesto` and ids of `lista`. A lone centre
// is taken outright, while 3 among [1, 2, 3] is proposed and moves to the front.
it.each([
  [undefined, 1, undefined, undefined, []],
  [[1], 1, 1, undefined, [1]],
  [[1, 2, 3], 3, undefined, 3, [3, 1, 2]],
  [[1, 2, 3], 4, undefined, undefined, [1, 2, 3]],
  [[1, 2], null, undefined, undefined, [1, 2]],
])('decides among the centres %j, working at %s', (ids, enUso, ...decision) => {
  const centros = ids?.map((id_centro) => ({
    id_centro,
    nombre: '',
    nombre_comercial: null,
    franquicia_id: null,
  }));
  // An absent centre is null here, and the optional chaining below turns it into the undefined of
  // the table.
  const { salto, propuesto, lista } = decidirCentro(centros, enUso);
  expect([salto?.id_centro, propuesto?.id_centro, lista.map(({ id_centro }) => id_centro)]).toEqual(decision);
});

// The lengths 21 and 20 lie on either side of the limit: the longer `error` is shown as a
// sentence, the shorter gives way to the default. "sexo" has no wording of its own and appears as
// it came.
it.each([
  [
    { error: 'faltan_datos', campos: ['nombre', 'dni_nie', 'sexo'] },
    'Faltan el nombre y el número de documento y sexo.',
  ],
  [{ error: 'documento_invalido', mensaje: 'No' }, 'El número de documento no es válido.'],
  [{ error: 'x'.repeat(21), mensaje: 'Sin permiso.' }, 'Sin permiso.'],
  [{ error: 'x'.repeat(21) }, 'x'.repeat(21)],
  [{ error: 'x'.repeat(20), message: 'Forbidden' }, 'No se pudo guardar la persona.'],
  [null, 'No se pudo guardar la persona.'],
])('words the refusal %j', (body, texto) => {
  expect(errorPersona(new ApiError('Error', body && { status: 400, headers: {}, body }))).toBe(texto);
});
