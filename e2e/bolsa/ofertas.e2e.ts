/*
 * Publishes, pauses and lists an instructor's offers, and checks how the screens cope with failed
 * loads and with answers that lack most of their fields. An offer is either independent, with a
 * price of its own, or attached to a school whose terms it takes. Most tests set the platform's
 * state or faults first, go through the form or the list, and then compare the bodies sent. The
 * last two look at sparse data and at an instructor without access.
 */
import { bolsa } from '../../fake-api/areas/bolsa';
import { expect, test } from '../support/test';
import { abrir, BOLSA, boton, grupo, pestana } from './pasos';

const OFERTAS = `${BOLSA}/ofertas`;
const ESTADO = `${BOLSA}/estado`;

test('an independent offer keeps below the ceiling, and a lower price takes the PIN', async ({
  app,
  page,
  platform,
}) => {
  // Set before the app opens, because the form takes the ceiling from the status it loads.
  platform.of(bolsa).techo = 'vip';
  await abrir(app);
  await boton(page, 'Nueva oferta').click();
  // The zone tapped twice is ticked and unticked again, so two remain, in the order in which they
  // were chosen.
  for (const name of ['Tudela', 'Tajonar', 'Estella', 'Tajonar'])
    await page.getByRole('checkbox', { name }).click();
  // Comma and euro sign are accepted as typed; the body carries the number 28.5.
  await page.getByLabel('Precio por clase en euros').fill('28,5 €');
  const publicar = boton(page, 'Publicar oferta');
  await expect(page.getByText('Tu techo actual es VIP: no puedes publicar Gold todavía.')).toBeVisible();
  await expect(publicar).toBeDisabled();
  // A longer wait for the first class takes the offer out of Gold, and the button comes free. It
  // ends at 11 days and, after the next step, 2 places.
  await boton(grupo(page, 'Primera clase en'), 'Más').click();
  await boton(grupo(page, 'Plazas'), 'Menos').click();
  await publicar.click();

  const pin = page.getByPlaceholder('••••');
  // Three digits and a letter are no PIN, so nothing can be confirmed.
  await pin.fill('1a11');
  await expect(boton(page, 'Confirmar')).toBeDisabled();
  await pin.fill('1111');
  await pin.press('Enter');
  await expect(page.getByText('PIN incorrecto')).toBeVisible();
  // A wrong PIN stays in the field to be corrected.
  await expect(pin).toHaveValue('1111');
  await boton(page, 'Cancelar').click();
  await publicar.click();
  // The third request is the offer sent afresh without a PIN. Waiting for it makes sure that the
  // empty field belongs to the new window.
  await expect.poll(() => platform.sent('POST', OFERTAS)).toHaveLength(3);
  await expect(pin).toHaveValue('');
  await pin.fill('2468');
  await boton(page, 'Confirmar').click();

  await expect(page.getByText('Oferta publicada')).toBeVisible();
  await expect(grupo(page, 'Oferta B Autoescuela Vega').filter({ hasText: 'Tudela, Estella' })).toContainText(
    '28,50 € la clase2 plazas libres',
  );
  const oferta = {
    sombrero: 'independiente',
    prestadora_franquicia_id: 31,
    permiso_id: 1,
    zonas: ['tudela', 'estella'],
    plazo_dias: 11,
    plazas_total: 2,
    activar: true,
    precio_clase: 28.5,
  };
  // Each of the two attempts first goes out without a PIN, and again with the one typed. The offer
  // itself is the same in all four.
  expect(platform.sent('POST', OFERTAS).map(({ body }) => body)).toEqual([
    oferta,
    { ...oferta, pin: '1111' },
    oferta,
    { ...oferta, pin: '2468' },
  ]);
});

