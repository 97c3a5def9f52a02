/*
 * Walks a student through the questions that make up her study plan, and through the exam goal on
 * the preparation screen. The first test signs in by the form, answers everything, loses one save
 * and compares what the platform has stored with the choices made; then it leaves the questions
 * without saving and finally answers them anew. The second sets a goal in days and moves the clock
 * to see the countdown follow.
 */
import { ALUMNA, lucia } from '../../support/alumna';
import { dobleToque } from '../../support/dobleToque';
import { boton } from '../../support/locators';
import { expect, test } from '../../support/test';

test('the first day: four questions, one impossible date, a lost save, and the plan', async ({
  app,
  page,
  platform,
}) => {
  // The student is kept rather than her `onboarding`, which is read through her again at the end,
  // after the app has saved.
  const alumna = lucia(platform);
  alumna.onboarding = { completed: false };
  await page.setViewportSize({ width: 320, height: 568 });
  await app.prepare({ edition: 'pumo-aula' });
  await app.open();
  await page.getByLabel('Email').fill('alumna@kovri.test');
  await page.getByLabel('Contraseña').fill('kovri');
  await boton(page, 'Iniciar sesión').click();
  const elegir = (name: string | RegExp) => boton(page, name).click();
  await elegir(/^Tengo fecha de examen/);
  // The small window matters here: a ratio of 1 demands that the whole field is in view, not just
  // its edge.
  await expect(page.getByLabel('¿Cuándo es tu examen?')).toBeInViewport({ ratio: 1 });
  // Typed key by key and without slashes, as on a number pad. April has 30 days, so the 31st must
  // be refused.
  await page.getByLabel('¿Cuándo es tu examen?').pressSequentially('31042026');
  await elegir('Continuar');
  await expect(page.getByText('Pon una fecha válida (DD/MM/AAAA).')).toBeVisible();
  await page.getByLabel('¿Cuándo es tu examen?').fill('30/04/2026');
  await elegir('Continuar');
  // Were the second tap taken as an answer, the method question would be over and the next step
  // would not find its button.
  await dobleToque(page, boton(page, 'Empiezo de cero'), boton(page, 'Tests tipo examen'), 250);
  await elegir('Tests tipo examen');
  await elegir('~30 min');

  // The request itself is lost, so nothing is stored. Only the first save is hit, and the second
  // tap on the same button gets through.
  platform.fault({ method: 'PUT', path: '/mobile/aula/onboarding', times: 1, drop: 'request' });
  await elegir('Empezar mi preparación');
  const dialogo = page.getByRole('alertdialog');
  await expect(dialogo).toContainText('No se pudo guardar, reintenta.');
  await dialogo.getByRole('button').click();
  // The chosen goal is still on the screen after the error, so the student need not answer again.
  await expect(page.getByText('🎯 Tengo fecha de examen')).toBeVisible();
  await elegir('Empezar mi preparación');

  await page.getByRole('tab', { name: 'Tab Practicar' }).click();
  await elegir(/^Mi preparación/);
  await expect(page.getByText('Tienes fecha de examen')).toBeVisible();
  expect(alumna.onboarding).toEqual({
    completed: true,
    objetivoTipo: 'fecha_examen',
    experiencia: 'cero',
    metodoPreferido: 'tests',
    tiempoDiario: 'medio',
    objetivoFecha: '2026-04-30',
  });

  // Whoever has a plan may leave the questions again, and keeps it.
  const guardados = platform.sent('PUT', '/mobile/aula/onboarding').length;
  // Both ways out must lead back to the plan. The number of saves was taken before the loop, so
  // the lost one and its repeat do not disturb the comparison.
  for (const salida of ['Atrás', 'Saltar']) {
    await elegir('Ajustar mi plan');
    await elegir(salida);
    await expect(page).toHaveURL(/\/preparacion$/);
  }
  expect(platform.sent('PUT', '/mobile/aula/onboarding')).toHaveLength(guardados);

  await elegir('Ajustar mi plan');
  // "Cuanto antes" asks for no date, so four taps answer all the questions.
  for (const respuesta of ['Cuanto antes', 'He estudiado algo', 'Tests tipo examen', '~30 min'])
    await elegir(respuesta);
  await elegir('Empezar mi preparación');
  await expect(page).toHaveURL(/\/aprende$/);
  // A count also includes hidden elements, so a second set of tabs left beneath the screen would
  // show up here.
  await expect(page.getByLabel('Tab Practicar')).toHaveCount(1);
});

test('a student who skipped the questions sets a date, which stays on the phone', async ({
  app,
  page,
  platform,
}) => {
  lucia(platform).onboarding = { completed: true };
  await app.prepare(ALUMNA);
  await app.open('/preparacion');
  await boton(page, '30 días').click();
  // The test clock stands at 10 March: 30 days on is 9 April.
  await expect(page.getByText('Objetivo: 9 de abril · faltan 30 días · meta 95%')).toBeVisible();
  await page.reload();
  await expect(page.getByText('faltan 30 días')).toBeVisible();

  // The screen was left open overnight.
  await app.takeUpAt(new Date('2026-03-11T10:00:00+01:00'));
  // The goal keeps its date and the countdown drops by one. A new goal of 7 days then counts from
  // 11 March and falls on the 18th.
  await expect(page.getByText('Objetivo: 9 de abril · faltan 29 días')).toBeVisible();
  await boton(page, 'Cambiar objetivo').click();
  await boton(page, '7 días').click();
  await expect(page.getByText('Objetivo: 18 de marzo · faltan 7 días')).toBeVisible();
});
