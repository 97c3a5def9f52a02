/*
 * Takes one chip reading from the reader to the contact. `alLeer` receives the reading, turns away
 * an incomplete one or one of another person, fills in the postcode and moves `paso` on to the
 * summary. `confirmar` then saves what it is handed, through a mutation. Every end goes through
 * `terminar`, which lets only the first one reach `onTerminar`.
 */
import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import {
  chipCompleto,
  clasificarErrorChip,
  dniDeOtraPersona,
  documentoChipDesdeNfc,
  type DocumentoLeido,
  geocodeCodigoPostal,
  MENSAJE_DNI_OTRA_PERSONA,
  prepararFotoChip,
  type ResultadoEscaneo,
  useTemporales,
} from '@/features/identity-scan';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

import type { FichaContacto } from '../../services/contactos';
import { aplicarChipContacto } from '../../services/documentos';

export type ResultadoChip =
  | { tipo: 'cancelado' }
  /** Nothing was saved. */
  | { tipo: 'aviso'; mensaje: string }
  | { tipo: 'guardado'; numero: string; tieneCaras: boolean; dniAdoptado: boolean; conFoto: boolean };

export interface ChipContactoProps {
  contactoId: number;
  ficha: FichaContacto;
  /** Called once. */
  onTerminar: (resultado: ResultadoChip) => void;
}

type Paso =
  /** Each reading without number or name starts the reader anew. */
  | { etapa: 'leer'; incompletas: number }
  | { etapa: 'preparando' }
  | { etapa: 'resumen'; lectura: DocumentoLeido };

/** A chip holds no postcode as a rule: it is looked up, unless the contact has one. */
async function conCodigoPostal(lectura: DocumentoLeido, ficha: FichaContacto): Promise<DocumentoLeido> {
  const { direccion, localidad, provincia } = lectura;
  // A postcode of blanks counts as none: '  ' is trimmed to '' and the lookup goes ahead. Without
  // a street there is nothing to look up.
  if (lectura.codigoPostal || ficha.codigo_postal?.trim() || !direccion) return lectura;
  const codigoPostal = await geocodeCodigoPostal({ direccion, localidad, provincia });
  return codigoPostal ? { ...lectura, codigoPostal } : lectura;
}

async function guardar(contactoId: number, lectura: DocumentoLeido): Promise<ResultadoChip> {
  // The photo comes first because the document is built with it. When there is none, the contact
  // is saved all the same and `conFoto` is false.
  const foto = await prepararFotoChip(lectura);
  const documento = documentoChipDesdeNfc({ ...lectura, fotoBase64: foto ?? undefined });
  const { tiene_caras, dni_adoptado } = await aplicarChipContacto(contactoId, documento);
  return {
    tipo: 'guardado',
    numero: documento.numero,
    tieneCaras: tiene_caras,
    dniAdoptado: dni_adoptado,
    conFoto: foto !== null,
  };
}

/** The way of a chip's reading into a contact: read, checked, shown, saved. */
export function useChipContacto({ contactoId, ficha, onTerminar }: ChipContactoProps) {
  const temporales = useTemporales();
  const estaDelante = useEstaDelante();
  const [paso, setPaso] = useState<Paso>({ etapa: 'leer', incompletas: 0 });
  // A ref and not state, as it must hold at once: a cancel and the end of a save may both come
  // before the next render.
  const terminado = useRef(false);

  function terminar(resultado: ResultadoChip) {
    if (terminado.current) return;
    terminado.current = true;
    onTerminar(resultado);
  }

  const guardado = useMutation({
    mutationFn: (lectura: DocumentoLeido) => temporales.mientras(() => guardar(contactoId, lectura)),
    onSuccess: (resultado) => terminar(resultado),
    onError(fallo) {
      const { tipo, mensaje } = clasificarErrorChip(fallo);
      // The summary stays open only for a failure worth another try with the user still there, who
      // then reads it in `error`. Any other failure ends the reading with its message.
      if (tipo !== 'reintentar' || !estaDelante()) terminar({ tipo: 'aviso', mensaje });
    },
  });

  async function alLeer({ success, data: lectura }: ResultadoEscaneo) {
    if (!success || !lectura) return;
    // Comes before the checks, so that the photo of a reading that is turned away is handed over
    // as well.
    if (lectura.fotoUri) temporales.guardar(lectura.fotoUri);
    // The count goes from 0 to 1, then 2, with each incomplete reading. Past the 'leer' step it is
    // left alone, so a late one cannot throw the user back.
    if (!chipCompleto(lectura))
      return setPaso((antes) =>
        antes.etapa === 'leer' ? { ...antes, incompletas: antes.incompletas + 1 } : antes,
      );
    if (dniDeOtraPersona(ficha.dni_nie, lectura.numero))
      return terminar({ tipo: 'aviso', mensaje: MENSAJE_DNI_OTRA_PERSONA });
    // Shown while the postcode is looked up, which may take a request.
    setPaso({ etapa: 'preparando' });
    setPaso({ etapa: 'resumen', lectura: await conCodigoPostal(lectura, ficha) });
  }

  return {
    paso,
    guardando: guardado.isPending,
    /** Of a save that may be tried again. */
    error: guardado.isError ? clasificarErrorChip(guardado.error).mensaje : null,
    alLeer,
    confirmar: (lectura: DocumentoLeido) => guardado.mutate(lectura),
    cancelar: () => terminar({ tipo: 'cancelado' }),
  };
}
