import { expect, type FrameLocator, type Locator, type Page } from '@playwright/test';

type Scope = Page | Locator | FrameLocator;
type Name = string | RegExp;

// A text is the whole spoken label or title; a piece of it is given as a regular expression.

export const boton = (scope: Scope, name: Name) => scope.getByRole('button', { name, exact: true });

export const campo = (scope: Scope, name: Name) => scope.getByRole('textbox', { name, exact: true });

export const dialogo = (page: Page, name: Name) => page.getByRole('alertdialog', { name, exact: true });

/** Leaves out what stands on the screens and tabs behind the one in front. */
export const texto = (scope: Scope, text: Name) =>
  scope.getByText(text, { exact: true }).filter({ visible: true });

export const toast = (page: Page, text: Name) =>
  expect(page.getByRole('alert').getByText(text)).toBeVisible();

/** Taps a button of the dialog with that title. */
export const responder = (page: Page, titulo: string, name: string) =>
  boton(dialogo(page, titulo), name).click();

export async function pulsar(page: Page, ...nombres: Name[]) {
  for (const name of nombres) await boton(page, name).click();
}
