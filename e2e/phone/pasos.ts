import type { Phone } from './stage/Phone';

/** Signs in on the login screen. */
export async function entrar(phone: Phone, email: string) {
  await phone.fill('Email', email);
  await phone.fill('Contraseña', 'kovri');
  await phone.tap('Iniciar sesión');
}
