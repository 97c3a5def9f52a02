import { expect, type Locator, type Page } from '@playwright/test';

import { boton as botonDe } from '../support/locators';

/** What a journey through the agenda's sheets taps and reads. */
export function hojasDe(page: Page) {
  const hoja = page.getByRole('dialog').first();
  const boton = (name: string | RegExp) => botonDe(page, name);
  const centro = async (elemento: Locator) => {
    await elemento.hover();
    const { x, y, width, height } = (await elemento.boundingBox())!;
    return [x + width / 2, y + height / 2] as const;
  };
  return {
    hoja,
    boton,
    enHoja: (name: string | RegExp) => botonDe(hoja, name),
    opcion: (name: string | RegExp) => page.getByRole('radio', { name, exact: true }),
    texto: (text: string | RegExp) => page.getByText(text, { exact: true }),
    /** The row of a list that begins at a time. */
    fila: (hora: string) => boton(new RegExp(`^${hora} `)),
    async responder(pregunta: string, respuesta: string) {
      await botonDe(page.getByRole('alertdialog').filter({ hasText: pregunta }), respuesta).click();
    },
    /** Reads a toast and lets it go: one that follows would have only the rest of its time. */
    async aviso(texto: string) {
      await expect(page.getByRole('alert').filter({ hasText: texto })).toBeVisible();
      await page.clock.fastForward(3000);
    },
    async mantener(elemento: Locator) {
      await centro(elemento);
      await page.mouse.down();
      await expect(hoja).toBeVisible();
      await page.mouse.up();
    },
    async arrastrar(elemento: Locator, dx: number, dy: number) {
      const [x, y] = await centro(elemento);
      await page.mouse.down();
      await page.mouse.move(x + dx, y + dy, { steps: 5 });
      await page.mouse.up();
    },
  };
}
