/*
 * Asks for a phone number for each of the given roles and hands them back together. The texts are
 * kept in one state object under both roles, but display, checks and result follow `roles`. One
 * invalid number disables the button for all, and the format notice moves between the pinned area
 * and the end of the form depending on the keyboard.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { Paso } from '@/shared/ui/screen/Paso';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { useSinEntregar } from '../../hooks/useSinEntregar';
import { telefonoValido } from '../../rules/campos';
import type { Rol } from '../../types';

interface TelefonosStepProps {
  /**
   * A role left out gets no field, is not checked, and is missing from the result.
   */
  roles: Rol[];
  inicialComprador?: string;
  inicialVendedor?: string;
  /** Gets a text, which may be empty, for each of `roles`. */
  onGuardar: (telefonos: Partial<Record<Rol, string>>) => void;
}

export function TelefonosStep({
  roles,
  inicialComprador = '',
  inicialVendedor = '',
  onGuardar,
}: TelefonosStepProps) {
  // Rebuilt on each render, whereas `useState` takes it just the first time. Later changes to the
  // props therefore alter what the texts are compared with, not the texts themselves.
  const inicial = { comprador: inicialComprador, vendedor: inicialVendedor };
  const [textos, setTextos] = useState(inicial);
  const validos = roles.every((rol) => telefonoValido(textos[rol]));
  // Compares with the starting texts, so typing something and then restoring it counts as
  // unchanged.
  useSinEntregar(roles.some((rol) => textos[rol] !== inicial[rol]));
  // Trims the ends only: ' 600 000 000 ' becomes '600 000 000', with its inner spaces kept. The
  // check in `validos` sees the text before trimming.
  const guardar = () => onGuardar(Object.fromEntries(roles.map((rol) => [rol, textos[rol].trim()])));
  // Pinned beside the button that it turns off, except above a keyboard: there it would cover the field.
  const escribiendo = useTecladoAbierto();
  const formato = validos ? null : (
    <LineaAviso tone="danger">Revisa el formato: 9 a 15 dígitos (prefijo + opcional).</LineaAviso>
  );

  // The limit of 16 has room for a plus sign and 15 digits, but spaces count too: '+34 600 000
  // 000' already takes 15. An edit copies the previous object, so the other party's number is
  // kept. The note about pre-filled data depends on `inicial`, so it stays after the number has
  // been edited.
  return (
    <Paso
      icon="phone"
      title="Teléfonos de contacto"
      text="Para avisos del trámite y envío de enlaces de firma. Deja en blanco para saltar."
      action={
        <>
          {escribiendo ? null : formato}
          <Button size="lg" icon="check" disabled={!validos} onPress={guardar}>
            Continuar
          </Button>
        </>
      }
    >
      {roles.map((rol) => (
        <View key={rol} style={styles.telefono}>
          <Campo
            label={`Teléfono ${rol}`}
            placeholder="600 000 000"
            keyboardType="phone-pad"
            maxLength={16}
            value={textos[rol]}
            onChangeText={(texto) => setTextos((antes) => ({ ...antes, [rol]: texto }))}
          />
          {inicial[rol] ? (
            <Text variant="caption" tone="success">
              Pre-rellenado desde los datos capturados
            </Text>
          ) : null}
        </View>
      ))}
      {escribiendo ? formato : null}
    </Paso>
  );
}

const styles = StyleSheet.create({ telefono: { gap: space.xs } });
