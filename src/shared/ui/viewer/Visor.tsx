import { useMutation } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { textoGuardado } from '@/shared/format/textoGuardado';
import { sharing } from '@/shared/native-safe/sharing';

import { BotonIcono } from '../basics/BotonIcono';
import { Button } from '../basics/Button';
import { Imagen } from '../basics/Imagen';
import { showToast } from '../feedback/showToast';
import { HojaCompleta } from '../layers/HojaCompleta';
import { Cargando } from '../states/Cargando';
import { Mensaje } from '../states/Mensaje';
import { FONDO_VISOR } from './htmlPdfJs';
import { VistaPdf } from './VistaPdf';

const ABRIR_CON = 'Abrir con otra aplicación';

interface VisorProps {
  visible: boolean;
  titulo: string;
  /** A local file; a spinner stands in its place while there is none. */
  uri: string | null;
  /** Whatever is no image is taken for a PDF. */
  mime: string | null;
  /** When the file was saved, in ms: the header then says that it is a copy shown without coverage. */
  guardadoAt?: number | null;
  onClose: () => void;
  /** With it, the header offers to replace the document. */
  onSustituir?: () => void;
}

const esImagen = (mime: string | null) => /^image\//i.test(mime ?? '');

async function abrirCon(uri: string, mime: string | null, titulo: string) {
  const { status } = await sharing.shareFile(uri, {
    mimeType: mime ?? 'application/pdf',
    uti: esImagen(mime) ? 'public.image' : 'com.adobe.pdf',
    title: `Abrir ${titulo.toLowerCase()} con…`,
  });
  if (status === 'unavailable')
    showToast('Este teléfono no permite abrirlo con otra aplicación', 'warning', 'No disponible');
  if (status === 'failed') showToast('No se pudo abrir con otra aplicación', 'error', 'Error');
}

/** See `PapelVisorModal`. */
export function Visor({ visible, titulo, uri, mime, guardadoAt, onClose, onSustituir }: VisorProps) {
  // An Android phone refuses a second share sheet while the first is open.
  const compartir = useMutation({ mutationFn: async () => uri && abrirCon(uri, mime, titulo) });
  const abrir = { disabled: uri === null || compartir.isPending, onPress: () => compartir.mutate() };

  function cuerpo() {
    if (!visible) return <View style={styles.fondo} />;
    if (uri === null) return <Cargando />;
    if (esImagen(mime))
      return (
        <Imagen
          source={{ uri }}
          contentFit="contain"
          cachePolicy="none"
          accessibilityLabel={titulo}
          style={styles.fondo}
        />
      );
    const sinPdf = (
      <Mensaje icon="material:picture-as-pdf" title="No se puede mostrar el PDF aquí sin conexión.">
        <Button icon="external-link" size="lg" {...abrir}>
          {ABRIR_CON}
        </Button>
      </Mensaje>
    );
    return <VistaPdf key={uri} uri={uri} titulo={titulo} fallback={sinPdf} />;
  }

  return (
    <HojaCompleta
      visible={visible}
      onClose={onClose}
      title={titulo}
      subtitle={typeof guardadoAt === 'number' ? `Sin conexión · ${textoGuardado(guardadoAt)}` : undefined}
      scroll={false}
      right={
        <>
          {onSustituir ? (
            <BotonIcono icon="camera" label="Sustituir este documento" onPress={onSustituir} />
          ) : null}
          <BotonIcono icon="external-link" label={ABRIR_CON} {...abrir} />
        </>
      }
    >
      {cuerpo()}
    </HojaCompleta>
  );
}

const styles = StyleSheet.create({ fondo: { flex: 1, backgroundColor: FONDO_VISOR } });
