/*
 * Replays sequences of actions through the reducer and checks what the form would show at the end.
 * Most cases read the result through `vistaDe`, which compares the current number with the one
 * that photos and check results belong to; the last two look at the state itself.
 */
import { DOCUMENTO_VACIO } from './documento';
import { type AccionPersona, pasoInicial, pasoPersona, vistaDe } from './pasoPersona';

const [LUCIA, OTRO] = ['12345678Z', '87654321X'];
const CARAS = { anverso: 'a.jpg', reverso: 'r.jpg' };
const FICHA = {
  persona_id: 1,
  id_contacto: 1,
  nombre_completo: 'LUCÍA',
  centro: '',
  telefono: '612345678',
  email: 'l@kovri.test',
};

const con = (numero: string) => ({ ...DOCUMENTO_VACIO, numero });
const teclea = (numero: string): AccionPersona => ({ tipo: 'cambiarDatos', data: con(numero) });
const chip = (numero: string): AccionPersona => ({ tipo: 'abrir', data: con(numero), origen: 'nfc' });
const manual: AccionPersona = { tipo: 'abrir', data: DOCUMENTO_VACIO, origen: 'manual' };
const foto: AccionPersona = { tipo: 'fotografiado', caras: CARAS };
const cancela: AccionPersona = { tipo: 'cancelar' };
const pregunta = (numero: string): AccionPersona => ({ tipo: 'comprobar', numero });
/**
 * An answer about LUCIA. The reducer drops it unless LUCIA is the number last asked about.
 */
const hallada: AccionPersona = { tipo: 'comprobado', numero: LUCIA, fichas: [FICHA] };
const movil: AccionPersona = { tipo: 'escribir', campo: 'telefono', valor: '600' };

/**
 * Starts from a fresh state on each call, so no row depends on another.
 */
const tras = (acciones: AccionPersona[]) => acciones.reduce(pasoPersona, pasoInicial(''));

// The two flags are whether the photos count and whether the form is in document mode. In
// 'another, twice', the first cancel ties the photos to LUCIA and the second keeps that number, so
// OTRO cannot inherit them. Typing the same number keeps the photos, but choosing 'manual' has
// ended document mode.
it.each<[string, AccionPersona[], boolean, boolean]>([
  ['their own form, whatever its number', [foto, teclea(LUCIA), teclea(OTRO)], true, true],
  ['the chip of the same document', [foto, teclea(LUCIA), cancela, chip(LUCIA)], true, true],
  ['the same number typed', [foto, teclea(LUCIA), cancela, manual, teclea(LUCIA)], true, false],
  ['the chip of another', [foto, teclea(LUCIA), cancela, chip(OTRO)], false, false],
  ['another, twice', [foto, teclea(LUCIA), cancela, chip(OTRO), cancela, chip(OTRO)], false, false],
  ['anybody, when they never had a number', [foto, cancela, chip(LUCIA)], false, false],
  [
    'a capture that gave nothing',
    [foto, teclea(LUCIA), cancela, { ...foto, caras: {} }, teclea(LUCIA)],
    false,
    false,
  ],
])('photos and %s', (_, acciones, cuentan, docMode) => {
  const vista = vistaDe(tras(acciones));
  expect([vista.caras, vista.docMode]).toEqual([cuentan ? CARAS : {}, docMode]);
});

// Expected are the number of records, the phone and the e-mail. An edit blanks the found phone as
// well as storing the typed one, which is why emptying the field gives '' and not 612345678 again.
it.each<[string, AccionPersona[], number, string, string]>([
  ['fills what is empty', [movil, hallada], 1, '600', FICHA.email],
  ['goes with its number', [hallada, teclea(OTRO)], 0, '', ''],
  ['leaves an edited phone behind', [hallada, movil, teclea(OTRO)], 0, '600', ''],
  ['does not refill a phone that was emptied', [hallada, { ...movil, valor: '' }], 1, '', FICHA.email],
  ['does not reach the next document', [hallada, cancela, chip(OTRO)], 0, '', ''],
  ['is too late after a newer question', [teclea(OTRO), pregunta(OTRO), hallada, teclea(LUCIA)], 0, '', ''],
])('what the check found %s', (_, acciones, fichas, telefono, email) => {
  // Each row begins with LUCIA open and her check pending, so `hallada` is accepted unless the row
  // cancels or asks something newer first.
  const vista = vistaDe(tras([chip(LUCIA), pregunta(LUCIA), ...acciones]));
  expect([vista.fichas.length, vista.telefono, vista.email]).toEqual([fichas, telefono, email]);
});

// From nothing to eight digits the number grows, and 12345678 gets its Z (remainder 14 when
// divided by 23). From nine characters to eight it shrinks, so the letter stays off.
it('adds the letter to a number that grows, and lets it be deleted', () => {
  expect(tras([manual, teclea('12345678')]).data.numero).toBe(LUCIA);
  expect(tras([manual, teclea(LUCIA), teclea('12345678')]).data.numero).toBe('12345678');
});

// Filling touches empty fields alone: the typed OTRO survives, and the name, still blank, is taken
// from the photo.
it('keeps what was typed when the reading of the photo comes', () => {
  const { data } = tras([foto, teclea(OTRO), { tipo: 'rellenar', data: { numero: LUCIA, nombre: 'LUCÍA' } }]);
  expect(data).toMatchObject({ numero: OTRO, nombre: 'LUCÍA' });
});
