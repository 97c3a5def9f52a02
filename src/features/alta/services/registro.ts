/*
 * Posts the details read from an identity document, with phone and email beside them, and returns
 * the body of the reply as unknown.
 */
import type { DocumentoLeido, OrigenDocumento } from '@/features/identity-scan';
import { api } from '@/shared/api';

/**
 * Left out of documento; phone and email have fields of their own in DatosRegistro.
 */
type NoSeEnvia = 'fechaCaducidad' | 'fotoUri' | 'fotoBase64' | 'fotoMimeType' | 'telefono' | 'email';

export interface DatosRegistro {
  documento: Partial<Omit<DocumentoLeido, NoSeEnvia>>;
  telefono?: string;
  email?: string;
  origen: OrigenDocumento;
}

/** Hands a student's own document to their centre, for review. */
export const enviarDatosRegistro = async (datos: DatosRegistro): Promise<unknown> =>
  (await api.post('/mobile/aula/registro-datos', datos)).data;
