/**
 * Holds the views an agenda can have and what follows from each. The type and the runtime check
 * both derive from this list, so a value added here is accepted by both, and counts as a week of
 * five days unless the functions below say otherwise.
 */
export const VISTA_AGENDA_OPCIONES = [
  { value: 'diaria', label: 'Diaria', detalle: 'Un día cada vez: el que toques en la tira.' },
  {
    value: 'semanal_lv',
    label: 'Semanal, lunes a viernes',
    detalle: 'Los cinco días de la semana seguidos.',
  },
  { value: 'semanal_ls', label: 'Semanal, lunes a sábado', detalle: 'Seis días, con el sábado.' },
  { value: 'semanal_ld', label: 'Semanal, lunes a domingo', detalle: 'La semana completa.' },
] as const;

export type VistaAgenda = (typeof VISTA_AGENDA_OPCIONES)[number]['value'];

export const VISTA_AGENDA_DEFAULT: VistaAgenda = 'diaria';

/**
 * Typed as unknown so that `includes` takes a value of any type; an array of the literals would
 * refuse it at compile time.
 */
const VISTAS_AGENDA: unknown[] = VISTA_AGENDA_OPCIONES.map(({ value }) => value);

export const esVistaAgenda = (valor: unknown): valor is VistaAgenda => VISTAS_AGENDA.includes(valor);

export const esVistaSemanal = (vista: VistaAgenda) => vista !== 'diaria';

/** How many days the week shows, from Monday. */
export const ultimoDiaSemana = (vista: VistaAgenda) =>
  vista === 'semanal_ld' ? 7 : vista === 'semanal_ls' ? 6 : 5;
