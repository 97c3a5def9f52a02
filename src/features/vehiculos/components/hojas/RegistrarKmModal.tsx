/*
 * Takes an odometer reading by hand and, if wanted, a photo that turns it into an audit. The hook
 * owns the number, the photo and the saving; the form shows them and passes on what the user does.
 * Having a photo changes the title, the help texts and the button. Under the drums there is either
 * a comment on the photo's reading or a shortcut based on the last known km.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { TituloHoja } from '@/shared/ui/layers/TituloHoja';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { useScrollLibre } from '@/shared/ui/screen/scrollSujeto';
import { space } from '@/shared/ui/theme/tokens';

import { type RegistroKmProps, useRegistroKm } from '../../hooks/useRegistroKm';
import { textoLecturaFoto } from '../../rules/arqueo';
import { OdometroInput } from '../OdometroInput';
import { BotonFoto } from './BotonFoto';
import { UltimaLectura } from './UltimaLectura';

/** A km reading; with a photo of the odometer, an audit. */
export const RegistrarKmModal = (props: RegistroKmProps) => (
  <CadaApertura visible={props.visible}>
    <Formulario {...props} />
  </CadaApertura>
);

/**
 * Kept apart from the modal so that the hook's state lives inside CadaApertura.
 */
function Formulario(props: RegistroKmProps) {
  const { visible, kmActual, onClose } = props;
  const { km, setKm, foto, leyendo, guardando, hacerFoto, submit } = useRegistroKm(props);
  const scrollEnabled = useScrollLibre();
  // Follows the photo while the window is open, and also serves as the window's label.
  const titulo = foto ? 'Arqueo de km' : 'Registrar km';
  // Any motivo other than "verificacion" gets the strong warning style. Without a photo this comes
  // out true as well, but it is read only in the branch that has one.
  const dudosa = foto?.lectura.motivo !== 'verificacion';
  // Without a photo, the shortcut depends on whether the drums still show the last reading. With
  // kmActual 84500 and km "84500" it offers to empty them; once km is "", it offers to go back to
  // "84500". km is text, hence the String() in the comparison. A null kmActual gives no shortcut.
  // Saving is blocked while the photo is being read, and another photo is blocked during either
  // task.
  return (
    <Ventana visible={visible} onClose={onClose} label={titulo} backdropCloses={false}>
      <View style={styles.cabecera}>
        <TituloHoja title={titulo} onClose={onClose} />
      </View>
      <ScrollView
        contentContainerStyle={styles.cuerpo}
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        scrollEnabled={scrollEnabled}
      >
        <Etiqueta label="Lectura actual del cuentakilómetros">
          <OdometroInput value={km} onChange={setKm} disabled={guardando} />
        </Etiqueta>
        {foto ? (
          <Text
            variant="caption"
            strong={dudosa}
            tone={dudosa ? 'warning' : 'muted'}
            accessibilityLiveRegion="polite"
          >
            {textoLecturaFoto(foto.lectura)}
          </Text>
        ) : kmActual === null ? null : km === String(kmActual) ? (
          <UltimaLectura
            km={kmActual}
            accion="Vaciar"
            label="Poner los tambores a cero"
            onPress={() => setKm('')}
          />
        ) : (
          <UltimaLectura
            km={kmActual}
            accion="Volver"
            label="Volver a la última lectura registrada"
            onPress={() => setKm(String(kmActual))}
          />
        )}
        <BotonFoto
          label="Foto del cuentakilómetros"
          uri={foto?.uri}
          title={foto ? 'Repetir la foto del cuentakilómetros' : 'Foto del cuentakilómetros'}
          text={
            foto
              ? 'Con foto, la lectura queda como arqueo.'
              : 'Opcional: la lectura queda como arqueo, con prueba.'
          }
          loading={leyendo}
          disabled={leyendo || guardando}
          onPress={hacerFoto}
        />
      </ScrollView>
      <Button size="lg" loading={guardando} disabled={leyendo} onPress={submit} style={styles.boton}>
        {foto ? 'Registrar arqueo' : 'Registrar'}
      </Button>
    </Ventana>
  );
}

/**
 * The button sits outside the ScrollView, so it stays in view while the body scrolls, and needs a
 * margin of its own to line up with it.
 */
const styles = StyleSheet.create({
  cabecera: { paddingTop: space.l },
  cuerpo: { gap: space.s, paddingHorizontal: space.l },
  boton: { margin: space.l },
});
