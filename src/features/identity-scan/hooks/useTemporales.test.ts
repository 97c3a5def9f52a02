/*
 * Takes one Temporales through a screen's life without React and reads what it deletes from the
 * mocked files.remove.
 */
import { files } from '@/shared/native-safe/files';

import { Temporales } from './useTemporales';

jest.mock('@/shared/native-safe/files', () => ({ files: { remove: jest.fn(async () => {}) } }));

const borrados = () => jest.mocked(files.remove).mock.calls.map(([uri]) => uri);

it('deletes what a screen leaves behind, but only once nobody sends it any more', async () => {
  const temporales = new Temporales();
  const salir = temporales.vivir();
  let responder!: () => void;
  temporales.guardar('anverso');
  // The work starts at once, so responder is set before salir runs.
  const envio = temporales.mientras(() => new Promise<void>((resolve) => (responder = resolve)));
  salir();
  temporales.guardar('reverso');
  // enUso is still 1, so both copies wait.
  expect(borrados()).toEqual([]);
  responder();
  await envio;
  expect(borrados()).toEqual(['anverso', 'reverso']);
  temporales.guardar('tarde');
  expect(borrados()).toEqual(['anverso', 'reverso', 'tarde']);
});
