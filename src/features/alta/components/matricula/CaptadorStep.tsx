/*
 * Asks whether the person came directly or through another centre, and reports the answer only
 * when Continuar is pressed. The chosen id and the open state of the list are kept here, and a tap
 * on a chip changes nothing outside. The centre shown as chosen and the one reported are both
 * looked up from that id among the current candidates.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Chip } from '@/shared/ui/forms/Chip';
import { useAccent } from '@/shared/ui/theme/Accent';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import type { OpcionesAlta } from '../../services/matriculas';
import { Paso } from '@/shared/ui/screen/Paso';

interface CaptadorStepProps {
  opciones: OpcionesAlta | undefined;
  /** The enrolling centre, which cannot have referred anybody to itself. */
  centroId: number | null;
  /** Null: the person came directly. */
  onElegir: (captadorId: number | null) => void;
  onAtras: () => void;
}

export function CaptadorStep({ opciones, centroId, onElegir, onAtras }: CaptadorStepProps) {
  // Null stands for a direct arrival and is also the start: pressing Continuar without touching
  // anything else reports null.
  const [elegidoId, setElegidoId] = useState<number | null>(null);
  // Folding the list by its header leaves the choice as it was; the header goes on showing the
  // name of the chosen centre.
  const [abierta, setAbierta] = useState(false);
  const accent = useAccent();
  // With centroId 3 and referring centres 3, 5 and 8, the candidates are 5 and 8. While the
  // options are undefined the list is empty, so only the direct chip is shown.
  const candidatos = opciones?.captadores.filter(({ id_centro }) => id_centro !== centroId) ?? [];
  // Undefined for null, but also for an id that a change of options or of centre has dropped. If 5
  // was chosen and centroId then becomes 5, the direct chip is selected again and Continuar
  // reports null.
  const elegido = candidatos.find(({ id_centro }) => id_centro === elegidoId);

  // The direct chip calls this with null and the centres with their id, so the list closes
  // whichever of them is picked.
  function elegir(id: number | null) {
    setElegidoId(id);
    setAbierta(false);
  }

  return (
    <Paso
      title="¿Quién lo trajo?"
      text="Si vino por otro centro, la tarifa y el reparto siguen su acuerdo."
      action={
        <Button size="lg" onPress={() => onElegir(elegido?.id_centro ?? null)}>
          Continuar
        </Button>
      }
      exit={{ onPress: onAtras }}
    >
      <Chip quiet selected={!elegido} style={styles.alta} onPress={() => elegir(null)}>
        Vino directamente
      </Chip>
      {candidatos.length > 0 ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={abierta}
          onPress={() => setAbierta(!abierta)}
          style={[styles.alta, styles.referido, elegido && { borderColor: accent }]}
        >
          <Icono name={elegido ? 'check-circle' : 'circle'} size={18} color={elegido ? accent : slate[400]} />
          <View style={styles.textos}>
            <Text strong={Boolean(elegido)}>Vino referido por otro centro</Text>
            {elegido ? (
              <Text variant="caption" tone="muted">
                {elegido.nombre}
              </Text>
            ) : null}
          </View>
          <Icono name={abierta ? 'chevron-up' : 'chevron-down'} color={slate[400]} />
        </Pressable>
      ) : null}
      {abierta ? (
        <View style={styles.lista}>
          {candidatos.map(({ id_centro, nombre }) => (
            <Chip key={id_centro} quiet selected={id_centro === elegidoId} onPress={() => elegir(id_centro)}>
              {nombre}
            </Chip>
          ))}
        </View>
      ) : null}
    </Paso>
  );
}

const styles = StyleSheet.create({
  alta: { minHeight: 64 },
  referido: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  textos: { flex: 1 },
  lista: { gap: space.s, paddingLeft: space.xxl },
});
