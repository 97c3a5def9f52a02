/*
 * Form for the departure and arrival readings that close a class. The readings live in
 * cierre.store, and the inputs, the photo button and the save button act through the functions of
 * cierre, so nothing is copied into local state. The distance is worked out anew on each render
 * and decides both the line in the footer and whether saving is possible. The vehicle's audit data
 * add a reminder and the last audited reading.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStore } from 'zustand';

import { OdometroInput, useAuditoria } from '@/features/vehiculos';
import { useAhora } from '@/shared/hooks/useAhora';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { Button } from '@/shared/ui/basics/Button';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { avisoLectura, cifraKm, distanciaKm, recordatorioAuditoria } from '../../rules/km';
import type { CierreKm } from '../../jobs/cierreKm';
import type { EstadoKm } from '../../services/km';
import { PanelUltimaAuditoria } from './PanelUltimaAuditoria';
import { SalidaFija } from './SalidaFija';
import { VehiculoCierre } from './VehiculoCierre';

interface FormularioKmProps {
  cierre: CierreKm;
  /**
   * Never null here: the caller has to settle that there is a vehicle before it draws the form.
   */
  vehiculo: NonNullable<EstadoKm['vehiculo']>;
}

export function FormularioKm({ cierre, vehiculo }: FormularioKmProps) {
  const { salida, salidaFija, llegada, pendiente, enviando } = useStore(cierre.store);
  // A null arrival means that none has been entered yet, so there is nothing to warn about.
  useSinGuardar(llegada !== null);
  const auditoria = useAuditoria(vehiculo.id).data;
  const ahora = useAhora();
  // Stays undefined until the audit data have loaded. Taking the time from useAhora lets the
  // reminder be judged again when that value changes.
  const recordatorio = auditoria && recordatorioAuditoria(auditoria, new Date(ahora));
  // Without an arrival the departure stands in for it, just as the arrival's drums show it below.
  // With a departure of 45000 and no arrival, 45000 is compared with itself.
  const distancia = distanciaKm(salida, llegada ?? salida);
  // On a low screen the reminder would push the arrival's drums out of sight.
  const bajo = useWindowDimensions().height < 700;
  // Built once and placed in one of two spots: above the readings from a height of 700 up, below
  // the arrival at 699 or less.
  const aviso = recordatorio ? (
    <View accessibilityRole="alert">
      <LineaAviso tone="warning" icon="camera-off">
        {recordatorio}
      </LineaAviso>
    </View>
  ) : null;

  // Only a negative distance blocks saving: -5 disables the button, whereas 0 leaves it enabled,
  // and so does null, which also hides the distance line. While sending, the inputs and the photo
  // button are disabled too, so the readings can't be edited from here under a save in progress.
  // The audit panel needs a numeric id, hence the test for null before it.
  return (
    <Pantalla
      footer={
        <>
          {distancia === null ? null : <Distancia km={distancia} />}
          <Button size="lg" loading={enviando} disabled={(distancia ?? 0) < 0} onPress={cierre.guardar}>
            GUARDAR KM
          </Button>
        </>
      }
    >
      <VehiculoCierre vehiculo={vehiculo} />
      {bajo ? null : aviso}
      <View style={styles.grupo} role="group" aria-label="Salida">
        <TituloSeccion>Salida</TituloSeccion>
        {salidaFija ? (
          <SalidaFija km={Number(salida)} disabled={enviando} onPress={cierre.editarSalida} />
        ) : (
          <OdometroInput value={salida} onChange={cierre.ponerSalida} disabled={enviando} />
        )}
      </View>
      {/* A photo pushes the drums down: they are to be seen together. */}
      <ALaVista key={pendiente?.uri}>
        <View style={styles.grupo} role="group" aria-label="Llegada">
          <TituloSeccion
            right={
              <Button
                variant="outline"
                icon="camera"
                accessibilityLabel="Leer la llegada con una foto al cuentakilómetros"
                accessibilityHint="Abre la cámara; la lectura rellena la llegada"
                disabled={enviando}
                onPress={cierre.hacerFoto}
              >
                Foto
              </Button>
            }
          >
            Llegada
          </TituloSeccion>
          {pendiente ? (
            <>
              <LineaAviso tone={pendiente.lectura.motivo === 'verificacion' ? 'info' : 'warning'}>
                {avisoLectura(pendiente.lectura)}
              </LineaAviso>
              <Imagen
                source={{ uri: pendiente.uri }}
                contentFit="contain"
                cachePolicy="none"
                accessibilityLabel="Foto del cuentakilómetros"
                style={styles.foto}
              />
            </>
          ) : null}
          <OdometroInput value={llegada ?? salida} onChange={cierre.ponerLlegada} disabled={enviando} />
        </View>
      </ALaVista>
      {bajo ? aviso : null}
      {vehiculo.id !== null && auditoria?.ultima_auditoria ? (
        <PanelUltimaAuditoria vehiculoId={vehiculo.id} auditoria={auditoria.ultima_auditoria} />
      ) : null}
    </Pantalla>
  );
}

/**
 * The sign picks tone and text: -3 is red and says that the arrival is lower, 0 is a warning that
 * still shows the distance, and 12 is green. The live region lets a screen reader announce the
 * change as the drums move.
 */
const Distancia = ({ km }: { km: number }) => (
  <Text
    strong
    figures
    tone={km < 0 ? 'danger' : km === 0 ? 'warning' : 'success'}
    style={styles.distancia}
    accessibilityLiveRegion="polite"
  >
    {km < 0 ? 'La llegada es menor que la salida' : `Recorridos: ${cifraKm(km)} km`}
  </Text>
);

const styles = StyleSheet.create({
  grupo: { gap: space.s },
  foto: { height: 140, borderRadius: radius.s, backgroundColor: slate[900] },
  distancia: { textAlign: 'center' },
});
