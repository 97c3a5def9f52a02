/*
 * Offers a button that captures pages and uploads them as one document for the student, and below
 * it a notice when that fails. The scanning hook holds the pages, the busy flags and its own
 * error; this component adds only whether the last upload failed. A fresh scan runs the capture
 * and then the upload, whereas a retry goes straight to the upload, without a new capture.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEscaneoContacto } from '@/features/identity-scan';
import { useDecir } from '@/shared/ui/feedback/useDecir';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { radius, space, tone } from '@/shared/ui/theme/tokens';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

const FALLO = 'Error al subir el documento';

interface EscanerDocumentoProps {
  personaId: number;
  /** The licence's enrolment that the paper belongs to, if the student has one. */
  matriculaId?: number;
}

/** Scans a paper and files it in the student's record. Pages that did not get there stay on offer. */
export function EscanerDocumento({ personaId, matriculaId }: EscanerDocumentoProps) {
  const { scanning, uploading, error, paginas, capturar, subir } = useEscaneoContacto();
  // Asked after the upload, since the user may have left the screen by then.
  const estaDelante = useEstaDelante();
  const decir = useDecir();
  const [fallida, setFallida] = useState(false);
  const ocupado = scanning || uploading;

  async function archivar(conTipo: boolean) {
    const subido = await subir(personaId, { porPersona: true, matriculaId });
    setFallida(!subido);
    // With the screen in front, the notice under the button tells of the failure; the toast is for
    // a user who has gone elsewhere.
    if (!subido) return estaDelante() ? undefined : showToast(FALLO, 'error', 'Error');
    // A first upload of two pages ends in "(2 pág.) — tipo: " and the type; a retry stops after
    // the page count.
    const texto = `"${subido.nombre}" (${subido.paginas} pág.)${conTipo ? ` — tipo: ${subido.tipo}` : ''}`;
    decir('success', 'Documento subido', texto);
  }

  async function escanearDocumentoAlumno() {
    // No pages means nothing to upload. The return comes before the reset, so an earlier failure
    // keeps its notice and its retry button.
    if ((await capturar()).length === 0) return;
    setFallida(false);
    await archivar(true);
  }

  const reintentarEscaneo = () => archivar(false);

  return (
    <>
      <Button
        variant="outline"
        size="lg"
        fullWidth
        icon="file-text"
        loading={ocupado && 'icon'}
        onPress={escanearDocumentoAlumno}
      >
        {uploading ? 'Subiendo…' : 'Escanear documento'}
      </Button>
      {error || fallida ? (
        <ALaVista>
          <View style={styles.fallo}>
            <LineaAviso tone="danger">{error ?? FALLO}</LineaAviso>
            {fallida ? (
              <Button
                variant="outline"
                accent={tone.danger}
                disabled={ocupado}
                style={styles.reintentar}
                onPress={reintentarEscaneo}
              >
                {`Reintentar subida (${paginas.length} pág.)`}
              </Button>
            ) : null}
          </View>
        </ALaVista>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  fallo: { borderRadius: radius.s, backgroundColor: tone.dangerSoft },
  reintentar: { margin: space.m, marginTop: 0 },
});
