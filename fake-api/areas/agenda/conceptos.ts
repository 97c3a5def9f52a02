/**
 * Holds the catalogue of work events, each with a flag for approval; the event routes let an
 * instructor change or delete an event only if its slug is listed here with that flag false.
 */
const concepto = (slug: string, label: string, icono: string, requiereAprobacion: boolean) => ({
  slug,
  label,
  icono,
  requiereAprobacion,
});

/** The kinds of work event that the school uses. */
export const CONCEPTOS = [
  concepto('desplazamiento', 'Desplazamiento', 'map-pin', false),
  concepto('taller', 'Taller', 'tool', false),
  concepto('itv', 'ITV', 'clipboard', false),
  concepto('oficina', 'Oficina', 'monitor', false),
  concepto('clase_teorica', 'Clase teórica', 'book', false),
  concepto('festivo', 'Festivo', 'sun', true),
  concepto('ausencia', 'Ausencia', 'user-x', true),
  concepto('curso_cap', 'Curso CAP', 'book-open', true),
];
