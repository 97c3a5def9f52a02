/*
 * Shows that a class has been started, with its hour and its starting km where they are known, and
 * a further row while the route is being recorded. Whether it is being recorded comes from the
 * store on the phone or from the platform's answer. What the caller passes as children goes at the
 * bottom of the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  grabacionActivaDe,
  type InicioClase,
  recorridoEnElTelefono,
  useRecorridoStore,
} from '@/features/recorrido';
import { numeroEs } from '@/shared/format/numero';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, space } from '@/shared/ui/theme/tokens';

import { horaMadrid } from '../../rules/horaMadrid';
import { FilaGrabacion } from './FilaGrabacion';

interface ClaseEmpezadaCardProps {
  claseId: number;
  estado: InicioClase;
  /**
   * Silences only the platform's grabando. A recording that this phone itself holds goes on
   * showing after the end of the class.
   */
  terminada: boolean;
  children?: ReactNode;
}

export function ClaseEmpezadaCard({
  claseId,
  estado: { inicio, grabando },
  terminada,
  children,
}: ClaseEmpezadaCardProps) {
  // While the phone holds a part of the route, it knows better than the platform whether that has ended. Without one,
  // another phone may be recording, but not beyond the class.
  const graba = useRecorridoStore((state) =>
    recorridoEnElTelefono(claseId, state) ? grabacionActivaDe(claseId, state) : grabando && !terminada,
  );
  // inicio may be null although the class counts as started; the title then does without the hour.
  const hora = horaMadrid(inicio?.at);
  // Compared with null and not tested for truth, because 0 is a reading too and has to be shown.
  const km = inicio?.km_salida ?? null;
  return (
    <Card style={styles.card}>
      <View style={styles.cabecera}>
        <Icono name="play-circle" color={signal.good} />
        <View style={styles.textos}>
          <Text strong figures>
            {hora ? `Clase empezada a las ${hora}` : 'Clase empezada'}
          </Text>
          {km !== null && (
            <Text variant="caption" tone="muted" figures>
              Salida {numeroEs(km)} km
            </Text>
          )}
        </View>
      </View>
      {graba && <FilaGrabacion claseId={claseId} />}
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  textos: { flex: 1 },
});
