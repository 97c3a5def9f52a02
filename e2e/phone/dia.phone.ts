import { DIAS, type Paseo } from '../dia/dias';
import type { Edition } from '../support/editions';
import { entrar } from './pasos';
import { expect, test } from './test';

for (const [edition, [email, dia, ahora]] of Object.entries(DIAS))
  test(`a day in ${edition}`, async ({ phoneWith, platform }) => {
    platform.reset(() => ahora);
    const phone = await phoneWith(edition as Edition, { now: ahora });
    const vistas = new Set<string>();

    const pieza = (texto: string | RegExp) =>
      typeof texto === 'string' ? new RegExp(texto.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'), 'i') : texto;
    const ver: Paseo['ver'] = async (texto) => {
      await phone.see(pieza(texto));
      await expect.poll(() => platform.requests.filter(({ status }) => status === 0)).toEqual([]);
      expect(platform.unknown()).toEqual([]);
      expect(phone.isSeen('Reintentar')).toBe(false);
    };

    phone.open();
    await entrar(phone, email);
    await dia({
      ver,
      async pestana(nombre, texto) {
        vistas.add(await phone.tapTab(pieza(nombre)));
        await ver(texto);
      },
      async boton(nombre, texto) {
        if (nombre === 'Volver') phone.back();
        else await phone.tap(pieza(nombre));
        await ver(texto);
      },
    });
    expect([...vistas].sort()).toEqual(phone.tabs().sort());
  });
