/*
 * Runs the scan of one document in two views, chosen by whether there are pages yet. Without pages
 * it offers to scan or to skip; with pages it shows them and offers to accept or repeat.
 * `useEscaneo` owns the pages and the progress flags, and gets `onCapturado` to hand over the
 * accepted result. The component itself keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { contar } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Paso } from '@/shared/ui/screen/Paso';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { useEscaneo } from '../../hooks/useEscaneo';
import { useSinEntregar } from '../../hooks/useSinEntregar';
import type { PaginaCapturada, TipoDocumentoTramite } from '../../types';

export interface DocScanStepProps {
  tipo: TipoDocumentoTramite;
  titulo: string;
  descripcion: string;
  /**
   * Limit passed on to the scan; 4 when the caller gives none.
   */
  maxPaginas?: number;
  saltarLabel?: string;
  /** Gets the pages as a draft keeps them: copied into the app's own folder. */
  onCapturado: (tipo: TipoDocumentoTramite, paginas: PaginaCapturada[]) => void;
  onSaltar: () => void;
}

/** Scans a paper and shows its pages before they are accepted. Nothing is uploaded here. */
export function DocScanStep({
  tipo,
  titulo,
  descripcion,
  maxPaginas = 4,
  saltarLabel = 'Saltar',
  onCapturado,
  onSaltar,
}: DocScanStepProps) {
  // Scanning and copying are separate phases with separate flags. `escanear` serves both the first
  // scan and the repeat, while `aceptar` starts the copying that `copiando` and `sinCopiar` report
  // on.
  const { paginas, escaneando, error, copiando, sinCopiar, escanear, aceptar } = useEscaneo(
    tipo,
    maxPaginas,
    onCapturado,
  );
  // True from the moment the scanner opens and for as long as scanned pages are on screen; false
  // when nothing has been captured. It has to stay above the early return below, since hooks must
  // run in the same order on every render.
  useSinEntregar(escaneando || paginas.length > 0);

  if (paginas.length === 0)
    return (
      <Paso
        icon="file-text"
        title={titulo}
        text={descripcion}
        action={
          <Button size="lg" icon="camera" disabled={escaneando} onPress={escanear}>
            {escaneando ? 'Abriendo escáner…' : 'Escanear'}
          </Button>
        }
        exit={{ text: saltarLabel, onPress: onSaltar }}
      >
        {error ? <LineaAviso tone="danger">{error}</LineaAviso> : null}
      </Paso>
    );

  // Repeating is disabled during a scan and during the copy, so the pages are not replaced while
  // they are being stored. If the copy fails, the pages stay on screen and accepting again is the
  // retry. Pages are keyed by `uri`, which therefore has to differ between them. `SegundoToque`
  // mounts together with this view, whose buttons take the place of the first view's.
  return (
    <>
      <Paso
        title={titulo}
        text={`${contar(paginas.length, 'página capturada', 'páginas capturadas')} — revisa antes de aceptar`}
        action={
          <>
            {sinCopiar ? (
              <LineaAviso tone="danger">
                No se pudieron guardar las páginas en el dispositivo. Inténtalo de nuevo.
              </LineaAviso>
            ) : null}
            <Button
              size="lg"
              icon="check"
              accent={tone.success}
              loading={copiando}
              disabled={escaneando}
              onPress={aceptar}
            >
              Aceptar
            </Button>
            <Button variant="ghost" icon="refresh-cw" disabled={escaneando || copiando} onPress={escanear}>
              Repetir escaneo
            </Button>
          </>
        }
      >
        <View style={styles.paginas}>
          {paginas.map(({ uri }, i) => (
            <Imagen
              key={uri}
              source={{ uri }}
              contentFit="contain"
              // Papers of people stay out of the pictures' cache.
              cachePolicy="none"
              accessibilityLabel={`Página ${i + 1}`}
              style={styles.pagina}
            />
          ))}
        </View>
      </Paso>
      <SegundoToque />
    </>
  );
}

/**
 * Two pages fit in a row because 47% twice leaves 6% for the gap: in a width of 360 each takes
 * about 169, with some 21 to spare. On wide screens the cap of 220 applies, so 800 holds three
 * with 140 left for two gaps. The 3:4 box keeps its shape, and `contain` shows the whole page
 * inside it.
 */
const styles = StyleSheet.create({
  paginas: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  pagina: {
    width: '47%',
    maxWidth: 220,
    aspectRatio: 3 / 4,
    borderRadius: radius.s,
    backgroundColor: slate[100],
  },
});
