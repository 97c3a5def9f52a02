import { contar } from '@/shared/format/texto';

import type { DocFirma, RespuestaEnlace } from '../../services/tramites';
import type { Rol } from '../../types';

export const DOCS_REVISION = [
  { doc: 'contrato', titulo: 'Contrato de compraventa', firmantes: ['comprador', 'vendedor'] },
  { doc: 'mandato-adquirente', titulo: 'Mandato del comprador', firmantes: ['comprador'] },
  { doc: 'mandato-transmisor', titulo: 'Mandato del vendedor', firmantes: ['vendedor'] },
] as const;

export type DocRevision = (typeof DOCS_REVISION)[number];

/** One signature link: a document for one of its signers. */
export type ClaveEnvio = `${DocFirma}:${Rol}`;

export const claveEnvio = (doc: DocFirma, rol: Rol): ClaveEnvio => `${doc}:${rol}`;
export const deClave = (clave: ClaveEnvio) => clave.split(':') as [DocFirma, Rol];

/** Each of these parties gets the contract and then their own mandate. */
export const seleccionInicial = (roles: readonly Rol[] = []) =>
  roles.flatMap((rol) => [
    claveEnvio('contrato', rol),
    claveEnvio(rol === 'comprador' ? 'mandato-adquirente' : 'mandato-transmisor', rol),
  ]);

/** Takes it out of the list, or puts it at the end. */
export const alternar = <Uno>(lista: readonly Uno[], uno: Uno) =>
  lista.includes(uno) ? lista.filter((otro) => otro !== uno) : [...lista, uno];

export interface ResultadoEnvio {
  /** "aviso" was accepted with a warning. It stays to be sent, as "error" does. */
  estado: 'enviado' | 'aviso' | 'error';
  texto: string | null;
}

/** `respuesta` is null when the call failed. */
export function resultadoEnvio(respuesta: RespuestaEnlace | null): ResultadoEnvio {
  const texto = respuesta?.warning ?? null;
  if (!respuesta?.ok) return { estado: 'error', texto };
  return { estado: texto ? 'aviso' : 'enviado', texto };
}

export const textoEnviados = (cuantos: number) =>
  `${contar(cuantos, 'enlace enviado', 'enlaces enviados')} por WhatsApp`;

export const textoSinEnviar = (cuantos: number) =>
  contar(cuantos, 'enlace no se ha podido enviar', 'enlaces no se han podido enviar');
