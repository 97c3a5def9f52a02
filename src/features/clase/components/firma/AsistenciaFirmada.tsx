/*
 * Shows the record of a signed class: when it was signed, whether the teacher's signature is there
 * too, and the student's signature as a picture or, without one, as a note with the start of its
 * hash. If the closing lacks a step, a warning names it and the footer puts the way onward before
 * the way back. All of it is drawn from the asistencia passed in.
 */
import { StyleSheet, View } from 'react-native';

import type { Asistencia, PasoCierre } from '@/features/agenda';
import { WEB_URL } from '@/shared/api/env';
import { formatPgFechaLarga, formatPgHora } from '@/shared/format/timestamp';
import { externalLinks } from '@/shared/native-safe/external-links';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone } from '@/shared/ui/theme/tokens';

import { CierreIncompleto } from './CierreIncompleto';

interface AsistenciaFirmadaProps {
  titulo: string;
  asistencia: Asistencia;
  /** The step that the closing still lacks. */
  falta: PasoCierre | null;
  /**
   * Can be called only while falta is set, since its button is not drawn otherwise.
   */
  onContinuar: () => void;
  onVolver: () => void;
}

/**
 * The id is encoded so that it stays one segment of the path: 'a/b' becomes 'a%2Fb'. A link that
 * fails to open ends in a toast and not in an unhandled rejection, so the button need not wait for
 * the result.
 */
const verificar = (fileId: string) =>
  externalLinks
    .open(`${WEB_URL}/v/firma/${encodeURIComponent(fileId)}`)
    .catch(() => showToast('No se pudo abrir la página de verificación.', 'error', 'Error'));

/**
 * With a time, the words become the title and the date and hour the text. Without one, the words
 * themselves are the text, so the line is never left empty.
 */
const Hecho = ({ at, children }: { at: string | null; children: string }) => (
  <LineaAviso tone="success" title={at ? children : undefined}>
    {at ? `${formatPgFechaLarga(at)} · ${formatPgHora(at)}` : children}
  </LineaAviso>
);

/** The record of a class that the student has signed. */
export function AsistenciaFirmada({
  titulo,
  asistencia,
  falta,
  onContinuar,
  onVolver,
}: AsistenciaFirmadaProps) {
  // Each of these may be missing and is tested on its own. The picture is drawn only from a data
  // URI of an image; null or text of another form leads to the shield. The hash is cut to its
  // first 16 characters for display, and the button to verify needs the file id alone, whichever
  // of the two was drawn.
  const { firma_base64, firma_file_id, firma_sha256 } = asistencia;
  return (
    <Pantalla
      footer={
        <>
          {falta ? (
            <Button size="lg" onPress={onContinuar}>
              Continuar
            </Button>
          ) : null}
          <Button size="lg" variant={falta ? 'ghost' : 'primary'} onPress={onVolver}>
            Volver
          </Button>
        </>
      }
    >
      <View style={styles.grupo}>
        <Hecho at={asistencia.registrada_at}>Asistencia firmada</Hecho>
        {falta ? <CierreIncompleto falta={falta} /> : null}
        {asistencia.firma_profesor_file_id ? (
          <Hecho at={asistencia.firma_profesor_at}>Firma del profesor registrada</Hecho>
        ) : null}
      </View>
      <View style={styles.grupo}>
        <TituloSeccion>{titulo}</TituloSeccion>
        <Card variant="outlined" style={styles.caja}>
          {firma_base64?.startsWith('data:image/') ? (
            <Imagen
              source={{ uri: firma_base64 }}
              contentFit="contain"
              accessibilityLabel={titulo}
              style={styles.firma}
            />
          ) : (
            <>
              <Icono name="shield" size={28} color={tone.success} />
              <Text style={styles.centrado}>Firma registrada en bucket inmutable kovri-lex.</Text>
              {firma_sha256 ? (
                <Text variant="caption" tone="muted" figures>
                  sha256: {firma_sha256.slice(0, 16)}…
                </Text>
              ) : null}
            </>
          )}
        </Card>
        {firma_file_id ? (
          <Button variant="ghost" icon="external-link" onPress={() => verificar(firma_file_id)}>
            Verificar firma online
          </Button>
        ) : null}
      </View>
    </Pantalla>
  );
}

/**
 * The picture gives the layout no size of its own, so firma sets a height, and alignSelf stretches
 * it across the card although caja centres its items.
 */
const styles = StyleSheet.create({
  grupo: { gap: space.s },
  caja: { alignItems: 'center', gap: space.s },
  firma: { alignSelf: 'stretch', height: 160 },
  centrado: { textAlign: 'center' },
});
