import type { Locator, Page } from '@playwright/test';

import { agenda } from '../../fake-api/areas/agenda';
import { nuevaClase } from '../../fake-api/areas/agenda/modelo';
import { INES } from '../../fake-api/areas/agenda/personas';
import { instante } from '../../fake-api/madrid';
import { centroDe, deslizar } from '../support/arrastrar';
import { boton, dialogo as pregunta, toast } from '../support/locators';
import { type App, expect, test } from '../support/test';

const MOVER = '/mobile/profesor/clases/:id/reprogramar';
const COPIAR = '/mobile/profesor/clases/:id/copiar';
const EVENTO = '/mobile/profesor/eventos/:id';
/** The width of one of five days on the journeys' phone. A minute is one point high. */
const DIA = (390 - 34) / 5;

/** The first of the week with that start and title. */
const bloque = (page: Page, name: string) => boton(page, name).first();
const levantado = (cual: Locator) => expect(cual.locator('..')).toHaveCSS('opacity', '0.9');

/** The phone knows no view yet: the platform says that hers is the week. */
async function abrir(app: App) {
  await app.prepare({ as: 'varios@kovri.test', identidad: 'profesor' });
  await app.open('/agenda');
  await expect(boton(app.page, 'Ver el Mar 10 en la lista diaria')).toBeVisible();
}

async function arrastrar(page: Page, nombre: string, dias: number, minutos: number) {
  const { x, y } = await centroDe(bloque(page, nombre));
  await page.mouse.down();
  await levantado(bloque(page, nombre));
  // Briskly: the first move of a long drag has left the block already.
  await page.mouse.move(x + dias * DIA, y + minutos, { steps: 2 });
  await page.mouse.up();
}

test('a class is moved through both confirmations, and is marked until its student is told', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  await arrastrar(page, '11 Iván Cortés Rey', 1, 105);
  await expect(page.getByText('Soltada en miércoles 11, 12:45')).toBeVisible();
  await boton(page, /Mover aquí/).dblclick();
  await expect(pregunta(page, 'No le quedan clases')).toBeVisible();
  await expect(page.getByLabel('12:45 Iván Cortés Rey')).toBeAttached();
  await boton(page, 'Mover igualmente').click();
  await boton(pregunta(page, 'Ya tienes clase a esa hora'), 'Mover igualmente').click();

  await expect(page.getByText('Iván Cortés Rey · ahora miércoles 11, 12:45')).toBeVisible();
  const destino = { fecha_destino: '2026-03-11', hora_destino: 12, minuto_destino: 45, duracion_min: 45 };
  expect(platform.sent('POST', MOVER).map(({ body }) => body)).toEqual([
    destino,
    { ...destino, confirmar_sin_saldo: true },
    { ...destino, confirmar_sin_saldo: true, confirmar_conflicto: true },
  ]);
  await boton(page, /Ahora no/).click();
  await expect(bloque(page, '12:45 Iván Cortés Rey')).toContainText('!');

  await arrastrar(page, '12:45 Iván Cortés Rey', 1, 0);
  await boton(page, /Mover aquí/).click();
  await boton(page, 'Mover igualmente').click();
  await boton(page, /Avisar al alumno por WhatsApp/).click();
  await toast(page, 'Aviso enviado');
  await expect(bloque(page, '12:45 Iván Cortés Rey')).not.toContainText('!');
  expect(platform.sent('POST', /recordatorio-whatsapp/).map(({ body }) => body)).toEqual([{ plazo: 'sin' }]);
});

test('a move that is refused or not confirmed puts the block back, also when nothing can be fetched', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  await arrastrar(page, '12:30 Sara Molina Pardo', -2, 30);
  await boton(page, /Mover aquí/).click();
  await pregunta(page, 'La clase ya ha pasado').getByRole('button').click();
  await expect(bloque(page, '12:30 Sara Molina Pardo')).toBeVisible();

  await arrastrar(page, '11 Iván Cortés Rey', 0, 75);
  await boton(page, /Mover aquí/).click();
  await boton(page, 'Mover igualmente').click();
  await expect(pregunta(page, 'Ya tienes clase a esa hora')).toBeVisible();
  platform.reach(false);
  await page.keyboard.press('Escape');
  await expect(boton(page, '11 Iván Cortés Rey')).toHaveCount(2);
  await expect(bloque(page, '12:15 Iván Cortés Rey')).toBeHidden();
});

test('a move that fails after the agenda was left asks nothing, and is still told', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  const linea = platform.hold('POST', MOVER);
  await arrastrar(page, '11 Iván Cortés Rey', 1, 0);
  await boton(page, /Mover aquí/).click();
  await page.getByRole('tab', { name: /Vehículos/ }).click();
  await expect(page).toHaveURL(/vehiculos/);
  linea.release();
  await toast(page, 'No se ha podido mover');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('an event moves within its day only, and a duplicate needs coverage', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  await arrastrar(page, '14 Clase teórica', 1, 0);
  await toast(page, 'Los eventos se mueven dentro del mismo día.');
  await arrastrar(page, '14 Clase teórica', 0, -90);
  await toast(page, 'Ese horario está ocupado');
  await arrastrar(page, '14 Clase teórica', 0, 37);
  await toast(page, 'Clase teórica: 14:30–15:30');
  await expect(bloque(page, '14:30 Clase teórica')).toBeVisible();
  expect(platform.sent('PATCH', EVENTO).map(({ body }) => body.horaInicio)).toEqual(['12:30', '14:30']);

  const duplicar = async () => {
    await arrastrar(page, '12:30 Sara Molina Pardo', 1, 30);
    await boton(page, /Duplicar aquí/).click();
  };
  platform.fault({ method: 'POST', path: COPIAR, drop: 'answer', times: 1 });
  await duplicar();
  await toast(page, 'Clase duplicada');
  await app.cutNetwork();
  await duplicar();
  await expect(pregunta(page, 'Sin conexión')).toBeVisible();
});

