/*
 * Shows one document to be signed as a card: its data, a row for each signer and a button for the
 * draft. Everything is drawn from props: envios carries selection and results down to the rows,
 * and borradores holds the download state, errors and gaps by document. Several of these cards
 * share the same two objects, so what one starts can show in the others.
 */
import { StyleSheet, View } from 'react-native';

import { formatoEuros } from '@/shared/format/dinero';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { BorradoresFirma } from '../../hooks/firma/useBorradoresFirma';
import type { EnviosFirma } from '../../hooks/firma/useEnviosFirma';
import type { DocRevision } from '../../rules/firma/envios';
import { lineaVehiculo, parteDeRol } from '../../rules/firma/textos';
import type { DetalleTramite } from '../../services/tramites';
import { FilaFirmante } from './FilaFirmante';

interface DocumentoAFirmarProps {
  /**
   * Its doc is the key into errores and huecos, and it also decides whether the vehicle and price
   * lines show, which only the contract has.
   */
  documento: DocRevision;
  detalle: DetalleTramite;
  envios: EnviosFirma;
  borradores: BorradoresFirma;
}

/** A document with what will go into it, its signers and the way to its draft. */
export function DocumentoAFirmar({
  documento,
  detalle: { tramite, partes },
  envios,
  borradores,
}: DocumentoAFirmarProps) {
  // The signers come from the document and not from the parties on file, so each expected signer
  // gets a row even when parteDeRol finds no data for the role.
  const { doc, titulo, firmantes } = documento;
  const error = borradores.errores[doc];
  // Shown as a warning beside the error, not instead of it. Neither blocks the draft button.
  const huecos = borradores.huecos[doc];
  // A null price shows a dash, while a price of 0 is still formatted as an amount. descargando
  // holds the doc being fetched or null: while one draft downloads, the button is disabled on
  // every card, but only the card whose doc matches shows the loading icon.
  return (
    <Card style={styles.tarjeta}>
      <View style={styles.cabecera}>
        <Icono name="file-text" color={tone.muted} />
        <TituloSeccion style={styles.titulo}>{titulo}</TituloSeccion>
      </View>
      {doc === 'contrato' ? (
        <View>
          <Text tone="muted">
            Vehículo: <Text>{lineaVehiculo(tramite) || '—'}</Text>
          </Text>
          <Text tone="muted">
            Precio: <Text strong>{tramite.precio === null ? '—' : formatoEuros(tramite.precio)}</Text>
          </Text>
        </View>
      ) : null}
      {firmantes.map((rol) => (
        <FilaFirmante
          key={rol}
          documento={documento}
          rol={rol}
          parte={parteDeRol(partes, rol)}
          envios={envios}
        />
      ))}
      {error ? <LineaAviso tone="danger">{error}</LineaAviso> : null}
      {huecos ? <LineaAviso tone="warning">{huecos}</LineaAviso> : null}
      <Button
        variant="outline"
        icon="eye"
        accessibilityLabel={`Ver borrador de ${titulo.toLowerCase()}`}
        loading={borradores.descargando === doc && 'icon'}
        disabled={borradores.descargando !== null}
        onPress={() => borradores.verBorrador(documento)}
      >
        Ver borrador
      </Button>
    </Card>
  );
}

/**
 * flex on titulo lets a long document title wrap beside the icon instead of running out of the
 * card.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.m },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  titulo: { flex: 1 },
});
