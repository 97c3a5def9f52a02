/*
 * Fills in the login form and sends it, without waiting for the outcome: the caller checks that.
 */
import type { Page } from '@playwright/test';
import { boton } from './locators';

/** Signs in on the login screen. */
export async function entrar(page: Page, email: string, password = 'kovri') {
  await page.getByLabel('Email').fill(email);
  await page.getByLabel('Contraseña').fill(password);
  await boton(page, 'Iniciar sesión').click();
}
