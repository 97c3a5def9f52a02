/*
 * Follows an instructor's contracts: registering a class, cancelling with and without cause, and
 * what a cancellation does to the ceiling. The first test moves between contracts, signature and
 * agenda; the others work in the cancellation window, where they check the bodies sent and what
 * remains after a refusal. Answers are held back where a double tap or a change of window has to
 * come before them.
 */
import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { bolsa } from '../../fake-api/areas/bolsa';
import { expect, test } from '../support/test';
import { abrir, BOLSA, boton, grupo, pestana } from './pasos';

const CANCELAR = `${BOLSA}/contratos/:id/cancelar`;
const CONFIRMAR = 'Confirmar la cancelación del contrato';
/**
 * The refusal for a contract that can no longer be cancelled, given in place of the platform's own
 * answer.
 */
const CERRADO = { status: 409, body: { error: 'contrato_no_cancelable' } };

test('"Registrar clase" leads to the signature of today\'s class, or to booking one', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/bolsa?seccion=contratos');
  // Neighbouring elements are read without a gap between their texts, hence "marquedan".
  await expect(grupo(page, 'Contrato con Iker Zabalza Mena, en plazo')).toContainText(
    'Primera clase antes del 12 marquedan 2 días',
  );
  await expect(grupo(page, 'Contrato con Amaia')).toContainText('Esperando la firma del alumno');
  // This student has a class under way, so the button goes straight to its signature. The other
  // contract has none, and its button leads to the agenda.
  await boton(page, 'Registrar clase con Lucía Marín Soto').click();
  await expect(page).toHaveURL(new RegExp(`/asistencia/${CLASES.enCurso}`));
  await expect(page.getByText('Firma de Lucía Marín Soto')).toBeVisible();
  await boton(page, 'Volver').click();

  // Twice, because the agenda is already known to the app on the second visit and must open its
  // booking window again all the same.
  for (let vez = 0; vez < 2; vez++) {
    await boton(page, 'Registrar clase con Iker Zabalza Mena').click();
    await expect(page.getByText('Crea la clase con Iker Zabalza Mena y fírmala al terminar')).toBeVisible();
    await expect(page).toHaveURL(/\/agenda\?agendar=1&t=\d+/);
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.keyboard.press('Escape');
    await pestana(page, 'Bolsa').click();
  }

  // Whoever has booked the class comes back to a contract that knows it.
  await pestana(page, 'Agenda').click();
  const iker = platform.of(bolsa).contratos.find(({ nombre }) => nombre.startsWith('Iker'))!;
  // Stands in for booking and signing: contract and class get the same student id, which is how
  // the button finds the class afterwards. It is changed while the agenda is showing, so the
  // contracts have to be read again on return.
  Object.assign(iker, { firmadas: 3, alumnoId: 504 });
  Object.assign(
    platform.of(agenda).clases.find(({ id }) => id === CLASES.planificada)!,
    { alumnoId: 504 },
  );
  await pestana(page, 'Bolsa').click();
  await expect(grupo(page, 'Contrato con Iker')).toContainText('3 clases firmadas');
  await boton(page, 'Registrar clase con Iker Zabalza Mena').click();
  await expect(page).toHaveURL(/\/asistencia\/\d+/);
});

test('a cancellation is refused, then accepted, and one without cause lowers the ceiling', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/bolsa?seccion=contratos');
  const motivo = page.getByLabel('Motivo de la cancelación');
  await boton(page, 'Cancelar el contrato con Lucía Marín Soto').click();
  // Four characters, but two without the blanks: too short a reason.
  await motivo.fill(' no ');
  await expect(boton(page, CONFIRMAR)).toBeDisabled();
  await motivo.fill(' Se muda a Bilbao ');
  await page.getByRole('switch', { name: 'Con causa justificada' }).click();
  await expect(page.getByText('Con causa justificada no afecta a tu techo.')).toBeVisible();
  // Refused once only. The window stays open with its reason and its switch, and the second tap
  // sends the same body again.
  platform.fault({ path: CANCELAR, answer: CERRADO, times: 1 });
  await boton(page, CONFIRMAR).click();
  await expect(page.getByRole('dialog').getByText('Este contrato ya no se puede cancelar')).toBeVisible();
  await boton(page, CONFIRMAR).click();
  await expect(page.getByText('Contrato cancelado con causa')).toBeVisible();
  await expect(page.getByText('3 vivos')).toBeVisible();

  await boton(page, 'Cancelar el contrato con Iker Zabalza Mena').click();
  // The reason given for the first contract must not turn up in the window of the next.
  await expect(motivo).toHaveValue('');
  // What the keyboard leaves of a small phone.
  const pantalla = page.viewportSize()!;
  await page.setViewportSize({ width: 360, height: 340 });
  await motivo.fill('Sin huecos');
  await expect(page.getByText('Cancelar sin causa cuenta como incumplido')).toBeInViewport({ ratio: 1 });
  await page.setViewportSize(pantalla);
  // The held answer keeps the first request open during the double click, so a second one would
  // have its chance to go out.
  const linea = platform.hold('POST', CANCELAR);
  await boton(page, CONFIRMAR).dblclick();
  linea.release();
  await expect(page.getByText('Contrato cancelado. Cuenta como incumplido.')).toBeVisible();
  const conCausa = { motivo: 'Se muda a Bilbao', con_causa: true };
  // Three requests: the refused one, its repeat, and a single one for the double click. The
  // reasons arrive without the blanks around them.
  expect(platform.sent('POST', CANCELAR).map(({ body }) => body)).toEqual([
    conCausa,
    conCausa,
    { motivo: 'Sin huecos', con_causa: false },
  ]);

  await pestana(page, 'Todos').click();
  await expect(grupo(page, 'Contrato con Iker Zabalza Mena, incidencia')).toContainText('Sin huecos');
  await expect(page.getByText('2 vivos')).toBeVisible();
  await pestana(page, 'Reputación').click();
  for (const texto of [
    'Puedes publicar hasta VIP',
    'Llevas 0.',
    'Techo reducido hasta el 08/06',
    '2 de 4',
    '67 %',
  ])
    await expect(page.getByText(texto)).toBeVisible();
});

test("a late answer to a cancellation is told, and leaves another contract's window alone", async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/bolsa?seccion=contratos');
  const motivo = page.getByLabel('Motivo de la cancelación');
  // The refusal comes first because it leaves the contract in place for the second round. With
  // `undefined` the platform gives its own answer, and the contract is cancelled.
  for (const [answer, texto] of [
    [CERRADO, 'Este contrato ya no se puede cancelar'],
    [undefined, 'Contrato cancelado. Cuenta como incumplido.'],
  ] as const) {
    platform.heal();
    const linea = platform.hold('POST', CANCELAR, answer);
    await boton(page, 'Cancelar el contrato con Lucía Marín Soto').click();
    await motivo.fill('Se muda');
    await boton(page, CONFIRMAR).click();
    // Closes the window while the request is still waiting; the answer then arrives when another
    // contract's window is open and filled in.
    await page.keyboard.press('Escape');
    await boton(page, 'Cancelar el contrato con Iker Zabalza Mena').click();
    await motivo.fill('Otro');
    linea.release();
    // A toast passes; an error in the window would stay.
    await expect(page.getByText(texto)).toBeVisible();
    await page.clock.fastForward(3000);
    await expect(page.getByText(texto)).toBeHidden();
    // The late answer has neither closed this window nor emptied its field.
    await expect(motivo).toHaveValue('Otro');
    await boton(page, 'Volver').click();
  }
});
