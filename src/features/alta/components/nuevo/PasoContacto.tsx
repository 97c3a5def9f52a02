/*
 * Takes the mobile number and the email by hand and asks for the student to be saved. The values
 * live with the caller, who gets a copy of the data with one field replaced at each edit. Fields
 * and way back are locked during the save and after it.
 */
import type { DocumentoLeido } from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { Paso } from '@/shared/ui/screen/Paso';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';

interface PasoContactoProps {
  data: DocumentoLeido;
  guardando: boolean;
  /** The student has been saved: nothing can be changed or sent again. */
  creado: boolean;
  onChange: (data: DocumentoLeido) => void;
  onGuardar: () => void;
  onAtras: () => void;
}

export function PasoContacto({ data, guardando, creado, onChange, onGuardar, onAtras }: PasoContactoProps) {
  const quieto = guardando || creado;
  // Spaces alone count as missing. Nothing else about the number is checked here, and it is handed
  // on untrimmed.
  const sinMovil = !data.telefono?.trim();
  // Builds the props that both fields share. An emptied field is stored as undefined and shown as
  // '', which keeps the input controlled.
  const campo = (nombre: 'telefono' | 'email') => ({
    value: data[nombre] ?? '',
    editable: !quieto,
    onChangeText: (texto: string) => onChange({ ...data, [nombre]: texto || undefined }),
  });
  return (
    <Paso
      title="3. Datos de contacto"
      text="Estos datos NO vienen del documento: introdúcelos."
      action={
        <>
          <MotivoApagado motivo={sinMovil ? 'Falta el móvil' : null} />
          <Button size="lg" disabled={creado || sinMovil} loading={guardando} onPress={onGuardar}>
            GUARDAR
          </Button>
        </>
      }
      exit={{ disabled: quieto, onPress: onAtras }}
    >
      <Campo
        label="Móvil *"
        placeholder="600 000 000"
        keyboardType="phone-pad"
        autoFocus
        {...campo('telefono')}
      />
      <Campo
        label="Email (opcional)"
        placeholder="nombre@ejemplo.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        {...campo('email')}
      />
    </Paso>
  );
}
