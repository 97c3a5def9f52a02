import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/shared/api/env';
import { files } from '@/shared/native-safe/files';
import { showsPdf, WebPage } from '@/shared/native-safe/web-view';

import { Cargando } from '../states/Cargando';
import { tone } from '../theme/tokens';
import { FONDO_VISOR, htmlPdfJs } from './htmlPdfJs';

const PRIMERA_PAGINA_MS = 20_000;

interface VistaPdfProps {
  uri: string;
  titulo: string;
  /** Takes its place for good when the PDF cannot be shown. */
  fallback: ReactNode;
}

/** One PDF, once: another file needs another `key`. */
export function VistaPdf({ uri, titulo, fallback }: VistaPdfProps) {
  const [html, setHtml] = useState<string | null>(null);
  const [visto, setVisto] = useState(false);
  const [fallo, setFallo] = useState(false);

  useEffect(() => {
    if (!showsPdf)
      files.readBase64(uri).then(
        (base64) => setHtml(htmlPdfJs(base64)),
        () => setFallo(true),
      );
  }, [uri]);
  useEffect(() => {
    if (visto) return;
    const timer = setTimeout(() => setFallo(true), PRIMERA_PAGINA_MS);
    return () => clearTimeout(timer);
  }, [visto]);

  function oir(mensaje: string) {
    if (mensaje === 'ok') setVisto(true);
    if (mensaje === 'error') setFallo(true);
  }

  if (fallo) return fallback;
  const source = showsPdf ? { file: uri } : html === null ? null : { html, baseUrl: `${WEB_URL}/` };
  return (
    <View style={styles.fondo}>
      {source ? (
        <WebPage
          source={source}
          label={titulo}
          onMessage={oir}
          onLoad={() => showsPdf && setVisto(true)}
          onError={() => setFallo(true)}
          style={styles.fondo}
        />
      ) : null}
      {visto ? null : (
        <View style={StyleSheet.absoluteFill}>
          <Cargando color={tone.white} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fondo: { flex: 1, backgroundColor: FONDO_VISOR } });
