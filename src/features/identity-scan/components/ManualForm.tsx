/*
 * Collects the number and names of an identity document by hand, starting empty or from a document
 * already read. The texts live together in one state object, and a small helper ties each input to
 * its text and its error. Saving runs the rules over all the texts first and hands a document to
 * the parent only when they find nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

import {
  type CamposManuales,
  documentoTecleado,
  erroresDe,
  type ErroresManuales,
} from '../rules/formularioManual';
import type { DocumentoLeido, TipoDocumento } from '../types';

/**
 * Pairs of value and label, which are the same word here. The const assertions keep the literal
 * types, so the chosen value fits the state without a cast.
 */
const TIPOS = (['DNI', 'NIE', 'PASAPORTE'] as const).map((tipo) => [tipo, tipo] as const);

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
  // initialData counts only on the first render; a later change of that prop does not overwrite
  // what has been typed.
  const [campos, setCampos] = useState<CamposManuales>({
    numero: initialData?.numero ?? '',
    nombre: initialData?.nombre ?? '',
    apellido1: initialData?.apellido1 ?? '',
    apellido2: initialData?.apellido2 ?? '',
  });
  // One text that is not empty is enough, so a form filled from a reading counts as unsaved before
  // anything is typed.
  useSinGuardar(Object.values(campos).some(Boolean));

  const campo = (nombre: keyof CamposManuales) => ({
    value: campos[nombre],
    error: errores[nombre],
    // Builds on the previous state rather than on the rendered one, so two changes in the same
    // batch do not undo each other.
    onChangeText: (texto: string) => setCampos((antes) => ({ ...antes, [nombre]: texto })),
  });

  function guardar() {
    const encontrados = erroresDe(campos);
    setErrores(encontrados);
    // Tests the local result because the new state is not readable until the next render. Setting
    // it even when empty clears old messages.
    if (Object.keys(encontrados).length === 0) onSubmit(documentoTecleado(campos));
  }

  return (
    <Pantalla contentStyle={styles.formulario}>
      <Text variant="title">Datos del documento</Text>
      <Pastillas label="Tipo de documento" options={TIPOS} value={tipo} onChange={setTipo} />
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
  acciones: { gap: space.s, marginTop: space.s },
});
