/*
 * Checks that the ring rounds, limits and defaults its share, and that the label and the visible
 * text agree.
 */
import { render, screen } from '@testing-library/react-native';

import { AnilloProgreso } from './AnilloProgreso';

it.each([
  [99.5, '100%'],
  [49.4, '49%'],
  [120, '100%'],
  [-3, '0%'],
  [undefined, '0%'],
])('shows %s as %s', (porcentaje, texto) => {
  render(<AnilloProgreso porcentaje={porcentaje} />);
  expect(screen.getByLabelText(`${texto} aprendido`)).toHaveTextContent(texto);
});
