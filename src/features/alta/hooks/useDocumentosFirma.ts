import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { esRechazo, mensajeError } from '../rules/mensajeError';
import { type DocumentosFirma, iniciarFirma, type Padre } from '../services/firmas';

interface Peticion {
  padre?: Padre;
  incluirSolicitud?: true;
}

const pidePadre = (fallo: unknown) => esRechazo(fallo, 422, 'menor_requiere_padre');

/** Has the documents of an enrolment prepared, at once and whenever asked. Only the last answer counts. */
export function useDocumentosFirma(matriculaId: number) {
  const [preparados, setPreparados] = useState<DocumentosFirma | null>(null);
  const [menor, setMenor] = useState(false);
  const { mutate, variables, error, isPending, isIdle, isSuccess } = useMutation({
    mutationFn: ({ padre, incluirSolicitud }: Peticion) => iniciarFirma(matriculaId, padre, incluirSolicitud),
  });

  /** The guardian, once given, goes along every time. */
  const prepararFirmas = ({ padre, incluirSolicitud }: Peticion = {}) =>
    mutate(
      { padre: padre ?? variables?.padre, incluirSolicitud },
      {
        onSuccess(respuesta) {
          setPreparados(respuesta);
          setMenor(false);
        },
        onError(fallo) {
          if (pidePadre(fallo)) setMenor(true);
        },
      },
    );
  const alEntrar = useEffectEvent(() => prepararFirmas());
  useEffect(() => alEntrar(), []);

  const documentos = preparados?.documentos;
  const sinFirmar = Boolean(documentos?.some(({ firmantes }) => firmantes.some(({ firmado }) => !firmado)));
  const hayFirmantes = documentos?.some(({ firmantes }) => firmantes.length > 0) === true;
  // The first such refusal only asks for the guardian; after that it refuses the one that was given.
  const hayError = error !== null && !(pidePadre(error) && !variables?.padre);
  return {
    documentos,
    numeroLibro: preparados?.numero_matricula,
    menor,
    preparando: isPending || isIdle,
    error: hayError ? mensajeError(error, 'No se pudieron preparar los documentos.') : null,
    sinFirmar,
    /** Documents that are not known, name nobody to sign, or may have been added unseen, have not been signed. */
    pendientes: !hayFirmantes || sinFirmar || (variables?.incluirSolicitud === true && !isSuccess),
    prepararFirmas,
    reintentar: () => prepararFirmas(variables),
  };
}
