/*
 * Lets the user check the documents of a saved procedure and then send the signature links. The
 * details are loaded by tramiteId, and each entry of DOCS_REVISION becomes a card where signers
 * are ticked and drafts opened. Ticks and results live in envios, and the footer button sends what
 * is pending there. A draft opens in one viewer that all the cards share, at the end of the
 * screen.
 */
import { StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space, tone } from '@/shared/ui/theme/tokens';
import { PapelVisorModal } from '@/shared/ui/viewer/PapelVisorModal';

import { useBorradoresFirma } from '../../hooks/firma/useBorradoresFirma';
import type { EnviosFirma } from '../../hooks/firma/useEnviosFirma';
import { useTramiteDetalle } from '../../hooks/useTramiteDetalle';
import { DOCS_REVISION, textoSinEnviar } from '../../rules/firma/envios';
import { DocumentoAFirmar } from './DocumentoAFirmar';

interface RevisarFirmaStepProps {
  tramiteId: number;
  /**
   * Comes from the caller, so ticks and results are not lost when this step is unmounted.
   */
  envios: EnviosFirma;
  /**
   * Its button does not depend on the loaded data, so the user can also leave while loading or
   * after a failed load.
   */
  onVolver: () => void;
}

/** The last look at contract and mandates, as the platform holds them, before their signature links go out. */
export function RevisarFirmaStep({ tramiteId, envios, onVolver }: RevisarFirmaStepProps) {
  const consulta = useTramiteDetalle(tramiteId);
  // One instance for all the cards, which is why a download started on one disables the draft
  // button on the rest.
  const borradores = useBorradoresFirma(tramiteId);
  // Gives the viewer its title and uri, while its visibility follows borradores.visor itself. The
  // two are kept apart so that the content need not vanish at the moment the viewer starts to
  // close. Before a first draft there is nothing, hence the fallbacks below.
  const abierto = useLastPresent(borradores.visor);
  // With pendientes at 3 the button reads "Enviar a firmar (3)"; at 0 it is disabled and says that
  // nothing is marked. The warning about fallidos is hidden while a new sending runs, so an old
  // count does not stand beside it.
  const { pendientes, fallidos, enviando } = envios;
  // The send button waits for consulta.data, so nothing can be sent before there are details to
  // check. The grey background comes with the cards; loading and error screens stay white.
  return (
    <Pantalla
      background={consulta.data ? slate[100] : tone.white}
      footer={
        <>
          {/* The rows that say why may be out of sight. */}
          {fallidos > 0 && !enviando ? (
            <LineaAviso tone="warning">{textoSinEnviar(fallidos)}</LineaAviso>
          ) : null}
          {consulta.data ? (
            <Button
              size="lg"
              icon="send"
              accent={pendientes > 0 && !enviando ? tone.success : slate[500]}
              disabled={pendientes === 0}
              loading={enviando && 'icon'}
              onPress={envios.enviar}
            >
              {pendientes > 0 ? `Enviar a firmar (${pendientes})` : 'Nada marcado para enviar'}
            </Button>
          ) : null}
          <Button variant="ghost" onPress={onVolver}>
            Volver
          </Button>
        </>
      }
    >
      <Carga query={consulta} error={{ title: 'No se ha podido cargar el trámite.' }}>
        {(detalle) => (
          <>
            <View style={styles.titulo}>
              <Text variant="title" accessibilityRole="header">
                Revisar y enviar a firmar
              </Text>
              <Text tone="muted">
                Comprueba los datos y los números. No se envía nada hasta pulsar «Enviar a firmar».
              </Text>
            </View>
            {DOCS_REVISION.map((documento) => (
              <DocumentoAFirmar
                key={documento.doc}
                documento={documento}
                detalle={detalle}
                envios={envios}
                borradores={borradores}
              />
            ))}
          </>
        )}
      </Carga>
      <PapelVisorModal
        visible={borradores.visor !== null}
        titulo={abierto?.titulo ?? ''}
        uri={abierto?.uri ?? null}
        mime="application/pdf"
        onClose={borradores.cerrarVisor}
      />
    </Pantalla>
  );
}

const styles = StyleSheet.create({ titulo: { gap: space.xs } });
