import { sesion } from '../../fake-api/areas/sesion';
import { vehiculos } from '../../fake-api/areas/vehiculos';
import { expect, NOW, test } from '../support/test';
import { API, boton, campo, conFoto, partes, PROFESOR, retener, toast, vehiculo } from './pasos';

const DIA_MS = 86_400_000;

test('the carousel begins with the default vehicle, follows arrows, swipes and the route, and survives a shorter list', async ({
  app,
  page,
  platform,
}) => {
  vehiculo(platform, 301).es_por_defecto = false;
  vehiculo(platform, 302).es_por_defecto = true;
  await app.prepare(PROFESOR);
  await app.open('/vehiculos?vehiculo=999');
  const mostrado = (name: string) => expect(page.getByRole('heading', { name })).toBeVisible();
  async function actualizar() {
    const antes = platform.sent('GET', API).length;
    await boton(page, 'Actualizar').press('Enter');
    await expect.poll(() => platform.sent('GET', API).length).toBe(antes + 1);
    await expect(boton(page, 'Actualizar')).toBeEnabled();
  }
  await mostrado('Renault Clio');
  await expect(boton(page, 'Vehículo anterior')).toBeHidden();
  await page.getByLabel('Matrícula 1964 MBC').evaluate((placa) => placa.scrollIntoView());
  await mostrado('Yamaha MT-07');
  await expect(page.getByText('MOTOCICLETA A2')).toBeVisible();
  await expect(page.getByText('9480 km')).toBeVisible();
  await boton(page, 'Subir informe de ITV').click();
  await expect(toast(page)).toContainText('Todavía no');
  await expect(boton(page, 'Seguro: subir la póliza')).toBeHidden();

  await app.open('/vehiculos?vehiculo=301');
  await mostrado('Seat Ibiza');
  await expect(page.getByLabel('Matrícula 4821 KLM')).toBeInViewport();
  await expect(page.getByText('6,3 L/100 km')).toBeVisible();
  await boton(page, 'Vehículo siguiente').click();
  await mostrado('Yamaha MT-07');
  await actualizar();
  await mostrado('Yamaha MT-07');
  // An entry changes the list: what is recorded next is still for the vehicle that was chosen.
  vehiculo(platform, 302).km += 10;
  vehiculo(platform, 301).es_por_defecto = true;
  await actualizar();
  await mostrado('Yamaha MT-07');
  await expect(page.getByLabel('Matrícula 1964 MBC')).toBeInViewport();

  vehiculo(platform, 301).identidades = vehiculo(platform, 303).identidades = [];
  await actualizar();
  await mostrado('Renault Clio');
  vehiculo(platform, 302).identidades = [];
  await actualizar();
  await expect(page.getByText('No tienes vehículos asignados todavía')).toBeVisible();
  await expect(boton(page, 'Registrar kilómetros')).toBeHidden();
});

test('a warning is hidden and comes back on its day; an urgent one cannot be hidden', async ({
  app,
  page,
  platform,
}) => {
  vehiculo(platform, 301).vto_seguro = platform.of(vehiculos).dia(-1);
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  const aviso = page.getByText('ITV en 19 días');
  await expect(aviso).toBeVisible();
  await expect(boton(page, 'Quitar el aviso de seguro por ahora')).toBeHidden();
  await boton(page, 'Quitar el aviso de ITV por ahora').click();
  await expect(aviso).toBeHidden();

  await page.clock.fastForward(6 * DIA_MS);
  await page.reload();
  await expect(page.getByText('Seguro vencido hace 1 día')).toBeVisible();
  await expect(aviso).toBeHidden();
  await app.takeUpAt(new Date(NOW.getTime() + 7 * DIA_MS));
  await expect(page.getByText('ITV en 12 días')).toBeVisible();
});

test('a workshop visit keeps its vehicle on show when the list changes under the sheet, and takes the day of its opening', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  await boton(page, 'Registrar paso por el taller').click();
  await boton(page, 'Guardar').click();
  await expect(toast(page)).toContainText('Indica el taller o qué se ha hecho.');
  await boton(page, 'Cerrar').click();
  await app.takeUpAt(new Date(NOW.getTime() + DIA_MS));
  await boton(page, 'Registrar paso por el taller').click();
  await campo(page, 'Taller').fill(' Talleres Soto ');

  vehiculo(platform, 301).es_por_defecto = false;
  vehiculo(platform, 302).es_por_defecto = true;
  await page.getByLabel('Actualizar').dispatchEvent('click');
  // It is the second one now.
  await expect(page.getByLabel('Vehículo anterior')).toBeAttached();

  await boton(page, 'Cargar la última lectura registrada').click();
  // From 84.210: nine steps on the tens carry into the hundreds, and the finger may come back part of its way.
  await page.getByLabel('Dígito 1').hover();
  const { x, y, width, height } = (await page.getByLabel('Dígito 1').boundingBox())!;
  await page.mouse.down();
  for (const pasos of [10, 9])
    await page.mouse.move(x + width / 2, y + height / 2 - pasos * 24 - 6, { steps: 3 });
  await page.mouse.up();
  await campo(page, 'Importe (€)').fill('120,5');
  await boton(page, 'Adjuntar factura').click();
  await conFoto(page, 'Galería');
  await expect(boton(page, 'Quitar')).toBeVisible();

  platform.fault({ method: 'POST', path: `${API}/:id/mantenimientos`, times: 1, drop: 'request' });
  await boton(page, 'Guardar').click();
  await expect(toast(page)).toContainText('Sin conexión. Vuelve a intentarlo con cobertura.');
  await boton(page, 'Guardar').dblclick();
  await expect(toast(page)).toContainText('Paso por el taller registrado ✓');
  const enviadas = platform.sent('POST', `${API}/301/mantenimientos`);
  expect(enviadas).toHaveLength(2);
  expect(partes(enviadas[1])).toEqual([
    'fecha=2026-03-11',
    'taller=Talleres Soto',
    'km=84300',
    'importe=120.5',
    'file=taller_301.jpg',
  ]);
  await expect(page.getByText('Mantenimiento · 120,50 €')).toBeVisible();
});

