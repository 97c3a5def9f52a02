/*
 * Drives the save queue through a simulated phone and platform, and checks the exact order of
 * requests, the stored state and the results handed to the open capture. Each test starts the app
 * with `arrancar`, scripts answers in `linea.guion` and moves the fake clock with `pasan`. Calling
 * `arrancar` again without a draft stands for a restart: modules are loaded afresh, while the disk
 * and `linea.pedidas` carry over.
 */
import { arrancar, documento, linea, mockTelefono, pasan, retener } from './cola.harness';

/**
 * Expected wherever the creation may have reached the platform without a usable answer. Such a
 * save is not repeated by itself, since a second creation could duplicate the procedure.
 */
const INCIERTA = 'No se sabe si el trámite llegó a crearse. Compruébalo en la web antes de reintentar.';

// Two simultaneous calls must share one save. The stub names each answer's pending step after its
// request, so "detalle" in the result shows that the steps come from the last call, not from the
// creation.
it('saves a draft once, and then drops it with its pages', async () => {
  const app = await arrancar({ contratoAccion: 'firma_whatsapp', firmaRoles: ['vendedor'] });
  await Promise.all([app.guardar(), app.guardar()]);
  expect(linea.pedidas.join(' ')).toBe('crear f1 c1 c2 detalle');
  expect(app.resultados).toEqual([
    {
      tramiteId: 9,
      gestionId: 90,
      firmaRoles: ['vendedor'],
      pasosPendientes: ['detalle'],
      checklist: null,
      noGuardado: [],
    },
  ]);
  expect(mockTelefono).toMatchObject({ disco: { state: { borradores: {} } }, archivos: new Set() });
  expect(app.guardado()).toBeUndefined();
});

// Each pause is checked 1 ms before its end, when the attempt count must not have moved yet: 1 at
// 3999 ms, 2 at 7999 ms after that. The second 30 s shows that the pause stops growing.
it('without a connection it pauses 4, 8, 16 and 30 s, sends no creation, and starts 2.5 s after it returns', async () => {
  mockTelefono.conectado = false;
  const app = await arrancar({});
  await app.guardar();
  for (const [i, pausa] of [4000, 8000, 16_000, 30_000, 30_000].entries()) {
    await pasan(pausa - 1);
    expect(app.guardado()).toMatchObject({ estado: 'error', errorEsRed: true, intentos: i + 1 });
    await pasan(1);
  }
  mockTelefono.conectado = true;
  app.conectar();
  await pasan(2499);
  expect(linea.pedidas).toEqual([]);
  await pasan(1);
  expect(app.resultados).toHaveLength(1);
});

it('retries only while its capture is open', async () => {
  const app = await arrancar({});
  linea.guion.c2 = app.falla(null);
  await app.guardar();
  app.cerrar();
  await pasan(120_000);
  expect(linea.pedidas.join(' ')).toBe('crear f1 c1 c2');
});

// The last column lists the requests of both runs together. A document is resumed as a whole:
// killed during c2, the contract sends c1 again, but f1, from a finished document, is not
// repeated.
it.each([
  ['crear', 'crear'],
  ['f1', 'crear f1 f1 c1 c2 detalle'],
  ['c2', 'crear f1 c1 c2 c1 c2 detalle'],
  ['detalle', 'crear f1 c1 c2 detalle detalle'],
])('killed during "%s"', async (peticion, todas) => {
  retener(peticion);
  await (await arrancar({ matricula: '1234ABC' })).guardar();
  linea.guion = {};
  const app = await arrancar();
  const incierta = peticion === 'crear';
  expect(app.guardado()?.ultimoError).toBe(incierta ? INCIERTA : 'Guardado interrumpido — se reintentará');
  app.conectar();
  await pasan(120_000);
  expect(linea.pedidas.join(' ')).toBe(todas);
  expect(app.resultados).toMatchObject(incierta ? [] : [{ tramiteId: 9, gestionId: 90, noGuardado: [] }]);
});

type App = Awaited<ReturnType<typeof arrancar>>;

