/** @jest-environment node */
import { agenda } from './areas/agenda';
import { aula } from './areas/aula';
import { contactos } from './areas/contactos';
import { llano } from './areas/contactos/modelo';
import { finanzas } from './areas/finanzas';
import { identidad } from './areas/identidad';
import { recibos } from './areas/recibos';
import { sesion } from './areas/sesion';
import { diaDe, instante, masDias } from './madrid';
import { Platform } from './platform';

describe.each([
  ['a Sunday on which the clocks change', '2026-10-25'],
  ['New Year', '2027-01-01'],
  ["a month's last day", '2027-05-31'],
  ['a leap day', '2028-02-29'],
])('on %s', (_, hoy) => {
  const platform = new Platform(() => instante(hoy, '10:00'));
  const faro = platform.of(finanzas).sociedades[0]!;

  it.each(['alumna@kovri.test', 'nuevo@kovri.test'])(
    "%s has a class today, and is the office's contact and the company's client",
    (email) => {
      const { name } = platform.of(sesion).people.find((one) => one.email === email)!;
      const { alumnos, clases } = platform.of(agenda);
      const alumno = alumnos.find(({ nombre }) => nombre === name)!;
      const contacto = platform.of(contactos).contactos.find((one) => one.persona_id === alumno.personaId)!;
      const cliente = faro.terceros.find(({ nif }) => nif === contacto.dni_nie)!;

      const suyas = clases.filter(({ alumnoId }) => alumnoId === alumno.personaId);
      expect(suyas.map(({ inicio }) => diaDe(inicio))).toContain(hoy);
      expect([llano(contacto.nombre_completo), contacto.email]).toEqual([llano(name), email]);
      expect(llano(alumno.telefono)).toContain(contacto.telefono);
      expect(cliente.nombre).toBe(name);
      expect(faro.emitidas.map(({ terceroId }) => terceroId)).toContain(cliente.id);
    },
  );

  it('Lucía sees of herself what the office has', () => {
    const { persona } = platform.of(aula).alumnos.get(1)!;
    expect(platform.of(contactos).contactos).toContainEqual(
      expect.objectContaining({
        dni_nie: persona.dni_nie,
        telefono: llano(persona.telefono),
        fecha_nacimiento: persona.fecha_nacimiento!.slice(0, 10),
      }),
    );
  });

  it('what has just happened lies in the last weeks, and is numbered by its own year', () => {
    const dias = [
      ...platform
        .of(aula)
        .alumnos.get(1)!
        .tests.map(({ fecha }) => fecha),
      ...platform.of(identidad).identidades.map(({ created_at }) => created_at),
      ...platform.of(recibos).map(({ fecha_entrega }) => fecha_entrega),
      faro.emitidas.at(-1)!.fecha!,
    ].map((fecha) => fecha.slice(0, 10));
    expect(dias.filter((dia) => dia > hoy || dia < masDias(hoy, -31))).toEqual([]);
    for (const { numero_recibo, fecha_entrega } of platform.of(recibos))
      expect(numero_recibo.slice(0, 4)).toBe(fecha_entrega.slice(0, 4));
  });
});

it('early in the morning no class of the day has been given', () => {
  const ahora = instante('2027-01-01', '00:20');
  const { clases } = new Platform(() => ahora).of(agenda);
  expect(clases.filter(({ estado, fin }) => estado === 'finalizada' && fin > ahora)).toEqual([]);
});