test('a workshop visit on its way leaves the next one alone, and comes back to its own vehicle when it is refused', async ({
  app,
  page,
  platform,
}) => {
  const VISITAS = `${API}/301/mantenimientos`;
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  const taller = campo(page, 'Taller');
  async function guardarYCerrar(nombre: string, respuesta?: 'sin respuesta') {
    await boton(page, 'Registrar paso por el taller').click();
    await expect(taller).toHaveValue('');
    await taller.fill(nombre);
    const llega = await retener(page, VISITAS, respuesta);
    await Promise.all([page.waitForRequest(`**${VISITAS}`), boton(page, 'Guardar').click()]);
    await expect(taller).not.toBeEditable();
    await boton(page, 'Cerrar').click();
    return llega;
  }
  const llegaPrimera = await guardarYCerrar('Talleres Soto');
  await boton(page, 'Registrar paso por el taller').click();
  await taller.fill('Ruedas Gil');
  await llegaPrimera();
  await expect(toast(page)).toContainText('Paso por el taller registrado ✓');
  await expect(taller).toHaveValue('Ruedas Gil');
  await boton(page, 'Guardar').click();
  await expect(page.getByRole('dialog')).toBeHidden();

  const llegaTercera = await guardarYCerrar('Frenos Ruiz', 'sin respuesta');
  await llegaTercera();
  await expect(toast(page)).toContainText('Sin conexión.');
  await boton(page, 'Vehículo siguiente').click();
  await boton(page, 'Registrar paso por el taller').click();
  await expect(taller).toHaveValue('');
  await boton(page, 'Cerrar').click();
  await boton(page, 'Vehículo anterior').click();
  await boton(page, 'Registrar paso por el taller').click();
  await expect(taller).toHaveValue('Frenos Ruiz');
  await boton(page, 'Guardar').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(platform.sent('POST', VISITAS).map((visita) => partes(visita)![1])).toEqual([
    'taller=Talleres Soto',
    'taller=Ruedas Gil',
    'taller=Frenos Ruiz',
  ]);
});

test('failed loads say so, and a vehicle of which nothing but its id is known is still shown', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: API, answer: { status: 403 } });
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  await expect(page.getByText('Error al cargar vehículos')).toBeVisible();

  platform.heal();
  platform.fault({
    path: API,
    answer: { status: 200, body: { vehiculos: [{ id_vehiculo: '301', itv_estado: 'urgente' }] } },
  });
  platform.fault({ path: `${API}/301`, times: 1, answer: { status: 403 } });
  platform.fault({
    path: `${API}/301`,
    answer: { status: 200, body: { acciones: null, tickets: [{}], mantenimientos: [{}] } },
  });
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('No se pudo cargar la ficha')).toBeVisible();
  await expect(page.getByText('ITV sin datos')).toBeVisible();
  await boton(page, 'Reintentar').click();

  platform.fault({ path: `${API}/301/itv`, answer: { status: 200, body: { inspecciones: [{}] } } });
  platform.fault({ path: `${API}/301/tickets`, answer: { status: 403 } });
  await boton(page, 'Último taller: Mantenimiento. Abre la ficha').click();
  await expect(page).toHaveURL(/vehiculo\/301\?seccion=taller/);
  await expect(page.getByText('Error al cargar tickets')).toBeVisible();
  await expect(page.getByText('Inspecciones ITV')).toBeVisible();
  await expect(boton(page, 'Subir ITV')).toBeHidden();

  await app.open('/vehiculo/302');
  await expect(page.getByText('Vehículo no encontrado entre tus asignados')).toBeVisible();
});

test('the list that the phone kept for one profile is not shown to the next', async ({
  app,
  page,
  platform,
}) => {
  const ines = platform.of(sesion).people.find(({ email }) => email === 'varios@kovri.test')!;
  const profesora = ines.identidades[1]!;
  ines.identidades = [profesora, { ...profesora, id: 116, alcance_nombre: 'Faro Sur' }];
  await app.prepare({ as: ines.email });
  await app.open('/vehiculos');
  await expect(page.getByText('Seat Ibiza')).toBeVisible();
  platform.fault({ path: API, answer: { status: 403 } });
  await page.reload();
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();

  await boton(page, 'Tu cuenta').click();
  await boton(page, /Faro Sur/).click();
  await expect(page).toHaveURL(/\/resumen$/);
  await page.getByRole('tab', { name: 'Vehículos' }).click();
  await expect(page.getByText('Error al cargar vehículos')).toBeVisible();
});