// Each row gives the fault, how to cause it, the message expected and all the requests made. The
// full phone rows expect no request at all: the save must be stored before anything is sent.
it.each<[string, (app: App) => unknown, string, string]>([
  ['a lost answer', (app) => (linea.guion.crear = app.falla(null)), INCIERTA, 'crear'],
  ['an answer without an id', () => (linea.guion.crear = () => ({})), INCIERTA, 'crear'],
  ['a 500', (app) => (linea.guion.crear = app.falla(500, { error: 'Sin tarifa' })), 'Sin tarifa', 'crear'],
  ['a gateway that gave up', (app) => (linea.guion.crear = app.falla(504)), INCIERTA, 'crear'],
  ['a plain 409', (app) => (linea.guion.crear = app.falla(409)), 'Ha fallado', 'crear'],
  ['a 403 for a page', (app) => (linea.guion.f1 = app.falla(403, { error: 'No' })), 'No', 'crear f1'],
  [
    'a full phone',
    () => (mockTelefono.lleno = true),
    'No se pudo guardar en el teléfono. Inténtalo de nuevo.',
    '',
  ],
  [
    'a full phone without a connection',
    () => Object.assign(mockTelefono, { lleno: true, conectado: false }),
    'No se pudo guardar en el teléfono. Inténtalo de nuevo.',
    '',
  ],
  [
    'a missing page',
    () => mockTelefono.archivos.delete('c1'),
    'Faltan páginas de «Contrato». Vuelve a escanear el documento.',
    'crear f1',
  ],
])('after %s it waits for the user', async (_caso, estropear, ultimoError, todas) => {
  const app = await arrancar({});
  // The fault comes after the start, so the draft itself has already been stored when the phone
  // fills up.
  estropear(app);
  await app.guardar();
  app.conectar();
  await pasan(120_000);
  expect(app.guardado()).toMatchObject({ estado: 'error', errorEsRed: false, intentos: 1, ultimoError });
  expect(linea.pedidas.join(' ')).toBe(todas);
});

// A 503 would otherwise look like the uncertain gateway row above. `sessionFailed` marks that the
// request failed at the session, so repeating the creation after the first 4 s pause is harmless.
it('a failed refresh has created nothing, and is retried', async () => {
  const app = await arrancar({});
  linea.guion.crear = app.falla(503, {}, true);
  await app.guardar();
  linea.guion = {};
  await pasan(4000);
  expect(app.resultados).toHaveLength(1);
});

// The question is not a failure: the attempts stay at 0 and two minutes bring no retry. Only the
// user's confirmation adds `confirmed_action`.
it('asks about duplicates, and sends the confirmation', async () => {
  const app = await arrancar({});
  linea.guion.crear = app.falla(409, { requiere_confirmacion: true, parte: 'vendedor' });
  await app.guardar();
  await pasan(120_000);
  expect(app.guardado()).toEqual({
    estado: 'confirmar_duplicados',
    intentos: 0,
    duplicados: [],
    parteDuplicada: 'vendedor',
  });
  expect(linea.cuerpos.crear).not.toHaveProperty('confirmed_action');
  linea.guion = {};
  await app.guardar(true);
  expect(linea.cuerpos.crear).toHaveProperty('confirmed_action', true);
});

it('a confirmation and a question about duplicates hold only for the parties that were asked about', async () => {
  const app = await arrancar({});
  linea.guion.crear = () => {
    linea.guion.crear = undefined;
    // The seller changes while the creation is in flight, so the 409 speaks of somebody no longer
    // in the draft. The creation goes out again at once, without the old confirmation.
    app.cambiar({ vendedor: { personaId: 5, nombre: 'EVA' } });
    return app.falla(409, { requiere_confirmacion: true, parte: 'vendedor' })();
  };
  await app.guardar(true);
  expect(linea.pedidas.join(' ')).toBe('crear crear f1 c1 c2 detalle');
  expect(linea.cuerpos.crear).toHaveProperty('vendedor.persona_id', 5);
  expect(linea.cuerpos.crear).not.toHaveProperty('confirmed_action');
});

// The request in flight may finish, but nothing follows it under identity 2, even on reconnecting.
// A save asked for there continues the same procedure, hence a single "crear".
it('stops under another identity, until somebody there takes it over', async () => {
  const app = await arrancar({});
  const soltar = retener('f1');
  await app.guardar();
  app.como(2);
  await soltar();
  app.conectar();
  await pasan(120_000);
  expect(linea.pedidas.join(' ')).toBe('crear f1');
  expect(app.guardado()).toMatchObject({ estado: 'error', errorEsRed: true });
  await app.guardar();
  expect(linea.pedidas.filter((una) => una === 'crear')).toHaveLength(1);
  expect(app.resultados).toHaveLength(1);
});

