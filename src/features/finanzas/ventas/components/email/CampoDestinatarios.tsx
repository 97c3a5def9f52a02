/*
 * Edits the recipients of an email draft: the addresses already added appear as chips, with a box
 * below for the next one. The draft belongs to the parent; this component sends back partial
 * changes and reports when the typed text is finished, leaving it to the parent to check and add
 * it.
 */
import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import type { BorradorEmail } from '../../hooks/useBorradorEmail';
import { esEmailValido } from '../../rules/destinatariosEmail';

interface CampoDestinatariosProps {
  /**
   * The addresses in para must be distinct: each one is the key of its chip, and removing a chip
   * filters out every equal address.
   */
  borrador: BorradorEmail;
  onCambiar: (cambios: Partial<BorradorEmail>) => void;
  /** What was typed is complete. */
  onAnadir: () => void;
}

/**
 * onAnadir is called on submit and also on blur, so it can come twice for one address, or with an
 * empty or unfinished text. The box turns red only for text that is not blank and that
 * esEmailValido refuses, so an untouched box is not marked.
 */
export function CampoDestinatarios({ borrador, onCambiar, onAnadir }: CampoDestinatariosProps) {
  const { para, campo, conPropuesta } = borrador;
  const hay = para.length > 0;
  // Shown only while there are no recipients. It tells a client without a saved email from a list
  // that was emptied by hand.
  const ayuda = conPropuesta
    ? 'Añade al menos un destinatario.'
    : 'El cliente no tiene email guardado: escribe uno.';
  return (
    <Etiqueta label="Para" help={hay ? undefined : ayuda}>
      {hay ? (
        <View style={styles.chips}>
          {para.map((direccion) => (
            <View key={direccion} style={styles.chip}>
              <Text style={styles.direccion}>{direccion}</Text>
              <BotonIcono
                icon="x"
                label={`Quitar ${direccion}`}
                color={tone.navy}
                hitSlop={0}
                onPress={() => onCambiar({ para: para.filter((otra) => otra !== direccion) })}
              />
            </View>
          ))}
        </View>
      ) : null}
      <Caja
        accessibilityLabel="Añadir destinatario"
        placeholder={hay ? 'Añadir otro…' : 'cliente@ejemplo.es'}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        // The keyboard stays for the next address; a browser knows only the older property.
        submitBehavior="submit"
        blurOnSubmit={false}
        value={campo}
        onChangeText={(texto) => onCambiar({ campo: texto })}
        onSubmitEditing={onAnadir}
        onBlur={onAnadir}
        style={campo.trim() !== '' && !esEmailValido(campo) && styles.mal}
      />
    </Etiqueta>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginBottom: space.xs },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    paddingLeft: space.l,
    borderRadius: touchTarget / 2,
    backgroundColor: tone.navySoft,
  },
  direccion: { flexShrink: 1, color: tone.navy },
  mal: { color: tone.danger },
});
