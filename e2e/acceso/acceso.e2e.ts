import { agenda } from '../../fake-api/areas/agenda';
import { aula } from '../../fake-api/areas/aula';
import { sesion } from '../../fake-api/areas/sesion';
import { configurationOf, type Edition } from '../support/editions';
import { entrar } from '../support/entrar';
import { boton, dialogo as alerta } from '../support/locators';
import { expect, test } from '../support/test';

const SELECT = '/mobile/auth/select-identidad';

const VERSIONS: Record<Edition, string> = {
  'pumo-app': 'v1.4.21 · APK',
  'pumo-pro': 'Profesores v1.6.0 · APK',
  'pumo-aula': 'Class v1.1.7 · APK',
  'tesk-app': 'v1.1.27 · APK',
  'tesk-pro': 'Profesores v1.2.0 · APK',
  'tesk-class': 'Class v1.1.7 · APK',
  'tesk-finance': 'Finance v1.0.5 · APK',
};

test('each of the seven editions opens with its own logo and version', async ({ app, page }) => {
  for (const [edition, version] of Object.entries(VERSIONS) as [Edition, string][]) {
    await app.prepare({ edition });
    await app.open();
    await expect(page.getByRole('img', { name: configurationOf(edition).name })).toBeVisible();
    await expect(page.getByText(version, { exact: true })).toBeVisible();
  }
});

test('a refused password keeps what was typed, and the only profile is taken by itself', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'pumo-pro' });
  await app.open();
  await entrar(page, 'profesor@kovri.test', 'otra');
  const rechazo = alerta(page, 'Error de autenticación');
  await expect(rechazo).toContainText('El email o la contraseña no son correctos.');
  await rechazo.getByRole('button').click();
  await expect(page.getByLabel('Email')).toHaveValue('profesor@kovri.test');
  await expect(page.getByLabel('Contraseña')).toHaveValue('otra');

  await page.getByLabel('Contraseña').fill('kovri');
  platform.reach(false);
  await boton(page, 'Iniciar sesión').click();
  await expect(rechazo).toContainText('No hay conexión con la plataforma');
  await rechazo.getByRole('button').click();
  platform.reach(true);
  await page.getByLabel('Contraseña').press('Enter');
  await expect(page).toHaveURL(/\/resumen$/);
  expect(platform.sent('POST', SELECT).map(({ body }) => body)).toEqual([{ identidadId: 102 }]);
});

test('nothing runs twice below a login page that was opened by its own address', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'pumo-pro' });
  await app.open('/login');
  await entrar(page, 'profesor@kovri.test');
  await expect(page.getByRole('heading', { name: 'Hoy', exact: true })).toBeVisible();
  await page.clock.runFor(5_000);
  await expect.poll(() => platform.sent('POST', '/mobile/push-tokens')).toHaveLength(1);
});

test('whoever has several profiles chooses, and a refused one is not taken', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'pumo-app' });
  await app.open();
  await entrar(page, 'varios@kovri.test');
  const perfiles = boton(page, /^Inés Robles Luna/);
  await expect(perfiles).toContainText(['Dirección', 'Profesora de teórica', 'Permiso A2']);
  expect(platform.sent('POST', SELECT)).toHaveLength(0);

  platform.fault({ path: SELECT, times: 1, answer: { status: 403, body: { error: 'identidad_ajena' } } });
  await perfiles.nth(0).click();
  await alerta(page, 'No se pudo cambiar de perfil').getByRole('button').click();
  await expect(page).toHaveURL(/\/seleccionar-identidad$/);

  const respuesta = platform.hold('POST', SELECT);
  await perfiles.nth(1).click();
  await expect(perfiles.nth(1).getByRole('progressbar')).toBeVisible();
  respuesta.release();
  await expect(page).toHaveURL(/\/resumen$/);
});

test('without coverage a change of profile holds, and the platform is told first when it returns', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'pumo-app', as: 'varios@kovri.test' });
  await app.open('/seleccionar-identidad');
  const profesora = boton(page, /Profesora de teórica/);
  await expect(profesora).toBeVisible();
  await app.cutNetwork();
  await profesora.click();
  await expect(page).toHaveURL(/\/resumen$/);

  await page.reload();
  await expect(page).toHaveURL(/\/resumen$/);
  const before = platform.requests.length;
  await app.restoreNetwork();
  // The list of profiles is the person's: it waits for none.
  const paths = () =>
    platform.requests.slice(before).flatMap(({ path }) => (path === '/mobile/identidades/mis' ? [] : path));
  await expect.poll(() => paths().length).toBeGreaterThan(2);
  expect(paths().slice(0, 2)).toEqual(['/mobile/auth/refresh', SELECT]);
});

test('whoever fits no profile of the edition is told which one fits', async ({ app, page, context }) => {
  await app.prepare({ edition: 'tesk-finance' });
  await app.open();
  await entrar(page, 'alumna@kovri.test');
  await expect(page.getByRole('heading', { name: 'Esta app no es para tu perfil' })).toBeVisible();
  await expect(page.getByText('Te recomendamos instalar Tesk Class para tu perfil.')).toBeVisible();
  const store = context.waitForEvent('page');
  await boton(page, 'Instalar Tesk Class').click();
  expect((await store).url()).toMatch(/\/descargas$/);
  await boton(page, 'Cerrar sesión').click();
  await expect(page).toHaveURL(/\/login$/);
});

