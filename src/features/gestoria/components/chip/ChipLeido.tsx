/*
 * Shows the identity read from a card's chip and asks the user to accept it or read again. The
 * component holds no state: the fields come in through leido and the two footer buttons only call
 * back, so the caller decides what accepting or repeating does. The portrait appears only when the
 * reading brought a fotoUri; without one the badge stands alone in the header row.
 */
import { StyleSheet, View } from 'react-native';

import { type DocumentoLeido, Retrato } from '@/features/identity-scan';
import { juntar } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space, tone } from '@/shared/ui/theme/tokens';

/**
 * NfcParteStep fills these in: onUsar hands leido on together with the role, and onRepetir starts
 * a reading with the number already typed.
 */
interface ChipLeidoProps {
  /**
   * Shown as it comes, with nothing edited here, so what the user accepts is exactly this object.
   */
  leido: DocumentoLeido;
  onUsar: () => void;
  onRepetir: () => void;
}

/** Who the chip says that the party is, to be confirmed. */
export const ChipLeido = ({ leido, onUsar, onRepetir }: ChipLeidoProps) => (
  <Pantalla
    footer={
      <>
        <Button size="lg" icon="check" accent={tone.success} onPress={onUsar}>
          Usar estos datos
        </Button>
        <Button variant="ghost" icon="refresh-cw" onPress={onRepetir}>
          Repetir lectura
        </Button>
      </>
    }
  >
    <View style={styles.cabecera}>
      <Insignia icon="shield" color={tone.success} background={tone.successSoft}>
        Leído del chip · verificado
      </Insignia>
      {leido.fotoUri ? <Retrato uri={leido.fotoUri} ancho={56} /> : null}
    </View>
    <Card variant="outlined" style={styles.datos}>
      <FilaDato stacked strong label="Documento" value={`${leido.tipo} ${leido.numero}`} />
      <FilaDato
        stacked
        divider
        strong
        label="Nombre completo"
        value={juntar(' ', leido.nombre, leido.apellido1, leido.apellido2)}
      />
      <FilaDato stacked divider label="Fecha de nacimiento" value={leido.fechaNacimiento} />
      <FilaDato
        stacked
        divider
        label="Domicilio"
        value={juntar(', ', leido.direccion, leido.localidad, leido.provincia)}
      />
    </Card>
  </Pantalla>
);

/**
 * The header wraps, so on a narrow screen the portrait drops below the badge instead of squeezing
 * it.
 */
const styles = StyleSheet.create({
  cabecera: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
  },
  datos: { paddingVertical: space.s },
});
