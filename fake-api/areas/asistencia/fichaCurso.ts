/*
 * Serves the figures of one course and the page count of its inspection report. Three routes are
 * registered through `on`, and each goes through `conCurso`, which turns the id in the path into a
 * course or answers 404 before the handler runs. The page counts live in one map that the document
 * routes share, so an upload shows up in the next read. The same map is returned, which lets the
 * caller see or change the counts too.
 */
import { type Answer, type Call, ok, type On, refuse } from '../../http';

interface Curso {
  id_curso: number;
  tipo_curso_nombre: string;
  total_inscritos: number;
}

const DOCUMENTOS = '/formacion/cursos/:id/documentos';
const INFORME = 'informe_inspeccion';
/**
 * Hours and base price by the exact type name. A type without an entry falls back to 10 hours and
 * 207.27 in the handler.
 */
const HORAS_Y_PRECIO: Record<string, [number, number]> = { CAP: [35, 189.5], ADR: [30, 340] };

/** One course with its figures, and its inspection report. Gives the pages of each report, by course. */
export function rutasFichaCurso(on: On, lista: Curso[]) {
  const informes = new Map([[305, 3]]);

  const conCurso = (handler: (curso: Curso, call: Call) => Answer) => (call: Call) => {
    const curso = lista.find(({ id_curso }) => id_curso === Number(call.params.id));
    return curso ? handler(curso, call) : refuse(404, 'Curso no encontrado');
  };

  function informeDe({ id_curso }: Curso) {
    // A missing count and a count of 0 both end in the 404. The document id derives from the
    // course, so course 305 gives 90305.
    const page_count = informes.get(id_curso);
    return page_count
      ? ok({ documento: { id: 90_000 + id_curso }, page_count })
      : refuse(404, 'Sin documento');
  }

  on(
    'GET',
    '/mobile/formacion/cursos/:id',
    conCurso((curso) => {
      const { id_curso, tipo_curso_nombre: tipo, total_inscritos } = curso;
      const [horas, precio] = HORAS_Y_PRECIO[tipo] ?? [10, 207.27];
      // One in three students, rounded down, owes the whole price. With 10 enrolled in ADR at 340,
      // 3 owe 1020, 7 have paid 2380, and the two add up to the 3400 billed.
      const deudores = Math.floor(total_inscritos / 3);
      return ok({
        ...curso,
        cod_curso: `${tipo.slice(0, 3).toUpperCase()}-${id_curso}`,
        horas_curso: horas,
        precio_base: precio.toFixed(2),
        estadisticas: {
          total_inscritos,
          total_facturado: total_inscritos * precio,
          total_cobrado: (total_inscritos - deudores) * precio,
          total_deuda: deudores * precio,
        },
      });
    }),
  );

  on(
    'GET',
    DOCUMENTOS,
    conCurso((curso, { query }) =>
      query.tipo === INFORME ? informeDe(curso) : refuse(400, 'Tipo no válido'),
    ),
  );

  on(
    'POST',
    DOCUMENTOS,
    conCurso((curso, { form }) => {
      const campo = (name: string) => form.find((part) => part.name === name)?.text;
      // Each part named "files" that carries a file name counts as one page; the content is not
      // looked at.
      const paginas = form.filter(({ name, filename }) => name === 'files' && filename).length;
      if (campo('tipo') !== INFORME || paginas === 0) return refuse(400, 'Faltan datos');
      // Without "append" the new pages take the place of the report.
      const previas = campo('append') === '1' ? (informes.get(curso.id_curso) ?? 0) : 0;
      // Course 305 starts at 3 pages: two more with "append" make 5, without it the count becomes
      // 2.
      informes.set(curso.id_curso, previas + paginas);
      return informeDe(curso);
    }),
  );

  return informes;
}
