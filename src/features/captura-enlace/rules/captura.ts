import type { DocumentoLeido } from '@/features/identity-scan';
import { esNacimiento } from '@/shared/format/fechaEscrita';

import type {
  AvisoCaptura,
  Cara,
  ContextoCaptura,
  DatosCaptura,
  Garantia,
  Propuesta,
  RespuestaFoto,
} from '../types';
import { esDeContacto } from './camposRevision';
import {
  camposIncompletos,
  chipADatos,
  conDiaOrdenado,
  conDomicilio,
  DATOS_VACIOS,
  domicilioDe,
  falta,
  mezclarDatos,
} from './datos';
import { avisoError, DATO_NO_VALIDO, ENLACE_NO_VALIDO, FALTAN_DATOS } from './errores';

export type PasoCaptura =
  'cargando' | 'consentimiento' | 'chip' | 'fotos' | 'revision' | 'contacto' | 'enviado' | 'cerrada';

/** All that one capture knows. It lives in memory only. */
export interface Captura {
  paso: PasoCaptura;
  contexto: ContextoCaptura | null;
  datos: DatosCaptura;
  garantia: Garantia;
  /** The face from the chip, as base64 text. */
  fotoChip: string | null;
  fotos: Record<Cara, boolean>;
  subiendo: Cara | null;
  /** The review has been reached since the last photo was taken: its reading comes too late. */
  revisada: boolean;
  camposError: string[];
  aviso: AvisoCaptura | null;
  /** The consent or the data are on their way. */
  ocupado: boolean;
  motivoCierre: string;
  /** The opening failed in a way that may pass. */
  reintentable: boolean;
}

export const CAPTURA_NUEVA: Captura = {
  paso: 'cargando',
  contexto: null,
  datos: DATOS_VACIOS,
  garantia: 'tecleado',
  fotoChip: null,
  fotos: { anverso: false, reverso: false },
  subiendo: null,
  revisada: false,
  camposError: [],
  aviso: null,
  ocupado: false,
  motivoCierre: ENLACE_NO_VALIDO,
  reintentable: false,
};

function pasoInicial({ consentimiento, paso }: ContextoCaptura): PasoCaptura {
  if (!consentimiento.aceptado) return 'consentimiento';
  return paso === 'revision' || paso === 'contacto' ? paso : 'chip';
}

export const alAbrir = (captura: Captura, contexto: ContextoCaptura): Captura => ({
  ...captura,
  contexto,
  paso: pasoInicial(contexto),
  datos: mezclarDatos({ ...captura.datos, tipo_persona: contexto.tipo_persona }, contexto.propuesta),
  fotos: contexto.fotos,
  garantia: contexto.fotos.anverso ? 'ia' : captura.garantia,
});

/** The chip's values win; what was known before fills only what the chip leaves open. */
export function alLeerChip(captura: Captura, leido: DocumentoLeido): Captura {
  const chip = chipADatos(leido);
  return {
    ...captura,
    paso: 'revision',
    datos: {
      ...mezclarDatos(chip, captura.datos as unknown as Propuesta),
      ...(chip.domicilio_linea && conDomicilio(chip.domicilio_linea)),
      tipo_persona: captura.datos.tipo_persona,
    },
    garantia: 'chip',
    fotoChip: leido.fotoBase64 ?? null,
  };
}

const DIRECCION = Object.keys(conDomicilio(null));

/** Two halves of two addresses would make a third: a known address keeps the photo's one out. */
function sinOtraDireccion(datos: DatosCaptura, propuesta: Propuesta | null | undefined) {
  if (!domicilioDe(datos)) return propuesta;
  return Object.fromEntries(Object.entries(propuesta ?? {}).filter(([campo]) => !DIRECCION.includes(campo)));
}

function avisoFoto(cara: Cara, calidad: RespuestaFoto['calidad']): AvisoCaptura {
  if (calidad?.ok === false && calidad.aviso)
    return { tipo: 'info', texto: `La foto ${calidad.aviso}. Si los datos no salen bien, repítela.` };
  return { tipo: 'ok', texto: cara === 'anverso' ? 'Cara delantera leída.' : 'Cara de atrás leída.' };
}

export function alSubirFoto(captura: Captura, cara: Cara, { propuesta, calidad }: RespuestaFoto): Captura {
  const fotos = { ...captura.fotos, [cara]: true };
  if (captura.revisada) return { ...captura, fotos };
  return {
    ...captura,
    fotos,
    datos: mezclarDatos(captura.datos, sinOtraDireccion(captura.datos, propuesta)),
    garantia: 'ia',
    aviso: avisoFoto(cara, calidad),
  };
}

/** Follows every change, since many roads lead to the review. */
export const anotarRevision = (captura: Captura): Captura =>
  captura.paso === 'revision' ? { ...captura, revisada: true } : captura;

export const alCambiar = (captura: Captura, cambio: Partial<DatosCaptura>): Captura => ({
  ...captura,
  datos: { ...captura.datos, ...cambio },
  camposError: captura.camposError.filter((campo) => !(campo in cambio)),
});

/** The review of a company shows no birth date. What the office holds counts as one, however it is written. */
const nacimientoErroneo = ({ datos, contexto }: Captura, hoy: string) =>
  datos.tipo_persona === 'fisica' &&
  !falta(datos.nacimiento) &&
  datos.nacimiento !== contexto?.propuesta?.nacimiento &&
  !esNacimiento(String(conDiaOrdenado(datos).nacimiento), hoy);

export function alRevisar(captura: Captura, hoy: string): Captura {
  const faltan = camposIncompletos(captura.datos);
  const erroneos = nacimientoErroneo(captura, hoy) ? ['nacimiento'] : [];
  if (faltan.length + erroneos.length > 0) {
    const aviso = avisoError(faltan.length > 0 ? FALTAN_DATOS : DATO_NO_VALIDO);
    return { ...captura, camposError: [...faltan, ...erroneos], aviso };
  }
  return {
    ...captura,
    datos: conDiaOrdenado(captura.datos),
    // What the server did not take of the next step is still to be marked there.
    camposError: captura.camposError.filter(esDeContacto),
    aviso: null,
    paso: 'contacto',
  };
}

export const cuerpoRecepcion = ({ garantia, datos, fotoChip }: Captura) => ({
  garantia,
  tipo_persona: datos.tipo_persona,
  datos,
  ...(garantia === 'chip' && {
    mrz_valid: true,
    documento_numero_valid: true,
    ...(fotoChip && { foto_chip_base64: fotoChip }),
  }),
});
