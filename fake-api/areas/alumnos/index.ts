/*
 * Serves a student's portrait, accepts scanned pages and sets up the record cards on the agenda's
 * model, passing on their `valoresDe` for other areas.
 */
import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { agenda } from '../agenda';
import { RETRATO } from '../imagen';
import { fichas } from './fichas';

const CON_FOTO = 501;

/** What the school keeps of a student besides the classes: the record card, the portrait, scanned papers. */
export const alumnos = ((on, { of }) => {
  on('GET', '/mobile/profesor/alumno/:id/foto', ({ params }) =>
    Number(params.id) === CON_FOTO
      ? ok(Buffer.from(RETRATO, 'base64'), { 'content-type': 'image/jpeg' })
      : refuse(404, 'sin_foto'),
  );

  on('POST', '/mobile/contactos/:id/documentos', ({ form }) => {
    const paginas = form.filter(({ name }) => name === 'pages');
    // One page that is not a JPEG refuses the whole form, as does a form without pages. The answer
    // only counts the pages; nothing is stored.
    if (paginas.length === 0 || paginas.some(({ type }) => type !== 'image/jpeg'))
      return refuse(400, 'formulario_invalido');
    return ok({ nombre: 'Certificado médico.pdf', paginas: paginas.length, tipo: 'certificado' });
  });

  return { valoresDe: fichas(on, of(agenda)) };
}) satisfies Area;
