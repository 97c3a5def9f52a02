/*
 * Lays out the summary of the chosen vehicle: name and tags, deadline banners, four tiles, the way
 * to the full record and the latest entries. It draws on two sources: `vehiculo`, there from the
 * start, and the query's `data`, undefined until it arrives, so each use of `data` here has to
 * allow for that. The deadlines are worked out once and feed both the banners and the countdown
 * tiles, which therefore agree. Presses go up to the parent through `acciones` and `onFicha`.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { consumoMedioTexto, etiquetasVehiculo, formatKm, vehiculoNombre } from '../../rules/formato';
import type { Seccion } from '../../rules/resumenUltimos';
import { vencimientosDe } from '../../rules/vencimientos';
import type { Vehiculo, VehiculoDetalle } from '../../services/registros';
import { ICONOS_SECCION } from '../iconosSeccion';
import { AvisosVencimiento } from './AvisosVencimiento';
import { Baldosa } from './Baldosa';
import { Ultimos } from './Ultimos';
import { VencimientoCuentaAtras } from './VencimientoCuentaAtras';

interface ResumenVehiculoProps {
  vehiculo: Vehiculo;
  /**
   * The whole query and not just its data, because `Ultimos` needs its error, fetching and retry
   * too.
   */
  detalle: UseQueryResult<VehiculoDetalle>;
  hoy: string;
  acciones: Record<'km' | 'itv' | 'poliza', () => void>;
  /**
   * Without a section it is the button for the full record; the rows of `Ultimos` pass the one
   * that was tapped.
   */
  onFicha: (seccion?: Seccion) => void;
}

/** What stands below the carousel. Until the record has come, it runs on what the list knows. */
export function ResumenVehiculo({ vehiculo, detalle, hoy, acciones, onFicha }: ResumenVehiculoProps) {
  const { data } = detalle;
  // Taken by position: the ITV comes first, the insurance second.
  const [itv, seguro] = vencimientosDe(vehiculo, data);
  // The km use `??`, so a 0 in the record is shown and does not fall back to the list's figure.
  // The policy tile gets its handler once the record says that papers may be uploaded; until then
  // it is undefined. The full record's button wraps `onFicha` in an arrow, or the press event
  // would arrive as its section.
  return (
    <View style={styles.cuerpo}>
      <View style={styles.nombre}>
        <Text variant="title" accessibilityRole="header" numberOfLines={2} style={styles.titulo}>
          {vehiculoNombre(vehiculo.marca, vehiculo.modelo)}
        </Text>
        {etiquetasVehiculo(vehiculo.tipo_vehiculo, data?.tipos_carnet_compatibles).map((etiqueta) => (
          <Insignia key={etiqueta} color={tone.muted} background={slate[100]}>
            {etiqueta.toUpperCase()}
          </Insignia>
        ))}
      </View>
      <AvisosVencimiento vehiculoId={vehiculo.id_vehiculo} vencimientos={[itv, seguro]} hoy={hoy} />
      <View style={styles.fila}>
        <Baldosa
          label="Kilómetros"
          icono="material:speed"
          valor={formatKm(data?.km ?? vehiculo.km)}
          accion="registrar lectura"
          onPress={acciones.km}
        />
        <Baldosa
          label="Consumo medio"
          icono={ICONOS_SECCION.repostajes}
          valor={consumoMedioTexto(data?.consumo.consumo_medio_l100)}
        />
      </View>
      <View style={styles.fila}>
        <VencimientoCuentaAtras
          {...itv}
          icono={ICONOS_SECCION.itv}
          accion="subir el informe de ITV"
          onPress={acciones.itv}
        />
        <VencimientoCuentaAtras
          {...seguro}
          icono="material:verified-user"
          accion="subir la póliza"
          onPress={data?.acciones.subir_papeles ? acciones.poliza : undefined}
        />
      </View>
      <Button
        variant="outline"
        icon="file-text"
        fullWidth
        accessibilityLabel="Ver ficha completa del vehículo"
        onPress={() => onFicha()}
      >
        Ficha completa
      </Button>
      <Ultimos detalle={detalle} onAbrir={onFicha} />
    </View>
  );
}

/**
 * `columna` is spread first, so the gap and padding written after it win over its own.
 */
const styles = StyleSheet.create({
  cuerpo: { ...columna, gap: space.m, paddingHorizontal: space.l },
  nombre: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  titulo: { flexShrink: 1 },
  fila: { flexDirection: 'row', gap: space.m },
});
