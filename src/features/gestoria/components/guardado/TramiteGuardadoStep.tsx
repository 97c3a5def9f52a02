/*
 * Shows either the summary of a saved procedure or the review of its signatures, switched by
 * `revisando`. Both hooks are called above that switch, so their state lasts while the user goes
 * back and forth. The summary leads to the review, to the web page of the procedure, to the data
 * links of each party, or out through `onCerrar`. The review gets `envios` from here and comes
 * back through `onVolver`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/shared/api/env';
import { externalLinks } from '@/shared/native-safe/external-links';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space, tone } from '@/shared/ui/theme/tokens';

import { useAutorrelleno } from '../../hooks/firma/useAutorrelleno';
import { useEnviosFirma } from '../../hooks/firma/useEnviosFirma';
import type { ResultadoGuardado } from '../../types';
import { RevisarFirmaStep } from '../firma/RevisarFirmaStep';
import { EnlacesDeDatos } from './EnlacesDeDatos';
import { EstadoExpediente } from './EstadoExpediente';

/**
 * Puts a centred caption under whatever control it wraps, close enough to read as its explanation.
 */
const ConNota = ({ nota, children }: { nota: string; children: ReactNode }) => (
  <View style={styles.conNota}>
    {children}
    <Text variant="caption" tone="muted" style={styles.nota}>
      {nota}
    </Text>
  </View>
);

/**
 * Opens the procedure's page outside the app without waiting for it. The empty `catch` swallows a
 * failure, so the screen stays as it is and no unhandled rejection is raised.
 */
const abrirEnLaWeb = (tramiteId: number) =>
  void externalLinks.open(`${WEB_URL}/dashboard/gestoria/tramites/${tramiteId}`).catch(() => {});

interface TramiteGuardadoStepProps {
  resultado: ResultadoGuardado;
  onCerrar: () => void;
}

/** Takes the wizard's place once the procedure is saved, and leads on to its signatures. */
export function TramiteGuardadoStep({ resultado, onCerrar }: TramiteGuardadoStepProps) {
  const { tramiteId, firmaRoles } = resultado;
  const [revisando, setRevisando] = useState(false);
  // Called here and not inside `RevisarFirmaStep`, which is unmounted on going back and would lose
  // what the hook holds. The third argument tells the hook whether the review is on screen.
  const envios = useEnviosFirma(tramiteId, firmaRoles, revisando);
  // Stays mounted during the review too, so a link that is under way is still known when the
  // summary comes back.
  const autorrelleno = useAutorrelleno(tramiteId);
  // The key of `SegundoToque` goes from "false" to "true" and back with `revisando`, so React
  // mounts a new one at each switch of view instead of keeping the old one.
  return (
    <>
      {revisando ? (
        <RevisarFirmaStep tramiteId={tramiteId} envios={envios} onVolver={() => setRevisando(false)} />
      ) : (
        <Pantalla
          footer={
            <>
              <ConNota nota="Contrato y mandatos: datos, números de WhatsApp y borrador antes de enviar.">
                <Button
                  size="lg"
                  fullWidth
                  icon="edit-3"
                  accent={tone.success}
                  onPress={() => {
                    // Runs on the press that opens the review, before the view changes. It belongs
                    // to the press and not to rendering, so a re-render does not repeat it.
                    envios.alRevisar();
                    setRevisando(true);
                  }}
                >
                  Revisar y enviar a firmar
                </Button>
              </ConNota>
              <Button variant="ghost" onPress={onCerrar}>
                Volver a gestoría
              </Button>
            </>
          }
        >
          <EstadoExpediente resultado={resultado} />
          <ConNota nota="Abre la ficha del trámite para el ITP fino y el cobro.">
            <Button
              size="lg"
              fullWidth
              variant="outline"
              icon="external-link"
              onPress={() => abrirEnLaWeb(tramiteId)}
            >
              Continuar en la web
            </Button>
          </ConNota>
          <EnlacesDeDatos enCurso={autorrelleno.enCurso} onEnviar={autorrelleno.enviar} />
        </Pantalla>
      )}
      <SegundoToque key={String(revisando)} />
    </>
  );
}

const styles = StyleSheet.create({
  conNota: { gap: space.xs },
  nota: { textAlign: 'center' },
});
