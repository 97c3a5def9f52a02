import { type CarasDocumento, completarLetra, type DocumentoLeido } from '@/features/identity-scan';

import type { FichaEnAlcance } from '../services/personas';
import type { OrigenPersona } from '../types';
import { DOCUMENTO_VACIO, numeroDe, rellenarVacios } from './documento';

interface Contacto {
  telefono: string;
  email: string;
}

export interface PasoPersona {
  fase: 'metodo' | 'nfc' | 'qr' | 'datos';
  data: DocumentoLeido;
  origen: OrigenPersona;
  /** The document was photographed, and typing has not been chosen since. */
  modoFoto: boolean;
  /** As typed. What the check brought stands in `hallado`. */
  escrito: Contacto;
  /** The number that the platform was last asked about. */
  comprobado: string;
  comprobando: boolean;
  /** What it knows of that number, with the phone and e-mail that it filled in and nobody has edited. */
  hallado: ({ numero: string; fichas: FichaEnAlcance[] } & Contacto) | null;
  /** The last capture. Its `numero` is null while the form that it opened is open: any number typed there is its own. */
  fotos: { caras: CarasDocumento; numero: string | null } | null;
}

export type AccionPersona =
  | { tipo: 'fase'; fase: 'metodo' | 'nfc' | 'qr' }
  | { tipo: 'abrir'; data: DocumentoLeido; origen: Exclude<OrigenPersona, 'foto'> }
  | { tipo: 'fotografiado'; caras: CarasDocumento }
  | { tipo: 'cambiarDatos'; data: DocumentoLeido }
  | { tipo: 'rellenar'; data: Partial<DocumentoLeido> }
  | { tipo: 'escribir'; campo: keyof Contacto; valor: string }
  | { tipo: 'comprobar'; numero: string }
  | { tipo: 'comprobado'; numero: string; fichas: FichaEnAlcance[] }
  | { tipo: 'cancelar' };

export const pasoInicial = (telefono: string): PasoPersona => ({
  fase: 'metodo',
  data: DOCUMENTO_VACIO,
  origen: 'manual',
  modoFoto: false,
  escrito: { telefono, email: '' },
  comprobado: '',
  comprobando: false,
  hallado: null,
  fotos: null,
});

/** What holds for the number that the form has now: nothing of another document shows, or is sent. */
export function vistaDe({ data, escrito, hallado, fotos, modoFoto }: PasoPersona) {
  const numero = numeroDe(data);
  const suyo = hallado?.numero === numero ? hallado : null;
  const caras = fotos && (fotos.numero ?? numero) === numero ? fotos.caras : null;
  return {
    fichas: suyo?.fichas ?? [],
    telefono: escrito.telefono || (suyo?.telefono ?? ''),
    email: escrito.email || (suyo?.email ?? ''),
    caras: caras ?? {},
    docMode: modoFoto && caras !== null,
  };
}

export function soloTelefono(escrito: string) {
  const telefono = escrito.replace(/[^\d+]/g, '');
  return telefono.slice(0, telefono.startsWith('+') ? 13 : 9);
}

/** Only a number that grows gets its letter: else it could never be deleted. */
function conLetra(antes: DocumentoLeido, data: DocumentoLeido): DocumentoLeido {
  const crece = (data.numero ?? '').length > (antes.numero ?? '').length;
  return crece && data.tipo !== 'PASAPORTE' ? { ...data, numero: completarLetra(data.numero) } : data;
}

/** Photos outlive their form under the number that it held; without one nobody could tell whose they are. */
function fotosAlSalir({ fotos, data }: PasoPersona) {
  const numero = fotos?.numero ?? numeroDe(data);
  return fotos && numero ? { ...fotos, numero } : null;
}

export function pasoPersona(paso: PasoPersona, accion: AccionPersona): PasoPersona {
  switch (accion.tipo) {
    case 'fase':
      return { ...paso, fase: accion.fase };
    case 'abrir': {
      const { data, origen } = accion;
      const escrito = { ...paso.escrito, telefono: data.telefono || paso.escrito.telefono };
      return {
        ...paso,
        fase: 'datos',
        data,
        origen,
        escrito,
        modoFoto: paso.modoFoto && origen !== 'manual',
      };
    }
    case 'fotografiado': {
      const { caras } = accion;
      const modoFoto = Boolean(caras.anverso ?? caras.reverso);
      const fotos = modoFoto ? { caras, numero: null } : null;
      return {
        ...paso,
        fase: 'datos',
        data: DOCUMENTO_VACIO,
        origen: modoFoto ? 'foto' : 'manual',
        modoFoto,
        fotos,
      };
    }
    case 'cambiarDatos':
      return { ...paso, data: conLetra(paso.data, accion.data) };
    case 'rellenar':
      return { ...paso, data: rellenarVacios(paso.data, accion.data) };
    case 'escribir':
      return {
        ...paso,
        escrito: { ...paso.escrito, [accion.campo]: accion.valor },
        hallado: paso.hallado && { ...paso.hallado, [accion.campo]: '' },
      };
    case 'comprobar':
      return { ...paso, comprobado: accion.numero, comprobando: true };
    case 'comprobado': {
      const { numero, fichas } = accion;
      if (numero !== paso.comprobado) return paso;
      const { telefono = '', email = '' } = fichas[0] ?? {};
      return { ...paso, comprobando: false, hallado: { numero, fichas, telefono, email } };
    }
    case 'cancelar':
      return {
        ...paso,
        fase: 'metodo',
        comprobado: '',
        comprobando: false,
        hallado: paso.hallado && { ...paso.hallado, fichas: [] },
        fotos: fotosAlSalir(paso),
      };
  }
}
