/*
 * Shows a signer's web page in a full sheet that is open while there is a `turno`. `Pagina`
 * follows the loading of one address, and its key gives each new address a fresh state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { WebPage } from '@/shared/native-safe/web-view';
import { isWebAddress } from '@/shared/native-safe/web-view/types';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { tone } from '@/shared/ui/theme/tokens';

/** One signer of one document, with the address of their page. */
export interface TurnoFirma {
  titulo: string;
  nombre: string;
  url: string;
}

/** The platform's own signing page, for handing the phone over. */
export function PaginaFirma({ turno, onCerrar }: { turno: TurnoFirma | null; onCerrar: () => void }) {
  // The last turn outlives `turno`, so the sheet keeps its title and page while it closes. The
  // defaults serve until there is a first turn.
  const { titulo = '', nombre, url = '' } = useLastPresent(turno) ?? {};
  return (
    <HojaCompleta visible={turno !== null} title={titulo} subtitle={nombre} scroll={false} onClose={onCerrar}>
      <Pagina key={url} url={url} />
    </HojaCompleta>
  );
}

function Pagina({ url }: { url: string }) {
  const [estado, setEstado] = useState<'cargando' | 'cargada' | 'fallida'>('cargando');
  // A failure unmounts the web page, so trying again mounts a new one, which loads from the start.
  if (estado === 'fallida' || !isWebAddress(url)) return <ErrorCarga onRetry={() => setEstado('cargando')} />;
  // The wait lies over the page and does not replace it: the page must be mounted to load and to
  // call `onLoad`.
  return (
    <>
      <WebPage
        source={{ url }}
        label="Página de firma"
        onLoad={() => setEstado('cargada')}
        onError={() => setEstado('fallida')}
      />
      {estado === 'cargando' ? (
        <View style={styles.espera}>
          <Cargando />
        </View>
      ) : null}
    </>
  );
}

/**
 * Opaque, so that a half-loaded page does not show through.
 */
const styles = StyleSheet.create({ espera: { ...StyleSheet.absoluteFill, backgroundColor: tone.white } });
