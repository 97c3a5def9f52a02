/*
 * Guides the check of a photographed report up to its registration. While the photo is being read
 * there is only a loading message with no footer; then come the form and its buttons. The hook
 * holds the data and does the sending, and this component shows why sending is not possible yet or
 * why it failed. After a failure it scrolls to the question about an earlier inspection, if that
 * has been laid out.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { type InformeItvProps, useInformeItv } from '../../hooks/useInformeItv';
import { FormularioItv } from './FormularioItv';

interface SubirItvModalProps extends InformeItvProps {
  onClose: () => void;
  onRepetirFoto: () => void;
}

/** Registers an ITV inspection from the photo of its report. */
export const SubirItvModal = (props: SubirItvModalProps) => (
  <CadaApertura visible={props.visible}>
    <Revision key={props.fotoUri} {...props} />
  </CadaApertura>
);

/**
 * Mounted with fotoUri as its key, so a new photo starts from scratch: corrections, confirmations
 * and the stored position of the question all go.
 */
function Revision(props: SubirItvModalProps) {
  const { visible, matriculaVehiculo, onClose, onRepetirFoto } = props;
  const informe = useInformeItv(props);
  const { leyendo, enviando, noEsInforme, fallo } = informe;
  const hoy = useTodayKey();
  // Why the report cannot be sent as of today; when there is a reason the button is only dimmed,
  // not disabled.
  const motivo = informe.motivoEl(hoy);

  // The question about an earlier inspection comes up in the form, perhaps out of sight.
  const scroll = useRef<ScrollView>(null);
  // The question's y in the form, null until it has been laid out.
  const [pregunta, setPregunta] = useState<number | null>(null);
  // Needs both values, which may arrive in either order: the failure can be set before the
  // question has a position. Depending on both makes the scroll happen when the second one comes.
  useEffect(() => {
    if (pregunta !== null && fallo) scroll.current?.scrollTo({ y: pregunta });
  }, [pregunta, fallo]);

  // The reason is hidden while sending, and also when the photo is not a report, since the form
  // already warns of that.
  const pie = (
    <>
      <View style={styles.botones}>
        <Button
          variant="outline"
          icon="camera"
          disabled={enviando}
          onPress={onRepetirFoto}
          style={styles.boton}
        >
          Repetir foto
        </Button>
        <Button
          loading={enviando}
          onPress={informe.enviar}
          style={[styles.boton, motivo ? styles.apagado : null]}
        >
          Registrar ITV
        </Button>
      </View>
      {motivo && !enviando && !noEsInforme ? (
        <Text variant="caption" tone="warning">
          {motivo}
        </Text>
      ) : null}
      {fallo ? (
        <View accessibilityRole="alert">
          <LineaAviso tone="danger">{`No se registró: ${fallo}`}</LineaAviso>
        </View>
      ) : null}
    </>
  );
  return (
    <Hoja
      visible={visible}
      onClose={onClose}
      title={`ITV · ${matriculaVehiculo}`}
      closeButton
      backdropCloses={false}
      scrollRef={scroll}
      footer={leyendo ? null : pie}
    >
      {leyendo ? (
        <Cargando text="Leyendo el informe…" />
      ) : (
        <Quieto value={enviando}>
          <FormularioItv informe={informe} matricula={matriculaVehiculo} hoy={hoy} onPregunta={setPregunta} />
        </Quieto>
      )}
    </Hoja>
  );
}

const styles = StyleSheet.create({
  botones: { flexDirection: 'row', gap: space.s },
  boton: { flex: 1, minHeight: 48, paddingHorizontal: space.s },
  // It still answers, with the reason.
  apagado: { opacity: 0.5 },
});