test('taps and long presses open stacks, menus, sessions and a booking in a gap', async ({
  app,
  page,
  platform,
}) => {
  const franja = { inicio: instante('2026-03-11', '09:00'), fin: instante('2026-03-11', '09:30') };
  const { id } = nuevaClase(platform.of(agenda), {
    identidadId: INES,
    alumnoId: 511,
    tipo: 'Examen Pista',
    ...franja,
  });
  await abrir(app);

  const tocarA = async (dia: number, hora: string) => {
    const { y } = await centroDe(bloque(page, '11 Iván Cortés Rey'));
    const [h = 0, m = 0] = hora.split(':').map(Number);
    await page.mouse.click(34 + (dia + 0.5) * DIA, y - 21 + (h - 11) * 60 + m);
  };
  await tocarA(1, '09:40');
  await tocarA(3, '13:40');
  await expect(page.getByRole('dialog', { name: 'Jueves, 12 de marzo' })).toContainText(
    '13:30 · hueco libre',
  );
  await boton(page, 'Agendar clase a esta hora').click();
  await page.getByRole('dialog').getByText('Elena Bravo Sanz').click();
  await boton(page, /^AGENDAR$/).click();
  await expect(page.getByLabel('13:30 Elena Bravo Sanz')).toBeAttached();
  expect(platform.sent('POST', '/mobile/profesor/clases')[0]!.body.inicio).toBe('2026-03-12T12:30:00.000Z');

  await arrastrar(page, '12 Elena Bravo Sanz', 0, 0);
  await expect(boton(page, /Cambiar de alumno/)).toBeVisible();
  await boton(page, /^Cancelar$/).click();

  // Thursday's cannot be signed before Thursday.
  await boton(page, '18 Recuperación de puntos').last().click();
  await expect(page.getByText('podrás firmarla el día de la sesión')).toBeVisible();
  await page.keyboard.press('Escape');
  await bloque(page, '18 Recuperación de puntos').hover();
  await page.mouse.down();
  await expect(page.getByText('18:00–20:00 · Faro Norte · 9 alumnos · pendiente de firma')).toBeVisible();
  await page.mouse.up();
  await boton(page, 'Firmar sesión').click();
  await expect(page).toHaveURL(/sesion-firma\/811/);
  await page.goBack();

  await bloque(page, '9 Sara Molina Pardo, y 1 más').click();
  await expect(page.getByRole('dialog', { name: '9 · 2 a la vez' })).toContainText('9–10 · 7350 LRT');
  await boton(page, /9–9:30 · Examen/).click();
  await expect(page).toHaveURL(new RegExp(`clase/${id}`));
});

test('weeks are paged and a day is opened; a week that was not loaded is no empty grid', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  await expect(boton(page, 'Agendar clase o solicitar')).toBeHidden();
  await boton(page, 'Ver el Mié 11 en la lista diaria').click();
  await expect(page.getByRole('heading', { name: 'Mié, 11 mar · 3 clases · 1 evento' })).toBeVisible();
  await boton(page, 'Volver a la vista semanal').click();

  await deslizar(page, boton(page, /Ver el Jue 12/), -150);
  await expect(page.getByText('16 – 20 mar')).toBeVisible();
  await boton(page, 'Ir a hoy').click();

  platform.fault({ path: '/mobile/profesor/agenda', answer: { status: 403 } });
  await boton(page, 'Semana anterior').click();
  await expect(page.getByText('No se pudo cargar esta semana')).toBeVisible();
  await boton(page, 'Semana siguiente').click();
  await expect(bloque(page, '14 Clase teórica')).toBeVisible();
});

test.describe('with a finger, in the Canary Islands', () => {
  test.use({ timezoneId: 'Atlantic/Canary', hasTouch: true });

  test("a class lands where it was dropped: the platform is told Madrid's time", async ({
    app,
    page,
    platform,
  }) => {
    await abrir(app);
    const pantalla = await page.context().newCDPSession(page);
    async function conElDedo(nombre: string, dias: number, minutos: number) {
      const { x, y } = await centroDe(bloque(page, nombre));
      await pantalla.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
      await levantado(bloque(page, nombre));
      for (const parte of [0.25, 0.5, 0.75, 1]) {
        const touchPoints = [{ x: x + parte * dias * DIA, y: y + parte * minutos }];
        await pantalla.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
      }
      await pantalla.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    }

    await conElDedo('11:30 Sara Molina Pardo', 0, -90);
    await expect(page.getByText('Soltada en miércoles 11, 10:00')).toBeVisible();
    await boton(page, /Mover aquí/).click();
    await boton(page, /Ahora no/).click();
    expect(platform.sent('POST', MOVER)[0]!.body).toMatchObject({ hora_destino: 11, minuto_destino: 0 });

    await conElDedo('10 Sara Molina Pardo', 2, 195);
    await boton(page, /Duplicar aquí/).click();
    await toast(page, 'Clase duplicada');
    await expect(bloque(page, '13:15 Sara Molina Pardo')).toBeVisible();
    await expect(bloque(page, '10 Sara Molina Pardo')).toBeVisible();
    expect(platform.sent('POST', COPIAR)[0]!.body).toEqual({
      fecha_destino: '2026-03-13',
      hora_destino: 14,
      minuto_destino: 15,
    });
  });
});