// Parties and documents can still be sent after the creation, but the notes cannot, so they end in
// `noGuardado`. With c1 held, c2 is never sent, because its contract has been replaced.
it.each(['c1', 'detalle'])('what changes during "%s" is sent, or else admitted', async (peticion) => {
  const app = await arrancar({});
  const soltar = retener(peticion);
  await app.guardar();
  const [ficha] = app.store.getBorrador('nuevo')!.documentos;
  app.cambiar({
    notas: 'Urge',
    vendedor: { telefono: '600' },
    documentos: [ficha!, documento('contrato', 'otra')],
  });
  await soltar();
  expect(linea.pedidas.slice(linea.pedidas.indexOf(peticion) + 1).join(' ')).toBe('partes otra detalle');
  expect(linea.cuerpos.partes).toEqual({
    comprador: { persona_id: 4, nombre: 'ANA' },
    vendedor: { telefono: '600' },
  });
  expect(app.resultados[0]!.noGuardado).toEqual([{ etiqueta: 'Notas', valor: 'Urge' }]);
});

// The app dies with the change to EVA unanswered. ANA equals what the creation sent, yet must go
// again, as the platform may hold EVA by now.
it('a party that is changed back is sent again when the change may have arrived', async () => {
  const antes = await arrancar({});
  const soltar = retener('f1');
  await antes.guardar();
  antes.cambiar({ comprador: { personaId: 5, nombre: 'EVA' } });
  retener('partes');
  await soltar();
  linea.guion = {};
  const app = await arrancar();
  app.cambiar({ comprador: { personaId: 4, nombre: 'ANA' } });
  await app.guardar();
  expect(linea.cuerpos.partes).toMatchObject({ comprador: { persona_id: 4 } });
  expect(app.resultados).toMatchObject([{ noGuardado: [] }]);
});

// Emptying the phone of the same person cannot be passed on and is reported as "—". With another
// person, the old phone is no longer expected.
it.each([
  ['emptied is admitted', { personaId: 4, nombre: 'ANA' }, [{ etiqueta: 'Comprador', valor: 'ANA · —' }]],
  ['gone with its person is not missed', { personaId: 5, nombre: 'EVA' }, []],
])('a phone that was sent and is then %s', async (_caso, comprador, noGuardado) => {
  const app = await arrancar({ comprador: { personaId: 4, nombre: 'ANA', telefono: '600' } });
  const soltar = retener('f1');
  await app.guardar();
  app.cambiar({ comprador });
  await soltar();
  expect(app.resultados).toMatchObject([{ noGuardado }]);
});

// The save still succeeds when only the detail fails. An empty list stays empty, a missing one
// becomes null, and the text id "9" becomes a number.
it.each([[['contrato']], [[]], [null], [undefined]])(
  'a failed detail leaves the creation’s pending steps: %j',
  async (pasos) => {
    const app = await arrancar({});
    linea.guion.crear = () => ({ tramite_id: '9', pasos_pendientes: pasos });
    linea.guion.detalle = app.falla(500);
    await app.guardar();
    expect(app.resultados).toMatchObject([{ tramiteId: 9, pasosPendientes: pasos ?? null }]);
  },
);

// With its capture closed, the save may not drop the draft, because nobody would learn of the
// refused buyer and the unsent make. Reopening and reconnecting delivers both, and only then is
// the draft removed.
it('an existing procedure keeps its draft until somebody has seen what was left out', async () => {
  const app = await arrancar({ tramiteId: 57, documentos: [], marca: 'SEAT' });
  linea.guion = { partes: app.falla(405), detalle: app.falla(null) };
  app.cerrar();
  await app.guardar();
  expect(app.guardado()?.ultimoError).toBe('Guardado interrumpido — se reintentará');
  app.abrir();
  app.conectar();
  await pasan(2500);
  const noGuardado = [
    { etiqueta: 'Marca y modelo', valor: 'SEAT' },
    { etiqueta: 'Comprador', valor: 'ANA' },
  ];
  expect(app.resultados).toMatchObject([
    { tramiteId: 57, gestionId: null, pasosPendientes: null, noGuardado },
  ]);
  expect(app.guardado()).toBeUndefined();
});
