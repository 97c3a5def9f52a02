/*
 * Types into a decimal field key by key, inside a small form that holds its value. The cases cover
 * the value reported, the text once the field is left, the invalid mark, and a value that arrives
 * from elsewhere.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { CampoDecimal } from './CampoDecimal';

function montar(inicial: number | null, vacio?: number) {
  const cambio = jest.fn<void, [number | null]>();
  function Formulario() {
    const [valor, setValor] = useState(inicial);
    // Feeding each value back as `valor` makes the field draw again after every key, which is when
    // it could rewrite a half-typed text.
    function onChange(nuevo: number | null) {
      cambio(nuevo);
      setValor(nuevo);
    }
    // The second field writes to the same state, so it changes the first one's `valor` without
    // going through that field's own `onChange`.
    return (
      <>
        <CampoDecimal label="Base" valor={valor} vacio={vacio} onChange={onChange} />
        <CampoDecimal label="Desde fuera" valor={null} onChange={setValor} />
      </>
    );
  }
  render(<Formulario />);
  return cambio;
}

const campo = () => screen.getByLabelText('Base');

/** The first key replaces the text, as it does a selected one; each further key is added to what the field shows. */
function teclear(teclas: string) {
  fireEvent.changeText(campo(), teclas.slice(0, 1));
  for (const tecla of teclas.slice(1)) fireEvent.changeText(campo(), campo().props.value + tecla);
}

// A point groups thousands in "1.234,5" but marks the decimals in "1.50". Blank text gives
// `vacio`, or null without one, and is valid; unreadable text gives null and stays as typed.
test.each([
  // before, blank, keys, value, text once left, invalid
  [null, undefined, '1.234,5', 1234.5, '1234,5', false],
  [null, undefined, '-0,5', -0.5, '-0,5', false],
  [20, undefined, '-15', -15, '-15', false],
  [20, undefined, '1.50', 1.5, '1,5', false],
  [20, undefined, '12x', null, '12x', true],
  [20, undefined, '', null, '', false],
  [15, 0, '', 0, '0', false],
  [15, 0, 'x', null, 'x', true],
])('over %p (blank is %p) the keys "%s" are %p', (antes, vacio, teclas, valor, escrito, invalido) => {
  const cambio = montar(antes, vacio);
  teclear(teclas);
  // Until the field is left, its text must be exactly what was typed; tidying "1.50" into "1,5"
  // waits for the blur.
  expect(campo().props.value).toBe(teclas);
  expect(cambio).toHaveBeenLastCalledWith(valor);
  fireEvent(campo(), 'blur');
  expect(campo().props).toMatchObject({ value: escrito, 'aria-invalid': invalido });
});

test.each(['7,0', 'abc'])('a value from outside takes the place of "%s"', (teclas) => {
  montar(1);
  teclear(teclas);
  fireEvent.changeText(screen.getByLabelText('Desde fuera'), '2.5');
  expect(campo().props).toMatchObject({ value: '2,5', 'aria-invalid': false });
});
