/*
 * Checks the wizard's rules without any screen, by replaying lists of taps through the reducer and
 * looking at the state or the answers that come out.
 */
import { INICIO, respuestasDe, tocar, type Toque } from './asistente';

/**
 * Each call starts from INICIO, so no test depends on another.
 */
const tras = (...toques: Toque[]) => toques.reduce(tocar, INICIO);
/**
 * The second action stands for the timer that the screen runs after an answer.
 */
const elegir = (code: string): Toque[] => [{ tipo: 'elegir', code }, { tipo: 'avanzar' }];
/**
 * Has no 'avanzar', because confirming a valid date moves to the next step by itself.
 */
const CON_FECHA: Toque[] = [
  { tipo: 'elegir', code: 'fecha_examen' },
  { tipo: 'escribirFecha', texto: '20/05/2026' },
  { tipo: 'continuarConFecha' },
];
/**
 * Answers the remaining three steps in order, so it fits only after the goal has been answered.
 */
const RESTO = [...elegir('cero'), ...elegir('tests'), ...elegir('corto')];

test('an exam date goes with the answers, and only while it is the goal', () => {
  expect(respuestasDe(tras(...CON_FECHA, ...RESTO))).toEqual({
    objetivoTipo: 'fecha_examen',
    experiencia: 'cero',
    metodoPreferido: 'tests',
    tiempoDiario: 'corto',
    objetivoFecha: '2026-05-20',
  });
  // Going back and choosing another goal must drop the date typed before.
  const cambiado = tras(...CON_FECHA, { tipo: 'atras' }, ...elegir('cuanto_antes'), ...RESTO);
  expect(respuestasDe(cambiado)).not.toHaveProperty('objetivoFecha');
});

test('the exam date is asked for before the next step, and must exist', () => {
  // 'avanzar' has no effect here, as an option that needs a date does not set `avanzando`.
  const pedida = tras({ tipo: 'elegir', code: 'fecha_examen' }, { tipo: 'avanzar' });
  expect(pedida).toMatchObject({ paso: 0, resaltada: 'fecha_examen', errorFecha: false });
  // April has 30 days, so this date is well formed but does not exist.
  const mala = [{ tipo: 'escribirFecha', texto: '31/04/2026' }, { tipo: 'continuarConFecha' }] as const;
  expect(mala.reduce(tocar, pedida)).toMatchObject({ paso: 0, errorFecha: true });
});

test('an answered step leads one step forward, whatever is tapped meanwhile', () => {
  // The first answer locks the step, so the second choice and the step back are ignored. The first
  // 'avanzar' leads to step 1 and releases the lock, which leaves the second one without effect.
  const prisa = tras(
    { tipo: 'elegir', code: 'mi_ritmo' },
    { tipo: 'elegir', code: 'dos_meses' },
    { tipo: 'atras' },
    { tipo: 'avanzar' },
    { tipo: 'avanzar' },
  );
  expect(prisa).toMatchObject({ paso: 1, respuestas: { objetivo: 'mi_ritmo' }, resaltada: null });
});

test('without all four answers the summary skips', () => {
  expect(respuestasDe(tras(...elegir('mi_ritmo')))).toEqual({ skip: true });
});
