import type { DocumentoLeido } from '../types';

/** The record with one field written anew; an empty text takes the field out of it. */
export function conCampo<Campo extends keyof DocumentoLeido>(
  documento: DocumentoLeido,
  campo: Campo,
  valor: DocumentoLeido[Campo] | '',
): DocumentoLeido {
  const { [campo]: _, ...resto } = documento;
  return (valor === '' ? resto : { ...resto, [campo]: valor }) as DocumentoLeido;
}
