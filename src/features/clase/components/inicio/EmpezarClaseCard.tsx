/*
 * Takes a class from not yet started to under way. The answer of useInicioClase decides which card
 * is drawn, and a sheet opened by the button does the starting. After a start made here, the card
 * also offers to sign the attendance at once, an offer that lives in local state and is gone after
 * a remount.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { grabacionActivaDe, useRecorridoStore } from '@/features/recorrido';
import { Button } from '@/shared/ui/basics/Button';
import { space, tone } from '@/shared/ui/theme/tokens';

import { useInicioClase } from '../../queries';
import { type ClaseAEmpezar, sePuedeEmpezar, tieneInicio } from '../../rules/inicio';
import { ClaseEmpezadaCard } from './ClaseEmpezadaCard';
import { GrabacionCard } from './GrabacionCard';
import { HojaEmpezar } from './HojaEmpezar';

interface EmpezarClaseCardProps extends ClaseAEmpezar {
  claseId: number;
  ahora: number;
  onEmpezada: () => void;
  onFirmar: () => void;
}

/** Starts a class when its time has come, and shows how it goes from then on. */
export function EmpezarClaseCard({ claseId, ahora, onEmpezada, onFirmar, ...clase }: EmpezarClaseCardProps) {
  const { data: inicio } = useInicioClase(claseId, tieneInicio(clase));
  // A recording on this phone takes the start button away even if no start is known yet. It does
  // not touch a sheet that is already open, which depends on porEmpezar.
  const grabaAqui = useRecorridoStore((state) => grabacionActivaDe(claseId, state));
  const [abierta, setAbierta] = useState(false);
  // Turned on only by a start from this sheet, so a class that is found already started makes no
  // offer.
  const [ofreceFirma, setOfreceFirma] = useState(false);

  // The rule is asked again here, so an answer still held by the query does not count for a class
  // to which the rule no longer applies. Anything short of a confirmed start, loading included,
  // gives null.
  const empezada = tieneInicio(clase) && inicio?.iniciada ? inicio : null;
  // Governs the button and the sheet alike: once the class can no longer be started, the sheet
  // goes too, even though abierta is still true.
  const porEmpezar = !empezada && sePuedeEmpezar(clase, ahora);

  // The offer is withdrawn first, so it is not still waiting when the user comes back.
  function firmar() {
    setOfreceFirma(false);
    onFirmar();
  }

  return (
    <>
      {empezada ? (
        <ClaseEmpezadaCard claseId={claseId} estado={empezada} terminada={ahora > clase.finMs}>
          {ofreceFirma && !clase.asistenciaRegistrada && (
            <View style={styles.firma}>
              <Button onPress={firmar} style={styles.ahora}>
                Firmar asistencia ahora
              </Button>
              <Button variant="ghost" onPress={() => setOfreceFirma(false)}>
                Al final
              </Button>
            </View>
          )}
        </ClaseEmpezadaCard>
      ) : (
        <GrabacionCard claseId={claseId} />
      )}
      {porEmpezar && !grabaAqui && (
        <Button
          size="lg"
          fullWidth
          icon="play"
          accent={tone.success}
          accessibilityHint="Abre el registro del km de salida y arranca la grabación del recorrido"
          onPress={() => setAbierta(true)}
        >
          Empezar clase
        </Button>
      )}
      {/* The km that was entered is that of one car. */}
      <HojaEmpezar
        key={clase.vehiculoId}
        claseId={claseId}
        visible={abierta && porEmpezar}
        onClose={() => setAbierta(false)}
        onEmpezada={() => {
          setAbierta(false);
          // Only noted here: the buttons appear inside ClaseEmpezadaCard, and so not before the
          // query reports the class as started.
          setOfreceFirma(true);
          onEmpezada();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  firma: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.xs },
  ahora: { flexGrow: 1 },
});
