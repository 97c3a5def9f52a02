/*
 * Checks which answer a sheet's caller receives, with no sheet drawn: `elegir` stands for the tap
 * and `finalizar` for the end of the slide out, which is when the promise settles. All tests share
 * one store, so each leaves it without an open request.
 */
import { avisar } from './avisar';
import { pedirOpcion } from './pedirOpcion';
import { useHojaStore } from './useHojaStore';

const { getState } = useHojaStore;

const pedir = (titulo = '¿De dónde?') =>
  pedirOpcion({
    titulo,
    opciones: [
      { key: 'camara', label: 'Cámara', icon: 'camera' },
      { key: 'galeria', label: 'Galería', icon: 'image' },
    ],
  });

afterEach(() => getState().finalizar());

test('the first of two quick taps counts', async () => {
  const answer = pedir();
  getState().elegir('camara');
  getState().elegir('galeria');
  getState().finalizar();
  await expect(answer).resolves.toBe('camara');
});

test('a value that is no option is no answer', async () => {
  const answer = pedir();
  // The store accepts 'ok' as the answer; `pedirOpcion` turns it into null because no option has
  // that key.
  getState().elegir('ok');
  getState().finalizar();
  await expect(answer).resolves.toBeNull();
});

test('a newer request settles the open one with what it had been answered', async () => {
  const unanswered = pedir();
  const answered = pedir('¿Seguro?');
  await expect(unanswered).resolves.toBeNull();
  getState().elegir('galeria');
  // Opening the notice finalizes the request before it, which already holds 'galeria'.
  const notice = avisar({ titulo: 'Listo' });
  await expect(answered).resolves.toBe('galeria');
  expect(getState()).toMatchObject({ peticion: { tipo: 'aviso', boton: 'Continuar' }, respuesta: null });
  getState().finalizar();
  await expect(notice).resolves.toBeUndefined();
});
