/** Title, icon, and the skills of each sub-section by their slug. */
// prettier-ignore
const BLOQUES: [string, string, Record<string, Record<string, string>>][] = [
  ['Conocimiento del vehículo', 'engranaje', {
    'Antes de arrancar': { asiento: 'Asiento, espejos y cinturón', comprobaciones: 'Comprobaciones previas' },
    Mandos: { embrague: 'Embrague', marchas: 'Cambio de marchas', frenos: 'Freno de servicio y de estacionamiento' },
  }],
  ['Circulación urbana', 'volante', {
    Intersecciones: { prioridad: 'Prioridad de paso', glorietas: 'Glorietas', semaforos: 'Semáforos y señales' },
    'Otros usuarios': { peatones: 'Pasos de peatones', ciclistas: 'Ciclistas y patinetes' },
  }],
  ['Maniobras', 'maniobras', {
    Estacionamiento: { linea: 'En línea', bateria: 'En batería', pendiente: 'En pendiente' },
    'Marcha atrás': { 'marcha-atras': 'En recta y en curva', 'cambio-sentido': 'Cambio de sentido' },
  }],
  ['Vías interurbanas y autovía', 'autovia', {
    Autovía: { incorporacion: 'Incorporación y salida', adelantamiento: 'Adelantamientos' },
    Carretera: { curvas: 'Trazado de curvas', distancia: 'Distancia de seguridad' },
  }],
  ['Conducción autónoma y eficiente', 'estrella', {
    'Hacia el examen': { autonoma: 'Seguir un itinerario sin indicaciones', eficiente: 'Conducción eficiente' },
  }],
];

/** The driving skills of the licence B. */
export const CATALOGO = BLOQUES.map(([displayName, iconKey, subapartados], i) => ({
  numero: i + 1,
  displayName,
  iconKey,
  subapartados: Object.entries(subapartados).map(([titulo, items], j) => ({
    slug: `b${i + 1}-${j + 1}`,
    displayName: titulo,
    items: Object.entries(items).map(([slug, nombre]) => ({ slug, displayName: nombre })),
  })),
}));

/**
 * Every skill with the number of its block, in catalogue order. The position matters: the digits
 * in `NIVELES` are matched to these entries one by one, so adding or moving a skill shifts the
 * levels of those after it. Entry 0 is `asiento`, entry 6 is `glorietas` in block 2. Slugs must be
 * unique over all blocks, because grades are stored by slug alone. They must not look like whole
 * numbers either, since `Object.entries` would put those first.
 */
export const APARTADOS = CATALOGO.flatMap(({ numero, subapartados }) =>
  subapartados.flatMap(({ items }) => items.map(({ slug }) => ({ slug, bloque: numero }))),
);
