/*
 * Takes an invoice from a chosen source and uploads it to one company. The target is the company
 * picked here or else the one in use, and a reason not to capture blocks both the buttons and the
 * automatic start. `empezar` is the single path for both: it captures first and uploads only if
 * files came back. While that runs a veil covers the screen, and a conflict found on upload is put
 * to the user in a sheet.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FINANCE_BANDEJA, motivoCaptura, SinConexionBanner, useSociedad } from '@/features/finanzas/base';
import { useIr } from '@/shared/navigation/useIr';
import { useNetworkStatus } from '@/shared/offline/useNetworkStatus';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space } from '@/shared/ui/theme/tokens';

import { ConflictoSheet } from '../components/captura/ConflictoSheet';
import { DestinoSheet } from '../components/captura/DestinoSheet';
import { FilaEnCola } from '../components/captura/FilaEnCola';
import { Origenes } from '../components/captura/Origenes';
import { SociedadDestino } from '../components/captura/SociedadDestino';
import { Velo } from '../components/captura/Velo';
import { useCapturasSync } from '../hooks/useCapturasSync';
import { useOrigenCaptura } from '../hooks/useOrigenCaptura';
import { useSubidaEscaner } from '../hooks/useSubidaEscaner';
import { esOrigen, type Origen } from '../rules/captura/origenes';

/** Files a supplier's invoice in a company. With an `origen`, that source opens at once. */
export function EscanerScreen({ origen }: { origen?: unknown }) {
  const ir = useIr();
  const { sociedades, sociedad } = useSociedad();
  const { isConnected } = useNetworkStatus();
  const [elegida, setElegida] = useState<string | null>(null);
  const [eligiendo, setEligiendo] = useState(false);
  const { capturar, ocupado } = useOrigenCaptura();
  const { subirCaptura, subiendo, pregunta, decidir, sociedadDe } = useSubidaEscaner();
  const trabajando = ocupado || subiendo;
  // The queue must not open an invoice over a capture in progress, the company sheet or an
  // unanswered conflict, so each of them turns this off.
  const { mias } = useCapturasSync({ abrirAlSubir: !trabajando && !eligiendo && !pregunta });

  // An explicit choice wins, but a code that `sociedadDe` does not find falls back to the company
  // in use. With neither there is no target, and `empezar` does nothing.
  const destino = (elegida && sociedadDe(elegida)) || sociedad;
  const motivo = motivoCaptura({ sociedadElegida: !!destino, puedeEscribir: !!destino?.puede_escribir });

  // The target is the one of the render in which the capture began: picking another company while
  // the source is open does not redirect these files. A capture that yields nothing ends here
  // without an upload.
  async function empezar(desde: Origen) {
    if (motivo || !destino) return;
    const ficheros = await capturar(desde);
    if (ficheros) await subirCaptura({ ficheros, empresa: destino.codigo });
  }

  // Allows one automatic start per mount. Without it, a change of the company in use would run the
  // effect again and open the source a second time.
  const arrancado = useRef(false);
  // Lets the effect call the latest `empezar`, with its current reason and target, without listing
  // them as dependencies.
  const arrancar = useEffectEvent(empezar);
  useEffect(() => {
    // The company may arrive after the first render, so the effect waits for it and runs again
    // when it comes. `origen` is of unknown type and has to pass `esOrigen`; anything else leaves
    // the user to choose by hand.
    if (arrancado.current || !sociedad || !esOrigen(origen)) return;
    // Marked before the call, not after it: the capture is asynchronous, and a rerun in the
    // meantime would otherwise start another.
    arrancado.current = true;
    void arrancar(origen);
  }, [sociedad, origen]);

  return (
    <>
      <SinConexionBanner />
      <Pantalla background={slate[100]}>
        <View style={styles.grupo}>
          <TituloSeccion capitals>Sociedad</TituloSeccion>
          <SociedadDestino
            sociedad={destino}
            hayMas={sociedades.length > 1}
            onPress={() => setEligiendo(true)}
          />
          {motivo ? (
            <LineaAviso tone="warning" icon="lock">
              {motivo}
            </LineaAviso>
          ) : isConnected ? null : (
            <LineaAviso icon="upload-cloud">
              Sin conexión: la factura se guardará en el teléfono y se subirá sola al volver la red.
            </LineaAviso>
          )}
        </View>
        <View style={styles.grupo}>
          <TituloSeccion capitals>Origen</TituloSeccion>
          <Origenes disabled={motivo !== null || trabajando} onElegir={(desde) => void empezar(desde)} />
        </View>
        {mias.length > 0 ? <FilaEnCola n={mias.length} onPress={() => ir(FINANCE_BANDEJA)} /> : null}
        <Text variant="caption" tone="muted">
          La factura se registra como propuesta en Conta › Recibidas de esta sociedad, con la misma lectura
          que en la web. Después la revisas y la das por buena con «Contabilizar».
        </Text>
      </Pantalla>
      {trabajando ? <Velo texto={subiendo ? 'Subiendo y leyendo la factura…' : 'Abriendo…'} /> : null}
      <DestinoSheet
        visible={eligiendo}
        sociedades={sociedades}
        destino={destino}
        onElegir={setElegida}
        onClose={() => setEligiendo(false)}
      />
      <ConflictoSheet pregunta={pregunta} sociedadDe={sociedadDe} onDecidir={decidir} />
    </>
  );
}

const styles = StyleSheet.create({ grupo: { gap: space.s } });
