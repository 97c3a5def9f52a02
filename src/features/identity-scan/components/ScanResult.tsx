/*
 * Lays out a document for a last look and offers three ways on: confirm, edit or start again. It
 * keeps no state and stores nothing; each choice is passed to the parent, which also says through
 * isLoading when saving is under way. The actions sit in the footer of the screen, apart from the
 * content with the origin badge, the photo and the data.
 */
import { StyleSheet, View } from 'react-native';

import { juntar } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { DocumentoLeido, OrigenDocumento } from '../types';
import { InsigniaOrigen } from './InsigniaOrigen';
import { Retrato } from './Retrato';

interface ScanResultProps {
  data: DocumentoLeido;
  origen: OrigenDocumento;
  onConfirm: () => void;
  onEdit: () => void;
  onRetry: () => void;
  /**
   * While true, the confirm button shows its loading state and the other two are disabled, so the
   * document cannot be edited or read again in the middle of a save.
   */
  isLoading?: boolean;
}

/** A document as it was read or typed, to be confirmed before it is stored. */
export function ScanResult({ data, origen, onConfirm, onEdit, onRetry, isLoading = false }: ScanResultProps) {
  // The portrait appears only when there is a photo, 120 wide and so 150 high; typed documents
  // without one get no empty frame. A name with no parts falls back to a dash. A missing sex is
  // passed on as it is instead of being turned into a word, because the check for M would
  // otherwise label it as female.
  return (
    <Pantalla
      contentStyle={styles.resumen}
      footer={
        <>
          <Button size="lg" icon="check" loading={isLoading} onPress={onConfirm} accent={tone.success}>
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
        </>
      }
    >
      <View style={styles.cabecera}>
        <InsigniaOrigen origen={origen} />
        <Icono name="check-circle" size={24} color={tone.success} />
      </View>
      {data.fotoBase64 ? <Retrato uri={`data:image/jpeg;base64,${data.fotoBase64}`} ancho={120} /> : null}
      <Card variant="outlined">
        <View style={styles.numero}>
          <Text variant="caption" strong tone="muted" style={styles.tipo}>
            {data.tipo}
          </Text>
          <Text variant="display" figures selectable>
            {data.numero}
          </Text>
        </View>
        <FilaDato
          divider
          stacked
          strong
          label="Nombre completo"
          value={juntar(' ', data.nombre, data.apellido1, data.apellido2) || '—'}
        />
        <FilaDato divider stacked label="Fecha de nacimiento" value={data.fechaNacimiento} />
        <FilaDato
          divider
          stacked
          label="Sexo"
          value={data.sexo && (data.sexo === 'M' ? 'Masculino' : 'Femenino')}
        />
        <FilaDato divider stacked label="Nacionalidad" value={data.nacionalidad} />
        <FilaDato
          divider
          stacked
          label="Domicilio"
          value={juntar(', ', data.direccion, data.localidad, data.provincia)}
        />
      </Card>
    </Pantalla>
  );
}

/**
 * Each of the two lower buttons takes half the row. Their side padding is dropped so that icon and
 * label have the whole half to fit in.
 */
const styles = StyleSheet.create({
  resumen: { maxWidth: 560 },
  cabecera: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  numero: { paddingBottom: space.m },
  tipo: { letterSpacing: 2, textTransform: 'uppercase' },
  fila: { flexDirection: 'row', gap: space.s },
  mitad: { flex: 1, paddingHorizontal: 0 },
});
