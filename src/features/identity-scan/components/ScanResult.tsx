import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { DocumentoLeido, OrigenDocumento } from '../types';
import { InsigniaOrigen } from './InsigniaOrigen';
import { Retrato } from './Retrato';

interface ScanResultProps {
  data: DocumentoLeido;
  origen: OrigenDocumento;
  onConfirm: () => void;
  onEdit: () => void;
  onRetry: () => void;
  isLoading?: boolean;
}

const unir = (partes: (string | undefined)[], con: string) => partes.filter(Boolean).join(con);

interface DatoProps {
  etiqueta: string;
  valor: string | undefined;
  /** It is the one that matters. */
  principal?: boolean;
}

function Dato({ etiqueta, valor, principal = false }: DatoProps) {
  if (!valor) return null;
  return (
    <View>
      <Text variant="caption" tone="muted" style={styles.etiqueta}>
        {etiqueta}
      </Text>
      <Text variant={principal ? 'headline' : 'body'}>{valor}</Text>
    </View>
  );
}

/** A document as it was read or typed, to be confirmed before it is stored. */
export function ScanResult({ data, origen, onConfirm, onEdit, onRetry, isLoading = false }: ScanResultProps) {
  return (
    <Pantalla
      contentStyle={styles.resumen}
      footer={
        <View style={styles.acciones}>
          <Button size="lg" icon="check" loading={isLoading} onPress={onConfirm} style={styles.confirmar}>
            Confirmar
          </Button>
          <View style={styles.fila}>
            <Button variant="ghost" icon="edit-2" disabled={isLoading} onPress={onEdit} style={styles.mitad}>
              Editar
            </Button>
            <Button
              variant="ghost"
              icon="refresh-cw"
              disabled={isLoading}
              onPress={onRetry}
              style={styles.mitad}
            >
              Reintentar
            </Button>
          </View>
        </View>
      }
    >
      <View style={styles.cabecera}>
        <InsigniaOrigen origen={origen} />
        <Icono name="check-circle" size={24} color={tone.success} />
      </View>
      {data.fotoBase64 ? <Retrato uri={`data:image/jpeg;base64,${data.fotoBase64}`} ancho={120} /> : null}
      <View style={styles.tarjeta}>
        <View>
          <Text variant="caption" strong tone="muted" style={styles.tipo}>
            {data.tipo}
          </Text>
          <Text variant="display" figures selectable>
            {data.numero}
          </Text>
        </View>
        <View style={styles.linea} />
        <Dato
          principal
          etiqueta="Nombre completo"
          valor={unir([data.nombre, data.apellido1, data.apellido2], ' ') || '—'}
        />
        <Dato etiqueta="Fecha de nacimiento" valor={data.fechaNacimiento} />
        <Dato etiqueta="Sexo" valor={data.sexo && (data.sexo === 'M' ? 'Masculino' : 'Femenino')} />
        <Dato etiqueta="Nacionalidad" valor={data.nacionalidad} />
        <Dato etiqueta="Domicilio" valor={unir([data.direccion, data.localidad, data.provincia], ', ')} />
      </View>
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  resumen: { maxWidth: 560 },
  acciones: { alignSelf: 'center', width: '100%', maxWidth: 560 - 2 * gutter, gap: space.s },
  cabecera: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tarjeta: {
    gap: space.l,
    padding: space.l,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  tipo: { letterSpacing: 2, textTransform: 'uppercase' },
  etiqueta: { textTransform: 'uppercase', letterSpacing: 0.4 },
  linea: { height: StyleSheet.hairlineWidth, backgroundColor: slate[300] },
  fila: { flexDirection: 'row', gap: space.s },
  mitad: { flex: 1 },
  confirmar: { backgroundColor: tone.success },
});
