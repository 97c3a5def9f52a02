import { ALUMNA, lucia } from '../../support/alumna';
import { expect, test } from '../../support/test';

test('the first day: four questions, one impossible date, a lost save, and the plan', async ({
  app,
  page,
  platform,
}) => {
  const alumna = lucia(platform);
  alumna.onboarding = { completed: false };
  await app.prepare({ edition: 'pumo-aula' });
  await app.open();
  await page.getByLabel('Email').fill('alumna@kovri.test');
  await page.getByLabel('Contraseña').fill('kovri');
  await page.getByRole('button', { name: 'Iniciar sesión' }).click();
  const elegir = (name: string) => page.getByRole('button', { name }).click();
  await elegir('Tengo fecha de examen');
  await page.getByLabel('¿Cuándo es tu examen?').fill('31/04/2026');
  await elegir('Continuar');
  await expect(page.getByText('Pon una fecha válida (DD/MM/AAAA).')).toBeVisible();
  await page.getByLabel('¿Cuándo es tu examen?').fill('30/04/2026');
  await elegir('Continuar');
  await elegir('Empiezo de cero');
  await elegir('Tests tipo examen');
  await elegir('~30 min');

  platform.fault({ method: 'PUT', path: '/mobile/aula/onboarding', times: 1, drop: 'request' });
  await elegir('Empezar mi preparación');
  const dialogo = page.getByRole('alertdialog');
  await expect(dialogo).toContainText('No se pudo guardar, reintenta.');
  await dialogo.getByRole('button').click();
  await expect(page.getByText('🎯 Tengo fecha de examen')).toBeVisible();
  await elegir('Empezar mi preparación');

  await page.getByRole('tab', { name: 'Tab Practicar' }).click();
  await elegir('Mi preparación');
  await expect(page.getByText('Tienes fecha de examen')).toBeVisible();
  expect(alumna.onboarding).toEqual({
    completed: true,
    objetivoTipo: 'fecha_examen',
    experiencia: 'cero',
    metodoPreferido: 'tests',
    tiempoDiario: 'medio',
    objetivoFecha: '2026-04-30',
  });

  await elegir('Ajustar mi plan');
  await elegir('Saltar');
  await expect(page).toHaveURL(/\/aprende$/);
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
  await page.getByRole('button', { name: '30 días' }).click();
  await expect(page.getByText('Objetivo: 9 de abril · faltan 30 días · meta 95%')).toBeVisible();
  await page.reload();
  await expect(page.getByText('faltan 30 días')).toBeVisible();
  await page.getByRole('button', { name: 'Cambiar objetivo' }).click();
  await expect(page.getByRole('button', { name: '30 días' })).toBeVisible();
});

test('a card session in which one grade fails at first', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards/1?tema=13');
  platform.fault({ method: 'POST', path: '/aula/flashcards/grade', times: 1, drop: 'answer' });
  for (let i = 1; i <= 5; i++) {
    await expect(page.getByRole('heading', { name: `Flashcards ${i}/5` })).toBeVisible();
    await page.getByRole('button', { name: 'Mostrar respuesta' }).dblclick({ position: { x: 20, y: 20 } });
    await page.getByRole('button', { name: i === 2 ? 'Otra vez' : 'Bien' }).click();
  }
  await expect(page.getByText('5 cartas · 80% acierto · 1 min')).toBeVisible();
  const notas = platform.sent('POST', '/aula/flashcards/grade').map(({ body }) => body);
  expect(notas).toHaveLength(6);
  expect(notas[1]).toEqual(notas[0]);
  expect(platform.sent('POST', '/aula/flashcards/session/finish')[0]!.body).toMatchObject({ tema: 13 });

  await page.getByRole('button', { name: 'Terminar' }).click();
  await app.open('/flashcards/1?tema=13');
  await expect(page.getByText('¡Sin cartas pendientes!')).toBeVisible();
});

test('a card graded without coverage does not come again', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards/1?tema=13');
  await expect(page.getByRole('heading', { name: 'Flashcards 1/5' })).toBeVisible();
  platform.reach(false);
  await page.getByRole('button', { name: 'Mostrar respuesta' }).click();
  await page.getByRole('button', { name: 'Bien' }).click();
  await expect(page.getByRole('heading', { name: 'Flashcards 2/5' })).toBeVisible();
  platform.reach(true);
  platform.fault({ method: 'POST', path: '/aula/flashcards/grade', wait: 800 });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Flashcards 1/4' })).toBeVisible();
});
