import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { lineasVersion } from '@/shared/edition/lineasVersion';
import { buscarActualizacion, leerVersionApp } from '@/shared/edition/version';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { updates } from '@/shared/native-safe/updates';
import { Button } from '@/shared/ui/basics/Button';
import { Asunto } from '@/shared/ui/basics/Seccion';
import { showToast } from '@/shared/ui/feedback/showToast';
import type { ToastKind } from '@/shared/ui/feedback/useToastStore';

import { puedeReiniciar } from './puedeReiniciar';

/** Long enough to read that the app is about to restart. */
const REINICIO_MS = 600;

const decir = (texto: string, kind: ToastKind) => showToast(texto, kind, 'Actualización');

const reiniciar = async () => (await puedeReiniciar()) && updates.reload();

/** Which version runs, and the button that looks for a newer one. */
export function VersionInstalada() {
  const [{ titulo, origen, paquete }] = useState(() => lineasVersion(leerVersionApp()));
  const estaDelante = useEstaDelante();
  const { mutate: buscar, isPending } = useMutation({
    mutationFn: buscarActualizacion,
    onSuccess({ estado, detalle }) {
      if (estado === 'al_dia') return decir('Ya tienes la última versión.', 'success');
      if (estado === 'no_disponible')
        return decir('Las actualizaciones no están activas en esta instalación.', 'info');
      if (estado === 'error') return decir(`No se pudo comprobar: ${detalle}`, 'error');
      // Whoever has gone on to a signature or a form meanwhile is not restarted under their hands: the update's pill offers it.
      if (!estaDelante()) return;
      decir('Actualización descargada. Reiniciando…', 'success');
      setTimeout(() => estaDelante() && void reiniciar().catch(() => {}), REINICIO_MS);
    },
  });
  return (
    <>
      <Asunto icon="smartphone" titulo={titulo} detalles={[origen, paquete]} />
      <Button
        variant="outline"
        icon="refresh-cw"
        fullWidth
        accessibilityLabel="Buscar actualización"
        loading={isPending && 'icon'}
        onPress={() => buscar()}
      >
        {isPending ? 'Comprobando…' : 'Buscar actualización'}
      </Button>
    </>
  );
}
