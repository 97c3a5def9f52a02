import { telefonoHref } from '@/shared/format/telefono';

import type { Tercero } from '../services/terceros';

export interface EnlaceContacto {
  tipo: 'telefono' | 'email' | 'mapa';
  etiqueta: string;
  texto: string;
  href: string;
}

export const esEmail = (texto: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(texto);

const telHref = (telefono: string) =>
  telefono.replace(/\D/g, '').length < 6 ? null : telefonoHref(telefono);

/** "a@b.es?bcc=x%40y.es" has the shape of an address too, and must not add a hidden recipient. */
const mailHref = (email: string) =>
  esEmail(email) ? `mailto:${email.replace(/[%?&#]/g, encodeURIComponent)}` : null;

const mapaHref = (direccion: string, plataforma: string) =>
  direccion ? `${plataforma === 'ios' ? 'maps://' : 'geo:0,0'}?q=${encodeURIComponent(direccion)}` : null;

const ENLACES = [
  { tipo: 'telefono', etiqueta: 'Llamar', campo: 'telefono', hrefDe: telHref },
  { tipo: 'email', etiqueta: 'Escribir', campo: 'email', hrefDe: mailHref },
  { tipo: 'mapa', etiqueta: 'Mapa', campo: 'direccion', hrefDe: mapaHref },
] as const;

/** The ways to call, write to or find a third party that its details allow. */
export const enlacesContacto = (
  tercero: Pick<Tercero, 'telefono' | 'email' | 'direccion'>,
  plataforma: string,
): EnlaceContacto[] =>
  ENLACES.flatMap(({ tipo, etiqueta, campo, hrefDe }) => {
    const texto = tercero[campo]?.trim() ?? '';
    const href = hrefDe(texto, plataforma);
    return href ? [{ tipo, etiqueta, texto, href }] : [];
  });
