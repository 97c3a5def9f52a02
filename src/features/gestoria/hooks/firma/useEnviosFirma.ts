import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';

import {
  alternar,
  type ClaveEnvio,
  deClave,
  type ResultadoEnvio,
  resultadoEnvio,
  seleccionInicial,
  textoEnviados,
  textoSinEnviar,
} from '../../rules/firma/envios';
import { enviarEnlaceTramite } from '../../services/tramites';
import type { Rol } from '../../types';

/**
 * Which signature links are ticked in a saved procedure's review, and what became of each. It is the saved page's: a run
 * outlives the review, and the next one shows it.
 */
export function useEnviosFirma(tramiteId: number, rolesPropuestos: Rol[] | undefined, revisando: boolean) {
  const [seleccion, setSeleccion] = useState(() => seleccionInicial(rolesPropuestos));
  const [resultados, setResultados] = useState<Partial<Record<ClaveEnvio, ResultadoEnvio>>>({});
  const pendientes = seleccion.filter((clave) => resultados[clave]?.estado !== 'enviado');
  const sigueAbierta = useSigueAbierta(revisando);

  const envio = useMutation({
    async mutationFn(claves: ClaveEnvio[]) {
      let enviados = 0;
      for (const clave of claves) {
        const [doc, rol] = deClave(clave);
        const respuesta = await enviarEnlaceTramite(tramiteId, 'firma_legal', rol, doc).catch(() => null);
        const resultado = resultadoEnvio(respuesta);
        setResultados((antes) => ({ ...antes, [clave]: resultado }));
        if (resultado.estado === 'enviado') enviados += 1;
      }
      return enviados;
    },
    onSuccess(enviados, claves) {
      // Once the review is closed there are no rows to tell of a link that did not go.
      if (enviados < claves.length && !sigueAbierta())
        showToast(textoSinEnviar(claves.length - enviados), 'error', 'Firma');
      else if (enviados > 0) showToast(textoEnviados(enviados), 'success', 'Firma');
    },
  });

  return {
    /** For a review that opens: it starts afresh, unless links are still going out. */
    alRevisar() {
      if (envio.isPending) return;
      setSeleccion(seleccionInicial(rolesPropuestos));
      setResultados({});
    },
    seleccion,
    resultados,
    pendientes: pendientes.length,
    /** Those of them that have been tried. */
    fallidos: pendientes.filter((clave) => resultados[clave]).length,
    enviando: envio.isPending,
    alternar: (clave: ClaveEnvio) => setSeleccion((antes) => alternar(antes, clave)),
    enviar: () => envio.mutate(pendientes),
  };
}

export type EnviosFirma = ReturnType<typeof useEnviosFirma>;
