import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { Imagen } from './Imagen';
import { ImagenPrivada } from './ImagenPrivada';

jest.mock('./Imagen', () => ({ Imagen: jest.fn(() => null) }));

const shown = () => screen.UNSAFE_queryByType(Imagen)?.props;
const bearer = () => shown()?.source.headers.Authorization;
const renew = (accessToken: string | null) => act(() => useAuthStore.setState({ accessToken }));

test('a picture is asked for with the token of the moment, and stays once it has come', () => {
  useAuthStore.setState({ accessToken: null });
  render(<ImagenPrivada path="/mobile/contactos/7/foto" initials="L" />);
  expect(shown()).toBeUndefined();

  renew('old');
  expect(shown()?.source.uri).toMatch(/\/api\/mobile\/contactos\/7\/foto$/);
  fireEvent(screen.UNSAFE_getByType(Imagen), 'error');
  expect(shown()).toBeUndefined();
  screen.getByText('L');

  renew('new');
  expect(bearer()).toBe('Bearer new');
  fireEvent(screen.UNSAFE_getByType(Imagen), 'load');
  renew('newest');
  expect(bearer()).toBe('Bearer new');

  screen.rerender(<ImagenPrivada path="/mobile/contactos/8/foto" initials="M" />);
  expect(bearer()).toBe('Bearer newest');
  renew(null);
  expect(shown()).toBeUndefined();
});
