import type { Page } from '@playwright/test';

import { boton } from '../support/locators';

export { boton, texto } from '../support/locators';

export const OFICINA = { as: 'oficina@kovri.test' };

/** What a pull does on a phone. */
export const actualizar = (page: Page) => boton(page, 'Actualizar').press('Enter');