test('an attached offer takes the terms of its school, and a late answer leads nowhere', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  await expect(boton(page, 'Nueva oferta')).toBeVisible();
  // The form reads the status again, and that brings a candidate more.
  await page.clock.fastForward(61_000);
  // The status is more than a minute old, so the form asks for it again. Held back, it arrives
  // only after the choices have been made.
  const lineaEstado = platform.hold('GET', ESTADO);
  await boton(page, 'Nueva oferta').click();
  await page.getByRole('checkbox', { name: 'Noáin' }).click();
  await pestana(page, 'Adscrito').click();
  await expect(page.getByLabel('Precio por clase en euros')).toBeHidden();
  const { candidatos } = platform.of(bolsa);
  // Makes the fresh status differ from the known one, so that the form really receives new data
  // while it is half filled in.
  candidatos.push({ ...candidatos[0]!, id: 99, pendiente: true });
  // The wait has to begin before the release; set up afterwards, it could miss the answer.
  await Promise.all([page.waitForResponse(`**${ESTADO}`), lineaEstado.release()]);
  // The zone and the attached mode must have outlived the new status. This first try is refused as
  // a duplicate of an existing offer.
  await boton(page, 'Publicar oferta').click();
  await expect(page.getByText('Ya tienes una oferta igual')).toBeVisible();

  await page.getByRole('radio', { name: 'Autoescuela Arga' }).click();
  await expect(page.getByText('Tarifa de la autoescuela')).toBeVisible();
  await page.getByRole('switch', { name: 'Activar al publicar' }).click();
  const linea = platform.hold('POST', OFERTAS);
  // The answer is held, so the second click falls while the first request is still open.
  await boton(page, 'Guardar en pausa').dblclick();
  await boton(page, 'Atrás').click();
  // A new form is open when the answer to the old one arrives. It may show its message but must
  // not lead away, which is why "Atrás" still works afterwards.
  await boton(page, 'Nueva oferta').click();
  linea.release();
  await expect(page.getByText('Oferta guardada en pausa')).toBeVisible();
  await boton(page, 'Atrás').click();
  await expect(grupo(page, 'Oferta B Autoescuela Arga')).toContainText(
    /PAUSADA.*Tarifa tarifa de Autoescuela Arga/,
  );
  // The first request is the refused duplicate. One more remains in spite of the double click, and
  // it has no price, since the school's tariff applies.
  expect(
    platform
      .sent('POST', OFERTAS)
      .slice(1)
      .map(({ body }) => body),
  ).toEqual([
    {
      sombrero: 'adscrito',
      prestadora_franquicia_id: 33,
      permiso_id: 1,
      zonas: ['noain'],
      plazo_dias: 15,
      plazas_total: 3,
      activar: false,
    },
  ]);
});

test('offers are paused one at a time, and a refusal moves no switch', async ({ app, page, platform }) => {
  await abrir(app);
  const primera = grupo(page, 'Oferta B Autoescuela Vega').getByRole('switch');
  const pausada = grupo(page, 'Oferta A2').getByRole('switch');
  const linea = platform.hold('PATCH', `${OFERTAS}/11`);
  await primera.click();
  await expect(primera).toBeDisabled();
  // The other switch can still be clicked, but its tap is dropped while the first change is under
  // way; the single PATCH below shows it.
  await pausada.click();
  linea.release();
  await expect(page.getByText('Oferta pausada')).toBeVisible();
  await expect(primera).toHaveAccessibleName('Activar oferta');
  expect(platform.sent('PATCH', `${OFERTAS}/:id`).map(({ body }) => body)).toEqual([{ estado: 'pausada' }]);

  platform.fault({ method: 'PATCH', path: `${OFERTAS}/13`, answer: { status: 403 } });
  await pausada.click();
  await expect(page.getByText('No tienes acceso a la bolsa')).toBeVisible();
  // The refused change leaves the switch off, as the platform has it.
  await expect(pausada).not.toBeChecked();
});

