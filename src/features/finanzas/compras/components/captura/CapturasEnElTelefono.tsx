/*
 * Lists the waiting captures and ties each row's buttons to the capture jobs. A retry, filing in
 * another company and filing here all go through reenviarCaptura and differ only in its options.
 * The clock and the id of the running upload are read once here and shared by the rows.
 */
import { StyleSheet, View } from 'react-native';

import { useAhora } from '@/shared/hooks/useAhora';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { space } from '@/shared/ui/theme/tokens';

import { useCambioDeSociedad } from '../../hooks/useCambioDeSociedad';
import { type Captura, estadoCaptura } from '../../rules/captura/captura';
import { darPorRegistrada, descartarCaptura, reenviarCaptura } from '../../jobs/captura/operaciones';
import { useSubiendoId } from '../../store';
import { CapturaPendienteRow } from './CapturaPendienteRow';

interface CapturasEnElTelefonoProps {
  capturas: Captura[];
  /** The invoice's company is the one in use by then. */
  onRevisar: (facturaId: number) => void;
}

/** The head of the inbox: what has not reached the platform yet. */
export function CapturasEnElTelefono({ capturas, onRevisar }: CapturasEnElTelefonoProps) {
  const ahora = useAhora(5000);
  const subiendoId = useSubiendoId();
  const { sociedadDe, cambiarYAvisar } = useCambioDeSociedad();

  // The order matters: the capture is marked as registered, then the company is changed, and
  // onRevisar comes last because it counts on that company being in use.
  function abrir(captura: Captura, facturaId: number) {
    darPorRegistrada(captura, facturaId);
    cambiarYAvisar(captura.empresa);
    onRevisar(facturaId);
  }

  // onAbrir is a function only where sociedadDe finds the capture's company; otherwise the row
  // offers no "Abrir". The key of SegundoToque changes when an upload starts or ends, a state
  // changes or the list grows or shrinks, and React then mounts it anew.
  return (
    <View style={styles.capturas}>
      <TituloSeccion capitals>{`En este teléfono · ${capturas.length}`}</TituloSeccion>
      {capturas.map((captura) => (
        <CapturaPendienteRow
          key={captura.id}
          captura={captura}
          subiendo={captura.id === subiendoId}
          ahora={ahora}
          onReintentar={() => void reenviarCaptura(captura.id, { forzar: captura.forzar_sociedad })}
          onDescartar={() => descartarCaptura(captura.id)}
          onAbrir={sociedadDe(captura.empresa) && ((facturaId) => abrir(captura, facturaId))}
          onRegistrarAlli={(empresa) => void reenviarCaptura(captura.id, { empresa })}
          onRegistrarAqui={() => void reenviarCaptura(captura.id, { forzar: true })}
        />
      ))}
      {/* "Descartar" takes the place of a button that has gone, and deletes without asking. */}
      <SegundoToque key={[subiendoId, ...capturas.map((una) => estadoCaptura(una, ahora))].join()} />
    </View>
  );
}

const styles = StyleSheet.create({ capturas: { gap: space.s } });
