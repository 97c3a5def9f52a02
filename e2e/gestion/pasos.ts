import type { Page } from '@playwright/test';

import { botonExacto as boton } from '../support/locators';

export { botonExacto as boton, texto } from '../support/locators';

export const OFICINA = { as: 'oficina@kovri.test' };

/** What a pull does on a phone. */
export const actualizar = (page: Page) => boton(page, 'Actualizar').press('Enter');