test('a failed load is neither "no offers" nor "no school"', async ({ app, page, platform }) => {
  // The expression covers each path that contains the base path, so status, offers and candidates
  // fail alike.
  platform.fault({ path: new RegExp(BOLSA), answer: { status: 403 } });
  // The platform is empty as well. The same data thus shows the error while the fault lasts and
  // the true empty state once it is healed.
  Object.assign(platform.of(bolsa), { ofertas: [], candidatos: [], propia: null, adscritas: [] });
  await abrir(app, '/bolsa/nueva-oferta');
  await expect(page.getByText('No se han podido cargar tus autoescuelas.')).toBeVisible();
  await expect(boton(page, 'Reintentar')).toBeVisible();

  await app.open('/bolsa');
  await expect(page.getByText('No se han podido cargar tus ofertas.')).toBeVisible();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('TECHO: GOLD')).toBeVisible();
  // With no offers the usual button gives way to the one for a first offer.
  await expect(boton(page, 'Nueva oferta')).toBeHidden();
  await boton(page, 'Publicar mi primera oferta').click();
  await expect(page.getByText('No tienes ninguna autoescuela con la que publicar.')).toBeVisible();
});

test('answers that hold nothing but ids are shown in every segment', async ({ app, page, platform }) => {
  // The keys are paths below the base, the values are the bodies sent back. The confirmation
  // succeeds with no body at all, and the candidate's id holds a slash to test how the address is
  // built.
  const cuerpos = {
    estado: { adherido: true, zonas: [{ slug: 'baztan' }], franquicias_adscritas: [{ id: 'f' }] },
    ofertas: [{ id: 'o' }],
    candidatos: [{ candidatura_id: 'c/1', alumno: null }],
    'candidatos/:id/confirmar': undefined,
    contratos: { contratos: [{ id: 'k', estado: 'en_plazo' }] },
    reputacion: {},
  };
  for (const [ruta, body] of Object.entries(cuerpos))
    platform.fault({ path: `${BOLSA}/${ruta}`, answer: { status: 200, body } });
  await abrir(app);
  await expect(grupo(page, 'Oferta — Autoescuela')).toContainText('— la clase');
  await pestana(page, 'Candidatos').click();
  await expect(page.getByText('Ha elegido tu oferta Independiente · VIP')).toBeVisible();
  await boton(page, 'Confirmar a Alumno').click();
  await boton(page, 'Confirmar').click();
  await expect(page.getByText('Sin teléfono en la ficha')).toBeVisible();
  // The empty answer named no contract, so there is nothing that could be undone.
  await expect(boton(page, 'Deshacer la confirmación')).toBeHidden();
  // The slash is encoded as `%2F`; left as it is, it would split the id into two path segments.
  expect(platform.sent('POST', `${BOLSA}/candidatos/c%2F1/confirmar`)).toHaveLength(1);
  await boton(page, 'Listo').click();
  await pestana(page, 'Contratos').click();
  await expect(grupo(page, 'Contrato con Alumno')).toContainText('Independiente0 clases firmadas');
  await pestana(page, 'Reputación').click();
  // Without figures a dash is shown, not a zero.
  await expect(page.getByText('—plazos cumplidos', { exact: true })).toBeVisible();
  await expect(page.getByText('Aún no has cerrado ningún plazo.')).toBeVisible();
  await app.open('/bolsa/nueva-oferta');
  await expect(page.getByText('No tienes permisos publicables con esta autoescuela.')).toBeVisible();
  // A zone that has no name is listed by its slug.
  await expect(page.getByRole('checkbox')).toHaveText(['baztan']);
});

test('an instructor who has not joined sees no such tab', async ({ app, page, platform }) => {
  await app.prepare({ as: 'varios@kovri.test', identidad: 'profesor' });
  await app.open();
  // Waits for the status to be answered. Before that the tab might be absent merely because the
  // app does not know yet.
  await expect.poll(() => platform.sent('GET', ESTADO)[0]?.status).toBe(200);
  await pestana(page, 'Alumnos').click();
  // The students being listed shows that the app is up, so the missing tab is not just a screen
  // still loading.
  await expect(page.getByText('Sara Molina').first()).toBeVisible();
  await expect(pestana(page, 'Bolsa')).toBeHidden();
});
