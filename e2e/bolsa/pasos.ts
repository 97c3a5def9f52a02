import type { Page } from '@playwright/test';

import { abrirProfesor } from '../support/abrirProfesor';
import type { App } from '../support/test';

export { boton } from '../support/locators';

export { BOLSA } from '../../fake-api/areas/bolsa/modelo';

export const abrir = (app: App, path = '/bolsa') => abrirProfesor(app, path);

/** A segment, or a tab of the bar, by the beginning of its name. */
export const pestana = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });

export const grupo = (page: Page, name: string) => page.getByRole('group', { name });
