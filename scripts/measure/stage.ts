/** What `inUse.mjs` takes of the journeys and the local platform. */
import { agenda } from '../../fake-api/areas/agenda';
import { nuevaClase } from '../../fake-api/areas/agenda/modelo';
import { INES } from '../../fake-api/areas/agenda/personas';
import { contactos } from '../../fake-api/areas/contactos';
import { finanzas } from '../../fake-api/areas/finanzas';
import { instante, masDias, masMinutos } from '../../fake-api/madrid';
import { Platform } from '../../fake-api/platform';

export { App, NOW } from '../../e2e/support/App';
export { Platform };

/** A large school: a week of 60 classes, 2,000 contacts and 300 purchases. */
export function fill(platform: Platform) {
  const modelo = platform.of(agenda);
  // Her earlier classes go first, so that the 60 below are all she has.
  modelo.clases = modelo.clases.filter(({ identidadId }) => identidadId !== INES);
  for (let i = 0; i < 60; i += 1) {
    // Five days by twelve hours: `i` = 7 falls on 11 March at 09:00 and the last, 59, on 13 March
    // at 19:00. At 45 minutes each, none overlaps the next.
    const inicio = masMinutos(instante(masDias('2026-03-09', i % 5), '08:00'), 60 * Math.floor(i / 5));
    nuevaClase(modelo, { identidadId: INES, alumnoId: 511, inicio, fin: masMinutos(inicio, 45) });
  }

  for (let i = 0; i < 2000; i += 1) platform.of(contactos).crear({ nombre_completo: `Persona ${i}` });

  const { recibidas } = platform.of(finanzas).sociedad('FARO');
  // Purchase 209 serves as the pattern: each copy differs only in its id, from 6000 down to 5701,
  // and its number, from `X-0` up to `X-299`.
  const compra = recibidas.find(({ id }) => id === 209)!;
  for (let i = 0; i < 300; i += 1) recibidas.push({ ...compra, id: 6000 - i, numero: `X-${i}` });
}
