/*
 * Lets the user correct the name and document number read from a photo before confirming them. It
 * keeps no state: both texts come in as props, edits go out through callbacks, and the parent has
 * to pass the new text back. Confirming, scanning again and leaving are the parent's work too.
 */
import { Image, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { slate, space } from '@/shared/ui/theme/tokens';

import { BarraEscaner } from './BarraEscaner';

interface RevisionDniProps {
  /**
   * Used as the image's `uri`.
   */
  foto: string;
  /** What was read and can be corrected. */
  nombre: string;
  documento: string;
  /** Something was read. */
  detectado: boolean;
  /**
   * Serves only as a placeholder while `nombre` is empty. It never becomes the field's value, so
   * confirming an empty name does not confirm this one.
   */
  nombreEsperado: string;
  onNombre: (texto: string) => void;
  /**
   * Gets the text as the field reports it; no format is checked here.
   */
  onDocumento: (texto: string) => void;
  /**
   * Carries no arguments: the parent confirms the texts it already holds.
   */
  onConfirmar: () => void;
  onRepetir: () => void;
  /**
   * Called by the back button of the top bar, whereas `onRepetir` asks for another scan.
   */
  onCancel: () => void;
}

/** The name and number read in a photo, to be checked beside it. */
export function RevisionDni({ foto, detectado, nombreEsperado, ...props }: RevisionDniProps) {
  // `detectado` changes only the notice; the fields can be edited and confirmed either way.
  return (
    <View style={styles.pantalla}>
      <BarraEscaner titulo="Datos del DNI" onVolver={props.onCancel} />
      <Pantalla>
        <Image source={{ uri: foto }} style={styles.foto} resizeMode="cover" alt="Foto del documento" />
        <LineaAviso tone={detectado ? 'success' : 'warning'} icon={detectado ? 'check-circle' : 'edit-3'}>
          {detectado
            ? 'Datos detectados por OCR - verifica y corrige si es necesario'
            : 'No se detectaron datos - introduce manualmente'}
        </LineaAviso>
        <Campo
          label="Nombre completo"
          value={props.nombre}
          onChangeText={props.onNombre}
          placeholder={nombreEsperado}
          autoCapitalize="characters"
        />
        <Campo
          label="Numero de documento"
          value={props.documento}
          onChangeText={props.onDocumento}
          placeholder="12345678A"
          autoCapitalize="characters"
          autoCorrect={false}
        />
        <View style={styles.acciones}>
          <Button size="lg" icon="check" onPress={props.onConfirmar}>
            Confirmar y guardar
          </Button>
          <Button size="lg" variant="ghost" onPress={props.onRepetir}>
            Volver a escanear
          </Button>
        </View>
      </Pantalla>
    </View>
  );
}

/**
 * The negative margin cancels the page's gutter, so the photo reaches the edges at the top and
 * sides. `marginBottom` overrides it below, or the notice would slide over the photo.
 */
const styles = StyleSheet.create({
  pantalla: { flex: 1 },
  foto: { height: 200, margin: -gutter, marginBottom: 0, backgroundColor: slate[100] },
  acciones: { gap: space.s },
});
