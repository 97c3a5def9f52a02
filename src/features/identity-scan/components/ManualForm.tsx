import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/Button';
import { Campo } from '@/shared/ui/Campo';
import { Pantalla } from '@/shared/ui/Pantalla';
import { Text } from '@/shared/ui/Text';
import { accent, radius, slate, space, touchTarget } from '@/shared/ui/tokens';

import {
  type CamposManuales,
  documentoTecleado,
  erroresDe,
  type ErroresManuales,
} from '../rules/formularioManual';
import type { DocumentoLeido, TipoDocumento } from '../types';

const TIPOS: TipoDocumento[] = ['DNI', 'NIE', 'PASAPORTE'];

interface ManualFormProps {
  initialData?: DocumentoLeido;
  onSubmit: (documento: DocumentoLeido) => void;
  onCancel: () => void;
  isLoading?: boolean;
}

/** Types an identity document, or corrects one that was read. */
export function ManualForm({ initialData, onSubmit, onCancel, isLoading = false }: ManualFormProps) {
  const [tipo, setTipo] = useState<TipoDocumento>(initialData?.tipo ?? 'DNI');
  const [errores, setErrores] = useState<ErroresManuales>({});
  const [campos, setCampos] = useState<CamposManuales>({
    numero: initialData?.numero ?? '',
    nombre: initialData?.nombre ?? '',
    apellido1: initialData?.apellido1 ?? '',
    apellido2: initialData?.apellido2 ?? '',
  });

  const campo = (nombre: keyof CamposManuales) => ({
    value: campos[nombre],
    error: errores[nombre],
    onChangeText: (texto: string) => setCampos((antes) => ({ ...antes, [nombre]: texto })),
  });

  function guardar() {
    const encontrados = erroresDe(campos);
    setErrores(encontrados);
    if (Object.keys(encontrados).length === 0) onSubmit(documentoTecleado(campos));
  }

  return (
    <Pantalla contentStyle={styles.formulario}>
      <Text variant="title">Datos del documento</Text>
      <View style={styles.tipos} accessibilityRole="radiogroup">
        {TIPOS.map((uno) => (
          <Pressable
            key={uno}
            accessibilityRole="radio"
            aria-checked={uno === tipo}
            onPress={() => setTipo(uno)}
            style={[styles.tipo, uno === tipo && styles.marcado]}
          >
            <Text strong variant="caption" tone={uno === tipo ? 'white' : 'muted'}>
              {uno}
            </Text>
          </Pressable>
        ))}
      </View>
      <Campo
        label="Número de documento *"
        placeholder="12345678A"
        autoCapitalize="characters"
        autoCorrect={false}
        {...campo('numero')}
      />
      <Campo label="Nombre *" placeholder="Lucía" autoCapitalize="words" {...campo('nombre')} />
      <Campo label="Primer apellido *" placeholder="Marín" autoCapitalize="words" {...campo('apellido1')} />
      <Campo label="Segundo apellido" placeholder="Soto" autoCapitalize="words" {...campo('apellido2')} />
      <View style={styles.acciones}>
        <Button size="lg" icon="check" loading={isLoading} onPress={guardar}>
          Guardar
        </Button>
        <Button size="lg" variant="ghost" disabled={isLoading} onPress={onCancel}>
          Cancelar
        </Button>
      </View>
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  formulario: { maxWidth: 560 },
  tipos: {
    flexDirection: 'row',
    gap: space.xs,
    padding: space.xs,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  tipo: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchTarget,
    borderRadius: radius.s,
  },
  marcado: { backgroundColor: accent },
  acciones: { gap: space.s, marginTop: space.s },
});
