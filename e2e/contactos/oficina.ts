import type { Page } from '@playwright/test';
import { boton } from '../support/locators';

export const OFICINA = { as: 'oficina@kovri.test' };
export const BUSCADOR = 'Buscar contacto (nombre, DNI, telefono)';

/** A row of the list of contacts that can be tapped. */
export const fila = (page: Page, nombre: string) => boton(page, new RegExp(nombre));
