import { inicioPara } from './routes';

it.each([
  [false, 'profesor', 'pro', '/(auth)/login'],
  [true, undefined, 'pro', '/(auth)/seleccionar-identidad'],
  [true, 'profesor', 'pro', '/(app)/(profesor)/(tabs)/resumen'],
  [true, 'alumno', 'umbrella', '/(app)/(alumno)/(tabs)/aprende'],
  [true, 'alumno', 'finance', '/(app)/(finance)/(tabs)/panel'],
  [true, 'pro', 'umbrella', '/(app)/(tabs)/inicio'],
  [true, 'otro', 'umbrella', '/(app)/(tabs)/inicio'],
] as const)('signed in: %s, as %s, in "%s": %s', (signedIn, tipo, flavor, route) => {
  expect(inicioPara(signedIn, tipo, flavor)).toBe(route);
});
