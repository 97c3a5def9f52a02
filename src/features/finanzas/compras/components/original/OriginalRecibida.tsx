/*
 * Loads the original of a received invoice as soon as it is shown, and its other attachments when
 * they are tapped. The original is a query that feeds the preview box; the others share one
 * mutation. Both end in `abierto`, the file with its title that the full-screen viewer shows, and
 * closing the viewer sets it back to null.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorDeDescarga, type FicheroDescargado } from '@/features/finanzas/base';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { space } from '@/shared/ui/theme/tokens';
import { PapelVisorModal } from '@/shared/ui/viewer/PapelVisorModal';

import { descargarArchivoRecibida } from '../../services/archivo';
import type { AdjuntoRecibida } from '../../services/registros';
import { CajaOriginal } from './CajaOriginal';

interface OriginalRecibidaProps {
  facturaId: number;
  /** The first is the original. */
  adjuntos: AdjuntoRecibida[];
  /** Of the original, in the viewer. */
  titulo: string;
}

/**
 * Only an `ErrorDeDescarga` has its own message shown; any other error gets the general text.
 */
const textoDe = (error: Error) =>
  error instanceof ErrorDeDescarga ? error.message : 'No se pudo cargar el original';

/** The document of a received invoice and its further attachments, each of which opens over the whole screen. */
export function OriginalRecibida({ facturaId, adjuntos, titulo }: OriginalRecibidaProps) {
  const estaDelante = useEstaDelante();
  // The title is kept with the file, so the viewer names the document that was opened, be it the
  // original or an attachment.
  const [abierto, setAbierto] = useState<(FicheroDescargado & { titulo: string }) | null>(null);
  // With no attachments `primero` is undefined and `otros` is empty: the buttons go, but the
  // original is still requested.
  const [primero, ...otros] = adjuntos;

  // Not under "finance", whose answers are stored: the file's address holds only while it is shown.
  const original = useQuery({
    queryKey: ['original-recibida', facturaId, primero],
    // The original is asked for with a null file id. The signal lets a download be cancelled once
    // nobody needs it. With `staleTime` infinite it is not fetched again on its own, and with
    // `gcTime` 0 the result is dropped on leaving, so coming back downloads it anew.
    queryFn: ({ signal }) => descargarArchivoRecibida(facturaId, null, primero?.tipo, signal),
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });

  // One mutation serves all the buttons, so a second tap replaces the first as the one being
  // followed.
  const adjunto = useMutation({
    mutationFn: ({ file_id, tipo }: AdjuntoRecibida) => descargarArchivoRecibida(facturaId, file_id, tipo),
  });
  // `variables` holds the attachment of the latest tap, so just that button shows the spinner, and
  // none does once it has settled.
  const bajando = adjunto.isPending ? adjunto.variables.file_id : null;

  // What is given to `mutate` hears only of the last tap.
  const abrirAdjunto = (uno: AdjuntoRecibida) =>
    adjunto.mutate(uno, {
      // `estaDelante` is asked when the file arrives, not when the button was tapped; if it says
      // no, the viewer stays shut.
      onSuccess: (fichero) => estaDelante() && setAbierto({ ...fichero, titulo: uno.nombre ?? 'Adjunto' }),
      onError: () => showToast('No se pudo abrir el adjunto', 'error'),
    });

  // The error is withheld while fetching, so a retry shows the spinner and not the old message.
  // The title falls back to that of the original when nothing is open.
  return (
    <View style={styles.bloque}>
      <CajaOriginal
        original={original.data}
        error={original.error && !original.isFetching ? textoDe(original.error) : null}
        onRetry={() => void original.refetch()}
        onAbrir={() => original.data && setAbierto({ ...original.data, titulo })}
      />
      {otros.length > 0 ? (
        <View style={styles.adjuntos}>
          {otros.map((uno) => (
            <Button
              key={uno.file_id}
              variant="outline"
              size="sm"
              icon="paperclip"
              numberOfLines={1}
              accessibilityLabel={`Abrir ${uno.nombre ?? 'adjunto'}`}
              loading={bajando === uno.file_id && 'icon'}
              style={styles.adjunto}
              onPress={() => abrirAdjunto(uno)}
            >
              {uno.nombre ?? 'Adjunto'}
            </Button>
          ))}
        </View>
      ) : null}
      <PapelVisorModal
        visible={abierto !== null}
        titulo={abierto?.titulo ?? titulo}
        uri={abierto?.uri ?? null}
        mime={abierto?.mime ?? null}
        onClose={() => setAbierto(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bloque: { gap: space.m },
  adjuntos: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  adjunto: { maxWidth: '100%' },
});
