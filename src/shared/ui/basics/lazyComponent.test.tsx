import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { lazyComponent } from './lazyComponent';

const Saludo = ({ nombre }: { nombre: string }) => <Text>Hola, {nombre}</Text>;
const Espera = () => <Text>Espera</Text>;

it('stands in until its code has come, and never again after that', async () => {
  const Lazy = lazyComponent(async () => ({ Saludo }), 'Saludo', Espera);
  render(<Lazy nombre="Ana" />);
  screen.getByText('Espera');
  await screen.findByText('Hola, Ana');

  render(<Lazy nombre="Luis" />);
  screen.getByText('Hola, Luis');
});

it('throws a failed load to the error boundary, and tries again when it is drawn anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest.fn(async () => ({ Saludo })).mockRejectedValueOnce(new Error('no chunk'));
  const Lazy = lazyComponent(load, 'Saludo');
  render(<Lazy nombre="Ana" />);
  await expect(async () => await act(async () => {})).rejects.toThrow('no chunk');

  render(<Lazy nombre="Ana" />);
  await screen.findByText('Hola, Ana');
});