test('the edition that offers every profile says when there is none', async ({ app, page }) => {
  await app.prepare({ edition: 'pumo-app' });
  await app.open();
  await entrar(page, 'nadie@kovri.test');
  await expect(page.getByText('Sin identidades disponibles')).toBeVisible();
  await expect(page.getByText('Contacta con tu administrador.')).toBeVisible();
});

test('Google sign-in: cancelled says nothing, a failure says its own text, a token lets in', async ({
  app,
  page,
}) => {
  await app.prepare({ edition: 'pumo-aula' });
  await app.open();
  const google = boton(page, 'Continuar con Google');
  await google.click();
  await expect(google).toBeEnabled();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await app.device('google-sign-in', { result: { status: 'busy' } });
  await google.click();
  const error = alerta(page, 'Error Google Sign-In');
  await expect(error).toContainText('Sign in already in progress');
  await error.getByRole('button').click();

  const user = { idToken: 'google:alumna@kovri.test', email: 'alumna@kovri.test' };
  await app.device('google-sign-in', { result: { status: 'done', user } });
  await google.click();
  await expect(page).toHaveURL(/\/aprende$/);
});

test('the fingerprint opens the session that was kept for it', async ({ app, page, platform }) => {
  const { refreshToken } = platform.sessions.open({ userId: 2, identidadId: null });
  await page.addInitScript((token) => {
    localStorage.setItem('secure/biometric_refresh', token);
    localStorage.setItem(
      'secure/auth-storage',
      JSON.stringify({ state: { isBiometricEnabled: true }, version: 0 }),
    );
  }, refreshToken);
  await app.prepare({
    edition: 'tesk-pro',
    device: { biometrics: { available: true, kinds: ['fingerprint'], recognises: false } },
  });
  await app.open();
  const huella = boton(page, 'Acceder con huella');
  await huella.click();
  await expect(huella).toBeEnabled();
  await expect(page).toHaveURL(/\/login$/);
  await app.device('biometrics', { recognises: true });
  await huella.click();
  await expect(page).toHaveURL(/\/resumen$/);
});

test('one profile never shows what belongs to another, nor writes as it', async ({ app, page, platform }) => {
  const ines = platform.of(sesion).people.find(({ email }) => email === 'varios@kovri.test')!;
  const [, profesora, alumna] = ines.identidades;
  ines.identidades = [profesora!, { ...profesora!, id: 116, alcance_nombre: 'Faro Sur' }, alumna!];
  platform
    .of(agenda)
    .solicitudes.push(
      { id: 11, identidadId: 106, estado: 'pendiente' },
      { id: 12, identidadId: 106, estado: 'pendiente' },
      { id: 13, identidadId: 116, estado: 'pendiente' },
    );
  const { alumnos } = platform.of(aula);
  alumnos.set(ines.id, alumnos.get(1)!);

  await app.prepare({ as: ines.email });
  await app.open();
  const cuenta = boton(page, 'Tu cuenta');
  const solicitudes = boton(page, /^Mis solicitudes/);
  const cambiarA = (name: RegExp) => boton(page.getByRole('dialog'), name).click();
  // Counted before the sheet opens, so that the badge comes with it.
  await expect.poll(() => platform.sent('GET', '/mobile/profesor/solicitudes')).toHaveLength(1);
  await cuenta.click();
  await expect(solicitudes).toHaveAccessibleName('Mis solicitudes, 2 pendientes');

  await app.cutNetwork();
  await cambiarA(/Faro Sur/);
  await cuenta.click();
  await expect(solicitudes).toHaveAccessibleName('Mis solicitudes');
  await app.restoreNetwork();
  await expect(solicitudes).toHaveAccessibleName('Mis solicitudes, 1 pendientes');
  await cambiarA(/^Profesor Faro Norte/);
  await cuenta.click();
  await expect(solicitudes).toHaveAccessibleName('Mis solicitudes, 2 pendientes');

  await cambiarA(/^Alumno/);
  await expect(page).toHaveURL(/\/aprende$/);
  await cuenta.click();
  await boton(page, 'Completar mis datos').click();
  await boton(page, 'Guardar y registrarme').click();
  await expect(page.getByRole('alertdialog')).toContainText('Datos guardados');
  const [write] = platform.sent('PUT', '/mobile/aula/mi-perfil');
  expect(platform.sessions.of(write!.headers.authorization)).toMatchObject({ identidadId: alumna!.id });
});

test('whoever has only a profile that is refused can sign out, also after a restart', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: SELECT, answer: { status: 403, body: { error: 'identidad_ajena' } } });
  await app.prepare({ edition: 'pumo-aula' });
  await app.open();
  await entrar(page, 'alumna@kovri.test');
  await alerta(page, 'No se pudo cambiar de perfil').getByRole('button').click();
  await page.reload();
  await alerta(page, 'No se pudo cambiar de perfil').getByRole('button').click();
  await boton(page, 'Cerrar sesión').click();
  await expect(page).toHaveURL(/\/login$/);
});
