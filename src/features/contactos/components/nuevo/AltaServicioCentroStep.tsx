/*
 * Leads through two questions, the service and then the centre, and reports both together through
 * onDone. The chosen service is local state and decides which question is on screen. Centros loads
 * the centres for that service and answers by itself when there is just one, so the second
 * question may pass without a touch.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { useCentros } from '../../queries';
import { nombreCentro } from '../../rules/centros';
import type { Eleccion, Servicio } from '../../rules/formulario';

/**
 * The order here is the order on screen. The satisfies clause checks each entry but keeps the
 * literal types, which the state below relies on.
 */
const SERVICIOS = [
  { servicio: 'autoescuela', label: 'Autoescuela', icon: 'mci:car-side' },
  { servicio: 'formacion', label: 'Formación', icon: 'book-open' },
  { servicio: 'gestoria', label: 'Gestoría', icon: 'briefcase' },
] satisfies { servicio: Servicio; label: string; icon: NombreIcono }[];

interface StepProps {
  /**
   * Should keep its identity between renders, because the effect in Centros depends on it.
   */
  onDone: (eleccion: Eleccion) => void;
  onCancel?: () => void;
}

function Centros({ servicio, onDone }: { servicio: Servicio } & Pick<StepProps, 'onDone'>) {
  const consulta = useCentros(servicio);
  // Two entries are enough to know whether there is a choice to make.
  const [unico, otro] = consulta.data?.centros ?? [];
  // One centre with id 7 gives 7; centres 7 and 9, an empty list or no answer yet give undefined.
  // Being a plain number, it does not set off the effect again when a refetch brings the same
  // centre in a new object.
  const idUnico = otro ? undefined : unico?.id_centro;
  // Calling onDone during render could update the parent in the middle of it, so it waits for the
  // effect. Going back and choosing the same service mounts Centros anew, and a single centre is
  // then reported again.
  useEffect(() => {
    if (idUnico !== undefined) onDone({ servicio, idCentro: idUnico });
  }, [idUnico, servicio, onDone]);

  return (
    <Carga query={consulta} error={{ title: 'No se pudieron cargar los centros.' }}>
      {({ centros }) =>
        centros.length === 0 ? (
          <Vacio icon="map-pin" title="No tienes centros autorizados para este servicio." />
        ) : (
          centros.map((centro) => {
            const { id_centro, nombre_comercial } = centro;
            // A centre without a usable name is still told apart by its id, as in "Centro 12". For
            // formacion the commercial name is added below when it differs from this title.
            const nombre = nombreCentro(centro) || `Centro ${id_centro}`;
            return (
              <FilaPaso
                key={id_centro}
                icon="map-pin"
                title={nombre}
                detail={servicio === 'formacion' && nombre_comercial !== nombre ? nombre_comercial : null}
                onPress={() => onDone({ servicio, idCentro: id_centro })}
              />
            );
          })
        )
      }
    </Carga>
  );
}

/** Asks for the service and then for one of its centres, unless it has only one. */
export function AltaServicioCentroStep({ onDone, onCancel }: StepProps) {
  // Null means the service question. Choosing or going back also changes the key of SegundoToque,
  // which mounts it afresh for each step.
  const [elegido, setElegido] = useState<(typeof SERVICIOS)[number] | null>(null);
  return (
    <>
      {elegido ? (
        <Pantalla contentStyle={styles.paso}>
          <Button variant="ghost" icon="chevron-left" style={styles.atras} onPress={() => setElegido(null)}>
            {`Servicio: ${elegido.label}`}
          </Button>
          <Text variant="title" accessibilityRole="header">
            ¿Qué centro?
          </Text>
          <Centros servicio={elegido.servicio} onDone={onDone} />
        </Pantalla>
      ) : (
        <Pantalla contentStyle={styles.paso}>
          <View style={styles.titulo}>
            <Text variant="title" accessibilityRole="header">
              ¿Qué servicio?
            </Text>
            <Text tone="muted">Elige el tipo de servicio del alta.</Text>
          </View>
          {SERVICIOS.map((uno) => (
            <FilaPaso key={uno.servicio} icon={uno.icon} title={uno.label} onPress={() => setElegido(uno)} />
          ))}
          {onCancel ? (
            <Button variant="ghost" size="lg" fullWidth onPress={onCancel}>
              Cancelar
            </Button>
          ) : null}
        </Pantalla>
      )}
      <SegundoToque key={elegido?.servicio ?? 'servicios'} />
    </>
  );
}

const styles = StyleSheet.create({
  paso: { gap: space.m },
  titulo: { gap: space.xs, marginBottom: space.xs },
  atras: { alignSelf: 'flex-start', marginLeft: -space.xs, paddingHorizontal: 0 },
});
